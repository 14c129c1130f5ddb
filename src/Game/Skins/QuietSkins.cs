namespace Segno.Game;

/// <summary>What the head of a skin does on the line.</summary>
public class CustomizedHead : Component
{
    public virtual void Clear() { }
    public virtual void HeroStarted() { }
    public virtual void HeroStopped(bool clear) { }
}

/// <summary>A part of a head that only some levels show.</summary>
public sealed class LevelExclusiveLineElement : Component;

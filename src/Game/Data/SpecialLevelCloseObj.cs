namespace Segno.Game;

/// <summary>Hides an object of an entry for some levels; none is chosen yet.</summary>
public sealed class SpecialLevelCloseObj : Component
{
    public void Layout() { }
}

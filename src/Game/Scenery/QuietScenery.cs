namespace Segno.Game;

/// <summary>The eagle that snatches diamonds.</summary>
public sealed class EagleMovement : Component;

/// <summary>Swaps decorations once a level was played perfectly.</summary>
public sealed class PerfectObjectChanger : Component
{
    public void RefreshObjects(LevelBase? level) { }
}

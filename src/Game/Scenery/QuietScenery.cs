namespace Segno.Game;

/// <summary>The eagle that snatches diamonds.</summary>
public sealed class EagleMovement : Component;

/// <summary>Counts how often in a row a level was left, to offer a video of it.</summary>
public sealed class LevelWalkthroughVideoUrls : Singleton<LevelWalkthroughVideoUrls>
{
    public int exitCount;
    public LevelInAppName countedLevel = LevelInAppName.LENGTH;
}

namespace Segno.Game;

/// <summary>Counts how often in a row a level was left, to offer a video of it.</summary>
public sealed class LevelWalkthroughVideoUrls : Singleton<LevelWalkthroughVideoUrls>
{
    public int exitCount;
    public LevelInAppName countedLevel = LevelInAppName.LENGTH;
}

namespace Segno.Game;

/// <summary>Knows where films show the levels played through, and how often the player has left one.</summary>
public sealed class LevelWalkthroughVideoUrls : Singleton<LevelWalkthroughVideoUrls>
{
    public int exitCount;
    public LevelInAppName countedLevel = LevelInAppName.LENGTH;

    /// <summary>Empty for a level without one.</summary>
    public string GetUrl(int levelId) => LocalModelManager.Instance.LevelPassVideo_LevelURL.GetBeanById(levelId)?.URL ?? "";

    /// <summary>Below 0 the films are not offered.</summary>
    public int GetExitsBeforeVideo() => -1;
}

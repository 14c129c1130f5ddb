namespace Segno.Game;

/// <summary>Provides the addresses of web videos that show complete runs.</summary>
public sealed class LevelWalkthroughVideoUrls : Singleton<LevelWalkthroughVideoUrls>
{
    public int exitCount;
    public LevelInAppName countedLevel = LevelInAppName.LENGTH;

    /// <summary>Returns the address of the video for a level, or an empty text if there is none.</summary>
    public string GetUrl(int levelId) => LocalModelManager.Instance.LevelPassVideo_LevelURL.GetBeanById(levelId)?.URL ?? "";

    /// <summary>
    /// Returns how many runs of a level the player must leave before its video is offered. The result is always -1, which means never.
    /// </summary>
    public int GetExitsBeforeVideo() => -1;
}

/*
 * Answers a level's questions by passing each one on to the guide, event, unlock or bundle code.
 * It keeps no state of its own, so an answer holds only for the moment of the call. Only LetsTap
 * does more than forward, as it can also move the guide on.
 */
namespace Segno.Game;

/// <summary>The game's answers to the questions of a level.</summary>
internal sealed class GameSurroundings : Surroundings
{
    private const int PointsOfGuide = 3;

    private static NewbieGuideController Guide => NewbieGuideController.Instance;

    public override Signal<string> Downloaded => VZ_AssetBundleController.DownloadCompleteEvent;
    public override bool IsGuided => NewbieGuideController.IsInGuideLevel;
    /// <summary>
    /// Strictly more than the constant: a count of 3 gives false, 4 gives true.
    /// </summary>
    public override bool IsPastGuidePoints => Guide.GetLastGuidePointCount() > PointsOfGuide;
    public override bool HasSeasonGems => SpecialGiftController.Instance.isEventAvailable;

    public override bool IsEvent(SpecialEventType type) => SpecialEventsController.Instance.IsEvent(type);

    public override bool IsDownloaded(LevelInAppName level) => VZ_AssetBundleController.IsLevelDownloaded(level);

    public override bool IsUnlocked(LevelInAppName level) => LevelUnlockController.Instance.IsUnlocked(level);

    public override bool IsUnlockedPermanently(LevelInAppName level) => LevelUnlockController.Instance.IsUnlockedPermanently(level);

    public override BundleLoadProgress LoadScene(LevelInAppName level, string sceneName) => LevelBundleLoader.LoadLevelScene(level, sceneName, true);

    /// <summary>
    /// The song is the asset named "track" in the level's bundle; the callback's second value is
    /// dropped, and failed is handed on as it is.
    /// </summary>
    public override void LoadSong(LevelInAppName level, Action<SoundClip> loaded, Action failed) =>
        LevelBundleLoader.LoadLevelAsset<SoundClip>(level, "track", (song, _) => loaded(song), level.ToString(), failed);

    public override void Watch(float levelTime) => Guide.CheckTimePoint(levelTime);

    public override bool LetsTap()
    {
        // Read once, before ShowStepOn, so the answer rests on the pause as it was at the tap.
        // Kind 0 lets the tap through, 1 shows the step and lets it through, 2 shows the step but
        // swallows the tap, and any other kind only swallows it.
        var pause = Guide.GetPauseKind();
        if (pause is 1 or 2) Guide.ShowStepOn(null, GuideEnum.Guide_None);
        return pause is 0 or 1;
    }
}

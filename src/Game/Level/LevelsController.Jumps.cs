namespace Segno.Game;

// Levels that start by themselves after a result or an event.
public sealed partial class LevelsController
{
    public bool IsDownloadAseetResource => throw new NotImplementedException();

    public void setJumpToLevel(bool value) => throw new NotImplementedException();
    public bool GetJumpToLevelState() => throw new NotImplementedException();
    public void jumpToLevel() => throw new NotImplementedException();
    public void JumpLevel(LevelInAppName level) => throw new NotImplementedException();
    public void isJumpLevel(LevelInAppName level) => throw new NotImplementedException();
    public void SetGameStateNextLevel() => throw new NotImplementedException();
    public void AseetBundleDetectJumpScene() => throw new NotImplementedException();
    public void AseetBundleDetectJumpScene(LevelInAppName levelName) => throw new NotImplementedException();
    public void AseetBundleDetectJumpScene(LevelInAppName levelName, bool isSpecialGift) => throw new NotImplementedException();
    public void AseetBundleDetectJumpDespacitoScene(LevelInAppName levelName) => throw new NotImplementedException();
}

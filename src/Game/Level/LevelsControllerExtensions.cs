/*
 * Forwards calls made on a `LevelsController` to `LevelStarter`, so that code holding the list of
 * levels can start them without naming the starter. It keeps no state: `CanShow` and `PlayLevel`
 * use static members, the rest go to `LevelStarter.Instance`.
 */
namespace Segno.Game;

/// <summary>The parts of <see cref="LevelStarter"/> that can also be called on the list of levels.</summary>
public static class LevelsControllerExtensions
{
    extension(LevelsController levels)
    {
        public bool CanShow => LevelStarter.CanShow;
        public bool IsDownloadAseetResource => LevelStarter.Instance.IsDownloadAseetResource;

        // Alone in passing `levels` on; the other members ignore the controller they are called
        // on.
        public void PlayLevel() => LevelStarter.PlayLevel(levels);

        public void setJumpToLevel(bool value) => LevelStarter.Instance.setJumpToLevel(value);

        public bool GetJumpToLevelState() => LevelStarter.Instance.GetJumpToLevelState();

        public void jumpToLevel() => LevelStarter.Instance.jumpToLevel();

        public void JumpLevel(LevelInAppName level) => LevelStarter.Instance.JumpLevel(level);

        public void isJumpLevel(LevelInAppName level) => LevelStarter.Instance.isJumpLevel(level);

        public void SetGameStateNextLevel() => LevelStarter.Instance.SetGameStateNextLevel();

        public void AseetBundleDetectJumpScene() => LevelStarter.Instance.AseetBundleDetectJumpScene();

        public void AseetBundleDetectJumpScene(LevelInAppName level) => LevelStarter.Instance.AseetBundleDetectJumpScene(level);

        // Passing `isSpecialGift` selects the overload with two parameters, even when its value is
        // false.
        public void AseetBundleDetectJumpScene(LevelInAppName level, bool isSpecialGift) =>
            LevelStarter.Instance.AseetBundleDetectJumpScene(level, isSpecialGift);

        public void AseetBundleDetectJumpDespacitoScene(LevelInAppName level) => LevelStarter.Instance.AseetBundleDetectJumpDespacitoScene(level);
    }
}

/*
 * Swaps the menu's song and colours while the page is open, and gives them back to the focused
 * level when it hides. `PlayOwnMusic` keeps the page's soundtrack in `scoreSoundtrack`, which
 * `SwitchToScoreMusic` plays some frames later and `HideHandle` stops.
 */
namespace Segno.Game;

// The page uses the song and the colours of the level "ScoreMode", if that level exists.
public sealed partial class ScorePanel
{
    private LevelSoundtrack? scoreSoundtrack;

    private static void Wear(LevelBase level)
    {
        MenuColorSetAnimator.Instance.AnimateTo(level.MenuColorUI);
        EnvColorEffect.INSTANCE?.ShowMenuColors(level.getColorSet(), 1);
    }

    private static void Play(LevelBase level, LevelSoundtrack instead)
    {
        instead.StopMenuMusic(true, true);
        level.LevelSoundtrackObject.OrNull()?.LoadAndPlayMenuMusic(level.LevelInAppName);
    }

    private void PlayOwnMusic()
    {
        if (LevelsController.INSTANCE.Level(LevelInAppName.ScoreMode).OrNull() is not { } own) return;
        Wear(own);
        scoreSoundtrack = own.LevelSoundtrackObject;
        MethodInvoker.Instance.CallAfterFrames(SwitchToScoreMusic, 1);
    }

    private void SwitchToScoreMusic(object[] args)
    {
        // `OnEnable` also schedules this call, possibly before `PlayOwnMusic` has found a
        // soundtrack. It then does nothing.
        if (scoreSoundtrack.OrNull() is not { } song || song.MyLevelBase.OrNull() is not { } own) return;
        Play(own, LevelsButtonsController.FocusedLevel.OrNull()?.LevelSoundtrackObject.OrNull() ?? song);
    }

    private void HideHandle()
    {
        // A switch that is still waiting would start the page's song after the page has gone.
        MethodInvoker.Instance.RemoveInvokedMethod(SwitchToScoreMusic);
        if (scoreSoundtrack == null || LevelsButtonsController.FocusedLevel.OrNull() is not { } focused) return;
        Play(focused, scoreSoundtrack);
        Wear(focused);
    }
}

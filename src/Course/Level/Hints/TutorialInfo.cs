/*
 * Shows and hides a pulsing text by switching its scene object; TutorialTrigger hides it after the
 * last tutorial point.
 */
namespace Segno.Game;

/// <summary>The hint of the tutorial that asks beginners to tap.</summary>
public sealed class TutorialInfo : TutorialHint
{
    public static TutorialInfo? INSTANCE => SceneSingleton<TutorialInfo>.InstanceOrInactive;

    public void Show()
    {
        // Repeated calls return here, so a running pulse does not restart.
        if (SceneObject.IsActive) return;
        SceneObject.IsActive = true;
        StopAllTweens();
        StartPulse(TapText, 0.5f);
    }

    public void Hide()
    {
        if (!SceneObject.IsActive) return;
        SceneObject.IsActive = false;
        StopAllTweens();
    }
}

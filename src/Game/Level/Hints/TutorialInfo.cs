namespace Segno.Game;

/// <summary>While <see cref="TutorialTrigger.UseTutorial"/> is true, asks beginners to tap, until they have passed all points of the tutorial.</summary>
public sealed class TutorialInfo : TutorialHint
{
    public static TutorialInfo? INSTANCE => SceneSingleton<TutorialInfo>.InstanceOrInactive;

    public void Show()
    {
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

/*
 * Freezes game time while a hand and a text pulse, from a TutorialTrigger being entered until the
 * tap that resumes the song.
 */
namespace Segno.Game;

/// <summary>Stops the game and asks the player to tap.</summary>
public sealed class TutorialPrompt : TutorialHint
{
    [Authored] public Image Hand = null!;

    public static TutorialPrompt? INSTANCE => SceneSingleton<TutorialPrompt>.InstanceOrInactive;

    public void Show()
    {
        Clock.TimeScale = 0;
        SceneObject.IsActive = true;
        // Show has no active check, so a repeated call must drop the old pulses first.
        StopAllTweens();
        StartPulse(Hand, 1);
        StartPulse(TapText, 1);
    }

    public void Hide()
    {
        Clock.TimeScale = 1;
        SceneObject.IsActive = false;
        StopAllTweens();
    }
}

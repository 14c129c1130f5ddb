/*
 * Tells the player how many cubes a full refill holds, in a small pill below the energy counter.
 * `Make` builds the pill inactive and transparent, and the static `Show` and `Hide` do nothing if
 * no instance exists. `show` fills in the number, activates the object and fades it in, then
 * schedules `hide`, which fades it out and deactivates it. The active flag therefore also marks a
 * popup that is still fading.
 */
namespace Segno.Game;

/// <summary>Shows for a few seconds that the energy is full again.</summary>
public sealed class EnergyRefillPopUp : Component
{
    private const float Seconds = 3;

    private Tween? fadeTween;

    [Authored] public CanvasGroup CanvasContainer = null!;
    [Authored] public float duration = Style.Normal;
    [Authored] public Text RefilText = null!;

    public static EnergyRefillPopUp? Instance => SceneSingleton<EnergyRefillPopUp>.InstanceOrInactive;

    public static void Show() => Instance?.show();

    public static void Hide() => Instance?.hide();

    public void show()
    {
        // Do nothing in these states, or if the popup is already visible.
        if (GameController.Instance.CurrentState is GameState.GET_CUBES or GameState.GAME_OVER or GameState.GAMEPLAY or GameState.PAUSE || SceneObject.IsActive)
            return;
        if (EnergyController.Instance is not { } energy) return;
        // This is the size of a full refill, not the current energy, so a player with 20 cubes
        // still reads 15 if the setting is 15.
        RefilText.Content = energy.EnergyForRecharge.ToString();
        energy.RefreshView();
        SceneObject.IsActive = true;
        Fade(1);
        After(Seconds, hide);
    }

    [SceneCallable]
    public void hide()
    {
        // The object stays active until the fade ends, since deactivating it at once would cut the
        // fade off. Until then, `show` returns early.
        if (SceneObject.IsActive) Fade(0)?.OnComplete(() => SceneObject.IsActive = false);
    }

    // Adds the popup below the energy counter.
    internal static void Make(SceneObject pill)
    {
        var popup = pill.AddPill("Full", 190, 76, Style.Glass).At(UiKit.Middle, 0, -152);
        popup.SceneObject.AddIcon(Icon.Cube, 44, Style.Cube).At(UiKit.Left, 28);
        popup.SceneObject.Add<EnergyRefillPopUp>(made =>
        {
            made.RefilText = popup.SceneObject.AddLabel("", bold: true).Within(90).At(UiKit.Right, -34);
            made.CanvasContainer = popup.SceneObject.Add<CanvasGroup>(static group => (group.Alpha, group.BlocksTouches) = (0, false));
        });
        popup.SceneObject.IsActive = false;
    }

    private Tween? Fade(float alpha)
    {
        // Ends the running fade first, so that a fade-in and a fade-out never change the same
        // alpha together.
        fadeTween?.Kill();
        return fadeTween = Tween.Alpha(this, CanvasContainer, alpha, duration).SetRealTime();
    }
}

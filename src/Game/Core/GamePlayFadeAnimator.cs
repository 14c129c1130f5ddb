/*
 * Connects the two fade signals of LevelsController to the covering and uncovering of the base
 * ScreenFade. A show request stores its hide settings and covers the screen; the completed cover
 * then calls the parameterless Hide, which starts the uncovering. Raises onShowEvent when the
 * cover starts and onHideEvent when the uncovering has ended.
 */
namespace Segno.Game;

/// <summary>Fades the screen during a run when the level requests this. Taps still reach the level.</summary>
public sealed class GamePlayFadeAnimator : ScreenFade
{
    private float hideAfterShowDuration;
    private Action? onWillHideAfterShow;

    [Authored] public Signal onShowEvent { get; set; } = new();
    [Authored] public Signal onHideEvent { get; set; } = new();

    /// <summary>Covers the screen, calls `onWillHide`, and uncovers the screen.</summary>
    public void ShowAndHide(float time, float hideTime, Color color, Action? onWillHide)
    {
        (hideAfterShowDuration, onWillHideAfterShow) = (hideTime, onWillHide);
        // Hide takes no arguments, so both fields must be set before the cover completes and calls
        // it.
        Show(time, color, Hide);
    }

    public void Show(float time, Color color, Action? onCompleted) => Cover(time, color, onCompleted).OnStart(onShowEvent.Raise);

    /// <summary>
    /// The hide signal also calls this directly; before any ShowAndHide the duration is 0 and there
    /// is no callback.
    /// </summary>
    public void Hide()
    {
        onWillHideAfterShow?.Invoke();
        Hide(hideAfterShowDuration);
    }

    protected override void Start()
    {
        base.Start();
        Listen(LevelsController.gamePlayFadeAnimatorShow, ShowAndHide);
        Listen(LevelsController.gamePlayFadeAnimatorHide, Hide);
    }

    protected override void Uncovered()
    {
        onHideEvent.Raise();
        base.Uncovered();
    }

    [Template("Panel/GamePlayFadeAnimation")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("GamePlayFadeAnimation");
        root.RectTransform.Stretch();
        root.Add<Image>(image => (image.Color, image.TakesTouches) = (Color.Clear, false));
        root.Add<GamePlayFadeAnimator>();
        return root;
    }

    private void ShowAndHide(GamePlayFade fade) => ShowAndHide(fade.ShowDuration, fade.HideDuration, fade.Color, fade.Hidden);
}

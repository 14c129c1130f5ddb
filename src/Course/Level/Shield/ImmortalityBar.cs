namespace Segno.Game;

/// <summary>A bar that runs out while the line steers itself after a shield has saved it.</summary>
public sealed class ImmortalityBar : UiAnimation
{
    private Tween? drainTween;
    private float drainDuration;

    [Authored] public Image fillImage = null!;

    public static ImmortalityBar? Instance => SceneSingleton<ImmortalityBar>.InstanceOrInactive;

    public void ShowFillAnim() => ShowFillAnim(InstantRevivalController.Instance.InstantRevivalAutoPlayDuration);

    /// <summary>
    /// Shows the bar, which then runs out. `duration` is in seconds and includes the time in which the bar appears. Does nothing if no shield is in use.
    /// </summary>
    public void ShowFillAnim(float duration)
    {
        if (!InstantRevivalController.Instance.IsUsedInstantRevive) return;
        drainTween?.Kill();
        SetDrainProgress(0);
        drainDuration = Math.Max(duration - ShowHideDuration, 0);
        if (IsShowed && !IsAnimating)
        {
            StartDrain();
            return;
        }

        Listen(OnShowEnd, StartDrain);
        Show();
    }

    private void StartDrain()
    {
        OnShowEnd -= StartDrain;
        drainTween = Tween.Value(this, static () => 0f, SetDrainProgress, 1, drainDuration).SetEase(Ease.Linear).OnComplete(Hide);
    }

    private void SetDrainProgress(float value) => fillImage.FillAmount = 1 - value;
}

namespace Segno.Game;

/// <summary>Runs out while the line that a shield has saved plays by itself.</summary>
public sealed class ImmortalityBar : UiAnimation
{
    private Tween? drainTween;
    private float drainDuration;

    [Authored] public Image fillImage = null!;

    public static ImmortalityBar? Instance => SceneSingleton<ImmortalityBar>.InstanceOrInactive;

    public void ShowFillAnim() => ShowFillAnim(InstantRevivalController.Instance.InstantRevivalAutoPlayDuration);

    /// <summary>It is empty after so many seconds, the time included in which it comes in.</summary>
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

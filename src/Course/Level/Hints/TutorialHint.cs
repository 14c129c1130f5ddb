namespace Segno.Game;

/// <summary>The base of the tutorial's hints. Their animations also run while the game is stopped.</summary>
public abstract class TutorialHint : Component
{
    private const int EndlessEnough = 100000;

    private readonly List<Tween> Tweens = [];

    [Authored] public Text TapText = null!;

    protected void StartPulse(Graphic shown, float seconds)
    {
        shown.Color = shown.Color.WithAlpha(0);
        SetTween(Tween.Alpha(this, shown, 1, seconds));
    }

    protected void StopAllTweens()
    {
        foreach (var tween in Tweens) tween.Kill();
        Tweens.Clear();
    }

    private void SetTween(Tween tween) => Tweens.Add(tween.SetEase(Ease.InOutSine).SetLoops(EndlessEnough, LoopKind.Yoyo).SetRealTime());
}

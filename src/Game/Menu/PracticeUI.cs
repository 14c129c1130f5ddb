using System.Globalization;

namespace Segno.Game;

/// <summary>Shows the difficulty of a practice level, and how near the next change of the difficulty is.</summary>
public sealed partial class PracticeUI : UiAnimation
{
    private readonly List<Tween> tweens = [];
    private int currentLevel;

    [Authored] public Text LevelCounter = null!;
    [Authored] public Image IncreaseImg = null!;
    [Authored] public Image DecreaseImg = null!;
    [Authored] public Image LevelFill = null!;
    [Authored] public Image LevelBadFill = null!;

    public void SetLevel(int level)
    {
        if (level > currentLevel) Pulse(IncreaseImg, DecreaseImg);
        else if (level < currentLevel) Pulse(DecreaseImg, IncreaseImg);
        currentLevel = level;
        LevelCounter.Content = level.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Fills the bar. 1 is full progress towards a higher difficulty, and -1 towards a lower one.</summary>
    public void SetLevelFill(float fill) => (LevelFill.FillAmount, LevelBadFill.FillAmount) = (Math.Max(fill, 0), Math.Max(-fill, 0));

    private void Pulse(Image shown, Image other)
    {
        StopTweens();
        (shown.Color, other.Color) = (shown.Color.WithAlpha(1), other.Color.WithAlpha(0));
        shown.Transform.LocalScale = other.Transform.LocalScale = Vector3.One;
        tweens.Add(Tween.Scale(this, shown.Transform, 2, 1).OnComplete(StopTweens));
        tweens.Add(Tween.Alpha(this, shown, 0, 1));
    }

    private void StopTweens()
    {
        foreach (var tween in tweens) tween.Kill();
        tweens.Clear();
    }
}

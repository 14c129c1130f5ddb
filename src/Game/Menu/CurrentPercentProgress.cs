/*
 * Refresh takes the current level, places the marker and the texts by its percentage, and then
 * records the run. At 100 percent it also resets the bar and animates it to the full state, unless
 * the display is for a screenshot. Hide jumps to the end of that animation and relies on the level
 * that Refresh stored. The row for the drops event is updated separately by
 * RefreshDropWaterPercent. Scene references may be null, and the code then leaves out the part
 * that needs them.
 */
namespace Segno.Game;

/// <summary>Shows the progress of the last run, and stores the level's best percentage and diamonds.</summary>
public sealed class CurrentPercentProgress : Component
{
    private const int Full = 100;

    private static readonly Color FullDropWater = new(1, 242 / 255f, 54 / 255f);

    /// <summary>
    /// Holds the tweens of the completed run, so that StopCompletedAnimation can kill them
    /// together.
    /// </summary>
    private readonly List<Tween> completedAnimations = [];
    private Tween? newBestPulse;
    /// <summary>
    /// Only Y is used: the X of the text is calculated from the percentage.
    /// </summary>
    private Vector2 percentTextBasePos;
    private LevelBase? level;

    /// <summary>Whether the display is for a screenshot. It then omits the animation for a completed run.</summary>
    [Authored] public bool forScreenshot;
    [Authored] public Image? progressUI;
    [Authored] public SceneObject? DropWaterProgress;
    [Authored] public Image? DropWaterProgressUI;
    [Authored] public Text? DropWaterCount;

    /// <summary>The marker that moves along the bar between <see cref="minX"/> and <see cref="maxX"/>.</summary>
    [Authored] public Image? progress;
    [Authored] public float maxX;
    [Authored] public float minX;
    [Authored] public Text? percentText;
    [Authored] public Text? cubesCollectedText;
    [Authored] public float percentTextminX;
    [Authored] public float percentTextmaxX;
    [Authored] public Image? DiamontsImg;
    [Authored] public CanvasGroup? completedProgress;
    [Authored] public Image? completedProgressBar;

    /// <summary>The particles that appear after a completed run.</summary>
    [Authored] public ParticlesController? completedEffect;
    [Authored] public bool switchPercentTextPosWhenNewBest = true;
    /// <summary>
    /// Added to the position of the percent text when the run reached a new high score and
    /// switchPercentTextPosWhenNewBest is set.
    /// </summary>
    [Authored] public Vector2 percentDiffPos;
    [Authored] public SceneObject? newBestContent;
    [Authored] public SceneObject? perfectContent;
    [Authored] public Text? newBestText;
    /// <summary>
    /// Shared by the alpha, marker and fill tweens, so that they run in step.
    /// </summary>
    [Authored] public float completedTweenDuration = 1;
    /// <summary>
    /// If false, the percent text changes its content but stays where it is.
    /// </summary>
    [Authored] public bool isUseChanageTextPos = true;

    private static LevelAchievementController Bests => LevelAchievementController.Instance;

    /// <summary>The result of the run in whole percent.</summary>
    private int Percent => level.OrNull()?.PercentInfo?.ActualPercent ?? 0;

    /// <summary>
    /// More than a redraw: each call with a level also records the run, even for a screenshot.
    /// Without a level it returns before it changes the display.
    /// </summary>
    public void Refresh()
    {
        if (percentText != null) percentTextBasePos = percentText.SceneObject.RectTransform.AnchoredPosition;
        level = LevelsController.INSTANCE.CurrentLevel;
        if (level == null) return;

        var percent = Percent;
        // For example, with minX -100 and maxX 100, a run of 25 percent puts the marker at -50.
        if (progress != null) MoveX(progress, Maths.Lerp(minX, maxX, percent / 100f));
        RefreshPercentText(level, percent);
        if (cubesCollectedText != null && DiamontsImg != null)
        {
            // The intro level shows neither the diamond icon nor the count.
            cubesCollectedText.IsEnabled = DiamontsImg.IsEnabled = level.LevelInAppName != LevelInAppName.Intro;
            if (DiamontsImg.IsEnabled) cubesCollectedText.Content = $"{level.CurrentDiamontsCollected}/10";
        }

        if (percent == Full && !forScreenshot)
        {
            // The start values must be set before the tweens are created, because the tweens run
            // from the current values to the end values.
            SetCompletedState(atEnd: false);
            PlayCompletedAnimation();
        }
        else if (progressUI != null)
        {
            progressUI.FillAmount = percent / 100f;
        }

        Bests.RecordRun(level, percent);
    }

    /// <summary>Skips to the end of the animation for a completed run.</summary>
    public void Hide()
    {
        // Below 100 percent there is no animation to skip, and Refresh has already set the final
        // fill.
        if (level != null && Percent == Full) SetCompletedState(atEnd: true);
    }

    /// <summary>Updates the row of the drops event, which is hidden if the event is closed.</summary>
    public void RefreshDropWaterPercent()
    {
        var drops = DropsWaterGameController.Instance;
        var isOpen = drops.IsOpenSpecialActivity();
        if (DropWaterProgress != null) DropWaterProgress.IsActive = isOpen;
        if (!isOpen) return;
        var (count, max) = (drops.CurrentSpecialGemsCount, drops.MaxSpecialGemsCount);
        if (DropWaterCount != null)
        {
            // For example, 3 of 12 gives "3/12" and a fill of 0.25, while 12 of 12 gives the
            // translated text and a fill of 1.
            DropWaterCount.Content = count < max ? $"{count}/{max}" : Translator.GetValidatedString("task finish");
            if (count >= max) DropWaterCount.Color = FullDropWater;
        }

        // The check for zero prevents a division by zero, and the cast prevents an integer
        // division, which would give 0 for 3 of 12. The controller keeps the fraction too.
        drops.CurrentSpecialGemsPercentage = max == 0 ? 0 : (float)count / max;
        if (DropWaterProgressUI != null) DropWaterProgressUI.FillAmount = drops.CurrentSpecialGemsPercentage;
    }

    public void OnClcik() => GameController.Instance.ChangeState(GameState.DROP_WETER);

    /// <summary>
    /// The pulse is set to 1000 loops, so it would otherwise go on long after the display is
    /// disabled.
    /// </summary>
    protected override void OnDisable() => StopPulse();

    private static void MoveX(Graphic graphic, float x)
    {
        var place = graphic.SceneObject.RectTransform;
        place.AnchoredPosition = place.AnchoredPosition with { X = x };
    }

    private void RefreshPercentText(LevelBase level, int percent)
    {
        var isNewBest = level.PercentInfo is { ReachedHighScore: true };
        // Must come before RefreshNewBest, which reads whether the perfect badge is active.
        if (perfectContent != null) RefreshPerfect(level, perfectContent);
        // In score mode the badge follows the best score, but the offset of the percent text below
        // still follows the percentage.
        var isPraised = LevelsController.IsScoreMode ? ScoreModeController.Instance.IsNewBest : isNewBest;
        if (newBestContent != null) RefreshNewBest(newBestContent, isPraised);
        if (percentText == null) return;
        percentText.Content = $"{percent}%";
        if (!isUseChanageTextPos) return;
        // With limits of 0 and 200, a run of 40 percent gives X = 80.
        var place = new Vector2(Maths.Lerp(percentTextminX, percentTextmaxX, percent / 100f), percentTextBasePos.Y);
        if (switchPercentTextPosWhenNewBest && isNewBest) place += percentDiffPos;
        percentText.SceneObject.RectTransform.AnchoredPosition = place;
    }

    private static void RefreshPerfect(LevelBase level, SceneObject badge)
    {
        var isPerfect = level.IsPerfectOnCurrentRun;
        // Stored in both modes, and only ever set to true here, so a later imperfect run does not
        // clear it through this method.
        if (isPerfect) Bests.SetLevelPerfect(level.LevelInAppName, true);
        // Outside score mode the badge follows the perfect run. In score mode it is the score's
        // progress of at least 100 percent that activates it.
        if (!LevelsController.IsScoreMode) badge.IsActive = isPerfect;
        else if (ScoreModeController.Instance is var scores && scores.GetProgressPercent(scores.Score, level.LevelInAppName) >= Full) badge.IsActive = true;
    }

    private void RefreshNewBest(SceneObject badge, bool isNewBest)
    {
        // Stops the old pulse first, so that two tweens never scale the same text and the reset to
        // full size below holds.
        StopPulse();
        // The perfect badge takes precedence: the two are not shown together.
        badge.IsActive = isNewBest && (perfectContent == null || !perfectContent.IsActive);
        if (!badge.IsActive || newBestText == null) return;
        newBestText.Transform.LocalScale = Vector3.One;
        // Yoyo makes the text shrink to 0.8 and grow back to 1 in turn.
        newBestPulse = Tween.Scale(this, newBestText.Transform, 0.8f, 0.5f).SetEase(Ease.InOutSine).SetLoops(1000, LoopKind.Yoyo);
    }

    private void StopPulse()
    {
        newBestPulse?.Kill();
        newBestPulse = null;
    }

    /// <summary>
    /// Puts the completed display at the start or the end of its animation. Running tweens are
    /// stopped first, because they would overwrite the values set here.
    /// </summary>
    private void SetCompletedState(bool atEnd)
    {
        StopCompletedAnimation();
        if (completedEffect != null)
        {
            completedEffect.StopParticles(true);
            if (completedProgress != null) completedProgress.Alpha = atEnd ? 1 : 0;
            if (completedProgressBar != null) MoveX(completedProgressBar, atEnd ? maxX : minX);
        }

        if (progressUI != null) progressUI.FillAmount = atEnd ? Percent / 100f : 0;
    }

    private void PlayCompletedAnimation()
    {
        if (completedEffect is var effect && effect != null)
        {
            effect.PlayParticles();
            if (completedProgress != null) completedAnimations.Add(Tween.Alpha(this, completedProgress, 1, completedTweenDuration));
            // Only the X axis is animated, so the 0 given for Y has no effect. The end of this
            // tween also stops the particles and clears the list.
            if (completedProgressBar != null)
                completedAnimations.Add(Tween.AnchoredPosition(this,
                    completedProgressBar.SceneObject.RectTransform, new(maxX, 0), completedTweenDuration, Axes.X)
                    .OnStart(effect.PlayParticles)
                    .OnComplete(StopCompletedAnimation));
        }

        // Outside the check for the effect, so the bar fills even in a display without particles.
        if (progressUI != null) completedAnimations.Add(Tween.Fill(this, progressUI, Percent / 100f, completedTweenDuration));
    }

    /// <summary>
    /// Sets no end values itself. SetCompletedState does that after this call.
    /// </summary>
    private void StopCompletedAnimation()
    {
        if (completedEffect != null) completedEffect.StopParticles(false);
        foreach (var tween in completedAnimations) tween.Kill();
        completedAnimations.Clear();
    }
}

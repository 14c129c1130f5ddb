namespace Segno.Game;

/// <summary>The summary of a run on the screens after it: the percentage with its badge, the progress bar and the diamonds.</summary>
internal static class RunSummary
{
    public const float BarWidth = 760;

    /// <summary>Seconds in which the percentage and its bar count up from 0.</summary>
    public const float CountSeconds = 1;

    public static CurrentPercentProgress Add(SceneObject parent, float y, float width = BarWidth)
    {
        var summary = parent.AddNode("Progress").Add<CurrentPercentProgress>(progress =>
        {
            progress.isUseChanageTextPos = progress.switchPercentTextPosWhenNewBest = false;
            progress.completedTweenDuration = CountSeconds;
        });
        var root = summary.SceneObject;
        summary.At(UiKit.Middle, 0, y);
        summary.percentText = root.AddLabel("", Style.Huge, bold: true).At(UiKit.Middle, 0, 136);
        summary.progressUI = root.AddBar(width, 20);
        summary.newBestContent = AddBadge(root, "New best", out var text);
        summary.newBestText = text;
        summary.perfectContent = AddBadge(root, "Perfect", out _);

        var diamonds = root.AddRow(12).At(UiKit.Middle, 0, -86);
        summary.DiamontsImg = diamonds.SceneObject.AddIcon(Icon.Diamond, 52, Style.Diamond);
        summary.cubesCollectedText = diamonds.SceneObject.AddLabel("", Style.Body, bold: true);
        AddDrops(summary, diamonds.SceneObject);
        return summary;
    }

    /// <summary>Moves the badges of the summary into `parent`, beside the points of score mode. `inset` is their distance from the edge of `parent`.</summary>
    public static void PraisePoints(this CurrentPercentProgress summary, SceneObject parent, float inset, float y)
    {
        foreach (var badge in (SceneObject?[])[summary.newBestContent, summary.perfectContent])
        {
            badge!.SetParent(parent, keepWorldPose: false);
            badge.RectTransform.AtEnd(inset, y);
        }
    }

    /// <summary>Counts the percentage up from 0, with ticking sounds that rise in pitch.</summary>
    public static void CountUp(CurrentPercentProgress progress, int percent)
    {
        if (percent == 0 || progress.percentText.OrNull() is not { } text) return;
        Tween.Value(progress, static () => 0, Show, percent, CountSeconds).SetEase(Style.Landing).SetRealTime();
        if (percent == 100 || progress.progressUI.OrNull() is not { } bar) return;
        bar.FillAmount = 0;
        Tween.Fill(progress, bar, percent / 100f, CountSeconds).SetEase(Style.Landing).SetRealTime();

        void Show(int value)
        {
            text.Content = $"{value}%";
            UiSounds.Play(UiSound.Click, 0.3f, 0.8f + value / 100f);
        }
    }

    // Adds the progress of the drops event beside the diamonds. It is hidden while the event is closed.
    private static void AddDrops(CurrentPercentProgress summary, SceneObject row)
    {
        var face = row.AddPill("Drops", 280, 68);
        summary.DropWaterProgress = face.SceneObject;
        face.MakeButton(summary.OnClcik);
        face.SceneObject.AddIcon(Icon.Drop, 44, Style.Accent).AtStart(20);
        summary.DropWaterProgressUI = face.SceneObject.AddBar(60, 12);
        summary.DropWaterProgressUI.SceneObject.Parent!.RectTransform.AtStart(80);
        summary.DropWaterCount = face.SceneObject.AddLabel("", Style.Small, bold: true).Within(110).AtEnd(20);
        summary.DropWaterProgress.IsActive = false;
    }

    private static SceneObject AddBadge(SceneObject parent, string text, out Text label)
    {
        var badge = parent.AddPill(text, 300, 68, Style.Accent).At(UiKit.Middle, 0, 264).SceneObject;
        label = badge.AddLabel(text, Style.Small, bold: true, Style.Ink).Within(250);
        badge.Add<PopIn>(static pop => pop.Delay = CountSeconds);
        badge.IsActive = false;
        return badge;
    }
}

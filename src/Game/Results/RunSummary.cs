namespace Segno.Game;

/// <summary>How far a run went, as the screens behind it show it: the percent with its badge, the bar, the diamonds.</summary>
internal static class RunSummary
{
    public const float BarWidth = 760;

    public static CurrentPercentProgress Add(SceneObject parent, float y)
    {
        var summary = parent.AddNode("Progress").Add<CurrentPercentProgress>(progress =>
        {
            progress.isUseChanageTextPos = progress.switchPercentTextPosWhenNewBest = false;
            progress.completedTweenDuration = Style.Slow;
        });
        var root = summary.SceneObject;
        summary.At(UiKit.Middle, 0, y);
        summary.percentText = root.AddLabel("", Style.Huge, bold: true).At(UiKit.Middle, 0, 130);
        summary.progressUI = root.AddBar(BarWidth, 20);
        summary.newBestContent = AddBadge(root, "New best", out var text);
        summary.newBestText = text;
        summary.perfectContent = AddBadge(root, "Perfect", out _);

        var diamonds = root.AddRow(12).At(UiKit.Middle, 0, -70);
        summary.DiamontsImg = diamonds.SceneObject.AddIcon(Icon.Diamond, 52, Style.Diamond);
        summary.cubesCollectedText = diamonds.SceneObject.AddLabel("", Style.Body, bold: true);
        return summary;
    }

    private static SceneObject AddBadge(SceneObject parent, string text, out Text label)
    {
        var badge = parent.AddPill(text, 300, 68, Style.Accent).At(UiKit.Middle, 0, 254).SceneObject;
        label = badge.AddLabel(text, Style.Small, bold: true, Style.Ink).Within(250);
        badge.IsActive = false;
        return badge;
    }
}

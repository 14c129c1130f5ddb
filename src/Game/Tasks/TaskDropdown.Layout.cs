namespace Segno.Game;

// The layout of a task: a row that is a single button.
public sealed partial class TaskDropdown
{
    internal const float Width = 952;
    private const float Height = 112;
    private const float Inset = 48;
    private const float ArrowSize = 40;
    private const float FinishWidth = 160;

    // The width in units of the bright end of a row whose points can be taken.
    private const float DueWidth = 266;
    private const float DueInset = 12;
    private const float PointsPlace = Inset + ArrowSize + 28;

    private RowLayout points = null!;
    private Text titleText = null!;
    private Text scoreText = null!;
    private Image star = null!;
    private SceneObject finishText = null!;
    private Button RewardButton = null!;
    private Button GoButton = null!;

    internal static void Make(SceneObject column, TaskCategory category)
    {
        var row = column.AddBlock($"Task{category}", Width, Height).SceneObject;
        row.Add<TaskDropdown>(task =>
        {
            task.category = category;
            task.GoButton = row.AddBlock("Go", Width, Height).MakeButton(task.OnButtonGo);
            task.GoButton.SceneObject.AddIcon(UiKit.Onward, ArrowSize, Style.QuietText).AtEnd(Inset);
            task.RewardButton = row.AddBlock("Claim", Width, Height).MakeButton(task.OnButtonReward).AsFirstChoice();
            task.RewardButton.SceneObject.AddBlock("Due", DueWidth, Height - 2 * DueInset, Style.Accent).AtEnd(DueInset).TakesTouches = false;
            task.RewardButton.SceneObject.AddIcon(Icon.Check, ArrowSize, Style.Ink).AtEnd(Inset);
            task.points = row.AddRow(12);
            task.star = task.points.SceneObject.AddIcon(Icon.Star, 38);
            task.scoreText = task.points.SceneObject.AddLabel("", bold: true);
            task.finishText = task.points.SceneObject.AddLabel("task finish", Style.Small, color: Style.QuietText).Within(FinishWidth).SceneObject;
            // A daily task stays in its row after its points were taken, so the row needs room for the text "Done".
            var end = category is TaskCategory.Five or TaskCategory.Six ? Inset + FinishWidth : PointsPlace;
            task.titleText = row.AddParagraph("", Width - Inset - end - 150, 42, bold: true).AtStart(Inset);
        });
    }

    private void Write(string title, string score)
    {
        // The buttons have an animated background of their own, so the row must not draw one.
        SceneObject.Get<Image>()!.Color = Color.White.WithAlpha(RewardButton.SceneObject.IsActive || GoButton.SceneObject.IsActive ? 0 : 0.05f);
        var isDue = RewardButton.SceneObject.IsActive;
        (titleText.Content, scoreText.Content) = (title, score);
        titleText.Color = isDue || GoButton.SceneObject.IsActive ? Style.Text : Style.QuietText;
        scoreText.Color = isDue ? Style.Ink : finishText.IsActive ? Style.QuietText : Style.Text;
        star.Color = isDue ? Style.Ink : finishText.IsActive ? Style.QuietText : Style.Accent;
        points.SceneObject.IsActive = score.Length > 0;
        // After the points were taken, the row has no icon at its end, so the points stand there.
        points.AtEnd(finishText.IsActive ? Inset : PointsPlace);
    }
}

using static Segno.Game.TaskReceivedState;
using static Segno.Game.TaskType;

namespace Segno.Game;

public abstract partial class TaskRow
{
    private const float Width = 940;
    private const float Height = 168;
    private const float ButtonWidth = 250;
    private const float TextPlace = 140;

    private bool isMain;
    private Image bg = null!;
    private Text info = null!;
    private Text num = null!;
    private Text reward = null!;
    private SceneObject counts = null!;

    /// <param name="parent">The list of tasks.</param>
    /// <param name="video">The video button whose videos count for the task that asks for one.</param>
    /// <param name="isMain">Whether the row has the highlighted button of the page.</param>
    internal static TaskRow Make<T>(SceneObject parent, WatchVideoBtn video, bool isMain) where T : TaskRow, new()
    {
        var bg = parent.AddSheet("Task", Width, Height);
        var row = bg.SceneObject;
        return row.Add<T>(item =>
        {
            item.bg = bg;
            item.watchVideoBtn = video;
            item.isMain = isMain;
            item.info = row.AddLabel("", 40, bold: true).Sized(Width - TextPlace - ButtonWidth - 80, 98).AtStart(TextPlace, 28);
            item.counts = row.AddRow(20).AtStart(TextPlace, -50).SceneObject;
            item.num = item.counts.AddLabel("", Style.Small, color: Style.QuietText);
            item.counts.AddIcon(item.Piece, 36, Style.Accent);
            item.reward = item.counts.AddLabel("", Style.Small, bold: true, Style.Accent);
        });
    }

    private static Icon IconOf(TaskType type) => type switch
    {
        WatchTheVideo or WatchAD or WatchAD_3 => Icon.Video,
        UseHeart or HowMuchHeartCount0 or HowMuchHeartCount1 => Icon.Heart,
        CompleteCheckpointGetCrown => Icon.Crown,
        BuyAssignSkin => Icon.Brush,
        CustomsClearanceMostSimple or PercentageClearance => Icon.Flag,
        _ => Icon.Play,
    };

    private void ShowState(TaskReceivedState state)
    {
        // Highlight the tasks that require a certain level.
        if (taskData.taskType is CustomsClearanceMostSimple or CompleteCheckpointGetCrown or PercentageClearance) bg.Color = Style.Accent.WithAlpha(0.24f);
        num.Color = state == AgreedButNotReceived ? Style.Accent : Style.QuietText;
        var icon = IconOf(taskData.taskType);
        SceneObject.AddIcon(icon, 64, Style.Of(icon)).AtStart(44);
        if (state is HaveToReceive or AreadyFinish)
        {
            SceneObject.AddParagraph(state == HaveToReceive ? "Limit Button" : "Completed", ButtonWidth, Style.Small, color: Style.QuietText).AtEnd(32);
            return;
        }

        var button = (state == ALackOf ? AddWay() : SceneObject.AddButton("Get Button", OnClickButton, main: isMain, width: ButtonWidth)).AtEnd(32);
        button.SceneObject.AddRedDot(14).IsActive = state == AgreedButNotReceived || taskData.redDotCurrentNum > 0;
        if (isMain) button.AsFirstChoice();
    }

    // Adds the button that leads to the task. For a video, it shows an icon instead of a text. For a skin, the price is shown beside it.
    private Button AddWay()
    {
        if (taskData.taskType is WatchTheVideo or WatchAD or WatchAD_3)
        {
            var video = SceneObject.AddBlock("Video", ButtonWidth, Style.ButtonHeight).MakeButton(OnClickButton);
            video.SceneObject.AddIcon(Icon.Video, 56);
            return video;
        }

        if (taskData.taskType == BuyAssignSkin)
        {
            counts.AddIcon(Icon.Coin, 36, Style.Coin);
            counts.AddLabel($"{LineCustomizationController.Instance?.GetPrice(taskData.assignSkin)}", Style.Small, bold: true);
        }

        return SceneObject.AddButton("Go Button", OnClickButton, width: ButtonWidth);
    }
}

using static Segno.Game.TaskReceivedState;
using static Segno.Game.TaskType;

namespace Segno.Game;

public abstract partial class TaskRow
{
    private const float Height = 140;
    private const float ButtonWidth = 220;
    private const float ButtonHeight = 108;

    // The width of the frame around a button that is not highlighted.
    private const float Frame = 4;
    private const float InfoHeight = 92;

    // The distance of the description and of the progress from the middle of the row, if the description has one line.
    private const float LinePlace = 26;
    private const float TextPlace = 140;

    private bool isMain;
    private Image bg = null!;
    private Text info = null!;
    private Text num = null!;
    private Text reward = null!;
    private SceneObject counts = null!;

    /// <param name="parent">The list of tasks.</param>
    /// <param name="width">The width of the row in units.</param>
    /// <param name="video">Plays the video for the task that asks for one.</param>
    /// <param name="isMain">Whether the row has the highlighted button of the page.</param>
    internal static TaskRow Make<T>(SceneObject parent, float width, WatchVideoBtn video, bool isMain) where T : TaskRow, new()
    {
        var bg = parent.AddSheet("Task", width, Height);
        var row = bg.SceneObject;
        return row.Add<T>(item =>
        {
            item.bg = bg;
            item.watchVideoBtn = video;
            item.isMain = isMain;
            item.info = row.AddLabel("", 40, bold: true).Sized(width - TextPlace - ButtonWidth - 80, InfoHeight).AtStart(TextPlace, LinePlace);
            item.counts = row.AddRow(20).AtStart(TextPlace, -LinePlace).SceneObject;
            item.num = item.counts.AddLabel("", Style.Small, color: Style.QuietText);
            item.counts.AddIcon(item.Piece, 36, Style.AccentText);
            item.reward = item.counts.AddLabel("", Style.Small, bold: true, Style.AccentText);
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
        // Highlight the tasks for which the game chooses a level.
        if (taskData.taskType is CustomsClearanceMostSimple or CompleteCheckpointGetCrown or PercentageClearance) bg.Color = Style.Accent.WithAlpha(0.24f);
        num.Color = state == AgreedButNotReceived ? Style.Accent : Style.QuietText;
        var icon = IconOf(taskData.taskType);
        SceneObject.AddIcon(icon, 64, Style.Of(icon)).AtStart(44);
        if (state is HaveToReceive or AreadyFinish)
        {
            SceneObject.AddParagraph(state == HaveToReceive ? "Limit Button" : "Completed", ButtonWidth, Style.Small, color: Style.QuietText).AtEnd(32);
            return;
        }

        var button = (state == ALackOf ? AddWay() : AddButton("Get Button", isMain)).AtEnd(32);
        button.SceneObject.AddRedDot(-6).IsActive = taskData.redDotCurrentNum > 0 || state == AgreedButNotReceived;
        if (isMain) button.AsFirstChoice();
    }

    // Adds the button of an unfinished task. The button of a video task has an icon instead of a text. The row of a skin task also shows the price of
    // the skin.
    private Button AddWay()
    {
        if (taskData.taskType is WatchTheVideo or WatchAD or WatchAD_3)
        {
            var video = AddButton("Video");
            video.SceneObject.AddIcon(Icon.Video, 56);
            return video;
        }

        if (taskData.taskType == BuyAssignSkin)
        {
            counts.AddIcon(Icon.Coin, 36, Style.Coin);
            counts.AddLabel($"{LineCustomizationController.Instance?.GetPrice(taskData.assignSkin)}", Style.Small, bold: true);
        }

        return AddButton("Go Button");
    }

    // Adds a button. The area that takes touches is larger than the visible button.
    private Button AddButton(string text, bool isMain = false)
    {
        var button = SceneObject.AddBlock(text, ButtonWidth, ButtonHeight, Style.Accent, isMain).MakeButton(OnClickButton);
        var face = button.SceneObject;
        face.AddBox("Touch", Color.Clear).Sized(ButtonWidth + 30, Style.ButtonHeight);
        if (!isMain) face.AddBlock("Face", ButtonWidth - 2 * Frame, ButtonHeight - 2 * Frame, Color.Lerp(Style.Surface, Color.White, 0.12f)).TakesTouches = false;
        if (Translator.HasKey(text)) face.AddLabel(text, bold: true, color: isMain ? Style.Ink : Style.Text).Within(ButtonWidth - 44);
        return button;
    }
}

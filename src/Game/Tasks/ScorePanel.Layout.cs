using System.Globalization;
using static Segno.Game.TaskCategory;

namespace Segno.Game;

// The layout of the page: the track of rewards at the top, and the tasks below, near the thumb.
public sealed partial class ScorePanel
{
    private const float Top = 260;
    private const float Bottom = 180;
    private const float Gap = 12;

    // The height in units of the strip in which the next step of the track fades out.
    private const float Glimpse = 64;

    // The distance of the track and of the tasks from the middle, in units, when they stand side by side, and their scale.
    private const float FromMiddle = 650;
    private const float WideScale = 1.22f;

    private ScrollView scrollRect = null!;
    private ColumnLayout sections = null!;
    private SceneObject mainBottomObj = null!;
    private SceneObject todayBottomObj = null!;
    private SceneObject mainRedDot = null!;
    private SceneObject todayRedDot = null!;
    private SceneObject ScoreBuyWindow = null!;
    private SceneObject BuyButton = null!;
    private Text points = null!;
    private WatchVideoBtn video = null!;
    private bool isWide;

    [Template("Panel/ScorePanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<ScorePanel>("ScorePanel", GameState.SCORE_PANEL);
        var body = new Page(panel, "Tasks", isTab: true).Body;
        panel.AddPoints(body);
        panel.scrollRect = body.AddList(Canvas.Reference.X, 100, 0).At(UiKit.Top, 0, -Top);
        panel.sections = body.AddColumn(Gap).At(UiKit.Bottom, 0, Bottom);
        panel.AddOffer();
        body.FollowWindow(width =>
        {
            panel.isWide = WindowShape.HasTwoColumns(width);
            panel.MakeRoom();
        });
        return panel.SceneObject;
    }

    private void AddPoints(SceneObject body)
    {
        var face = body.AddPill("Score", 230, 84).AtCorner();
        face.SceneObject.RectTransform.AnchoredPosition += new Vector2(Translator.rightToLeft ? 50 : -50, -148);
        var row = face.SceneObject.AddRow(12).SceneObject;
        row.AddIcon(Icon.Star, 44, Style.Accent);
        points = row.AddLabel("", bold: true).Within(110);
        BuyButton = row.AddIcon(Icon.Plus, 36, Style.QuietText).SceneObject;
        face.MakeButton(() => ScoreBuyWindow.IsActive = BuyButton.IsActive);
    }

    private void AddTasks()
    {
        (todayBottomObj, todayRedDot) = AddSection("Today", [Five, Six],
            () => (todayBottomObj.IsActive ? OnButtonTodayArrowHide : (Action)OnButtonTodayArrowShow)());
        (mainBottomObj, mainRedDot) = AddSection("Goals", [One, Two, Three, Four],
            () => (mainBottomObj.IsActive ? OnButtonMainArrowHide : (Action)OnButtonMainArrowShow)());
        MakeRoom();
    }

    private (SceneObject Body, SceneObject Dot) AddSection(string name, TaskCategory[] categories, Action clicked)
    {
        var head = sections.SceneObject.AddBox(name, Color.Clear).Sized(TaskDropdown.Width, 68);
        head.MakeButton(clicked);
        var title = head.SceneObject.AddRow(20).AtStart(16).SceneObject;
        title.AddLabel(name, 40, bold: true, Style.QuietText);
        var corner = title.AddNode("Corner");
        corner.RectTransform.Size = new(28);
        // The arrow needs a parent of its own to rotate around its middle.
        var place = head.SceneObject.AddNode("Arrow").RectTransform.Sized(0, 0).AtEnd(68).SceneObject;
        place.AddIcon(Icon.Next, 36, Style.QuietText).Transform.LocalEulerAngles = new(0, 0, -90);
        var rows = sections.SceneObject.AddColumn(Gap).SceneObject;
        foreach (var category in categories) TaskDropdown.Make(rows, category);
        return (rows, corner.AddRedDot());
    }

    private void Unfold(SceneObject rows, bool isOpen)
    {
        rows.IsActive = isOpen;
        MakeRoom();
        ScrollToCurrentTask();
    }

    // The track takes the height that the tasks leave, rounded down to complete steps.
    private void MakeRoom()
    {
        sections.Arrange();
        var (way, tasks) = (scrollRect.SceneObject.RectTransform, sections.SceneObject.RectTransform);
        var room = Canvas.Reference.Y - Top - Bottom - 2 * Gap;
        var scale = isWide ? WideScale : 1;
        var free = isWide ? room / scale : room - tasks.Size.Y;
        var height = Math.Max(MathF.Floor((free - Glimpse) / TaskItem.StepHeight), 1) * TaskItem.StepHeight + Glimpse;
        way.Size = new(Canvas.Reference.X, Math.Min(height, free));
        way.LocalScale = tasks.LocalScale = new(scale);
        var aside = isWide ? Translator.rightToLeft ? FromMiddle : -FromMiddle : 0;
        way.AnchoredPosition = new(aside, -Top - (free - way.Size.Y) * scale / (isWide ? 2 : 1));
        // In a wide window, the track and the tasks end at the same height.
        tasks.AnchoredPosition = new(-aside, Bottom + (isWide ? (free - way.Size.Y) * scale / 2 : 0));
    }

    private void ShowScore()
    {
        points.Content = Tasks.LoadTaskScore().ToString(CultureInfo.CurrentCulture);
        BuyButton.IsActive = Tasks.LoadTaskScore() < TaskController.MaxScore && VideoAdManager.Instance.RewardVideoReadyAtStart;
    }

    private void AddOffer()
    {
        ScoreBuyWindow = SceneObject.AddBox("MorePoints", Style.Ink.WithAlpha(0.8f)).SceneObject;
        ScoreBuyWindow.RectTransform.Stretch(-200, -200, -200, -200);
        var card = new Card(ScoreBuyWindow.Get<Image>()!, "More points");
        card.AddPicture(Icon.Star, Style.Accent);
        card.AddText("Points bring rewards.");
        video = card.AddMain("Watch a video", static () => { }, Icon.Video).MakeVideo(WatchVideoRewardType.RECHARGE_SCORE_POINTS, Icon.Star);
        card.AddClose(() => ScoreBuyWindow.IsActive = false);
        ScoreBuyWindow.IsActive = false;
    }
}

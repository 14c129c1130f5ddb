using System.Globalization;
using static Segno.Game.TaskCategory;

namespace Segno.Game;

// The layout of the page: the tasks, and the road of rewards above them, or beside them in a wide window.
public sealed partial class ScorePanel
{
    private const float Top = 240;
    private const float Bottom = 180;
    private const float Gap = 16;

    // The height of a section's heading in units. `SectionGap` is the empty part above its text.
    private const float SectionHead = 92;
    private const float SectionGap = 24;

    // Values for a wide window, where the road and the tasks stand side by side. `WidePlace` is their distance from the middle, as a share of the
    // window's width.
    private const float WidePlace = 0.22f;
    private const float WideTop = 280;
    private const float WideRoad = 1.5f;
    private const float WideTasks = 1.34f;
    private const float WideHeadGap = 72;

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
    private RectTransform score = null!;
    private Vector2 scorePlace;
    private float width;

    [Template("Panel/ScorePanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<ScorePanel>("ScorePanel", GameState.SCORE_PANEL);
        var page = new Page(panel, "Tasks", isTab: true);
        var body = page.Body;
        panel.AddPoints(body);
        panel.scrollRect = body.AddList(Canvas.Reference.X, 100, 0).At(UiKit.Top, 0, -Top);
        panel.scrollRect.Content.SceneObject.Get<ColumnLayout>()!.Padding = new(0, 4, 0, TaskItem.RoomAbove);
        panel.scrollRect.SceneObject.Add<RoadWindow>(road => road.Steps = panel.taskItems);
        panel.sections = body.AddColumn(Gap).At(UiKit.Bottom, 0, Bottom);
        panel.AddOffer();
        panel.scorePlace = panel.score.AnchoredPosition;
        body.FollowWindow(width =>
        {
            panel.width = width;
            panel.MakeRoom();
            // The list has its new size only after the next layout.
            if (panel.taskItems.Count > 0) panel.After(0, panel.ScrollToCurrentTask);
        });
        return panel.SceneObject;
    }

    private void AddPoints(SceneObject body)
    {
        var face = body.AddPill("Score", 230, 84).AtCorner();
        score = face.SceneObject.RectTransform;
        score.AnchoredPosition += new Vector2(Translator.rightToLeft ? 50 : -50, -148);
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
        var head = sections.SceneObject.AddBox(name, Color.Clear).Sized(TaskDropdown.Width, SectionHead);
        head.MakeButton(clicked);
        var title = head.SceneObject.AddRow(20).AtStart(16, -SectionGap / 2).SceneObject;
        title.AddLabel(name, 40, bold: true, Style.QuietText);
        var corner = title.AddNode("Corner");
        corner.RectTransform.Size = new(28);
        // The arrow needs a parent of its own to rotate around its middle.
        var place = head.SceneObject.AddNode("Arrow").RectTransform.Sized(0, 0).AtEnd(68, -SectionGap / 2).SceneObject;
        place.AddIcon(Icon.Next, 36, Style.QuietText).Transform.LocalEulerAngles = new(0, 0, -90);
        var rows = sections.SceneObject.AddColumn(Gap).SceneObject;
        foreach (var category in categories) TaskDropdown.Make(rows, category);
        return (rows, corner.AddRedDot());
    }

    private void Unfold(SceneObject rows, bool isOpen)
    {
        rows.IsActive = isOpen;
        MakeRoom();
    }

    // In an upright window, the road gets the height that the tasks leave free. In a wide window, the road stands beside the tasks.
    private void MakeRoom()
    {
        sections.Arrange();
        var (way, tasks, isWide) = (scrollRect.SceneObject.RectTransform, sections.SceneObject.RectTransform, WindowShape.HasTwoColumns(width));
        var (roadScale, tasksScale, top) = isWide ? (WideRoad, WideTasks, 110f) : (1f, 1f, Top);
        way.Size = new(Canvas.Reference.X, (Canvas.Reference.Y - top - Bottom - (isWide ? 0 : tasks.Size.Y + Gap)) / roadScale);
        (way.LocalScale, tasks.LocalScale) = (new(roadScale), new(tasksScale));
        // In a wide window, the tasks stand at `aside`. The road of rewards stands on the other side, where a line of text begins.
        var aside = !isWide ? 0 : Translator.rightToLeft ? -width * WidePlace : width * WidePlace;
        way.AnchoredPosition = new(-aside, -top);
        tasks.AnchoredPosition = new(aside, Bottom + (isWide ? (Canvas.Reference.Y - WideTop - Bottom - tasks.Size.Y * tasksScale) / 2 : 0));
        PlaceScore(isWide, aside, Canvas.Reference.Y - tasks.AnchoredPosition.Y - tasks.Size.Y * tasksScale);
    }

    // Places the number of points. In a wide window, it stands above the end of the tasks. `tasksTop` is the distance in units from the top of the page to
    // the top of the tasks.
    private void PlaceScore(bool isWide, float aside, float tasksTop)
    {
        var side = Translator.rightToLeft ? -1 : 1;
        var half = TaskDropdown.Width * WideTasks / 2;
        score.AnchoredPosition = isWide
            ? new(aside + side * (half - Canvas.Reference.X / 2), -tasksTop + WideHeadGap + score.Size.Y / 2)
            : scorePlace;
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

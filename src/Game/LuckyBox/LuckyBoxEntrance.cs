namespace Segno.Game;

/// <summary>
/// The entrance to the lucky box at the bottom of the menu. Sometimes a bubble shows a tip about the box. Closing the bubble hides tips until the
/// menu opens again, or for the whole session if its check box is ticked.
/// </summary>
public sealed class LuckyBoxEntrance : Component
{
    // The width of the bubble in units: `UprightWidth` in an upright window, `WideWidth` in a wide window. `BesidePlay` is the distance from the bubble to
    // the middle of the play button.
    private const float UprightWidth = 348;
    private const float WideWidth = 500;
    private const float BesidePlay = 162;
    private const float BubbleHeight = 216;
    private const float CheckBoxSize = 48;
    private const float TailSize = 56;

    private static readonly string[] TipKeys = ["tips1", "tips2", "tips3", "tips4", "tips5", "tips6", "tips7", "tips8", "tips9"];

    private RectTransform tab = null!;
    private CarouselFollower follower = null!;
    private RectTransform tail = null!;
    private double nextTip = double.MaxValue;
    private bool isWanted;
    private float width;

    [Authored] public Image Textbg = null!;
    [Authored] public Text TextDesc = null!;

    /// <summary>The check mark of the bubble's check box.</summary>
    [Authored] public Image CheckBox = null!;

    private static LuckyBoxLotteryManager Lottery => LuckyBoxLotteryManager.Instance;

    public void setTipsState(bool show)
    {
        isWanted = show;
        if (!show) Textbg.SceneObject.IsActive = false;
    }

    public void OnCloseClicked()
    {
        Lottery.showEntranceTips = !CheckBox.SceneObject.IsActive;
        PressGuard.Protect(Textbg.SceneObject);
        setTipsState(false);
    }

    protected override void Start()
    {
        tab = SceneObject.FindAbove<Button>()!.SceneObject.RectTransform;
        Textbg.SceneObject.RectTransform.AnchoredPosition = new(0, 200);
        follower = Textbg.SceneObject.Add<CarouselFollower>();
        setTipsState(Lottery.showEntranceTips);
        Listen(GameController.Instance.StateChanged, (state, _) =>
        {
            if (state == GameState.MENU) setTipsState(Lottery.showEntranceTips);
        });
        if (Lottery.showEntranceTips) PluginManager.WhenReady(StartTips);
    }

    protected override void Update()
    {
        // Check the state every frame, because popups over the menu do not notify this component.
        Textbg.SceneObject.IsActive = isWanted && Clock.Time >= nextTip && GameController.Instance.CurrentState == GameState.MENU;
        // Keep the bubble beside the play button. The tab can move when the language changes.
        var place = -BesidePlay - width / 2;
        follower.Distance = place - tab.AnchoredPosition.X;
        // The tail of the bubble points at the tab. It is hidden if the tab is too far away, as in languages that read from right to left.
        var (way, reach) = (tab.AnchoredPosition.X - place, width / 2 - TailSize);
        tail.AnchoredPosition = tail.AnchoredPosition with { X = Math.Clamp(way, -reach, reach) };
        tail.SceneObject.IsActive = MathF.Abs(way) < reach + TailSize;
    }

    internal static SceneObject Make()
    {
        var root = SceneObject.Rect("Box");
        root.AddIcon(Icon.Box, MenuTabs.IconSize);
        var bubble = root.AddSheet("Tip", UprightWidth, BubbleHeight, Style.Solid);
        var face = bubble.SceneObject;
        var button = face.Add<LuckyBoxButton>();
        bubble.MakeButton(button.Clicked);
        var text = face.AddLabel("tips1", Style.Small, bold: true).Sized(UprightWidth - 124, 96).At(UiKit.Left, 34, 44);
        var tail = face.AddIcon(Icon.Play, TailSize, Style.Solid).At(UiKit.Middle, 0, -(BubbleHeight + TailSize / 3) / 2).SceneObject;
        tail.Transform.LocalEulerAngles = new(0, 0, -90);
        root.Add<LuckyBoxEntrance>(entrance =>
        {
            entrance.tail = tail.RectTransform;
            entrance.Textbg = bubble;
            entrance.TextDesc = text;
            entrance.CheckBox = AddCheckBox(face);
            face.AddIconButton(Icon.Close, entrance.OnCloseClicked, size: 80, color: Color.Clear).At(UiKit.Right, -10, 46);
            face.Add<PopIn>();
            root.FollowWindow(window =>
            {
                entrance.width = WindowShape.HasTwoColumns(window) ? WideWidth : UprightWidth;
                bubble.Sized(entrance.width, BubbleHeight);
                text.SceneObject.RectTransform.Size = new(entrance.width - 124, 96);
            });
        });
        return root;
    }

    private static Image AddCheckBox(SceneObject face)
    {
        var touch = face.AddBox("CheckBox", Color.Clear).Sized(UprightWidth - 30, 84).At(UiKit.Bottom, 0, 14);
        var row = touch.SceneObject.AddRow(20).SceneObject;
        var tick = row.AddPicture("checkbox", CheckBoxSize, CheckBoxSize).SceneObject.AddIcon(Icon.Check, CheckBoxSize * 0.8f, Style.Accent);
        tick.SceneObject.IsActive = false;
        row.AddLabel("No more tips", Style.Small, color: Style.QuietText).Within(UprightWidth - 120);
        touch.MakeButton(() => tick.SceneObject.IsActive = !tick.SceneObject.IsActive);
        return tick;
    }

    private void StartTips()
    {
        const double StandardPeriod = 8, StandardRest = 5;
        var tipsPerTime = QVXSDKBindings.getCloudDoubleValue(LuckyBoxController.Session, CloudStringKey.LuckyBoxTipsPerTime, StandardPeriod);
        var tipsHideTime = QVXSDKBindings.getCloudDoubleValue(LuckyBoxController.Session, CloudStringKey.LuckyBoxTipsHideTime, StandardRest);
        if (tipsPerTime <= 0) tipsPerTime = StandardPeriod;
        ShowNextTip((float)tipsHideTime);
        Every((float)tipsPerTime, () => ShowNextTip((float)tipsHideTime));
    }

    // Chooses the next tip, which appears after `tipsHideTime` seconds.
    private void ShowNextTip(float tipsHideTime)
    {
        if (TextDesc.SceneObject.Get<TextTranslator>() is { } text)
        {
            text.key = TipKeys[Chance.Range(0, TipKeys.Length)];
            text.Refresh();
        }

        nextTip = Clock.Time + tipsHideTime;
    }
}

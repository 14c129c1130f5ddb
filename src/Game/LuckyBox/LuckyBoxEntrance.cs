namespace Segno.Game;

/// <summary>The lucky box at the foot of the menu. Now and then a bubble tells something about it, until the player closes one.</summary>
public sealed class LuckyBoxEntrance : Component
{
    private const float BesidePlay = -326;

    private static readonly string[] TipKeys = ["tips1", "tips2", "tips3", "tips4"];

    private double nextTip = double.MaxValue;

    [Authored] public Image Textbg = null!;
    [Authored] public Text TextDesc = null!;

    public void setTipsState(bool show) => Textbg.SceneObject.IsActive = show;

    /// <summary>None for the rest of this session.</summary>
    public void OnCloseClicked()
    {
        LuckyBoxLotteryManager.Instance.showEntranceTips = false;
        setTipsState(false);
    }

    protected override void Start()
    {
        // Beside the play button, wherever the tab stands.
        var tab = SceneObject.FindAbove<Button>()!.SceneObject.RectTransform;
        Textbg.SceneObject.RectTransform.AnchoredPosition = new(0, 170);
        Textbg.SceneObject.Add<CarouselFollower>(follower => follower.Distance = BesidePlay - tab.AnchoredPosition.X);
        // Whoever has not played yet has other things to find out.
        if (ActivityController.Instance.GetPlateNumber() > 0) PluginManager.WhenReady(StartTips);
    }

    // Popups over the menu do not tell that they open.
    protected override void Update() =>
        setTipsState(Clock.Time >= nextTip && GameController.Instance.CurrentState == GameState.MENU && LuckyBoxLotteryManager.Instance.showEntranceTips);

    [Template("Tabs/Box")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("Box");
        root.AddIcon(Icon.Box, MenuTabs.IconSize);
        var bubble = root.AddPill("Tip", 384, 124, Style.Glass);
        var button = bubble.SceneObject.Add<LuckyBoxButton>();
        bubble.MakeButton(button.Clicked);
        var text = bubble.SceneObject.AddLabel("tips1", Style.Small, bold: true).Sized(260, 96).At(UiKit.Left, 34);
        root.Add<LuckyBoxEntrance>(entrance =>
        {
            (entrance.Textbg, entrance.TextDesc) = (bubble, text);
            bubble.SceneObject.AddIconButton(Icon.Close, entrance.OnCloseClicked, size: 80, color: Color.Clear).At(UiKit.Right, -10);
            bubble.SceneObject.Add<PopIn>();
        });
        return root;
    }

    private void StartTips()
    {
        const double StandardPeriod = 8, StandardRest = 5;
        var period = QVXSDKBindings.getCloudDoubleValue(LuckyBoxController.Session, "CLOUD_LUCKYBOX_TIPSPERTIME", StandardPeriod);
        var rest = QVXSDKBindings.getCloudDoubleValue(LuckyBoxController.Session, "CLOUD_LUCKYBOX_TIPSHIDETIME", StandardRest);
        if (period <= 0) period = StandardPeriod;
        ShowNextTip((float)rest);
        Every((float)period, () => ShowNextTip((float)rest));
    }

    // The last one goes; this one stays away for a while.
    private void ShowNextTip(float rest)
    {
        if (TextDesc.SceneObject.Get<TextTranslator>() is { } text)
        {
            text.key = TipKeys[Chance.Range(0, TipKeys.Length)];
            text.Refresh();
        }

        nextTip = Clock.Time + rest;
    }
}

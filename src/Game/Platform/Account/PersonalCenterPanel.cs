namespace Segno.Game;

/// <summary>The player's own page: the account and other personal entries.</summary>
public sealed class PersonalCenterPanel : OptionsPanel
{
    private const float StageWidth = 960;
    private const float StageHeight = 720;
    private const float StageTop = 360;
    private const float WidePlace = 0.22f;
    private const float WideStageWidth = 1420;
    private const float WideStageHeight = 1300;
    private const float WideListTop = 620;
    private const float WideListHeight = 760;
    private const float WideRows = 1.4f;

    // The distance of the camera, so that the last turns of the line are visible.
    private const float Distance = 2.6f;

    private TextureImage stage = null!;
    private Text lookName = null!;

    [Authored] public SceneObject scrollRect = null!;

    protected override void OnEnable() => GameController.Instance.UIState = GameUIState.LAUNCH;

    protected override void Start()
    {
        scrollRect.IsActive = true;
        ShowLook();
        EventsSender.Report(ReportedMoment.PersonalPageShown);
    }

    protected override void OnDisable() => HeadPreviewController.Instance?.StopPreview();

    [Template("Panel/PersonalCenterPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<PersonalCenterPanel>("PersonalCenterPanel", GameState.PERSONAL_CENTER);
        var page = new Page(panel, "My page");
        panel.stage = LineStage.Add(page.Body, StageWidth, StageHeight);
        panel.lookName = panel.stage.SceneObject.AddLabel("", Style.Heading, bold: true).Within(StageWidth - 120).At(UiKit.Bottom, 0, 48);
        var rows = panel.scrollRect = page.AddList(below: StageHeight);
        AddAccount(rows);
        panel.adjustButton = AddSound(rows);
        panel.moreGames = AddMoreGames(rows);
        panel.AddPrivacy(rows);
        foreach (var button in rows.FindAll<Button>()) button.SceneObject.Add<OnPersonalCenterItemClick>();
        panel.Arrange(page, rows.FindAbove<ScrollView>()!.SceneObject.RectTransform);
        return panel.SceneObject;
    }

    // In a wide window, the stage stands beside the rows.
    private void Arrange(Page page, RectTransform list)
    {
        var (heading, place) = (page.Heading.SceneObject.RectTransform, stage.SceneObject.Parent!.RectTransform);
        var (top, height) = (list.AnchoredPosition.Y, list.Size.Y);
        page.Body.FollowWindow(width =>
        {
            var isWide = WindowShape.HasTwoColumns(width);
            var aside = !isWide ? 0 : Translator.rightToLeft ? -width * WidePlace : width * WidePlace;
            if (isWide) stage.Resize(WideStageWidth, WideStageHeight);
            else stage.Resize(StageWidth, StageHeight);
            place.Place(isWide ? UiKit.Middle : UiKit.Top, new(-aside, isWide ? 0 : -StageTop), place.Size);
            heading.AnchoredPosition = heading.AnchoredPosition with { X = aside };
            list.AnchoredPosition = new(aside, isWide ? -WideListTop : top);
            list.Size = list.Size with { Y = isWide ? WideListHeight : height };
            list.LocalScale = new(isWide ? WideRows : 1);
        });
    }

    // Lets the line run in the skin and the hat that the player wears.
    private void ShowLook()
    {
        if (LineCustomizationController.Instance is not { } skins || skins.CurrentSettings.OrNull() is not { } skin) return;
        lookName.Content = skins.GetName(skin.Type, true);
        if (HeadPreviewController.Instance is not { } preview) return;
        stage.Texture = preview.StartPreview(skin, null, true, preview.linePrewiew.DefaultCameraSettings with { cameraScale = Distance });
    }

    private static void AddAccount(SceneObject rows)
    {
        var isLoggedIn = QVXSDKBindings.QVXSMSIsLogin();
        var row = rows.AddEntry(Icon.Person, isLoggedIn ? "Log out" : "Log in").Row;
        var dot = row.SceneObject.Add<SingInReddot>(made => made.RedDot = row.SceneObject.AddRedDot());
        dot.RedDot!.IsActive = false;
        row.MakeButton(() =>
        {
            dot.ButtonClick();
            GameController.Instance.ChangeState(isLoggedIn ? GameState.LOGIN_OUT : GameState.LOGIN_IN);
        }).AsFirstChoice();
        row.AddArrow();
    }
}

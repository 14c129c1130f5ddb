namespace Segno.Game;

/// <summary>The player's own page, with the account and some settings.</summary>
public sealed class PersonalCenterPanel : OptionsPanel
{
    private const float StageHeight = 640;
    private const float StageTop = 590;
    private const float NamePlace = 330;
    private const float WidePlace = 0.22f;
    private const float WideStage = 1.7f;
    private const float WideNamePlace = 310;
    private const float WideTitleTop = 500;
    private const float WideListTop = 760;
    private const float WideListHeight = 700;
    private const float WideRows = 1.4f;

    private const float RoadUnit = 76;
    private const float HeadSize = 0.8f;
    private const float IslandSize = 0.6f;

    private BeatRoad road = null!;
    private SceneObject stage = null!;
    private Text lookName = null!;

    [Authored] public SceneObject scrollRect = null!;

    protected override void OnEnable() => GameController.Instance.UIState = GameUIState.LAUNCH;

    protected override void Start()
    {
        scrollRect.IsActive = true;
        ShowLook();
        EventsSender.Report(ReportedMoment.PersonalPageShown);
    }

    [Template("Panel/PersonalCenterPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<PersonalCenterPanel>("PersonalCenterPanel", GameState.PERSONAL_CENTER);
        var page = new Page(panel, "My page");
        panel.stage = page.Body.AddNode("Stage");
        panel.road = BeatRoad.Add(panel.stage, RoadUnit, AddIsland);
        panel.lookName = panel.stage.AddLabel("", Style.Heading, bold: true).Within(900).At(UiKit.Middle, 0, -NamePlace);
        var rows = panel.scrollRect = page.AddList(below: StageHeight);
        AddAccount(rows);
        panel.adjustButton = AddSound(rows);
        panel.moreGames = AddMoreGames(rows);
        panel.AddPrivacy(rows);
        foreach (var button in rows.FindAll<Button>()) button.SceneObject.Add<OnPersonalCenterItemClick>();
        panel.Arrange(page, rows.FindAbove<ScrollView>()!.SceneObject.RectTransform);
        return panel.SceneObject;
    }

    // In a wide window, the picture of the road stands beside the list.
    private void Arrange(Page page, RectTransform list)
    {
        var heading = page.Heading.SceneObject.RectTransform;
        var (title, top, height) = (heading.AnchoredPosition.Y, list.AnchoredPosition.Y, list.Size.Y);
        page.Body.FollowWindow(width =>
        {
            var isWide = WindowShape.HasTwoColumns(width);
            var aside = !isWide ? 0 : Translator.rightToLeft ? -width * WidePlace : width * WidePlace;
            stage.RectTransform.Place(isWide ? UiKit.Middle : UiKit.Top, new(-aside, isWide ? 0 : -StageTop), default);
            stage.Transform.LocalScale = new(isWide ? WideStage : 1);
            lookName.SceneObject.RectTransform.AnchoredPosition = new(0, isWide ? -WideNamePlace : -NamePlace);
            road.RunsUp = isWide;
            heading.AnchoredPosition = new(aside, isWide ? -WideTitleTop : title);
            list.AnchoredPosition = new(aside, isWide ? -WideListTop : top);
            list.Size = list.Size with { Y = isWide ? WideListHeight : height };
            list.LocalScale = new(isWide ? WideRows : 1);
        });
    }

    // Adds an island from the world of a level, but only at half of the corners.
    private static SceneObject AddIsland(SceneObject world, int corner)
    {
        var place = world.Part("Island", default);
        if (corner % 4 >= 2) return place;
        var island = place.Part("Size", default);
        island.Transform.LocalScale = new(IslandSize);
        RoadScenery.Add(island, corner / 4 * 2 + corner % 4, default);
        return place;
    }

    // Shows the head of the player's skin on the line, or the hat of the plain line.
    private void ShowLook()
    {
        if (LineCustomizationController.Instance?.CurrentSettings.OrNull() is not { } skin) return;
        lookName.Content = LineCustomizationController.Instance.GetName(skin.Type, true);
        var hats = HatSelectionModel.Instance;
        if (skin.Type != LineCustomizationNames.Line)
            RewardSlot.Load(RewardSlot.Add(Diorama.FacingViewer(road.Head, RoadUnit * BeatRoad.LineWidth), HeadSize), skin.ThumbnailPath);
        else if (hats.CurrentHat != HatType.None && Resources.Load<SceneObject>(hats.GetHatPath(hats.CurrentHat)) is { } hat)
            hat.SetParent(road.Head.Part("Hat", new(0, 0.5f, 0)), keepWorldPose: false);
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

namespace Segno.Game;

/// <summary>The player's own page: the account and other personal entries.</summary>
public sealed class PersonalCenterPanel : OptionsPanel
{
    [Authored] public SceneObject scrollRect = null!;

    protected override void OnEnable() => GameController.Instance.UIState = GameUIState.LAUNCH;

    protected override void Start()
    {
        scrollRect.IsActive = true;
        EventsSender.Report(ReportedMoment.PersonalPageShown);
    }

    [Template("Panel/PersonalCenterPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<PersonalCenterPanel>("PersonalCenterPanel", GameState.PERSONAL_CENTER);
        var page = new Page(panel, "My page");
        var rows = panel.scrollRect = page.List;
        rows.FindAbove<ScrollView>()!.Magnify(1.4f, lower: 160);
        page.Heading.SceneObject.Aside(0, -130);
        page.AddSubject(ShowLook, upright: -200);
        AddAccount(rows);
        panel.adjustButton = AddSound(rows);
        panel.moreGames = AddMoreGames(rows);
        panel.AddPrivacy(rows);
        foreach (var button in rows.FindAll<Button>()) button.SceneObject.Add<OnPersonalCenterItemClick>();
        return panel.SceneObject;
    }

    // Shows the player's current skin with its name.
    private static SceneObject? ShowLook(SceneObject stage)
    {
        if (LineCustomizationController.Instance is not { } skins || skins.CurrentSettings.OrNull() is not { } skin) return null;
        var look = stage.AddNode("Look");
        look.AddPicture("glow", 1300, 1300, Style.Accent.WithAlpha(0.28f)).SceneObject.Add<Breathing>(static light => light.Growth = 0.1f);
        RewardSlot.Load(RewardSlot.Add(look, 3.4f), skin.ThumbnailPath);
        look.AddLabel(skins.GetName(skin.Type, true), Style.Title, bold: true).At(UiKit.Middle, 0, -440);
        return look;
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

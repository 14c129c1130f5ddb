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
        var rows = panel.scrollRect = new Page(panel, "My page").List;
        AddAccount(rows);
        panel.adjustButton = AddSound(rows);
        panel.moreGames = AddMoreGames(rows);
        panel.AddPrivacy(rows);
        foreach (var button in rows.FindAll<Button>()) button.SceneObject.Add<OnPersonalCenterItemClick>();
        return panel.SceneObject;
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

/*
 * Builds the player's page from a stage with the models of the levels and a list of rows for the
 * account, sound, more games and privacy. `Make` adds the rows first, then gives their buttons an
 * `OnPersonalCenterItemClick`, and finally calls `Arrange`, which places the stage, list and back
 * button to suit a narrow or a wide window.
 */
namespace Segno.Game;

/// <summary>The player's own page, with the account and some settings.</summary>
public sealed class PersonalCenterPanel : OptionsPanel
{
    private const float StageHeight = 850;
    private const float StageTop = 750;
    private const float WidePlace = 0.22f;
    private const float WideStage = 1.6f;
    private const float WideListTop = 640;
    private const float WideListHeight = 670;
    private const float WideRows = 1.4f;

    private SceneObject stage = null!;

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
        panel.stage = page.Body.AddNode("Stage");
        WorldRing.Add(panel.stage);
        var rows = panel.scrollRect = page.AddList(below: StageHeight);
        AddAccount(rows);
        panel.adjustButton = AddSound(rows);
        panel.moreGames = AddMoreGames(rows);
        panel.AddPrivacy(rows);
        // This finds only buttons that exist by now, so add new rows above it; otherwise their
        // clicks are not remembered for the ads.
        foreach (var button in rows.FindAll<Button>()) button.SceneObject.Add<OnPersonalCenterItemClick>();
        panel.Arrange(page, rows.FindAbove<ScrollView>()!.SceneObject.RectTransform);
        return panel.SceneObject;
    }

    // In a wide window, the models of the levels stand beside the rows.
    private void Arrange(Page page, RectTransform list)
    {
        var back = page.Body.Find<BackButton>()!.SceneObject.RectTransform;
        // Keep the narrow values now, because the callback overwrites them and needs them to
        // restore the list in a narrow window.
        var (top, height) = (list.AnchoredPosition.Y, list.Size.Y);
        page.Body.FollowWindow(width =>
        {
            var isWide = WindowShape.HasTwoColumns(width);
            // If a width of 2000 counts as wide, the list moves by 440 to the right and the stage
            // by 440 to the left. A right-to-left language swaps the sides.
            var aside = !isWide ? 0 : Translator.rightToLeft ? -width * WidePlace : width * WidePlace;
            stage.RectTransform.Place(isWide ? UiKit.Middle : UiKit.Top, new(-aside, isWide ? 0 : -StageTop), default);
            stage.Transform.LocalScale = new(isWide ? WideStage : 1);
            back.AnchoredPosition = back.AnchoredPosition with { X = aside };
            list.AnchoredPosition = new(aside, isWide ? -WideListTop : top);
            // The size is set before scaling: 670 units at a scale of 1.4 cover 938 on the page.
            list.Size = list.Size with { Y = isWide ? WideListHeight : height };
            list.LocalScale = new(isWide ? WideRows : 1);
        });
    }

    private static void AddAccount(SceneObject rows)
    {
        // One reading decides both the label and the target, so the row cannot say "Log in" and
        // open the log-out page.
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

namespace Segno.Game;

/// <summary>The screen that offers the languages, each by its own name.</summary>
internal static class LanguagePanel
{
    private const float ButtonWidth = 456;

    private static readonly (string Code, string Name)[] Languages =
    [
        ("EN", "English"), ("FR", "Français"), ("DE", "Deutsch"), ("ES", "Español"), ("PT", "Português"), ("IT", "Italiano"), ("RU", "Русский"),
        ("JA", "日本語"), ("KO", "한국어"), ("ZH-HANS", "简体中文"), ("ZH-HANT", "繁體中文"), ("SA", "العربية"), ("HE", "עברית"),
    ];

    [Template("Panel/LanguagePannel")]
    private static SceneObject Make()
    {
        var root = UiKit.MakePanel("LanguagePannel", GameState.SET_LANGUAGE).SceneObject;
        var body = root.AddBody();
        body.AddLabel("Language", Style.Title, bold: true).At(UiKit.Top, 0, -180);
        var grid = body.AddNode("Languages").Add<GridLayout>(static grid => (grid.Columns, grid.CellSize, grid.Spacing) = (2, new(ButtonWidth, 124), new(24)));
        grid.Sized(2 * ButtonWidth + 24, 7 * 148 - 24).At(UiKit.Middle, 0, 30);
        foreach (var (code, name) in Languages) AddLanguage(grid.SceneObject, code, name);
        var back = body.AddIconButton(Icon.Back, root.Add<BackToPrevState>().Clicked).At(UiKit.Bottom, 0, 120);
        back.SceneObject.Add<BackButton>();
        return root;
    }

    private static void AddLanguage(SceneObject grid, string code, string name)
    {
        var pill = grid.AddPill(name, ButtonWidth, 124);
        var button = pill.SceneObject;
        button.Add<SetLanguageButton>(choice => choice.langName = code);
        pill.MakeButton(static () => { });
        button.AddLabel(name, Style.Body, bold: true).Within(ButtonWidth - 160);
        button.Add<LanguageHelper>(helper => helper.selected = button.AddIcon(Icon.Check, 52, Style.Accent).At(UiKit.Right, -28).SceneObject);
    }
}

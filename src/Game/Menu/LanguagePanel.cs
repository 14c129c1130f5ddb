namespace Segno.Game;

/// <summary>The screen for choosing the language. Each language is listed by its own name.</summary>
internal static class LanguagePanel
{
    private const float ButtonWidth = 456;
    private const float ButtonHeight = 124;
    private const float Gap = 24;

    internal static readonly (string Code, string Name)[] Languages =
    [
        ("EN", "English"), ("FR", "Français"), ("DE", "Deutsch"), ("ES", "Español"), ("PT", "Português"), ("IT", "Italiano"), ("RU", "Русский"),
        ("JA", "日本語"), ("KO", "한국어"), ("ZH-HANS", "简体中文"), ("ZH-HANT", "繁體中文"), ("SA", "العربية"), ("HE", "עברית"),
    ];

    [Template("Panel/LanguagePannel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel("LanguagePannel", GameState.SET_LANGUAGE);
        var page = new Page(panel, "Language");
        page.AddFocusedLevel();
        // In a wide window, the list stands beside the model of the level and is larger.
        var body = page.Body.AddBody().Aside(0, -60, 1.18f);
        for (var i = 0; i < Languages.Length; i++)
        {
            // Two buttons per row; a single last button is centred.
            var column = i == Languages.Length - 1 && i % 2 == 0 ? 0 : i % 2 - 0.5f;
            AddLanguage(body, Languages[i]).At(UiKit.Middle, column * (ButtonWidth + Gap), 474 - i / 2 * (ButtonHeight + Gap));
        }

        return panel.SceneObject;
    }

    private static Image AddLanguage(SceneObject body, (string Code, string Name) language)
    {
        var block = body.AddBlock(language.Name, ButtonWidth, ButtonHeight);
        var button = block.SceneObject;
        button.Add<SetLanguageButton>(choice => choice.langName = language.Code);
        block.MakeButton(static () => { });
        button.AddLabel(language.Name, Style.Body, bold: true).Within(ButtonWidth - 160);
        // The chosen language has a block in the accent colour, which covers the plain one.
        var chosen = button.AddBlock("Chosen", ButtonWidth, ButtonHeight, Style.Accent);
        chosen.TakesTouches = false;
        chosen.SceneObject.AddLabel(language.Name, Style.Body, bold: true, Style.Ink).Within(ButtonWidth - 160);
        chosen.SceneObject.AddIcon(Icon.Check, 52, Style.Ink).At(UiKit.Right, -28);
        button.Add<LanguageHelper>(helper => helper.selected = chosen.SceneObject);
        return Translator.NameOf(language.Code) == Translator.usedLanguage ? block.AsFirstChoice() : block;
    }
}

/*
 * Builds one button for each entry of `Languages` and arranges them in two or three columns,
 * depending on the window's width. Each button carries its language code in a `SetLanguageButton`,
 * and a covering accent block that is handed to `LanguageHelper` as the mark of the chosen
 * language.
 */
namespace Segno.Game;

/// <summary>The screen for choosing the language. Each language is listed by its own name.</summary>
internal static class LanguagePanel
{
    private const float ButtonHeight = 124;
    private const float Gap = 24;
    private const float GridWidth = 936;
    private const float LabelWidth = 260;

    // A wide window has more columns, and larger buttons.
    private const float WideGridWidth = 1100;
    private const float WideSize = 1.25f;

    /// <summary>
    /// The order is also the layout: the first entry gets the full-width row, the others follow row
    /// by row. Twelve others fill complete rows with both two and three columns; another number can
    /// leave a gap in the last row.
    /// </summary>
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
        var body = page.Body.AddBody();
        var buttons = Languages.Select(language => AddLanguage(body, language)).ToArray();
        body.FollowWindow(width =>
        {
            var isWide = WindowShape.HasTwoColumns(width);
            body.Transform.LocalScale = new(isWide ? WideSize : 1);
            Arrange(buttons, isWide ? 3 : 2, isWide ? WideGridWidth : GridWidth);
        });
        return panel.SceneObject;
    }

    // The first button has a row of its own. The other twelve fill two or three columns.
    private static void Arrange(Image[] buttons, int columns, float width)
    {
        // Two columns give (936 - 24) / 2 = 456, three give (1100 - 48) / 3, about 351.
        var cell = (width - (columns - 1) * Gap) / columns;
        // This is the first button's row plus the others' rows, rounded up. Thirteen buttons need
        // 11 / 2 + 2 = 7 rows, or 11 / 3 + 2 = 5.
        var rows = (buttons.Length - 2) / columns + 2;
        // The rows are centred on the middle: with 7 rows, `top` is 3 * 148 = 444 and the last row
        // is at -444.
        var top = (rows - 1) / 2f * (ButtonHeight + Gap);
        buttons[0].Sized(width, ButtonHeight).At(UiKit.Middle, 0, top);
        for (var i = 1; i < buttons.Length; i++)
        {
            // Button 6 in three columns gives 5 = 1 * 3 + 2, so it is at the right end of the
            // second row below the first button.
            var (row, column) = Math.DivRem(i - 1, columns);
            buttons[i].Sized(cell, ButtonHeight).At(UiKit.Middle, (column - (columns - 1) / 2f) * (cell + Gap), top - (row + 1) * (ButtonHeight + Gap));
        }
    }

    private static Image AddLanguage(SceneObject body, (string Code, string Name) language)
    {
        var block = body.AddBlock(language.Name, GridWidth, ButtonHeight);
        var button = block.SceneObject;
        button.Add<SetLanguageButton>(choice => choice.langName = language.Code);
        block.MakeButton(static () => { });
        button.AddLabel(language.Name, Style.Body, bold: true).Within(LabelWidth);
        // Mark the chosen language with a block in the accent colour.
        var chosen = button.AddBlock("Chosen", GridWidth, ButtonHeight, Style.Accent);
        // Stretching lets the mark follow the sizes that `Arrange` gives the button.
        chosen.SceneObject.RectTransform.Stretch();
        // The mark covers the button, so it must let touches through.
        chosen.TakesTouches = false;
        chosen.SceneObject.AddLabel(language.Name, Style.Body, bold: true, Style.Ink).Within(LabelWidth);
        chosen.SceneObject.AddIcon(Icon.Check, 52, Style.Ink).At(UiKit.Right, -28);
        button.Add<LanguageHelper>(helper => helper.selected = chosen.SceneObject);
        return Translator.NameOf(language.Code) == Translator.usedLanguage ? block.AsFirstChoice() : block;
    }
}

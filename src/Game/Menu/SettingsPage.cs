namespace Segno.Game;

/// <summary>The pages of the settings are alike: a title, rows that read in the direction of the language, and the way back.</summary>
internal static class SettingsPage
{
    private const float RowWidth = 880;
    private const float Inset = 56;
    private const float IconSize = 64;

    private static Vector2 Near => Translator.rightToLeft ? UiKit.Right : UiKit.Left;
    private static Vector2 Far => Translator.rightToLeft ? UiKit.Left : UiKit.Right;

    // Outwards from the near side.
    private static float Direction => Translator.rightToLeft ? -1 : 1;

    /// <summary>The page and the body that its content belongs into.</summary>
    public static (SceneObject Page, SceneObject Body) Make(string name, GameState state, string title)
    {
        var page = UiKit.MakePanel(name, state).SceneObject;
        var body = page.AddBody();
        body.AddLabel(title, Style.Title, bold: true).At(UiKit.Top, 0, -180);
        body.AddIconButton(Icon.Back, page.Add<BackToPrevState>().Clicked).At(UiKit.Bottom, 0, 120).SceneObject.Add<BackButton>();
        return (page, body);
    }

    /// <summary>A row with an icon and a text that may change.</summary>
    public static (Image Row, Text Label) AddSetting(this SceneObject column, Icon icon, string text)
    {
        var row = column.AddPill(icon.ToString(), RowWidth, Style.ButtonHeight);
        row.SceneObject.AddIcon(icon, IconSize).At(Near, Inset * Direction);
        var start = Inset + IconSize + 36;
        return (row, row.SceneObject.AddLabel(text, bold: true).Within(RowWidth - start - Inset).At(Near, start * Direction));
    }

    /// <summary>What stands at the end of a row.</summary>
    public static T AtEnd<T>(this T part, float x = Inset) where T : Component => part.At(Far, -x * Direction);

    /// <summary>Marks a row that leads to a page of its own.</summary>
    public static void AddArrow(this Image row) => row.SceneObject.AddIcon(Translator.rightToLeft ? Icon.Back : Icon.Next, 40, Style.QuietText).AtEnd();
}

namespace Segno.Game;

/// <summary>Parts of the small round buttons before a run.</summary>
internal static class HelpButton
{
    private const float Size = 110;
    private const float CornerSize = 52;

    public static Button AddHelp(this SceneObject parent, Icon icon, string text, Action clicked)
    {
        var button = parent.AddIconButton(icon, clicked, size: Size, color: Style.Glass);
        button.SceneObject.Name = icon + "Help";
        var caption = button.SceneObject.AddPill("Caption", 168, 44, Style.Glass).At(UiKit.Bottom, 0, -50);
        caption.TakesTouches = false;
        caption.SceneObject.AddLabel(text, 28, bold: true).Within(148);
        return button;
    }

    /// <summary>Says that the help is on.</summary>
    public static Image AddRing(this SceneObject button) => button.AddPicture("ring", Size + 12, Size + 12, Style.Accent);

    /// <summary>A small sign at the button's corner, which may change its picture.</summary>
    public static Image AddSign(this SceneObject button, Icon icon = Icon.Check) => button.AddCorner().AddIcon(icon, CornerSize * 0.6f);

    /// <summary>A number in the same place.</summary>
    public static Text AddNumber(this SceneObject button) => button.AddCorner().AddLabel("", 30, bold: true).Within(CornerSize - 8);

    private static SceneObject AddCorner(this SceneObject button)
    {
        var corner = button.AddPill("Corner", CornerSize, CornerSize, Style.Ink).At(UiKit.TopRight, 12, 12);
        corner.TakesTouches = false;
        return corner.SceneObject;
    }
}

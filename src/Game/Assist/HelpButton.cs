namespace Segno.Game;

/// <summary>The parts of the small buttons in the view before a run: an icon above its word, both on one pressable face.</summary>
internal static class HelpButton
{
    internal const float Size = 168;
    private const float RingSize = 104;
    private const float CornerSize = 52;

    // The height of the icon and its ring above the middle of the button, in units.
    private const float IconHeight = 20;

    public static Button AddHelp(this SceneObject parent, Icon icon, string text, Action clicked)
    {
        var face = parent.AddSheet(icon + "Help", Size, Size, Style.Glass);
        face.SceneObject.AddIcon(icon, 60).At(UiKit.Middle, 0, IconHeight);
        face.SceneObject.AddLabel(text, 30, bold: true).Within(Size - 20).At(UiKit.Bottom, 0, 8);
        return face.MakeButton(clicked);
    }

    /// <summary>Adds the ring that shows that the help is on.</summary>
    public static Image AddRing(this SceneObject button) => button.AddPicture("ring", RingSize, RingSize, Style.Accent).At(UiKit.Middle, 0, IconHeight);

    /// <summary>Adds a small icon at the corner of the button; the icon can be changed.</summary>
    public static Image AddSign(this SceneObject button, Icon icon = Icon.Check) => button.AddCorner().AddIcon(icon, CornerSize * 0.6f);

    /// <summary>Adds a number at the corner of the button.</summary>
    public static Text AddNumber(this SceneObject button) => button.AddCorner().AddLabel("", 30, bold: true).Within(CornerSize - 8);

    private static SceneObject AddCorner(this SceneObject button)
    {
        var corner = button.AddPill("Corner", CornerSize, CornerSize, Style.Ink).At(UiKit.TopRight, 4, 8);
        corner.TakesTouches = false;
        return corner.SceneObject;
    }
}

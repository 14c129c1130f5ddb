namespace Segno.Game;

/// <summary>Builds small buttons that have an icon above a label, and adds marks to them.</summary>
internal static class HelpButton
{
    internal const float Size = 168;

    /// <summary>The width in units of the buttons that stand in a row.</summary>
    internal const float RowWidth = 224;
    private const float RingSize = 104;
    private const float CornerSize = 52;

    // How far the icon and its ring are above the middle of the button, in units.
    private const float IconHeight = 20;

    // The horizontal distances of the icon and of the number from the middle of a button that has both, in units.
    private const float IconAside = 31;
    private const float NumberAside = 43;

    public static Button AddHelp(this SceneObject parent, Icon icon, string text, Action clicked, float width = Size)
    {
        var face = parent.AddSheet(icon + "Help", width, Size, Style.Ink.WithAlpha(0.72f));
        face.SceneObject.AddIcon(icon, 64, Style.Of(icon)).At(UiKit.Middle, 0, IconHeight);
        face.SceneObject.AddLabel(text, 32, bold: true).Within(width - 20).At(UiKit.Bottom, 0, 8);
        return face.MakeButton(clicked);
    }

    /// <summary>Adds a ring that marks the help as switched on.</summary>
    public static Image AddRing(this SceneObject button) => button.AddPicture("ring", RingSize, RingSize, Style.Accent).At(UiKit.Middle, 0, IconHeight);

    /// <summary>Adds a small icon at the upper right corner of the button, and returns the icon.</summary>
    public static Image AddSign(this SceneObject button, Icon icon = Icon.Check) => button.AddCorner().AddIcon(icon, CornerSize * 0.6f);

    /// <summary>
    /// Adds a number to the right of the icon. Moves the icon and its ring to the left, so that the icon and the number are centred together. The corner above
    /// the number stays free for `AddSign`.
    /// </summary>
    public static Text AddNumber(this SceneObject button, Image ring)
    {
        foreach (var part in new[] { button.Children[0], ring.SceneObject }) part.RectTransform.AnchoredPosition = new(-IconAside, IconHeight);
        return button.AddLabel("", 38, bold: true).Within(46).At(UiKit.Middle, NumberAside, IconHeight);
    }

    private static SceneObject AddCorner(this SceneObject button)
    {
        var corner = button.AddPill("Corner", CornerSize, CornerSize, Style.Ink).At(UiKit.TopRight, 4, 8);
        corner.TakesTouches = false;
        return corner.SceneObject;
    }
}

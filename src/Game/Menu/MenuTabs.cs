using static Segno.Game.GameState;

namespace Segno.Game;

/// <summary>
/// The tabs at the foot of the menu and its pages. What stands in a tab's place, and the dot that calls for it, come from the area that owns
/// its page: <c>[Template("Tabs/Skins")]</c>, <c>[Template("Tabs/Skins/Dot")]</c>. A tab without a page is left out.
/// </summary>
internal static class MenuTabs
{
    /// <summary>What the tabs cover of every page.</summary>
    public const float Height = 155;

    private const float TabWidth = 216;
    internal const float IconSize = 68;

    // Above the middle of a tab: the name is below.
    private const float PictureHeight = 20;

    private static readonly (GameState State, Icon Icon, string Name)[] tabs =
        [(HEAD_STORE, Icon.Brush, "Skins"), (LUCKY_BOX, Icon.Box, "Box"), (MENU, Icon.Play, "Play"),
            (SCORE_PANEL, Icon.Tasks, "Tasks"), (MATCH, Icon.Medal, "Medals")];

    public static void Build(SceneObject parent)
    {
        var shown = tabs.Where(static tab => StatePanel.Of(tab.State) is not { } panel || World.HasTemplate(panel.Path)).ToArray();
        if (shown.Length < 2) return;

        var root = parent.AddNode("Tabs");
        root.RectTransform.Stretch();
        root.Add<UiAnimation>(animation =>
        {
            animation.ShowGameStates = [.. shown.Select(static tab => tab.State)];
            animation.UseGameStateToShowHide = animation.fadeInOut = true;
            animation.DeltaPos = new(0, -Height);
            animation.ShowHideDuration = Style.Normal;
        });
        root.Add<LevelHighlightHider>();
        root.Add<LuckyBoxHider>();
        // Wider than any window, and below its edge while it slides.
        root.AddBox("Ground", Style.Glass).Sized(20000, 2 * Height).At(UiKit.Bottom, 0, -Height);
        var row = root.AddNode("Row").RectTransform;
        row.Place(UiKit.Bottom, default, new(shown.Length * TabWidth, Height));
        var marker = row.SceneObject.AddNode("Marker");
        marker.AddPill("Pill", 132, 88, Style.Surface).At(UiKit.Middle, 0, PictureHeight).TakesTouches = false;
        var faces = Array.ConvertAll(shown, tab => AddTab(row.SceneObject, tab.State, tab.Icon, tab.Name));
        Arrange(faces);
        root.Add<BottomBarButtons>(bar =>
        {
            bar.selectedObject = marker.RectTransform;
            bar.parentWithButtons = row;
            bar.Listen(Translator.LanguageChanged, _ => Arrange(faces));
        });
    }

    // In the direction of reading.
    private static void Arrange(Image[] faces)
    {
        var step = Translator.rightToLeft ? -TabWidth : TabWidth;
        foreach (var (i, face) in faces.Index()) face.At(UiKit.Middle, (i - (faces.Length - 1) / 2f) * step);
    }

    private static Image AddTab(SceneObject row, GameState state, Icon icon, string name)
    {
        var face = row.AddBox(name, Color.Clear).Sized(TabWidth, Height);
        var change = face.SceneObject.Add<ChangeStateButton>(tab => tab.stateToChange = state);
        face.MakeButton(change.Clicked);
        var picture = face.SceneObject.AddHolder("Tabs/" + name);
        picture.RectTransform.AnchoredPosition = new(0, PictureHeight);
        if (!picture.IsFilled()) picture.AddIcon(icon, IconSize);
        face.SceneObject.AddLabel(name, 30, color: Style.QuietText).Within(TabWidth - 16).At(UiKit.Bottom, 0, 12);
        face.SceneObject.AddHolder($"Tabs/{name}/Dot").RectTransform.AnchoredPosition = new(IconSize / 2 + 6, PictureHeight + 30);
        return face;
    }
}

using static Segno.Game.GameState;

namespace Segno.Game;

/// <summary>The tabs at the bottom of the menu and of the pages that the tabs open.</summary>
internal static class MenuTabs
{
    /// <summary>Height of the row of tabs at the bottom of the window.</summary>
    public const float Height = 155;

    private const float TabWidth = 216;
    internal const float IconSize = 68;

    // Height of the icon above the middle of a tab. The name is below.
    private const float PictureHeight = 20;

    // The tabs. Some have a special icon, or a red dot that points to something new on their page.
    private static readonly (GameState State, string Name, Func<SceneObject> MakePicture, Func<SceneObject>? MakeDot)[] tabs =
    [
        (HEAD_STORE, "Skins", HeadShopButtonImage.MakePicture, HeadShopButtonImage.MakeDot),
        (LUCKY_BOX, "Box", LuckyBoxEntrance.Make, null),
        (MENU, "Play", static () => MakeIcon(Icon.Play), null),
        (SCORE_PANEL, "Tasks", static () => MakeIcon(Icon.Tasks), RedAniScoreMode.Make),
        (MATCH, "Medals", static () => MakeIcon(Icon.Medal), AchievementRedDot.Make)
    ];

    public static void Build(SceneObject parent)
    {
        var root = parent.AddNode("Tabs");
        root.RectTransform.Stretch();
        root.Add<UiAnimation>(animation =>
        {
            animation.ShowGameStates = [.. tabs.Select(static tab => tab.State)];
            animation.UseGameStateToShowHide = animation.fadeInOut = true;
            animation.DeltaPos = new(0, -Height);
            animation.ShowHideDuration = Style.Normal;
        });
        root.Add<LevelHighlightHider>();
        root.Add<LuckyBoxHider>();
        // The background reaches far beyond the row of tabs on both sides, and below the window's edge.
        var ground = root.AddBox("Ground", Style.Glass).Sized(20000, 2 * Height).At(UiKit.Bottom, 0, -Height);
        ground.SceneObject.Add<SpecialUiColorHelper>(static helper => helper.colorParams = SeasonDress.Grounds);
        var row = root.AddNode("Row").RectTransform;
        row.Place(UiKit.Bottom, default, new(tabs.Length * TabWidth, Height));
        var marker = row.SceneObject.AddNode("Marker");
        var pill = marker.AddPill("Pill", 132, 88, Color.White.WithAlpha(0.14f)).At(UiKit.Middle, 0, PictureHeight);
        pill.TakesTouches = false;
        marker.Add<HalloweenColorHelper>(helper => (helper.image, helper.imageColor) = (pill, SeasonDress.Pumpkin.WithAlpha(0.5f)));
        ground.SceneObject.AddSeason(SpecialEventPrefabType.UI_BottomBarButtons);
        var faces = Array.ConvertAll(tabs, tab => AddTab(row.SceneObject, tab.State, tab.Name, tab.MakePicture(), tab.MakeDot?.Invoke()));
        Arrange(faces);
        root.Add<BottomBarButtons>(bar =>
        {
            bar.selectedObject = marker.RectTransform;
            bar.parentWithButtons = row;
            bar.Listen(Translator.LanguageChanged, _ => Arrange(faces));
        });
    }

    // Tabs follow the reading direction of the language.
    private static void Arrange(Image[] faces)
    {
        var step = Translator.rightToLeft ? -TabWidth : TabWidth;
        foreach (var (i, face) in faces.Index()) face.At(UiKit.Middle, (i - (faces.Length - 1) / 2f) * step);
    }

    private static Image AddTab(SceneObject row, GameState state, string name, SceneObject picture, SceneObject? dot)
    {
        var face = row.AddBox(name, Color.Clear).Sized(TabWidth, Height);
        var change = face.SceneObject.Add<ChangeStateButton>(tab => tab.stateToChange = state);
        // The lucky box has its own button, which also reports from which screen the player has opened the box.
        face.MakeButton(state == LUCKY_BOX ? face.SceneObject.Add<LuckyBoxButton>().Clicked : change.Clicked);
        face.SceneObject.AddPlace("Picture", picture).RectTransform.AnchoredPosition = new(0, PictureHeight);
        face.SceneObject.AddLabel(name, 34, color: Style.QuietText).Within(TabWidth - 16).At(UiKit.Bottom, 0, 12);
        if (dot != null) face.SceneObject.AddPlace("Dot", dot).RectTransform.AnchoredPosition = new(IconSize / 2 + 6, PictureHeight + 30);
        return face;
    }

    private static SceneObject MakeIcon(Icon icon)
    {
        var picture = SceneObject.Rect("Icon");
        picture.AddIcon(icon, IconSize);
        return picture;
    }
}

/*
 * Builds reward pictures in code, as flat icons or as 3D models, each from a parameterless method
 * tied to a path by its `Template` attribute. For level rewards, `RewardSlot.Show` takes an icon
 * path from `RewardItemDisplay`, exchanges it in `ModelFor` for a model path if one is listed, and
 * gives the result to a `PrefabLoader`. Flat pictures go through `Make` or `MakeEndless`, while
 * models go through `MakeModel` or are put together from simple solids. The class keeps no
 * changing state, and each picture gets a new root object, to which badges and signs are added.
 */
namespace Segno.Game;

/// <summary>The icons and models of rewards, which are loaded by their path.</summary>
public static class RewardIcons
{
    /// <summary>
    /// Flat icons take this as their size, and hand-built models as the scale of their "View" node,
    /// so a solid 1.1 wide becomes 105.6. The offsets of badges and signs are fixed numbers that do
    /// not follow a change here.
    /// </summary>
    private const float Size = 96;

    // The paths of icons that also exist as a 3D model, with the path of the model.
    private static readonly Dictionary<string, string> Models = new()
    {
        ["LuckyBoxPrefabs/Coins"] = "RewardModels/Coin",
        ["LuckyBoxPrefabs/HeartCubes"] = "RewardModels/Heart",
        ["Prefab/Level/SPEHeart"] = "RewardModels/Heart",
        ["LuckyBoxPrefabs/Cubes"] = "RewardModels/Cube",
        ["Prefab/Level/SPECube"] = "RewardModels/Cube",
        ["Prefab/Musicial/MusicNote"] = "RewardModels/Music",
        ["Prefab/Level/Music"] = "RewardModels/Music",
        ["Prefab/Musicial/HappyPlay"] = "RewardModels/FreePlay",
        ["LuckyBoxPrefabs/Level"] = "RewardModels/Level",
        ["LuckyBoxPrefabs/Skin"] = "RewardModels/Skin",
        ["LuckyBoxPrefabs/RemoveAd"] = "RewardModels/RemoveAd",
        ["LuckyBoxPrefabs/InfiniteHeart"] = "RewardModels/FreeRevives",
        ["LuckyBoxPrefabs/InfiniteCubes"] = "RewardModels/FreeRuns",
        ["Prefab/Level/SPEInfiCube"] = "RewardModels/FreeRuns",
        ["Prefab/Level/SPECubeHeart"] = "RewardModels/CubeHeart",
    };

    /// <summary>Returns the path of the 3D model for an icon. Returns the path of the icon if there is no model.</summary>
    public static string ModelFor(string iconPath) => Models.GetValueOrDefault(iconPath, iconPath);

    /// <summary>Adds a small cross to the lower right corner of an icon. With the video icon, it means time without advertisements.</summary>
    internal static void AddCross(SceneObject icon, float size) => icon.AddPill("Off", size, size, Style.Ink)
        .At(UiKit.Middle, 0.8f * size, -0.7f * size).SceneObject.AddIcon(Icon.Close, 0.65f * size, Style.Accent);

    /// <summary>
    /// The path is a plain string that must agree with the keys of `Models` and with the code that
    /// asks for it, so change them together.
    /// </summary>
    [Template("LuckyBoxPrefabs/Coins")]
    public static SceneObject Coins() => Make(Icon.Coin, Style.Coin);

    [Template("LuckyBoxPrefabs/HeartCubes")]
    public static SceneObject Hearts() => Make(Icon.Heart, Style.Heart);

    [Template("LuckyBoxPrefabs/Cubes")]
    public static SceneObject Cubes() => Make(Icon.Cube, Style.Cube);

    /// <summary>
    /// Shares its icon and colour with `Hearts`; only the infinity badge shows that the amount
    /// counts minutes instead of hearts.
    /// </summary>
    [Template("LuckyBoxPrefabs/InfiniteHeart")]
    private static SceneObject FreeRevives() => MakeEndless(Icon.Heart, Style.Heart);

    [Template("LuckyBoxPrefabs/InfiniteCubes")]
    private static SceneObject FreeRuns() => MakeEndless(Icon.Cube, Style.Cube);

    [Template("LuckyBoxPrefabs/RemoveAd")]
    private static SceneObject NoAds()
    {
        var root = Make(Icon.Video, Style.Accent);
        // With 46, the pill sits at 0.8 * 46 = 36.8 and -0.7 * 46 = -32.2 from the middle, and the
        // cross in it is 0.65 * 46 = 29.9 large.
        AddCross(root, 46);
        return root;
    }

    /// <summary>
    /// `Models` has no entry for this path, so `ModelFor` returns it unchanged and the flat icon is
    /// shown.
    /// </summary>
    [Template("LuckyBoxPrefabs/SpecialGems")]
    private static SceneObject Gems() => Make(Icon.Drop, Style.Diamond);

    [Template("LuckyBoxPrefabs/Fragment")]
    private static SceneObject Pieces() => Make(Icon.Piece, Style.Accent);

    [Template("LuckyBoxPrefabs/Level")]
    private static SceneObject Level() => Make(Icon.Globe, Style.Accent);

    [Template("LuckyBoxPrefabs/Skin")]
    private static SceneObject Skin() => Make(Icon.Brush, Style.Accent);

    [Template("Prefab/Musicial/MusicNote")]
    private static SceneObject Notes() => Make(Icon.Music, Style.Accent);

    [Template("Prefab/Musicial/HappyPlay")]
    private static SceneObject FreePlay() => MakeEndless(Icon.Clock, Style.Accent);

    /// <summary>
    /// `GetSpecialItemView` forms this path from "Prefab/Level/" and the name of the `ItemName`
    /// member, so renaming `SPECube` there breaks the match. The same holds for `SPEInfiCube`,
    /// `SPEAd` and `SPEHeart`.
    /// </summary>
    [Template("Prefab/Level/SPECube")]
    private static SceneObject NextCubes() => Make(Icon.Cube, Style.Cube);

    [Template("Prefab/Level/SPEInfiCube")]
    private static SceneObject NextFreeRuns() => MakeEndless(Icon.Cube, Style.Cube);

    [Template("Prefab/Level/SPEAd")]
    private static SceneObject NextTime() => MakeEndless(Icon.Clock, Style.Cube);

    [Template("Prefab/Level/SPEHeart")]
    private static SceneObject NextHearts() => Make(Icon.Heart, Style.Heart);

    [Template("Prefab/Level/SPECubeHeart")]
    private static SceneObject NextCubesAndHearts()
    {
        var root = Make(Icon.Cube, Style.Cube);
        root.AddIcon(Icon.Heart, 60, Style.Heart).At(UiKit.Middle, 38, -28);
        return root;
    }

    [Template("Prefab/Level/GuideLine")]
    private static SceneObject NextHint() => Make(Icon.Path, Style.Accent);

    /// <summary>
    /// Looks the same as `Notes` and shares its model, but has its own path, so a new look must be
    /// set in both methods.
    /// </summary>
    [Template("Prefab/Level/Music")]
    private static SceneObject NextNote() => Make(Icon.Music, Style.Accent);

    /// <summary>
    /// From here on, the paths are the values of `Models`. They are not keys themselves, so passing
    /// one through `ModelFor` again changes nothing.
    /// </summary>
    [Template("RewardModels/Coin")]
    private static SceneObject CoinModel() => MakeModel(Icon.Coin);

    [Template("RewardModels/Heart")]
    private static SceneObject HeartModel() => MakeModel(Icon.Heart);

    [Template("RewardModels/Cube")]
    private static SceneObject CubeModel() => MakeModel(Icon.Cube);

    [Template("RewardModels/Music")]
    private static SceneObject NoteModel() => MakeModel(Icon.Music);

    // A small piece of a level: a path on an island with a tree.
    [Template("RewardModels/Level")]
    private static SceneObject LevelModel()
    {
        var root = SceneObject.Rect("Level");
        var island = root.AddDiorama(37);
        // The heights build on each other: -1.15 + 0.5 = -0.65 for the grass, and -0.65 + 0.25 =
        // -0.4 for the path and the trunk. A thicker layer means raising everything above it.
        island.AddBrick("#8A5A44", new(0, -1.15f, 0), new(2, 0.5f, 2));
        island.AddBrick("#3FB86F", new(0, -0.65f, 0), new(2, 0.25f, 2));
        island.AddBrick("#FFFFFF", new(-0.3f, -0.4f, -0.55f), new(1.4f, 0.3f, 0.42f));
        island.AddBrick("#FFFFFF", new(0.2f, -0.4f, 0.1f), new(0.42f, 0.3f, 1.1f));
        island.AddBrick("#7A4A34", new(-0.5f, -0.4f, 0.5f), new(0.18f, 0.4f, 0.18f));
        island.Add("Cone 6", "#FF7FA8", new(-0.5f, 0.55f, 0.5f), new(0.95f, 1.3f, 0.95f));
        root.Add<PopIn>();
        return root;
    }

    [Template("RewardModels/Skin")]
    private static SceneObject SkinModel()
    {
        var root = SceneObject.Rect("Skin");
        var line = LineThumb.Build();
        // Without keeping the world pose, the line takes its place relative to the root. The next
        // step then replaces its own scale.
        line.SetParent(root, keepWorldPose: false);
        line.Transform.LocalScale = new(0.56f);
        root.Add<PopIn>();
        return root;
    }

    [Template("RewardModels/RemoveAd")]
    private static SceneObject NoAdsModel()
    {
        var root = SceneObject.Rect("RemoveAd");
        var screen = new SceneObject("View", root);
        // Scales and tilts all solids together, so their positions and sizes below can stay in
        // units of about 1.
        screen.Transform.LocalScale = new(Size);
        screen.Transform.LocalEulerAngles = new(-14, 24, 0);
        screen.Solid("Cube", default, new(1.1f, 0.8f, 0.16f), Diorama.Paint("#5B6BFF"));
        // Smaller z is nearer to the viewer. The body's front is at -0.08 and this panel's at
        // -0.06 - 0.05 = -0.11, so the panel stands out by 0.03 and is not hidden inside the body.
        screen.Solid("Cube", new(0, 0, -0.06f), new(0.94f, 0.64f, 0.1f), Diorama.Paint("#232A5C"));
        screen.Solid("Plate -0.14,-0.2 0.2,0 -0.14,0.2", new(0, 0, -0.12f), new(1, 0.08f, 1), Diorama.Paint("#FFFFFF"), new(-90, 0, 0));
        // Added to the root and not to the "View" node, so the sign is neither tilted nor enlarged
        // by 96.
        AddSign(root, Icon.Close, Style.Text);
        root.Add<PopIn>();
        return root;
    }

    [Template("RewardModels/FreeRevives")]
    private static SceneObject FreeRevivesModel() => MakeEndlessModel(Icon.Heart);

    [Template("RewardModels/FreeRuns")]
    private static SceneObject FreeRunsModel() => MakeEndlessModel(Icon.Cube);

    [Template("RewardModels/FreePlay")]
    private static SceneObject FreePlayModel()
    {
        var root = SceneObject.Rect("FreePlay");
        var clock = new SceneObject("View", root);
        clock.Transform.LocalScale = new(Size);
        clock.Transform.LocalEulerAngles = new(-14, 24, 0);
        clock.Solid("Cylinder 48", default, new(1, 0.24f, 1), Diorama.Paint("#F2A030"), new(90, 0, 0));
        clock.Solid("Cylinder 48", new(0, 0, -0.04f), new(0.8f, 0.24f, 0.8f), Diorama.Paint("#FFFFFF"), new(90, 0, 0));
        // The hands meet at the middle: this one runs from y = -0.03 to 0.27, the other from x =
        // -0.03 to 0.21.
        clock.Solid("Cube", new(0, 0.12f, -0.18f), new(0.09f, 0.3f, 0.05f), Diorama.Paint("#232A5C"));
        clock.Solid("Cube", new(0.09f, 0, -0.18f), new(0.24f, 0.09f, 0.05f), Diorama.Paint("#232A5C"));
        AddSign(root, Icon.Infinity, Style.Accent);
        root.Add<PopIn>();
        return root;
    }

    [Template("RewardModels/CubeHeart")]
    private static SceneObject CubeHeartModel()
    {
        var root = MakeModel(Icon.Cube);
        // The heart is 0.6 * 96 = 57.6 large, close to the 60 in the flat version of this picture.
        ItemModel.Add(root, Icon.Heart, Size * 0.6f).SceneObject.RectTransform.AnchoredPosition = new(40, -28);
        return root;
    }

    private static SceneObject MakeEndlessModel(Icon icon)
    {
        var root = MakeModel(icon);
        // `Style.Of` supplies the colour because models, unlike `MakeEndless`, are made without
        // one.
        AddSign(root, Icon.Infinity, Style.Of(icon));
        return root;
    }

    private static void AddSign(SceneObject root, Icon icon, Color color) =>
        root.AddPill("Sign", 46, 46, Style.Ink).At(UiKit.Middle, 42, -32).SceneObject.AddIcon(icon, 32, color);

    private static SceneObject MakeModel(Icon icon)
    {
        var root = SceneObject.Rect(icon.ToString());
        ItemModel.Add(root, icon, Size);
        return root;
    }

    /// <summary>
    /// The icon is a child of an otherwise empty root, so callers can place a badge beside it
    /// without affecting the icon.
    /// </summary>
    private static SceneObject Make(Icon icon, Color color)
    {
        var root = SceneObject.Rect(icon.ToString());
        root.AddIcon(icon, Size, color);
        return root;
    }

    private static SceneObject MakeEndless(Icon icon, Color color)
    {
        var root = Make(icon, color);
        var badge = root.AddPill("Endless", 46, 46, Style.Ink).At(UiKit.Middle, 36, -32).SceneObject;
        badge.AddIcon(Icon.Infinity, 36, color);
        return root;
    }
}

namespace Segno.Game;

/// <summary>
/// The stage on which the small model of a level floats in the menu. Models are some five units wide and deep around the origin, their ground
/// is at height 0, the corner towards the viewer is at the highest x and the lowest z.
/// </summary>
internal sealed class LevelThumb
{
    private const float UnitSize = 122;
    private const float CrownSize = 84;

    private LevelThumb(SceneObject model) => Model = model;

    /// <summary>Parent of all parts that turn with the model.</summary>
    public SceneObject Model { get; }

    /// <summary>The root of a template named "LevelThumbs/" and the level's name.</summary>
    public static SceneObject Make(string level, Action<LevelThumb> build)
    {
        var root = SceneObject.Rect(level);
        var preview = root.Add<LevelPreviewObject>();
        root.AddPicture("glow", 1000, 300, Color.Black.WithAlpha(0.55f)).At(UiKit.Middle, 0, -250);

        var model = new SceneObject("PARENT", root);
        model.Transform.LocalScale = new(UnitSize);
        model.Transform.LocalEulerAngles = new(-32, 0, 0);
        // The entry turns this one with its place in the list.
        var passing = new SceneObject("Passing", model);
        var turned = new SceneObject("Turned", passing);
        turned.Transform.LocalEulerAngles = new(0, 45, 0);
        var motion = turned.Add<PreviewMotion>();
        preview.showEvent += motion.Show;
        preview.hideEvent += motion.Hide;
        build(new(turned));

        preview.levelStarsHolder = root.AddNode("Crowns");
        preview.levelStarsHolder.RectTransform.AnchoredPosition = new(0, -400);
        return root;
    }

    /// <summary>A solid of one of the engine's simple shapes.</summary>
    public SceneObject Add(string shape, string color, Vector3 place, Vector3 size, Vector3 angles = default)
    {
        var part = new SceneObject(shape, Model);
        (part.Transform.LocalPosition, part.Transform.LocalScale, part.Transform.LocalEulerAngles) = (place, size, angles);
        part.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (Mesh.Shape(shape), Paint(color)));
        return part;
    }

    public static Material Paint(string color) => new(Shaders.Diffuse) { Color = Palette.Read(color) };

    /// <summary>The way of the line over the ground, with the line on its first part.</summary>
    public void AddWay(string color, params ReadOnlySpan<Vector3> corners)
    {
        for (var i = 1; i < corners.Length; i++) AddStretch(color, corners[i - 1], corners[i], 0.7f, 0.1f);
        var head = (corners[1] + corners[2]) / 2;
        AddStretch("#FFFFFF", corners[0], corners[1], 0.34f, 0.4f);
        AddStretch("#FFFFFF", corners[1], head, 0.34f, 0.4f);
    }

    [Template("LevelThumbs/LevelStarsPanel")]
    private static SceneObject MakeCrowns()
    {
        var root = SceneObject.Rect("Crowns");
        var row = root.AddRow(22).SceneObject;
        var slots = Enumerable.Range(0, 3).Select(_ => row.AddNode("Crown").RectTransform.Sized(CrownSize, CrownSize).SceneObject).ToArray();
        root.Add<LevelStarsPanel>(panel =>
        {
            panel.DisplayMode = StarPanelMode.HIGHSCORESTARS;
            panel.Content = row;
            panel.starsToDisable = [.. slots.Select(static slot => slot.AddIcon(Icon.Crown, CrownSize, Color.White.WithAlpha(0.22f)).SceneObject)];
            panel.stars = [.. slots.Select(static slot => slot.AddIcon(Icon.Crown, CrownSize, Style.Crown).SceneObject)];
        });
        return root;
    }

    private void AddStretch(string color, Vector3 from, Vector3 to, float width, float height)
    {
        var way = Vector3.Abs(to - from);
        Add("Cube", color, (from + to) / 2 + new Vector3(0, height / 2, 0), new(way.X + width, height, way.Z + width));
    }
}

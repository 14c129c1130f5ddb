/*
 * Builds the menu models of three levels, and the row of crowns, out of simple shapes and icons in
 * code. Each level's template passes its name, two colours and a callback to Make, which creates
 * the slab, the line and the animated parent objects. The callback then adds the level's own
 * decoration through the same Course, so its coordinates are those of the slab. LevelPreviewObject
 * at the root raises the events that start and stop the motion.
 */
namespace Segno.Game;

/// <summary>The small models that show the levels in the menu: a piece of course with the line on it.</summary>
public static class LevelThumbs
{
    /// <summary>
    /// The number of interface units for one unit of the model: the slab, 5.2 wide, becomes about
    /// 614 units wide before any further scaling.
    /// </summary>
    private const float UnitSize = 118;

    [Template("LevelThumbs/LevelStarsPanel")]
    private static SceneObject Stars()
    {
        var root = SceneObject.Rect("Crowns");
        var row = root.AddRow(18).SceneObject;
        // The slots keep their size while LevelStarsPanel switches the icons inside them, so the
        // remaining crowns do not move.
        var slots = Enumerable.Range(0, 3).Select(_ => row.AddNode("Crown")).ToArray();
        foreach (var slot in slots) slot.RectTransform.Size = new(72, 72);
        root.Add<LevelStarsPanel>(panel =>
        {
            panel.DisplayMode = StarPanelMode.HIGHSCORESTARS;
            panel.Content = row;
            // Both arrays follow the order of the slots, because LevelStarsPanel pairs a crown
            // with its missing image by index.
            panel.starsToDisable = [.. slots.Select(slot => slot.AddIcon(Icon.Crown, 72, Color.White.WithAlpha(0.2f)).SceneObject)];
            panel.stars = [.. slots.Select(slot => slot.AddIcon(Icon.Crown, 72, Style.Crown).SceneObject)];
        });
        return root;
    }

    [Template("LevelThumbs/Beginning")]
    private static SceneObject Beginning() => Make("Beginning", "#FFB870", "#F3E9DC", static course =>
    {
        course.Add("Cube", "#8A5A78", new(-1.5f, 0.5f, 1.5f), new(1, 2, 1));
        course.Add("Cube", "#C97B63", new(1.5f, 0.1f, -1.5f), new(1, 1.2f, 1));
        course.Add("Cube", "#6C4A6B", new(-2.2f, 0, 0.6f), new(0.5f, 1, 0.5f));
        course.Add("Sphere", "#FFD9A0", new(1.7f, 2, 1.6f), new(0.9f, 0.9f, 0.9f));
    });

    [Template("LevelThumbs/Piano")]
    private static SceneObject Piano() => Make("Piano", "#8FD3FF", "#F4F7FB", static course =>
    {
        // A step of 0.62 with keys 0.56 wide leaves gaps of 0.06. The keys are centred at -2.2,
        // -1.58, -0.96, -0.34 and 0.28.
        for (var key = 0; key < 5; key++)
        {
            course.Add("Cube", "#E8EEF6", new(-2.2f + key * 0.62f, 0.1f, 2), new(0.56f, 0.5f, 1.6f));
            // Dark keys lie 0.3 to the right of their light key, so about midway to the next one.
            // Keys 2 and 4 have none, which gives the pattern of a piano from C to G.
            if (key is 0 or 1 or 3) course.Add("Cube", "#22304A", new(-1.9f + key * 0.62f, 0.45f, 2.3f), new(0.34f, 0.4f, 1));
        }

        course.Add("Cube", "#3E6FA8", new(1.8f, 0.4f, -1.5f), new(0.9f, 1.8f, 0.9f));
        course.Add("Cube", "#5C93CC", new(0.9f, 0, -2.1f), new(0.6f, 1, 0.6f));
    });

    [Template("LevelThumbs/Spring")]
    private static SceneObject Spring() => Make("Spring", "#C4F07A", "#F1F6E4", static course =>
    {
        Tree(course, new(-1.7f, 0, 1.5f), 1.2f, "#5FA86A");
        Tree(course, new(1.7f, 0, -1.4f), 1, "#7CC46F");
        Tree(course, new(-0.9f, 0, 2.2f), 0.7f, "#F2A7B8");
        course.Add("Sphere", "#DDE9C8", new(2.2f, -0.3f, -0.3f), new(0.7f, 0.5f, 0.7f));
    });

    /// <summary>
    /// Heights grow with `size` as well as widths, so the parts keep their proportions. At size
    /// 1.2, the trunk's centre is 0.24 above `place` and the cone's is 1.68.
    /// </summary>
    private static void Tree(Course course, Vector3 place, float size, string color)
    {
        course.Add("Cylinder 8", "#7A5A48", place + new Vector3(0, 0.2f * size, 0), new(0.22f * size, 1.2f * size, 0.22f * size));
        course.Add("Cone 6", color, place + new Vector3(0, 1.4f * size, 0), new(1.3f * size, 1.7f * size, 1.3f * size));
    }

    // A slab seen from above its corner, with the line's way over it.
    private static SceneObject Make(string name, string accent, string ground, Action<Course> decorate)
    {
        var root = SceneObject.Rect(name);
        var preview = root.Add<LevelPreviewObject>();
        var model = new SceneObject("PARENT", root);
        // The scale and tilt belong to this outer object and the turn to the inner one, so
        // PreviewMotion sits on an object of its own below the tilt.
        model.Transform.LocalScale = new(UnitSize);
        model.Transform.LocalEulerAngles = new(-32, 0, 0);
        var turned = new SceneObject("Turned", model);
        turned.Transform.LocalEulerAngles = new(0, 45, 0);
        var motion = turned.Add<PreviewMotion>();
        preview.showEvent += motion.Show;
        preview.hideEvent += motion.Hide;

        var course = new Course(turned);
        // The slab covers -2.6 to 2.6 in X and Z, and its top is at -0.5. Decoration has to be
        // placed with these limits in mind.
        course.Add("Cube", ground, new(0, -0.75f, 0), new(5.2f, 0.5f, 5.2f));
        course.Add("Cube", accent, new(0, -1.1f, 0), new(5.2f, 0.2f, 5.2f));
        // Neighbouring corners differ in only one axis, as AddLine requires.
        Vector3[] corners = [new(-2.4f, 0, -2), new(-0.4f, 0, -2), new(-0.4f, 0, 0.2f), new(1.5f, 0, 0.2f), new(1.5f, 0, 2.1f)];
        for (var i = 1; i < corners.Length; i++) course.AddLine(accent, corners[i - 1], corners[i]);
        course.Add("Cube", "#FFFFFF", corners[^1] + new Vector3(0, -0.28f, 0), new(0.46f, 0.46f, 0.46f));
        decorate(course);

        // The crowns hang from the root and not from the model, so they are neither tilted nor
        // enlarged by UnitSize.
        preview.levelStarsHolder = root.AddNode("Crowns");
        preview.levelStarsHolder.RectTransform.AnchoredPosition = new(0, -385);
        return root;
    }

    private sealed class Course(SceneObject model)
    {
        public void Add(string shape, string color, Vector3 place, Vector3 size)
        {
            var part = new SceneObject(shape, model);
            (part.Transform.LocalPosition, part.Transform.LocalScale) = (place, size);
            Color.TryParse(color, out var paint);
            part.Add<MeshRenderer>(renderer =>
            {
                renderer.Mesh = Mesh.Shape(shape);
                renderer.SharedMaterial = new(Shaders.Diffuse) { Color = paint };
            });
        }

        public void AddLine(string color, Vector3 from, Vector3 to)
        {
            // The extra 0.4 is the line's width and extends each end by 0.2, so that segments
            // overlap and fill the corner. From X -2.4 to -0.4, the box is 2.4 long. A diagonal
            // segment would become a wide rectangle.
            var way = Vector3.Abs(to - from);
            Add("Cube", color, (from + to) / 2 + new Vector3(0, -0.4f, 0), new(way.X + 0.4f, 0.22f, way.Z + 0.4f));
        }
    }
}

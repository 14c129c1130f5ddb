using System.Globalization;

namespace Segno.Game;

/// <summary>A 3D model of a collectable item in the interface. It sways slowly, which shows its depth.</summary>
public sealed partial class ItemModel : Component
{
    private const float Tilt = -12;
    private const float PileHeight = -132;

    /// <summary>
    /// Adds the model of a heart, coin, cube, shield, note, infinity sign, star, lock or of the game's own sign. Other icons have no model. `size` is
    /// the approximate width in interface units.
    /// </summary>
    public static ItemModel Add(SceneObject parent, Icon item, float size) => Add(parent, $"{item}Model", size, body => Build(body, item));

    private static ItemModel Add(SceneObject parent, string name, float size, Action<SceneObject> build)
    {
        var root = parent.AddNode(name);
        root.RectTransform.Size = new(size);
        var view = new SceneObject("View", root);
        view.Transform.LocalScale = new(size);
        view.Transform.LocalEulerAngles = new(Tilt, 0, 0);
        var body = view.Part("Body", default);
        build(body);
        body.Add<Sway>();
        root.Add<PopIn>();
        return root.Add<ItemModel>();
    }

    /// <summary>Adds smaller items beside a model, to show that the player gets several.</summary>
    public static void AddHeap(SceneObject parent, Icon item)
    {
        if (item == Icon.Coin)
        {
            AddPlate(parent).RectTransform.AnchoredPosition = new(0, PileHeight);
            AddPile(parent, 3).RectTransform.AnchoredPosition = new(-140, PileHeight);
            AddPile(parent, 2).RectTransform.AnchoredPosition = new(140, PileHeight);
            return;
        }

        Add(parent, item, 100).SceneObject.RectTransform.AnchoredPosition = new(-165, -70);
        Add(parent, item, 76).SceneObject.RectTransform.AnchoredPosition = new(170, 60);
    }

    // Adds the plate below the piles of coins.
    private static SceneObject AddPlate(SceneObject parent)
    {
        var root = parent.AddNode("Plate");
        var view = new SceneObject("View", root);
        view.Transform.LocalEulerAngles = new(2 * Tilt, 0, 0);
        view.Solid("Cylinder 48", new(0, -18, 0), new(430, 16, 160), Paint("#DCE6FA"));
        return root;
    }

    // Adds a pile of coins that are slightly shifted against each other.
    private static SceneObject AddPile(SceneObject parent, int coins)
    {
        const float Width = 120;
        const float Thickness = 0.17f;
        var root = parent.AddNode("Pile");
        root.AddPicture("glow", 170, 60, Color.Black.WithAlpha(0.5f)).At(UiKit.Middle, 0, -12);
        var view = new SceneObject("View", root);
        view.Transform.LocalScale = new(Width);
        view.Transform.LocalEulerAngles = new(2 * Tilt, 0, 0);
        for (var i = 0; i < coins; i++) BuildCoin(view.Part("Coin", new(0.04f * (i * 2 % 3 - 1), i * Thickness, 0), new(90, 0, 0)));
        root.Add<PopIn>(static pop => pop.Delay = 0.1f);
        return root;
    }

    // Builds the model of an item. Its middle is near the origin, and most models are about one unit wide.
    private static void Build(SceneObject body, Icon item)
    {
        switch (item)
        {
            case Icon.Heart: body.Dress(Heart, Paint("#FF5F72")); break;
            case Icon.Coin: BuildCoin(body); break;
            case Icon.Cube: BuildCube(body); break;
            case Icon.Shield: BuildShield(body); break;
            case Icon.Music: BuildNote(body); break;
            case Icon.Infinity: body.Dress(Endless, Paint("#FF5F72")); break;
            case Icon.Star: BuildStar(body); break;
            case Icon.Lock: BuildLock(body); break;
            case Icon.Segno: BuildSegno(body); break;
            default: throw new ArgumentOutOfRangeException(nameof(item), item, "This item has no model.");
        }
    }

    private static void BuildCoin(SceneObject body)
    {
        body.Solid("Cylinder 48", default, new(1, 0.15f, 1), Paint("#FFCB4D"), new(90, 0, 0));
        body.Solid("Cylinder 48", default, new(0.8f, 0.17f, 0.8f), Paint("#E99F33"), new(90, 0, 0));
        foreach (var side in new[] { 0, 180 }) body.Part("Sign", default, new(0, side, 0)).Dress(CoinSign, Paint("#FFDE7A"));
    }

    private static void BuildCube(SceneObject body)
    {
        const float Size = 0.64f;
        const float Edge = 0.07f;
        var cube = body.Part("Turned", default, new(-18, 45, 0));
        cube.Solid("Cube", default, new(Size), Paint("#4FB8F2"));
        var light = Paint("#C9F0FF");
        for (var i = 0; i < 4; i++)
        {
            var (a, b) = (Size / 2 * (i % 2 * 2 - 1), Size / 2 * (i / 2 * 2 - 1));
            cube.Solid("Cube", new(a, b, 0), new(Edge, Edge, Size + Edge), light);
            cube.Solid("Cube", new(a, 0, b), new(Edge, Size + Edge, Edge), light);
            cube.Solid("Cube", new(0, a, b), new(Size + Edge, Edge, Edge), light);
        }
    }

    // Builds a shield with a flat rim. The two halves inside the rim lean back from the middle.
    private static void BuildShield(SceneObject body)
    {
        const string Rim = "Plate 0,0.52 0.22,0.42 0.44,0.37 0.44,0.04 0.41,-0.12 0.35,-0.25 0.26,-0.36 0.14,-0.46 0,-0.54 "
            + "-0.14,-0.46 -0.26,-0.36 -0.35,-0.25 -0.41,-0.12 -0.44,0.04 -0.44,0.37 -0.22,0.42";
        const string Half = "Plate 0,0.43 0.18,0.35 0.36,0.31 0.36,0.03 0.33,-0.1 0.28,-0.21 0.21,-0.3 0.11,-0.38 0,-0.44";
        const float Lean = 14;
        body.Solid(Rim, default, new(1, 0.14f, 1), Paint("#FFD574"), new(-90, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var half = body.Part("Half", new(0, 0, -0.1f), new(0, -Lean * side, 0));
            half.Solid(Half, default, new(side, 0.12f, 1), Paint(side < 0 ? "#F7B23F" : "#D98B2B"), new(-90, 0, 0));
        }
    }

    private static void BuildNote(SceneObject body)
    {
        const float Slant = 12;
        var gold = Paint("#FFC94F");
        foreach (var (x, y) in new[] { (-0.3f, -0.36f), (0.26f, -0.24f) })
        {
            body.Solid("Sphere", new(x, y, 0), new(0.34f, 0.25f, 0.24f), gold, new(0, 0, 20));
            body.Solid("Cylinder", new(x + 0.13f, y + 0.36f, 0), new(0.08f, 0.72f, 0.08f), gold);
        }

        body.Solid("Cube", new(0.11f, 0.38f, 0), new(0.64f, 0.15f, 0.11f), gold, new(0, 0, Slant));
    }

    // Returns a material that is brighter than `color`, because the front of a model gets little light.
    private static Material Paint(string color)
    {
        const float Brightness = 1.4f;
        var paint = Palette.Read(color);
        return new(Shaders.Diffuse) { Color = new(paint.R * Brightness, paint.G * Brightness, paint.B * Brightness) };
    }

    private static Mesh Heart => field ??= Bend(72, static (around, depth) =>
    {
        var (sin, height) = (MathF.Sin(around * MathF.Tau), (depth - 0.5f) * MathF.PI);
        float Wave(int times) => MathF.Cos(around * MathF.Tau * times);
        var share = MathF.Pow(Math.Max(MathF.Cos(height), 0), 0.6f) * 0.54f;
        var y = (13 * Wave(1) - 5 * Wave(2) - 2 * Wave(3) - Wave(4)) / 16;
        return new(share * sin * Math.Abs(sin), share * y + 0.05f, 0.25f * MathF.Sin(height));
    });

    // The mesh of an infinity sign. Where its line crosses itself, one part passes in front of the other.
    private static Mesh Endless => field ??= Tube(64, 0.085f, static way =>
    {
        var (sin, cos) = MathF.SinCos((way - 0.25f) * MathF.Tau);
        var reach = 0.62f / (1 + sin * sin);
        return new(reach * cos, 1.25f * reach * sin * cos, -0.09f * sin);
    });

    // The mesh of the letter S on both sides of a coin.
    private static Mesh CoinSign => field ??= Tube(32, 0.045f, static way =>
    {
        const float Radius = 0.125f;
        var isUpper = way < 0.5f;
        var angle = (isUpper ? 30 + way * 2 * 240 : 90 - (way * 2 - 1) * 240) * MathF.PI / 180;
        return new(Radius * 1.15f * MathF.Cos(angle), Radius * (MathF.Sin(angle) + (isUpper ? 1 : -1)), -0.085f);
    });

    // Creates a tube along a line. `line` returns the points of the line, from 0 at its start to 1 at its end.
    private static Mesh Tube(int steps, float radius, Func<float, Vector3> line) => Bend(steps, (way, around) =>
    {
        var along = Vector3.Normalize(line(way + 0.002f) - line(way - 0.002f));
        var (sin, cos) = MathF.SinCos(around * MathF.Tau);
        return line(way) + radius * (cos * Vector3.Normalize(new(-along.Y, along.X, 0)) + sin * Vector3.UnitZ);
    });

    // Creates a surface by bending a square. `place` converts a point of the square, with coordinates from 0 to 1, to its position.
    private static Mesh Bend(int steps, Func<float, float, Vector3> place)
    {
        var mesh = Mesh.Shape(string.Create(CultureInfo.InvariantCulture, $"Grid {steps}")).Copy();
        mesh.Reshape([.. mesh.Vertices.Select(point => place(point.X + 0.5f, point.Z + 0.5f))]);
        return mesh;
    }
}

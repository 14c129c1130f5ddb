using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Scenery that looks like ink drawings, and outlines for such scenery.</summary>
public static class Ink
{
    private const float Sheet = 0.04f;

    private const string Leaves = "0,0 0.34,0.16 1,0.12 0.4,-0.02 0.86,-0.34 0.3,-0.2 0.34,-0.86 0.08,-0.28 "
        + "-0.3,-0.8 -0.12,-0.16 -0.8,-0.42 -0.28,0.02 -0.9,0.2 -0.24,0.14";
    private const string Pad = "-1,0 -0.82,0.2 -0.5,0.26 -0.3,0.44 0.06,0.4 0.3,0.5 0.56,0.3 0.84,0.24 1,0.04 0.6,-0.06 0.1,0 -0.4,-0.08";
    private const string Blades = "-0.1,0 -0.7,0.62 -0.22,0.3 -0.3,1 -0.06,0.36 0.12,0.86 0.08,0.3 0.5,0.74 0.18,0.2 0.9,0.4 0.14,0";

    /// <summary>Returns the outline of a brush stroke through the points of `spine`. The z value of a point is the stroke's width there.</summary>
    public static string Stroke(params ReadOnlySpan<Vector3> spine)
    {
        var (there, back) = (new List<string>(), new List<string>());
        for (var i = 0; i < spine.Length; i++)
        {
            var (before, behind) = (spine[Math.Max(i - 1, 0)], spine[Math.Min(i + 1, spine.Length - 1)]);
            var way = Vector2.Normalize(new(behind.X - before.X, behind.Y - before.Y));
            var aside = new Vector2(-way.Y, way.X) * spine[i].Z / 2;
            var (x, y) = (spine[i].X, spine[i].Y);
            there.Add(Corner(x + aside.X, y + aside.Y));
            back.Insert(0, Corner(x - aside.X, y - aside.Y));
        }

        return string.Join(' ', there.Concat(back).Distinct());
    }

    /// <summary>Returns the outline with these points as its corners.</summary>
    public static string Shape(params ReadOnlySpan<Vector3> places)
    {
        var corners = new List<string>();
        foreach (var place in places) corners.Add(Corner(place.X, place.Y));
        return string.Join(' ', corners.Distinct());
    }

    public static string Shape(IEnumerable<Vector2> places) => Shape([.. places.Select(static place => new Vector3(place, 0))]);

    /// <summary>Returns a smooth curve through some points.</summary>
    public static Vector3[] Round(params ReadOnlySpan<Vector3> places)
    {
        const int steps = 5;
        var way = new List<Vector3>();
        for (var i = 0; i < places.Length - 1; i++)
        {
            var (from, to) = (places[i], places[i + 1]);
            var (before, behind) = (places[Math.Max(i - 1, 0)], places[Math.Min(i + 2, places.Length - 1)]);
            for (var step = 0; step < steps; step++)
            {
                var share = (float)step / steps;
                way.Add((2 * from + share * (to - before) + share * share * (2 * before - 5 * from + 4 * to - behind)
                    + share * share * share * (3 * from - before - 3 * to + behind)) / 2);
            }
        }

        way.Add(places[^1]);
        return [.. way];
    }

    /// <summary>Returns a smooth curve through some points and on through their mirror images.</summary>
    public static Vector3[] Mirror(params ReadOnlySpan<Vector3> half)
    {
        Vector3[] side = [.. half];
        return Round([.. side, .. side.Reverse().Skip(side[^1].X == 0 ? 1 : 0).Select(static place => place with { X = -place.X })]);
    }

    private static string Corner(float x, float y) => string.Create(CultureInfo.InvariantCulture, $"{x:0.##},{y:0.##}");

    /// <summary>Builds stalks of bamboo with joints and leaves.</summary>
    public static SceneObject Bamboo(int number, double time, float height, Material ink, Material wash, int stalks = 3)
    {
        var piece = new SceneObject("Bamboo");
        for (var i = 0; i < stalks; i++)
        {
            var (size, paint) = (height * (1 - 0.24f * i) * (0.86f + 0.28f * Any(number, i)), i == 1 ? wash : ink);
            var stalk = piece.Part("Stalk", new((i - 1) * 0.1f * height, 0, 0.3f * i), new(0, 0, 7 * Any(number, i + 4) - 3.5f))
                .Flows(time + 0.12 * i, 0.7f, isUpwards: true, Ease.OutCubic);
            const int joints = 4;
            for (var n = 0; n < joints; n++)
                stalk.Solid("Cube", new(0, (n + 0.5f) * size / joints, 0), new Vector3(0.045f - 0.005f * n, 0.94f / joints, 0.01f) * size, paint);
            for (var n = 0; n < 3; n++)
            {
                var leaves = stalk.Board(Leaves, new((n - 1) * 0.13f * size, (0.6f + 0.18f * n) * size, -0.05f), 0.2f * size, 0.2f * size, Sheet, paint);
                if (n % 2 == 1) leaves.Transform.LocalScale *= new Vector3(-1, 1, 1);
            }
        }

        return piece;
    }

    /// <summary>Builds a pine with a bent trunk and flat clouds of needles.</summary>
    public static SceneObject Pine(int number, double time, float height, Material ink, Material wash)
    {
        var piece = new SceneObject("Pine");
        var tree = piece.Part("Tree", default, new(0, number % 2 * 180, 0)).Flows(time, 0.8f, isUpwards: true, Ease.OutCubic);
        tree.Board(Stroke(new(0, 0, 0.16f), new(0.1f, 0.24f, 0.1f), new(-0.06f, 0.5f, 0.08f), new(0.12f, 0.76f, 0.05f), new(0.1f, 0.96f, 0.02f)),
            default, height, height, Sheet, ink);
        foreach (var (i, (x, y, size)) in new[] { (0.1f, 0.92f, 0.2f), (-0.14f, 0.72f, 0.26f), (0.3f, 0.6f, 0.24f), (-0.24f, 0.46f, 0.22f) }.Index())
            tree.Board(Pad, new(x * height, y * height, (i % 2 == 0 ? -0.06f : 0.06f) * (number % 2 == 0 ? 1 : -1)),
                size * height, size * height, Sheet, i == 2 ? wash : ink);
        return piece;
    }

    public static SceneObject Grass(int number, double time, float height, Material ink)
    {
        var piece = new SceneObject("Grass");
        piece.Part("Tuft", default, new(0, number % 2 * 180, 0))
            .Flows(time, 0.4f, isUpwards: true, Ease.OutCubic)
            .Board(Blades, default, height, height, Sheet, ink);
        return piece;
    }

    /// <summary>Builds a row of leaning reeds. In a run from the start, they lean to the other side one after another from the time `turns` on.</summary>
    public static SceneObject Reeds(double turns, int count, float height, Material ink)
    {
        var piece = new SceneObject("Reeds");
        var lean = piece.Add<TwistedPathController>();
        for (var i = 0; i < count; i++)
        {
            var pose = new Vector3(0, 0, -24 - 16 * Any(i, 1));
            var reed = piece.Part("Reed", new((i - count / 2f) * 0.3f * height, 0, 0.4f * Any(i, 2)), pose);
            reed.Board(Stroke(new(0, 0, 0.05f), new(0.02f, 0.5f, 0.07f), new(0.12f, 1, 0.01f)),
                default, height, height * (0.7f + 0.5f * Any(i, 3)), Sheet, ink);
            reed.Add<LocalRotAnimator>(bow =>
            {
                bow.TriggerTime = (float)turns + 0.05f * i;
                bow.duration = 0.5f;
                bow.ease = Ease.OutBack;
                bow.Local = true;
                bow.ReinitOnStart = true;
                bow.End = pose;
                bow.EndValueType = AnimationEndValueType.NEW;
                bow.RotateModeValue = RotateMode.Fast;
            });
        }

        // These calls tilt the reeds away from their final side. Runs that begin later skip the calls, so the reeds lean to their final side at once.
        piece.CallsOnce(0.05, lean, nameof(lean.SetEndState));
        piece.CallsOnce(0.06, lean, nameof(lean.SetStartState));
        return piece;
    }

    /// <summary>Builds a stone in the colour of `wash`, with an edge in the colour of `ink`.</summary>
    public static SceneObject Stone(int number, double time, float size, Material ink, Material wash)
    {
        var piece = new SceneObject("Stone");
        var stone = piece.Part("Stone", default, new(0, number % 2 * 180, 0)).Flows(time, 0.5f, isUpwards: true, Ease.OutCubic);
        stone.Board("-0.5,0 -0.46,0.26 -0.2,0.52 0.12,0.56 0.42,0.3 0.5,0", default, size, size, Sheet, wash);
        stone.Board("-0.5,0 -0.46,0.26 -0.2,0.52 0.12,0.56 -0.1,0.42 -0.3,0.2 -0.26,0", new(0, 0, number % 2 == 0 ? -0.06f : 0.06f), size, size, Sheet, ink);
        return piece;
    }

    /// <summary>Builds a gate of two posts and two beams.</summary>
    public static SceneObject Torii(double time, float width, float height, Material ink)
    {
        var piece = new SceneObject("Torii");
        var gate = piece.Part("Gate", default).Flows(time, 0.7f, isUpwards: true, Ease.OutCubic);
        foreach (var side in new[] { -1, 1 })
            gate.Solid("Cube", new(side * width * 0.38f, height * 0.45f, 0), new(0.07f * width, height * 0.9f, 0.07f * width), ink, new(0, 0, side * 2));
        gate.Solid("Cube", new(0, height * 0.68f, 0), new(width * 0.88f, height * 0.06f, 0.05f * width), ink);
        gate.Board(Stroke(new(-0.56f, 0.06f, 0.05f), new(-0.3f, 0.01f, 0.09f), new(0, 0, 0.1f), new(0.3f, 0.01f, 0.09f), new(0.56f, 0.06f, 0.05f)),
            new(0, height * 0.92f, 0), width, width, 0.1f * width, ink);
        return piece;
    }

    /// <summary>Builds a splash of ink that appears at `time` and begins to fade a second later.</summary>
    public static SceneObject Blot(int number, double time, float size, Color ink)
    {
        var blot = Resources.Load<Sprite>("pictures/blot")!;
        var piece = new SceneObject("Blot");
        var stain = piece.Part("Stain", default, new(90, 360 * Any(number, 1), 0));
        stain.Transform.LocalScale = new(size * 100 / blot.Size.X);
        stain.Add<SpriteRenderer>(picture => (picture.Sprite, picture.Color) = (blot, ink.WithAlpha(0)));
        var fade = stain.Add<SpriteRendererExtended>();
        piece.CallsOnce(time, fade, nameof(fade.PlaySpriteAlphaTween), nameof(fade.ResetTweens), "0.9,0.08");
        piece.CallsOnce(time + 1, fade, nameof(fade.PlaySpriteAlphaTween), nameof(fade.ResetTweens), "0,1.6");
        return piece;
    }

    /// <summary>Builds a flat ring that appears bit by bit, as if a brush drew it, and does not quite close.</summary>
    public static SceneObject Circle(double time, float radius, Material ink)
    {
        const int strokes = 18;
        var piece = new SceneObject("Circle");
        var (length, bend) = (0.348f * radius, 0.06f * radius);
        for (var i = 0; i < strokes; i++)
        {
            var (from, to) = (Width(i), Width(i + 1));
            piece.Part("Turn", default, new(0, 30 + i * 340f / strokes, 0)).Part("Stroke", new(0, 0, radius)).Grows(time + 0.05 * i, 0.1f, Ease.OutCubic)
                .Solid(FormattableString.Invariant($"Plate 0,{-from:0.##} 0,{from:0.##} {length:0.##},{to - bend:0.##} {length:0.##},{-to - bend:0.##}"),
                    default, new(1, 0.01f, 1), ink);
        }

        return piece;

        float Width(int stroke) => radius * (0.1f - 0.07f * stroke / strokes + 0.012f * Any(stroke, 1));
    }

    /// <summary>Builds a leaning paintbrush that stands on its tip and sways.</summary>
    public static SceneObject Brush(float beat, float length, Material handle, Material hair, Material ink)
    {
        var piece = new SceneObject("Brush");
        var lean = piece.Part("Lean", default, new(30, 0, -34)).Sways(0, beat / 2, -1, new(4, 0, 5));
        lean.Solid("Cone 12", new(0, 0.11f * length, 0), new Vector3(0.13f, 0.22f, 0.13f) * length, ink, new(180, 0, 0));
        lean.Solid("Cylinder 12", new(0, 0.26f * length, 0), new Vector3(0.13f, 0.08f, 0.13f) * length, hair);
        lean.Solid("Cylinder 12", new(0, 0.65f * length, 0), new Vector3(0.07f, 0.7f, 0.07f) * length, handle);
        return piece;
    }
}

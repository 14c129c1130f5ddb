/*
 * Builds signs from stretched basic solids and from tubes bent along a curve. AddMark passes its
 * own build step to Add, while the star, lock and segno are reached through the switch in Build.
 * Each tube mesh is made on first use and kept in a static property, so later models share it.
 */
namespace Segno.Game;

// The models of signs, which the player cannot collect.
public sealed partial class ItemModel
{
    // The curves of the game's sign as they stand in its picture, which is 256 units wide: a start, then three points for each curve.
    private static readonly Vector2[] SegnoCurves =
    [
        new(158, 84),
        new(152, 66), new(136, 58), new(122, 60),
        new(100, 63), new(90, 82), new(98, 99),
        new(108, 121), new(148, 135), new(158, 157),
        new(166, 176), new(154, 196), new(132, 196),
        new(116, 196), new(102, 187), new(98, 171),
    ];

    /// <summary>Adds a question mark or an exclamation mark.</summary>
    internal static ItemModel AddMark(SceneObject parent, bool isQuestion, float size) => Add(parent, isQuestion ? "Question" : "Notice", size, body =>
    {
        var gold = Paint("#FFC94F");
        body.Solid("Sphere", new(0, -0.42f, 0), new(0.23f), gold);
        // The Arabic question mark is open to the other side.
        var turn = Translator.usedLanguage == nameof(SystemLanguage.Arabic) ? 180 : 0;
        if (isQuestion) body.Part("Bow", default, new(0, turn, 0)).Dress(QuestionBow, gold);
        else body.Solid("Turned 0,0 0.07,0.02 0.14,0.62 0.1,0.72 0,0.75", new(0, -0.2f, 0), Vector3.One, gold);
    });

    // Builds a star whose middle stands out on both sides.
    private static void BuildStar(SceneObject body)
    {
        const int Corners = 10;
        // The smaller star is thicker, 0.22 against 0.16, so it stands out by 0.03 at the front
        // and back instead of vanishing inside the larger one.
        foreach (var (size, depth, paint) in new[] { (0.58f, 0.16f, Paint("#E99F33")), (0.47f, 0.22f, Paint("#FFCB4D")) })
        {
            var points = Enumerable.Range(0, Corners).Select(corner =>
            {
                // Corners run clockwise from the top, with tips at even numbers. For size 0.58,
                // corner 0 gives "0,0.58" and corner 1 gives "0.17,0.235".
                var (sin, cos) = MathF.SinCos(corner * MathF.Tau / Corners);
                var reach = corner % 2 == 0 ? size : size / 2;
                // A comma separates the coordinates, so a culture with decimal commas would spoil
                // the outline.
                return FormattableString.Invariant($"{sin * reach:0.###},{cos * reach:0.###}");
            });
            body.Solid($"Plate {string.Join(' ', points)}", default, new(1, depth, 1), paint, new(-90, 0, 0));
        }
    }

    private static void BuildLock(SceneObject body)
    {
        const string Case = "Plate -0.3,0.2 -0.36,0.14 -0.36,-0.34 -0.3,-0.4 0.3,-0.4 0.36,-0.34 0.36,0.14 0.3,0.2";
        body.Dress(Shackle, Paint("#C9D6F2"));
        body.Solid(Case, default, new(1, 0.3f, 1), Paint("#F7B23F"), new(-90, 0, 0));
        var hole = Paint("#5A3A20");
        // The keyhole parts are 0.32 deep and the case 0.3, so they show on both faces.
        body.Solid("Cylinder", new(0, -0.05f, 0), new(0.15f, 0.32f, 0.15f), hole, new(90, 0, 0));
        body.Solid("Cube", new(0, -0.17f, 0), new(0.07f, 0.2f, 0.32f), hole);
    }

    private static void BuildSegno(SceneObject body)
    {
        var gold = Paint("#FFC36B");
        body.Dress(SegnoBow, Paint("#F4F1FF"));
        var (foot, head) = (OfPicture(new(80, 196)), OfPicture(new(176, 60)));
        var way = head - foot;
        // The cylinder stands along Y, so the angle is taken from that axis, here about 35
        // degrees, and negated to lean right.
        body.Solid("Cylinder", (foot + head) / 2, new(0.08f, way.Length(), 0.08f), gold, new(0, 0, -MathF.Atan2(way.X, way.Y) / Maths.Radians));
        foreach (var dot in new[] { new Vector2(66, 116), new(190, 140) }) body.Solid("Sphere", OfPicture(dot), new(0.17f), gold);
    }

    /// <summary>
    /// Moves the picture's middle to the origin and flips Y, which grows downwards there: (80, 196)
    /// becomes about (-0.33, -0.47).
    /// </summary>
    private static Vector3 OfPicture(Vector2 point) => new((point.X - 128) / 145, (128 - point.Y) / 145, 0);

    private static Mesh Shackle => field ??= Tube(24, 0.065f, static way =>
    {
        // Runs from -27 to 207 degrees, so both ends dip below the arch to about 0.04, inside the
        // case, whose top is at 0.2.
        var (sin, cos) = MathF.SinCos((way * 1.3f - 0.15f) * MathF.PI);
        return new(-0.22f * cos, 0.22f + (sin > 0 ? 0.24f : 0.4f) * sin, 0);
    });

    // The mesh of a question mark without its dot: an arc, and a bend that leads down from its end.
    private static Mesh QuestionBow => field ??= Tube(48, 0.095f, static way =>
    {
        const float Radius = 0.25f, ArcShare = 0.78f;
        static Vector3 Arc(float share)
        {
            // Runs clockwise from 170 degrees, at the left, over the top to -55 degrees.
            var (sin, cos) = MathF.SinCos((170 - 225 * share) * Maths.Radians);
            return new(Radius * cos, 0.26f + Radius * sin, 0);
        }

        if (way < ArcShare) return Arc(way / ArcShare);
        // The bend lies straight above the end, so the stroke finishes vertically.
        var (start, bend, end) = (Arc(1), new Vector3(0, -0.02f, 0), new Vector3(0, -0.2f, 0));
        var t = (way - ArcShare) / (1 - ArcShare);
        return (1 - t) * (1 - t) * start + 2 * t * (1 - t) * bend + t * t * end;
    });

    private static Mesh SegnoBow => field ??= Tube(60, 0.085f, static way =>
    {
        // Tube also asks for points 0.002 beyond both ends; these are held at the end points.
        var place = Math.Clamp(way, 0, 1) * (SegnoCurves.Length / 3);
        // At the very end, place is 5, but the last curve is 4; without the limit, the slice would
        // overrun the array.
        var curve = Math.Min((int)place, SegnoCurves.Length / 3 - 1);
        var (t, rest) = (place - curve, 1 - place + curve);
        var points = SegnoCurves.AsSpan(3 * curve, 4);
        return OfPicture(rest * rest * rest * points[0] + 3 * rest * rest * t * points[1] + 3 * rest * t * t * points[2] + t * t * t * points[3]);
    });
}

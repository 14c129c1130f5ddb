using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the giant elk, and the shapes of its parts.</summary>
/// <param name="Face">Material of the lightest fur: the lower legs, the tail, and the patches around the eyes.</param>
/// <param name="Nose">Material of the muzzle, which is red while the elk has a cold.</param>
/// <param name="Hide">Material of the head.</param>
/// <param name="Coat">Material of the body and the ears.</param>
/// <param name="Shade">Material of the beard.</param>
/// <param name="Horn">Material of the antlers and the buttons.</param>
/// <param name="Eyes">Material of the eyes, the nostrils and the hooves.</param>
/// <param name="Scarf">Material of the scarf around the neck.</param>
/// <param name="Yarn">Material of the pattern on the scarf.</param>
/// <param name="Thread">Material of all stitches.</param>
internal sealed partial record GreatElk(Material Face, Material Nose, Material Hide, Material Coat, Material Shade, Material Horn, Material Eyes,
    Material Scarf, Material Yarn, Material Thread)
{
    /// <summary>Outline of a drop below a nose, which is rotated around the y axis.</summary>
    public const string Drop = "0,-0.5 0.28,-0.44 0.46,-0.22 0.48,0 0.36,0.3 0.14,0.7 0,1";

    // The right antler, seen from the front: a palm with seven round points.
    private static readonly Vector2[] Antler = Outlines.Closed(new(0.5f, 0.6f), new(2.6f, 1), new(5, 2.4f), new(7.2f, 3.2f), new(9.3f, 3.7f), new(9.9f, 4.7f),
        new(8.7f, 5.5f), new(10.4f, 6), new(10.8f, 7.1f), new(9.1f, 7.3f), new(10.4f, 8.7f), new(10.1f, 9.9f), new(8.2f, 9), new(8.8f, 10.9f), new(7.8f, 11.7f),
        new(6.8f, 9.9f), new(6.3f, 12), new(5.1f, 11.8f), new(5.2f, 9.4f), new(3.7f, 10.6f), new(2.7f, 9.7f), new(3.7f, 7.4f), new(3.2f, 5.2f), new(1.9f, 3.2f),
        new(0.4f, 2));

    // Angle in degrees by which each leg slides aside on ice.
    private const float Split = 58;

    private const string Skull = "1,0.5 1.7,1.8 -0.7,0.2 2.2,2.2 -2.2,-1.5 1.95,2 -3.5,-3.6 1.6,1.75 -4.5,-5.2 2.1,1.9 -5,-6.6 2.6,2 -4.9,-7.9 2.1,1.6";
    private const string Muzzle = "-4,-5 1.2,1 -4.8,-5.9 2.5,1.9 -5.2,-6.9 2.75,2.1 -5.1,-8 2.2,1.75";

    // Outlines of the scarf: two windings around the neck, an end with a fringe, and the pattern on it.
    private const string Windings = "2.4,-2 3.5,-2.1 4.1,-1.6 4.2,-0.9 3.8,-0.2 4.1,0.4 4,1.2 3.5,1.7 2.4,1.6";
    private const string Fringe = "-0.5,-1 -0.34,-1 -0.3,-0.88 -0.26,-1 -0.1,-1 -0.06,-0.88 0.06,-0.88 0.1,-1 0.26,-1 0.3,-0.88 0.34,-1 0.5,-1 0.5,0 -0.5,0";
    private const string Zigzag = "-0.1,-0.8 0.3,-0.66 -0.1,-0.5 0.3,-0.34 -0.1,-0.18 0.3,-0.02 0.1,-0.02 -0.3,-0.18 0.1,-0.34 -0.3,-0.5 0.1,-0.66 -0.3,-0.8";

    // Outline of an eye that is squeezed shut, on the right side of the face: an arc that falls towards the nose.
    private const string Squint = "-0.62,-0.34 -0.3,0 0.14,0.16 0.6,0.14 0.66,0.36 0.08,0.42 -0.44,0.2 -0.8,-0.2";

    /// <summary>Positions for huts in the antlers, relative to the head, and the widths of the huts.</summary>
    public static IEnumerable<(Vector3 Place, float Width)> Perches =>
        from side in Pages.Sides
        from perch in new[] { (X: 3.4f, Y: 7.7f, Width: 2f), (X: 7, Y: 9.7f, Width: 2.2f), (X: 9.1f, Y: 6.5f, Width: 1.7f) }
        select (new Vector3(perch.X * side, perch.Y, -0.5f), perch.Width);

    /// <summary>Builds an elk that stands or walks, and faces the player.</summary>
    /// <param name="step">Seconds that each step takes.</param>
    /// <param name="swing">Angle in degrees by which the legs swing to both sides.</param>
    /// <param name="slips">Time in seconds at which the legs slide apart, as if on ice. Null if the legs never slide.</param>
    /// <param name="turn">Angle in degrees by which the head looks aside.</param>
    public SceneObject Build(float step, float swing, double? slips = null, ElkMood mood = ElkMood.Awake, float turn = 0)
    {
        var piece = new SceneObject("Great elk");
        foreach (var side in Pages.Sides)
            foreach (var (behind, spread) in new[] { (-1.4f, 12), (9.4f, 9) })
            {
                var hip = piece.Part("Hip", new(3 * side, 13.4f, behind), new(0, 0, spread * side));
                if (slips is { } time) hip.Ticks(time, 0.3f, 1, new(0, 0, Split * side));
                AddLeg(hip.Part("Leg", default).Sways(0, step, -1, new(swing * (behind < 0 ? side : -side), 0, 0)));
            }

        var body = piece.Part("Body", default).Floats(0, step / 2, -1, new(0, 0.5f, 0));
        AddWool(body, "-4.4,16 2.2,2.6 -2.6,16 4,4.8 1,16.8 5,5.6 5,16.2 5.2,5 9.4,15.4 4.8,4.6 12.6,15.8 3.4,3.4 14.4,16 0.06,0.06");
        AddTail(body, new(0, 17.6f, 14.4f));
        AddHead(body.Part("Neck", new(0, 20.4f, -4.4f), new(0, turn, 0)).Sways(0, 2 * step, -1, new(3, 0, 4)), 1.3f, mood);
        return piece;
    }

    // Adds a leg. The origin is the hip, 13.6 units above the ground.
    private void AddLeg(SceneObject leg)
    {
        const string thigh = "0,1.6 1.6,2.2 0,-1.6 1.7,2.3 0.2,-4.6 1.05,1.3 0,-6.4 0.8,0.9";
        leg.Hull(thigh, Coat);
        leg.Felt(thigh, 6, 0.46f, 0.7f, 1.1f, Coat);
        leg.Hull("0,-5.6 0.84,0.94 -0.1,-6.6 0.9,1 0.1,-8.6 0.6,0.66 0.1,-11 0.62,0.7 -0.1,-12.2 0.8,0.9", Face);
        leg.Hull("0,-12.4 0.8,0.9 -0.3,-13.2 1,1.3", Eyes);
    }

    /// <summary>Adds a head. The origin is the neck joint.</summary>
    public SceneObject AddHead(SceneObject neck, float size, ElkMood mood = ElkMood.Awake, bool hasScarf = true)
    {
        var head = neck.Part("Head", default);
        head.Transform.LocalScale = new(size);
        // The long bridge of the nose hangs down to a broad muzzle, whose upper lip covers the lower one.
        head.Hull(Skull, Hide);
        head.Felt(Skull, 11, 0.25f, 0.5f, 1.06f, Hide);
        head.Hull(Muzzle, Nose);
        head.Felt(Muzzle, 13, 0.2f, 0.6f, 1.05f, Nose);
        head.Sew(Sewing.Ridge(Skull, 0.7f, 3.6f, 1.2f), 0.2f, Thread);
        head.Sew(Sewing.Around((Skull, 3.9f), (Muzzle, 1.1f), 12), 0.2f, Thread);
        head.Hull("-1,-2.4 1.4,1.2 -2.6,-5.4 1.3,1 -3.4,-8 1.5,1 -3.7,-8.8 1.3,0.8", Shade);
        // The neck does not nod with the head.
        var throat = neck.Part("Throat", default).Scaled(size);
        const string nape = "0,1.4 1.2,1.4 0.9,0 2.3,2.3 2.4,-2.2 3.1,2.9 3.8,-4.6 3.4,3 4.8,-6.8 3,2.6";
        if (hasScarf)
        {
            // The scarf hides the wool.
            throat.Hull(nape, Coat);
            AddScarf(throat);
        }
        else
        {
            AddWool(throat, nape);
        }

        var antlers = head.Part("Antlers", default);
        foreach (var side in Pages.Sides)
        {
            AddAntler(antlers, side);
            AddEar(head.Part("Ear", new(1.7f * side, 0.9f, 0.2f), new(0, 90 * side, 0)));
            AddEye(head.Part("Eye", new(1.36f * side, -0.1f, -2.76f), new(2, -32 * side, 5 * side)), mood, side);
            head.Hull("-0.3,-0.34 0.5,0.3 0.2,0.1 0.64,0.5 0.5,0.7 0.24,0.26", Eyes).Transform.LocalPosition = new(1.42f * side, -6.5f, -6.85f);
        }

        return head;
    }

    /// <summary>Returns the parts that hold the buttons on both nostrils of a head.</summary>
    public SceneObject[] CloseNose(SceneObject head) =>
        [.. Pages.Sides.Select(side => AddButton(head.Part("Button", new(1.5f * side, -6.4f, -7.2f), new(4, -24 * side, 0)), 2.3f))];

    /// <summary>Adds a button with four holes, which faces the player.</summary>
    public SceneObject AddButton(SceneObject place, float width)
    {
        var button = place.Scaled(width);
        button.Solid("Cylinder 28", default, new(1, 0.16f, 1), Horn, new(90, 0, 0));
        button.Solid("Torus 28", new(0, 0, -0.08f), new(0.98f, 0.3f, 0.98f), Horn, new(90, 0, 0));
        foreach (var (x, y) in new[] { (-1, -1), (-1, 1), (1, -1), (1, 1) })
            button.Solid("Cylinder 12", new(0.14f * x, 0.14f * y, -0.09f), new(0.17f, 0.02f, 0.17f), Eyes, new(90, 0, 0));
        return place;
    }

    /// <summary>Opens the mouth of a head. `wide` is its size as a share of the usual one.</summary>
    public void OpenMouth(SceneObject head, float wide = 1)
    {
        var mouth = head.Part("Mouth", new(0, -7.6f, -4)).Scaled(wide).Part("Jaw", new(0, 7.6f, 4));
        mouth.Solid("Sphere 28", new(0, -9.6f, -4.1f), new(5, 4.8f, 3.8f), Hide);
        mouth.Solid("Sphere 28", new(0, -9.1f, -4.8f), new(3.9f, 3.5f, 3.2f), Eyes);
        mouth.Solid("Sphere 28", new(0, -10.2f, -5.5f), new(2.3f, 1.3f, 1.8f), Nose);
        foreach (var side in Pages.Sides) mouth.Solid("Cube", new(0.46f * side, -8.5f, -6.4f), new(0.8f, 1.1f, 0.3f), Yarn, new(0, 0, 4 * side));
    }

    /// <summary>Winds the scarf around the neck of a head.</summary>
    public void AddScarf(SceneObject head)
    {
        head.Solid("Turned " + Windings, new(0, -3.3f, 2.7f), new(1, 1, 0.94f), Scarf, new(-30, 0, 0));
        AddCloth(head.Part("End of the scarf", new(3, -4.6f, -0.9f), new(0, 0, 8)), 2.5f, 7.4f);
    }

    /// <summary>Adds a winding of the scarf, seen from the front: a roll with a white zigzag.</summary>
    public void AddWinding(SceneObject winding, float width, float thick)
    {
        var straight = width - thick;
        winding.Solid("Cylinder 24", default, new(thick, straight, thick), Scarf, new(0, 0, 90));
        var steps = 2 * (int)(straight / thick);
        winding.Board($"{Edge(-0.12f, isBack: false)} {Edge(0, isBack: true)}", new(0, 0, -0.58f * thick), straight, thick, 0.06f * thick, Yarn);
        foreach (var end in new[] { -0.5f, 0.5f }) winding.Solid("Sphere 24", new(end * straight, 0, 0), new(thick), Scarf);
        // Thick yarn runs along the roll.
        const int strands = 7;
        winding.Sew(Enumerable.Range(0, strands).Select(i => MathF.SinCos((24 * i - 12 * (strands - 1)) * Maths.Radians))
            .Select(turn => new Vector3(0.54f * straight, 0.48f * thick * turn.Sin, -0.48f * thick * turn.Cos))
            .Select(static end => (end with { X = -end.X }, end)), 0.1f * thick, Scarf);

        // Returns one edge of the zigzag, from left to right or back.
        string Edge(float height, bool isBack) => string.Join(' ', Enumerable.Range(0, steps + 1).Select(i => isBack ? steps - i : i)
            .Select(i => FormattableString.Invariant($"{i / (float)steps - 0.5f:0.####},{0.2f * (i % 2) + height:0.##}")));
    }

    /// <summary>Adds a piece of the scarf that hangs down from the origin. Its pattern is a white zigzag, like the line.</summary>
    public void AddCloth(SceneObject cloth, float width, float length)
    {
        cloth.Board(Fringe, default, width, length, 0.3f, Scarf);
        cloth.Board(Zigzag, new(0, 0, -0.2f), width, length, 0.1f, Yarn);
    }

    // Adds an antler out of thick felt. `side` is -1 for the left one and 1 for the right one.
    private void AddAntler(SceneObject head, int side)
    {
        const float thick = 0.9f, inside = 0.55f, step = 1.4f;
        Vector2[] shape = [.. Antler.Select(corner => corner with { X = side * corner.X })];
        head.Board(Ink.Shape(shape), default, 1, 1, thick, Horn);
        foreach (var face in new[] { -0.5f, 0.5f }) head.Sew(Sewing.Hem(shape, inside, step, face * thick), 0.149f, Thread);
        // Raised ribs run from the palm towards the points.
        var palm = new Vector2(5.6f * side, 7);
        head.Sew(shape.Where(static (_, i) => i % 4 == 0).Select(tip => (At(tip, 0.36f), At(tip, 0.74f))), 0.2f, Horn);

        Vector3 At(Vector2 tip, float share) => new(Vector2.Lerp(palm, tip, share), -thick / 2);
    }

    private void AddTail(SceneObject body, Vector3 place) => body.Part("Tail", place).Hull("0,0 0.7,0.6 1.6,0.6 1.7,1.4 2.6,2.4 0.5,0.5", Face);

    /// <summary>Adds a woolly body through ellipses. Its locks hang towards the last one.</summary>
    /// <param name="high">How far the tips of the locks are from the middle, as a share of the distance of the skin.</param>
    public void AddWool(SceneObject piece, string ellipses, float high = 1.1f)
    {
        piece.Hull(ellipses, Coat);
        piece.Felt(ellipses, 10, 0.72f, 0.8f, high, Coat);
    }

    // Adds an ear that points to +z.
    private void AddEar(SceneObject ear) =>
        ear.Part("Turn", default, new(-6, 0, 0)).Hull("0,0 0.5,0.5 1.4,0.1 0.5,0.95 2.8,0.1 0.36,0.9 4.4,0.3 0.08,0.1", Coat);

    // Adds an eye that looks along -z. An eye that is asleep or strained is hidden by its lid.
    private void AddEye(SceneObject eye, ElkMood mood, int side)
    {
        // A patch of light felt is sewn around the eye.
        eye.Solid("Sphere 28", new(0, 0, 0.1f), new(2.7f, 3, 0.9f), Face);
        if (mood is ElkMood.Awake or ElkMood.Tired or ElkMood.Afraid)
        {
            var (white, pupil) = mood == ElkMood.Afraid ? (2.7f, 0.8f) : (2.4f, 1.1f);
            eye.Solid("Sphere 28", default, new(white, 1.14f * white, 1.2f), Yarn);
            eye.Part("Pupil", new(-0.16f * side, -0.1f, -0.5f)).Solid("Sphere 16", default, new(pupil, 1.2f * pupil, 0.5f), Eyes);
            if (mood == ElkMood.Tired) eye.Solid("Sphere 28", new(0, 1.1f, 0), new(2.7f, 2, 1.9f), Face);
            return;
        }

        eye.Solid("Sphere 28", default, new(1.6f, 1.7f, 1.16f), Face);
        if (mood == ElkMood.Strained)
        {
            eye.Board(Squint, new(0, 0, -0.62f), 1.7f * side, 1.7f, 0.3f, Eyes);
            return;
        }

        eye.Part("Lashes", new(0, 0.06f, -0.45f), new(0, 90, 0))
            .Hull("-0.84,-0.2 0.06,0.03 -0.4,-0.37 0.26,0.05 0,-0.41 0.33,0.06 0.4,-0.37 0.26,0.05 0.84,-0.2 0.06,0.03", Eyes);
    }
}

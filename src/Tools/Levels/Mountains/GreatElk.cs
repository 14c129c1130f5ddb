using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of a giant elk. `Build` creates an elk that faces the approaching line, which can run between its legs.</summary>
/// <param name="Face">Material of the face, its lightest fur. `Hide` is for the muzzle, `Coat` for the body, and `Shade` for the parts in the
/// shade.</param>
/// <param name="Snow">Material of its antlers and of the snow on its back.</param>
/// <param name="Rim">Material of the bright edge around the elk, as if it were lit from behind; null for no edge.</param>
internal sealed record GreatElk(Material Face, Material Hide, Material Coat, Material Shade, Material Snow, Material Eyes, Material? Rim = null)
{
    private const string Antler = "0,-0.8 2.4,0.2 4.6,-0.2 7,0.6 9.2,2.6 10.6,5.8 9,5 9.2,7.9 7.6,6.2 7,9.3 5.6,6.8 4.4,9.2 3.8,6.2 2.4,7.2 2.4,4.4 1.1,2 0,0.9";
    private const string Shoulders = "-8.4,11.8 -9,14.6 -8,17.8 -5,19.8 0,20.4 5,19.8 8,17.8 9,14.6 8.4,11.8";
    private const string Mane = "-8.2,14.4 -7.4,11.2 -6.6,12.2 -5.4,9.8 -4.4,11.4 -3.2,9 -2,11 0,8.4 2,11 3.2,9 4.4,11.4 5.4,9.8 6.6,12.2 7.4,11.2 8.2,14.4 5,17.6 -5,17.6";

    private const string Leg = "-1.3,1.2 1.3,1.2 1.1,6.4 2.2,13 1.7,15.6 0,16.8 -1.7,15.6 -2.2,13 -1.1,6.4";

    // Outline of a row of fur that hangs from the belly.
    private const string Fringe = "-7.8,12.6 -7.2,10.9 -6.2,11.8 -5,10.3 -3.9,11.6 -2.6,10.1 -1.2,11.5 0.2,10 1.5,11.5 2.9,10.2 4,11.6 5.2,10.4 6.3,11.8 7.3,10.9 7.8,12.6";

    /// <summary>Position of the neck joint, around which the head nods.</summary>
    private static readonly Vector3 Neck = new(0, 17.4f, -2.6f);

    /// <summary>Four tips of the mane, relative to the body, from which ice or lights can hang.</summary>
    public static readonly Vector3[] Tufts =
        [new(-5.4f, 9.8f, -0.8f), new(-3.2f, 9, -0.8f), new(3.2f, 9, -0.8f), new(5.4f, 9.8f, -0.8f)];

    /// <summary>Sideways distance from the middle of the elk to each front foot.</summary>
    public const float Stride = 7.4f;

    /// <param name="step">Seconds in which the elk lifts a leg.</param>
    /// <param name="load">Things that the elk carries, with their positions.</param>
    /// <param name="bows">Time in seconds at which the elk lowers its head for good; null if it never does.</param>
    /// <param name="passed">Time in seconds at which the line runs below the elk. The head and the legs then move out of the camera's way. Null if
    /// the line never runs below the elk.</param>
    public SceneObject Build(float step, IEnumerable<(Vector3 Place, SceneObject Thing)> load, double? bows = null, double? passed = null)
    {
        var piece = new SceneObject("Great elk");
        foreach (var side in new[] { -1, 1 })
        {
            AddLeg(side, 0, Coat, side > 0 ? step : 0);
            AddLeg(0.84f * side, 6.4f, Shade, side < 0 ? step : 0);
        }

        var body = piece.Part("Body", default).Floats(0, step, -1, new(0, 0.3f, 0));
        body.Board(Shoulders, new(0, 0, 3.4f), 1, 1, 6.4f, Coat);
        body.Board(Mane, new(0, 0, -0.2f), 1, 1, 1, Shade);
        body.Board("-7.6,17.6 -5,20 0,20.8 5,20 7.6,17.6 4.6,18.7 2.4,17.9 0,18.9 -2.4,17.9 -4.6,18.7", new(0, 0, 3.2f), 1, 1, 7.4f, Snow);
        if (passed is not null)
            foreach (var (i, fur) in new[] { Coat, Hide, Face }.Index())
                body.Board(Fringe, new(0, 0.25f * i, 1.4f + 1.9f * i), i % 2 == 0 ? 1 : -1, 1, 0.5f, fur);
        if (Rim is not null) body.Board(Shoulders, new(0, -0.4f, 7), 1.05f, 1.05f, 0.1f, Rim);
        foreach (var (place, thing) in load) body.Part("Load", place).Take(thing);
        AddHead(bows is { } time ? Bow(body.Part("Neck", Neck), time) : body.Part("Neck", Neck).Sways(0, 2 * step, -1, new(3, 0, 2.5f)));
        if (passed is { } below) body.Child("Neck")!.Floats(below + 0.1, 1.1f, 1, new(0, 17, 5), Ease.InOutSine);
        return piece;

        void AddLeg(float side, float behind, Material fur, float late)
        {
            var steps = piece.Part("Leg", new(Stride * side, 0, behind));
            // Each leg moves out of the camera's way before the camera reaches it.
            if (passed is { } below) steps.Leaves(below + 0.55 + 0.05 * behind, new(12 * MathF.Sign(side), 20, 0), 0.75f);
            var leg = steps.Part("Step", default).Floats(late, step, -1, new(0, 0.7f, 0));
            leg.Board(Leg, default, 1, 1, 2, fur);
            if (Rim is not null) leg.Board(Leg, new(0, 0, 1.1f), 1.1f, 1, 0.1f, Rim);
            leg.Board("-1.5,0 1.5,0 1.2,1.5 -1.2,1.5", default, 1, 1, 2.6f, Eyes);
        }
    }

    // Lowers the head for good, because it would hide the load on the elk's back.
    private static SceneObject Bow(SceneObject neck, double time) =>
        neck.Floats(time, 1.6f, 1, new(0, -4.4f, -2)).Part("Bow", default).Ticks(time, 1.6f, 1, new(-26, 0, 0), Ease.InOutSine);

    private void AddHead(SceneObject head)
    {
        foreach (var side in new[] { -1, 1 })
        {
            head.Board(Antler, new(1.1f * side, 1.9f, 0), 0.88f * side, 1, 0.8f, Snow);
            if (Rim is not null) head.Board(Antler, new(1.1f * side, 1.8f, 0.5f), 0.93f * side, 1.08f, 0.1f, Rim);
            head.Board("0,-0.4 2.6,0.8 3.6,0.1 2.6,-0.9 0.3,-1.2", new(1.5f * side, 0.9f, -0.3f), side, 1, 0.7f, Coat);
            head.Solid("Sphere 8", new(1.55f * side, -0.9f, -1.35f), new(0.9f, 1, 0.7f), Eyes);
            head.Solid("Sphere 6", new(1.4f * side, -0.65f, -1.75f), new(0.3f), Snow);
            head.Solid("Sphere 6", new(0.95f * side, -5.9f, -1.75f), new(0.8f, 0.6f, 0.4f), Eyes);
        }

        head.Board("-1.6,2.4 1.6,2.4 2,0.2 1.45,-2.8 -1.45,-2.8 -2,0.2", default, 1, 1, 2.6f, Face);
        head.Board("-1.45,-2.4 1.45,-2.4 2.3,-4.8 2.1,-6.6 1,-7.4 -1,-7.4 -2.1,-6.6 -2.3,-4.8", new(0, 0, -0.3f), 1, 1, 3, Hide);
        head.Board("-1,-7 1,-7 0.4,-9 0,-10.4 -0.4,-9", new(0, 0, 0.6f), 1, 1, 0.8f, Shade);
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Builds a giant elk that is seen from the side.</summary>
internal static class Elk
{
    private const string Trunk = "-9.6,12.6 -9.4,15.6 -7.6,17 -2,16.6 2,17.4 4.8,19.4 7.4,18.8 9.2,15.6 8.4,11.8 5.4,10 0,9.4 -5,10.2 -8,10.4";
    private const string Thigh = "-1.5,1.6 1.5,1.6 0.75,-6.2 -0.65,-6.2";
    private const string Shin = "-0.7,0.5 0.75,0.5 0.5,-4.6 0.9,-5.9 -0.7,-5.9 -0.45,-4.6";
    private const string Sock = "-0.62,-2.9 -0.36,-2.2 -0.1,-3 0.16,-2.1 0.4,-2.9 0.66,-2.3 0.62,-4.7 -0.58,-4.7";
    private const string Fur = "-8.4,11 -8,9.8 -7,10.6 -6,9.3 -4.8,10.3 -3.6,8.9 -2.4,10 -1,8.7 0.2,9.9 1.6,8.8 2.8,10 4,9 5,10.3 6,9.5 6.8,10.9 7,12 -8,12";

    /// <summary>Builds an elk that marches on the spot.</summary>
    /// <param name="step">Seconds that each step takes.</param>
    /// <param name="fur">Materials of the elk.</param>
    /// <param name="load">Things that the elk carries, with their positions.</param>
    /// <param name="looks">Time in seconds at which the elk has turned its head to the player.</param>
    public static SceneObject Giant(float step, GreatElk fur, IEnumerable<(Vector3 Place, SceneObject Thing)> load, SceneObject horn, double looks)
    {
        var piece = new SceneObject("Giant elk");
        foreach (var (x, z, late, hide) in new[] { (-7.6f, 2.4f, 1, fur.Shade), (7.4f, 2.4f, 0, fur.Shade), (-8.4f, -2.4f, 0, fur.Coat), (6.8f, -2.4f, 1, fur.Coat) })
        {
            var shin = AddLeg(piece, new(x, 11.6f, z), step, late, hide);
            shin.Board(Sock, default, 1, 1, 2.1f, fur.Snow);
            shin.Board("-0.62,-4.6 0.66,-4.6 1,-5.95 -0.8,-5.95", default, 1, 1, 2.2f, fur.Eyes);
        }

        var body = piece.Part("Body", default).Floats(step / 2, step / 2, -1, new(0, 0.3f, 0));
        body.Board(Trunk, default, 1, 1, 6, fur.Coat);
        body.Board("-9.5,15.4 -7.6,17.4 -2,17 2,17.8 4.8,19.8 7.5,19.2 6.4,17.4 4.6,18 3,16.4 1.2,16.8 0,15.4 -1.6,16.2 -3,15.6 -4.6,16.4 -6,15", default, 1, 1, 6.6f, fur.Snow);
        // Three rows of fur hang from the belly.
        foreach (var (i, paint) in new[] { fur.Hide, fur.Shade, fur.Face }.Index())
            body.Board(Fur, new(0, 0.25f * i, 2.1f * i - 2.1f), i % 2 == 0 ? 1 : -1, 1, 0.5f, paint);
        // Rows of fur on the flank, whose tips are white with frost.
        foreach (var (i, (paint, width)) in new[] { (fur.Shade, 1), (fur.Coat, 1.1f), (fur.Hide, 1.12f) }.Index())
        {
            var place = new Vector3(0.3f * i, 0.5f + 1.45f * i, -3 - 0.07f * i);
            body.Board(Fur, place - new Vector3(0, 0.26f, 0), i == 1 ? -width : width, 1, 0.1f, fur.Snow);
            body.Board(Fur, place - new Vector3(0, 0, 0.03f), i == 1 ? -width : width, 1, 0.1f, paint);
        }

        // Icicles hang from the belly.
        foreach (var (row, z) in new[] { -2.7f, -0.6f, 1.5f }.Index())
            for (var i = 0; i < 12; i++)
            {
                var length = 0.9f + 1.4f * Any(i + 20 * row, 83);
                body.Solid("Cone 5", new(1.2f * i - 7 + 0.5f * row, 10 - length / 2, z), new(0.55f, length, 0.55f), fur.Snow, new(180, 0, 0));
            }

        foreach (var (place, thing) in load) body.Part("Load", place).Take(thing);
        body.Solid("Sphere 12", new(8, 17, 0), new(6.4f, 8, 5.4f), fur.Coat);
        var neck = body.Part("Neck", new(10, 19.6f, -0.4f), new(0, -60, 0)).Ticks(looks - 2.4, 2, 1, new(0, 30, 0), Ease.InOutSine);
        fur.AddHead(neck.Part("Nods", default).Sways(0, step, -1, new(3, 0, 3)), horn, new(0, 200, -8), 1.15f);
        return piece;
    }

    // Adds a leg and returns its lower half. The leg begins to swing `late` steps after the start.
    private static SceneObject AddLeg(SceneObject piece, Vector3 place, float step, int late, Material hide)
    {
        const float swing = 11, thickness = 1.8f;
        var hip = piece.Part("Leg", place).Sways(late * step, step, -1, new(0, 0, swing));
        hip.Board(Thigh, default, 1, 1, thickness, hide);
        var knee = hip.Part("Knee", new(0, -5.9f, 0), new(0, 0, -swing)).Sways((late + 0.5f) * step, step, -1, new(0, 0, swing));
        knee.Board(Shin, default, 1, 1, thickness, hide);
        return knee;
    }
}

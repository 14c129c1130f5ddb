using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A swordsman in a wide hat, who draws his sword with the song.</summary>
internal static class Swordsman
{
    private const string Robe = "-0.3,0 -0.24,0.2 -0.16,0.44 -0.19,0.7 -0.08,0.79 0.1,0.77 0.14,0.46 0.24,0.2 0.34,0 0.17,0.02 0.05,0.24 -0.07,0.02";
    private const string Hat = "-0.27,0.78 -0.02,0.98 0.3,0.8 0.02,0.84";
    private const string Sleeve = "-0.07,0.02 0.02,0.08 0.3,0.04 0.31,-0.03 0.14,-0.16 -0.02,-0.09";
    private const string Blade = "0.25,0.025 0.6,0.04 0.96,0.1 0.9,0.045 0.6,0 0.25,-0.015";

    // The arc that a blow leaves in the air.
    private static readonly string Sweep = Ink.Stroke([.. Enumerable.Range(0, 15).Select(static i =>
    {
        var (sin, cos) = MathF.SinCos((124 - 11 * i) * Maths.Radians);
        return new Vector3(0.9f * cos, 0.9f * sin, 0.004f + 0.15f * MathF.Sin(MathF.PI * i / 14) * i / 14);
    })]);

    /// <param name="draws">Time in seconds at which he begins to move for the first blow.</param>
    /// <param name="strikes">Time in seconds at which the first blow lands.</param>
    /// <param name="lifts">Seconds in which he lifts the sword again and strikes.</param>
    /// <param name="blows">Times in seconds at which the later blows land.</param>
    public static SceneObject Build(double draws, double strikes, double rests, float lifts, double[] blows, float height, Material ink)
    {
        var (wait, fall) = ((float)(strikes - draws), (float)(rests - strikes));
        var piece = new SceneObject("Swordsman");
        var body = piece.Part("Body", default);
        body.Board(Robe, default, height, height, 0.02f, ink);
        body.Board(Hat, default, height, height, 0.02f, ink);
        var arm = body.Part("Arm", new(0.04f * height, 0.66f * height, -0.2f));
        arm.Board(Sleeve, default, height, height, 0.02f, ink);
        arm.Board(Blade, default, height, height, 0.02f, ink);

        // The sword first points behind the swordsman. He lifts it over his head and strikes.
        piece.Add<Animator>(figure => figure.States = Clips.States(
            Play("Stand", 1, [(0, 205)], [(0, 0)]),
            ("blow", 1, Play("Draw", wait, [(0, 205), (wait * 0.3f, 205), (wait * 0.62f, 165), (wait * 0.9f, 132), (wait - 0.12f, 137), (wait, -20)],
                [(0, 0), (wait * 0.6f, 4), (wait - 0.12f, 7), (wait, -9)])),
            ("blow", 2, Play("Stay", fall, [(0, -20), (0.12f, -38), (fall * 0.6f, -34), (fall, -12)], [(0, -9), (0.2f, -12), (fall * 0.6f, -9), (fall, 0)])),
            ("again", 1, Play("Lift", lifts, [(0, -12), (lifts * 0.5f, 80), (lifts - 0.2f, 122), (lifts - 0.08f, 118), (lifts, -30)],
                [(0, 0), (lifts - 0.08f, 9), (lifts, -14)])),
            ("again", 2, Play("Stand still", 2.2f, [(0, -30), (0.15f, -48), (1.2f, -44), (2.2f, -12)], [(0, -14), (0.2f, -17), (1.2f, -14), (2.2f, 0)]))));
        piece.Add<TimeVireoAnimator>(play => (play.TriggerTime, play.animParams) = ((float)draws, [new() { animName = "Draw" }, new() { animName = "Stay" }]));
        // Each blow except the horizontal cut leaves an arc in the air.
        foreach (var blow in new[] { strikes, blows[0], blows[^1] })
            piece.Part("Gone", new(0.04f * height, 0.66f * height, -0.3f)).Bursts(blow + 0.16, 1.3f, 0.3f)
                .Part("Sweep", default).Grows(blow - 0.1, 0.14f, Ease.OutCubic).Board(Sweep, default, height, height, 0.02f, ink);
        foreach (var blow in blows)
            piece.Add<TimeVireoAnimator>(play =>
                (play.TriggerTime, play.animParams) = ((float)blow - lifts, [new() { animName = "Lift" }, new() { animName = "Stand still" }]));
        return piece;
    }

    /// <summary>Returns a part that grows by the factor `share` at each of the times `steps`.</summary>
    public static SceneObject ComesNear(this SceneObject part, float share, double[] steps)
    {
        foreach (var step in steps) part = part.Part("Step", default).Swells(step, 0.4f, 1, new(share), Ease.OutCubic);
        return part;
    }

    /// <summary>Returns a part that grows by the factor `share` at each of the times `steps`, and shrinks to its first size at the time `goes`.</summary>
    public static SceneObject ComesNear(this SceneObject part, float share, double[] steps, double goes) =>
        part.ComesNear(share, steps).Part("Steps back", default).Swells(goes, 1.2f, 1, new(MathF.Pow(share, -steps.Length)));

    private static AnimationClip Play(string name, float length, (float, float)[] arm, (float, float)[] body) =>
        Clips.Once(name, length, ("Body/Arm", "LocalEulerAngles.Z", arm), ("Body", "LocalEulerAngles.Z", body));
}

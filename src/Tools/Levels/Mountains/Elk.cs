/*
 * Assembles elks from flat outlines, with the feet near height 0 and the head towards positive x.
 * One variant is a paper-thin side view whose layers are ordered by depth, and the other has thick
 * parts. Both hang the head on the body, so it follows the body's bobbing, while the legs hang on
 * the root and do not. The length of a step sets the timing of all these movements, which keeps
 * them together.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Builds elks that are seen from the side.</summary>
internal static class Elk
{
    private const string Trunk = "-9.6,12.6 -9.4,15.6 -7.6,17 -2,16.6 2,17.4 4.8,19.4 7.4,18.8 9.2,15.6 8.4,11.8 5.4,10 0,9.4 -5,10.2 -8,10.4";
    private const string Head = "-2.4,-3.4 -1.8,1.4 0.6,4.6 2.2,6 4.6,5.5 8.4,2.9 9,1.5 7.8,0.9 4.8,1.9 3.4,0.9 3,-1.4 1.8,-3.6 1.4,-5.4 0.6,-4.2";
    private const string Antler = "-0.3,0 -1.8,1.5 -5,2.6 -8,6.2 -6.3,5.7 -6.7,8.4 -4.9,6.5 -4.4,9.4 -3,6.7 -1.8,8.8 -1.5,5.9 0.2,7 -0.1,4 0.6,0.4";
    private const string Thigh = "-1.5,1.6 1.5,1.6 0.75,-6.2 -0.65,-6.2";
    /// <summary>
    /// Drawn around the knee. With straight joints the foot ends at 11.6 - 5.9 - 5.9 = -0.2, so a
    /// change to the hip, knee or shin moves it off the ground.
    /// </summary>
    private const string Shin = "-0.7,0.5 0.75,0.5 0.5,-4.6 0.9,-5.9 -0.7,-5.9 -0.45,-4.6";
    private const string Sock = "-0.62,-2.9 -0.36,-2.2 -0.1,-3 0.16,-2.1 0.4,-2.9 0.66,-2.3 0.62,-4.7 -0.58,-4.7";
    private const string Fur = "-8.4,11 -8,9.8 -7,10.6 -6,9.3 -4.8,10.3 -3.6,8.9 -2.4,10 -1,8.7 0.2,9.9 1.6,8.8 2.8,10 4,9 5,10.3 6,9.5 6.8,10.9 7,12 -8,12";
    private const string Fir = "-1,0 1,0 0.5,0.42 0.76,0.42 0.34,0.76 0.5,0.76 0,1.3 -0.5,0.76 -0.34,0.76 -0.76,0.42 -0.5,0.42";

    /// <param name="step">Seconds that each step of the elk takes.</param>
    /// <param name="shade">Material of the legs on the far side.</param>
    public static SceneObject Build(float step, Material hide, Material shade, Material snow)
    {
        var piece = new SceneObject("Elk");
        // Diagonally opposite legs move together.
        AddLeg(piece, new(-6.6f, 11.6f, 0.2f), step, 1, shade);
        AddLeg(piece, new(6.6f, 11.6f, 0.2f), step, 0, shade);
        // The body moves in half steps, twice as fast as the legs swing.
        var body = piece.Part("Body", default).Floats(step / 2, step / 2, -1, new(0, 0.4f, 0));
        body.Board(Trunk, default, 1, 1, 0.01f, hide);
        body.Board("0,0 -1.4,-0.6 -1.2,-3 0.2,-1.6", new(-9.2f, 15.8f, 0), 1, 1, 0.01f, hide);
        // The base of each fir lies below the upper edge of the trunk and behind it, so the firs
        // seem to grow out of the back.
        foreach (var (x, y, size) in new[] { (-7.4f, 16.4f, 1.7f), (-5, 16.5f, 2.5f), (-2.6f, 16.2f, 1.9f), (-0.4f, 16.4f, 2.8f), (2.2f, 17, 2) })
        {
            body.Board(Fir, new(x, y, 0.1f), size, size * 1.5f, 0.01f, hide);
            // The cap's depth of 0.05 puts it before the fir at 0.1 but behind the trunk at 0. For
            // size 2 its tip is 4 above the fir's base, just over the fir's own tip at 3.9.
            body.Board("-0.36,0 0,-0.14 0.36,0 0,0.56", new(x, y + 1.16f * size, 0.05f), size, size * 1.5f, 0.01f, snow);
        }

        var head = body.Part("Head", new(8, 17, -0.1f)).Sways(0, step, -1, new(0, 0, 4));
        // The negative width mirrors the antler. Its depth of 0.15 within a head at -0.1 gives
        // 0.05, behind the trunk.
        head.Board(Antler, new(2.9f, 5.4f, 0.15f), -0.8f, 0.95f, 0.01f, hide);
        head.Board(Head, default, 1, 1, 0.01f, hide);
        head.Board(Antler, new(2.2f, 5.5f, -0.05f), 1, 1, 0.01f, hide);
        AddLeg(piece, new(-7.4f, 11.6f, -0.1f), step, 0, hide);
        AddLeg(piece, new(5.8f, 11.6f, -0.1f), step, 1, hide);
        return piece;
    }

    /// <summary>Builds a running elk with a thick body, for views from close by.</summary>
    public static SceneObject Runner(float step, Material hide, Material snow, Material eyes)
    {
        const float swing = 24;
        var piece = new SceneObject("Running elk");
        // The last value is the leg's delay in steps; diagonal pairs share it here too.
        foreach (var (x, z, late) in new[] { (-7f, 2.2f, 1), (6.4f, 2.2f, 0), (-7.8f, -2.2f, 0), (5.6f, -2.2f, 1) })
            AddLeg(piece, new(x, 11.6f, z), step, late, hide, swing, thickness: 1.8f);
        var body = piece.Part("Body", default).Floats(step / 2, step / 2, -1, new(0, 0.04f * swing, 0));
        body.Board(Trunk, default, 1, 1, 6, hide);
        // Thicker than the trunk by 0.5 and slightly higher, so that the snow is not buried in it.
        body.Board("-9.5,15.4 -7.6,17.4 -2,17 2,17.8 4.8,19.8 7.5,19.2 6.4,17.4 3,16.8 0,15.6 -3,16 -6,15.2", default, 1, 1, 6.5f, snow);
        var head = body.Part("Head", new(8, 17, -0.1f)).Sways(0, step, -1, new(0, 0, 4));
        head.Board(Head, default, 1, 1, 2.6f, hide);
        head.Board(Antler, new(2.9f, 5.4f, 1.4f), -0.8f, 0.95f, 0.7f, snow);
        head.Board(Antler, new(2.2f, 5.5f, -1.4f), 1, 1, 0.7f, snow);
        head.Solid("Sphere 6", new(3.2f, 3.4f, -1.35f), new(0.8f), eyes);
        return piece;
    }

    // Adds a leg and returns its lower half.
    private static SceneObject AddLeg(SceneObject piece, Vector3 place, float step, int late, Material hide, float swing = 14, float thickness = 0.01f)
    {
        var hip = piece.Part("Leg", place).Sways(late * step, step, -1, new(0, 0, swing));
        hip.Board(Thigh, default, 1, 1, thickness, hide);
        // The knee lags the hip by half a step: with a step of 0.4 s and `late` 1, they start at
        // 0.4 s and 0.6 s. Its resting bend is opposite in sign to its sway.
        var knee = hip.Part("Knee", new(0, -5.9f, 0), new(0, 0, -swing)).Sways((late + 0.5f) * step, step, -1, new(0, 0, swing));
        knee.Board(Shin, default, 1, 1, thickness, hide);
        return knee;
    }
}

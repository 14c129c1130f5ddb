/*
 * Assembles a crab from flat outlines and solids as a tree of parts. The legs hang from the root;
 * the house, eyes and arms hang from the body and ride along when it drops on a bass note. Bass
 * notes also drive the legs and fingers, while the eyes and arms sway with the beat.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A crab as tall as a house that lives in a stack of loudspeakers. It dances with the bass.</summary>
internal static class HermitCrab
{
    /// <summary>The approximate distance from the middle of the crab to its feet, in world units.</summary>
    public const float Stride = 12.6f;

    /// <summary>
    /// A foot reaches down to 8.2 - 8.7 = -0.5, just below the origin, until a step lifts it by
    /// 0.9.
    /// </summary>
    private const float Hip = 8.2f;

    /// <summary>
    /// These outlines are x,y pairs around a joint, drawn for the side with positive x. A negative
    /// width mirrors them.
    /// </summary>
    private const string Leg = "0,-1 1.2,-1.1 3.9,1.5 7.4,-8 8.1,-8.7 8.2,-7.6 5.6,2.6 4.4,4.1 3.1,3.7 1,1.1 0,1";
    private const string Arm = "-0.4,-0.9 1.6,-1 3.9,0.4 4.5,2.2 4,4.4 2.4,4.2 2.5,2.4 1.6,1.1 -0.4,0.9";
    private const string Palm = "-1.1,0 0.9,-0.3 2.7,1.2 3.3,3.6 2.6,6 1.1,7.8 1.4,5.6 0.9,4 -0.2,3 -1.5,2.5 -1.8,1.2";
    private const string Finger = "-1.5,2 -0.3,2.7 0,4.3 0.6,7.2 -1.2,6.4 -2.4,4.6 -2.5,2.9";

    public static SceneObject Build(IReadOnlyList<PlayedNote> bass, float beat, DespacitoPaint paint)
    {
        var piece = new SceneObject("Hermit crab");
        // Notes 0, 3, 6 lift the pair with i = 0, notes 1, 4, 7 the next pair. As children of the
        // body, the feet would sink with it.
        foreach (var side in new[] { -1, 1 })
            foreach (var (i, (ahead, size)) in new[] { (-1.2f, 1f), (1.8f, 1.06f), (4.8f, 1f) }.Index())
                piece.Part("Leg", new(4.2f * side, Hip, ahead)).Answers([.. bass.Where((_, note) => note % 3 == i)],
                    static leg => (leg.move, leg.attack, leg.release) = (new(0, 0.9f, 0), 0.06f, 0.3f))
                    .Board(Leg, default, side * size, 1, 0.9f, i == 1 ? paint.Dark : paint.Coral);

        var body = piece.Part("Body", new(0, Hip, 0))
            .Answers(bass, static body => (body.move, body.attack, body.release) = (new(0, -1.3f, 0), 0.06f, 0.5f));
        body.Solid("Facets 14", new(0, 0.2f, 1.6f), new(12.4f, 5, 9), paint.Coral);
        body.Solid("Facets 14", new(0, -0.9f, 1.2f), new(10.4f, 3.6f, 8.6f), paint.Cream);
        body.Part("House", new(0, 1.8f, 3.8f), new(0, 0, -5)).Take(Beach.Tower(bass.Select(static note => (double)note.Time), 2, 7.4f, paint.Hut));
        foreach (var side in new[] { -1, 1 })
        {
            // The sway lacks the factor `side`, so both eyes lean the same way, whereas the arms
            // mirror each other.
            var eye = body.Part("Eye", new(4.2f * side, 1, -1.6f), new(0, 0, -14 * side)).Sways(0, 2 * beat, -1, new(0, 0, 8));
            eye.Solid("Prism 5", new(0, 1.4f, 0), new(0.8f, 3.6f, 0.8f), paint.Coral);
            eye.Solid("Sphere 10", new(0, 3.9f, 0), new(2.6f), paint.Cream);
            eye.Solid("Sphere 8", new(-0.3f * side, 3.8f, -1), new(1.3f, 1.4f, 0.8f), paint.Dark);

            var arm = body.Part("Arm", new(5.6f * side, 0, -1.6f)).Sways(0, beat, -1, new(0, 0, 7 * side));
            arm.Board(Arm, default, side, 1, 1.2f, paint.Coral);
            var claw = arm.Part("Claw", new(3.3f * side, 4, -0.2f));
            claw.Board(Palm, default, side, 1, 1.7f, paint.Coral);
            // The finger shares the palm's origin, so it turns around the claw's joint.
            claw.Part("Finger", default).Answers(bass, finger => (finger.turn, finger.attack, finger.release) = (new(0, 0, -22 * side), 0.08f, 0.3f))
                .Board(Finger, default, side, 1, 1.3f, paint.Cream);
        }

        return piece;
    }
}

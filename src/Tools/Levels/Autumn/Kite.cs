using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The red kite that the line flies on a string until the whirlwind takes it.</summary>
internal sealed class Kite(AutumnPaints paints, float beat)
{
    // The usual position of the kite relative to the head of the line.
    private static readonly Vector3 Flight = new(12, 9, 12);

    /// <summary>Builds a kite that follows the line.</summary>
    /// <param name="above">The time span in which the camera looks down. The kite then flies aside, so that it does not hide the path.</param>
    /// <param name="left">The time from which on the kite flies on the left side, because the stag is on the right one.</param>
    public SceneObject Flying((double From, double To) above, double left, double taken)
    {
        var piece = new SceneObject("Kite");
        var follows = piece.Add<fallowObj_New>(static kite => (kite.offset, kite.SmoothSpeed, kite.SmoothX) = (Flight, 4, true));
        piece.Add<TimeAnimator>().OnReseted.Wire(follows, nameof(follows.ResetTransform));
        var flight = piece.Part("Aside", default).Floats(above.From, 2.6f, 1, new(13, 2, -12)).Floats(above.To, 2.6f, 1, default)
            .Floats(left, 2, 1, new(-25, 1, 0));
        var cloth = flight.Part("Taken", default).Floats(taken, 1.6f, 1, new(-4, 9, 12), Ease.InQuad).Part("Gone", default).Bursts(taken + 1.1, 0.05f);
        AddCloth(cloth.Part("Cloth", default, new(-28, 0, 0)).Sways(0, beat * 2, -1, new(5, 12, 14)), 1.35f);
        var thread = flight.Part("String", default);
        thread.Add<LookAtHero>(static end => end.hero = true);
        var length = Flight.Length() - 0.6f;
        thread.Part("Torn", default).Leaves(taken, new(0, 0, 0.2f), 0.1f).Solid("Cube", new(0, 0, length / 2), new(0.07f, 0.07f, length), paints.Pale);
        return piece;
    }

    /// <summary>Builds a kite that comes down from the sky until `time`. Its string ends at the offset `tied`.</summary>
    public SceneObject Landing(double time, Vector3 tied)
    {
        const float seconds = 4;
        var piece = new SceneObject("Landed kite");
        var fall = piece.Part("Fall", default).Comes(time - seconds, new(-12, 24, 6), seconds, Ease.OutSine);
        AddCloth(fall.Part("Cloth", default, new(-20, 0, -14)).Sways(time - seconds, seconds / 4, 24, new(0, 14, 8)), 1.5f);
        fall.Solid("Cube", tied / 2, new(0.12f, tied.Length(), 0.12f), paints.Pale, new(0, 0, -MathF.Atan2(tied.X, tied.Y) * Maths.Degrees));
        return piece;
    }

    public void AddCloth(SceneObject kite, float size)
    {
        foreach (var side in new[] { -1, 1 })
        {
            kite.Board(side < 0 ? "0,1 0,-1.3 -0.8,0.25" : "0,1 0.8,0.25 0,-1.3", default, 2 * size, 2 * size, 0.05f, side < 0 ? paints.Kite : paints.Rust);
            kite.Solid("Cube", new Vector3(0, -0.2f, -0.04f) * size, new Vector3(0.08f, 4.5f, 0.06f) * size, paints.Pale);
        }

        kite.Solid("Cube", new Vector3(0, 0.5f, -0.04f) * size, new Vector3(3.2f, 0.08f, 0.06f) * size, paints.Pale);
        kite.Part("Tail", new(0, -2.6f * size, 0)).Add<TrailRenderer>(tail =>
        {
            tail.Lifetime = 1.1f;
            tail.StartWidth = 0.5f;
            tail.EndWidth = 0.1f;
            tail.StartColor = paints.Kite.Color;
            tail.EndColor = paints.Kite.Color.WithAlpha(0);
        });
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// An alphorn that points to the right and throws a star out of its bell at each wrong note. The star falls back into the snow. The origin is the mouthpiece.
/// </summary>
internal static class Alphorn
{
    // Points along the middle of the tube, with the radius of the tube.
    private static readonly (float X, float Y, float Radius)[] Tube =
        [(0, 0, 0.3f), (8, -2, 0.62f), (10, -2.2f, 0.8f), (11.5f, -1.7f, 1), (12.5f, -0.5f, 1.2f), (12.9f, 0.8f, 1.4f)];

    /// <param name="played">All notes of the horn. The horn swells with each note, and swings up with each high note.</param>
    /// <param name="misses">Times in seconds of the wrong notes.</param>
    /// <param name="reached">
    /// Time in seconds at which the horn reaches the octave. Five stars then rise out of its bell into the sky. Null if the horn never reaches the octave.
    /// </param>
    public static SceneObject Build(IEnumerable<PlayedNote> played, IEnumerable<double> misses, MountainsPaints paints, double? reached = null)
    {
        const int high = 67;
        PlayedNote[] notes = [.. played];
        var piece = new SceneObject("Alphorn");
        var tube = piece.Part("Swings up", default).Answers(notes.Where(static note => note.Pitch >= high),
            static swing => (swing.turn, swing.attack, swing.release) = (new(0, 0, 24), 0.2f, 1.1f));
        foreach (var (from, to) in Tube.Zip(Tube.Skip(1)))
        {
            var way = new Vector3(to.X - from.X, to.Y - from.Y, 0);
            tube.Solid(FormattableString.Invariant($"Turned 0,0 {from.Radius},0 {to.Radius},{way.Length():0.###} 0,{way.Length():0.###}"),
                new(from.X, from.Y, 0), Vector3.One, paints.Brass, new(0, 0, -MathF.Atan2(way.X, way.Y) * Maths.Degrees));
            tube.Solid("Sphere 12", new(to.X, to.Y, 0), new(2 * to.Radius), paints.Brass);
        }

        foreach (var x in new[] { 2.4f, 5.6f })
            tube.Solid("Cylinder 12", new(x, -x / 4, 0), new(1 + 0.1f * x, 0.7f, 1 + 0.1f * x), paints.Red, new(0, 0, 76));
        var end = Tube[^1];
        var bell = tube.Part("Bell", new(end.X, end.Y, 0), new(-24, 0, -8)).Answers(notes,
            static swell => (swell.stretch, swell.attack, swell.release) = (new(1.3f, 1.16f, 1.3f), 0.06f, 0.4f));
        bell.Solid("Turned 0,0 1.4,0 1.6,0.9 2.1,1.7 3,2.3 2.9,2.4 1.8,1.9 0,1.8", default, Vector3.One, paints.Brass);
        bell.Solid("Cylinder 16", new(0, 1.92f, 0), new(3.5f, 0.06f, 3.5f), paints.Dark);
        for (var i = 0; reached is { } rises && i < 5; i++)
            piece.Part("Rises", new(end.X, end.Y + 3, 0)).Leaves(rises + 0.08 * i, new(5 - 7 * i, 24 - 2 * Math.Abs(i - 2), -3), 2.4f, Ease.OutQuad)
                .Part("Star", default).Grows(rises + 0.08 * i, 0.2f)
                .Solid("Star 5", default, new(3.4f, 1, 3.4f), paints.Spark, new(90, 0, 0));
        foreach (var time in misses)
            piece.Part("Aside", new(end.X, end.Y + 3, 0)).Leaves(time, new(1, 0, -3), 1.7f, Ease.Linear)
                .Part("Falls", default).Leaves(time + 1, new(0, -22, 0), 0.7f)
                .Part("Flies up", default).Floats(time, 0.5f, 2, new(0, 7.5f, 0), Ease.OutQuad)
                .Part("Thrown", default).Grows(time, 0.16f)
                .Part("Spins", default).Ticks(time, 0.85f, 2, new(0, 0, -180), Ease.Linear)
                .Solid("Star 5", default, new(3, 1, 3), paints.Spark, new(90, 0, 0));
        return piece;
    }
}

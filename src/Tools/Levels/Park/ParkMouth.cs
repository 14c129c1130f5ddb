using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The gate of the fair: the huge face of a clown. The path leads through the clown's mouth.</summary>
internal sealed class ParkMouth(CourseBuilder course, ParkPaints paints)
{
    private const float Size = 0.76f;

    // Height of the two feet on which the gate stands, before the gate is scaled.
    private const float Feet = 6;

    // Each outline is given as one half, from the feet up, and mirrored.
    private static readonly Vector3[] Lips = Ink.Mirror(new(-15.5f, Feet, 3), new(-15, 9.6f, 3), new(-12.4f, 14.4f, 3), new(-6.6f, 17.6f, 3), new(0, 18.4f, 3));
    private static readonly Vector3[] Cheeks = Ink.Mirror(new(-21.8f, Feet, 0), new(-22.4f, 12, 0), new(-20, 24, 0), new(-12.6f, 33, 0), new(0, 36, 0));

    private static readonly string Face = Ink.Shape([.. Cheeks, .. Lips.Reverse().Select(static place => place with { Z = 0 })]);

    /// <summary>Builds the gate through which the line runs at `time`.</summary>
    public void Open(double time)
    {
        var spot = course.On(time).Straight.Up(-course.Depth);
        // The gate is centred between the positions of the line and of the camera, which passes `later` seconds after the line.
        const double later = 3.7;
        spot = spot with { Place = spot.Place with { X = (course.Way.At(time).X + course.Way.At(time + later).X) / 2 } };
        foreach (var side in new[] { -1, 1 }) course.TryTake(spot.Moved(18 * side * Size, 0).Place, 4, 0);
        var piece = new SceneObject("Mouth");
        piece.Transform.LocalScale = new(Size);
        Dress(piece, time);
        course.Put(piece, spot);
    }

    private void Dress(SceneObject piece, double time)
    {
        piece.Board(Face, default, 1, 1, 2, paints.Canvas);
        foreach (var side in new[] { -1, 1 })
        {
            piece.Solid("Cube", new(18.6f * side, Feet / 2, 0), new(6.4f, Feet, 2), paints.Canvas);
            piece.Solid("Cube", new(15.5f * side, Feet / 2 + 0.1f, -0.9f), new(3, Feet + 0.2f, 1.6f), paints.Cherry);
        }

        piece.Board(Ink.Stroke(Lips), new(0, 0, -0.9f), 1, 1, 1.6f, paints.Cherry);
        foreach (var (i, place) in Lips.Index().Where(static lip => lip.Index % 4 == 2))
            piece.Solid("Crystal 6", place with { Z = -2 }, new(1.2f), paints.Lamp);

        double[] beats = [.. course.Beats(0, time + 4)];
        // The teeth move up, out of the way of the camera.
        var teeth = piece.Part("Lip", default).Leaves(time + 0.8, new(0, 6, 1.2f), 0.7f).Part("Teeth", new(0, 16.8f, -0.3f)).Answers(Notes(beats.Where(static (_, i) => i % 2 == 0)),
            static bite => (bite.move, bite.release) = (new(0, -0.9f, 0), 0.5f));
        for (var i = -3; i <= 3; i++)
            teeth.Solid("Cube", new(2.8f * i, -0.16f * i * i, 0), new(2.6f, 3, 0.8f), paints.Lamp);

        piece.Part("Nose", new(0, 22.2f, -2)).Answers(Notes(beats.Where(static (_, i) => i % 4 == 0)),
            static honk => (honk.stretch, honk.release) = (new(1.2f, 1.2f, 1.3f), 0.5f)).Solid("Sphere 20", default, new(6.4f, 5.8f, 5), paints.Cherry);
        foreach (var side in new[] { -1, 1 })
        {
            AddDisc(piece, new(7.4f * side, 27.4f, -1.1f), 7.6f, 8.8f, paints.Mint);
            AddDisc(piece, new(7.4f * side, 27.1f, -1.3f), 6, 7, paints.Lamp);
            var look = piece.Part("Look", new(7.4f * side, 26.2f, -1.5f));
            foreach (var way in new[] { -1, 1 })
                look = look.Part("Look", default).Answers(Notes(course.Song.Taps.Where(tap => course.Way.Heading(course.Way.LegAt(tap)).X * way > 0)),
                    look => (look.move, look.release) = (new(1.3f * way, 0, 0), 1.2f));
            AddDisc(look, default, 3, 3.8f, paints.Night);
            AddDisc(look, new(0.5f, 0.8f, -0.1f), 0.9f, 1.1f, paints.Lamp);
            AddDisc(piece, new(17.4f * side, 18.5f, -1.1f), 5, 4.4f, paints.Rosy);
            // The curls of the clown's hair.
            foreach (var (x, y, size) in new[] { (21.5f, 18f, 8.5f), (23, 24.5f, 9), (19.5f, 31f, 8) })
                piece.Solid("Sphere 14", new(x * side, y, 1.6f), new(size, size, 4), paints.Curl);
        }

        var hat = piece.Part("Hat", new(0, 34.8f, 0), new(0, 0, -8));
        hat.Solid("Cylinder 20", default, new(13, 1.2f, 8), paints.Cherry);
        hat.Solid("Cylinder 20", new(0, 2.6f, 0), new(8, 4.6f, 6), paints.Cherry);
        hat.Solid("Cylinder 20", new(0, 1.3f, 0), new(8.3f, 1.4f, 6.3f), paints.Brass);
    }

    private static void AddDisc(SceneObject part, Vector3 place, float width, float height, Material paint) =>
        part.Solid("Cylinder 24", place, new(width, 0.2f, height), paint, new(-90, 0, 0));

    private static IEnumerable<PlayedNote> Notes(IEnumerable<double> times) => times.Select(static time => new PlayedNote(time, 60, 1));
}

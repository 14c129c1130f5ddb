using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sea, on which the swordsmen greet each other, and the wave that breaks over the line.
internal sealed partial class SamuraiCourse
{
    private void PaintTheSea()
    {
        var ends = course.Phrase(2);
        PaintWater(-3, ends - 0.5);
        // A huge wave rises beside the path, and the line runs through below its crest.
        var wave = course.On(ends).Straight.Up(-Depth);
        course.KeepFree(wave.Place + new Vector3(24, 0, 4), 17, ends);
        course.Put(GreatWave.Build(course.Bar(2.35), ends, beat, paints), wave);
        // The artist's red seal marks the start.
        course.Put(ArtistSeal.Build(0, 2.4f, paints.Flat, paints.Page), course.On(0).Straight.Moved(4.9f, 0.6f).Up(0.02f - Depth));
    }

    // The two swordsmen meet in their boats and bow to each other.
    private void Greet(SceneObject stage)
    {
        var ends = course.Phrase(2);
        Board(Koto(0, ends), course.Bar(2), -1);
        Board(Shamisen(0, ends), course.Bar(3), 1);
        Flood(stage, 0, ends - 0.4);

        // Puts a man into a boat on the left, or on the right if `way` is -1.
        void Board(Swordsman man, double bow, int way)
        {
            const float apart = 16.5f, size = 1.65f;
            var boat = stage.Part("Boat", Daybreak.At(-apart * way, LandHeight + 2.2f) - new Vector3(0, 0, 7)).Leaves(ends - 0.4, new(-40 * way, 0, 0), 1.4f)
                .Part("Rocks", default, new(0, 0, -1.5f)).Sways(0, 2 * beat, -1, new(0, 0, 1.5f)).Sized(size, way < 0);
            boat.Take(man.BuildGuest(bow));
            boat.Cut(12, paints.Figure, Cutout.Loop(new(-6, 0.9f), new(-4, 0), new(0, -0.3f), new(4, 0), new(7, 1.5f), new(5.4f, -0.9f), new(0, -1.5f),
                new(-4.8f, -1)));
        }
    }

    // Rows of waves cover the horizon.
    private void Flood(SceneObject stage, double from, double to)
    {
        foreach (var (row, water) in new[] { paints.Shallow, paints.Water }.Index())
            foreach (var angle in new[] { -62, 0, 62 })
                stage.Part("Side", default, new(0, angle, 0))
                    .Part("Ebb", Daybreak.At(0, -12.2f) - new Vector3(0, 1.1f * row, 5 + row)).Leaves(to, new(0, -14, 0), 1.4f)
                    .Part("Flood", default).Comes(from, new(0, -12, 0), 1, Ease.OutCubic)
                    .Part("Swell", default).Floats(from, 2 * beat + 0.3f * row, 6, new(row % 2 == 0 ? 3 : -3, 0, 0))
                    .Board(Swell(row), default, 1, 1, 0.01f, water);
    }

    private static string Swell(int row)
    {
        const int half = 56;
        var crests = Enumerable.Range(0, 2 * half / 2 + 1).Select(i => new Vector3(2 * i - half,
            4 + 0.7f * MathF.Sin(0.9f * i + 2 * row) + 0.5f * MathF.Sin(0.37f * i + row), 0));
        return Ink.Shape([new(-half, -6, 0), .. crests, new(half, -6, 0)]);
    }

    // Blue strokes of water cover the paper below the path.
    private void PaintWater(double from, double to)
    {
        const double apart = 0.11;
        for (var i = 0; from + i * apart < to; i++)
        {
            var time = from + i * apart;
            var length = 7 + 9 * Any(i, 21);
            var broad = 0.5f + 0.9f * Any(i, 22);
            Vector3[] spine = [.. Enumerable.Range(0, 6).Select(n =>
                new Vector3(0.5f * MathF.Sin(1.7f * n + i), length * n / 5, broad * MathF.Sin(0.3f + n / 2f)))];
            var piece = new SceneObject("Water");
            piece.Part("Stroke", new(-length / 2, 0, 0), new(0, 90, 0))
                .Flows(time - 3.6, 0.9f, ease: Ease.OutSine)
                .Solid("Plate " + Ink.Stroke(Ink.Round(spine)), default, new(1, 0.004f, 1), i % 3 == 0 ? paints.Stream : paints.Ripple);
            var spot = course.OnGround(time, true, 0);
            course.Put(piece, spot with { Place = spot.Place + new Vector3(56 * Any(i, 23) - 28, 0.01f + 0.009f * (i % 7), 0) });
        }
    }
}

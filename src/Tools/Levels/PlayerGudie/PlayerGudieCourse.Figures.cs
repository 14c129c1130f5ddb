using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Large figures that are drawn before they become real, and a range of mountains.
internal sealed partial class PlayerGudieCourse
{
    /// <summary>Draws a figure from the time `from` on. At the time `real`, the real object replaces the drawing.</summary>
    private SceneObject Sketch(SceneObject thing, double from, double real, float width, float height, Material? crayon)
    {
        const int lines = 6;
        var seconds = (float)(real - from);
        var piece = thing.Drafted(real, paints.Bold, paints.Shade);
        piece.Child("Strokes")!.Child("Strokes")!.Flows(from, seconds, isUpwards: true);
        if (crayon is null) return piece;
        piece.Part("Rise", new(0, 0, -0.3f * width)).Floats(from, seconds, 1, new(0, height, 0), Ease.Linear)
            .Part("Line", new(-width / 2, 0, 0)).Floats(from, seconds / lines, lines, new(width, 0, 0))
            .Take(Crayon(from, real, 0.7f * height, crayon));
        return piece;
    }

    private SceneObject Crayon(double from, double to, float length, Material paint)
    {
        var crayon = new SceneObject("Crayon");
        crayon.Part("Comes", default).Comes(from - 0.4, new(0.5f * length, length, 0), 0.4f, Ease.OutCubic)
            .Part("Goes", default).Leaves(to, new(length, 1.6f * length, 0), 0.7f)
            .Take(Pencil.Build(beat, length, paint, paints.Pale, paint, paints.White));
        return crayon;
    }

    private void RaiseRange()
    {
        const int peaks = 7;
        foreach (var (side, away, ahead) in new[] { (1, 36, 24), (-1, 40, 6) })
        {
            var range = new SceneObject("Range");
            for (var i = 0; i < peaks; i++)
            {
                var height = 19 - 3.4f * Math.Abs(i - 2.4f) + 3 * Any(i, 4);
                range.Part("Place", new(side * i * 8.5f, 0, 5 * Any(i, 5))).Take(Rocks.Peak(i, 1.15f * height, height, paints.Rock, paints.White));
            }

            var spot = course.On(course.Bar(25)).Straight.Moved(side * away, ahead).Up(-PathHeight);
            for (var i = 0; i < peaks; i++) course.TryTake(spot.Place + new Vector3(side * i * 8.5f, 0, 2), 6, 0);
            course.Put(range, spot with { Time = Scene(4) });
        }
    }
}

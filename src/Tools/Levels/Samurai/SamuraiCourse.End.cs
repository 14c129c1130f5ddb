using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// On the last note, a sword cut turns the white paper black.
internal sealed partial class SamuraiCourse
{
    // Angle of the last sword cut, in degrees.
    private const float Slant = 62;

    private void StrikeTheLastBlow()
    {
        var (from, end) = (course.Phrase(8), course.Song.End);
        var page = Picture(from, end + 60);
        AddMountains(page);
        HangTheSun(page);
        PaintTheGoal(from, end);
        // The blade goes through the sun, above the path.
        Flash(end, Slant, height: 1.7f);
        course.Put(Moods.Quake(end, 0.5f, 0.5f), course.On(end));
        course.Wear(paints.Night, end, Change);
    }

    // The path ends in a red torii, the gate of a Japanese shrine. The swordsman stands on its beam.
    private void PaintTheGoal(double from, double end)
    {
        const float width = 15, height = 11.5f;
        var gate = new SceneObject("Home gate");
        gate.Take(Ink.Torii(from - 0.4, width, height, paints.Flat));
        gate.Part("Swordsman", new(0, 0.97f * height, 0)).Comes(from - 0.4, new(0, 14, 0), 0.5f, Ease.InQuad)
            .Take(Swordsman.Build(from, [end], 6, paints.Edge, paints.Sun, paints.Edge));
        course.Put(gate, course.On(end).Straight.Moved(0, 7).Up(-Depth));
    }

    // Adds the sun as two halves, which look like one disc until the last cut.
    private void HangTheSun(SceneObject page)
    {
        const float radius = 3.3f;
        var end = course.Song.End;
        var sun = page.Part("Sun", new(0, 2.7f, -0.2f), new(0, 0, Slant));
        foreach (var side in new[] { -1, 1 })
            sun.Part("Half", default).Floats(end, 1.2f, 1, new(0.5f * side, 0.12f * side, 0), Ease.OutCubic).Board(HalfDisc(side), default, radius, radius, 0.01f, paints.Sun);
    }

    private static string HalfDisc(int side)
    {
        const int corners = 32;
        return string.Join(' ', Enumerable.Range(0, corners + 1).Select(i => MathF.PI * i / corners)
            .Select(angle => FormattableString.Invariant($"{side * MathF.Cos(angle):0.###},{side * (MathF.Sin(angle) - 0.004f):0.###}")));
    }
}

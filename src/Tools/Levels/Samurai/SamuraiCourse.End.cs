using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// On the last note, a sword cut turns the white paper black.
internal sealed partial class SamuraiCourse
{
    // Angle of the last sword cut, in degrees.
    private const float Slant = 62;

    private void StrikeTheLastBlow()
    {
        var end = course.Song.End;
        PaintTheGoal();
        // The blade goes through the sun, above the path.
        Flash(end, Slant, height: 1.7f);
        course.Put(Moods.Quake(end, 0.5f, 0.5f), course.On(end));
        course.Wear(paints.Night, end, 0.1f);
        course.Put(Weather.Petals(course, end, end + 6, paints.Flat, 30), course.On(end).Straight);
    }

    // A red torii, the gate of a Japanese shrine, stands at the end of the path.
    private void PaintTheGoal()
    {
        const float width = 14, height = 10.8f;
        var comes = course.Song.End - 1.2 * beat;
        var gate = new SceneObject("Home gate");
        gate.Take(Ink.Torii(comes, width, height, paints.Flat));
        var sign = gate.Part("Sign", new(0, 0.8f * height, -0.5f)).Grows(comes + beat, 0.4f);
        sign.Board("-0.9,-1.3 0.9,-1.3 0.94,1.3 -0.94,1.3", default, 1, 1, 0.1f, paints.Strong);
        sign.Board(HalfDisc(1), new(0, 0, -0.1f), 0.5f, 0.5f, 0.1f, paints.Flat);
        sign.Board(HalfDisc(-1), new(0, 0, -0.1f), 0.5f, 0.5f, 0.1f, paints.Flat);
        foreach (var side in new[] { -1, 1 })
            gate.Part("Shoe", new(0.39f * side * width, 0, 0)).Flows(comes, 0.3f, isUpwards: true)
                .Solid("Cube", new(0, 0.07f * height, 0), new(0.1f * width, 0.14f * height, 0.1f * width), paints.Strong);
        course.Put(gate, course.On(course.Song.End).Straight.Moved(0, 7).Up(-Depth));
    }

    // Adds the sun as two halves, which look like one disc until the last cut.
    private void HangTheSun(SceneObject stage)
    {
        var (end, duel) = (course.Song.End, course.Phrase(4));
        // The sun is half below the sea at first, and sets before the pond shows its reflection. During the duel it is in the night, to the right of the cut.
        var sun = stage.Part("Sun", Daybreak.At(0, LandHeight)).Floats(0.1, 6, 1, new(0, 6, 0)).Floats(course.Phrase(2), 1.6f, 1, new(SunPlace, 10, 0)).Floats(course.Bar(8.6), 1.4f, 1, new(SunPlace, -12, 0), Ease.InQuad)
            .Floats(duel, 0.7f, 1, new(Apart, 11, 0), Ease.OutCubic).Floats(Blow, 0.2f, 1, new(0, 11, 0)).Floats(end, 1.1f, 1, new(0, 13, 0), Ease.OutCubic)
            .Part("Size", default, new(0, 0, Slant)).Swells(duel, 0.7f, 1, new(1.34f, 1.34f, 1), Ease.OutCubic).Swells(end, 0.9f, 1, new(1.6f, 1.6f, 1));
        foreach (var side in new[] { -1, 1 })
            sun.Part("Half", default).Floats(end, 1.2f, 1, new(1.5f * side, 0.6f * side, 0), Ease.OutCubic)
                .Board(HalfDisc(side), default, SunSize / 2, SunSize / 2, 0.01f, paints.Sun);
    }

    private static string HalfDisc(int side)
    {
        const int corners = 24;
        return string.Join(' ', Enumerable.Range(0, corners + 1).Select(i => MathF.PI * i / corners)
            .Select(angle => FormattableString.Invariant($"{side * MathF.Cos(angle):0.###},{side * (MathF.Sin(angle) - 0.004f):0.###}")));
    }
}

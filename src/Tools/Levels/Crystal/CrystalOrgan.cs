using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Giant crystals at the end of the hall. Each is an organ pipe and grows taller for a moment with the notes of a voice.</summary>
internal static class CrystalOrgan
{
    private const int Pipes = 9;

    public static SceneObject Build(CourseBuilder course, CrystalPaints paints, float foot)
    {
        var organ = new SceneObject("Organ");
        for (var i = 0; i < Pipes; i++)
        {
            var (aside, row) = (i - Pipes / 2, i % 2);
            var height = (23 - 2.3f * Math.Abs(aside)) * (0.8f + 0.35f * Any(i, 111));
            // The outer pipes come first, and the middle one last.
            var comes = course.Phrase(4) - 0.2 + course.Beat * (Pipes / 2 - Math.Abs(aside)) + (aside > 0 ? course.Beat / 2 : 0);
            var pipe = organ.Part("Pipe", At(4.1f * aside, foot) * (0.86f + 0.06f * row), new(0, 0, -6.5f * aside))
                .Leaves(course.Phrase(5) - 0.9, new(0, -60, 0), 0.6f)
                .Part("Rise", default).Comes(comes, new(0, -1.3f * height, 0), 0.6f)
                .Part("Sounds", default).Answers(course.Song.Played(CrystalRound.Voices[i % 4])
                        .Where((note, number) => number % 2 == i / 4 % 2 && note.Time > comes && note.Time < course.Phrase(5)),
                    static sound => (sound.stretch, sound.release) = (new(1.06f, 1.2f, 1.06f), 0.6f));
            var width = 0.22f * height;
            pipe.Solid("Prism 6", default, new(width, 1.4f * height, width), paints.Gems[row], new(0, 25 * i, 0));
            pipe.Solid("Cone 6", new(0, 0.85f * height, 0), new(width, 0.3f * height, width), paints.Gems[row], new(0, 25 * i, 0));
        }

        return organ;
    }
}

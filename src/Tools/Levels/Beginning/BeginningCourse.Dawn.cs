using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Phrases 4 and 5: the sun rises, and a tunnel of paper arches leads to it. Then the path breaks off.
internal sealed partial class BeginningCourse
{
    private void RaiseTheSun()
    {
        (double, float, float)[] steps = [(course.Phrase(4) - 0.6, 3, 19), (course.Phrase(5), 9, 3), (course.Phrase(7), 6, 4), (course.Phrase(8) - beat, 1.2f, -1)];
        double[] hits = [.. course.Song.Notes("kick", course.Phrase(4)).Take(21)];
        var sky = Daybreak.Build(colors.Sky, colors.Sun, colors.Ray, colors.Mountain, steps, hits, course.Phrase(8));
        sky.SetParent(course.Root);

        var aside = Daybreak.At(Daybreak.Distance * MathF.Tan(Sunward * Maths.Radians), 0) - Daybreak.At(0, 0);
        var sun = sky.Child("Sun")!.Floats(LeftTurn, 2.6f, 1, -aside);
        sun.Transform.LocalPosition += aside;
        var disc = sun.FindAll<MeshRenderer>(includeInactive: true)[0].SceneObject;
        foreach (var ray in disc.Parent!.Children.Where(static part => part.Name == "Ray")) ray.Transform.LocalPosition = new(0, 0, 0.6f);
        // The sun grows with the climax of the song.
        disc.Swells(course.Phrase(8) - beat, 2 * beat, 1, new(1.4f, 1, 1.4f), Ease.OutBack);
        // The main light rises with the sun, until the bright morning begins.
        var daylight = new SceneObject("Daylight", course.Root);
        daylight.Add<Sunrise>();
        course.Root.SwitchesOff(daylight, course.Phrase(8), course.Song.End + 60);
    }

    private void AddDawn()
    {
        // The fox comes back with a cub at the first sunlight.
        LeadTheFox(course.Bar(14), 8.4f, false, 4.4f, new(7, 0, -7));
        LeadTheFox(course.Bar(15) + beat, 5.4f, false, 2.6f, new(-2, 0, -11.4f), hasFlowers: false);
        FarHills.Watching(course.Bar(12), course.Phrase(4) + 0.1, LeftTurn, course.Phrase(5) - 0.9, course.Bar(19.4), Sunward).SetParent(course.Root);
        foreach (var (i, note) in course.Song.Notes("drums", course.Phrase(4), course.Phrase(5)).Where(IsOffBeat).Index())
            if (!IsMeadow(note + Lead, i % 2 == 0)) AddFan(i, note);
        foreach (var (i, time) in course.Beats(course.Phrase(5) + beat, course.Bar(19.2)).Index()) SpreadArch(i, time);
    }

    // Adds one of the arches of a tunnel through which the camera flies.
    private void SpreadArch(int number, double passed)
    {
        const float radius = 11.6f;
        const float foot = 1.2f;
        var spot = course.On(passed).Straight.Up(foot);
        Material[] papers = number % 2 == 0 ? [colors.Shade, colors.Flame] : [colors.Flame, colors.Amber];
        var arch = PaperFolds.Arch(passed - 2.6, radius, 2.4f, Depth + foot + 1.5f, course.Bar(19.4) - 0.05 * number, papers);
        // Without this component, the arch would fade near the camera.
        arch.Add<Landmark>();
        course.Put(arch, spot with { Place = spot.Place with { X = course.Way.MeanX(passed, 8, 0.1) } });
    }

    // The red hill turns over and catches the line like a bowl.
    private void CatchTheLine()
    {
        const float width = 27;
        const float low = -0.85f;
        var catcher = new SceneObject("Catcher");
        catcher.Part("Comes", default).Comes(Breaks - 1.5 * beat, new(-24, -4, 10), 2 * beat, Ease.OutSine)
            .Part("Turns over", default).Unfolds(Breaks - beat / 2, new(0, 0, 160), 1.5f * beat)
            .Take(RedHill.BuildBowl(width));
        // The bowl stands before the sixth phrase, but disappears with it.
        var spot = course.On(course.Phrase(6) - 0.4).Straight.Up(low);
        course.Put(catcher, spot with { Time = course.Phrase(6) + 0.1 });
    }

    private bool IsOffBeat(double time) => Math.Round(time / beat) % 2 == 1 && Math.Abs(time / beat - Math.Round(time / beat)) < 0.01;

    // Adds a fan that is lower than the path, so that it does not hide the line.
    private void AddFan(int number, double time)
    {
        var size = 3.4f + 1.4f * Any(number, 50);
        course.Put(Paper.Fan(time, size, colors.Accent, number % 3 == 0 ? colors.Hill : colors.Peak, foot: Depth - size),
            course.Side(time + Lead, number % 2 == 0, size + 1 + 3 * Any(number, 51)).Up(-size - 0.3f).Straight);
    }
}

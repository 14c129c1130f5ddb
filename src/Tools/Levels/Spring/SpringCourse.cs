using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Pages about the last snowman. He fights the spring, and a cuckoo takes his hat, his arms and his buttons for a nest. In the rain, he shelters the bird. Its
/// egg gets his last shade, and its chick gets his nose. His last drop reaches a bulb in the earth. The cuckoos bring the hat back, and the line becomes the
/// stem of a snowdrop with his face.
/// </summary>
internal sealed partial class SpringCourse
{
    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    private readonly CourseBuilder course;
    private readonly SpringPaints paints = new();
    private readonly float beat;
    private readonly Snowman man, reflection;
    private readonly Cuckoo cuckoo;
    private readonly Meadow meadow;

    private SpringCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat);
        (man, reflection) = (new(paints.Man), new(paints.Reflection));
        (cuckoo, meadow) = (new(paints), new(paints));
    }

    public static void Build(CourseBuilder course) => new SpringCourse(course).Print();

    private void Print()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        // The path lies in the lower part of the window, below the figures.
        course.CameraShift = new(0, 17, 0);
        course.LayGrowingPath(3.1f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
        (course.Zoom, course.View) = (2.3f, new(-26, 0, 0));
        Print(new Scene[]
        {
            new(1, StandProud, "6FAEE8 E4F0FB"),
            new(3, MeetTheCuckoo, "6FAEE8 E4F0FB"),
            new(5, LoseTheButtons, "7DB8EC E4F0FB"),
            new(7, LoseTheHead, "8CC4F0 E4F0FB"),
            new(9, SweepTheFlowers, "A5D8F0 9BD96F"),
            new(13, CoverTheSun, "FFF0B8 9BD96F"),
            new(15, HideInTheShadow, "FFE48A 9BD96F"),
            new(17, SitInThePail, "A5D8F0 A9D792"),
            new(19, FightForTheArm, "A5D8F0 A9D792"),
            new(21, LoseTheHat, "B9E6E0 9FD284"),
            new(23, FindTheNest, "B9E6E0 9FD284"),
            new(25, SeeTheReflection, "B9CDE6 8FC48C"),
            new(29, WashAway, "5C82B4 86B79A"),
            new(31, ShelterTheBird, "5C82B4 86B79A"),
            new(33, HouseTheBird, "5C82B4 86B79A"),
            new(35, CatchTheEgg, "9CC3DE 8CC48C"),
            new(37, BendOverTheNest, "FFF0B8 8ED07A"),
            new(41, MeetTheChick, "C9EEDC 8ED07A"),
            new(43, GiveTheNose, "FFF0B8 84CC5E"),
            new(45, LaunchTheChick, "C9EEDC 84CC5E"),
            new(47, WatchThemLeave, "B6E6F4 7CC855"),
            new(49, ListenToTheSong, "C9EEDC 7CC855"),
            new(51, BecomeADrop, "84CC5E 7CC855"),
            new(53, ReachTheBulb, "C9EEDC D9A873"),
            new(57, BringTheHat, "FFF0B8 6CC04C"),
            new(59, BloomAsASnowdrop, "2F9B4B 2F9B4B"),
        });
    }

    private void Print(Scene[] scenes)
    {
        for (var i = 0; i < scenes.Length; i++)
        {
            var (scene, isLast) = (scenes[i], i == scenes.Length - 1);
            var (start, end) = (course.Bar(scene.Bar), isLast ? course.Song.End + 60 : course.Bar(scenes[i + 1].Bar));
            var colors = scene.Colors.Split(' ');
            course.Wear(paints.Write(colors[0], colors[1]), Pages.Appears(start), Pages.Cut);
            double[] taps = [.. course.Song.Taps.Where(tap => tap > start - 0.05 && tap < end - 0.05)];
            var page = course.AddPage(Pages.Appears(start), isLast ? end : Pages.Appears(end), paints.Sky);
            // Pages have many layers, so the layers lie close together.
            var sheets = page.Part("Sheets", new(0, 0, -0.2f));
            sheets.Transform.LocalScale = new(1, 1, 0.12f);
            meadow.AddSky(sheets, -1, scene.Bar);
            scene.Draw(new(sheets, scene.Bar, taps));
            page.Within(start, end);
        }
    }

    // Returns a time on a page, in bars after its start.
    private double After(Page page, double bars) => course.Bar(page.Bar + bars);

    // Adds a part that moves by an offset for a moment at each tap.
    private static SceneObject Hops(SceneObject part, Page page, float x, float y) => part.Part("Hops", default)
        .Answers(PlayedNote.At(page.Taps), hop => (hop.move, hop.release) = (new(x, y, 0), 0.35f));

    // Adds a part that gets a little lower and wider for a moment at each tap.
    private static SceneObject Pulses(SceneObject part, Page page) => part.Part("Pulses", default)
        .Answers(PlayedNote.At(page.Taps), static pulse => (pulse.stretch, pulse.release) = (new(1.03f, 0.95f, 1), 0.3f));

    // A picture, the number of its first bar, and the colours of its page and its ground.
    private sealed record Scene(int Bar, Action<Page> Draw, string Colors);

    // A page, the number of its first bar, and the times of the taps on it.
    private readonly record struct Page(SceneObject Root, int Bar, double[] Taps);
}

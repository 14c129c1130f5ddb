using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Pages about the last snowman. He sweeps the first snowdrop away, and a cuckoo takes his hat and his arms for a nest. In the rain, he shelters the bird.
/// Its egg gets his last shade, and its chick gets his nose. His last drop reaches the bulb of the snowdrop. The cuckoo brings the hat back, and the line
/// becomes the stalk of a snowdrop with his face.
/// </summary>
internal sealed partial class SpringCourse
{
    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    private readonly CourseBuilder course;
    private readonly SpringPaints paints = new();
    private readonly float beat;
    private readonly Snowman man;
    private readonly Cuckoo cuckoo;
    private readonly Meadow meadow;

    private SpringCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat);
        (man, cuckoo, meadow) = (new(paints), new(paints), new(paints));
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
        Scene[] scenes =
        [
            new(1, StandProud, "2F66D6", "D5E4F7"),
            new(3, MeetTheCuckoo, "2F66D6", "2F66D6"),
            new(5, LoseTheButtons, "7C6FE0", "DCDDF7"),
            new(7, LoseTheHead, "3F9BE0", "D5E4F7"),
            new(9, SweepTheFlowers, "2FB5A8", "8CCB4E"),
            new(13, SitInTheFridge, "FFC21A", "EBA300"),
            new(15, HideInTheShadow, "F6D743", "9CC93B"),
            new(17, SitInThePail, "8ED9C3", "4FB08E"),
            new(19, FightForTheArm, "4FB0E6", "A8D35A"),
            new(21, LoseTheHat, "A297EE", "7FBF6A"),
            new(23, FindTheNest, "6CCBBE", "4FAE88"),
            new(25, FeelTheFirstDrop, "5A6FC0", "5A6FC0"),
            new(29, WashAway, "4A6DB5", "7FA6B4"),
            new(31, ShelterTheBird, "6A5FB8", "8A92C4"),
            new(33, HouseTheBird, "3F8A9C", "3F8A9C"),
            new(35, CatchTheEgg, "6FB3D2", "5FA68C"),
            new(37, BendOverTheNest, "F47B62", "F5BE4A"),
            new(41, MeetTheChick, "4DB99A", "4DB99A"),
            new(43, GiveTheNose, "F7B7C6", "7DC04A"),
            new(45, LaunchTheChick, "35A5DE", "7DC04A"),
            new(47, WatchThemLeave, "B29CEB", "7DC04A"),
            new(49, LieAmongTheTulips, "9BD8F0", "5FB34A"),
            new(51, BecomeADrop, "1F8A4C", "8CCB4E"),
            new(53, ReachTheBulb, "9BD8F0", "D0935A"),
            new(57, BringTheHat, "FFCB45", "4FAE48"),
            new(59, BloomAsASnowdrop, "1F8A4C", "1F8A4C"),
        ];
        course.AddPages(paints.Sky, [.. scenes.Select((scene, i) =>
        {
            var (start, end) = (course.Bar(scene.Bar), i + 1 < scenes.Length ? course.Bar(scenes[i + 1].Bar) : double.MaxValue);
            double[] taps = [.. course.Song.Taps.Where(tap => tap > start - 0.05 && tap < end - 0.05)];
            return (start, paints.Write(scene.Sky, scene.Field), (Action<SceneObject>)(page => Paint(scene, page, taps)));
        })]);
    }

    private void Paint(Scene scene, SceneObject page, double[] taps)
    {
        // Pages have many layers, so the layers lie close together.
        var sheets = page.Part("Sheets", new(0, 0, -0.2f));
        sheets.Transform.LocalScale = new(1, 1, 0.12f);
        meadow.AddSky(sheets, -1, scene.Bar);
        scene.Draw(new(sheets, scene.Bar, taps));
    }

    // Adds the ground with the height `top`, which covers three layers. At the sides of wide windows, plants cover twenty more.
    private void AddLand(Page page, Season season, float top = -0.8f)
    {
        meadow.AddTrees(page.Root, 0, top - 0.4f, page.Bar);
        meadow.AddField(page.Root, 2, top, page.Bar % 4 == 1 ? 0.03f : -0.03f);
        meadow.AddPlants(page.Root, 3, top - 1.6f, season, page.Bar);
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
    private sealed record Scene(int Bar, Action<Page> Draw, string Sky, string Field);

    // A page, the number of its first bar, and the times of the taps on it.
    private readonly record struct Page(SceneObject Root, int Bar, double[] Taps);
}

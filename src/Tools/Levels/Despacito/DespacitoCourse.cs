using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A pelican wants to sleep, but there is a loudspeaker in its pouch. It tries everything, and the animals of the sea only add more loudspeakers. At the end, it
/// pulls the plug. The path is the cable.
/// </summary>
internal sealed partial class DespacitoCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    private readonly CourseBuilder course;
    private readonly DespacitoPaints paints = new();
    private readonly Pelican pelican;

    private DespacitoCourse(CourseBuilder course) => (this.course, pelican) = (course, new(paints));

    // The pages: the bar in which each one begins, its colours, what it shows, and the angle of the camera.
    private IReadOnlyList<(double Bar, ColorSet Look, Action<SceneObject> Draw, float Angle)> Scenes =>
    [
        (1, paints.OnMint, WakeUp, -30),
        (3, paints.OnPeach, BroodOnTheLoudspeaker, -28),
        (7, paints.OnCoral, CloseTheClam, -28),
        (11, paints.OnMint, CoverTheEars, -24),
        (15, paints.OnGreenWithGreenPath, RockTheLoudspeaker, -26),
        (19, paints.OnSea, MeetTheWhale, -26),
        (23, paints.OnSea, Shout, -26),
        (25, paints.OnPeach, PullTheCable, -26),
        (27, paints.OnGreen, PullThePlug, -28),
    ];

    public static void Build(CourseBuilder course) => new DespacitoCourse(course).SetUp();

    private void SetUp()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        course.CameraShift = new(0, 10, 0);
        course.LayGrowingPath(3, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
        const float distance = 2;
        var scenes = Scenes;
        (course.Zoom, course.View) = (distance, new(scenes[0].Angle, 0, 0));
        foreach (var scene in scenes.Skip(1)) course.Turn(course.Bar(scene.Bar) - 0.2, new(scene.Angle, 0, 0), ViewTurn, distance);
        course.AddPages(paints.Page, [.. scenes.Select(scene => (course.Bar(scene.Bar), scene.Look, scene.Draw))]);
        EndTrials();
    }

    // Returns the times of the bass drum in a phrase as notes.
    private PlayedNote[] Groove(int phrase)
    {
        var bar = course.Song.BarLength;
        return [.. PlayedNote.At(Enumerable.Range(0, (int)Math.Round((course.PhraseEnd(phrase) - course.Phrase(phrase)) / bar))
            .SelectMany(i => new[] { 0, 0.1875, 0.5 }.Select(beat => course.Phrase(phrase) + (i + beat) * bar)))];
    }
}

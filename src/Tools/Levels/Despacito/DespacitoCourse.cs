using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A pelican wants to sleep, but the loudspeaker in its pouch plays on. On each page, the pelican tries something else, and fails. At the end, it pulls the
/// plug, and the loudspeaker closes like an eye. The path is the cable.
/// </summary>
internal sealed partial class DespacitoCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    // The usual width of a ring of sound.
    private const float RingWidth = 2.2f;

    private readonly CourseBuilder course;
    private readonly DespacitoPaints paints = new();
    private readonly Pelican pelican;

    private DespacitoCourse(CourseBuilder course) => (this.course, pelican) = (course, new(paints));

    // The pages: the bar in which each one begins, its colours, what it shows, and the angle of the camera.
    private IReadOnlyList<(double Bar, ColorSet Look, Action<SceneObject> Draw, float Angle)> Scenes =>
    [
        (1, paints.OnMint, WakeUp, -26),
        (3, paints.OnPeach, SitOnTheLoudspeaker, -24),
        (5, paints.OnSea, CloseTheEye, -24),
        (7, paints.OnGreen, SwallowTheLoudspeaker, -24),
        (9, paints.OnMint, BecomeTheLoudspeaker, -22),
        (11, paints.OnPeach, FlyAway, -24),
        (13, paints.OnMint, Dive, -24),
        (14, paints.OnSea, StandOnTheHead, -24),
        (15, paints.OnGreen, RockTheLoudspeaker, -24),
        (19, paints.OnPeach, SinkTheLoudspeaker, -24),
        (22, paints.OnCoral, WearTheLoudspeaker, -24),
        (23, paints.OnSea, TieTheNeck, -24),
        (25, paints.OnGreen, PullTheCable, -24),
        (26, paints.OnPeachWithCoralPath, FindThePlug, -24),
        (27, paints.OnGreen, PullThePlug, -26),
    ];

    public static void Build(CourseBuilder course) => new DespacitoCourse(course).SetUp();

    private void SetUp()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        course.CameraShift = new(0, 17, 0);
        course.LayGrowingPath(3, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
        const float distance = 2;
        var scenes = Scenes;
        (course.Zoom, course.View) = (distance, new(scenes[0].Angle, 0, 0));
        foreach (var scene in scenes.Skip(1)) course.Turn(course.Bar(scene.Bar) - 0.2, new(scene.Angle, 0, 0), ViewTurn, distance);
        course.AddPages(paints.Page, [.. scenes.Select(scene => (course.Bar(scene.Bar), scene.Look, scene.Draw))]);
        EndTrials();
    }

    // Returns the times of the bass drum between two bars as notes.
    private PlayedNote[] Groove(int from, int to) =>
        [.. PlayedNote.At(Enumerable.Range(from, to - from).SelectMany(bar => new[] { 0, 0.1875, 0.5 }.Select(beat => course.Bar(bar + beat))))];

    // Adds rings of sound around a point. They burst out of it at a time.
    private void AddNoise(SceneObject page, Vector3 middle, double from = 0, float width = RingWidth)
    {
        var rings = page.Part("Noise", middle).Grows(from, 0.25f, Ease.OutCubic);
        for (var i = 1; i * width < 22; i += 2) rings.AddRing(0, paints.PageBand, i * width, (i + 1) * width);
    }

    // Adds a hill or a sea that reaches from a curve to the lower edge of the screen.
    private static void AddGround(SceneObject page, int layer, Material paint, params ReadOnlySpan<Vector3> edge) =>
        page.Draw(layer, paint, Ink.Shape([new(edge[0].X, -14, 0), .. edge, new(edge[^1].X, -14, 0)]));
}

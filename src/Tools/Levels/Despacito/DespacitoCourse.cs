using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A pelican wants to sleep, but the loudspeaker in its pouch plays as long as its plug is in. The pelican holds the plug, and drops it each time it falls
/// asleep. At the end, the line holds the plug: the path is the cable. Where sound is, all lines are waves, and the waves grow from picture to picture.
/// </summary>
internal sealed partial class DespacitoCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    // The width of a ring of sound.
    private const float RingWidth = 2.2f;

    // The most rings of sound on a page.
    private const int MostRings = 6;

    // The bars of the first and the last time at which the loudspeaker wakes up.
    private const double FirstSound = 2, LastSound = 27;

    private readonly CourseBuilder course;
    private readonly DespacitoPaints paints = new();
    private readonly Pelican pelican;

    private DespacitoCourse(CourseBuilder course) => (this.course, pelican) = (course, new(paints));

    // The pages: the bar in which each one begins, its colours, what it shows, and the angle of the camera.
    private IReadOnlyList<(double Bar, ColorSet Look, Action<SceneObject> Draw, float Angle)> Scenes =>
    [
        (1, paints.OnMint, WakeUp, -26),
        (3, paints.OnGreen, SwallowTheLoudspeaker, -24),
        (5, paints.OnMint, FeelTheBelly, -24),
        (7, paints.OnPeach, SitOnTheEgg, -24),
        (9, paints.OnSea, CloseTheEye, -22),
        (11, paints.OnPeach, FlyAway, -24),
        (13, paints.OnMint, HangOverTheLoudspeaker, -24),
        (14, paints.OnPeach, ShakeTheNeck, -24),
        (15, paints.OnGreen, RockTheLoudspeaker, -24),
        (19, paints.OnPeach, SwimAway, -24),
        (22, paints.OnCoral, WearTheLoudspeaker, -24),
        (23, paints.OnSea, TieTheNeck, -24),
        (25, paints.OnGreen, PullTheCable, -24),
        (26, paints.OnPeach, Dive, -24),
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

    // Returns the times of the bass drum between two bars as notes. It plays on three of the sixteen steps of a bar.
    private PlayedNote[] Groove(double from, double to) =>
        [.. PlayedNote.At(Enumerable.Range((int)from, (int)Math.Ceiling(to) - (int)from)
            .SelectMany(static bar => new[] { 0, 3, 8 }.Select(step => bar + step / 16.0))
            .Where(place => place >= from && place < to).Select(course.Bar))];

    // Adds a picture between two bars. The sound of a loudspeaker bends it into waves from the distance `radius` on. On each half beat, the waves swing to the
    // other side. The sound grows louder from the first picture to the last.
    private void AddLoud(SceneObject page, double from, double to, Vector3 loudspeaker, float radius, Action<SceneObject> draw)
    {
        const double half = 0.125;
        var volume = (float)((from - FirstSound) / (LastSound - FirstSound));
        var picture = page.Shown(course.Bar(from), course.Bar(to));
        for (var side = 0; side < 2; side++)
        {
            // Each of the two pictures jumps far above the screen while the other one is visible.
            var hidden = new List<double>();
            for (var bar = from + half * side; bar < to; bar += 2 * half) hidden.Add(course.Bar(bar));
            var waves = picture.Part("Waves", default).Answers(PlayedNote.At(hidden), hide =>
                (hide.move, hide.attack, hide.release) = (new(0, 1e5f, 0), 0.001f, (float)(half * course.Song.BarLength))).Part("Picture", default);
            AddRings(waves.Part("Rings", loudspeaker), radius, (int)(MostRings * volume));
            draw(waves.Part("Front", new(0, 0, -0.1f)));
            new SoundWaves(new(loudspeaker.X, loudspeaker.Y), radius, 0.5f * side, volume).Bend(waves);
        }
    }

    // Adds a picture between two bars in which no sound bends the lines.
    private void AddQuiet(SceneObject page, double from, double to, Action<SceneObject> draw) =>
        draw(page.Shown(from <= 1 ? 0 : course.Bar(from), to < double.MaxValue ? course.Bar(to) : to));

    // Adds rings of sound outside of a radius.
    private void AddRings(SceneObject rings, float radius, int count)
    {
        for (var i = 0; i < count; i++) rings.AddRing(0, paints.PageBand, radius + (2 * i + 0.6f) * RingWidth, radius + (2 * i + 1.6f) * RingWidth);
    }

    // Adds a hill or a sea that reaches from a curve to the lower edge of the screen.
    private static void AddGround(SceneObject page, int layer, Material paint, params ReadOnlySpan<Vector3> edge) =>
        page.Draw(layer, paint, Ink.Shape([new(edge[0].X, -14, 0), .. edge, new(edge[^1].X, -14, 0)]));
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// Great upright gear rings, through which the line and the camera pass. Neighbouring rings turn in opposite directions. They contract around the path, or open
/// while time runs the other way round.
/// </summary>
internal static class ChaosTunnel
{
    private const int Sectors = 12, Teeth = 3;

    // The inner and the outer radius of a ring, and the height of its middle above the path, in world units.
    private const float Inner = 15, Outer = 19.5f, Middle = 2.4f;

    // The size of a ring outside the screen, as a multiple of its usual size, and the seconds in which a ring contracts or opens.
    private const float Wide = 4, Seconds = 0.75f;

    // The outline of one sector of a ring, with its teeth on the inner side.
    private static readonly string Sector = Outline();

    /// <param name="storey">The parent of the rings.</param>
    /// <param name="times">The times in seconds at which the line passes the rings.</param>
    /// <param name="opens">Whether the rings are there from the start and open shortly before the line passes.</param>
    public static void Build(SceneObject storey, CourseBuilder course, IEnumerable<double> times, bool opens, params Material[] metals)
    {
        const double before = 7;
        foreach (var (i, time) in times.Index())
        {
            var place = course.Way.At(time) with { X = course.Way.MeanX(time, 6, 0.4), Y = course.FloorAt(time).Height + Middle };
            var step = (i % 2 == 0 ? 360f : -360f) / Sectors / Teeth;
            var whole = storey.Part("Ring", place);
            var ring = (opens ? Open(whole, time) : Close(whole, time))
                .Part("Turns", default).Answers(course.Beats(time - before, time + 4).Select(static beat => new PlayedNote(beat, 60, 1)), tick =>
                {
                    tick.turn = new(0, 0, step);
                    tick.release = course.Beat;
                }).Part("Plates", default);
            ring.Add<StaticObjectsContainer>();
            for (var sector = 0; sector < Sectors; sector++)
            {
                var part = ring.Part("Sector", default, new(0, 0, 360f / Sectors * sector));
                part.Board(Sector, default, 1, 1, 2, metals[i % metals.Length]);
                part.Solid("Cylinder 12", new(0, (Inner + Outer) / 2 + 0.8f, -1.1f), new(1.3f, 0.4f, 1.3f), metals[(i + 1) % metals.Length], new(-90, 0, 0));
            }
        }
    }

    // Hides a ring at first, and then lets it contract around the path from outside the screen.
    private static SceneObject Close(SceneObject ring, double time)
    {
        const double notice = 1.9;
        ring.Transform.LocalScale = new(Wide, Wide, 1);
        return ring.Comes(time - notice, default, 0.01f).Swells(time - notice, Seconds, 1, new(1 / Wide, 1 / Wide, 1), Ease.OutCubic);
    }

    private static SceneObject Open(SceneObject ring, double time)
    {
        const double notice = 0.375;
        ChaosFurniture.Move(ring.Shrinks(time - notice, new(Wide, Wide, 1), Seconds));
        return ring;
    }

    private static string Outline()
    {
        const float half = MathF.PI / Sectors, tooth = 2 * half / Teeth, depth = 1.5f;
        var corners = new List<string>();
        for (var i = 0; i <= Teeth; i++) Add(Outer, i * tooth - half);
        for (var i = Teeth - 1; i >= 0; i--)
            foreach (var (share, away) in new[] { (1f, Inner + depth), (0.74f, Inner + depth), (0.62f, Inner), (0.38f, Inner), (0.26f, Inner + depth) })
                Add(away, (i + share) * tooth - half);
        Add(Inner + depth, -half);
        return string.Join(' ', corners);

        void Add(float away, float angle) => corners.Add(FormattableString.Invariant($"{away * MathF.Sin(angle):0.###},{away * MathF.Cos(angle):0.###}"));
    }
}

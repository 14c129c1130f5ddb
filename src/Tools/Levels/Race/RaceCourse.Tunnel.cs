/*
 * Places the tunnel by song time: one pair of bar positions sets both the span that `IsInTunnel`
 * tests and, turned into distances by `CourseWay.Ahead`, the geometry that `DigTunnel` builds.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The tunnel in the middle of the ride.
internal sealed partial class RaceCourse
{
    private (double From, double To) Tunnel => (course.Bar(22.8), course.Bar(26));

    /// <summary>
    /// Both ends are exclusive, so the exact moments of entry and exit count as outside.
    /// </summary>
    private bool IsInTunnel(double time) => time > Tunnel.From && time < Tunnel.To;

    // Builds the tunnel, in which a row of lamps passes over the car once per beat.
    private void DigTunnel()
    {
        const float height = 15, facade = 2;
        var (from, to) = (CourseWay.Ahead(Tunnel.From), CourseWay.Ahead(Tunnel.To));
        var (middle, width, length) = ((Edge + RightEdge) / 2, RightEdge - Edge + 2, to - from);
        var tunnel = new SceneObject("Tunnel", course.Root);
        // From here on, positions are local: x = 0 is the middle between the edges, y = 0 the
        // road, `Depth` below the line, and z = 0 the entrance.
        tunnel.Transform.LocalPosition = new(middle, -Depth, from);
        tunnel.Add<Landmark>();
        tunnel.Add<StaticObjectsContainer>();
        tunnel.Solid("Cube", new(0, height + 0.5f, length / 2), new(width + 40, 1, length), paints.Vault);
        tunnel.Solid("Cube", new(0, height + facade / 2, 0), new(width + 40, facade, 1), paints.Vault);
        foreach (var side in new[] { -1, 1 })
        {
            // The centre lies 10 beyond `width / 2`, half the wall's thickness of 20, so the inner
            // face stands exactly at `width / 2`.
            tunnel.Solid("Cube", new(side * (width / 2 + 10), height / 2, length / 2), new(20, height, length), paints.Vault);
            foreach (var y in new[] { 3, 4 }) tunnel.Solid("Cube", new(side * width / 2, y, length / 2), new(0.2f, 0.3f, length), paints.Tubes[0]);
            foreach (var x in new[] { 0.16f, 0.34f })
                tunnel.Solid("Cube", new(side * x * width, height, length / 2), new(0.3f, 0.2f, length), paints.Tubes[0]);
        }

        foreach (var time in course.Beats(Tunnel.From + course.Beat, Tunnel.To))
        {
            // Each panel covers 0.55 of the distance of one beat, which leaves dark gaps between
            // them.
            foreach (var side in new[] { -1, 1 })
                tunnel.Solid("Cube", new(side * width / 2, 9.3f, CourseWay.Ahead(time) - from), new(0.1f, 8, CourseWay.Ahead(course.Beat) * 0.55f), paints.Panel);
            for (var row = -1; row <= 1; row++)
                tunnel.Solid("Cube", new(0.25f * width * row, height - 0.1f, CourseWay.Ahead(time) - from), new(5, 0.2f, 0.5f), paints.Tubes[2]);
        }

        // Tubes of light around the entrance.
        var mouth = FormattableString.Invariant($"{-width / 2},0 {-width / 2},{height} {width / 2},{height} {width / 2},0");
        // Commas separate x from y in `mouth`, so a culture with decimal commas would corrupt the
        // points. The facade's front is at z = -0.5, and -0.6 keeps the tubes just before it.
        tunnel.Neon(mouth, new(0, 0, -0.6f), 0.5f, paints.Tubes[0]);
    }
}

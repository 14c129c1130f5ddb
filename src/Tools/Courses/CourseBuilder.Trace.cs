using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Paths for objects that run ahead of the line.
public sealed partial class CourseBuilder
{
    /// <summary>Adds the path of the line with all its corners, at the height of the floor.</summary>
    public BezierPath TraceWay(SceneObject thing) => thing.Add<BezierPath>(path =>
    {
        const double step = 0.25, behind = 6;
        foreach (var (i, corner) in Way.Corners.Index())
        {
            var next = i < Way.Corners.Count - 1 ? Way.Corners[i + 1] : corner + behind;
            var steps = (int)Math.Ceiling((next - corner) / step);
            for (var n = 0; n < steps; n++)
            {
                var (time, seconds) = (corner + (next - corner) * n / steps, (float)(next - corner) / steps);
                // Points without handles make sharp corners.
                path.points.Add(new()
                {
                    p1 = OnRaised(time).Place,
                    pointTime = (float)time,
                    h1 = n == 0 ? default : Way.Heading(Way.LegAt(time)) * seconds * Hero.SPEED / 3
                });
            }
        }
    });
}

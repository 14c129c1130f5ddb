using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Parts of the path that lie in the air, for example on a bridge, on a flying road or on the back of an animal.
public sealed partial class CourseBuilder
{
    internal IReadOnlyList<RaisedPart> Raised => floor.Raised;

    /// <summary>The time in seconds after which the line's tail falls from raised parts of the path; 0 if the tail stays there.</summary>
    public float RaisedTailTime { get; set; }

    /// <summary>
    /// Lets the path rise and sink between two times. The ground and the scenery below stay where they are. Taps turn the line as elsewhere, and a line that
    /// misses a turn falls. The path is invisible: <see cref="LayPlanks"/> or an object of the level shows it. Diamonds beside the path, crowns and jumps are
    /// not possible there. Call this before the first search for a free position.
    /// </summary>
    /// <param name="heights">
    /// Heights above the floor, between which the path rises and sinks softly. If the last one is not 0, the floor climbs by it at `to`.
    /// </param>
    public void Raise(double from, double to, params (double Time, float Height)[] heights)
    {
        RequireNoSearch();
        floor.Raise(from, to, heights);
    }

    /// <summary>
    /// Returns how high the path lies above the floor at a time; 0 where it is not raised. The square at a corner belongs to the part that leads to the corner.
    /// </summary>
    public float RaisedAt(double time)
    {
        const double same = 1e-6;
        var reach = Way.IsCorner(time) ? same : -same;
        return floor.Raised.FirstOrDefault(part => time > part.From + same && time < part.To + reach)?.HeightAt(time) ?? 0;
    }

    /// <summary>Returns the spot on the raised path at a time.</summary>
    public Spot OnRaised(double time) => On(time).Up(RaisedAt(time));

    /// <summary>Lays planks along the path between two times, in the slope of the raised path, and returns them.</summary>
    /// <param name="length">The approximate length of a plank in world units.</param>
    /// <param name="gap">The gap between two planks in world units.</param>
    /// <param name="motion">How each plank comes and goes; null for planks that are always there.</param>
    /// <param name="lead">The time in seconds from the moment at which a plank comes until the line reaches the plank.</param>
    public IReadOnlyList<SceneObject> LayPlanks(double from, double to, Material material, float length = 1.6f, float gap = 0, FloorMotion? motion = null,
        double lead = 1.8)
    {
        const double lateness = 0.4;
        const double instant = 0.02;
        var planks = new List<SceneObject>();
        double[] ends = [from, .. Way.Corners.Where(corner => corner > from + instant && corner < to - instant), to];
        for (var leg = 1; leg < ends.Length; leg++)
        {
            var (start, end) = (ends[leg - 1], ends[leg]);
            var style = floor.At(start);
            // The square at a corner belongs to the leg that leads to the corner.
            var half = style.Width / 2 / Hero.SPEED;
            if (Way.IsCorner(start)) start += half;
            if (Way.IsCorner(end)) end += half;
            var count = Math.Max((int)Math.Round((end - start) * Hero.SPEED / length), 1);
            var heading = Way.Heading(Way.LegAt(ends[leg - 1] + instant));
            for (var i = 0; i < count; i++)
            {
                var time = double.Lerp(start, end, (i + 0.5) / count);
                var steepness = (OnRaised(time + instant).Place.Y - OnRaised(time - instant).Place.Y) / (float)(2 * instant * Hero.SPEED);
                var plank = new SceneObject("Plank", PartOfStorey(time));
                var place = Way.At(ends[leg - 1]) + heading * (float)((time - ends[leg - 1]) * Hero.SPEED);
                plank.Transform.LocalPosition = place with { Y = OnRaised(time).Place.Y - style.Thickness / 2 };
                plank.Transform.LocalEulerAngles = new(-MathF.Atan(steepness) * Maths.Degrees, Way.Yaw(Way.LegAt(ends[leg - 1] + instant)), 0);
                var size = (float)(end - start) * Hero.SPEED / count * MathF.Sqrt(1 + steepness * steepness);
                plank.Transform.LocalScale = new(style.Width, style.Thickness, size - gap);
                plank.Dress("Cube", material);
                motion?.Invoke(plank, Math.Max(time - lead, 0), time + lateness);
                planks.Add(plank);
            }
        }

        return planks;
    }

    // Adds the component that carries the line over a raised part.
    private void CarryOver(RaisedPart part)
    {
        const double step = 0.05;
        // The head is longer than a point, so a rising path reaches its height a little before the line does.
        const double reach = 0.05;
        double[] times = [.. Beats(part.From, part.To, step * Song.Tempo / 60), .. Way.Corners.Where(corner => corner > part.From && corner < part.To), part.To];
        // Where the line reverses, the part must not catch a line that runs above it, on another storey.
        new SceneObject("Raised path", Way.Returns.Count > 0 ? PartOfStorey(part.From) : Root).Add<RaisedPath>(path =>
        {
            path.width = floor.At(part.From).Width;
            path.tailTime = RaisedTailTime;
            path.points = [.. times.Distinct().Order().Select(time =>
                Way.At(time) with { Y = part.Base + Math.Max(part.HeightAt(time), part.HeightAt(time + reach)) })];
        });
    }
}

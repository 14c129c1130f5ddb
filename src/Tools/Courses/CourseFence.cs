using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Ends the run of a line that floats off the path. Such a line needs no ground and cannot fall. Invisible triggers surround the path and the paths
/// to its diamonds.
/// </summary>
internal static class CourseFence
{
    // The distance in world units from the edge of the path to the triggers.
    private const float Margin = 1;

    private const float Thickness = 0.4f;
    private const float Shortest = 0.2f;

    /// <summary>Kills a line that leaves the path between two times, with the given sound.</summary>
    public static void Fence(this CourseBuilder course, double from, double to, LevelBorder.SoundOnKill sound)
    {
        var legs = new[] { (course.Way, 0f), (course.GemWay, CourseBuilder.GemPathWidth) }.SelectMany(way => Legs(course, way.Item1, way.Item2));
        var finish = course.On(course.Song.End).Place.Z;
        foreach (var edge in Around(legs))
        {
            var time = edge.Place.Z / CourseWay.Ahead(1);
            if (time < from || time > to) continue;
            var (place, yaw, length) = EndAt(finish, edge);
            var fence = new SceneObject("Fence");
            fence.Add<BoxCollider>(box => box.SetTrigger(center: new(0, 1, 0), size: new(Thickness, 3, length)));
            fence.Add<LevelBorder>(border => border.KillSound = sound);
            course.Put(fence, new(time, place with { Y = course.FloorAt(time).Height }, yaw));
        }
    }

    // Cuts off the part of an edge behind the finish, where the line runs straight on and would cross the edge.
    private static (Vector3 Place, float Yaw, float Length) EndAt(float finish, (Vector3 Place, float Yaw, float Length) edge)
    {
        var excess = edge.Place.Z + edge.Length / 2 / MathF.Sqrt(2) - finish;
        if (excess <= 0) return edge;
        var back = new Vector3(MathF.Sign(edge.Yaw), 0, 1) * excess / 2;
        return (edge.Place - back, edge.Yaw, edge.Length - excess * MathF.Sqrt(2));
    }

    private static IEnumerable<(Vector3 From, Vector3 To, float Width)> Legs(CourseBuilder course, CourseWay way, float width) =>
        way.Corners.Zip(way.Corners.Skip(1), (from, to) => (way.At(from), way.At(to), width > 0 ? width : course.FloorAt(from).Width));

    // Returns the edges of an outline around the path. Each edge has the position of its middle, its rotation and its length.
    private static IEnumerable<(Vector3 Place, float Yaw, float Length)> Around(IEnumerable<(Vector3 From, Vector3 To, float Width)> legs)
    {
        Box[] boxes = [.. legs.Select(static leg => Box.Of(leg.From, leg.To, leg.Width / 2 + Margin))];
        foreach (var box in boxes)
            for (var side = 0; side < 4; side++)
            {
                // Each edge has a fixed position on one axis and extends along the other one.
                var (isRight, isFar) = (side < 2, side % 2 == 1);
                var across = isRight ? (isFar ? box.Right.To : box.Right.From) : isFar ? box.Left.To : box.Left.From;
                var outside = across + (isFar ? Thickness : -Thickness) / 2;
                var open = new List<(float From, float To)> { isRight ? box.Left : box.Right };
                foreach (var other in boxes)
                {
                    var (span, cut) = isRight ? (other.Right, other.Left) : (other.Left, other.Right);
                    if (outside > span.From && outside < span.To) open = [.. open.SelectMany(part => Without(part, cut))];
                }

                foreach (var (from, to) in open)
                    if (to - from > Shortest) yield return (Place(isRight, outside, (from + to) / 2), isRight ? -45 : 45, to - from);
            }
    }

    private static IEnumerable<(float From, float To)> Without((float From, float To) part, (float From, float To) cut)
    {
        if (cut.To <= part.From || cut.From >= part.To)
        {
            yield return part;
            yield break;
        }

        if (cut.From > part.From) yield return (part.From, cut.From);
        if (cut.To < part.To) yield return (cut.To, part.To);
    }

    private static Vector3 Place(bool isRight, float across, float along)
    {
        var (right, left) = isRight ? (across, along) : (along, across);
        return new Vector3(right - left, 0, right + left) / MathF.Sqrt(2);
    }

    // A box along the two directions of the line: to the right and to the left.
    private readonly record struct Box((float From, float To) Right, (float From, float To) Left)
    {
        public static Box Of(Vector3 from, Vector3 to, float reach)
        {
            var (a, b) = (Turn(from), Turn(to));
            return new((Math.Min(a.X, b.X) - reach, Math.Max(a.X, b.X) + reach), (Math.Min(a.Y, b.Y) - reach, Math.Max(a.Y, b.Y) + reach));
        }

        private static Vector2 Turn(Vector3 place) => new Vector2(place.Z + place.X, place.Z - place.X) / MathF.Sqrt(2);
    }
}

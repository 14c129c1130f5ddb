using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The tiled floor below one storey of the course. Its tiles lie in rows along the path.</summary>
internal sealed class ChaosRoom(CourseBuilder course, ChaosPaints paints, double begin, double end)
{
    /// <summary>The height of the tiles relative to the path.</summary>
    public const float Top = -5;

    // The distance between the middles of two neighbouring tiles.
    private const float Size = 9;
    private const float Thickness = 1.4f, Bottom = 24;

    // The distance from the path up to which there are tiles.
    private const float Reach = 88;
    private const double Step = 0.2;

    private readonly (Vector3 Place, double Time)[] path =
        [.. Enumerable.Range(0, (int)((end - begin) / Step) + 1)
            .Select(i => begin + i * Step)
            .Select(time => (course.Way.At(time) with { Y = course.FloorAt(time).Height }, time))];

    /// <summary>Circles without tiles, where other objects lie.</summary>
    public IReadOnlyList<(Vector3 Middle, float Radius)> Clearings { get; init; } = [];

    /// <param name="gaps">Returns the share of tiles that are missing beside the place that the line passes at a time.</param>
    /// <param name="moves">Returns the share of the other tiles near the path that leave or return there.</param>
    /// <param name="returns">Whether these tiles return shortly before the line arrives. Otherwise, they leave.</param>
    public void Build(Func<double, float> gaps, Func<double, float> moves, bool returns, SceneObject storey)
    {
        var room = storey.Part("Room", default);
        var moving = storey.Part("Moving tiles", default);
        room.Add<StaticObjectsContainer>();
        var (near, far) = (path.Min(static point => point.Place.Z) - 40, path.Max(static point => point.Place.Z) + 90);
        var (left, right) = (path.Min(static point => point.Place.X) - Reach, path.Max(static point => point.Place.X) + Reach);
        var low = path.Min(static point => point.Place.Y) - Bottom;
        storey.Solid("Plane", new((left + right) / 2, low, (near + far) / 2), new(right - left + 60, 0.001f, far - near + 120), paints.Deep);
        foreach (var (row, column, place) in Tiles(near, far, left, right))
        {
            var (point, time) = path.MinBy(point => ((point.Place - place) with { Y = 0 }).LengthSquared());
            var away = ((point - place) with { Y = 0 }).Length();
            if (Clearings.Any(clearing => ((place - clearing.Middle) with { Y = 0 }).Length() < clearing.Radius + Size / 2)) continue;
            var key = row * 131 + column;
            if (Any(key, 1) < gaps(time)) continue;
            var moved = away < 26 && Any(key, 2) < moves(time);
            var tile = (moved ? moving : room).Part("Tile", place with { Y = point.Y + Top });
            if (moved)
            {
                // The tile moves on a beat, when the line is near enough for the player to see it.
                var beat = Math.Round((time - 1.8 + 1.2 * Any(key, 3)) / course.Beat) * course.Beat;
                var turn = new Vector3(140 * Any(key, 4) - 70, 0, 140 * Any(key, 5) - 70);
                if (returns) tile = tile.Rises(beat, new(0, 9 + 6 * Any(key, 6), 0), 0.5f, Ease.OutBounce).Part("Turned", default).Unfolds(beat, turn, 0.4f);
                else tile = tile.Leaves(beat, new(0, -Bottom, 0), 1).Part("Turned", default).Ticks(beat, 1, 1, turn, Ease.InQuad);
            }

            tile.Solid("Cube", new(0, -Thickness / 2, 0), new(Size - 0.24f, Thickness, Size - 0.24f), (row + column) % 2 == 0 ? paints.Ground : paints.Rise, new(0, 45, 0));
        }

        ChaosFurniture.KeepMotions(moving);
    }

    // Returns the positions of the tiles in rows parallel to the path.
    private static IEnumerable<(int Row, int Column, Vector3 Place)> Tiles(float near, float far, float left, float right)
    {
        const float step = Size * 1.4142f;
        for (var i = (int)((near + left) / step); i <= (int)((far + right) / step); i++)
            for (var j = (int)((near - right) / step); j <= (int)((far - left) / step); j++)
            {
                var place = new Vector3(i - j, 0, i + j) * (step / 2);
                if (place.X > left && place.X < right && place.Z > near && place.Z < far) yield return (i, j, place);
            }
    }
}

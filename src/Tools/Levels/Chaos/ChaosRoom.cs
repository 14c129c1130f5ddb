using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The cubes around one storey of the course, in rows along the path. They rise from the path like the steps of an amphitheatre.</summary>
internal sealed class ChaosRoom(CourseBuilder course, ChaosPaints paints, double begin, double end)
{
    private const float Size = 4;
    private const float Reach = 30;
    private const float Bottom = 9;
    private const double Step = 0.08;

    // The steps beside the path: the distance at which each step begins, and the height of its top relative to the path, in world units.
    private static readonly (float Away, float Top)[] Tiers = [(0, -5), (4.4f, -3.2f), (8, -2.2f), (12, -0.4f), (16, 2), (20, 4.5f), (24, 8)];

    private const int LowTier = 3;

    // The share of nearby cubes that move with the music.
    private const float Few = 0.3f;

    // On the way back a reversed tape plays the notes of the harp.
    private readonly PlayedNote[] harp = [.. course.Song.Played("harp").Concat(course.Song.Played("tape")).OrderBy(static note => note.Time)];

    private readonly (Vector3 Place, double Time)[] path =
        [.. Enumerable.Range(0, (int)((end - begin) / Step) + 1)
            .Select(i => begin + i * Step)
            .SelectMany(time => new[] { course.Way, course.GemWay }.Select(way => (way.At(time) with { Y = course.FloorAt(time).Height }, time)))];

    /// <summary>A circle without cubes, where another object lies.</summary>
    public (Vector3 Middle, float Radius) Clearing { get; init; }

    /// <summary>The z position from which on the cubes are low, so that the camera sees over them.</summary>
    public float Open { get; init; } = float.MaxValue;

    /// <param name="disorder">Returns the disorder of the cubes where the line passes at a time, 0 to 1.</param>
    public void Build(Func<double, float> disorder, SceneObject storey)
    {
        var room = storey.Part("Room", default);
        var keys = storey.Part("Keys", default);
        room.Add<StaticObjectsContainer>();
        var (near, far) = (path.Min(static point => point.Place.Z) - 30, path.Max(static point => point.Place.Z) + 50);
        var (left, right) = (path.Min(static point => point.Place.X) - Reach, path.Max(static point => point.Place.X) + Reach);
        // A ground below the cubes, so that no gaps show between them. It is a separate object, so it is drawn last and mostly hidden.
        var low = path.Min(static point => point.Place.Y) - Bottom;
        storey.Solid("Plane", new((left + right) / 2, low, (near + far) / 2), new(right - left + 60, 0.001f, far - near), paints.Deep);
        // The rows run along the directions of the line.
        var (a, b) = ((int)((near + left) / Size / 1.42f), (int)((far + right) / Size / 1.42f));
        var (c, d) = ((int)((near - right) / Size / 1.42f), (int)((far - left) / Size / 1.42f));
        for (var i = a; i <= b; i++)
            for (var j = c; j <= d; j++)
            {
                var place = new Vector3(i - j, 0, i + j) * (Size / MathF.Sqrt(2));
                var (point, time) = path.MinBy(point => ((point.Place - place) with { Y = 0 }).LengthSquared());
                var away = ((point - place) with { Y = 0 }).Length();
                if (away > Reach || place.Z < near || place.Z > far) continue;
                if (((place - Clearing.Middle) with { Y = 0 }).Length() < Clearing.Radius + Size / 2) continue;
                var (key, chaos) = (i * 131 + j, disorder(time));
                // Some cubes are missing in a disordered room.
                if (Any(key, 1) < 0.5f * chaos) continue;
                // Some cubes near the path move with the harp, each with a third of its notes.
                PlayedNote[] notes = away is > 4.4f and < 12 && Any(key, 7) < Few
                    ? [.. harp.Where((note, n) => n % 3 == (int)(3 * Any(key, 8)) && note.Time > time - 3 && note.Time < time + 1.5)]
                    : [];
                Put(notes.Length > 0 ? keys : room, key, place with { Y = point.Y }, away, chaos)
                    .Answers(notes, play =>
                    {
                        play.move = new(0, 1.4f, 0);
                        play.glow = paints.Key;
                        play.release = 0.5f;
                    });
            }
    }

    private SceneObject Put(SceneObject room, int key, Vector3 place, float away, float disorder)
    {
        var tier = Array.FindLastIndex(Tiers, tier => tier.Away <= away);
        if (place.Z > Open) tier = Math.Min(tier, LowTier);
        // Other cubes are out of line.
        var top = Tiers[tier].Top + disorder * (Any(key, 2) - 0.7f) * Math.Min(tier, 3) * 2;
        var turn = new Vector3(Any(key, 3) - 0.5f, Any(key, 4) - 0.5f, Any(key, 5) - 0.5f) * (disorder * 50);
        var material = tier == 0 ? paints.Deep : tier % 2 == 0 ? paints.Ground : paints.Rise;
        return room.Solid("Cube", place + new Vector3(0, top - Size / 2, 0), new(Size - 0.3f - disorder * Any(key, 6)), material, turn + new Vector3(0, 45, 0));
    }
}

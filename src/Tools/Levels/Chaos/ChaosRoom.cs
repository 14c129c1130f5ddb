using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The cubes about one storey of the course, in rows that go with the path: they rise from it like the steps of a theatre.</summary>
internal sealed class ChaosRoom(CourseBuilder course, ChaosPaints paints, double begin, double end)
{
    private const float Size = 4;
    private const float Reach = 30;
    private const float Bottom = 9;
    private const double Step = 0.08;

    // Beside the path and farther and farther away: the distance from which on a step begins, and its top seen from the path.
    private static readonly (float Away, float Top)[] Tiers = [(0, -5), (4.4f, -3.2f), (8, -2.2f), (12, -0.4f), (16, 2), (20, 4.5f), (24, 8)];

    private const int LowTier = 3;

    // So many of the nearer cubes play along.
    private const float Few = 0.3f;

    // On the way back the tape plays it.
    private readonly PlayedNote[] harp = [.. course.Song.Played("harp").Concat(course.Song.Played("tape")).OrderBy(static note => note.Time)];

    private readonly (Vector3 Place, double Time)[] path =
        [.. Enumerable.Range(0, (int)((end - begin) / Step) + 1)
            .Select(i => begin + i * Step)
            .SelectMany(time => new[] { course.Way, course.GemWay }.Select(way => (way.At(time) with { Y = course.FloorAt(time).Height }, time)))];

    /// <summary>Where something else lies, and how broad it is.</summary>
    public (Vector3 Middle, float Radius) Clearing { get; init; }

    /// <summary>Farther ahead the steps lie low, and one sees over them.</summary>
    public float Open { get; init; } = float.MaxValue;

    /// <param name="disorder">How far they have come apart where the line passes at a moment, from 0 to 1.</param>
    public void Build(Func<double, float> disorder, SceneObject storey)
    {
        var room = storey.Part("Room", default);
        var keys = storey.Part("Keys", default);
        room.Add<StaticObjectsContainer>();
        var (near, far) = (path.Min(static point => point.Place.Z) - 30, path.Max(static point => point.Place.Z) + 50);
        var (left, right) = (path.Min(static point => point.Place.X) - Reach, path.Max(static point => point.Place.X) + Reach);
        // So that one does not see through between the cubes. By itself it is drawn last, and hardly anything of it.
        var low = path.Min(static point => point.Place.Y) - Bottom;
        storey.Solid("Plane", new((left + right) / 2, low, (near + far) / 2), new(right - left + 60, 0.001f, far - near), paints.Deep);
        // In rows that run as the line does.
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
                // Some have gone.
                if (Any(key, 1) < 0.5f * chaos) continue;
                // Some of those next to the path play along with the harp, each a third of its notes.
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
        // Others have left their row.
        var top = Tiers[tier].Top + disorder * (Any(key, 2) - 0.7f) * Math.Min(tier, 3) * 2;
        var turn = new Vector3(Any(key, 3) - 0.5f, Any(key, 4) - 0.5f, Any(key, 5) - 0.5f) * (disorder * 50);
        var material = tier == 0 ? paints.Deep : tier % 2 == 0 ? paints.Ground : paints.Rise;
        return room.Solid("Cube", place + new Vector3(0, top - Size / 2, 0), new(Size - 0.3f - disorder * Any(key, 6)), material, turn + new Vector3(0, 45, 0));
    }
}

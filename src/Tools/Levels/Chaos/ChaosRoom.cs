using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The cubes around one storey of the course, in rows along the path. They rise from the path like the steps of an amphitheatre.</summary>
internal sealed class ChaosRoom(CourseBuilder course, ChaosPaints paints, double begin, double end)
{
    /// <summary>The distance from the path up to which there are cubes.</summary>
    public const float Reach = 30;

    // The distance between the middles of two neighbouring cubes: in a tidy room (`Small`), and where the room has fallen apart (`Large`).
    private const float Small = 4, Large = 7.4f;
    private const float Bottom = 24;
    private const double Step = 0.08;

    // The steps beside the path: the distance at which each step begins, and the height of its top relative to the path, in world units.
    private static readonly (float Away, float Top)[] Tiers = [(0, -5), (4.4f, -3.2f), (8, -2.2f), (12, -0.4f), (16, 2), (20, 4.5f), (24, 8)];

    private const int LowTier = 3, HighTier = 4;

    // The share of small cubes near the path that move with the music (`Few`), and of large cubes there that fall or rise (`Falling`).
    private const float Few = 0.3f, Falling = 0.4f;

    // The notes of the tune, and those of the music box, which plays the tune backwards when it returns.
    private readonly IReadOnlyList<PlayedNote> tune = course.Song.Played("lead"), box = course.Song.Played("music");

    // The beats, counted from `begin`, that already have a large cube that lights up.
    private readonly HashSet<int> struck = [];

    private readonly (Vector3 Place, double Time)[] path =
        [.. Enumerable.Range(0, (int)((end - begin) / Step) + 1)
            .Select(i => begin + i * Step)
            .SelectMany(time => new[] { course.Way, course.GemWay }.Select(way => (way.At(time) with { Y = course.FloorAt(time).Height }, time)))];

    /// <summary>A circle without cubes, where another object lies.</summary>
    public (Vector3 Middle, float Radius) Clearing { get; init; }

    /// <summary>The z position from which on the cubes are low, so that the camera sees over them.</summary>
    public float Open { get; init; } = float.MaxValue;

    /// <summary>The times between which the line passes large cubes, because the room has fallen apart.</summary>
    public (double From, double To) Broken { get; init; }

    /// <summary>
    /// Whether there are no large cubes directly below the path, so that the wheels there are visible. Then only cubes that hop have a lit face and a
    /// numeral.
    /// </summary>
    public bool IsOpenBelow { get; init; }

    /// <param name="disorder">Returns the disorder, 0 to 1, of the cubes beside the place that the line passes at a time.</param>
    public void Build(Func<double, float> disorder, SceneObject storey)
    {
        var room = storey.Part("Room", default);
        var keys = storey.Part("Keys", default);
        room.Add<StaticObjectsContainer>();
        var (near, far) = (path.Min(static point => point.Place.Z) - 30, path.Max(static point => point.Place.Z) + 50);
        var (left, right) = (path.Min(static point => point.Place.X) - Reach, path.Max(static point => point.Place.X) + Reach);
        // A ground below the cubes closes the gaps between them.
        var low = path.Min(static point => point.Place.Y) - Bottom;
        storey.Solid("Plane", new((left + right) / 2, low, (near + far) / 2), new(right - left + 60, 0.001f, far - near + 120), paints.Deep);
        foreach (var size in new[] { Small, Large })
            foreach (var (key, place) in Rows(size, near, far, left, right))
            {
                var (point, time) = path.MinBy(point => ((point.Place - place) with { Y = 0 }).LengthSquared());
                var away = ((point - place) with { Y = 0 }).Length();
                if (away > Reach || place.Z < near || place.Z > far || size != (time >= Broken.From && time < Broken.To ? Large : Small)) continue;
                if (((place - Clearing.Middle) with { Y = 0 }).Length() < Clearing.Radius + size / 2) continue;
                var chaos = disorder(time);
                if (size == Large)
                {
                    PutBlock(room, keys, key, place with { Y = point.Y }, away, chaos, time);
                    continue;
                }

                // Some cubes are missing in a disordered room.
                if (Any(key, 1) < 0.5f * chaos) continue;
                // Some cubes near the path move with the tune. When it returns, those on the right move with the music box.
                var voice = time > course.Phrase(7) && place.X > point.X ? box : tune;
                PlayedNote[] notes = away is > 4.4f and < 12 && Any(key, 7) < Few
                    ? [.. voice.Where((note, n) => n % 3 == (int)(3 * Any(key, 8)) && note.Time > time - 3 && note.Time < time + 1.5)]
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

    // Returns the positions of cubes in rows parallel to the path. `Key` selects the random values of each cube.
    private static IEnumerable<(int Key, Vector3 Place)> Rows(float size, float near, float far, float left, float right)
    {
        var (a, b) = ((int)((near + left) / size / 1.42f), (int)((far + right) / size / 1.42f));
        var (c, d) = ((int)((near - right) / size / 1.42f), (int)((far - left) / size / 1.42f));
        for (var i = a; i <= b; i++)
            for (var j = c; j <= d; j++)
                yield return (i * 131 + j, new Vector3(i - j, 0, i + j) * (size / MathF.Sqrt(2)));
    }

    private SceneObject Put(SceneObject room, int key, Vector3 place, float away, float disorder)
    {
        var tier = TierAt(place, away);
        // The greater the disorder, the more the cubes are out of line.
        var top = Tiers[tier].Top + disorder * (Any(key, 2) - 0.7f) * Math.Min(tier, 3) * 2;
        var turn = new Vector3(Any(key, 3) - 0.5f, Any(key, 4) - 0.5f, Any(key, 5) - 0.5f) * (disorder * 50);
        // In a tidy room the higher cubes touch each other, because the wall of the room would shine through gaps between them.
        var gap = tier < HighTier ? 0.3f : -0.1f;
        if (tier >= HighTier) top += 0.7f * Any(key, 11);
        return room.Solid("Cube", place + new Vector3(0, top - Small / 2, 0), new(Small - gap - disorder * Any(key, 6)), PaintOf(tier), turn + new Vector3(0, 45, 0));
    }

    // Adds a large cube, or leaves its place empty. Near the path, some cubes fall or rise on the beat.
    private void PutBlock(SceneObject room, SceneObject moving, int key, Vector3 place, float away, float disorder, double time)
    {
        const float nearest = 3, near = 16;
        const double ahead = 1.4;
        var (tier, isNear) = (TierAt(place, away), away is > nearest and < near);
        if (!isNear && Any(key, 1) < 0.3f * disorder) return;
        // Every second cube is missing above the wheels, so that they are visible.
        if (IsOpenBelow && (tier == 0 || tier < HighTier && key % 2 != 0)) return;
        var top = Tiers[tier].Top - 1 + disorder * (Any(key, 2) - 0.6f) * Math.Min(tier, 3) * 1.6f;
        var turn = new Vector3(Any(key, 3) - 0.5f, Any(key, 4) - 0.5f, Any(key, 5) - 0.5f) * (disorder * 36);
        var (middle, width) = (place + new Vector3(0, top - Large / 2, 0), Large - 0.6f - disorder * 1.4f * Any(key, 6));
        var falls = isNear && time > begin + 3 && Any(key, 9) < Falling;
        var block = (falls ? moving : room).Part("Block", middle);
        if (falls)
        {
            var beat = begin + Math.Round((time - ahead - begin) / course.Beat) * course.Beat;
            if (begin > 0) block.Rises(beat, new(0, -Bottom, 0), 0.5f);
            else block.Leaves(beat, new(0, -Bottom - Large, 0), 1.1f);
            ChaosFurniture.Move(block);
        }

        // Some cubes with the numerals of a clock hop and light up on the beat, shortly before the line arrives.
        var hour = (int)((time - begin) / course.Beat);
        var strikes = !falls && away is > 5 and < 12 && struck.Add(hour);
        PlayedNote[] strike = [new(begin + Math.Max(hour - 4, 0) * course.Beat, 60, 1)];
        if (strikes) block = moving.Part("Struck", middle).Answers(strike, static hop => (hop.move, hop.release) = (new(0, 2, 0), 1.6f));
        block = block.Part("Turned", default, turn + new Vector3(0, 45, 0));
        block.Solid("Cube", default, new(width), PaintOf(tier));
        if (!isNear || (IsOpenBelow || disorder == 1) && !strikes) return;
        var plate = block.Solid("Cube", new(0, width / 2, 0), new(0.84f * width, 0.12f, 0.84f * width), paints.Lit);
        if (strikes) plate.Answers(strike, light => (light.glow, light.release) = (paints.Struck, 6));
        var numeral = strikes ? hour % 12 : (int)(12 * Any(key, 10));
        ChaosNumeral.AddTo(block.Part("Hour", new(0, width / 2 + 0.06f, 0), new(0, -45, 0)), numeral, 0.06f * width, paints.Ground);
    }

    private int TierAt(Vector3 place, float away)
    {
        var tier = Array.FindLastIndex(Tiers, tier => tier.Away <= away);
        return place.Z > Open ? Math.Min(tier, LowTier) : tier;
    }

    private Material PaintOf(int tier) => tier == 0 ? paints.Deep : tier % 2 == 0 ? paints.Ground : paints.Rise;
}

using TriggerMoment = Segno.Game.AutoPlayController.TriggerMoment;

namespace Segno.Game;

/// <summary>The path of the line over a course: its place and heading at any level time, worked out from the recorded turns.</summary>
internal sealed class TurnPath
{
    // Units by which a leg may differ from what the line runs in its time. One that differs more holds a jump aside.
    private const float Tolerance = 1;

    // Seconds before and behind a turn in which its tap may come.
    private const float TapRoom = 0.25f;

    private readonly TriggerMoment[] corners;

    private TurnPath(PlayerPosition start, AutoPlayController way) => corners =
    [
        new() { time = start.SoundtrackTime, position = start.PlayerPositions[0].Position },
        .. way.TriggerMoments.Where(turn => turn.time > start.SoundtrackTime).OrderBy(static turn => turn.time),
    ];

    /// <summary>One path for each road of the course. Ways to the diamonds, which have more turns, are left out.</summary>
    public static TurnPath[] FindAll(LevelBase level)
    {
        if (level.StartPosition.OrNone() is not { PlayerPositions.Count: > 0 } start) return [];
        var ways = World.FindAll<AutoPlayController>().Where(static way => way.TriggerMoments.Count > 1).ToArray();
        var turns = ways.Select(static way => way.TriggerMoments.Count).DefaultIfEmpty().Min();
        return [.. ways.Where(way => way.TriggerMoments.Count == turns).Select(way => new TurnPath(start, way))];
    }

    /// <summary>Number of the corner that the line has passed last; 0 is the start.</summary>
    public int LegAt(float time) => Math.Max(Array.FindLastIndex(corners, corner => corner.time <= time), 0);

    public TriggerMoment CornerOf(int leg) => corners[leg];

    /// <summary>No tap is due; where turns follow each other closely, only in the middle between two.</summary>
    public bool IsBetweenTurns(float time)
    {
        var leg = LegAt(time);
        if (leg == corners.Length - 1) return true;
        var (last, next) = (corners[leg].time, corners[leg + 1].time);
        // Within a few frames of the middle.
        var room = Math.Min(TapRoom, (next - last) / 2 - 0.03f);
        return time - last >= room && next - time >= room;
    }

    /// <summary>Height of the head at the lower end of a leg.</summary>
    public float LowestOf(int leg) => Math.Min(corners[leg].position.Y, corners[Math.Min(leg + 1, corners.Length - 1)].position.Y);

    /// <summary>Where the head belongs at a level time, at the height of the last corner.</summary>
    /// <param name="near">Tells on which side of a jump aside the line is.</param>
    public Vector3 PlaceAt(float time, Vector3 near)
    {
        var leg = LegAt(time);
        var heading = HeadingOf(leg);
        var place = corners[leg].position + heading * Hero.SPEED * (time - corners[leg].time);
        if (leg == corners.Length - 1) return place;
        var behindJump = corners[leg + 1].position - heading * Hero.SPEED * (corners[leg + 1].time - time);
        return Apart(place, behindJump) > Tolerance && Apart(behindJump, near) < Apart(place, near) ? behindJump with { Y = place.Y } : place;
    }

    /// <summary>Of length 1, level.</summary>
    public Vector3 HeadingOf(int leg)
    {
        // Behind the last corner the line goes on to the other side.
        if (leg == corners.Length - 1) return HeadingOf(leg - 1) * new Vector3(-1, 1, 1);
        var way = (corners[leg + 1].position - corners[leg].position) with { Y = 0 };
        var length = Hero.SPEED * (corners[leg + 1].time - corners[leg].time);
        if (MathF.Abs(way.Length() - length) <= Tolerance) return Vector3.Normalize(way);
        // A jump aside leaves the depth as it is.
        var depth = Math.Clamp(way.Z / length, -1, 1);
        var isRight = leg > 0 ? HeadingOf(leg - 1).X < 0 : way.X > 0;
        return new(MathF.Sqrt(1 - depth * depth) * (isRight ? 1 : -1), 0, depth);
    }

    private static float Apart(Vector3 one, Vector3 other) => ((one - other) with { Y = 0 }).Length();
}

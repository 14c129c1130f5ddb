using TriggerMoment = Segno.Game.AutoPlayController.TriggerMoment;

namespace Segno.Game;

/// <summary>The path of the line over a course: its position and direction at any time of the level, calculated from the recorded turns.</summary>
internal sealed class TurnPath
{
    // A leg is the way from one turn to the next. Its length may differ by this many units from the distance that the line runs in its time. A larger
    // difference means that the line jumps sideways on this leg.
    private const float Tolerance = 1;

    // The seconds before and after a turn in which its tap may come.
    private const float TapRoom = 0.25f;

    private readonly TriggerMoment[] corners;

    private TurnPath(PlayerPosition start, AutoPlayController way) => corners =
    [
        new() { time = start.SoundtrackTime, position = start.HeadPosition },
        .. way.TriggerMoments.Where(turn => turn.time > start.SoundtrackTime).OrderBy(static turn => turn.time),
    ];

    /// <summary>Returns the recorded paths with the fewest turns. Detours to diamonds have more turns and are left out.</summary>
    public static TurnPath[] FindAll(LevelBase level)
    {
        if (level.StartPosition.OrNull() is not { } start) return [];
        var ways = World.FindAll<AutoPlayController>().Where(static way => way.TriggerMoments.Count > 1).ToArray();
        var turns = ways.Select(static way => way.TriggerMoments.Count).DefaultIfEmpty().Min();
        return [.. ways.Where(way => way.TriggerMoments.Count == turns).Select(way => new TurnPath(start, way))];
    }

    /// <summary>Returns the index of the last corner that the line has passed; 0 is the start.</summary>
    public int LegAt(float time) => Math.Max(Array.FindLastIndex(corners, corner => corner.time <= time), 0);

    public TriggerMoment CornerOf(int leg) => corners[leg];

    /// <summary>
    /// Returns whether the player can take over the line, because no tap is due. Between turns that follow each other closely, this is true only in the
    /// middle.
    /// </summary>
    public bool IsBetweenTurns(float time)
    {
        var leg = LegAt(time);
        if (leg == corners.Length - 1) return true;
        var (last, next) = (corners[leg].time, corners[leg + 1].time);
        // The subtraction keeps a few frames around the middle between two turns free of taps.
        var room = Math.Min(TapRoom, (next - last) / 2 - 0.03f);
        return time - last >= room && next - time >= room;
    }

    /// <summary>Returns the height of the head at the lower end of a leg.</summary>
    public float LowestOf(int leg) => Math.Min(corners[leg].position.Y, corners[Math.Min(leg + 1, corners.Length - 1)].position.Y);

    /// <summary>
    /// Returns the position of the head at a time of the level, at the height of the last corner. If the line jumps sideways on this leg, the position can
    /// lie before or behind the jump: the one closer to `near` is returned.
    /// </summary>
    public Vector3 PlaceAt(float time, Vector3 near)
    {
        var leg = LegAt(time);
        var heading = HeadingOf(leg);
        var place = corners[leg].position + heading * Hero.SPEED * (time - corners[leg].time);
        if (leg == corners.Length - 1) return place;
        var behindJump = corners[leg + 1].position - heading * Hero.SPEED * (corners[leg + 1].time - time);
        return Apart(place, behindJump) > Tolerance && Apart(behindJump, near) < Apart(place, near) ? behindJump with { Y = place.Y } : place;
    }

    /// <summary>Returns the horizontal direction of a leg, with a length of 1.</summary>
    public Vector3 HeadingOf(int leg)
    {
        // The line turns at the last corner, so its x direction is reversed.
        if (leg == corners.Length - 1) return HeadingOf(leg - 1) * new Vector3(-1, 1, 1);
        var way = (corners[leg + 1].position - corners[leg].position) with { Y = 0 };
        var length = Hero.SPEED * (corners[leg + 1].time - corners[leg].time);
        if (MathF.Abs(way.Length() - length) <= Tolerance) return Vector3.Normalize(way);
        // A sideways jump changes only the x coordinate, so the direction is calculated from the distance along z.
        var depth = Math.Clamp(way.Z / length, -1, 1);
        var isRight = leg > 0 ? HeadingOf(leg - 1).X < 0 : way.X > 0;
        return new(MathF.Sqrt(1 - depth * depth) * (isRight ? 1 : -1), 0, depth);
    }

    private static float Apart(Vector3 one, Vector3 other) => ((one - other) with { Y = 0 }).Length();
}

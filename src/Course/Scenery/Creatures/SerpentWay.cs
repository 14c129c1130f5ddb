namespace Segno.Game;

/// <summary>One appearance of a <see cref="Serpent"/>: a smooth path in local coordinates, and the position of the head at each time.</summary>
[ForLevels]
public sealed class SerpentWay : Component
{
    private const int Parts = 24;

    // Distance in units from the head to the point where the waves reach their full height.
    private const float Neck = 14;

    // Points at equal distances along the path, each with the up direction of the back.
    private readonly List<(Vector3 Place, Vector3 Back)> line = [];
    private readonly List<float> reached = [];

    [Authored] public Vector3[] places = [];

    /// <summary>
    /// Level times in seconds. For each time, <see cref="heads"/> holds the index of the point in <see cref="places"/> that the head reaches; 1.5 lies
    /// between points 1 and 2. The head slows down at each of these times.
    /// </summary>
    [Authored] public float[] times = [];
    [Authored] public float[] heads = [];

    /// <summary>
    /// How far the waves that run through the body rise and sink. <see cref="swellLength"/> is their length, and <see cref="swellTime"/> the duration of one
    /// wave in seconds.
    /// </summary>
    [Authored] public float swell;
    [Authored] public float swellLength = 16;
    [Authored] public float swellTime = 1;

    /// <summary>Pieces below this height in the world are hidden, for example because they are under water.</summary>
    [Authored] public float lowest = float.MinValue;

    /// <summary>Whether the neck twists so that the face is upright, whatever bends the path has.</summary>
    [Authored] public bool isUpright;

    /// <summary>Whether the head keeps its speed between two of its times.</summary>
    [Authored] public bool isEven;

    public bool Covers(float time) => time >= times[0] && time < times[^1];

    /// <summary>Position and rotation of the body at a distance of `behind` units from the head.</summary>
    public (Vector3 Place, Quaternion Rotation) At(float time, float behind)
    {
        if (line.Count == 0) Measure();
        var head = HeadAt(time);
        var (place, back) = Find(head - behind);
        var way = WayAt(head - behind);
        if (isUpright && behind < Neck) back = Vector3.Transform(back, Quaternion.CreateFromAxisAngle(Vector3.Normalize(way), TwistAt(head) * (1 - behind / Neck)));
        if (swell == 0) return (place, Maths.LookRotation(way, back));
        way.Y += Rise(behind - 1) - Rise(behind + 1);
        place.Y += Rise(behind);
        return (place, Maths.LookRotation(way, back));

        float Rise(float behind) =>
            swell * Math.Clamp(behind / Neck, 0, 1) * MathF.Sin(MathF.Tau * (behind / swellLength - (time - times[0]) / swellTime));
    }

    private Vector3 WayAt(float distance) => Find(distance + 1).Place - Find(distance - 1).Place;

    // Returns the angle in radians by which the back would have to turn around the path to point upwards. A vertical path needs no turn.
    private float TwistAt(float distance)
    {
        var way = Vector3.Normalize(WayAt(distance));
        var back = Find(distance).Back;
        var angle = MathF.Atan2(Vector3.Dot(Vector3.Cross(back, Vector3.UnitY), way), Vector3.Dot(back, Vector3.UnitY));
        return angle * Math.Clamp(4 * (1 - MathF.Abs(way.Y)), 0, 1);
    }

    private float HeadAt(float time)
    {
        var next = 1;
        while (next < times.Length - 1 && times[next] <= time) next++;
        var share = Math.Clamp((time - times[next - 1]) / (times[next] - times[next - 1]), 0, 1);
        if (!isEven) share *= share * (3 - 2 * share);
        return float.Lerp(Distance(heads[next - 1]), Distance(heads[next]), share);
    }

    private float Distance(float place)
    {
        var step = Math.Clamp(place * Parts, 0, reached.Count - 1.001f);
        return float.Lerp(reached[(int)step], reached[(int)step + 1], step % 1);
    }

    // Returns the point at a distance along the path. The path continues straight beyond both ends.
    private (Vector3 Place, Vector3 Back) Find(float distance)
    {
        var inside = Math.Clamp(distance, 0, line.Count - 1.001f);
        var (from, to) = (line[(int)inside], line[(int)inside + 1]);
        return (Vector3.Lerp(from.Place, to.Place, distance - (int)inside), Vector3.Lerp(from.Back, to.Back, inside % 1));
    }

    // Fills `line` with a point for each unit of the path. Each point includes the direction of the serpent's back, which points about upwards at the
    // start and follows the bends.
    private void Measure()
    {
        var (before, length, back) = (places[0], 0f, Vector3.UnitY);
        reached.Add(0);
        for (var step = 1; step <= (places.Length - 1) * Parts; step++)
        {
            var place = PlaceAt((float)step / Parts);
            var (way, part) = (Vector3.Normalize(place - before), Vector3.Distance(before, place));
            back = Vector3.Normalize(back - way * Vector3.Dot(back, way));
            while (line.Count <= length + part) line.Add((Vector3.Lerp(before, place, (line.Count - length) / part), back));
            (before, length) = (place, length + part);
            reached.Add(length);
        }
    }

    private Vector3 PlaceAt(float number)
    {
        var i = Math.Min((int)number, places.Length - 2);
        var (share, from, to) = (number - i, places[i], places[i + 1]);
        var (before, behind) = (places[Math.Max(i - 1, 0)], places[Math.Min(i + 2, places.Length - 1)]);
        return (2 * from + share * (to - before) + share * share * (2 * before - 5 * from + 4 * to - behind)
            + share * share * share * (3 * from - before - 3 * to + behind)) / 2;
    }
}

using static Segno.Game.BezierPath;

namespace Segno.Game;

/// <summary>A point of a path, with the segment that leads to the next point.</summary>
[Authored]
[IgnoredMembers("lockPointTime", "customData", "_parent", "bezier", "distance", "distanceFromBeggining", "internalDistance")]
public sealed class PathPoint(BezierPath? parent = null)
{
    private const int Chords = 10;

    [Authored] private CoordinateSpace _pointsSpace;
    [Authored] private Vector3 _p1;
    [Authored] private Vector3 _h1;
    private BezierPath? _parent = parent;

    /// <summary>If set, the point takes the position of this object when <see cref="p1"/> is first read.</summary>
    [Authored] public Transform? p1Transform;

    /// <summary>Time in seconds at which an object on the path reaches the point.</summary>
    [Authored] public float pointTime;

    /// <summary>Distance to the next point along the path, in units.</summary>
    public float distance;
    public float distanceFromBeggining;

    /// <summary>Lengths in units of the ten parts into which the segment is divided.</summary>
    public readonly float[] internalDistance = new float[Chords];

    public Bezier bezier { get; } = new(default, default, default, default);

    public BezierPath? Parent => _parent;

    /// <summary>The coordinate system in which the point is stored. A change does not move the point.</summary>
    public CoordinateSpace PointSpace
    {
        get => _pointsSpace;
        set
        {
            if (value == _pointsSpace) return;
            var place = p1;
            _pointsSpace = value;
            p1 = place;
        }
    }

    /// <summary>Position of the point in the world.</summary>
    public Vector3 p1
    {
        get
        {
            if (p1Transform != null)
            {
                var place = p1Transform.Position;
                p1Transform = null;
                p1 = place;
            }

            return IsKeptInPath ? _parent!.Transform.ToWorld(_p1) : _p1;
        }
        set => _p1 = IsKeptInPath ? _parent!.Transform.ToLocal(value) : value;
    }

    /// <summary>
    /// Offset of the curve's handle from the point, along the world's axes. The path leaves towards the handle and arrives from the opposite side.
    /// </summary>
    public Vector3 h1 { get => _h1; set => _h1 = value; }

    private bool IsKeptInPath => _pointsSpace == CoordinateSpace.Self && _parent != null;

    public void UpdateParent(BezierPath parent) => _parent = parent;

    internal float Measure()
    {
        distance = 0;
        for (var i = 0; i < Chords; i++)
        {
            var from = (float)i / Chords;
            internalDistance[i] = Vector3.Distance(bezier.PointAt(from), bezier.PointAt(from + 1f / Chords));
            distance += internalDistance[i];
        }

        return distance;
    }

    /// <summary>Converts a distance from the start of the segment to the curve's parameter, from 0 to 1.</summary>
    internal float ShareAt(float length)
    {
        var chord = 0;
        for (; chord < Chords - 1 && length > internalDistance[chord]; chord++) length -= internalDistance[chord];
        return (chord + Maths.SafeRatio(length, internalDistance[chord])) / Chords;
    }
}

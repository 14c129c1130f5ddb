using static Segno.Game.BezierPath;

namespace Segno.Game;

/// <summary>A point of a path, with the piece that leads to the next one.</summary>
[Authored]
public sealed class PathPoint(BezierPath? parent = null)
{
    private const int Chords = 10;

    [Authored] private CoordinateSpace _pointsSpace;
    [Authored] private Vector3 _p1;
    [Authored] private Vector3 _h1;
    private BezierPath? _parent = parent;

    /// <summary>Gives the point its place, once.</summary>
    [Authored] public Transform? p1Transform;

    /// <summary>When the path gets here.</summary>
    [Authored] public float pointTime;

    // Settings of a level editor, without effect in a run.
    [Authored] public bool lockPointTime;
    [Authored] public float[] customData = [];

    /// <summary>Up to the next point.</summary>
    public float distance;
    public float distanceFromBeggining;

    /// <summary>Lengths of equal shares of the piece.</summary>
    public readonly float[] internalDistance = new float[Chords];

    public Bezier bezier { get; } = new(default, default, default, default);

    public BezierPath? Parent => _parent;

    /// <summary>Where it is kept; a change leaves it in its place.</summary>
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

    /// <summary>In the world.</summary>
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

    /// <summary>From the point to where the path leaves it, along the world's axes; it arrives from the opposite side.</summary>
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

    /// <summary>Share of the piece that ends after a length of it.</summary>
    internal float ShareAt(float length)
    {
        var chord = 0;
        for (; chord < Chords - 1 && length > internalDistance[chord]; chord++) length -= internalDistance[chord];
        return (chord + Maths.SafeRatio(length, internalDistance[chord])) / Chords;
    }
}

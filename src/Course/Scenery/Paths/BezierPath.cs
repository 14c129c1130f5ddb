namespace Segno.Game;

/// <summary>A curved path through points. It returns positions by time or by distance.</summary>
[ForLevels]
[IgnoredMembers("DrawHiPointsHandles", "lineColor", "color", "_totalDistance")]
public sealed class BezierPath : Component
{
    private float? _totalDistance;

    /// <summary>Not used by the game.</summary>
    public enum PathType { BY_INDEX = 0, BY_DISTANCE = 1, BY_TIME = 2 }

    /// <summary>The coordinate system of the points: the world, or the path's own object.</summary>
    public enum CoordinateSpace { World = 0, Self = 1 }

    [Authored] public CoordinateSpace PointsSpace;

    /// <summary>The points in the order of the path, with ascending times. Call <see cref="CalculatePoints"/> after a change.</summary>
    [Authored]
    public List<PathPoint> points
    {
        get;
        set
        {
            field = value;
            // Each point needs its path to calculate its position in the world.
            foreach (var point in value) point.UpdateParent(this);
        }
    } = [];

    public float TotalDistance
    {
        get
        {
            if (_totalDistance is null) CountPointsDistances();
            return _totalDistance!.Value;
        }
    }

    public void ResetTotalDistance()
    {
        _totalDistance = null;
        CountPointsDistances();
    }

    public void UpdatePointsSpace()
    {
        foreach (var point in points)
        {
            point.UpdateParent(this);
            point.PointSpace = PointsSpace;
        }
    }

    /// <summary>Calculates the curves between the points. Call this after points have moved.</summary>
    public void CalculatePoints()
    {
        for (var i = 0; i < points.Count - 1; i++)
        {
            var (from, to) = (points[i], points[i + 1]);
            from.bezier.p1 = from.p1;
            from.bezier.h1 = from.h1;
            from.bezier.p2 = to.p1;
            from.bezier.h2 = -to.h1;
            from.Measure();
        }

        CountPointsDistances();
    }

    /// <summary>Returns the position on the path at `time`, in seconds. `outResult` receives the index of the last passed point, or 0 if there is none.</summary>
    public Vector3 GetPositionByTime(float time, OptionalOut<int>? outResult = null)
    {
        var last = points.Count - 1;
        var index = 0;
        var t = 0f;
        if (last >= 0 && time > points[last].pointTime)
        {
            (index, t) = (last, 1);
        }
        else
        {
            for (var i = last - 1; i >= 0; i--)
            {
                if (!(points[i].pointTime < time)) continue;
                (index, t) = (i, (time - points[i].pointTime) / (points[i + 1].pointTime - points[i].pointTime));
                break;
            }
        }

        if (outResult is not null) outResult.Result = index;
        return PointAt(index, t);
    }

    /// <summary>
    /// Returns a position on the path. The whole part of <paramref name="t"/> selects the segment, and the fraction selects the position in the
    /// segment.
    /// </summary>
    public Vector3 GetPositionByT(float t)
    {
        if (t >= points.Count - 1) return PointAt(points.Count - 2, 1);
        return t <= 0 ? PointAt(0, 0) : PointAt((int)t, t - (int)t);
    }

    public Vector3 GetPositionByDistance(float dist)
    {
        if (dist <= 0) return PointAt(0, 0);
        var i = 0;
        for (; i < points.Count - 1 && dist > points[i].distance; i++) dist -= points[i].distance;
        return i >= points.Count - 1 ? PointAt(i, 1) : PointAt(i, points[i].ShareAt(dist));
    }

    /// <summary>Returns the start point of the segment at a distance along the path. Null if the path has no points.</summary>
    public PathPoint? GetPathPointByDistance(float dist)
    {
        if (points.Count == 0) return null;
        var i = 0;
        for (; i < points.Count - 2 && dist > points[i].distance; i++) dist -= points[i].distance;
        return points[i];
    }

    public PathPoint? GetNextPathPoint(PathPoint pathPoint)
    {
        var index = points.IndexOf(pathPoint);
        return index >= 0 && index < points.Count - 1 ? points[index + 1] : null;
    }

    /// <summary>Returns the straight distance from the first point to a position, as a share of the path's length. The value can exceed 1.</summary>
    public float GetPercentage(Vector3 pos) => points.Count == 0 ? 0 : Vector3.Distance(points[0].p1, pos) / TotalDistance;

    protected override void Start()
    {
        UpdatePointsSpace();
        CalculatePoints();
    }

    private void CountPointsDistances()
    {
        var total = 0f;
        for (var i = 0; i < points.Count - 1; i++)
        {
            points[i].distanceFromBeggining = total;
            total += points[i].Measure();
        }

        _totalDistance = total;
    }

    // Returns the position at the curve parameter `t` (0 to 1) in the segment `index`.
    private Vector3 PointAt(int index, float t) => points.Count switch
    {
        0 => Vector3.Zero,
        1 => points[0].p1,
        _ => points[Math.Min(index, points.Count - 2)].bezier.PointAt(t),
    };

    /// <summary>An optional second result of a method. Callers that do not need it pass null.</summary>
    public sealed class OptionalOut<T>
    {
        public T? Result { get; set; }
    }
}

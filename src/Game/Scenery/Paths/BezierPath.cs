namespace Segno.Game;

/// <summary>A smooth path through points, each with its time: where is something by now, or after so much of the way?</summary>
[ForLevels]
public sealed class BezierPath : Component
{
    private float? _totalDistance;

    /// <summary>The three ways to ask for a place.</summary>
    public enum PathType { BY_INDEX = 0, BY_DISTANCE = 1, BY_TIME = 2 }

    /// <summary>Where the points are kept: in the world, or seen from the path's own object.</summary>
    public enum CoordinateSpace { World = 0, Self = 1 }

    [Authored] public CoordinateSpace PointsSpace;

    // Settings of a level editor, without effect in a run.
    [Authored] public bool DrawHiPointsHandles = true;
    [Authored] public Color color = new(1, 1, 0);
    [Authored] public Color lineColor = new(1, 0, 0);

    /// <summary>In the order of the path; their times do not fall. After a change <see cref="CalculatePoints"/> is due.</summary>
    [Authored]
    public List<PathPoint> points
    {
        get;
        set
        {
            field = value;
            // Those that are kept in the path say from the first moment where they are.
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

    /// <summary>Builds the pieces between the points anew; they do not follow by themselves.</summary>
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

    /// <summary>The holder gets the number of the piece, or that of the last point when the time has passed it.</summary>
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

    /// <summary>One unit of <paramref name="t"/> for each piece.</summary>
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

    /// <summary>The point before the place; null on an empty path.</summary>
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

    /// <summary>Straight from the first point, not along the path: it can pass 1.</summary>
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

    // A single point has no piece, and behind the last point the last piece ends.
    private Vector3 PointAt(int index, float t) => points.Count switch
    {
        0 => Vector3.Zero,
        1 => points[0].p1,
        _ => points[Math.Min(index, points.Count - 2)].bezier.PointAt(t),
    };

    /// <summary>Takes a second answer from a question.</summary>
    public sealed class OptionalOut<T>
    {
        public T? Result { get; set; }
    }
}

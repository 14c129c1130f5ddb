namespace Segno.Game;

/// <summary>Finds where the camera shows the parts of the path that a player must see: the head of the line and the corners around it.</summary>
public static class RunView
{
    // The number of corners ahead of the line that a player looks at.
    private const int CornersAhead = 4;

    // The number of corners behind the line. The line covers the path between them.
    private const int CornersBehind = 2;

    /// <summary>
    /// Returns the last corners, the head of the line and the next corners, in canvas units from the middle of the window. The head has the index
    /// `head`. Empty without a level or a line.
    /// </summary>
    public static Vector2[] FindPath(RectTransform canvas, out int head)
    {
        head = 0;
        if (LevelsController.INSTANCE.CurrentLevel.OrNull() is not { } level
            || GameCharacter.Instance.OrNull() is not { } line || line.HeroObject == null || Camera.Main is not { } camera)
            return [];
        var corners = World.FindAll<AutoPlayController>().SelectMany(static way => way.TriggerMoments).OrderBy(static corner => corner.time).ToArray();
        var next = Array.FindIndex(corners, corner => corner.time > level.CurrentTime);
        if (next < 0) next = corners.Length;
        head = Math.Min(next, CornersBehind);
        return
        [
            .. corners[(next - head)..next].Select(static corner => corner.position)
                .Append(line.GetPosition)
                .Concat(corners.Skip(next).Take(CornersAhead).Select(static corner => corner.position))
                .Select(place => WorldPositionHelper.WorldToCanvasPosition(canvas, camera, place)),
        ];
    }

    /// <summary>Returns the head of the line, in canvas units from the middle of the window; null without a line.</summary>
    public static Vector2? FindHead(RectTransform canvas) =>
        GameCharacter.Instance.OrNull() is { } line && line.HeroObject != null && Camera.Main is { } camera
            ? WorldPositionHelper.WorldToCanvasPosition(canvas, camera, line.GetPosition) : null;

    /// <summary>Returns the distance from a point to the path, in the units of the path; infinity without a path.</summary>
    public static float DistanceTo(Vector2 point, ReadOnlySpan<Vector2> path)
    {
        var nearest = path is [var only, ..] ? Vector2.Distance(point, only) : float.PositiveInfinity;
        for (var i = 1; i < path.Length; i++)
        {
            var way = path[i] - path[i - 1];
            var share = Math.Clamp(Maths.SafeRatio(Vector2.Dot(point - path[i - 1], way), way.LengthSquared()), 0, 1);
            nearest = Math.Min(nearest, Vector2.Distance(point, path[i - 1] + way * share));
        }

        return nearest;
    }
}

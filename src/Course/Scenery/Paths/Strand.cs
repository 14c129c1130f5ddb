namespace Segno.Game;

/// <summary>
/// A hair that connects its object with a moving point on a path, such as the end of a floor that grows ahead of the line. It lies in the plane of its object,
/// and the camera sees its end in front of that point.
/// </summary>
[UpdateOrder(110)]
[ForLevels]
public sealed class Strand : Component
{
    private const int Pieces = 20;

    private readonly Vector3[] corners = new Vector3[2 * (Pieces + 1)];
    private LevelBase? level;
    private MeshRenderer look = null!;
    private Mesh hair = null!;
    private float time;
    private bool isHidden;

    [Authored] public BezierPath path = null!;

    /// <summary>The time in seconds by which the point on the path is ahead of the line.</summary>
    [Authored] public float ahead;

    /// <summary>The directions in which the hair leaves its object and arrives at the path. Longer vectors bend the hair more.</summary>
    [Authored] public Vector3 leaves;
    [Authored] public Vector3 arrives;

    /// <summary>The width of the hair at its object and at the path.</summary>
    [Authored] public float width = 0.2f;
    [Authored] public float endWidth = 0.2f;

    protected override void Awake()
    {
        level = LevelsController.FocusedOrCurrentLevel;
        look = SceneObject.Get<MeshRenderer>()!;
        // Both sides are visible.
        var sides = new int[12 * Pieces];
        for (var i = 0; i < Pieces; i++)
            new[] { 0, 1, 2, 2, 1, 3, 2, 1, 0, 3, 1, 2 }.Select(corner => 2 * i + corner).ToArray().CopyTo(sides, 12 * i);
        hair = new(corners, sides, new Vector3[corners.Length]);
        look.Mesh = hair;
    }

    protected override void LateUpdate()
    {
        if (!look.IsEnabled || path.OrNull() is null || Camera.Main.OrNull() is not { } camera) return;
        // The level's time is 0 after the finish, where the hair keeps its end.
        if (level.OrNull() is { } song && (song.CurrentTime > 0 || !song.IsRunCompleted)) time = song.CurrentTime;
        var (eye, point) = (Transform.ToLocal(camera.Transform.Position), Transform.ToLocal(path.GetPositionByTime(time + ahead)));
        // The hair is hidden while the point is behind the camera, or the object is far above or below the window.
        var place = camera.Transform.ToLocal(Transform.Position);
        if (eye.Z >= point.Z || MathF.Abs(place.Y) > place.Z) Hide();
        else Bend(Vector3.Lerp(eye, point, eye.Z / (eye.Z - point.Z)));
    }

    private void Hide()
    {
        if (isHidden) return;
        isHidden = true;
        Array.Clear(corners);
        hair.Reshape(corners);
    }

    // Draws the hair as a curve from its object to the point `end`.
    private void Bend(Vector3 end)
    {
        isHidden = false;
        var back = end - arrives;
        var last = default(Vector3);
        for (var i = 0; i <= Pieces; i++)
        {
            var (share, left) = ((float)i / Pieces, 1 - (float)i / Pieces);
            var spot = 3 * left * left * share * leaves + 3 * left * share * share * back + share * share * share * end;
            var way = i == 0 ? leaves : spot - last;
            last = spot;
            var aside = way.LengthSquared() > 0 ? Vector3.Normalize(new(-way.Y, way.X, 0)) * Maths.Lerp(width, endWidth, share) / 2 : default;
            (corners[2 * i], corners[2 * i + 1]) = (spot + aside, spot - aside);
        }

        hair.Reshape(corners);
    }
}

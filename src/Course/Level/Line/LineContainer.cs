namespace Segno.Game;

/// <summary>A straight piece of the line's tail. It grows behind the head until `StopLine`, for example at the next turn.</summary>
public sealed class LineContainer : Component
{
    // The minimum length in world units. The box of a shorter piece stays hidden, because it would only flicker.
    private const float MinLength = 0.1f;
    private static readonly Quaternion BoxRotation = Maths.FromEuler(new(0, 90, 0));

    private Transform? head;
    private Vector3 startPos;
    private bool Started;
    private bool paused;

    /// <summary>The visible box. Its mesh, which the skin sets, extends from z = 0 to z = -1.</summary>
    [Authored] public SceneObject Box = null!;
    [Authored] public SceneObject? Ending;

    /// <summary>The end point of the piece, relative to the head.</summary>
    [Authored] public Vector3 BoxScaleHeadOffset;

    public GameCharacter.DIRECTION StartDirection { get; private set; }
    public float Length { get; private set; }

    private Vector3 HeadPoint => head!.ToWorld(BoxScaleHeadOffset);

    public void StartLine(Transform head, GameCharacter.DIRECTION direction)
    {
        this.head = head;
        StartDirection = direction;
        Started = true;
        startPos = Transform.Position;
        ScaleBox(HeadPoint);
        paused = false;
    }

    public void StopLine()
    {
        if (!Started) return;
        ScaleBox(HeadPoint);
        Started = false;
    }

    public void UpdateLine()
    {
        if (!Started || paused) return;
        var end = HeadPoint;
        startPos = Transform.Position with { Y = end.Y };
        ScaleBox(end);
    }

    public void ScaleBox(Vector3 headPoint)
    {
        Length = Vector3.Distance(startPos, headPoint);
        Box.Transform.LocalScale = new(1, 1, Length);
        var isLongEnough = Length >= MinLength;
        if (Box.IsActive != isLongEnough) Box.IsActive = isLongEnough;
    }

    public void Reset()
    {
        Box.Transform.LocalPosition = Vector3.Zero;
        Box.Transform.LocalScale = Vector3.One;
        Box.Transform.LocalRotation = BoxRotation;
        Transform.LocalScale = Vector3.One;
    }

    public void Pause() => paused = true;

    public void Resume() => paused = false;

    public void Rotate(Quaternion rotation) => Transform.LocalRotation = rotation;
}

namespace Segno.Game;

/// <summary>Rotates a group and the objects in it, starting from random rotations.</summary>
[ForLevels]
public sealed class RotationController : Component
{
    private List<Transform> children = [];

    [Authored] public float ParentSpeed = 5;

    /// <summary>
    /// Rotation speed of the objects in the group, in degrees a second. The group itself rotates at the sum of this speed and `ParentSpeed`.
    /// </summary>
    [Authored] public float ChildSpeed = 5;

    protected override void Start()
    {
        children = SceneObject.FindAll<Transform>();
        foreach (var child in children) child.Rotate(new(Chance.Range(0f, 360f), Chance.Range(0f, 360f), Chance.Range(0f, 360f)));
    }

    protected override void Update()
    {
        Transform.Rotate(new(0, ParentSpeed * Clock.FrameTime, 0));
        var step = new Vector3(0, ChildSpeed * Clock.FrameTime, 0);
        foreach (var child in children)
            if (child != null) child.Rotate(step);
    }
}

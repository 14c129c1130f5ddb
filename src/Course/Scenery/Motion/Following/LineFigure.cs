namespace Segno.Game;

/// <summary>Keeps a flat drawing on the line's head. The drawing faces the camera, and its y axis points to where the line runs.</summary>
[UpdateOrder(100)]
[ForLevels]
public sealed class LineFigure : Component
{
    /// <summary>
    /// The distance of the drawing from the line's head, as a share of the way to the camera. With a share above 0, the ground does not hide the drawing.
    /// </summary>
    [Authored] public float Share;

    protected override void Awake() => SceneObject.GoesAlong = true;

    protected override void LateUpdate()
    {
        if (Camera.Main.OrNull() is not { } camera || GameCharacter.Instance.OrNull() is not { } line) return;
        var (head, eye) = (line.HeroObject.Transform, camera.Transform);
        var (from, to) = (camera.WorldToScreen(head.Position), camera.WorldToScreen(head.Position - head.Right));
        var angle = MathF.Atan2(to.Y - from.Y, to.X - from.X) / Maths.Radians - 90;
        Transform.SetPose(Vector3.Lerp(head.Position, eye.Position, Share), eye.Rotation * Maths.FromEuler(new(0, 0, angle)));
    }
}

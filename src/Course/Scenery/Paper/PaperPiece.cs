namespace Segno.Game;

/// <summary>A piece of a <see cref="PaperLine"/>.</summary>
[ForLevels]
public sealed class PaperPiece : Component
{
    // How far the piece unfolds (0 to 1) for each unit of distance to the target.
    private const float SharePerUnit = 0.5f;

    private Renderer? renderer;

    [Authored] public Quaternion startQuaternion = Quaternion.Identity;
    [Authored] public Quaternion endQuaternion = Quaternion.Identity;

    [SceneCallable] public void ReadStartRot() => startQuaternion = Transform.LocalRotation;

    [SceneCallable] public void ReadEndRot() => endQuaternion = Transform.LocalRotation;

    internal void Hide() => Show(false);

    /// <summary>Shows this piece if the target has passed it. The piece unfolds as the target moves away.</summary>
    internal void Follow(Vector3 target)
    {
        var isPassed = target.Z > Transform.Position.Z;
        Show(isPassed);
        if (!isPassed) return;
        var share = Math.Clamp(Vector3.Distance(target, Transform.Position) * SharePerUnit, 0, 1);
        Transform.LocalScale = new(share);
        Transform.LocalRotation = Maths.Lerp(startQuaternion, endQuaternion, share);
    }

    protected override void Start() => renderer = SceneObject.Find<Renderer>();

    private void Show(bool isShown)
    {
        if (renderer != null) renderer.IsEnabled = isShown;
    }
}

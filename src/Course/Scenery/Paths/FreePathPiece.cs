namespace Segno.Game;

/// <summary>Rotates its object by a fixed angle in each frame.</summary>
[ForLevels]
public sealed class FreePathPiece : Component
{
    private Vector3 rotationStep;

    [Authored] public Vector3 rotVec;
    [Authored] public float Speed;

    protected override void Start() => rotationStep = rotVec * Speed;

    protected override void Update() => Transform.Rotate(rotationStep);
}

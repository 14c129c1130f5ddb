namespace Segno.Game;

/// <summary>Tumbles for ever about an axis of its own.</summary>
[ForLevels]
public sealed class randomRot : Component
{
    private float xAngle;
    private float yAngle;
    private float zAngle;

    /// <summary>Degrees about each axis that it turns at most in a physics step.</summary>
    [Authored] public float rotationSpeed;

    protected override void Start()
    {
        xAngle = Any();
        yAngle = Any();
        zAngle = Any();

        float Any() => Chance.Range(-rotationSpeed, rotationSpeed);
    }

    protected override void PhysicsStep() => Transform.Rotate(new(xAngle, yAngle, zAngle));
}

namespace Segno.Game;

/// <summary>Lets its object tumble endlessly about a random axis.</summary>
[ForLevels]
public sealed class randomRot : Component
{
    private float xAngle;
    private float yAngle;
    private float zAngle;

    /// <summary>Maximum rotation about each axis in a physics step, in degrees.</summary>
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

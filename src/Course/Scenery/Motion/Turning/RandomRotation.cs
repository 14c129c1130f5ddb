namespace Segno.Game;

/// <summary>Rotates its object at a random speed for a while, beginning at its trigger time in the song, and then restores the rotation.</summary>
public sealed class RandomRotation : TimeAnimator
{
    // The initial rotation; null until `Start` has run.
    private Vector3? startEuler;
    private Vector3 rotationSpeed;
    private bool isRotating;

    /// <summary>Duration of a rotation in seconds.</summary>
    [Authored] public float duration;

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        if (startEuler is { } angles) Transform.EulerAngles = angles;
    }

    /// <summary>Rotates the object for `time` seconds. A rotation that is already running can end the new one earlier.</summary>
    public void RotateFor(float time)
    {
        isRotating = true;
        After(time, StopRotating);
    }

    protected override void Start()
    {
        startEuler = Transform.EulerAngles;
        rotationSpeed = new Vector3(0, Chance.Range(0f, 90), Chance.Range(0f, 90)) * Chance.Range(0.5f, 3);
        base.Start();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(false);
        RotateFor(duration);
    }

    protected override void PhysicsStep()
    {
        if (isRotating) Transform.EulerAngles += rotationSpeed * Clock.PhysicsStep;
        else if (startEuler is { } angles) Transform.EulerAngles = angles;
    }

    private void StopRotating() => isRotating = false;
}

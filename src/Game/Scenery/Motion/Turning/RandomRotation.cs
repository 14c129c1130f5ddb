namespace Segno.Game;

/// <summary>Spins for a while at a moment of the song, each thing at a speed of its own, and stands as before afterwards.</summary>
public sealed class RandomRotation : TimeAnimator
{
    // Null until the object first appears.
    private Vector3? startEuler;
    private Vector3 rotationSpeed;
    private bool isRotating;

    /// <summary>Seconds of one spin.</summary>
    [Authored] public float duration;

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        if (startEuler is { } angles) Transform.EulerAngles = angles;
    }

    /// <summary>A spin that goes on already ends when it would have ended.</summary>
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

namespace Segno.Game;

/// <summary>Throws its body when the line passes a trigger. An <see cref="Obstacle"/> on the same object restores the position when a run restarts.</summary>
[ForLevels]
public sealed class RigidAnimation : Component, ITrigerable
{
    private Body? _rigid;
    private bool triggered;

    [Authored] public Vector3 ForceVector;

    /// <summary>If not zero, the velocity is random between <see cref="ForceVector"/> and this vector.</summary>
    [Authored] public Vector3 RandomForceVector;

    public void TriggerMe(Trigger trigger) => TriggerMe();

    [SceneCallable] public void TriggerMe() => triggered = true;

    protected override void PhysicsStep()
    {
        if (!triggered) return;
        triggered = false;
        if (_rigid == null) _rigid = SceneObject.Get<Body>();
        if (_rigid == null) return;
        var speed = ForceVector;
        if (RandomForceVector != Vector3.Zero) speed += (RandomForceVector - ForceVector) * new Vector3(Chance.Value, Chance.Value, Chance.Value);
        (_rigid.IsKinematic, _rigid.Velocity) = (false, speed);
    }
}

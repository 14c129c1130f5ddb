namespace Segno.Game;

/// <summary>Switches the gravity of all bodies below its object on or off.</summary>
[ForLevels]
public sealed class PhysicActivator : Component
{
    [Authored] public bool SetUseGravity;

    [SceneCallable]
    public void ActivatePhysics()
    {
        foreach (var body in SceneObject.FindAll<Body>(includeInactive: true)) body.UsesGravity = SetUseGravity;
    }
}

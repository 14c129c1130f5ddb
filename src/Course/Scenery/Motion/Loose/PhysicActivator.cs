namespace Segno.Game;

/// <summary>Switches gravity on or off for the bodies on its object and on all descendants.</summary>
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

namespace Segno.Game;

/// <summary>Switches gravity on or off for all bodies on its object and below it.</summary>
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

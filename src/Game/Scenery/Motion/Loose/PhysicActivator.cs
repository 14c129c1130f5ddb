namespace Segno.Game;

/// <summary>Lets all bodies below it fall, or float.</summary>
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

namespace Segno.Game;

/// <summary>Tells when its object is switched on and off, and can be turned by a call of the scene.</summary>
[ForLevels]
public sealed class SceneObjectExtended : Component
{
    [Authored] public Signal OnDisabled { get; set; } = new();
    [Authored] public Signal OnEnabled { get; set; } = new();

    /// <summary>Takes the four parts of a quaternion in one text: "0,0,0,1".</summary>
    [SceneCallable]
    public void SetRotation(string args)
    {
        if (NumberList.Read(args, 4) is [var x, var y, var z, var w]) SetRotation(x, y, z, w);
    }

    public void SetRotation(float x, float y, float z, float w) => Transform.Rotation = new(x, y, z, w);

    protected override void OnEnable() => OnEnabled.Raise();

    protected override void OnDisable() => OnDisabled.Raise();
}

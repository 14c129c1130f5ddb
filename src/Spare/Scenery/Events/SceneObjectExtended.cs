namespace Segno.Game;

/// <summary>Reports when its object is enabled and disabled. Scenes can also set the rotation of the object.</summary>
[ForLevels]
public sealed class SceneObjectExtended : Component
{
    [Authored] public Signal OnDisabled { get; set; } = new();
    [Authored] public Signal OnEnabled { get; set; } = new();

    /// <summary>Sets the rotation. `args` holds the four components of a quaternion, such as "0,0,0,1".</summary>
    [SceneCallable]
    public void SetRotation(string args)
    {
        if (NumberList.Read(args, 4) is [var x, var y, var z, var w]) SetRotation(x, y, z, w);
    }

    public void SetRotation(float x, float y, float z, float w) => Transform.Rotation = new(x, y, z, w);

    protected override void OnEnable() => OnEnabled.Raise();

    protected override void OnDisable() => OnDisabled.Raise();
}

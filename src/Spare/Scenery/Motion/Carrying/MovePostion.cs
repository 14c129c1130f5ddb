namespace Segno.Game;

/// <summary>Moves an object to a fixed position on request.</summary>
[ForLevels]
public sealed class MovePostion : Component
{
    [Authored] public Vector3 endPostion;

    /// <summary>The object to move; if null, the object of this component.</summary>
    [Authored] public Transform? Trans;

    /// <summary>Whether the position is local to the parent instead of the world.</summary>
    [Authored] public bool LocalPostion = true;

    [SceneCallable]
    public void Play()
    {
        if (Trans == null) return;
        if (LocalPostion) Trans.LocalPosition = endPostion;
        else Trans.Position = endPostion;
    }

    protected override void Awake()
    {
        if (Trans == null) Trans = Transform;
    }
}

namespace Segno.Game;

/// <summary>Puts something to a fixed place when it is told to.</summary>
[ForLevels]
public sealed class MovePostion : Component
{
    [Authored] public Vector3 endPostion;

    /// <summary>The moved object; its own, unless another is set.</summary>
    [Authored] public Transform? Trans;

    /// <summary>The place is one within the parent, not in the world.</summary>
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

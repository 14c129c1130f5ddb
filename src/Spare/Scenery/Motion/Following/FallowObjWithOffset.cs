namespace Segno.Game;

/// <summary>Follows another object at a fixed offset while following is switched on. Finds this object by its name.</summary>
[ForLevels]
public sealed class FallowObjWithOffset : Component
{
    private const float EaseTime = 0.1f;

    private SceneObject? followed;
    private Vector3 followOffset;
    private bool following;

    /// <summary>Name of the object to follow.</summary>
    [Authored] public string Obj = "";

    /// <summary>Stores the current offset from the followed object. This object then keeps the offset while it follows.</summary>
    [SceneCallable]
    public void CalculateOffset()
    {
        if (followed != null) followOffset = Transform.Position - followed.Transform.Position;
    }

    /// <summary>Starts or stops following. After a start, the object needs 0.1 seconds to reach its position.</summary>
    [SceneCallable]
    public void ToggleFallow(bool on)
    {
        if (!on) following = false;
        if (!on || followed == null) return;
        Tween.Position(this, Transform, followed.Transform.Position + followOffset, EaseTime);
        Run(FollowSoon());
    }

    protected override void Awake() => followed = World.FindObject(Obj);

    protected override void LateUpdate()
    {
        if (following && followed != null) Transform.Position = followed.Transform.Position + followOffset;
    }

    private IEnumerator FollowSoon()
    {
        yield return Wait.Seconds(EaseTime);
        following = true;
    }
}

namespace Segno.Game;

/// <summary>Keeps its place beside a thing that it knows by name, while it is told to.</summary>
[ForLevels]
public sealed class FallowObjWithOffset : Component
{
    private const float EaseTime = 0.1f;

    private SceneObject? followed;
    private Vector3 followOffset;
    private bool following;

    /// <summary>Name of the thing.</summary>
    [Authored] public string Obj = "";

    /// <summary>The place that it has now is the one to keep.</summary>
    [SceneCallable]
    public void CalculateOffset()
    {
        if (followed != null) followOffset = Transform.Position - followed.Transform.Position;
    }

    /// <summary>Takes a moment to get there. Called off within that moment it follows all the same.</summary>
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

namespace Segno.Game;

/// <summary>A flock of bats, which leaves what carries it while it flies.</summary>
[ForLevels]
public sealed class BatsController : Component
{
    private List<BatController> bats = [];
    private SceneObject? homeParent;
    private Vector3 startLocalPos;

    [SceneCallable]
    public void Play()
    {
        SceneObject.SetParent(SceneObject.Root);
        foreach (var bat in bats) bat.Play();
    }

    [SceneCallable]
    public void Stop()
    {
        SceneObject.SetParent(homeParent);
        foreach (var bat in bats) bat.Stop();
    }

    [SceneCallable]
    public void Reset()
    {
        Stop();
        Transform.LocalPosition = startLocalPos;
        foreach (var bat in bats) bat.Reset();
    }

    protected override void Awake() => (homeParent, startLocalPos) = (SceneObject.Parent, Transform.LocalPosition);

    protected override void Start() => bats = SceneObject.FindAll<BatController>();
}

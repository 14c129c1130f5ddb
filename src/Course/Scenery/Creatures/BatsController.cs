namespace Segno.Game;

/// <summary>A swarm of bats. While the swarm flies, its parent is the topmost object of its tree.</summary>
[ForLevels]
public sealed class BatsController : Component
{
    private List<BatController> bats = [];

    // The original parent and position; null until the object is active for the first time.
    private (SceneObject? Parent, Vector3 Position)? home;

    [SceneCallable]
    public void Play()
    {
        SceneObject.SetParent(SceneObject.Root);
        foreach (var bat in bats) bat.Play();
    }

    [SceneCallable]
    public void Stop()
    {
        if (home is { } place) SceneObject.SetParent(place.Parent);
        foreach (var bat in bats) bat.Stop();
    }

    [SceneCallable]
    public void Reset()
    {
        Stop();
        if (home is { } place) Transform.LocalPosition = place.Position;
        foreach (var bat in bats) bat.Reset();
    }

    protected override void Awake() => home = (SceneObject.Parent, Transform.LocalPosition);

    protected override void Start() => bats = SceneObject.FindAll<BatController>();
}

/*
 * Takes the swarm to the scene root for its flight and back under its first parent, and passes
 * each call on to the bats. Start collects them, so an earlier call reaches none.
 */
namespace Segno.Game;

/// <summary>A swarm of bats. While it flies, it is not attached to its original parent.</summary>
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
        // Must come first: startLocalPos is measured from the original parent.
        Stop();
        Transform.LocalPosition = startLocalPos;
        foreach (var bat in bats) bat.Reset();
    }

    protected override void Awake() => (homeParent, startLocalPos) = (SceneObject.Parent, Transform.LocalPosition);

    protected override void Start() => bats = SceneObject.FindAll<BatController>();
}

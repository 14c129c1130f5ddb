namespace Segno.Game;

/// <summary>An authoring tool for levels: marks clicks and touches during a run with cubes at the line's z position.</summary>
[ForLevels]
[IgnoredMembers("audioSource")]
public sealed class BeatDrawer : Component
{
    private SceneObject beatContainer = null!;

    [Authored] public LevelBase level = null!;

    protected override void Start() => beatContainer = new("Beats", level.SceneObject);

    protected override void Update()
    {
        if (!Input.PointerDown || level.LiveHaracter().OrNull() is not { } line) return;
        var beat = new SceneObject("Beat", beatContainer);
        beat.Transform.Position = new(0, 0, line.GetPosition.Z);
        beat.Add<MeshRenderer>(static cube => cube.Mesh = Mesh.Shape("Cube"));
    }
}

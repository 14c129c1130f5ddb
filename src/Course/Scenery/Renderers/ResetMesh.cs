namespace Segno.Game;

/// <summary>Hides its models at the start and at each reset. Another component must show them again.</summary>
[ForLevels]
public sealed class ResetMesh : Component
{
    private List<MeshRenderer> renderers = [];

    protected override void Awake() => Listen(LevelBase.LevelResetedEvent, HideAll);

    protected override void Start()
    {
        renderers = SceneObject.FindAll<MeshRenderer>();
        HideAll(null);
    }

    private void HideAll(LevelBase? level) => renderers.SwitchAll(false);
}

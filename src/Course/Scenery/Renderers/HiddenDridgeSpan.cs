namespace Segno.Game;

/// <summary>A part of the course, such as the span of a bridge, that appears on request.</summary>
[ForLevels]
public sealed class HiddenDridgeSpan : Component
{
    private List<MeshRenderer> meshes = [];

    [SceneCallable] public void EnableMeshes() => meshes.SwitchAll(true);

    protected override void Start() => meshes = SceneObject.FindAll<MeshRenderer>();
}

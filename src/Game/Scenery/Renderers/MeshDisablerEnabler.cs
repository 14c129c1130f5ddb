namespace Segno.Game;

/// <summary>Shows and hides a group of models, whose objects stay on. A reset leaves them as they are.</summary>
public sealed class MeshDisablerEnabler : Component
{
    private List<MeshRenderer> meshRenderers = [];

    [SceneCallable] public void DisableMeshes() => meshRenderers.SwitchAll(false);

    [SceneCallable] public void EnableMeshes() => meshRenderers.SwitchAll(true);

    protected override void Start() => meshRenderers = SceneObject.FindAll<MeshRenderer>(includeInactive: true);
}

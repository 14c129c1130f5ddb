namespace Segno.Game;

/// <summary>Base of components that show and hide a group of models. Their objects stay active. A reset does not change the models.</summary>
[ForLevels]
public abstract class MeshGroup : Component
{
    private List<MeshRenderer> renderers = [];

    /// <summary>Whether the group includes models on objects that are inactive at the start.</summary>
    private protected abstract bool TakesInactive { get; }

    [SceneCallable] public void DisableMeshes() => renderers.SwitchAll(false);

    [SceneCallable] public void EnableMeshes() => renderers.SwitchAll(true);

    protected override void Start() => renderers = SceneObject.FindAll<MeshRenderer>(TakesInactive);
}

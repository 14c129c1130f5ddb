namespace Segno.Game;

/// <summary>Shows and hides a group of models, whose objects stay on. A reset leaves them as they are.</summary>
[ForLevels]
public abstract class MeshGroup : Component
{
    private List<MeshRenderer> renderers = [];

    /// <summary>Also those on objects that are off at the start.</summary>
    private protected abstract bool TakesInactive { get; }

    [SceneCallable] public void DisableMeshes() => renderers.SwitchAll(false);

    [SceneCallable] public void EnableMeshes() => renderers.SwitchAll(true);

    protected override void Start() => renderers = SceneObject.FindAll<MeshRenderer>(TakesInactive);
}

namespace Segno.Game;

/// <summary>
/// Draws the fixed scenery below it as few large meshes instead of many small ones. Nothing there may move or change its material.
/// <see cref="RendererGroup"/> can hide parts of it.
/// </summary>
[ForLevels]
public sealed class StaticObjectsContainer : Component
{
    // Depth of the course that one mesh covers: it is drawn or left out as a whole.
    private const float Stretch = 60;

    protected override void Start()
    {
        var fixedOnes = SceneObject.FindAll<MeshRenderer>().Where(static thing => thing.IsEnabled && !thing.IsStatic && thing.SharedMaterials.Length == 1);
        var toOwn = Transform.WorldToLocal;
        foreach (var group in fixedOnes.GroupBy(static thing => (thing.SharedMaterial, MathF.Floor(thing.Bounds.Center.Z / Stretch))).ToArray())
        {
            var mesh = Mesh.Join([.. group.Select(thing => (thing.Mesh, thing.Transform.LocalToWorld * toOwn))]);
            var joined = SceneObject.Part("Batch", default).Add<MeshRenderer>(batch => (batch.Mesh, batch.SharedMaterial) = (mesh, group.Key.SharedMaterial));
            StaticBatch.Join([.. group], joined);
        }
    }
}

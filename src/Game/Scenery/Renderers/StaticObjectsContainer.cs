namespace Segno.Game;

/// <summary>
/// Draws the fixed scenery below it as few large things instead of many small ones. Nothing there may move, change its material or be switched
/// by itself.
/// </summary>
[ForLevels]
public sealed class StaticObjectsContainer : Component
{
    // So deep a stretch is drawn or left out as a whole.
    private const float Stretch = 60;

    protected override void Start()
    {
        var fixedOnes = SceneObject.FindAll<MeshRenderer>().Where(static thing => thing.IsEnabled && thing.SharedMaterials.Length == 1);
        var toOwn = Transform.WorldToLocal;
        foreach (var group in fixedOnes.GroupBy(static thing => (thing.SharedMaterial, MathF.Floor(thing.Bounds.Center.Z / Stretch))).ToArray())
        {
            var mesh = Mesh.Join([.. group.Select(thing => (thing.Mesh, thing.Transform.LocalToWorld * toOwn))]);
            foreach (var thing in group) (thing.IsStatic, thing.IsEnabled) = (true, false);
            SceneObject.Part("Batch", default).Add<MeshRenderer>(batch => (batch.Mesh, batch.SharedMaterial) = (mesh, group.Key.SharedMaterial));
        }
    }
}

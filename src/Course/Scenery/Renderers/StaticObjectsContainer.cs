namespace Segno.Game;

/// <summary>
/// Draws the static scenery below its object as a few large meshes instead of many small ones. The scenery must not move or change its material.
/// <see cref="RendererGroup"/> can hide parts of the scenery.
/// </summary>
[ForLevels]
public sealed class StaticObjectsContainer : Component
{
    // Objects with the same material become one mesh if they lie in the same stretch of the z axis. This is the length of a stretch in units.
    private const float Stretch = 60;

    protected override void Start()
    {
        var isHidden = IsHiddenFromAbove();
        var fixedOnes = SceneObject.FindAll<MeshRenderer>()
            .Where(thing => (thing.IsEnabled || (isHidden && IsPlain(thing))) && !thing.IsStatic && thing.SharedMaterials.Length == 1);
        var toOwn = Transform.WorldToLocal;
        foreach (var group in fixedOnes.GroupBy(static thing => (thing.SharedMaterial, MathF.Floor(thing.Bounds.Center.Z / Stretch))).ToArray())
        {
            var mesh = Mesh.Join([.. group.Select(thing => (thing.Mesh, thing.Transform.LocalToWorld * toOwn))]);
            var joined = SceneObject.Part("Batch", default).Add<MeshRenderer>(batch => (batch.Mesh, batch.SharedMaterial) = (mesh, group.Key.SharedMaterial));
            StaticBatch.Join([.. group], joined);
        }
    }

    // Returns whether an animation of this object or of one above hides the scenery until it starts.
    private bool IsHiddenFromAbove()
    {
        for (var part = SceneObject; part != null; part = part.Parent)
            if (part.GetAll<TimeAnimator>().Exists(static animator => animator.DisableRendB4Anim)) return true;
        return false;
    }

    // Returns whether no other component belongs to a renderer or to the objects between it and this one. Such a component could move the renderer later.
    private bool IsPlain(MeshRenderer thing)
    {
        for (var part = thing.SceneObject; part != SceneObject && part != null; part = part.Parent)
            if (part.GetAll<Component>().Exists(static component => component is not (MeshRenderer or Engine.Transform))) return false;
        return true;
    }
}

using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// Tells what an eye meets on its way. Scenery gets a body that rays meet and the line does not, but only where somebody looks: bodies for
/// everything would slow down each step.
/// </summary>
internal sealed class LineOfSight(List<MeshRenderer> scenery)
{
    private const string Layer = "SCENERY";

    public RayHit? Cast(Vector3 eye, Vector3 way, float length)
    {
        var layer = Layers.Define(Layer);
        scenery.RemoveAll(renderer =>
        {
            if (!renderer.SceneObject.IsActiveInTree || !renderer.Bounds.IsCrossed(eye, way)) return false;
            renderer.SceneObject.Layer = layer;
            renderer.SceneObject.Add<MeshCollider>(collider => (collider.Mesh, collider.IsTrigger) = (renderer.Mesh, true));
            return true;
        });
        return Physics.Cast(eye, way, length, LayerMask.Of(Layer, "BACKGROUND"), hitTriggers: true);
    }
}

using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// Finds the first object between the camera and a position. Scenery gets colliders for this, but only where a ray needs them, because more
/// colliders would slow down each step.
/// </summary>
internal sealed class LineOfSight(List<MeshRenderer> scenery)
{
    private const string Layer = "SCENERY";
    private const float Step = 0.05f;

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

        // Faded and hidden objects do not block the view. Renderers of static scenery are disabled because another one draws them.
        var (from, left) = (eye, length);
        while (Physics.Cast(from, way, left, LayerMask.Of(Layer, "BACKGROUND"), hitTriggers: true) is { } hit)
        {
            if (hit.Collider.SceneObject.Get<MeshRenderer>() is not { } thing || (thing.IsEnabled || thing.IsStatic) && !HasFaded(thing)) return hit;
            var step = Vector3.Distance(from, hit.Point) + Step;
            (from, left) = (from + Vector3.Normalize(way) * step, left - step);
            if (left <= 0) break;
        }

        return null;
    }

    private static bool HasFaded(MeshRenderer thing) =>
        SceneLook.Head is { } head && Closeness.ShareLeft(thing, Camera.Main!.Transform.Position, head) < 0.5f;
}

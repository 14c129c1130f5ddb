using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// Fades objects near the camera that rise above the line, so that they do not hide the path. Only objects with a simple shape fade.
/// </summary>
internal static class Closeness
{
    // Objects closer to the camera than this, in world units, fade. The distance shrinks along the way from the camera to the line's head.
    private const float FadesWithin = 7;
    private const float GoneWithin = 2.5f;
    private const float End = 0.6f;

    // Objects that rise less than this above the middle of the line's head, in world units, do not fade.
    private const float MinHeight = 1.5f;

    private static readonly float[] Shares = [0, 0.15f, 0.3f, 0.45f];

    /// <summary>Returns the opacity of a mesh: 1 is unchanged, 0 is not drawn. All meshes of an object have the same.</summary>
    public static float ShareLeft(MeshRenderer thing, Vector3 eye, Vector3 head)
    {
        if (thing.FadeGroup is { } group) return thing.GoesAlong ? 1 : group.ShareLeft(eye, head);
        // The group is searched only when its first mesh fades, because most objects never come near the camera.
        var left = ShareOf(thing, eye, head);
        return left < 1 ? FadeGroup.Of(thing).ShareLeft(eye, head) : 1;
    }

    /// <summary>Returns the opacity that a mesh would have if it were an object of its own.</summary>
    public static float ShareOf(MeshRenderer thing, Vector3 eye, Vector3 head)
    {
        var box = thing.Bounds;
        if (box.Center.Y + box.Size.Y / 2 < head.Y + MinHeight || thing.GoesAlong || thing.SharedMaterial.Info.IsTransparent) return 1;
        // Only simple shapes fade. The bounding box of a merged mesh can contain the camera although the mesh itself is far away.
        if (!thing.Mesh.IsShape) return 1;
        var left = 1f;
        foreach (var share in Shares)
        {
            var (place, scale) = (Vector3.Lerp(eye, head, share), 1 - share / End);
            if (Vector3.Distance(Vector3.Clamp(place, box.Min, box.Max), place) >= FadesWithin * scale) continue;
            // The world-aligned box of a rotated object is too large, so the nearest point is found in the object's own space.
            var (own, world) = (thing.Mesh.Bounds, thing.Transform);
            var nearest = world.ToWorld(Vector3.Clamp(world.ToLocal(place), own.Min, own.Max));
            left = Math.Min(left, (Vector3.Distance(nearest, place) / scale - GoneWithin) / (FadesWithin - GoneWithin));
        }

        return Math.Max(left, 0);
    }
}

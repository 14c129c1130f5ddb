using System.Numerics;

namespace Segno.Engine;

/// <summary>Fades high things that come close to the camera, or to the first half of its way to the line's head: they would hide the path.</summary>
internal static class Closeness
{
    // Units from the eye to the nearest side of a thing. The distances shrink towards the head, and are 0 at this share of the way.
    private const float FadesWithin = 7;
    private const float GoneWithin = 2.5f;
    private const float End = 0.6f;

    // What does not rise so far above the middle of the head hides nothing.
    private const float LeastHeight = 1.5f;

    private static readonly float[] Shares = [0, 0.15f, 0.3f, 0.45f];

    /// <summary>From 1 for what is drawn as it is to 0 for what is not drawn.</summary>
    public static float ShareLeft(MeshRenderer thing, Vector3 eye, Vector3 head)
    {
        var box = thing.Bounds;
        if (box.Center.Y + box.Size.Y / 2 < head.Y + LeastHeight || thing.GoesAlong || thing.SharedMaterial.Info.IsTransparent) return 1;
        // Many things in one mesh are around the camera without being near to it.
        if (!thing.Mesh.IsShape) return 1;
        var left = 1f;
        foreach (var share in Shares)
        {
            var (place, scale) = (Vector3.Lerp(eye, head, share), 1 - share / End);
            if (Vector3.Distance(Vector3.Clamp(place, box.Min, box.Max), place) >= FadesWithin * scale) continue;
            // The box along the world's axes is larger than a turned thing.
            var (own, world) = (thing.Mesh.Bounds, thing.Transform);
            var nearest = world.ToWorld(Vector3.Clamp(world.ToLocal(place), own.Min, own.Max));
            left = Math.Min(left, (Vector3.Distance(nearest, place) / scale - GoneWithin) / (FadesWithin - GoneWithin));
        }

        return Math.Max(left, 0);
    }
}

using System.Numerics;

namespace Segno.Engine;

/// <summary>The meshes of one object, such as a figure or a house. Near the camera they fade together, so that no part is left in the air.</summary>
internal sealed class FadeGroup
{
    // Parts that fill more than this in any direction, in world units, count as several objects.
    private const float MaxSize = 16;

    private readonly List<MeshRenderer> parts;
    private (long Frame, Vector3 Eye, Vector3 Head) judged = (-1, default, default);
    private float shareLeft;

    private FadeGroup(List<MeshRenderer> parts) => this.parts = parts;

    /// <summary>
    /// Returns the group of a mesh: all meshes of the largest small object that contains it. Without a <see cref="SceneObject.HasSeparateParts"/> above, the
    /// mesh is alone.
    /// </summary>
    public static FadeGroup Of(MeshRenderer part)
    {
        if (part.FadeGroup is { } known) return known;
        List<MeshRenderer> parts = [part];
        var top = part.SceneObject;
        while (top.Parent is { HasSeparateParts: false } above) top = above;
        if (top.Parent is not null)
            for (var whole = part.SceneObject; whole != top.Parent; whole = whole.Parent!)
            {
                var more = whole.FindAll<MeshRenderer>(includeInactive: true);
                if (!IsSmall(more)) break;
                parts = more;
            }

        var group = new FadeGroup(parts);
        foreach (var member in parts) member.FadeGroup = group;
        return group;
    }

    /// <summary>Returns the opacity of the part that fades most.</summary>
    public float ShareLeft(Vector3 eye, Vector3 head)
    {
        var now = (Clock.FrameCount, eye, head);
        if (judged == now) return shareLeft;
        judged = now;
        shareLeft = 1;
        foreach (var part in parts)
            if (part.Index >= 0) shareLeft = Math.Min(shareLeft, Closeness.ShareOf(part, eye, head));
        return shareLeft;
    }

    private static bool IsSmall(List<MeshRenderer> parts)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var part in parts)
        {
            var (middle, reach) = (part.Bounds.Center, part.Bounds.Size / 2);
            (low, high) = (Vector3.Min(low, middle - reach), Vector3.Max(high, middle + reach));
            var size = high - low;
            if (Math.Max(size.X, Math.Max(size.Y, size.Z)) > MaxSize) return false;
        }

        return true;
    }
}

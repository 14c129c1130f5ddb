using System.Numerics;

namespace Segno.Engine;

/// <summary>The physics world: all active colliders and bodies, and the broad phase that finds neighbours.</summary>
internal static class Space
{
    // The distance, in world units, that a collider can move before the tree must be updated.
    private const float Room = 0.3f;
    private const int Nowhere = -1;

    // The margin, in world units, that keeps a ray from slipping between two adjacent shapes.
    private const float Seam = 1e-4f;

    private static readonly List<Transform> Moved = [];
    private static readonly List<Collider> Found = [];
    private static BoundsTree<Collider> tree = new();
    private static long entries;

    public static List<Body> Bodies { get; } = [];

    /// <summary>How often colliders have changed their <see cref="Collider.Carrier"/> so far.</summary>
    public static long CarrierChanges { get; private set; }

    public static void Add(Collider collider)
    {
        collider.Entry = ++entries;
        Place(collider);
    }

    public static void Remove(Collider collider)
    {
        if (collider.Leaf == Nowhere) return;
        tree.Remove(collider.Leaf);
        collider.Leaf = Nowhere;
        Carry(collider, null);
    }

    public static void Add(Body body)
    {
        Bodies.Add(body);
        foreach (var collider in body.SceneObject.FindAll<Collider>())
            if (collider.Leaf != Nowhere) Place(collider);
    }

    public static void Remove(Body body)
    {
        Bodies.Remove(body);
        while (body.Colliders.Count > 0) Place(body.Colliders[^1]);
    }

    /// <summary>Notes an object whose colliders have moved or changed, so that <see cref="Refresh"/> updates their shapes.</summary>
    public static void NoteMove(Transform transform)
    {
        transform.IsWatched = false;
        Moved.Add(transform);
    }

    /// <summary>Updates the shapes of the active colliders that have moved or changed.</summary>
    public static void Refresh()
    {
        foreach (var transform in Moved)
        {
            var components = transform.SceneObject.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is Collider collider && collider.Leaf != Nowhere) Place(collider);
        }

        Moved.Clear();
    }

    /// <summary>Finds the shapes of all colliders that may touch a box, except those of one body.</summary>
    public static void Find(in Extent near, Body except, List<Part> parts)
    {
        parts.Clear();
        Found.Clear();
        tree.Find(near, Found);
        foreach (var collider in Found)
            if (!ReferenceEquals(collider.Carrier, except)) collider.AddParts(near, parts);
    }

    public static RayHit? Cast(Vector3 origin, Vector3 direction, float length, LayerMask layers, bool hitTriggers, List<Part> parts)
    {
        Refresh();
        Found.Clear();
        tree.Find(origin, direction, length, Found);
        var point = Shape.Point(origin);
        RayHit? nearest = null;
        foreach (var collider in Found)
        {
            if (collider.IsGone || collider.IsTrigger && !hitTriggers || !layers.Has(collider.SceneObject.Layer)) continue;
            parts.Clear();
            collider.AddParts(point.Extent.Stretched(direction * length), parts);
            foreach (var part in parts)
            {
                // Ignores a shape if the ray starts clearly inside it.
                if (!Crossing.Find(point, part.Shape, direction, length, Seam, out var crossing) || crossing.Enter < -10 * Seam) continue;
                length = Math.Max(crossing.Enter, 0);
                nearest = new(collider, origin + direction * length, crossing.Normal, length);
            }
        }

        return nearest;
    }

    public static void Reset()
    {
        // Detaches the colliders of the previous game from the tree. Their objects may still move, and must not change the new tree.
        Found.Clear();
        tree.Find(new(new(float.NegativeInfinity), new(float.PositiveInfinity)), Found);
        foreach (var collider in Found) (collider.Leaf, collider.Transform.IsWatched) = (Nowhere, false);
        tree = new();
        Bodies.Clear();
        Moved.Clear();
    }

    private static void Place(Collider collider)
    {
        collider.Shape = collider.MakeShape();
        collider.Extent = collider.Shape.Extent;
        collider.Transform.IsWatched = true;
        Carry(collider, collider.Body);
        if (collider.Leaf != Nowhere)
        {
            if (tree.ExtentOf(collider.Leaf).Contains(collider.Extent)) return;
            tree.Remove(collider.Leaf);
        }

        collider.Leaf = tree.Add(collider, collider.Extent.Grown(Room));
    }

    private static void Carry(Collider collider, Body? body)
    {
        if (body is { IsRunning: false }) body = null;
        if (ReferenceEquals(collider.Carrier, body)) return;
        if (collider.Carrier is { } last) last.Colliders.Remove(collider);
        collider.Carrier = body;
        CarrierChanges++;
        if (body is not null) body.Colliders.Add(collider);
    }
}

/// <summary>One shape of a collider, in world space: a whole box or ball, or a triangle of a mesh.</summary>
internal readonly struct Part(Collider collider, in Shape shape)
{
    public readonly Collider Collider = collider;
    public readonly Shape Shape = shape;
    public readonly Extent Extent = shape.Extent;
}

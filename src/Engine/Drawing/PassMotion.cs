using System.Numerics;

namespace Segno.Engine;

/// <summary>The movements of the objects and the camera of a render pass since the last frame, for frame interpolation.</summary>
internal sealed class PassMotion
{
    private readonly ReusableBuffer<MovedInstance> instances = new();
    private readonly ReusableBuffer<MovedVertices> vertices = new();
    private readonly ReusableBuffer<PinnedVertex> pins = new();
    private ViewPoint from, to;
    private float share;

    public void Clear()
    {
        instances.Clear();
        vertices.Clear();
        pins.Clear();
        from = default;
        to = default;
        share = 1;
    }

    public void AddCamera(in ViewPoint from, in ViewPoint to) => (this.from, this.to) = (from, to);

    public void Add(int instance, in Matrix4x4 from, in Matrix4x4 to) => instances.Add() = new(instance, to - from);

    public void Add(int first, int count, Vector3 way) => vertices.Add() = new(first, count, way);

    /// <summary>Adds a vertex that does not follow the movement of the camera. `way` is its own movement on the screen.</summary>
    public void Pin(int vertex, Vector3 place, Vector2 way) => pins.Add() = new(vertex, place, way);

    public void Take(PassMotion other)
    {
        from = other.from;
        to = other.to;
        share = other.share;
        other.instances.All.CopyTo(instances.Add(other.instances.Count));
        other.vertices.All.CopyTo(vertices.Add(other.vertices.Count));
        other.pins.All.CopyTo(pins.Add(other.pins.Count));
    }

    /// <summary>
    /// Moves the objects and the camera of the pass to `newShare` of their recorded movements: 0 is the start of a movement, 1 its end.
    /// </summary>
    public void GoTo(float newShare, DrawPass pass)
    {
        var step = newShare - share;
        if (step == 0) return;
        share = newShare;
        foreach (ref readonly var moved in instances.All)
        {
            ref var instance = ref pass.InstancePile[moved.Index];
            instance = instance with { World = instance.World + moved.Change * step };
        }

        foreach (ref readonly var moved in vertices.All)
            foreach (ref var vertex in pass.VertexPile.All.Slice(moved.First, moved.Count))
                vertex = vertex with { Position = vertex.Position + moved.Way * step };

        if (from != to)
        {
            var viewPoint = ViewPoint.Lerp(from, to, share);
            (pass.View, pass.Projection) = (viewPoint.View, viewPoint.Projection);
        }

        if (pins.Count == 0 || !Matrix4x4.Invert(pass.View * pass.Projection, out var toWorld)) return;
        foreach (ref readonly var pin in pins.All)
        {
            var place = Vector4.Transform(new Vector4(pin.Place - new Vector3(pin.Way * (1 - share), 0), 1), toWorld);
            ref var vertex = ref pass.VertexPile[pin.Index];
            vertex = vertex with { Position = new Vector3(place.X, place.Y, place.Z) / place.W };
        }
    }

    private readonly record struct MovedInstance(int Index, Matrix4x4 Change);

    private readonly record struct MovedVertices(int First, int Count, Vector3 Way);

    private readonly record struct PinnedVertex(int Index, Vector3 Place, Vector2 Way);
}

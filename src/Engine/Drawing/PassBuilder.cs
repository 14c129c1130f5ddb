using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// The render queue of a camera. It sorts visible objects and forms few draw calls: first solid objects, roughly from front to back, then transparent
/// ones by their sorting order and from back to front.
/// </summary>
internal sealed class PassBuilder
{
    private readonly ReusableBuffer<Item> items = new();
    private readonly ReusableBuffer<DrawInstance> instances = new();
    private readonly ReusableBuffer<DrawVertex> vertices = new();

    // The transforms at which frame interpolation starts, for moving instances.
    private readonly ReusableBuffer<Matrix4x4> origins = new();
    private readonly ReusableBuffer<Vector3> ways = new();
    private readonly ReusableBuffer<Band.Point> points = new();
    private readonly Dictionary<(int Mesh, int Part, ulong Look), int> groups = [];
    private readonly ReusableBuffer<(float Sum, int Count)> groupEnds = new();
    private ulong[] keys = new ulong[64];
    private int[] order = new int[64];
    private int[] ranks = new int[64];
    private Vector3 eye, forward;

    public DrawPass Pass { get; } = new();

    /// <summary>Materials of drawn meshes and of the camera's effects whose shaders can read the depth texture.</summary>
    public List<Material> DepthReaders { get; } = [];

    /// <summary>
    /// The camera's view in the last frame, for frame interpolation. Without interpolation or after a jump of the camera, this is the present view.
    /// </summary>
    public ViewPoint LastViewPoint { get; private set; }
    public Vector3 Right { get; private set; }
    public Vector3 Up { get; private set; }

    /// <summary>A factor on the opacity of objects that are added from now on, 0 to 1.</summary>
    public float Alpha { get; set; } = 1;

    public void Begin(Camera camera, RenderTexture? target, PixelArea area, bool isWorld)
    {
        var transform = camera.Transform;
        eye = transform.Position;
        forward = transform.Forward;
        Right = transform.Right;
        Up = transform.Up;
        Pass.Clear();
        DepthReaders.Clear();
        Clear();
        var viewPoint = camera.ViewPoint;
        Pass.Target = target;
        Pass.Area = area;
        Pass.View = viewPoint.View;
        Pass.Projection = viewPoint.Projection;
        LastViewPoint = InBetween.IsOn ? camera.Follow(viewPoint) : viewPoint;
        Pass.Motion.AddCamera(LastViewPoint, viewPoint);
        Pass.Look = SceneLook.Present(eye, forward, new(Pass.View, Pass.Projection), isWorld);
        Alpha = 1;
    }

    public void AddMesh(Renderer owner, Mesh mesh, int part, Material material, in Matrix4x4 world, Color tint, Color? mainColor = null)
    {
        if (material.Info.ReadsDepth && !DepthReaders.Contains(material)) DepthReaders.Add(material);
        var color = mainColor is { } main ? Fade(main) : Tint(material, tint);
        instances.Add() = new(owner.GoesAlong ? world with { M14 = 1 } : world, color);
        var isFaded = color.A < 1;
        var isMirrored = Vector3.Dot(Vector3.Cross(new(world.M11, world.M12, world.M13), new(world.M21, world.M22, world.M23)),
            new(world.M31, world.M32, world.M33)) < 0;
        var depth = DepthOf(world.Translation);
        items.Add() = new()
        {
            Mesh = mesh,
            Part = part,
            Material = material,
            Texture = material.Texture,
            First = instances.Count - 1,
            Count = 1,
            Key = isFaded || material.Info.IsTransparent ? KeyOf(owner, depth) : GroupOf(owner, mesh, isMirrored ? ~part : part, material, depth),
            // A faded solid object still writes its depth, so that it hides its own far sides.
            Steps = DrawSteps.TestsDepth | (isFaded || material.Info.IsTransparent ? DrawSteps.Blends : 0)
                | (material.Info.IsTransparent ? 0 : DrawSteps.WritesDepth)
                | (isMirrored ? DrawSteps.Mirrors : 0),
        };
    }

    /// <summary>Sets the previous transform of the mesh that was added last.</summary>
    public void SetPreviousTransform(in Matrix4x4 place)
    {
        if (!InBetween.IsOn) return;
        origins.Add() = place with { M14 = instances[instances.Count - 1].World.M14 };
        items[items.Count - 1].Origin = origins.Count;
    }

    /// <summary>Sets the movement since the last frame for some vertices of the quads that were added last.</summary>
    public void SetQuadMotion(Vector3 way, int first, int count)
    {
        if (!InBetween.IsOn || way == default) return;
        ref var item = ref items[items.Count - 1];
        item.Moves = true;
        ways.All.Slice(item.First + first, count).Fill(way);
    }

    /// <summary>
    /// Returns space for `count` quads of four vertices, which the caller fills before the next call. The caller applies the opacity with <see
    /// cref="Tint"/>.
    /// </summary>
    public Span<DrawVertex> AddQuads(Renderer owner, Texture? texture, Material material, int count, Vector3 middle)
    {
        AddQuadItem(texture, material, count, KeyOf(owner, DepthOf(middle)), DrawSteps.TestsDepth | DrawSteps.Blends);
        return vertices.Add(count * 4);
    }

    /// <summary>Adds the sky. It fills the pixels that no solid object covers.</summary>
    public void AddSky(Material material)
    {
        const float depth = 0.9999f;
        if (!Matrix4x4.Invert(Pass.View * Pass.Projection, out var back)) return;
        AddQuadItem(material.Texture, material, 1, FirstTransparent, DrawSteps.TestsDepth);
        items[items.Count - 1].IsPinned = true;
        var quad = vertices.Add(4);
        for (var i = 0; i < 4; i++)
        {
            var (x, y) = (i >> 1, (i ^ i >> 1) & 1);
            var corner = Vector4.Transform(new Vector4(x * 2 - 1, y * 2 - 1, depth, 1), back);
            quad[i] = new(new Vector3(corner.X, corner.Y, corner.Z) / corner.W, new(x, 1 - y), material.Color);
        }
    }

    /// <summary>Returns space for the points of one strip, valid until the next call.</summary>
    public Span<Band.Point> Points(int count)
    {
        points.Clear();
        return points.Add(count);
    }

    public Color Tint(Material material, Color color) => Fade(color * material.Color);

    public Vector3 TowardsEye(Vector3 point) => Pass.Projection.M34 == 0 ? -forward : eye - point;

    /// <summary>Converts the width of an object at `point` from world units to pixels.</summary>
    public float PixelsOf(float length, Vector3 point)
    {
        var w = DepthOf(point) * Pass.Projection.M34 + Pass.Projection.M44;
        // The scale of a mirrored view is negative, so its sign is dropped.
        return length * MathF.Abs(Pass.Projection.M11) * Pass.Area.Width / 2 / Math.Max(w, 0.01f);
    }

    /// <summary>Appends quads without sorting them: they are drawn in the order of the calls.</summary>
    public void AppendQuads(Texture? texture, Material material, ReadOnlySpan<DrawVertex> quads, DrawSteps steps, PixelArea clip, Vector3 way = default)
    {
        if (way != default) Pass.Motion.Add(Pass.VertexPile.Count, quads.Length, way);
        ExtendBatch(new() { Material = material, Texture = texture, Steps = DrawSteps.Blends | steps, Clip = clip }, Pass.VertexPile.Count, quads.Length);
        var copy = Pass.VertexPile.Add(quads.Length);
        quads.CopyTo(copy);
        if (material.Color == Color.White) return;
        foreach (ref var vertex in copy) vertex = vertex with { Color = vertex.Color * material.Color };
    }

    /// <summary>
    /// Converts a movement since the last frame to a movement on the screen, which runs from -1 to 1 in both directions. Returns zero without frame
    /// interpolation.
    /// </summary>
    public Vector2 WayInPicture(Vector3 point, Vector3 way)
    {
        return InBetween.IsOn ? Place(point, Pass.View * Pass.Projection) - Place(point - way, LastViewPoint.View * LastViewPoint.Projection) : default;

        static Vector2 Place(Vector3 point, in Matrix4x4 toPicture)
        {
            var place = Vector4.Transform(point, toPicture);
            return new Vector2(place.X, place.Y) / place.W;
        }
    }

    /// <summary>Keeps the last `count` vertices from following the camera during frame interpolation. They move only by `way` on the screen.</summary>
    public void Pin(int count, Vector2 way)
    {
        if (!InBetween.IsOn) return;
        var toPicture = Pass.View * Pass.Projection;
        for (var i = Pass.VertexPile.Count - count; i < Pass.VertexPile.Count; i++)
        {
            var place = Vector4.Transform(Pass.VertexPile[i].Position, toPicture);
            Pass.Motion.Pin(i, new Vector3(place.X, place.Y, place.Z) / place.W, way);
        }
    }

    /// <summary>Sorts the collected objects and appends them to the pass.</summary>
    public void Flush(DrawSteps extraSteps = 0, PixelArea clip = default)
    {
        Sort();
        foreach (var index in order.AsSpan(0, items.Count))
        {
            ref var item = ref items[index];
            var batch = new DrawBatch
            {
                Mesh = item.Mesh,
                Part = item.Part,
                Material = item.Material,
                Texture = item.Texture,
                Steps = item.Steps | extraSteps,
                Clip = clip
            };
            if (item.Mesh is null)
            {
                ExtendBatch(batch, Pass.VertexPile.Count, item.Count);
                if (item.Moves) AddMotion(item);
                vertices.All.Slice(item.First, item.Count).CopyTo(Pass.VertexPile.Add(item.Count));
                if (item.IsPinned) Pin(item.Count, default);
            }
            else
            {
                ExtendBatch(batch, Pass.InstancePile.Count, 1);
                if (item.Origin > 0) Pass.Motion.Add(Pass.InstancePile.Count, origins[item.Origin - 1], instances[item.First].World);
                Pass.InstancePile.Add() = instances[item.First];
            }

            extraSteps &= ~DrawSteps.ClearsDepthFirst;
        }

        Clear();
    }

    private Color Fade(Color color) => color with { A = color.A * Alpha };

    private void Clear()
    {
        items.Clear();
        instances.Clear();
        vertices.Clear();
        origins.Clear();
        ways.Clear();
        groups.Clear();
        groupEnds.Clear();
    }

    // The lowest sort key of transparent objects. Their keys contain the sorting order, then the distance from far to near, then the order of
    // creation. The last part keeps objects at equal distances from flickering.
    private const ulong FirstTransparent = 1ul << 63;

    private static ulong KeyOf(Renderer owner, float depth)
    {
        var level = (ulong)Math.Clamp(owner.SortingOrder + 0x8000, 1, 0xFFFF);
        return FirstTransparent | level << 47 | (~(ulong)Bits(depth) & 0x7FFFFFF8) << 16 | (ulong)owner.CreationNumber & 0x7FFFF;
    }

    // Returns a temporary sort key for a solid object: the number of its group, then its depth. `Sort` later replaces the number with the group's
    // rank, from near to far.
    private ulong GroupOf(Renderer owner, Mesh mesh, int part, Material material, float depth)
    {
        var name = (mesh.Number, part, material.Look);
        if (!groups.TryGetValue(name, out var group))
        {
            groups[name] = group = groupEnds.Count;
            groupEnds.Add() = default;
        }

        ref var ends = ref groupEnds[group];
        ends = (ends.Sum + depth + owner.Bounds.Size.Length() / 2, ends.Count + 1);
        return (ulong)group << 32 | Bits(depth);
    }

    private void Sort()
    {
        var count = items.Count;
        if (keys.Length < count) (keys, order) = (new ulong[count * 2], new int[count * 2]);
        if (ranks.Length < groupEnds.Count) ranks = new int[groupEnds.Count * 2];

        // Groups are sorted by the average far end of their members. The ground reaches far and is mostly hidden, so it is drawn late.
        for (var i = 0; i < groupEnds.Count; i++) (keys[i], order[i]) = (Bits(groupEnds[i].Sum / groupEnds[i].Count), i);
        keys.AsSpan(0, groupEnds.Count).Sort(order.AsSpan(0, groupEnds.Count));
        for (var i = 0; i < groupEnds.Count; i++) ranks[order[i]] = i;

        for (var i = 0; i < count; i++)
        {
            var key = items[i].Key;
            keys[i] = key >= FirstTransparent ? key : (ulong)ranks[(int)(key >> 32)] << 32 | key & uint.MaxValue;
            order[i] = i;
        }

        keys.AsSpan(0, count).Sort(order.AsSpan(0, count));
    }

    private void AddQuadItem(Texture? texture, Material material, int count, ulong key, DrawSteps steps)
    {
        items.Add() = new() { Material = material, Texture = texture, First = vertices.Count, Count = count * 4, Key = key, Steps = steps };
        if (InBetween.IsOn) ways.Add(count * 4).Clear();
    }

    // Adds the movements of the vertices. Neighbouring vertices with the same movement share one entry.
    private void AddMotion(in Item item)
    {
        var way = ways.All.Slice(item.First, item.Count);
        for (int first = 0, end; first < way.Length; first = end)
        {
            for (end = first + 1; end < way.Length && way[end] == way[first]; end++) { }
            if (way[first] != default) Pass.Motion.Add(Pass.VertexPile.Count + first, end - first, way[first]);
        }
    }

    private void ExtendBatch(in DrawBatch batch, int first, int count)
    {
        if (Pass.BatchPile.Count > 0)
        {
            ref var last = ref Pass.BatchPile[Pass.BatchPile.Count - 1];
            if (last.Mesh == batch.Mesh && last.Part == batch.Part && last.Texture == batch.Texture && last.Material.Look == batch.Material.Look
                && (last.Steps & ~DrawSteps.ClearsDepthFirst) == batch.Steps && last.Clip == batch.Clip)
            {
                last.Count += count;
                return;
            }
        }

        ref var next = ref Pass.BatchPile.Add();
        next = batch;
        (next.First, next.Count) = (first, count);
    }

    private float DepthOf(Vector3 point) => Vector3.Dot(point - eye, forward);

    // Converts a depth to a number that sorts in the same order; negative depths count as 0.
    private static uint Bits(float depth) => BitConverter.SingleToUInt32Bits(Math.Max(depth, 0));

    private struct Item
    {
        public Mesh? Mesh;
        public int Part;
        public Material Material;
        public Texture? Texture;
        public int First;
        public int Count;
        public ulong Key;
        public DrawSteps Steps;

        /// <summary>The number of the previous transform, counted from 1; 0 for none.</summary>
        public int Origin;
        public bool Moves;
        public bool IsPinned;
    }
}

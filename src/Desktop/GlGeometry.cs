/*
 * Holds the vertex data that OpenGL draws: shared buffers for instances and quads, and separate
 * ones for each mesh. `Upload` has to run before the drawing methods, which read what it stored. A
 * mesh gets its buffers when it is first drawn and keeps them in its `DeviceData`; they are
 * refilled when its version changes. Once such an entry is no longer reachable, its finalizer puts
 * it in a queue, and `DeleteLost` frees the OpenGL objects later.
 */
using System.Buffers;
using System.Collections.Concurrent;
using System.Numerics;
using Segno.Engine;
using Silk.NET.OpenGL;

namespace Segno.Desktop;

/// <summary>Keeps the buffers of the drawn meshes, and those of the instances and quads of the current pass.</summary>
internal sealed unsafe class GlGeometry
{
    /// <summary>
    /// Values 0 to 2 belong to the vertices, so those of the instances use 3 to 7.
    /// </summary>
    private const uint FirstInstanceValue = 3;
    private const int TrianglesPerFlush = 5000;

    private readonly GL gl;
    private readonly bool isSoftware;
    private readonly uint instanceBuffer;
    private readonly uint quadArray;
    private readonly uint quadBuffer;
    private readonly uint quadIndices;
    /// <summary>
    /// A concurrent queue, because finalizers fill it from their own thread, while OpenGL calls
    /// need the thread that draws.
    /// </summary>
    private readonly ConcurrentQueue<Entry> lost = [];
    private int quadsIndexed;
    private int trianglesWaiting;

    /// <param name="gl">The graphics interface.</param>
    /// <param name="isSoftware">Whether the processor draws instead of a graphics card.</param>
    public GlGeometry(GL gl, bool isSoftware)
    {
        (this.gl, this.isSoftware) = (gl, isSoftware);
        instanceBuffer = gl.GenBuffer();
        quadArray = gl.GenVertexArray();
        quadBuffer = gl.GenBuffer();
        quadIndices = gl.GenBuffer();
        gl.BindVertexArray(quadArray);
        // The vertex array remembers its index buffer and the descriptions below, so drawing only
        // has to bind the array.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, quadIndices);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, quadBuffer);
        Describe(0, 3, sizeof(DrawVertex), 0);
        Describe(1, 2, sizeof(DrawVertex), sizeof(Vector3));
        Describe(2, 4, sizeof(DrawVertex), sizeof(Vector3) + sizeof(Vector2));
    }

    public void Upload(ReadOnlySpan<DrawInstance> instances, ReadOnlySpan<DrawVertex> vertices)
    {
        Fill(instanceBuffer, instances);
        Fill(quadBuffer, vertices);
    }

    /// <summary>
    /// `first` and `count` are vertices: 8 of them are 2 quads, 12 indices and 4 triangles. The
    /// indices start at 0, and OpenGL adds `first` to them.
    /// </summary>
    public void DrawQuads(int first, int count)
    {
        gl.BindVertexArray(quadArray);
        IndexQuads(count / 4);
        gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)(count / 4 * 6), DrawElementsType.UnsignedInt, null, first);
        FlushIfMany(count / 2);
    }

    public void DrawMeshes(Mesh mesh, int part, int first, int count)
    {
        var entry = EntryOf(mesh);
        gl.BindVertexArray(entry.Array);
        // This version of OpenGL cannot start drawing at a certain instance, so the buffer is bound with an offset instead.
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instanceBuffer);
        var start = first * sizeof(DrawInstance);
        // These four values are the rows of a matrix. Only the first row passes its fourth number.
        for (var i = 0; i < 4; i++) Describe(FirstInstanceValue + (uint)i, i == 0 ? 4 : 3, sizeof(DrawInstance), start + i * sizeof(Vector4));
        Describe(FirstInstanceValue + 4, 4, sizeof(DrawInstance), start + sizeof(Matrix4x4));
        var (from, length) = mesh.Part(part);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)length, DrawElementsType.UnsignedInt, (void*)(from * sizeof(uint)), (uint)count);
        FlushIfMany(length / 3 * count);
    }

    public void DeleteLost()
    {
        while (lost.TryDequeue(out var entry))
        {
            gl.DeleteVertexArray(entry.Array);
            gl.DeleteBuffer(entry.Vertices);
            gl.DeleteBuffer(entry.Indices);
        }
    }

    // A software renderer fills pixels on other cores, but only after a flush. This thread can prepare the next triangles meanwhile.
    private void FlushIfMany(int triangles)
    {
        trianglesWaiting += triangles;
        if (!isSoftware || trianglesWaiting < TrianglesPerFlush) return;
        trianglesWaiting = 0;
        gl.Flush();
    }

    private Entry EntryOf(Mesh mesh)
    {
        // `DeviceData` can belong to another `GlGeometry`; such an entry is of no use here and is
        // replaced.
        if (mesh.DeviceData is Entry known && ReferenceEquals(known.Owner, this))
        {
            if (known.Version != mesh.Version) Fill(known, mesh, BufferUsageARB.StreamDraw);
            return known;
        }

        var entry = new Entry(this) { Array = gl.GenVertexArray(), Vertices = gl.GenBuffer(), Indices = gl.GenBuffer() };
        mesh.DeviceData = entry;
        Fill(entry, mesh, BufferUsageARB.StaticDraw);
        // `Fill` has left the vertex array and the vertex buffer bound, and `Describe` works on
        // both.
        Describe(0, 3, sizeof(Vertex), 0);
        Describe(1, 3, sizeof(Vertex), sizeof(Vector3));
        Describe(2, 2, sizeof(Vertex), sizeof(Vector3) * 2);
        // A divisor of 1 moves these values on once per instance instead of once per vertex.
        for (var i = 0u; i < 5; i++) gl.VertexAttribDivisor(FirstInstanceValue + i, 1);
        return entry;
    }

    private void Fill(Entry entry, Mesh mesh, BufferUsageARB usage)
    {
        entry.Version = mesh.Version;
        // The rented array can be longer than asked for, so the upload counts the corners and not
        // the length of the array.
        var vertices = ArrayPool<Vertex>.Shared.Rent(mesh.Corners.Length);
        for (var i = 0; i < mesh.Corners.Length; i++) vertices[i] = new(mesh.Corners[i], mesh.Facings[i], mesh.Uv[i]);
        gl.BindVertexArray(entry.Array);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, entry.Indices);
        fixed (int* start = mesh.Indices) gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(mesh.Indices.Length * sizeof(int)), start, usage);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, entry.Vertices);
        fixed (Vertex* start = vertices) gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(mesh.Corners.Length * sizeof(Vertex)), start, usage);
        ArrayPool<Vertex>.Shared.Return(vertices);
    }

    /// <summary>
    /// Needs `quadArray` to be bound, because the index buffer is reached through it. The buffer
    /// grows at least twofold: a first call for 10 quads makes 1,024, and a later one for 1,500
    /// makes 2,048. Quad 1 gets the indices 4, 5, 6 and 4, 6, 7.
    /// </summary>
    private void IndexQuads(int count)
    {
        if (count <= quadsIndexed) return;
        quadsIndexed = Math.Max(count, Math.Max(quadsIndexed * 2, 1024));
        var indices = new uint[quadsIndexed * 6];
        for (var i = 0; i < quadsIndexed; i++)
        {
            var first = (uint)i * 4;
            (indices[i * 6], indices[i * 6 + 1], indices[i * 6 + 2]) = (first, first + 1, first + 2);
            (indices[i * 6 + 3], indices[i * 6 + 4], indices[i * 6 + 5]) = (first, first + 2, first + 3);
        }

        fixed (uint* start = indices)
            gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(indices.Length * sizeof(uint)), start, BufferUsageARB.StaticDraw);
    }

    private void Fill<T>(uint buffer, ReadOnlySpan<T> data) where T : unmanaged
    {
        // An empty span leaves the old contents in the buffer.
        if (data.IsEmpty) return;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        fixed (T* start = data) gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(data.Length * sizeof(T)), start, BufferUsageARB.StreamDraw);
    }

    private void Describe(uint value, int numbers, int stride, int offset)
    {
        gl.EnableVertexAttribArray(value);
        gl.VertexAttribPointer(value, numbers, VertexAttribPointerType.Float, false, (uint)stride, (void*)offset);
    }

    private readonly record struct Vertex(Vector3 Position, Vector3 Normal, Vector2 Uv);

    private sealed class Entry(GlGeometry owner)
    {
        public readonly GlGeometry Owner = owner;
        public uint Array;
        public uint Vertices;
        public uint Indices;
        public int Version;

        /// <summary>
        /// Being in the queue makes the entry reachable again until `DeleteLost` has read the names
        /// from it.
        /// </summary>
        ~Entry() => Owner.lost.Enqueue(this);
    }
}

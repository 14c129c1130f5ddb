using System.Numerics;

namespace Segno.Engine;

/// <summary>The draw commands of a canvas, from back to front: textured quads and renderers. Each command can have a clip area.</summary>
public sealed class DrawList
{
    private readonly ReusableBuffer<Command> commands = new();
    private readonly ReusableBuffer<DrawVertex> vertices = new();
    private readonly Stack<PixelArea?> clips = [];
    private PixelArea? clip;

    internal bool IsEmpty => commands.Count == 0;

    /// <summary>
    /// Appends quads of four vertices each, in order around the quad. Quads that are added one after another with the same material, texture and
    /// clip area become one draw call.
    /// </summary>
    public void AddQuads(Texture? texture, Material? material, ReadOnlySpan<DrawVertex> vertices) => AddQuads(texture, material, vertices, default);

    /// <summary>Appends quads that have moved by `way` since the last frame.</summary>
    internal void AddQuads(Texture? texture, Material? material, ReadOnlySpan<DrawVertex> vertices, Vector3 way)
    {
        if (vertices.Length == 0 || clip is { IsEmpty: true }) return;
        commands.Add() = new() { Texture = texture, Material = material, First = this.vertices.Count, Count = vertices.Length, Way = way, Clip = clip };
        vertices.CopyTo(this.vertices.Add(vertices.Length));
    }

    /// <summary>
    /// Appends a mesh, sprite, text or particle renderer. Renderers added one after another with the same clip area share a depth buffer, which is
    /// cleared before the first one.
    /// </summary>
    public void AddRenderer(Renderer renderer, float alpha = 1)
    {
        if (alpha > 0 && clip is not { IsEmpty: true }) commands.Add() = new() { Renderer = renderer, Alpha = alpha, Clip = clip };
    }

    /// <summary>
    /// Clips all commands until <see cref="PopClip"/> to a rectangle, in pixels from the bottom left. Rectangles that were pushed before still apply.
    /// </summary>
    public void PushClip(Rect screenArea)
    {
        clips.Push(clip);
        int left = (int)MathF.Round(screenArea.X), low = (int)MathF.Round(screenArea.Y);
        var area = new PixelArea(left, low, (int)MathF.Round(screenArea.Right) - left, (int)MathF.Round(screenArea.Top) - low);
        clip = clip is { } outer ? area.And(outer) : area;
    }

    public void PopClip() => clip = clips.Pop();

    /// <summary>Appends the quads of another list with the opacity `alpha`. Omits its renderers, because they may be destroyed.</summary>
    internal void AddFlat(DrawList other, float alpha)
    {
        var outer = clip;
        for (var i = 0; i < other.commands.Count; i++)
        {
            ref var command = ref other.commands[i];
            if (command.Renderer is not null) continue;
            clip = command.Clip is { } area && outer is { } room ? area.And(room) : command.Clip ?? outer;
            var first = vertices.Count;
            AddQuads(command.Texture, command.Material, other.vertices.All.Slice(command.First, command.Count));
            foreach (ref var vertex in vertices.All[first..]) vertex = vertex with { Color = vertex.Color.WithAlpha(vertex.Color.A * alpha) };
        }

        clip = outer;
    }

    public void Clear()
    {
        commands.Clear();
        vertices.Clear();
        clips.Clear();
        clip = null;
    }

    internal void Draw(PassBuilder pass)
    {
        var frustum = new Frustum(pass.Pass.View, pass.Pass.Projection);
        var plain = Material.PlainOf(Shaders.Interface);
        for (var i = 0; i < commands.Count; i++)
        {
            ref var command = ref commands[i];
            var steps = command.Clip is null ? DrawSteps.None : DrawSteps.Clips;
            if (command.Renderer is not { } renderer)
            {
                pass.AppendQuads(command.Texture, command.Material ?? plain,
                    vertices.All.Slice(command.First, command.Count), steps, command.Clip.GetValueOrDefault(), command.Way);
                continue;
            }

            if (renderer.Index >= 0 && frustum.Sees(renderer.Bounds))
            {
                renderer.SeenIn = Clock.FrameCount;
                pass.Alpha = command.Alpha;
                renderer.Draw(pass);
                pass.Alpha = 1;
            }

            var isLast = i + 1 == commands.Count || commands[i + 1].Renderer is null || commands[i + 1].Clip != command.Clip;
            if (isLast) pass.Flush(steps | DrawSteps.ClearsDepthFirst, command.Clip.GetValueOrDefault());
        }
    }

    private struct Command
    {
        public Renderer? Renderer;
        public float Alpha;
        public Texture? Texture;
        public Material? Material;
        public int First;
        public int Count;
        public Vector3 Way;
        public PixelArea? Clip;
    }
}

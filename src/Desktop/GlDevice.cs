/*
 * Turns drawing passes, texture copies and pixel readbacks into OpenGL calls. A pass uploads its
 * data, aims at the window or a texture, clears, fills the uniform block of the scene and then
 * draws its batches; a copy takes the same path with one quad. Aiming has to come before the scene
 * block is filled, because it decides whether the image is flipped and forgets the render state
 * that was set before. Shaders, textures and vertex buffers are kept by helper objects, which this
 * code calls in the right order.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Segno.Engine;
using Silk.NET.OpenGL;

namespace Segno.Desktop;

/// <summary>Draws with OpenGL. Images drawn into a texture are upside down, because the pixels of textures start with the upper row.</summary>
internal sealed unsafe class GlDevice(SdlWindow window, string shaderFolder) : IGraphicsDevice
{
    private readonly GL gl = window.Gl;
    private readonly GlShaders shaders = new(window.Gl, shaderFolder);
    private readonly GlTextures textures = new(window.Gl);
    private readonly GlGeometry geometry = new(window.Gl, window.IsSoftware);
    private readonly uint sceneBuffer = MakeSceneBuffer(window.Gl);
    private readonly Material plain = new(Shaders.Interface, "copy");
    private readonly Material depthOnly = new(Shaders.Depth);
    private RenderTexture? copy;
    private DrawSteps steps;
    /// <summary>
    /// Written by `FillScene` and read by `Use`, so that the shader variant fits the lights in the
    /// uploaded block.
    /// </summary>
    private int lamps;
    private bool isUpsideDown;
    /// <summary>
    /// True if the projection flips one axis, which reverses the winding of triangles. `Aim` resets
    /// it, so it must be set after that.
    /// </summary>
    private bool isMirrored;

    public int Width => window.PixelSize.Width;
    public int Height => window.PixelSize.Height;

    // OpenGL has no standard query for the memory, but two manufacturers have their own.
    public int MemoryMegabytes
    {
        get
        {
            Span<int> kilobytes = stackalloc int[4];
            if (gl.IsExtensionPresent("GL_NVX_gpu_memory_info")) gl.GetInteger((GetPName)0x9047, kilobytes);
            else if (gl.IsExtensionPresent("GL_ATI_meminfo")) gl.GetInteger((GetPName)0x87FC, kilobytes);
            return kilobytes[0] >> 10;
        }
    }

    public void Draw(DrawPass pass)
    {
        if (pass.Area.IsEmpty) return;
        // The depth pass below draws from the same instance buffer, so the upload comes first.
        geometry.Upload(pass.Instances, pass.Vertices);
        if (pass is { Depth: { } depth, ReadsDepth: true }) DrawDepth(pass, depth);
        // A depth texture that the shaders read is not handed over here, because OpenGL leaves the
        // result undefined if a shader reads a texture that is attached to the current
        // framebuffer.
        if (pass.Target is not null) textures.KeepDepth(pass.Target, pass.ReadsDepth ? null : pass.Depth);
        Aim(pass.Target, pass.Area);
        if (pass.ClearsColor || pass.ClearsDepth) Clear(pass);
        // A pass without batches can still clear, so this check comes after the clearing.
        if (pass.Batches.IsEmpty) return;
        // Scales of -1.2 and 1.7 have a negative product: one axis is flipped. If both were
        // negative, the image would only be turned by half a circle, and the winding would stay.
        isMirrored = pass.Projection.M11 * pass.Projection.M22 < 0;
        FillScene(SceneBlock.From(pass, isUpsideDown), pass.Look.PointLightCount);
        if (pass.IsWire) gl.PolygonMode(TriangleFace.FrontAndBack, PolygonMode.Line);
        foreach (ref readonly var batch in pass.Batches) Draw(batch, pass);
        if (pass.IsWire) gl.PolygonMode(TriangleFace.FrontAndBack, PolygonMode.Fill);
    }

    public void Copy(Texture source, RenderTexture? target, PixelArea area, Material? material, bool isBlended)
    {
        if (area.IsEmpty) return;
        Aim(target, area);
        FillScene(SceneBlock.Flat(isUpsideDown), lampsNow: 0);
        var color = material?.Color ?? Color.White;
        // The corners run from -1 to 1 and so cover the viewport, which `Aim` has set to the area.
        // The upper corners have the texture coordinate 0, because textures start with the upper
        // row.
        ReadOnlySpan<DrawVertex> quad =
            [new(new(-1, -1, 0), new(0, 1), color), new(new(-1, 1, 0), new(0, 0), color), new(new(1, 1, 0), new(1, 0), color), new(new(1, -1, 0),
                new(1, 1), color)];
        geometry.Upload([], quad);
        Set(isBlended ? DrawSteps.Blends : DrawSteps.None, isQuads: true);
        if (Use(material ?? plain, source, isQuads: true)) geometry.DrawQuads(0, 4);
    }

    public void Read(RenderTexture? source, Span<byte> pixels)
    {
        if (source is null)
        {
            ReadWindow(Width, Height, pixels);
            return;
        }

        // No rows are swapped here, unlike in `ReadWindow`: the image in a texture is upside down,
        // so the first row that OpenGL returns is the upper one.
        Read(textures.FrameOf(source), source.Width, source.Height, pixels);
        GlTextures.Unmultiply(pixels[..(source.Width * source.Height * 4)]);
    }

    /// <summary>Reads `width` by `height` pixels from the lower left corner of the window.</summary>
    public void ReadWindow(int width, int height, Span<byte> pixels)
    {
        // Some drivers read only one sample of each pixel from the window. Copying the window first combines all samples.
        if (copy is null || copy.Width != width || copy.Height != height) copy = new(width, height);
        var frame = textures.FrameOf(copy);
        // The scissor test would also cut off the blit.
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, frame);
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        Read(frame, width, height, pixels);
        TurnOver(pixels, width * 4, height);
    }

    private void Read(uint frame, int width, int height, Span<byte> pixels)
    {
        // `ReadPixels` gets a bare pointer without a length, so this check is what keeps it inside
        // the span.
        if (pixels.Length < width * height * 4) throw new ArgumentException("The picture has no room in there.", nameof(pixels));
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        // A row has width * 4 bytes, which is a multiple of 4, so this alignment adds no gaps
        // between rows.
        gl.PixelStore(PixelStoreParameter.PackAlignment, 4);
        fixed (byte* start = pixels) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, start);
    }

    private void DrawDepth(DrawPass pass, Texture depth)
    {
        Aim(depth, new(0, 0, depth.Width, depth.Height));
        gl.Disable(EnableCap.ScissorTest);
        // A clear of the depth buffer has no effect while the depth mask is off.
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        isMirrored = pass.Projection.M11 * pass.Projection.M22 < 0;
        FillScene(SceneBlock.From(pass, isUpsideDown), lampsNow: 0);
        foreach (ref readonly var batch in pass.Batches)
        {
            if (batch.Mesh is null || !batch.Steps.HasFlag(DrawSteps.WritesDepth)) continue;
            Set(batch.Steps, isQuads: false);
            if (Use(depthOnly, null, isQuads: false)) geometry.DrawMeshes(batch.Mesh, batch.Part, batch.First, batch.Count);
        }
    }

    private void Aim(Texture? target, PixelArea area)
    {
        textures.DeleteLost();
        geometry.DeleteLost();
        isUpsideDown = target is not null;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target is null ? 0 : textures.FrameFor(target));
        // `area.Y` counts from the lower edge, and the rows of a texture are flipped: with a
        // height of 600, an area at 100 that is 200 high starts at 600 - 100 - 200 = 300.
        var low = isUpsideDown ? target!.Height - area.Y - area.Height : area.Y;
        gl.Viewport(area.X, low, (uint)area.Width, (uint)area.Height);
        // The current OpenGL state is unknown here. An impossible value makes `Set` change everything.
        steps = (DrawSteps)(-1);
        isMirrored = false;
    }

    private void Clear(DrawPass pass)
    {
        // A clear ignores the viewport, so the scissor test keeps it inside the area.
        Limit(pass.Area, pass.Target);
        var color = pass.Background;
        gl.DepthMask(true);
        // Colors are stored multiplied by their alpha, which the blend function in `Set` relies
        // on: a red of 1 with an alpha of 0.5 is cleared to 0.5.
        gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        gl.Clear((pass.ClearsColor ? ClearBufferMask.ColorBufferBit : 0) | (pass.ClearsDepth ? ClearBufferMask.DepthBufferBit : 0));
        gl.Disable(EnableCap.ScissorTest);
    }

    private void Limit(PixelArea area, RenderTexture? target)
    {
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(area.X, target is null ? area.Y : target.Height - area.Y - area.Height, (uint)area.Width, (uint)area.Height);
    }

    private void Draw(in DrawBatch batch, DrawPass pass)
    {
        var isQuads = batch.Mesh is null;
        if (batch.Steps.HasFlag(DrawSteps.Clips))
        {
            var area = batch.Clip.And(pass.Area);
            if (area.IsEmpty) return;
            Limit(area, pass.Target);
        }
        else
        {
            gl.Disable(EnableCap.ScissorTest);
        }

        if (batch.Steps.HasFlag(DrawSteps.ClearsDepthFirst))
        {
            gl.DepthMask(true);
            gl.Clear(ClearBufferMask.DepthBufferBit);
            // The depth mask was changed without `Set`, so `steps` no longer describes the real
            // state.
            steps = (DrawSteps)(-1);
        }

        Set(batch.Steps, isQuads);
        if (!Use(batch.Material, batch.Texture, isQuads)) return;
        if (isQuads) geometry.DrawQuads(batch.First, batch.Count);
        else geometry.DrawMeshes(batch.Mesh!, batch.Part, batch.First, batch.Count);
    }

    private bool Use(Material material, Texture? texture, bool isQuads)
    {
        // `lamps` must come from the `FillScene` call for this drawing. Without a program, the
        // caller skips the drawing and goes on.
        if (shaders.Get(material, isQuads, texture is not null, lamps) is not { } program) return false;
        gl.UseProgram(program.Id);
        program.Fill(material, texture, textures);
        return true;
    }

    private void Set(DrawSteps wanted, bool isQuads)
    {
        // Quads must be visible from both sides.
        Switch(EnableCap.CullFace, !isQuads);
        // Each of the three flips reverses the winding, so two cancel out: a mirrored mesh in a
        // texture gives true ^ false ^ true = false, and clockwise triangles face the front.
        if (!isQuads) gl.FrontFace(wanted.HasFlag(DrawSteps.Mirrors) ^ isMirrored ^ isUpsideDown ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        // Culling and the front face are set before this check, because quads and meshes can have
        // equal steps, and `isMirrored` is not part of them.
        if (wanted == steps) return;
        steps = wanted;
        Switch(EnableCap.Blend, wanted.HasFlag(DrawSteps.Blends));
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        Switch(EnableCap.DepthTest, wanted.HasFlag(DrawSteps.TestsDepth));
        gl.DepthFunc(DepthFunction.Lequal);
        gl.DepthMask(wanted.HasFlag(DrawSteps.WritesDepth));
    }

    private void Switch(EnableCap what, bool on)
    {
        if (on) gl.Enable(what);
        else gl.Disable(what);
    }

    private void FillScene(in SceneBlock scene, int lampsNow)
    {
        lamps = lampsNow;
        gl.BindBuffer(BufferTargetARB.UniformBuffer, sceneBuffer);
        fixed (SceneBlock* start = &scene) gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(SceneBlock), start, BufferUsageARB.StreamDraw);
    }

    private static uint MakeSceneBuffer(GL gl)
    {
        var buffer = gl.GenBuffer();
        // The binding point keeps referring to this buffer when `FillScene` replaces its contents,
        // so binding it once is enough.
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, GlShaders.SceneBinding, buffer);
        return buffer;
    }

    private static void TurnOver(Span<byte> pixels, int rowLength, int rows)
    {
        var spare = new byte[rowLength];
        for (var row = 0; row < rows / 2; row++)
        {
            var high = pixels.Slice(row * rowLength, rowLength);
            var low = pixels.Slice((rows - 1 - row) * rowLength, rowLength);
            high.CopyTo(spare);
            low.CopyTo(high);
            spare.CopyTo(low);
        }

        // Byte 3 of each pixel is its alpha. The picture of the window is made opaque.
        for (var i = 3; i < rowLength * rows; i += 4) pixels[i] = 255;
    }

    /// <summary>The data of the uniform block "Scene" in the shaders. Both layouts must match byte for byte.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct SceneBlock
    {
        public Matrix4x4 ViewProjection;
        /// <summary>
        /// Some fourth numbers carry extra values: the foot height in `Eye`, the flip sign in
        /// `FogRange` and the shadow strength in `LightWay`.
        /// </summary>
        public Vector4 Eye, Forward, FogColor, FogRange, Ambient, LightWay, LightColor;
        public Four PointPlaces, PointColors;
        public Vector4 Growth, Head, Stage;

        // A height below every object. It is used in scenes without a ground, so that no object is darker near the ground.
        private const float NoFoot = -1e6f;

        // The time for shaders in seconds. It starts again at 0 every 1,000 seconds, because large numbers would be inexact.
        private static float Time => (float)(Clock.Time % 1000);

        public static SceneBlock From(DrawPass pass, bool isUpsideDown)
        {
            var look = pass.Look;
            // The view matrix contains no scale, so the columns of its rotation are the axes of the camera.
            var view = pass.View;
            var forward = new Vector3(view.M13, view.M23, view.M33);
            // Undoes the translation of the view: it is multiplied by the transposed rotation and
            // negated. Without a rotation, a last row of (0, -2, 5) gives the eye (0, 2, -5).
            var eye = -new Vector3(
                view.M41 * view.M11 + view.M42 * view.M12 + view.M43 * view.M13,
                view.M41 * view.M21 + view.M42 * view.M22 + view.M43 * view.M23,
                view.M41 * view.M31 + view.M42 * view.M32 + view.M43 * view.M33);
            // With fog from 10 to 50, this is 40, and `FogRange` starts with 1.25 and 0.025. 1.25
            // - 0.025 * distance is 1 at the start and 0 at the end; without fog, (1, 0) gives 1
            // at any distance.
            var fogDepth = look.FogEnd - look.FogStart;
            var block = new SceneBlock
            {
                ViewProjection = pass.View * pass.Projection * ToClip(isUpsideDown),
                Eye = new(eye, look.Ground is null ? NoFoot : look.Foot),
                Forward = new(forward, 0),
                FogColor = look.FogColor.ToVector(),
                FogRange = (look.HasFog ? new(look.FogEnd / fogDepth, 1 / fogDepth, 0, 0) : Vector4.UnitX) with { Z = Time, W = isUpsideDown ? -1 : 1 },
                Ambient = look.Ambient.ToVector(),
                LightWay = new(-look.LightDirection, look.ShadowStrength),
                LightColor = look.LightColor.ToVector(),
                Growth = look.Ground is { } ground ? Above(ground) : Vector4.UnitW,
            };
            if (look.Head is { } head)
            {
                // The horizontal direction in which the camera looks. The upward axis is added, so that this also works if the camera looks straight
                // down.
                var into = Vector3.Normalize((forward + new Vector3(view.M12, view.M22, view.M32)) with { Y = 0 });
                (block.Head, block.Stage) = (new(head, into.Z < 0 ? -1 : 1), new(into.X, into.Z, look.Recess, look.PathLift));
            }

            // Shaders can read unused entries, too, so these must have a range above 0.
            for (var i = look.PointLightCount; i < DrawLook.MaxPointLights; i++) block.PointPlaces[i] = Vector4.UnitW;
            for (var i = 0; i < look.PointLightCount; i++)
            {
                // The fourth number is the range, raised to at least 0.01. `PointLightCount` must
                // not be above `MaxPointLights`, or the index is out of range.
                block.PointPlaces[i] = new(look.Points[i].Position, Math.Max(look.Points[i].Range, 0.01f));
                block.PointColors[i] = look.Points[i].Color.ToVector();
            }

            return block;
        }

        /// <summary>Returns the data for quads in screen coordinates, which run from -1 to 1.</summary>
        public static SceneBlock Flat(bool isUpsideDown) =>
            new() { ViewProjection = ToClip(isUpsideDown), FogRange = new(1, 0, Time, isUpsideDown ? -1 : 1), Forward = Vector4.UnitZ };

        private static Vector4 Above(float ground) =>
            new(ground, SceneLook.WholeWithin, 1 / (SceneLook.FlatBeyond - SceneLook.WholeWithin), 1 / SceneLook.FootHeight);

        // Converts the engine's depth range, 0 to 1, to that of OpenGL, -1 to 1. Also flips the image if `isUpsideDown` is true.
        private static Matrix4x4 ToClip(bool isUpsideDown) => new(1, 0, 0, 0, 0, isUpsideDown ? -1 : 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

        /// <summary>
        /// Places the vectors directly in the block. A normal array would be a reference, and its
        /// contents would not be copied to OpenGL.
        /// </summary>
        [InlineArray(DrawLook.MaxPointLights)]
        public struct Four
        {
            private Vector4 first;
        }
    }
}

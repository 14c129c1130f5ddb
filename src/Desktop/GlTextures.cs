using System.Buffers;
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Segno.Engine;
using Silk.NET.OpenGL;

namespace Segno.Desktop;

/// <summary>
/// Keeps the textures on the graphics card up to date. Colours are multiplied by their alpha there, so that transparent edges do not become dark when
/// textures are blended or shrunk.
/// </summary>
internal sealed unsafe class GlTextures(GL gl)
{
    // Textures that the garbage collector has freed. They must be deleted on the window's thread.
    private readonly ConcurrentQueue<Entry> lost = [];
    private Texture? white;

    /// <summary>Binds a texture to a texture unit, or a white texture if it is null.</summary>
    public void Bind(Texture? texture, int unit, bool isRepeating)
    {
        texture ??= white ??= new Texture(1, 1, [255, 255, 255, 255]);
        var entry = EntryOf(texture);
        Resolve(texture, entry);
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, entry.Id);
        if (!texture.IsDrawn && texture.TakeChange() is { IsEmpty: false } area) Upload(texture, area);
        isRepeating |= texture.IsRepeating;
        if (entry.IsRepeating == isRepeating && entry.IsSmooth == texture.IsSmooth) return;
        (entry.IsRepeating, entry.IsSmooth) = (isRepeating, texture.IsSmooth);
        var wrap = (int)(isRepeating ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, wrap);
        Set(TextureParameterName.TextureMagFilter, (int)(texture.IsSmooth ? TextureMagFilter.Linear : TextureMagFilter.Nearest));
        Set(TextureParameterName.TextureMinFilter,
            (int)(!texture.IsSmooth ? TextureMinFilter.Nearest : texture.IsShrunk ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.Linear));
    }

    /// <summary>Returns the framebuffer for drawing into the texture.</summary>
    public uint FrameFor(Texture texture)
    {
        var entry = EntryOf(texture);
        entry.HasNewSamples = entry.SampledFrame != 0;
        return entry.HasNewSamples ? entry.SampledFrame : entry.Frame;
    }

    /// <summary>Returns the framebuffer for reading or replacing the pixels of the texture.</summary>
    public uint FrameOf(Texture texture)
    {
        var entry = EntryOf(texture);
        Resolve(texture, entry);
        return entry.Frame;
    }

    /// <summary>Makes `depth` receive the depth of everything that is drawn into `texture`. If `depth` is null, the depth cannot be read later.</summary>
    public void KeepDepth(Texture texture, Texture? depth)
    {
        var entry = EntryOf(texture);
        if (ReferenceEquals(entry.KeptDepth, depth) && (depth is not null || entry.Depth != 0)) return;
        entry.KeptDepth = depth;
        var id = depth is null ? 0 : EntryOf(depth).Id;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, entry.SampledFrame != 0 ? entry.SampledFrame : entry.Frame);
        if (depth is not null)
        {
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, id, 0);
            return;
        }

        if (entry.Depth == 0)
        {
            entry.Depth = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, entry.Depth);
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, entry.Samples, InternalFormat.DepthComponent24, (uint)texture.Width,
                (uint)texture.Height);
        }

        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, RenderbufferTarget.Renderbuffer, entry.Depth);
    }

    public void DeleteLost()
    {
        while (lost.TryDequeue(out var entry))
        {
            gl.DeleteTexture(entry.Id);
            if (entry.Frame == 0) continue;
            gl.DeleteFramebuffer(entry.Frame);
            gl.DeleteFramebuffer(entry.SampledFrame);
            gl.DeleteRenderbuffer(entry.SampledColors);
            gl.DeleteRenderbuffer(entry.Depth);
        }
    }

    /// <summary>Divides the colours by their alpha, because <see cref="Texture"/> stores them in this form.</summary>
    public static void Unmultiply(Span<byte> pixels)
    {
        for (var i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            if (alpha is 0 or 255) continue;
            for (var j = i; j < i + 3; j++) pixels[j] = (byte)Math.Min((pixels[j] * 255 + alpha / 2) / alpha, 255);
        }
    }

    private Entry EntryOf(Texture texture)
    {
        if (texture.DeviceData is Entry known && ReferenceEquals(known.Owner, this)) return known;
        var entry = new Entry(this) { Id = gl.GenTexture() };
        texture.DeviceData = entry;
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, entry.Id);
        if (texture.IsDepth) return AddDepthFrame(entry, texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width,
            (uint)texture.Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        if (!texture.IsDrawn)
        {
            // The texture may have been uploaded for another window before, so all its pixels must be uploaded again.
            texture.MarkChanged();
            return entry;
        }

        entry.Frame = gl.GenFramebuffer();
        gl.GetInteger(GetPName.DrawFramebufferBinding, out var before);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, entry.Frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, entry.Id, 0);
        gl.Disable(EnableCap.ScissorTest);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        if (texture is RenderTexture { Samples: > 1 and var samples }) AddSamples(entry, texture, samples);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)before);
        return entry;
    }

    // Adds a second framebuffer, which has several samples for each pixel. `Resolve` copies their average into the texture.
    private void AddSamples(Entry entry, Texture texture, int samples)
    {
        gl.GetInteger(GLEnum.MaxSamples, out var most);
        entry.Samples = (uint)Math.Min(samples, most);
        entry.SampledColors = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, entry.SampledColors);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, entry.Samples, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height);
        entry.SampledFrame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, entry.SampledFrame);
        gl.FramebufferRenderbuffer(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, RenderbufferTarget.Renderbuffer, entry.SampledColors);
    }

    private void Resolve(Texture texture, Entry entry)
    {
        if (!entry.HasNewSamples) return;
        entry.HasNewSamples = false;
        gl.GetInteger(GetPName.DrawFramebufferBinding, out var before);
        var isLimited = gl.IsEnabled(EnableCap.ScissorTest);
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, entry.SampledFrame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, entry.Frame);
        gl.BlitFramebuffer(
            0, 0, texture.Width, texture.Height, 0, 0, texture.Width, texture.Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)before);
        if (isLimited) gl.Enable(EnableCap.ScissorTest);
    }

    private Entry AddDepthFrame(Entry entry, Texture texture)
    {
        gl.TexImage2D(
            TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)texture.Width,
            (uint)texture.Height, 0, PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
        entry.Frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, entry.Frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, entry.Id, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        return entry;
    }

    private void Upload(Texture texture, PixelArea area)
    {
        if (texture.IsShrunk) area = new(0, 0, texture.Width, texture.Height);
        var length = area.Width * area.Height * 4;
        var buffer = ArrayPool<byte>.Shared.Rent(length);
        for (var row = 0; row < area.Height; row++)
        {
            var from = texture.Pixels.Slice(((area.Y + row) * texture.Width + area.X) * 4, area.Width * 4);
            Multiply(MemoryMarshal.Cast<byte, uint>(from), MemoryMarshal.Cast<byte, uint>(buffer.AsSpan(row * area.Width * 4, from.Length)));
        }

        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
        fixed (byte* start = buffer)
            gl.TexSubImage2D(TextureTarget.Texture2D, 0, area.X, area.Y, (uint)area.Width, (uint)area.Height, PixelFormat.Rgba, PixelType.UnsignedByte, start);
        if (texture.IsShrunk) UploadSmallerOnes(MemoryMarshal.Cast<byte, uint>(buffer.AsSpan()), area.Width, area.Height);
        ArrayPool<byte>.Shared.Return(buffer);
    }

    // Creates the smaller copies of the texture (mipmaps). The driver could do this as well, but is slow without a graphics card.
    private void UploadSmallerOnes(Span<uint> pixels, int width, int height)
    {
        for (var level = 1; width > 1 || height > 1; level++)
        {
            var (right, below) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
            var (newWidth, newHeight) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
            var to = 0;
            for (var y = 0; y < newHeight; y++)
            {
                var from = y * 2 * width;
                for (var x = 0; x < newWidth; x++, from += 2)
                    pixels[to++] = Mean(pixels[from], pixels[from + right], pixels[from + below], pixels[from + right + below]);
            }

            (width, height) = (newWidth, newHeight);
            fixed (uint* start = pixels)
                gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width,
                    (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, start);
        }
    }

    // Returns the average of four pixels. `even` and `odd` each hold the sums for two of the four colour channels.
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint bytes = 0x00FF00FF;
        const uint half = 0x00020002;
        var even = (a & bytes) + (b & bytes) + (c & bytes) + (d & bytes) + half;
        var odd = (a >> 8 & bytes) + (b >> 8 & bytes) + (c >> 8 & bytes) + (d >> 8 & bytes) + half;
        return even >> 2 & bytes | (odd >> 2 & bytes) << 8;
    }

    // Multiplies the colours by their alpha, red and blue at once, because their bytes do not touch. The shifts divide by 255 and round.
    private static void Multiply(ReadOnlySpan<uint> from, Span<uint> to)
    {
        for (var i = 0; i < from.Length; i++)
        {
            var (pixel, alpha) = (from[i], from[i] >> 24);
            if (alpha == 255) to[i] = pixel;
            else to[i] = alpha == 0 ? 0 : Share(pixel & 0x00FF00FF, alpha) | Share(pixel >> 8 & 0xFF, alpha) << 8 | alpha << 24;
        }

        static uint Share(uint colors, uint alpha)
        {
            var product = colors * alpha + 0x00800080;
            return product + (product >> 8 & 0x00FF00FF) >> 8 & 0x00FF00FF;
        }
    }

    private void Set(TextureParameterName name, int value) => gl.TexParameter(TextureTarget.Texture2D, name, value);

    private sealed class Entry(GlTextures owner) : IDisposable
    {
        public readonly GlTextures Owner = owner;
        public uint Id;
        public uint Frame;
        public uint Depth;
        public Texture? KeptDepth;

        // A framebuffer with several samples for each pixel, and its colours; 0 if the texture has only one sample.
        public uint SampledFrame;
        public uint SampledColors;
        public uint Samples;
        public bool HasNewSamples;

        // Null until it is set for the first time.
        public bool? IsRepeating;
        public bool? IsSmooth;

        public void Dispose()
        {
            GC.SuppressFinalize(this);
            Owner.lost.Enqueue(this);
        }

        ~Entry() => Owner.lost.Enqueue(this);
    }
}

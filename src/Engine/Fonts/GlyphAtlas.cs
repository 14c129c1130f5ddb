using System.Runtime.InteropServices;
using SkiaSharp;

namespace Segno.Engine;

/// <summary>Draws glyphs into shared textures, separately for each font size and sub-pixel position.</summary>
internal static class GlyphAtlas
{
    /// <summary>The number of sub-pixel positions for which a glyph is drawn. Enlarged glyphs have only one.</summary>
    public const int Steps = 4;

    // The largest font size in pixels that is drawn.
    private const float MaxSize = 240;

    private const int PageSize = 1024;
    private const int MaxPages = 8;

    // While there are more pages than this, new glyphs are drawn small, so that thousands of sizes neither fill the memory nor take seconds.
    private const int MaxSharpPages = 16;
    private const float SmallSize = 24;
    private const int Margin = 1;

    private static readonly Dictionary<GlyphKey, Glyph> Glyphs = [];
    private static readonly List<Texture> Pages = [];
    private static Task<Texture>? nextPage;
    private static byte[] drawing = [];
    private static int left, low, rowHeight;

    /// <summary>The number of times that the atlas was emptied. Glyphs from an earlier version must be requested again.</summary>
    public static int Version { get; private set; }

    /// <summary>Returns the font size in pixels at which a glyph is drawn. Larger text uses enlarged glyphs.</summary>
    public static float DrawnSize(float pixels) => Math.Min(pixels, Pages.Count > MaxSharpPages ? SmallSize : MaxSize);

    public static Glyph Get(FontFace face, ushort glyph, float pixels, int step)
    {
        var key = new GlyphKey(face, glyph, pixels, step);
        if (!Glyphs.TryGetValue(key, out var drawn)) Glyphs[key] = drawn = Draw(key);
        return drawn;
    }

    /// <summary>
    /// Empties the atlas when many sizes have filled it. Call this before a frame's texts are laid out, because their quads refer to its textures.
    /// </summary>
    public static void Trim()
    {
        if (Pages.Count > MaxPages) Reset();
    }

    public static void Reset()
    {
        Version++;
        Glyphs.Clear();
        Pages.Clear();
        left = low = rowHeight = 0;
    }

    private static unsafe Glyph Draw(GlyphKey key)
    {
        using var outline = key.Face.Outline(key.Id, key.Pixels);
        if (outline is null) return default;
        var shift = (float)key.Step / Steps;
        var bounds = outline.TightBounds;
        var (x, y) = ((int)MathF.Floor(bounds.Left + shift) - Margin, (int)MathF.Floor(bounds.Top) - Margin);
        var (width, height) = ((int)MathF.Ceiling(bounds.Right + shift) + Margin - x, (int)MathF.Ceiling(bounds.Bottom) + Margin - y);
        if (width > PageSize || height > PageSize) return default;

        if (drawing.Length < width * height) drawing = new byte[width * height];
        Array.Clear(drawing);
        fixed (byte* start = drawing)
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul), (nint)start, width);
            using var paint = new SKPaint { IsAntialias = true };
            surface.Canvas.Translate(shift - x, -y);
            surface.Canvas.DrawPath(outline, paint);
            surface.Flush();
        }

        var (page, pageX, pageY) = FindRoom(width, height);
        var pixels = page.Pixels;
        for (var row = 0; row < height; row++)
            for (var column = 0; column < width; column++)
                pixels[((pageY + row) * PageSize + pageX + column) * 4 + 3] = drawing[row * width + column];
        page.MarkChanged(pageX, pageY, width, height);
        return new(page, new((float)pageX / PageSize, (float)pageY / PageSize, (float)width / PageSize, (float)height / PageSize),
            new(x, -y - height, width, height));
    }

    private static (Texture Page, int X, int Y) FindRoom(int width, int height)
    {
        if (left + width > PageSize)
        {
            left = 0;
            low += rowHeight;
            rowHeight = 0;
        }

        if (Pages.Count == 0 || low + height > PageSize)
        {
            var page = nextPage?.Result ?? MakePage();
            page.Name = $"Glyphs {Pages.Count + 1}";
            Pages.Add(page);
            // Another thread makes the next page in advance, because allocating its memory can take too long for a frame.
            nextPage = Task.Run(MakePage);
            left = low = rowHeight = 0;
        }

        var place = (Pages[^1], left, low);
        left += width;
        rowHeight = Math.Max(rowHeight, height);
        return place;
    }

    private static Texture MakePage()
    {
        var page = new Texture(PageSize, PageSize);
        // All pixels are white, and only their alpha differs, so that the edges of glyphs do not mix with another colour.
        MemoryMarshal.Cast<byte, uint>(page.Pixels).Fill(0x00FFFFFF);
        return page;
    }

    private readonly record struct GlyphKey(FontFace Face, ushort Id, float Pixels, int Step);
}

/// <summary>A drawn glyph.</summary>
/// <param name="Page">The texture; null if the glyph is empty or larger than a texture.</param>
/// <param name="Area">The part of the texture, 0 to 1, from its upper left corner.</param>
/// <param name="Place">The rectangle in pixels, relative to the pen position, with y pointing up.</param>
internal readonly record struct Glyph(Texture? Page, Rect Area, Rect Place);

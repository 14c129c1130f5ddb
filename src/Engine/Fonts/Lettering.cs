using System.Numerics;

namespace Segno.Engine;

/// <summary>Converts a text to textured quads, for interface and world texts. The quads are rebuilt only after a change.</summary>
internal sealed class Lettering
{
    private readonly TextLayout ownLayout = new();
    private LetterQuad[] quads = [];
    private int count;
    private (TextSource Source, TextAnchor Anchor, float PixelsPerUnit, int AtlasVersion) plainState;
    private (TextLayout? Layout, int LayoutVersion, Rect Area, TextAnchor Anchor, float PixelsPerUnit, int AtlasVersion) state;

    public ReadOnlySpan<LetterQuad> Quads => quads.AsSpan(0, count);

    /// <summary>The size in units of the text that was last passed to `Show` as a string.</summary>
    public Vector2 Size => ownLayout.Size;

    /// <summary>Shows a text without wrapping, with its anchor at (0, 0). `lineHeight` is in units.</summary>
    public void Show(string text, Font? font, float lineHeight, TextAnchor anchor, float pixelsPerUnit)
    {
        font ??= Font.Default;
        var wanted = (new TextSource(text, font, lineHeight / font.Regular.LineHeight, false, true), anchor, pixelsPerUnit, GlyphAtlas.Version);
        if (plainState == wanted) return;
        plainState = wanted;
        ownLayout.Arrange(ShapedText.Of(wanted.Item1), float.PositiveInfinity, 1, 1);
        Show(ownLayout, default, anchor, pixelsPerUnit);
    }

    /// <summary>Shows the lines of a layout in `area`. The baselines are a whole number of pixels away from (0, 0), unless glyphs are enlarged.</summary>
    public void Show(TextLayout layout, Rect area, TextAnchor anchor, float pixelsPerUnit)
    {
        var wanted = (layout, layout.Version, area, anchor, pixelsPerUnit, GlyphAtlas.Version);
        if (state == wanted) return;
        state = wanted;
        count = 0;
        if (quads.Length < layout.Text.Letters.Count) quads = new LetterQuad[Math.Max(layout.Text.Letters.Count, quads.Length * 2)];
        foreach (var line in layout.Lines)
        {
            var pen = Start(layout, line, area, anchor);
            for (var i = line.First; i < line.End; i++)
            {
                var letter = layout.Text.Letters[layout.LetterAt(i)];
                Add(letter, pen + letter.Offset * layout.Scale, letter.Look.Size * layout.Scale * pixelsPerUnit, pixelsPerUnit);
                pen.X += letter.Advance * layout.Scale;
            }
        }
    }

    /// <summary>Returns the pen position for the leftmost letter of a line.</summary>
    public static Vector2 Start(TextLayout layout, TextLine line, Rect area, TextAnchor anchor)
    {
        var x = area.X + (area.Width - line.Width) * ((int)anchor % 3 / 2f) - line.Hanging;
        var first = layout.Lines[0];
        var top = ((int)anchor / 3) switch
        {
            0 => area.Top,
            // Vertical centring uses only the height of capitals, so that these stand in the middle.
            1 => area.Center.Y + (first.Baseline + layout.Lines[^1].Baseline - layout.Text.BaseFace.CapHeight * layout.Text.Size * layout.Scale) / 2,
            _ => area.Y + layout.Size.Y,
        };
        return new(x, top - line.Baseline);
    }

    private void Add(Letter letter, Vector2 pen, float pixels, float pixelsPerUnit)
    {
        var drawnSize = GlyphAtlas.DrawnSize(pixels);
        var stretch = pixels / drawnSize;
        var place = pen * pixelsPerUnit;
        var step = 0;
        if (stretch == 1)
        {
            var x = MathF.Floor(place.X * GlyphAtlas.Steps + 0.5f);
            step = (int)Maths.Repeat(x, GlyphAtlas.Steps);
            place = new((x - step) / GlyphAtlas.Steps, MathF.Round(place.Y));
        }

        var glyph = GlyphAtlas.Get(letter.Face, letter.Glyph, drawnSize, step);
        if (glyph.Page is null) return;
        var scale = stretch / pixelsPerUnit;
        place /= pixelsPerUnit;
        quads[count++] = new(glyph.Page,
            new(place.X + glyph.Place.X * scale, place.Y + glyph.Place.Y * scale, glyph.Place.Width * scale, glyph.Place.Height * scale),
            glyph.Area, letter.Look.Color);
    }
}

/// <summary>A letter as a textured quad.</summary>
/// <param name="Page">The texture.</param>
/// <param name="Place">The rectangle in units, with y pointing up.</param>
/// <param name="Area">The part of the texture, 0 to 1, from its upper left corner.</param>
/// <param name="Color">The colour; null for the colour of the whole text.</param>
internal readonly record struct LetterQuad(Texture Page, Rect Place, Rect Area, Color? Color);

using System.Numerics;

namespace Segno.Engine;

/// <summary>A text as textured quads, for interface and world texts alike: made anew only when something has changed.</summary>
internal sealed class Lettering
{
    private readonly TextLayout ownLayout = new();
    private LetterQuad[] quads = [];
    private int count;
    private (TextSource Source, TextAnchor Anchor, float PixelsPerUnit, int AtlasVersion) plainState;
    private (TextLayout? Layout, int LayoutVersion, Rect Area, TextAnchor Anchor, float PixelsPerUnit, int AtlasVersion) state;

    public ReadOnlySpan<LetterQuad> Quads => quads.AsSpan(0, count);

    /// <summary>Size of the text in units.</summary>
    public Vector2 Size => ownLayout.Size;

    /// <summary>Letters around the origin, unwrapped, in lines of a height in units.</summary>
    public void Show(string text, Font? font, float lineHeight, TextAnchor anchor, float pixelsPerUnit)
    {
        font ??= Font.Default;
        var wanted = (new TextSource(text, font, lineHeight / font.Regular.LineHeight, false, true), anchor, pixelsPerUnit, GlyphAtlas.Version);
        if (plainState == wanted) return;
        plainState = wanted;
        ownLayout.Arrange(ShapedText.Of(wanted.Item1), float.PositiveInfinity, 1, 1);
        Show(ownLayout, default, anchor, pixelsPerUnit);
    }

    /// <summary>Puts the lines into an area. Pens stand on whole pixels as long as the area's origin does.</summary>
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

    /// <summary>Where the leftmost letter of a line stands on its baseline.</summary>
    public static Vector2 Start(TextLayout layout, TextLine line, Rect area, TextAnchor anchor)
    {
        var x = area.X + (area.Width - line.Width) * ((int)anchor % 3 / 2f) - line.Hanging;
        var first = layout.Lines[0];
        var top = ((int)anchor / 3) switch
        {
            0 => area.Top,
            // The eye takes the capitals for the text: their middle goes into the middle.
            1 => area.Center.Y + (first.Baseline + layout.Lines[^1].Baseline - layout.Text.BaseFace.CapHeight * layout.Text.Size * layout.Scale) / 2,
            _ => area.Y + layout.Size.Y,
        };
        return new(x, top - line.Baseline);
    }

    private void Add(Letter letter, Vector2 pen, float pixels, float pixelsPerUnit)
    {
        var drawnSize = Math.Min(pixels, GlyphAtlas.LargestSize);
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

/// <summary>A letter as a piece of an atlas texture.</summary>
/// <param name="Page">The texture.</param>
/// <param name="Place">In units, y up.</param>
/// <param name="Area">Part of the texture in 0 to 1, from its upper left corner.</param>
/// <param name="Color">Null for the text's own colour.</param>
internal readonly record struct LetterQuad(Texture Page, Rect Place, Rect Area, Color? Color);

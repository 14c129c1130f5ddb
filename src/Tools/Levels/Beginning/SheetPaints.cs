namespace Segno.Tools;

/// <summary>The materials of a folded sheet: the paper in the light and in the shade, and its creases.</summary>
internal sealed record SheetPaints(PaperPaint Light, PaperPaint Dark, PaperPaint Crease);

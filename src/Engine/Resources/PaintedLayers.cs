using ShimSkiaSharp;

namespace Segno.Engine;

/// <summary>Estimates the work of drawing a vector picture: how many times its shapes would cover it. Each shape counts by its bounding box.</summary>
internal static class PaintedLayers
{
    public static double Of(SKPicture picture)
    {
        var whole = (double)picture.CullRect.Width * picture.CullRect.Height;
        var (painted, scale) = (0.0, 1.0);
        foreach (var command in picture.Commands ?? [])
        {
            if (command is SetMatrixCanvasCommand { TotalMatrix: var matrix }) scale = Math.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY);
            painted += command switch
            {
                DrawPathCanvasCommand { Path.Bounds: var bounds } => Math.Min((double)bounds.Width * bounds.Height * scale, whole),
                DrawImageCanvasCommand { Dest: var place } => Math.Min((double)place.Width * place.Height * scale, whole),
                DrawPictureCanvasCommand { Picture: { } part } => Of(part) * whole,
                SaveLayerCanvasCommand => whole,
                _ => 0,
            };
        }

        return painted / whole;
    }
}

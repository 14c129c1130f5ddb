using Limb = Segno.Tools.CrayonDrawing.Limb;

namespace Segno.Tools;

/// <summary>What the walrus tries in place of its missing tusk. All things hang from the origin and are about 8 units long.</summary>
internal static class TuskSubstitutes
{
    public static void AddCucumber(this CrayonDrawing drawing, PlayerGudiePaints paints, Limb part)
    {
        drawing.Blob(part, paints.Green, (0, 0.3f), (1.1f, -0.4f), (1.8f, -2), (1.9f, -4.4f), (1.4f, -6.8f), (0.2f, -7.9f), (-0.9f, -7), (-0.9f, -4.6f),
            (-0.8f, -2), (-0.9f, -0.4f));
        foreach (var (x, y) in new[] { (0f, -1.4f), (1, -2.4f), (0.1f, -3.6f), (1.1f, -4.6f), (0, -5.6f), (0.7f, -6.4f) })
            drawing.Line(part, (x, y), (x + 0.1f, y - 0.5f));
    }

    public static void AddBanana(this CrayonDrawing drawing, PlayerGudiePaints paints, Limb part)
    {
        drawing.Blob(part, paints.Yellow, (-0.5f, 0.4f), (0.3f, 0.4f), (0.7f, -0.8f), (2, -2.6f), (2.4f, -4.8f), (1.4f, -6.9f), (-0.5f, -8.1f), (-0.8f, -7.6f), (0.2f, -6.2f),
            (0.5f, -4.4f), (0, -2.4f), (-0.4f, -0.8f));
        drawing.Line(part, (0.3f, -1.2f), (1.2f, -3), (1.5f, -4.8f), (0.7f, -6.6f));
    }

    public static void AddFish(this CrayonDrawing drawing, PlayerGudiePaints paints, Limb part)
    {
        drawing.Blob(part, paints.Blue, (0, -5.6f), (1.8f, -7.8f), (0, -7.3f), (-1.8f, -7.8f));
        drawing.Blob(part, paints.Blue, (0, 0), (1.5f, -1.6f), (1.6f, -3.6f), (0.4f, -5.8f), (-0.4f, -5.8f), (-1.6f, -3.6f), (-1.5f, -1.6f));
        drawing.Line(part, (-1.4f, -1.9f), (0, -2.3f), (1.4f, -1.9f));
        drawing.Oval(part, paints.Outline, 0.6f, -1.2f, 0.4f, 0.4f, hasLine: false);
    }
}

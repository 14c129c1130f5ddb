using System.Numerics;

namespace Segno.Tools;

/// <summary>
/// Counts flashes as the rules for people whom flashing light makes ill do: a flash is a change there and back, in brightness or of a strong red, of
/// a quarter of the picture at the same time. The picture counts in cells, as what moves is no flash: most of it stays within a cell.
/// </summary>
public sealed class FlashMeter(int cells)
{
    // What shines more than this does so all the time.
    private const float Glare = 0.8f;
    private const float StrongRed = 0.8f;

    private readonly Swings brightness = new(cells, least: 0.1f);
    private readonly Swings red = new(cells, least: 20f / 320);

    /// <summary>How many fall into the second that ends with this picture: a flash that is not over yet is half a one.</summary>
    /// <param name="picture">The light of each cell: red, green and blue from 0 to 1.</param>
    public float Count(double time, ReadOnlySpan<Vector3> picture)
    {
        for (var i = 0; i < cells; i++)
        {
            var light = picture[i];
            var (shine, redness) = (Contrast.Brightness(light), light.X - light.Y - light.Z);
            brightness.Note(i, shine, shine < Glare);
            red.Note(i, Math.Max(redness, 0), redness > 0 && light.X >= StrongRed * (light.X + light.Y + light.Z));
        }

        return Math.Max(brightness.Count(time), red.Count(time)) / 2f;
    }

    /// <summary>The cells that flash most.</summary>
    public IEnumerable<int> Places => (brightness.Most >= red.Most ? brightness : red).Places;
}

using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// Counts flashes by the rules for photosensitive players. A flash is a change of light there and back in a quarter of the screen. Frames are divided
/// into cells, so that moving objects hardly count.
/// </summary>
public sealed class FlashMeter(int cells)
{
    // A change between two brightnesses above this level does not count.
    private const float Glare = 0.8f;
    private const float StrongRed = 0.8f;

    private readonly Swings brightness = new(cells, least: 0.1f);
    private readonly Swings red = new(cells, least: 20f / 320);

    /// <summary>Returns the number of flashes in the second that ends with this frame. An unfinished flash counts as a half.</summary>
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

    /// <summary>The cells that have flashed at least as often as the last result of <see cref="Count"/>.</summary>
    public IEnumerable<int> Places => (brightness.Most >= red.Most ? brightness : red).Places;
}

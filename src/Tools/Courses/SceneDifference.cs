using Segno.Desktop;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Draws the current frame with and without some objects, and compares the two images.</summary>
internal sealed class SceneDifference(HiddenGraphics graphics)
{
    // Minimum difference in a colour channel, 0 to 255, for a pixel to count as changed.
    private const int MinChange = 12;

    private byte[] present = [], other = [];

    /// <summary>Returns the share of the pixels that change when each visible object in the list is hidden and each hidden object is shown.</summary>
    /// <returns>The share in an upright window, which shows the middle of the image, and the share in the whole image.</returns>
    public (float Upright, float Wide) Measure(IReadOnlyList<MeshRenderer> things)
    {
        var (wasWatched, detail) = (graphics.IsWatched, Quality.Detail);
        (graphics.IsWatched, Quality.Detail) = (true, 1);
        Draw(ref present);
        Switch(things);
        Draw(ref other);
        Switch(things);
        (graphics.IsWatched, Quality.Detail) = (wasWatched, detail);
        var (width, height) = (graphics.Width, graphics.Height);
        var middle = Math.Min(height * 9 / 16, width);
        return (Share((width - middle) / 2, middle), Share(0, width));

        float Share(int left, int columns)
        {
            var count = 0;
            for (var y = 0; y < height; y++)
            for (var x = left; x < left + columns; x++)
                if (HasChanged((y * width + x) * 4)) count++;
            return (float)count / (columns * height);
        }
    }

    private void Draw(ref byte[] picture)
    {
        Array.Resize(ref picture, graphics.Width * graphics.Height * 4);
        Camera.Main!.Draw();
        graphics.Read(null, picture);
    }

    private static void Switch(IEnumerable<MeshRenderer> things)
    {
        foreach (var thing in things)
            if (thing.Index >= 0) Painter.Remove(thing);
            else if (!thing.IsGone) Painter.Add(thing);
    }

    private bool HasChanged(int pixel)
    {
        for (var channel = pixel; channel < pixel + 3; channel++)
            if (Math.Abs(present[channel] - other[channel]) >= MinChange) return true;
        return false;
    }
}

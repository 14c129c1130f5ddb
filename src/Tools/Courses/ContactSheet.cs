using System.Globalization;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The pictures of a whole run on one, each with its moment: how a level is judged as a whole.</summary>
internal sealed class ContactSheet : PictureSheet
{
    private const int Width = 1600;

    private ContactSheet((int Width, int Height) size, double[] times,
        int columns) : base(columns, times.Length, Width / columns, Width / columns * size.Height / size.Width) => Times = times;

    /// <summary>Seconds of the song.</summary>
    public IReadOnlyList<double> Times { get; }

    public static ContactSheet For((int Width, int Height) size, double end)
    {
        // Wide pictures need the room of two.
        var (columns, step) = size.Width > size.Height ? (4, 7) : (9, 3.5);
        return new(size, [.. Enumerable.Range(0, (int)(end / step) + 1).Select(i => i * step)], columns);
    }

    public void Add(double time, Texture picture) =>
        Add(Times.Index().First(entry => entry.Item == time).Index, time.ToString("0.0", CultureInfo.InvariantCulture), picture);
}

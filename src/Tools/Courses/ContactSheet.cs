using System.Globalization;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>One image with frames of a whole run, each labelled with its time. It shows a level at a glance.</summary>
internal sealed class ContactSheet : PictureSheet
{
    private const int Width = 1600;

    private ContactSheet((int Width, int Height) size, double[] times,
        int columns) : base(columns, times.Length, Width / columns, Width / columns * size.Height / size.Width) => Times = times;

    /// <summary>The times of the frames, in seconds of the song.</summary>
    public IReadOnlyList<double> Times { get; }

    public static ContactSheet For((int Width, int Height) size, double end)
    {
        // A wide frame needs more space than an upright one, so there are fewer frames.
        var (columns, step) = size.Width > size.Height ? (4, 7) : (9, 3.5);
        return new(size, [.. Enumerable.Range(0, (int)(end / step) + 1).Select(i => i * step)], columns);
    }

    public void Add(double time, Texture picture) =>
        Add(Times.Index().First(entry => entry.Item == time).Index, time.ToString("0.0", CultureInfo.InvariantCulture), picture);
}

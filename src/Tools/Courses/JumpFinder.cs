using System.Globalization;
using System.Numerics;
using Segno.Desktop;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Finds sudden changes of the image that do not happen on a beat, for example when an object appears within one frame.</summary>
internal static class JumpFinder
{
    private const int Columns = 32, Rows = 18, PixelsOfCell = 6;

    // The number of frames before and after a frame with which the frame is compared.
    private const int Around = 3;

    // The minimum change in a colour channel, as a share of the difference between black and white.
    private const float MinChange = 0.04f;
    private const float TimesAsMuch = 4;
    private const int MinCells = 12;

    // A sudden change of the image counts as on the beat if it is less than this many seconds away from a beat, a half beat or a tap.
    private const double Tolerance = 0.05;

    private const int MaxLines = 10;

    /// <summary>Checks a whole run frame by frame and reports the largest sudden changes of the image that no beat explains.</summary>
    public static void Search(string name)
    {
        var song = SongMarks.Read(name);
        var jumps = Watch(name).Where(jump => !IsOnBeat(song, jump.Time)).ToList();
        Console.WriteLine($"{name}: {jumps.Count} times something comes or goes within a frame, and no beat explains it");
        foreach (var (time, cells) in jumps.OrderByDescending(static jump => jump.Cells).Take(MaxLines))
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"  {time:0.00} s: {100f * cells / (Columns * Rows):0.0} % of the picture"));
    }

    private static List<(float Time, int Cells)> Watch(string name)
    {
        var picture = new CellPicture(Columns, Rows, PixelsOfCell);
        List<(float Time, int Cells)> jumps = [];
        using var graphics = picture.Open();
        CourseHost.Run(host =>
        {
            host.DrawWith(graphics);
            var level = LevelTour.Begin(name, () => host.Step(), static player => player.TakesDiamonds = true);
            graphics.IsWatched = true;
            Queue<(float Time, float[] Changes)> frames = [];
            Vector3[]? last = null;
            while (!level.IsRunCompleted && GameController.Instance.CurrentState == GameState.GAMEPLAY)
            {
                host.Step();
                picture.Read(graphics);
                var cells = picture.Cells(Columns);
                if (last is not null) frames.Enqueue((level.CurrentTime, [.. cells.Zip(last, Change)]));
                last = cells;
                if (frames.Count <= 2 * Around) continue;
                var jumped = CountJumps([.. frames.Select(static frame => frame.Changes)]);
                if (jumped >= MinCells) jumps.Add((frames.ElementAt(Around).Time, jumped));
                frames.Dequeue();
            }
        }, framesPerPicture: 1, size: picture.Size);
        return jumps;
    }

    private static float Change(Vector3 cell, Vector3 before)
    {
        var change = Vector3.Abs(Vector3.SquareRoot(cell) - Vector3.SquareRoot(before));
        return Math.Max(change.X, Math.Max(change.Y, change.Z));
    }

    private static int CountJumps(float[][] frames) => Enumerable.Range(0, Columns * Rows).Count(cell =>
        frames[Around][cell] > MinChange
        && frames.Index().All(frame => frame.Index == Around || frame.Item[cell] * TimesAsMuch < frames[Around][cell]));

    private static bool IsOnBeat(SongMarks song, float time)
    {
        var half = 30.0 / song.Tempo;
        return Math.Abs(time - Math.Round(time / half) * half) < Tolerance || song.Taps.Any(tap => Math.Abs(tap - time) < Tolerance);
    }
}

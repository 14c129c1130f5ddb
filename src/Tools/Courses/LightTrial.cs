using System.Globalization;
using Segno.Desktop;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Finds flashing light in a level, for upright and for wide windows. A first run finds the moments at which flashes are possible. A second run checks
/// these moments frame by frame.
/// </summary>
internal sealed class LightTrial
{
    // The numbers of columns and rows of cells in the wide image.
    private const int Columns = 16, Rows = 9;
    private const int PixelsOfCell = 6;

    // The level of detail for watched frames. Drawing very small objects would cost time without changing the result.
    private const float MinDetail = 0.1f;

    private const float MaxFlashes = 3;
    private const float Doubtful = 1;

    private readonly HeadlessHost host;
    private readonly HiddenGraphics graphics;
    private readonly Func<float, bool> isClose;
    private readonly CellPicture picture = NewPicture();
    private readonly Shape[] shapes = [new("upright", 5), new("wide", Columns)];
    private readonly List<float> doubts = [];
    private bool isOver;

    private LightTrial(HeadlessHost host, HiddenGraphics graphics, Func<float, bool> isClose)
    {
        (this.host, this.graphics, this.isClose) = (host, graphics, isClose);
        host.DrawWith(graphics);
    }

    // The time in the song, in seconds; null if no run is in progress.
    private static float? Time => LevelsController.INSTANCE.CurrentLevel.OrNull() is { IsPlaying: true } level ? level.CurrentTime : null;

    public static HiddenGraphics OpenGraphics() => NewPicture().Open();

    /// <summary>Returns one message for each window shape in which the level flashes too often.</summary>
    /// <param name="play">Plays the level in the present host. Receives the method that runs a frame.</param>
    public static IEnumerable<string> Watch(string level, HiddenGraphics graphics, Action<Action> play)
    {
        LightTrial trial = null!;
        Run(static _ => false, play);
        var doubts = trial.doubts;
        if (doubts.Count == 0) return [];
        Run(time => doubts.Exists(doubt => time > doubt - 1.2f && time < doubt + 0.5f), step =>
        {
            var run = LevelTour.Begin(level, step, static player => player.TakesDiamonds = true);
            // A run that fails never completes, so wait for its end, too.
            LevelTour.Finish(run, step, () => trial.isOver);
        });
        return trial.shapes.Where(static shape => shape.Flashes > MaxFlashes).Select(static shape => string.Create(CultureInfo.InvariantCulture,
            $"in {shape.Name} windows {shape.By} flashes {shape.Flashes:0.#} times in the second before {shape.Time:0.0} s; "
                + $"more than {MaxFlashes} can make people ill"));

        void Run(Func<float, bool> isClose, Action<Action> run) => CourseHost.Run(host =>
        {
            trial = new(host, graphics, isClose);
            run(trial.Step);
        }, size: NewPicture().Size);
    }

    private void Step()
    {
        // Watch frames at uneven intervals, because regular intervals could miss a flicker of the same frequency.
        graphics.IsWatched = !isOver && (Clock.FrameCount % 23 is 0 or 5 or 13 || Time is { } now && isClose(now));
        host.FramesPerPicture = graphics.IsWatched ? 1 : isOver ? CourseHost.FramesPerPicture : int.MaxValue;
        Quality.Detail = graphics.IsWatched ? MinDetail : 1;
        host.Step();
        if (isOver || Time is not { } time) return;
        isOver = LevelsController.INSTANCE!.CurrentLevel!.IsRunCompleted;
        if (graphics.IsWatched) Look(time);
    }

    private void Look(float time)
    {
        picture.Read(graphics);
        foreach (var shape in shapes)
        {
            var flashes = shape.Meter.Count(time, picture.Cells(shape.Columns));
            if (flashes >= Doubtful) doubts.Add(time);
            if (flashes > Math.Max(MaxFlashes, shape.Flashes))
                (shape.Flashes, shape.Time, shape.By) = (flashes, time, picture.WhatIsAt(shape.Meter.Places, shape.Columns));
        }
    }

    private static CellPicture NewPicture() => new(Columns, Rows, PixelsOfCell);

    private sealed record Shape(string Name, int Columns)
    {
        public readonly FlashMeter Meter = new(Columns * Rows);
        public float Flashes, Time;
        public string By = "";
    }
}

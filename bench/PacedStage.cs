using Segno.Desktop;
using Segno.Game;
using Segno.Tools;

namespace Segno.Bench;

/// <summary>Runs the game for a new player, with sound and at 60 frames a second, and records how long each frame takes.</summary>
internal sealed class PacedStage : Stage
{
    private const int Width = 720;
    private const int Height = 1280;
    private const double Length = 1000 / 60.0;

    private readonly HiddenGraphics? graphics;
    private readonly ISoundDevice? sound;
    private readonly HeadlessHost host;
    private readonly string folder = Directory.CreateTempSubdirectory("segno-bench").FullName;
    private readonly byte[] picture = new byte[Width * Height * 4];

    /// <summary>Starts the game. If `graphics` is null, this run only warms up the code: it has no sound and does not wait between frames.</summary>
    public PacedStage(HiddenGraphics? graphics)
    {
        this.graphics = graphics;
        graphics?.IsWatched = false;
        sound = graphics is null ? null : SdlSoundDevice.TryOpen();
        host = new(WholeGame.Options(ProjectFolder.Path("content"), folder), Width, Height, sound) { AwaitsAnswers = false };
        host.DrawWith(graphics);
    }

    /// <summary>
    /// The duration of each frame, and its processor time on all cores, in milliseconds. Other programs affect the processor time less.
    /// </summary>
    public List<(double Time, double Work)> Frames { get; } = [];

    /// <summary>Draws all frames from now on.</summary>
    public void Watch() => graphics?.IsWatched = true;

    public override bool Frame(bool isWatched = false)
    {
        var before = Environment.CpuUsage.TotalTime;
        var time = Figure.TimeOf(() =>
        {
            host.Step();
            // The driver draws in the background. Reading the pixels waits until the frame is drawn.
            if (graphics is { IsWatched: true }) graphics.Read(null, picture);
        });
        Frames.Add((time, (Environment.CpuUsage.TotalTime - before).TotalMilliseconds));
        if (graphics is not null && time < Length) Thread.Sleep(TimeSpan.FromMilliseconds(Length - time));
        return !host.WantsToQuit;
    }

    public override void Feed(InputEvent e) => host.Feed(e);

    public override void Resize(int width, int height) => host.Resize(width, height);

    public override void SetFocus(bool hasFocus) => host.SetPaused(!hasFocus);

    public override void Dispose()
    {
        host.Dispose();
        (sound as IDisposable)?.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}

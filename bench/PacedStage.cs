using System.Diagnostics;
using Segno.Desktop;
using Segno.Game;
using Segno.Tools;

namespace Segno.Bench;

/// <summary>The game as a script sees it and players have it: no faster, with the machine's sound; each picture is drawn without a graphics card.</summary>
internal sealed class PacedStage : Stage
{
    private const int Width = 720;
    private const int Height = 1280;
    private const double Length = 1.0 / 60;

    private readonly HiddenGraphics graphics = new(Width, Height, isSmooth: false) { IsWatched = true };
    private readonly ISoundDevice sound = SdlSoundDevice.Open();
    private readonly HeadlessHost host;
    private readonly byte[] picture = new byte[Width * Height * 4];

    public PacedStage(string dataFolder)
    {
        host = new(SegnoGame.Options(ProjectFolder.Path("content"), dataFolder), Width, Height, sound) { AwaitsAnswers = false };
        host.DrawWith(graphics);
    }

    /// <summary>Milliseconds of each frame with its picture.</summary>
    public List<double> Times { get; } = [];

    public override bool Frame(bool isWatched = false)
    {
        var start = Stopwatch.GetTimestamp();
        host.Step();
        // The driver works on by itself until somebody looks at the picture.
        graphics.Read(null, picture);
        var time = Stopwatch.GetElapsedTime(start);
        Times.Add(time.TotalMilliseconds);
        Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, Length - time.TotalSeconds)));
        return true;
    }

    public override void Feed(InputEvent e) => host.Feed(e);

    public override void Resize(int width, int height) => host.Resize(width, height);

    public override void SetFocus(bool hasFocus) => host.SetPaused(!hasFocus);

    public override void Dispose()
    {
        host.Dispose();
        (sound as IDisposable)?.Dispose();
        graphics.Dispose();
    }
}

using Segno.Desktop;
using Segno.Game;
using Segno.Tools;

namespace Segno.Bench;

/// <summary>The game of a new player, with the machine's sound and no faster than in a window; keeps how long each frame takes.</summary>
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

    /// <summary>Without graphics it is there to warm up: in silence, and as fast as it goes.</summary>
    public PacedStage(HiddenGraphics? graphics)
    {
        this.graphics = graphics;
        graphics?.IsWatched = false;
        sound = graphics is null ? null : SdlSoundDevice.TryOpen();
        host = new(SegnoGame.Options(ProjectFolder.Path("content"), folder), Width, Height, sound) { AwaitsAnswers = false };
        host.DrawWith(graphics);
    }

    /// <summary>Of each frame the milliseconds that it took, and those that all cores worked for it, which a busy machine disturbs less.</summary>
    public List<(double Time, double Work)> Frames { get; } = [];

    /// <summary>From now on frames have their pictures, drawn without a graphics card.</summary>
    public void Watch() => graphics?.IsWatched = true;

    public override bool Frame(bool isWatched = false)
    {
        var before = Environment.CpuUsage.TotalTime;
        var time = Figure.TimeOf(() =>
        {
            host.Step();
            // The driver works on by itself until somebody looks at the picture.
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

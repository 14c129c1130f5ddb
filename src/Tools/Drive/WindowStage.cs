using Segno.Desktop;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The game as players see it: in a window and in real time.</summary>
internal sealed class WindowStage : Stage
{
    private readonly VirtualScreen? screen = VirtualScreen.OpenWhereNeeded();
    private readonly DesktopGame game;

    public WindowStage(DriveOptions options)
    {
        try
        {
            var launch = new LaunchOptions { Size = options.Size, DataFolder = options.DataFolder, Seed = options.Seed };
            // The game must not pause when another window gets the focus.
            game = new(launch, typeof(WindowStage).Assembly) { HasFocus = true };
        }
        catch
        {
            screen?.Dispose();
            throw;
        }
    }

    public override bool Frame(bool isWatched = false) => game.Frame();

    public override void Feed(InputEvent e) => game.Feed(e);

    public override void Resize(int width, int height) => game.Resize(width, height);

    public override void SetFocus(bool hasFocus) => game.HasFocus = hasFocus;

    public override void Dispose()
    {
        game.Dispose();
        screen?.Dispose();
    }
}

using Segno.Desktop;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The game without window and sound, at full speed. Repeated runs of a script have the same result if the options and the stored data are the same.
/// </summary>
internal sealed class HeadlessStage : Stage
{
    private readonly FolderClaim claim;
    private readonly HeadlessHost host;
    private readonly HiddenGraphics? graphics;

    public HeadlessStage(DriveOptions options, bool needsPictures)
    {
        claim = FolderClaim.Take(options.DataFolder);
        var game = WholeGame.Options(ProjectFolder.Path("content"), options.DataFolder);
        game = game with
        {
            Assemblies = [.. game.Assemblies, typeof(HeadlessStage).Assembly],
            Seed = options.Seed,
            StartTime = HeadlessHost.FirstDay.AddDays(options.Day - 1)
        };
        host = new(game, options.Size.Width, options.Size.Height);
        if (!needsPictures)
        {
            NoPictureReason = "nothing was drawn";
            return;
        }

        try
        {
            // The frame buffer cannot grow later, so it gets the largest size that the script uses.
            (int Width, int Height)[] sizes = [options.Size,
                .. options.Script.Select(command => command is ["resize", var size] ? LaunchOptions.ParseSize(size) ?? options.Size : options.Size)];
            graphics = new(sizes.Max(size => size.Width), sizes.Max(size => size.Height));
            host.DrawWith(graphics);
        }
        catch (DesktopException problem)
        {
            NoPictureReason = problem.Message;
        }
    }

    public override string? NoPictureReason { get; }

    public override bool Frame(bool isWatched = false)
    {
        if (graphics is not null) graphics.IsWatched = isWatched;
        host.Step();
        return !host.WantsToQuit;
    }

    public override void Feed(InputEvent e) => host.Feed(e);

    public override void Resize(int width, int height) => host.Resize(width, height);

    public override void SetFocus(bool hasFocus) => host.SetPaused(!hasFocus);

    public override void Dispose()
    {
        host.Dispose();
        graphics?.Dispose();
        claim.Dispose();
    }
}

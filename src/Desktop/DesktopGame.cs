using System.Reflection;
using Segno.Engine;
using Segno.Game;

namespace Segno.Desktop;

/// <summary>The game in its window, frame by frame.</summary>
public sealed class DesktopGame : IDisposable
{
    private const int IconSize = 256;

    private readonly FolderClaim claim;
    private readonly SdlWindow window;
    private readonly SdlInput input;
    private readonly GlDevice graphics;
    private readonly ISoundDevice sound;
    private readonly FramePacer pacer;
    private readonly EngineHost host;

    /// <summary>Opens the window; the world is still empty. Components and templates may also come from other assemblies than the game's.</summary>
    public DesktopGame(LaunchOptions options, params IEnumerable<Assembly> guests)
    {
        var dataFolder = options.DataFolder ?? UserFolder.For("Segno");
        claim = FolderClaim.Take(dataFolder);
        window = SdlWindow.Open(options.Size);
        var content = FindContent();
        input = new(window);
        graphics = new(window, Path.Combine(content, "shaders"));
        sound = SdlSoundDevice.Open();
        var game = SegnoGame.Options(content, dataFolder);
        host = new(new(graphics, sound, input, new SdlPlatform(window)), game with
        {
            Assemblies = [.. game.Assemblies, .. guests],
            Seed = options.Seed ?? Environment.TickCount,
        });
        pacer = new(window, host);
        if (Resources.Load<Sprite>("pictures/icon") is { } icon) window.SetIcon(icon.TextureFor(IconSize));
    }

    /// <summary>Whether the game has the player's attention; null while the window itself knows.</summary>
    public bool? HasFocus { get; set; }

    /// <summary>Shows the last pictures, waits for the next frame and runs it; false when the game has ended.</summary>
    public bool Frame()
    {
        if (claim.TakeCall()) window.ComeForward();
        var seconds = pacer.Next();
        input.Poll();
        host.SetPaused(!(HasFocus ?? input.HasFocus));
        host.Frame(seconds, pacer.Lateness);
        return !input.WantsToClose && !host.WantsToQuit;
    }

    /// <summary>Adds an event to the next frame as if a device had made it.</summary>
    public void Feed(InputEvent e) => input.Feed(e);

    /// <summary>Gives the window another size, in the system's own units.</summary>
    public void Resize(int width, int height) => window.Resize(width, height);

    public void Dispose()
    {
        host.Dispose();
        (sound as IDisposable)?.Dispose();
        window.Dispose();
        claim.Dispose();
    }

    /// <summary>The content: beside the program where it has been published, else in the project above it.</summary>
    public static string FindContent()
    {
        for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
            if (Path.Combine(folder, "content") is var content && Directory.Exists(Path.Combine(content, "shaders"))) return content;
        throw new DesktopException("the folder \"content\" is missing");
    }
}

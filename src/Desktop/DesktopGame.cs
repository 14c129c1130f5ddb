using System.Reflection;
using Segno.Engine;
using Segno.Game;

namespace Segno.Desktop;

/// <summary>The game in its window, frame by frame.</summary>
public sealed class DesktopGame : IDisposable
{
    private const int IconSize = 256;
    private const int FramesToArrange = 60;

    private readonly string dataFolder;
    private readonly FolderClaim claim;
    private readonly LogFile? log;
    private readonly SdlWindow window;
    private readonly SdlInput input;
    private readonly GlDevice graphics;
    private readonly SystemSound sound;
    private readonly FramePacer pacer;
    private readonly EngineHost host;

    // The place that a given size has led to, once the system has arranged the window; null for the player's own place.
    private WindowPlace? givenPlace;
    private int framesToArrange;

    /// <summary>Opens the window; the world is still empty. Components and templates may also come from other assemblies than the game's.</summary>
    public DesktopGame(LaunchOptions options, params IEnumerable<Assembly> guests)
    {
        var content = FindContent();
        dataFolder = DataFolderFor(options);
        claim = FolderClaim.Take(dataFolder);
        log = LogFile.Open(dataFolder);
        framesToArrange = options.Size is null ? 0 : FramesToArrange;
        window = SdlWindow.Open(options.Size, options.Size is null ? WindowPlace.Load(dataFolder) : null);
        input = new(window);
        graphics = new(window, Path.Combine(content, "shaders"));
        sound = new();
        var game = SegnoGame.Options(content, dataFolder);
        host = new(new(graphics, sound.First, input, new SdlPlatform(window)), game with
        {
            Assemblies = [.. game.Assemblies, .. guests],
            Seed = options.Seed ?? Environment.TickCount,
        });
        pacer = new(window, host);
        // Without it no other picture can be read either, and no text.
        var icon = Resources.Load<Sprite>("pictures/icon")
            ?? throw new DesktopException("some of its files are missing or damaged. Unpack the whole folder again.");
        window.SetIcon(icon.TextureFor(IconSize));
    }

    /// <summary>Whether the game has the player's attention; null while the window itself knows.</summary>
    public bool? HasFocus { get; set; }

    /// <summary>Shows the last pictures, waits for the next frame and runs it; false when the game has ended.</summary>
    public bool Frame()
    {
        if (claim.TakeCall()) window.ComeForward();
        if (framesToArrange > 0 && --framesToArrange == 0) givenPlace = window.Place;
        var seconds = pacer.Next();
        input.Poll();
        sound.Refresh();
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
        if (framesToArrange == 0 && !window.Place.HasSizeOf(givenPlace)) window.Place.Save(dataFolder);
        host.Dispose();
        sound.Dispose();
        window.Dispose();
        log?.Dispose();
        claim.Dispose();
    }

    public static string DataFolderFor(LaunchOptions options) => options.DataFolder ?? UserFolder.For("Segno");

    /// <summary>The content: beside the program where it has been published, else in the project above it.</summary>
    public static string FindContent()
    {
        for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
            if (Path.Combine(folder, "content") is var content && Directory.Exists(Path.Combine(content, "shaders"))) return content;
        throw new DesktopException("its folder \"content\" is missing.\n"
            + "If you have opened it from within an archive, unpack the whole folder first and start it there.");
    }
}

using System.Reflection;
using Segno.Engine;
using Segno.Game;

namespace Segno.Desktop;

/// <summary>Runs the game in its window, frame by frame.</summary>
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

    // The window's place shortly after the start, if the start options set the size; otherwise null. `Dispose` does not save a place with the same size.
    private WindowPlace? givenPlace;
    private int framesToArrange;

    /// <summary>
    /// Opens the window and starts the engine, with an empty world. `guests` are additional assemblies with components and templates.
    /// </summary>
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
        var game = WholeGame.Options(content, dataFolder);
        host = new(new(graphics, sound.First, input, new SdlPlatform(window)), game with
        {
            Assemblies = [.. game.Assemblies, .. guests],
            Seed = options.Seed ?? Environment.TickCount,
        });
        pacer = new(window, host);
        // Throws if the icon is missing, because other files are then probably missing, too.
        var icon = Resources.Load<Sprite>("pictures/icon")
            ?? throw new DesktopException("some of its files are missing or damaged. Unpack the whole folder again.");
        window.SetIcon(icon.TextureFor(IconSize));
    }

    /// <summary>Whether the game behaves as if its window had the focus. Null uses the real state of the window.</summary>
    public bool? HasFocus { get; set; }

    /// <summary>Waits until the next frame is due and runs it. Returns false if the game should end.</summary>
    public bool Frame()
    {
        if (claim.TakeCall()) window.ComeForward();
        if (framesToArrange > 0 && --framesToArrange == 0) givenPlace = window.Place;
        var seconds = pacer.Next();
        input.Poll(waits: sound.HoldsEvents);
        sound.Refresh();
        host.SetPaused(!(HasFocus ?? input.HasFocus));
        host.Frame(seconds, pacer.Lateness);
        return !input.WantsToClose && !host.WantsToQuit;
    }

    /// <summary>Adds an input event to the next frame.</summary>
    public void Feed(InputEvent e) => input.Feed(e);

    /// <summary>Changes the size of the window, in units of the operating system, which can be larger than pixels.</summary>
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

    /// <summary>Returns the content folder: beside the published program, or in the project that contains the program.</summary>
    public static string FindContent()
    {
        for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
            if (Path.Combine(folder, "content") is var content && Directory.Exists(Path.Combine(content, "shaders"))) return content;
        throw new DesktopException("its folder \"content\" is missing.\n"
            + "If you have opened it from within an archive, unpack the whole folder first and start it there.");
    }
}

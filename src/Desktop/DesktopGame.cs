using Segno.Engine;

namespace Segno.Desktop;

/// <summary>The game in its window, frame by frame.</summary>
public sealed class DesktopGame : IDisposable
{
    private readonly SdlWindow window;
    private readonly SdlInput input;
    private readonly GlDevice graphics;
    private readonly ISoundDevice sound;
    private readonly FramePacer pacer;
    private readonly EngineHost host;
    private bool hasPicture;

    /// <summary>Opens the window; the world is still empty.</summary>
    public DesktopGame(LaunchOptions options)
    {
        window = SdlWindow.Open(options.Size);
        var content = FindContent();
        input = new(window);
        graphics = new(window, Path.Combine(content, "shaders"));
        sound = SdlSoundDevice.Open();
        pacer = new(window);
        host = new(new(graphics, sound, input, new SdlPlatform(window)), new()
        {
            ContentFolder = content,
            DataFolder = options.DataFolder ?? UserFolder.For("Segno"),
            Assemblies = [typeof(Game.Controller).Assembly],
            Seed = Environment.TickCount,
        });
    }

    /// <summary>Shows the last picture, waits for the next frame and runs it; false when the game has ended.</summary>
    public bool Frame()
    {
        if (hasPicture) window.Present();
        var seconds = pacer.Next();
        input.Poll();
        host.SetPaused(!input.HasFocus);
        host.Frame(seconds);
        hasPicture = !window.IsMinimized;
        return !input.WantsToClose && !host.WantsToQuit;
    }

    /// <summary>Adds an event to the next frame as if a device had made it.</summary>
    public void Feed(InputEvent e) => input.Feed(e);

    /// <summary>Writes the picture of the last frame as PNG.</summary>
    public void SavePicture(string file)
    {
        var picture = new Texture(graphics.Width, graphics.Height);
        graphics.Read(null, picture.Pixels);
        File.WriteAllBytes(file, picture.ToPng());
    }

    public void Dispose()
    {
        host.Dispose();
        (sound as IDisposable)?.Dispose();
        window.Dispose();
    }

    // Beside the program where it has been published, else in the project above it.
    private static string FindContent()
    {
        for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
            if (Path.Combine(folder, "content") is var content && Directory.Exists(Path.Combine(content, "shaders"))) return content;
        throw new DesktopException("the folder \"content\" is missing");
    }
}

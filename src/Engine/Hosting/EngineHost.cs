using System.Reflection;

namespace Segno.Engine;

/// <summary>
/// Runs the frames: clock, input, interface events, physics with contacts, starts, updates, tweens, routines, late updates, layout,
/// drawing, destruction. Making one resets everything static.
/// </summary>
public class EngineHost : IDisposable
{
    public EngineHost(Devices devices, HostOptions options) => throw new NotImplementedException();

    /// <summary>One frame of the given real length.</summary>
    public void Frame(double seconds) => throw new NotImplementedException();

    /// <summary>Tells the game that its window went to the back or came forward.</summary>
    public void SetPaused(bool paused) => throw new NotImplementedException();

    /// <summary>Pause notice, end of all scenes, preferences written.</summary>
    public void Close() => throw new NotImplementedException();
    public bool WantsToQuit => throw new NotImplementedException();

    public void Dispose()
    {
        Close();
        GC.SuppressFinalize(this);
    }
}

/// <summary>What the engine needs of the machine.</summary>
public sealed record Devices(IGraphicsDevice Graphics, ISoundDevice Sound, IInputSource Input, IPlatform Platform);

/// <summary>Where things lie and how a run begins.</summary>
public sealed record HostOptions
{
    public required string ContentFolder { get; init; }
    public required string DataFolder { get; init; }

    /// <summary>Assemblies whose components and templates the game uses.</summary>
    public IReadOnlyList<Assembly> Assemblies { get; init; } = [];
    public int Seed { get; init; } = 1;
    public DateTime? StartTime { get; init; }
}

using System.Reflection;

namespace Segno.Engine;

/// <summary>The options of a host: folders, assemblies, random seed and start time.</summary>
public sealed record HostOptions
{
    public required string ContentFolder { get; init; }
    public required string DataFolder { get; init; }

    /// <summary>The assemblies with the game's components and templates.</summary>
    public IReadOnlyList<Assembly> Assemblies { get; init; } = [];
    public int Seed { get; init; } = 1;

    /// <summary>
    /// The date and time at which the game's clock starts. If null, the clock shows the system's time, or in a <see cref="HeadlessHost"/> starts at
    /// <see cref="HeadlessHost.FirstDay"/>.
    /// </summary>
    public DateTime? StartTime { get; init; }
}

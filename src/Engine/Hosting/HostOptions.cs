using System.Reflection;

namespace Segno.Engine;

/// <summary>The folders, the assemblies and the start values of a host.</summary>
public sealed record HostOptions
{
    public required string ContentFolder { get; init; }
    public required string DataFolder { get; init; }

    /// <summary>The assemblies with the game's components and templates.</summary>
    public IReadOnlyList<Assembly> Assemblies { get; init; } = [];
    public int Seed { get; init; } = 1;

    /// <summary>The time at which the clock begins; null for the system's clock.</summary>
    public DateTime? StartTime { get; init; }
}

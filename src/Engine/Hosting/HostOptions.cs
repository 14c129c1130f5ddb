using System.Reflection;

namespace Segno.Engine;

/// <summary>Where things lie and how a run begins.</summary>
public sealed record HostOptions
{
    public required string ContentFolder { get; init; }
    public required string DataFolder { get; init; }

    /// <summary>Assemblies whose components and templates the game uses.</summary>
    public IReadOnlyList<Assembly> Assemblies { get; init; } = [];
    public int Seed { get; init; } = 1;

    /// <summary>Null for the system's clock.</summary>
    public DateTime? StartTime { get; init; }
}

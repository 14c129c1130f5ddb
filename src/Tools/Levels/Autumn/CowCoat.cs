namespace Segno.Tools;

/// <summary>The times at which the cow wears the pieces of its coat.</summary>
internal sealed record CowCoat
{
    /// <summary>Returns the time for a row of the trunk. The first row is at the tail.</summary>
    public Func<int, Worn> Trunk { get; init; } = static _ => Worn.Always;
    public Func<int, Worn> Legs { get; init; } = static _ => Worn.Always;
    public Func<int, Worn> Plait { get; init; } = static _ => Worn.Always;
    public Worn Tail { get; init; } = Worn.Always;
    public Worn Hood { get; init; } = Worn.Always;
    public bool HasYellowSock { get; init; }

    /// <summary>Whether there is no cow in the coat.</summary>
    public bool IsHollow { get; init; }

    /// <summary>Only the head has wool.</summary>
    public static CowCoat Bare { get; } = new() { Trunk = static _ => Worn.Never, Legs = static _ => Worn.Never, Tail = Worn.Never };

    /// <summary>The cow has no wool at all.</summary>
    public static CowCoat Naked { get; } = Bare with { Hood = Worn.Never, Plait = static _ => Worn.Never };
}

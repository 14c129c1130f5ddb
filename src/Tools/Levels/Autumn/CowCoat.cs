namespace Segno.Tools;

/// <summary>The times at which the cow wears the pieces of its coat.</summary>
internal sealed record CowCoat
{
    /// <summary>Returns the time for a row of the trunk. The first row, 0, is at the tail.</summary>
    public Func<int, Worn> Trunk { get; init; } = static _ => Worn.Always;

    /// <summary>Returns the time for the sock of a leg. The legs have the numbers 0 to 3.</summary>
    public Func<int, Worn> Legs { get; init; } = static _ => Worn.Always;

    /// <summary>Returns the time for one of the plaits over the eyes. The outer plaits have the lowest numbers, from 0 on.</summary>
    public Func<int, Worn> Plait { get; init; } = static _ => Worn.Always;

    public Worn Tail { get; init; } = Worn.Always;
    public Worn Hood { get; init; } = Worn.Always;

    /// <summary>Whether one of the socks is yellow.</summary>
    public bool HasYellowSock { get; init; }

    /// <summary>Whether a cap replaces the hood and the plaits. It leaves the eyes visible.</summary>
    public bool HasCap { get; init; }

    /// <summary>The wool of a neighbour. Without it, the wool is rust.</summary>
    public Wool? Wool { get; init; }

    /// <summary>Only the head has wool.</summary>
    public static CowCoat Bare { get; } = new() { Trunk = static _ => Worn.Never, Legs = static _ => Worn.Never, Tail = Worn.Never };

    /// <summary>The cow has no wool at all.</summary>
    public static CowCoat Naked { get; } = Bare with { Hood = Worn.Never, Plait = static _ => Worn.Never };
}

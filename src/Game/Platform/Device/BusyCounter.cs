namespace Segno.Game;

/// <summary>Counts running operations.</summary>
public sealed class BusyCounter(string name = "default")
{
    private int count;

    public string Name => name;

    public bool IsBusy() => count > 0;

    public void Add() => count++;

    /// <summary>Ends one operation. Does nothing if no operation is running.</summary>
    public void Release() => count = Math.Max(count - 1, 0);
}

namespace Segno.Game;

/// <summary>Counts what is still under way.</summary>
public sealed class BusyCounter(string name = "default")
{
    private int count;

    public string Name => name;

    public bool IsBusy() => count > 0;

    public void Add() => count++;

    /// <summary>One too many changes nothing.</summary>
    public void Release() => count = Math.Max(count - 1, 0);
}

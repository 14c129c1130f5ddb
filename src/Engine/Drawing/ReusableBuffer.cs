using System.Runtime.CompilerServices;

namespace Segno.Engine;

/// <summary>A growing array that keeps its memory when it is emptied.</summary>
internal sealed class ReusableBuffer<T>
{
    private T[] items = new T[64];

    public int Count { get; private set; }

    public Span<T> All => items.AsSpan(0, Count);

    public ref T this[int index] => ref items[index];

    public ref T Add() => ref Add(1)[0];

    /// <summary>Returns space for `count` more items, which the caller fills before the next call.</summary>
    public Span<T> Add(int count)
    {
        if (Count + count > items.Length) Array.Resize(ref items, Math.Max(Count + count, items.Length * 2));
        Count += count;
        return items.AsSpan(Count - count, count);
    }

    public void Clear()
    {
        if (RuntimeHelpers.IsReferenceOrContainsReferences<T>()) Array.Clear(items, 0, Count);
        Count = 0;
    }
}

using System.Collections.ObjectModel;

namespace Segno.Game;

/// <summary>
/// Hands out items and takes them back. When no free item is left, an optional mode reuses the item that has been in use for the longest time.
/// </summary>
public sealed class ObjectPool<T>
{
    private readonly List<T> mTakenItems = [];
    private List<T> mPool = [];
    private bool loopOnEmpty;

    /// <summary>The free items.</summary>
    public ReadOnlyCollection<T> PoolItems => mPool.AsReadOnly();

    public void InitPool(T[] pool, bool mLoopOnEmpty) => (mPool, loopOnEmpty) = ([.. pool], mLoopOnEmpty);

    /// <summary>Uses the caller's list as the pool. Items that the caller adds later can be handed out as well.</summary>
    public void InitPool(List<T> pool) => mPool = pool;

    /// <summary>Returns a free item. Throws an exception if no item is free and none can be reused.</summary>
    public T Pop()
    {
        if (loopOnEmpty && mPool.Count == 0 && mTakenItems.Count > 0) Push(mTakenItems[0]);
        var item = mPool[0];
        mPool.RemoveAt(0);
        mTakenItems.Add(item);
        return item;
    }

    public void Push(T obj)
    {
        mTakenItems.Remove(obj);
        if (!mPool.Contains(obj)) mPool.Add(obj);
    }

    public void Clear()
    {
        mPool.AddRange(mTakenItems);
        mTakenItems.Clear();
    }
}

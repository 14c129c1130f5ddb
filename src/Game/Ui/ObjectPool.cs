using System.Collections.ObjectModel;

namespace Segno.Game;

/// <summary>Hands out items and takes them back; if told so, it takes back the oldest when it has no more.</summary>
public sealed class ObjectPool<T>
{
    private readonly List<T> mTakenItems = [];
    private List<T> mPool = [];
    private bool loopOnEmpty;

    /// <summary>The objects that are free.</summary>
    public ReadOnlyCollection<T> PoolItems => mPool.AsReadOnly();

    public void InitPool(T[] pool, bool mLoopOnEmpty) => (mPool, loopOnEmpty) = ([.. pool], mLoopOnEmpty);

    /// <summary>The list stays the caller's: what is added to it is free to be handed out.</summary>
    public void InitPool(List<T> pool) => mPool = pool;

    /// <summary>An empty pool has nothing to give, which is an error of the caller.</summary>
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

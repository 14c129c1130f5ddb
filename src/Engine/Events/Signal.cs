namespace Segno.Engine;

/// <summary>A list of listeners: subscription order, raised over a snapshot, each guarded; those of destroyed components are dropped.</summary>
public sealed class Signal
{
    public void operator +=(Action handler) => throw new NotImplementedException();
    public void operator -=(Action handler) => throw new NotImplementedException();
    public void Add(Action handler) => throw new NotImplementedException();
    public void Remove(Action handler) => throw new NotImplementedException();
    public void Raise() => throw new NotImplementedException();

    /// <summary>Drops the listeners that code added; those of the content stay.</summary>
    public void Clear() => throw new NotImplementedException();
    public bool HasListeners => throw new NotImplementedException();
}

/// <inheritdoc cref="Signal"/>
public sealed class Signal<T>
{
    public void operator +=(Action<T> handler) => throw new NotImplementedException();
    public void operator -=(Action<T> handler) => throw new NotImplementedException();
    public void Add(Action<T> handler) => throw new NotImplementedException();
    public void Remove(Action<T> handler) => throw new NotImplementedException();
    public void Raise(T value) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public bool HasListeners => throw new NotImplementedException();
}

/// <inheritdoc cref="Signal"/>
public sealed class Signal<T1, T2>
{
    public void operator +=(Action<T1, T2> handler) => throw new NotImplementedException();
    public void operator -=(Action<T1, T2> handler) => throw new NotImplementedException();
    public void Add(Action<T1, T2> handler) => throw new NotImplementedException();
    public void Remove(Action<T1, T2> handler) => throw new NotImplementedException();
    public void Raise(T1 first, T2 second) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public bool HasListeners => throw new NotImplementedException();
}

/// <inheritdoc cref="Signal"/>
public sealed class Signal<T1, T2, T3>
{
    public void operator +=(Action<T1, T2, T3> handler) => throw new NotImplementedException();
    public void operator -=(Action<T1, T2, T3> handler) => throw new NotImplementedException();
    public void Add(Action<T1, T2, T3> handler) => throw new NotImplementedException();
    public void Remove(Action<T1, T2, T3> handler) => throw new NotImplementedException();
    public void Raise(T1 first, T2 second, T3 third) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public bool HasListeners => throw new NotImplementedException();
}

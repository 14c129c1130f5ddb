/*
 * Defines events with zero to three values. `SignalBase` stores the listeners; each type here adds
 * the operators, a `Raise` with its number of values, and the adapter for calls stored in scenes.
 * `Raise` takes the listeners once at its start. A listener added meanwhile is first called at the
 * next raise, and one removed meanwhile may still be called in this one.
 */
namespace Segno.Engine;

/// <summary>
/// An event. Listeners are called in the order in which they were added. An exception in a listener is logged, and the others are still called. A
/// listener that was added twice is called twice; <c>-=</c> removes one of them. Methods of destroyed components are no longer called.
/// </summary>
public class Signal : SignalBase<Action>
{
    /// <summary>
    /// Changes the signal itself and returns the same object, so that `+=` on a property assigns
    /// the signal that was already there.
    /// </summary>
    public static Signal operator +(Signal signal, Action handler)
    {
        signal.Add(handler);
        return signal;
    }

    public static Signal operator -(Signal signal, Action handler)
    {
        signal.Remove(handler);
        return signal;
    }

    public void Raise()
    {
        foreach (var listener in Listeners())
        {
            // Checked just before each call, because an earlier listener in the same raise may
            // have destroyed the owner of this one.
            if (listener.IsSilent) continue;
            try { listener.Call(); }
            catch (Exception exception) { Log.Caught(exception, Describe(listener)); }
        }
    }

    /// <summary>
    /// The target becomes the owner, so the call falls silent when the component is destroyed.
    /// Passing `call` as content lets `Clear` keep it and `TakeContent` copy it. There is no value,
    /// so a call with `PassesValue` receives null.
    /// </summary>
    internal override void AddCall(SceneCall call) => AddListener(new(() => call.Invoke(null), call.Target, call));
}

/// <inheritdoc cref="Signal"/>
public class Signal<T> : SignalBase<Action<T>>
{
    public static Signal<T> operator +(Signal<T> signal, Action<T> handler)
    {
        signal.Add(handler);
        return signal;
    }

    public static Signal<T> operator -(Signal<T> signal, Action<T> handler)
    {
        signal.Remove(handler);
        return signal;
    }

    public void Raise(T value)
    {
        foreach (var listener in Listeners())
        {
            if (listener.IsSilent) continue;
            try { listener.Call(value); }
            catch (Exception exception) { Log.Caught(exception, Describe(listener)); }
        }
    }

    /// <summary>
    /// The value is passed as an object, and `SceneCall` uses it only if `PassesValue` is set.
    /// </summary>
    internal override void AddCall(SceneCall call) => AddListener(new(value => call.Invoke(value), call.Target, call));
}

/// <inheritdoc cref="Signal"/>
public class Signal<T1, T2> : SignalBase<Action<T1, T2>>
{
    public static Signal<T1, T2> operator +(Signal<T1, T2> signal, Action<T1, T2> handler)
    {
        signal.Add(handler);
        return signal;
    }

    public static Signal<T1, T2> operator -(Signal<T1, T2> signal, Action<T1, T2> handler)
    {
        signal.Remove(handler);
        return signal;
    }

    public void Raise(T1 first, T2 second)
    {
        foreach (var listener in Listeners())
        {
            if (listener.IsSilent) continue;
            try { listener.Call(first, second); }
            catch (Exception exception) { Log.Caught(exception, Describe(listener)); }
        }
    }

    /// <summary>
    /// A stored call can take one value from the signal at most, so the second is dropped.
    /// </summary>
    internal override void AddCall(SceneCall call) => AddListener(new((first, _) => call.Invoke(first), call.Target, call));
}

/// <inheritdoc cref="Signal"/>
public class Signal<T1, T2, T3> : SignalBase<Action<T1, T2, T3>>
{
    public static Signal<T1, T2, T3> operator +(Signal<T1, T2, T3> signal, Action<T1, T2, T3> handler)
    {
        signal.Add(handler);
        return signal;
    }

    public static Signal<T1, T2, T3> operator -(Signal<T1, T2, T3> signal, Action<T1, T2, T3> handler)
    {
        signal.Remove(handler);
        return signal;
    }

    public void Raise(T1 first, T2 second, T3 third)
    {
        foreach (var listener in Listeners())
        {
            if (listener.IsSilent) continue;
            try { listener.Call(first, second, third); }
            catch (Exception exception) { Log.Caught(exception, Describe(listener)); }
        }
    }

    /// <summary>
    /// As with two values, only the first reaches the stored call; handlers added in code receive
    /// all three.
    /// </summary>
    internal override void AddCall(SceneCall call) => AddListener(new((first, _, _) => call.Invoke(first), call.Target, call));
}

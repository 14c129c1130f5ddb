namespace Segno.Engine;

/// <summary>The common base of all signals: keeps the listeners and their lifetimes.</summary>
public abstract class SignalBase<TCall> : ISignal where TCall : Delegate
{
    // New listeners are appended in place; any other change replaces the array. A raise can therefore walk the old listeners without copying them.
    private Listener[] listeners = [];
    private int count;
    private int generation = EngineHost.Generation;

    // Whether the array contains ended subscriptions. Removing them together keeps levels with thousands of listeners fast.
    private bool hasEnded;

    public bool HasListeners => Listeners().Length > 0;

    // These operators are for types that derive from the signal types. For properties of the signal types themselves, the compiler uses the operators
    // that each of these types defines.
    public void operator +=(TCall handler) => Add(handler);
    public void operator -=(TCall handler) => Remove(handler);

    public void Add(TCall handler) => AddListener(new(handler, handler.Target as SceneEntity, null));

    public void Remove(TCall handler)
    {
        var all = Listeners();
        for (var i = all.Length - 1; i >= 0; i--)
        {
            if (!all[i].Call.Equals(handler)) continue;
            Replace([.. all[..i], .. all[(i + 1)..]]);
            return;
        }
    }

    /// <summary>Removes the listeners that code has added and keeps those of the scene data.</summary>
    public void Clear() => Replace(Array.FindAll(Listeners().ToArray(), static listener => listener.Content is not null));

    void ISignal.DropDead() => Replace(Array.FindAll(Listeners().ToArray(), static listener => !listener.IsDead));

    void ISignal.End(object subscription)
    {
        ((Listener)subscription).IsEnded = true;
        hasEnded = true;
    }

    void ISignal.TakeContent(ISignal other, Func<Component, Component> counterpart)
    {
        foreach (var listener in ((SignalBase<TCall>)other).Listeners())
            if (listener.Content is { } call)
                AddCall(call with { Target = counterpart(call.Target) });
    }

    IEnumerable<SceneCall> ISignal.Content => listeners.Take(count).Select(static listener => listener.Content).OfType<SceneCall>();

    void ISignal.AddCall(SceneCall call) => AddCall(call);

    internal abstract void AddCall(SceneCall call);

    /// <summary>Adds a listener, and returns the subscription for <see cref="ISignal.End"/>.</summary>
    internal object AddOwned(TCall handler, SceneEntity owner)
    {
        var listener = new Listener(handler, owner, null);
        AddListener(listener);
        return listener;
    }

    private protected void AddListener(Listener listener)
    {
        var all = Listeners();
        if (all.Length == listeners.Length)
        {
            listeners = new Listener[Math.Max(2 * all.Length, 1)];
            all.CopyTo(listeners);
        }

        listeners[count++] = listener;
    }

    // Returns the listeners. Static signals are empty again for each new host.
    private protected ReadOnlySpan<Listener> Listeners()
    {
        if (generation != EngineHost.Generation)
        {
            generation = EngineHost.Generation;
            Replace([]);
        }
        else if (hasEnded)
        {
            Replace(Array.FindAll(listeners[..count], static listener => !listener.IsEnded));
        }

        return listeners.AsSpan(0, count);
    }

    private void Replace(Listener[] others) => (listeners, count, hasEnded) = (others, others.Length, false);

    private protected static string Describe(Listener listener) =>
        $"listener {listener.Call.Method.DeclaringType?.Name}.{listener.Call.Method.Name}"
            + (listener.Owner is Component component ? $" on {component.SceneObject.Path}" : "");

    private protected sealed record Listener(TCall Call, SceneEntity? Owner, SceneCall? Content)
    {
        public bool IsEnded { get; set; }
        public bool IsDead => Owner is { IsFinished: true };
    }
}

/// <summary>A signal of any type, for owners that end their subscriptions and for scene data that adds calls.</summary>
internal interface ISignal
{
    IEnumerable<SceneCall> Content { get; }

    /// <summary>Ends a subscription. A raise that has begun still calls its listener.</summary>
    void End(object subscription);

    /// <summary>Removes the listeners of destroyed components.</summary>
    void DropDead();
    void AddCall(SceneCall call);
    void TakeContent(ISignal other, Func<Component, Component> counterpart);
}

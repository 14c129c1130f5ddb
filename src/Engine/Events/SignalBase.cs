namespace Segno.Engine;

/// <summary>The base of all signals. It keeps the list of listeners.</summary>
public abstract class SignalBase<TCall> : ISignal where TCall : Delegate
{
    // Up to this number of listeners, a removed one leaves the array at once. Otherwise, all removed ones leave it together.
    private const int MostCopied = 100;

    // Adding a listener leaves the earlier entries of this array unchanged. Every other change creates a new array. Listeners can therefore change while the
    // signal is raised.
    private Listener[] listeners = [];
    private int count;
    private int generation = EngineHost.Generation;

    // Whether the array may still contain listeners that were removed. `Listeners` later deletes them all at once, which is faster with thousands
    // of listeners.
    private bool hasEnded;

    public bool HasListeners => Listeners().Length > 0;

    // The compiler uses these operators for signals in variables and fields. For signals in properties, it uses the operators `+` and `-` of each signal
    // type.
    public void operator +=(TCall handler) => Add(handler);
    public void operator -=(TCall handler) => Remove(handler);

    public void Add(TCall handler) => AddListener(new(handler, handler.Target as SceneEntity, null));

    public void Remove(TCall handler)
    {
        // Copying the array for each of thousands of listeners would take seconds.
        var copies = count <= MostCopied;
        if (copies) Listeners();
        for (var i = count - 1; i >= 0; i--)
        {
            var listener = listeners[i];
            // The comparison of the targets is much faster than `Equals`, which matters with thousands of listeners.
            if (listener.IsEnded || !ReferenceEquals(listener.Call.Target, handler.Target) || !listener.Call.Equals(handler)) continue;
            if (copies) Replace([.. listeners[..i], .. listeners[(i + 1)..count]]);
            else ((ISignal)this).End(listener);
            return;
        }
    }

    /// <summary>Removes all listeners, except the calls that were added by a scene file or with `Wire` and `WireValue`.</summary>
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

    IEnumerable<SceneCall> ISignal.Content => Listeners().ToArray().Select(static listener => listener.Content).OfType<SceneCall>();

    void ISignal.AddCall(SceneCall call) => AddCall(call);

    internal abstract void AddCall(SceneCall call);

    /// <summary>Adds a listener that is no longer called after its owner is destroyed. Returns the handle for <see cref="ISignal.End"/>.</summary>
    internal object AddOwned(TCall handler, SceneEntity owner)
    {
        var listener = new Listener(handler, owner, null);
        AddListener(listener);
        return listener;
    }

    private protected void AddListener(Listener listener)
    {
        // Removed listeners leave the array only when it is full. With thousands of listeners, removing them at each call would take seconds.
        if (count == listeners.Length || generation != EngineHost.Generation)
        {
            var all = Listeners();
            listeners = new Listener[Math.Max(2 * all.Length, 1)];
            all.CopyTo(listeners);
        }

        listeners[count++] = listener;
    }

    // Returns the listeners. A static signal loses its listeners when a new game starts in the same process.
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

        /// <summary>Whether the listener must not be called now.</summary>
        public bool IsSilent => IsDead || LevelBudget.Interrupts(Owner);
    }
}

/// <summary>A signal of any type, for code that does not know the types of its values.</summary>
internal interface ISignal
{
    IEnumerable<SceneCall> Content { get; }

    /// <summary>Removes the listener with this handle. If the signal is just being raised, the listener may still be called.</summary>
    void End(object subscription);

    /// <summary>Removes the listeners of destroyed components.</summary>
    void DropDead();
    void AddCall(SceneCall call);
    void TakeContent(ISignal other, Func<Component, Component> counterpart);
}

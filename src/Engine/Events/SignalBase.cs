namespace Segno.Engine;

/// <summary>The common base of signals of any number of values: keeps their listeners, and until when each listens.</summary>
public abstract class SignalBase<TCall> : ISignal where TCall : Delegate
{
    // Replaced on every change, never written to, so that a raise walks a snapshot without copying.
    private Listener[] listeners = [];
    private int generation = EngineHost.Generation;

    public bool HasListeners => Listeners().Length > 0;

    // For signals of a type of their own; behind a property the compiler takes the operators of the plain ones.
    public void operator +=(TCall handler) => Add(handler);
    public void operator -=(TCall handler) => Remove(handler);

    public void Add(TCall handler) => AddListener(new(handler, handler.Target as SceneEntity, null));

    public void Remove(TCall handler)
    {
        var all = Listeners();
        for (var i = all.Length - 1; i >= 0; i--)
        {
            if (!all[i].Call.Equals(handler)) continue;
            listeners = [.. all[..i], .. all[(i + 1)..]];
            return;
        }
    }

    /// <summary>Drops the listeners that code added; those of the content stay.</summary>
    public void Clear() => listeners = Array.FindAll(Listeners(), listener => listener.Content is not null);

    void ISignal.Remove(Delegate handler) => Remove((TCall)handler);

    void ISignal.TakeContent(ISignal other, Func<Component, Component> counterpart)
    {
        foreach (var listener in ((SignalBase<TCall>)other).listeners)
            if (listener.Content is { } call)
                AddCall(call with { Target = counterpart(call.Target) });
    }

    IEnumerable<SceneCall> ISignal.Content => listeners.Where(listener => listener.Content is not null).Select(listener => listener.Content!);

    void ISignal.AddCall(SceneCall call) => AddCall(call);

    internal abstract void AddCall(SceneCall call);

    internal void AddOwned(TCall handler, SceneEntity owner) => AddListener(new(handler, owner, null));

    private protected void AddListener(Listener listener)
    {
        var all = Listeners();
        listeners = Array.Exists(all, other => other.IsDead) ? [.. all.Where(other => !other.IsDead), listener] : [.. all, listener];
    }

    // A new host starts with empty static signals.
    private protected Listener[] Listeners()
    {
        if (generation != EngineHost.Generation)
        {
            generation = EngineHost.Generation;
            listeners = [];
        }

        return listeners;
    }

    private protected static string Describe(Listener listener) =>
        $"listener {listener.Call.Method.DeclaringType?.Name}.{listener.Call.Method.Name}"
            + (listener.Owner is Component component ? $" on {component.SceneObject.Path}" : "");

    private protected sealed record Listener(TCall Call, SceneEntity? Owner, SceneCall? Content)
    {
        public bool IsDead => Owner is { IsFinished: true };
    }
}

/// <summary>A signal of any type, for owners that end their subscriptions and for content that fills signals.</summary>
internal interface ISignal
{
    IEnumerable<SceneCall> Content { get; }
    void Remove(Delegate handler);
    void AddCall(SceneCall call);
    void TakeContent(ISignal other, Func<Component, Component> counterpart);
}

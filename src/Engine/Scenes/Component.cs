using System.Collections;

namespace Segno.Engine;

/// <summary>
/// The base of all behaviour on scene objects. The callbacks run in this order: <c>Awake</c> once, <c>OnEnable</c>, <c>Start</c> once before the
/// first update, then <c>PhysicsStep</c> in each physics step, <c>Update</c> and <c>LateUpdate</c> in each frame, <c>OnDisable</c>, <c>OnDestroy</c>.
/// </summary>
public abstract class Component : SceneEntity
{
    private static long made;

    internal readonly long CreationNumber = Interlocked.Increment(ref made);
    internal readonly ComponentType TypeInfo;
    internal List<Routine>? Routines;
    internal bool IsAwoken;
    internal bool IsStarted;
    internal bool IsRegistered;

    // True from the call of `OnEnable` until the call of `OnDisable`.
    internal bool IsRunning;

    private bool isEnabled = true;
    private bool isInsideOnEnable;
    private List<Subscription>? subscriptions;

    protected Component() => TypeInfo = TypeTable.Of(GetType());

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    /// <summary>
    /// Whether the component receives updates while its object is active. Its routines and delayed calls continue even if the component is disabled.
    /// </summary>
    [Authored, SceneCallable]
    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            isEnabled = value;
            RefreshRunning();
        }
    }

    /// <summary>
    /// Adds a listener to a signal. The listener is removed when the component is destroyed. A listener that <c>OnEnable</c> adds is already removed
    /// at <c>OnDisable</c>.
    /// </summary>
    public void Listen(Signal signal, Action handler) => Subscribe(signal, handler);

    public void Listen<T>(Signal<T> signal, Action<T> handler) => Subscribe(signal, handler);

    public void Listen<T1, T2>(Signal<T1, T2> signal, Action<T1, T2> handler) => Subscribe(signal, handler);

    public void Listen<T1, T2, T3>(Signal<T1, T2, T3> signal, Action<T1, T2, T3> handler) => Subscribe(signal, handler);

    /// <summary>
    /// Starts a routine and runs it up to its first wait. The routine ends when the object becomes inactive. Nothing runs if the object is inactive
    /// already.
    /// </summary>
    public Routine Run(IEnumerator steps) => Routine.Start(this, steps);

    /// <summary>Invokes `call` after some seconds of scaled time, even if the object is inactive by then.</summary>
    public DelayedCall After(float seconds, Action call) => DelayedCall.Start(this, seconds, call, false);

    public DelayedCall Every(float seconds, Action call) => DelayedCall.Start(this, seconds, call, true);

    protected virtual void Awake() { }

    protected virtual void OnEnable() { }

    protected virtual void Start() { }

    protected virtual void PhysicsStep() { }

    protected virtual void Update() { }

    protected virtual void LateUpdate() { }

    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    internal void Wake()
    {
        if (IsAwoken || IsGone || !SceneObject.IsOn || LevelBudget.Stops(this)) return;
        IsAwoken = true;
        try { Awake(); }
        catch (Exception exception) { Report(exception, nameof(Awake)); }
    }

    // Calls `OnEnable` when the component starts to run, and `OnDisable` when it stops.
    internal void RefreshRunning()
    {
        var shouldRun = IsAwoken && isEnabled && !IsFinished && SceneObject.IsOn;
        if (shouldRun == IsRunning || shouldRun && IsGone) return;
        IsRunning = shouldRun;
        if (shouldRun)
        {
            if (!IsStarted) World.QueueStart(this);
            var isNested = isInsideOnEnable;
            isInsideOnEnable = true;
            try { OnEnable(); }
            catch (Exception exception) { Report(exception, nameof(OnEnable)); }
            isInsideOnEnable = isNested;
            // If `OnEnable` has disabled the component, remove the listeners that it added.
            if (!IsRunning) EndSubscriptions(onlyUntilDisabled: true);
        }
        else
        {
            try { OnDisable(); }
            catch (Exception exception) { Report(exception, nameof(OnDisable)); }
            EndSubscriptions(onlyUntilDisabled: true);
        }
    }

    internal void CallStart()
    {
        IsStarted = true;
        try { Start(); }
        catch (Exception exception) { Report(exception, nameof(Start)); }
    }

    internal void CallUpdate()
    {
        try { Update(); }
        catch (Exception exception) { Report(exception, nameof(Update)); }
    }

    internal void CallLateUpdate()
    {
        try { LateUpdate(); }
        catch (Exception exception) { Report(exception, nameof(LateUpdate)); }
    }

    internal void CallPhysicsStep()
    {
        try { PhysicsStep(); }
        catch (Exception exception) { Report(exception, nameof(PhysicsStep)); }
    }

    internal void CallDestroy()
    {
        if (IsAwoken && !IsFinished)
        {
            try { OnDestroy(); }
            catch (Exception exception) { Report(exception, nameof(OnDestroy)); }
        }

        IsGone = IsFinished = true;
        EndSubscriptions(onlyUntilDisabled: false);
        Routine.StopAll(this);
    }

    private void Report(Exception exception, string callback) => Log.Caught(exception, $"{GetType().Name}.{callback} on {SceneObject.Path}");

    private void Subscribe<TCall>(SignalBase<TCall> signal, TCall handler) where TCall : Delegate
    {
        if (subscriptions?.RemoveAll(other => ReferenceEquals(other.Signal, signal) && other.Handler.Equals(handler)) > 0) signal.Remove(handler);
        (subscriptions ??= []).Add(new(signal, handler, signal.AddOwned(handler, this), isInsideOnEnable));
    }

    private void EndSubscriptions(bool onlyUntilDisabled)
    {
        if (subscriptions is null) return;
        for (var i = subscriptions.Count - 1; i >= 0; i--)
        {
            var subscription = subscriptions[i];
            if (onlyUntilDisabled && !subscription.IsUntilDisabled) continue;
            if (IsFinished) World.QueueListenerCleanup(subscription.Signal);
            else subscription.Signal.End(subscription.Listener);
            subscriptions.RemoveAt(i);
        }
    }

    private readonly record struct Subscription(ISignal Signal, Delegate Handler, object Listener, bool IsUntilDisabled);
}

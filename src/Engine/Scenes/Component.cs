using System.Collections;

namespace Segno.Engine;

/// <summary>
/// A piece of behaviour on a scene object. Life: <c>Awake</c> once at the first activation, <c>OnEnable</c>, <c>Start</c> once
/// before the first update, then <c>PhysicsStep</c>, <c>Update</c> and <c>LateUpdate</c>, <c>OnDisable</c>, <c>OnDestroy</c>.
/// An override decides itself whether and when its base runs.
/// </summary>
public abstract class Component : SceneEntity
{
    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    /// <summary>Off: no updates. Listeners, routines, delayed calls and contacts go on.</summary>
    public bool IsEnabled { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Adds the handler once. Made inside <c>OnEnable</c> it ends at <c>OnDisable</c>, made elsewhere at destruction.</summary>
    public void Listen(Signal signal, Action handler) => throw new NotImplementedException();

    public void Listen<T>(Signal<T> signal, Action<T> handler) => throw new NotImplementedException();

    public void Listen<T1, T2>(Signal<T1, T2> signal, Action<T1, T2> handler) => throw new NotImplementedException();

    public void Listen<T1, T2, T3>(Signal<T1, T2, T3> signal, Action<T1, T2, T3> handler) => throw new NotImplementedException();

    /// <summary>Runs the routine at once up to its first wait; it ends when the object is switched off.</summary>
    public Routine Run(IEnumerator steps) => throw new NotImplementedException();

    /// <summary>Calls later, on the scaled clock; never inside this call. Goes on while the object is switched off.</summary>
    public DelayedCall After(float seconds, Action call) => throw new NotImplementedException();

    public DelayedCall Every(float seconds, Action call) => throw new NotImplementedException();

    protected virtual void Awake() { }

    protected virtual void OnEnable() { }

    protected virtual void Start() { }

    protected virtual void PhysicsStep() { }

    protected virtual void Update() { }

    protected virtual void LateUpdate() { }

    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }
}

/*
 * Holds at most one lock on the interface's input, and tells listeners about each accepted
 * request.
 */
namespace Segno.Game;

/// <summary>Enables and disables the input of the whole interface.</summary>
public sealed class EventSystemController : Component
{
    private IDisposable? inputLock;
    private bool isStarted;

    [Authored] public Signal<bool> EventSystemStateChanged { get; set; } = new();

    public static EventSystemController? Instance => SceneSingleton<EventSystemController>.Instance;

    public void SetEventSystem(bool on)
    {
        // Requests before Start take no lock and raise no event.
        if (!isStarted) return;
        // Repeated requests to disable keep the first lock, so a single request to enable releases
        // it.
        if (on) Release();
        else inputLock ??= InterfaceInput.Lock();
        EventSystemStateChanged.Raise(on);
    }

    protected override void Start() => isStarted = true;

    protected override void OnDestroy() => Release();

    private void Release()
    {
        inputLock?.Dispose();
        inputLock = null;
    }
}

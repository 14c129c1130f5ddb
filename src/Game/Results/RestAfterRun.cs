namespace Segno.Game;

/// <summary>Blocks the interface until its panel has fully appeared. The last taps of a run must not press the buttons of this panel.</summary>
public sealed class RestAfterRun : Component
{
    private IDisposable? rest;

    protected override void Awake()
    {
        if (SceneObject.Get<UiAnimation>() is { } panel) Listen(panel.OnShowEnd, End);
    }

    protected override void OnEnable() => rest ??= InterfaceInput.Lock();

    protected override void OnDisable() => End();

    private void End()
    {
        rest?.Dispose();
        rest = null;
    }
}

namespace Segno.Game;

/// <summary>Keeps the interface from answering until its panel has come in: the last taps of a run were not meant for the buttons behind it.</summary>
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

namespace Segno.Game;

/// <summary>Reports when its object becomes visible to a camera, and when no camera sees it any more.</summary>
[ForLevels]
public sealed class RendererVisibleHelper : Component
{
    public Signal<bool> OnVisibleChangedEvent = new();

    [Authored] public Signal OnVisibleEvent { get; set; } = new();
    [Authored] public Signal OnInvisibleEvent { get; set; } = new();

    protected override void Awake()
    {
        if (SceneObject.Get<Renderer>() is { } renderer) Listen(renderer.VisibilityChanged, Tell);
    }

    private void Tell(bool isVisible)
    {
        (isVisible ? OnVisibleEvent : OnInvisibleEvent).Raise();
        OnVisibleChangedEvent.Raise(isVisible);
    }
}

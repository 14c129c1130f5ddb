namespace Segno.Game;

/// <summary>Raises `clickEvent` when the button on its object is clicked, unless the pointer has moved far since the press.</summary>
public sealed class ScrollClickHelper : Component
{
    private const float MaxWay = 50;

    private Vector2 startTouchPos;
    private bool touchDown;

    [Authored] public Signal clickEvent { get; set; } = new();

    /// <summary>Whether the next click is accepted.</summary>
    public bool canClick { get; set; } = true;

    public void Clicked()
    {
        // `Update` has not run in this frame yet, so check here whether the pointer has moved too far.
        OnInput();
        if (canClick) clickEvent.Raise();
    }

    public void OnInput()
    {
        if (!touchDown || Vector2.Distance(startTouchPos, Input.PointerPosition) <= MaxWay) return;
        canClick = touchDown = false;
    }

    protected override void Awake() => Listen((SceneObject.Get<Button>() ?? SceneObject.Add<Button>()).Clicked, Clicked);

    // The button reports a click before this update, so a release can allow the next click here.
    protected override void Update()
    {
        if (Input.PointerDown) (touchDown, startTouchPos) = (true, Input.PointerPosition);
        if (Input.PointerUp) (touchDown, canClick) = (false, true);
        if (Input.PointerHeld) OnInput();
    }
}

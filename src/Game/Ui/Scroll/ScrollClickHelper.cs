namespace Segno.Game;

/// <summary>Prevents a drag in a scrolling list from pressing a button.</summary>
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

    // Clicks are raised before updates, so a blocked click has already been rejected when the release allows the next click.
    protected override void Update()
    {
        if (Input.PointerDown) (touchDown, startTouchPos) = (true, Input.PointerPosition);
        if (Input.PointerUp) (touchDown, canClick) = (false, true);
        if (Input.PointerHeld) OnInput();
    }
}

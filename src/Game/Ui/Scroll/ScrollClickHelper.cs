namespace Segno.Game;

/// <summary>Keeps a button in a scroll list from taking a drag for a click.</summary>
public sealed class ScrollClickHelper : Component
{
    private const float LongestWay = 50;

    private Vector2 startTouchPos;
    private bool touchDown;

    [Authored] public Signal clickEvent { get; set; } = new();

    /// <summary>Whether the next click counts.</summary>
    public bool canClick { get; set; } = true;

    public void Clicked()
    {
        // The pointer may have come far in this very frame.
        OnInput();
        if (canClick) clickEvent.Raise();
    }

    public void OnInput()
    {
        if (!touchDown || Vector2.Distance(startTouchPos, Input.PointerPosition) <= LongestWay) return;
        canClick = touchDown = false;
    }

    protected override void Awake() => Listen((SceneObject.Get<Button>() ?? SceneObject.Add<Button>()).Clicked, Clicked);

    // Clicks are told before: one that was blocked has been judged when the release frees the next.
    protected override void Update()
    {
        if (Input.PointerDown) (touchDown, startTouchPos) = (true, Input.PointerPosition);
        if (Input.PointerUp) (touchDown, canClick) = (false, true);
        if (Input.PointerHeld) OnInput();
    }
}

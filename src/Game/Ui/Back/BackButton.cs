namespace Segno.Game;

/// <summary>Lets the back key press the button on the same object.</summary>
public sealed class BackButton : Component
{
    private const float Delay = 0.1f;

    private Button? button;

    /// <summary>Whether the button registers for the back key when its panel is shown, instead of when its object is enabled.</summary>
    [Authored] public bool addOnShow;
    [Authored] public UiAnimation? uiAnimation;
    [Authored] public bool addWithDelay;

    /// <summary>Whether the button still reacts to the back key after a press, for buttons that are pressed repeatedly.</summary>
    [Authored] public bool StaysAfterPress;

    /// <summary>
    /// Whether another screen covers the button. The backdrop of a panel does not count as covered, because the panel's own card always lies over it.
    /// </summary>
    internal bool IsCovered => button.OrNull() is { IsBackdrop: false, IsCovered: true };

    /// <summary>Registers the button for the back key again. A panel that stays open after the press calls this method.</summary>
    public void AddCallback()
    {
        Unregister();
        BackButtonHandler.Add(OnBack);
    }

    protected override void OnEnable()
    {
        if (!addOnShow) Register();
    }

    protected override void Start()
    {
        button = SceneObject.Get<Button>();
        if (addOnShow && uiAnimation != null) Listen(uiAnimation.OnShow, Register);
    }

    protected override void OnDisable() => Unregister();

    private void Register()
    {
        if (addWithDelay) Run(RegisterLater());
        else AddCallback();
    }

    // A routine ends when its object is disabled, so a panel that closes during the delay is not registered.
    private IEnumerator RegisterLater()
    {
        yield return Wait.Seconds(Delay);
        AddCallback();
    }

    private void OnBack()
    {
        // The second press of a double press must not press a button behind the window that the first press has closed.
        if (button == null || !button.IsInteractable || PressGuard.Holds(SceneObject)) return;
        if (!StaysAfterPress) Unregister();
        button.Click();
    }

    private void Unregister() => BackButtonHandler.Remove(OnBack);
}

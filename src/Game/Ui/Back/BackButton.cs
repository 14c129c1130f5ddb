namespace Segno.Game;

/// <summary>Lets the back key press the button on the same object.</summary>
public sealed class BackButton : Component
{
    private const float Delay = 0.1f;

    private Button? button;

    /// <summary>Whether the button starts to react to the back key when its panel is shown. Otherwise, it starts when its object is enabled.</summary>
    [Authored] public bool addOnShow;
    [Authored] public UiAnimation? uiAnimation;
    [Authored] public bool addWithDelay;

    /// <summary>Whether the button keeps reacting to the back key after a press. This is for buttons that are pressed repeatedly.</summary>
    [Authored] public bool StaysAfterPress;

    /// <summary>
    /// Whether something on the screen covers the button. Always false for the backdrop of a panel, because the panel's own card lies over it.
    /// </summary>
    internal bool IsCovered => button.OrNull() is { IsBackdrop: false, IsCovered: true };

    /// <summary>Makes the button react to the back key: once, or repeatedly if <see cref="StaysAfterPress"/> is true.</summary>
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

    // Waits before the button reacts to the back key. If its object is disabled in the meantime, the routine ends and the button does not react.
    private IEnumerator RegisterLater()
    {
        yield return Wait.Seconds(Delay);
        AddCallback();
    }

    private void OnBack()
    {
        if (button == null || !button.IsInteractable) return;
        if (!StaysAfterPress) Unregister();
        button.Click();
    }

    private void Unregister() => BackButtonHandler.Remove(OnBack);
}

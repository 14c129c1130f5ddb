namespace Segno.Game;

/// <summary>Lets the back key press the button on the same object.</summary>
public sealed class BackButton : Component
{
    private const float Delay = 0.1f;

    private Button? button;

    /// <summary>Whether the button takes the back key when its panel shows, instead of when its object is enabled.</summary>
    [Authored] public bool addOnShow;
    [Authored] public UiAnimation? uiAnimation;
    [Authored] public bool addWithDelay;

    /// <summary>Whether the button keeps the back key after a press, for buttons that are pressed repeatedly.</summary>
    [Authored] public bool StaysAfterPress;

    /// <summary>Whether another screen covers the button. A backdrop does not count as covered, because its own card always lies over it.</summary>
    internal bool IsCovered => button.OrNull() is { IsBackdrop: false, IsCovered: true };

    /// <summary>Takes the back key again. A panel that stays open after the press calls this.</summary>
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

    // A routine ends with its object, so that a panel closed before the delay does not take the key.
    private IEnumerator RegisterLater()
    {
        yield return Wait.Seconds(Delay);
        AddCallback();
    }

    private void OnBack()
    {
        // After a double press, the second one must not answer a question that has just appeared.
        if (button == null || !button.IsInteractable || PressGuard.Holds(SceneObject)) return;
        if (!StaysAfterPress) Unregister();
        button.Click();
    }

    private void Unregister() => BackButtonHandler.Remove(OnBack);
}

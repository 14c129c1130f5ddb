namespace Segno.Game;

/// <summary>Lets the back key press the button that it sits on.</summary>
public sealed class BackButton : Component
{
    private const float Delay = 0.1f;

    private Button? button;

    /// <summary>Waits for the panel's show instead of its own object's switch.</summary>
    [Authored] public bool addOnShow;
    [Authored] public UiAnimation? uiAnimation;
    [Authored] public bool addWithDelay;

    /// <summary>For what is pressed again and again.</summary>
    [Authored] public bool StaysAfterPress;

    /// <summary>Another screen lies over it. What fills the window behind a card is always covered by that.</summary>
    internal bool IsCovered => button.OrNone() is { IsBackdrop: false, IsCovered: true };

    /// <summary>For a panel that stays after the press: the next one counts, too.</summary>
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

    // A routine, so that a panel closed before its end leaves nothing behind.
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

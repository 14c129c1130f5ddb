namespace Segno.Game;

/// <summary>Opens the page of the player's data. Hidden if European data protection rules do not apply.</summary>
public sealed class DataManagementButton : Component
{
    private Image? image;
    private Button? button;
    private LayoutElement? layoutElement;

    [Authored] public SceneObject content = null!;

    [SceneCallable] public void Clicked() => GameController.Instance.ChangeState(GameState.DATA_MANAGEMENT);

    protected override void Awake()
    {
        image = SceneObject.Get<Image>();
        button = SceneObject.Find<Button>();
        layoutElement = SceneObject.Find<LayoutElement>();
    }

    protected override void OnEnable()
    {
        Listen(GdprRegionCheck.Answered, Refresh);
        Refresh();
    }

    private void Refresh() => SetShown(GameUtils.IsGdprEnforcedCountry);

    private void SetShown(bool shown)
    {
        content.IsActive = shown;
        if (image != null) image.IsEnabled = shown;
        if (button != null) button.IsEnabled = shown;
        // Take a hidden row out of the layout, so that it leaves no gap.
        if (layoutElement != null) layoutElement.IsIgnored = !shown;
    }
}

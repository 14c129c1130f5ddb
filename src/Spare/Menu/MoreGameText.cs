namespace Segno.Game;

/// <summary>The title above the list of other games. It disappears when the first entry scrolls up to it.</summary>
public sealed class MoreGameText : Component
{
    private RectTransform? buttonTransform;

    [Authored] public SceneObject ButtonsContainer = null!;
    [Authored] public Text Title = null!;

    protected override void OnEnable() => FindButton();

    protected override void Update()
    {
        if (buttonTransform == null)
        {
            FindButton();
            return;
        }

        var (button, title) = (buttonTransform.ScreenCenter, SceneObject.RectTransform.ScreenCenter);
        Title.Color = Title.Color.WithAlpha(button.Y < title.Y ? Math.Min(Vector2.Distance(button, title), 1) : 0);
    }

    private void FindButton() => buttonTransform = ButtonsContainer.Children.FirstOrDefault(static child => child.IsActive).OrNull()?.RectTransform;
}

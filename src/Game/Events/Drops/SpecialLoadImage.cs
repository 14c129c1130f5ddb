namespace Segno.Game;

/// <summary>Shows an image of the drops event's current stage. A press opens the event's page.</summary>
public sealed class SpecialLoadImage : Component
{
    [Authored] public Image Image = null!;

    /// <summary>The name of the image in the table of stages.</summary>
    [Authored] public string key = "";

    private static DropsWaterGameController Drops => DropsWaterGameController.Instance;

    [SceneCallable]
    public void OnClick()
    {
        Drops.DropWaterActivityIconClickEvents();
        Drops.Clicked();
    }

    // The stage can change while the menu is open, so listen for it.
    protected override void OnEnable()
    {
        Listen(Drops.RefreshDataUIEvent, Refresh);
        Refresh();
    }

    private void Refresh()
    {
        if (Drops.LoadPicture(key) is { } picture) Image.Sprite = picture;
    }
}

namespace Segno.Game;

/// <summary>Shows a picture of the present stage of the drops, and leads to their page.</summary>
public sealed class SpecialLoadImage : Component
{
    [Authored] public Image Image = null!;

    /// <summary>The name of the picture in the table of the stages.</summary>
    [Authored] public string key = "";

    private static DropsWaterGameController Drops => DropsWaterGameController.Instance;

    [SceneCallable]
    public void OnClick()
    {
        Drops.DropWaterActivityIconClickEvents();
        Drops.Clicked();
    }

    // Stages change while the menu stays.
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

namespace Segno.Game;

/// <summary>Marks an image that a season can replace.</summary>
public sealed class SpecialSpriteHelper : Component
{
    private Image? image;
    private SpriteRenderer? spriteRenderer;

    /// <summary>The name under which a season stores its own version of the image.</summary>
    [Authored] public string picture = "crown";

    internal void Wear(SpecialEventType season)
    {
        if (SeasonDress.FindPicture(season, picture) is not { } own) return;
        if (image != null) image.Sprite = own;
        if (spriteRenderer != null) spriteRenderer.Sprite = own;
    }

    protected override void Awake()
    {
        image = SceneObject.Get<Image>();
        spriteRenderer = SceneObject.Get<SpriteRenderer>();
        if (image == null && spriteRenderer == null) this.Remove();
        else SpecialEventsController.Instance.RegisterHelper(this);
    }
}

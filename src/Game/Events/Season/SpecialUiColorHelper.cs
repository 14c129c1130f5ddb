namespace Segno.Game;

/// <summary>Changes the colour of its text or image when a season starts.</summary>
public sealed class SpecialUiColorHelper : Component
{
    private Text? text;
    private Image? image;
    private SpriteRenderer? spriteRenderer;

    [Authored] public ColorParams[] colorParams = [];

    /// <summary>Applies the colour for a season. If the season has several entries, the last one is used.</summary>
    public void SpecialEventsInit(SpecialEventType currentEvent)
    {
        foreach (var entry in colorParams)
            if (entry.type == currentEvent) SetColor(entry.color);
    }

    public void SetColor(Color color)
    {
        if (text != null) text.Color = color;
        if (image != null) image.Color = color;
        if (spriteRenderer != null) spriteRenderer.Color = color;
    }

    protected override void Awake()
    {
        text = SceneObject.Get<Text>();
        image = SceneObject.Get<Image>();
        spriteRenderer = SceneObject.Get<SpriteRenderer>();
        if (text == null && image == null && spriteRenderer == null) this.Remove();
        else Listen(SpecialEventsController.Instance.SpecialEventsInitEvent, SpecialEventsInit);
    }

    /// <summary>The colour during one season.</summary>
    [Authored]
    public sealed class ColorParams
    {
        public SpecialEventType type;
        public Color color;
    }
}

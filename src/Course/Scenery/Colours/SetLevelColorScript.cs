namespace Segno.Game;

/// <summary>Keeps images of the interface in the current colours of the level.</summary>
[ForLevels]
public sealed class SetLevelColorScript : Component
{
    [Authored] public List<ColorData> toColor = [];

    protected override void Awake()
    {
        if (EnvColorEffect.INSTANCE is { } effect) Listen(effect.colorSetChanged, ApplyColors);
        ApplyColors();
    }

    private void ApplyColors()
    {
        if (EnvColorEffect.INSTANCE?.CurrentColorSet is not { } colors) return;
        foreach (var group in toColor) group.SetColor(colors.GetHeadColor(group.colorType));
    }

    /// <summary>Images that all get the same colour from the level's colour set.</summary>
    [Authored]
    public sealed class ColorData
    {
        public ColorType colorType;
        public List<Image?> images = [];

        public void SetColor(Color color)
        {
            foreach (var image in images)
                if (image != null) image.Color = color;
        }
    }
}

namespace Segno.Game;

/// <summary>When the colour of a material changes, gives glowing sprites the new colour. They keep their own opacity.</summary>
[ForLevels]
public sealed class AllAboutUsGlowLightsController : Component
{
    private List<SpriteRenderer> spRenderers = [];
    private Color currentColor;

    [Authored] public Material MatColorRef = null!;

    protected override void Awake()
    {
        spRenderers = SceneObject.FindAll<SpriteRenderer>();
        currentColor = MatColorRef.Color;
    }

    protected override void Update()
    {
        if (MatColorRef.Color == currentColor) return;
        currentColor = MatColorRef.Color;
        foreach (var glow in spRenderers) glow.Color = currentColor.WithAlpha(glow.Color.A);
    }
}

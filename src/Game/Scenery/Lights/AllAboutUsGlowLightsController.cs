/*
 * Compares the material's colour with the last one seen in each frame and recolours the sprites
 * only on a change. Awake stores the first colour without applying it, so until then they keep
 * their own.
 */
namespace Segno.Game;

/// <summary>Gives glowing sprites the colour of a material. They keep their own opacity.</summary>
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

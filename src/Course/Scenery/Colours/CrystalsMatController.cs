namespace Segno.Game;

/// <summary>Makes a material flash at each turn of the line, and then fade again.</summary>
[ForLevels]
public sealed class CrystalsMatController : Component
{
    private float alpha = 1;

    [Authored] public Material Mat = null!;
    [Authored] public float maxAlpha = 1;
    [Authored] public float minAlpha;
    [Authored] public float fadeOutAlphaStep = 0.1f;

    protected override void OnEnable()
    {
        if (GameCharacter.Instance is { } line) Listen(line.OnDirectionChanged, _ => alpha = maxAlpha);
    }

    protected override void Update()
    {
        if (alpha <= minAlpha) return;
        alpha = Math.Max(alpha - fadeOutAlphaStep, minAlpha);
        Mat.Color = Mat.Color.WithAlpha(alpha);
    }
}

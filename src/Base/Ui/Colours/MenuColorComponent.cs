/*
 * Finds the graphics, texts and sprites of its object once in `Start` and writes each new colour
 * to them through the `Color` property. `AnimateColor` takes its target from a `MenuColorSet` and
 * either sets it at once or tweens towards it through the same property.
 */
namespace Segno.Game;

/// <summary>Applies the colour of a menu role to all graphics on its object.</summary>
public sealed class MenuColorComponent : Component
{
    private Graphic[] graphics = [];
    private TextMesh[] textMeshes = [];
    private SpriteRenderer[] spriteRenderers = [];
    private Tween? colorTween;
    private bool started;
    private bool colorValueSet;
    private Color _color;

    [Authored] public float endAlphaScaler = 1;
    [Authored] public MenuColorSet.MenuItem ItemType;

    /// <summary>The colour for all graphics on this object. A colour set before `Start` is applied in `Start`.</summary>
    public Color Color
    {
        get => _color;
        set
        {
            _color = value;
            colorValueSet = true;
            if (!started) return;
            foreach (var graphic in graphics) graphic.Color = value;
            foreach (var text in textMeshes) text.Color = value;
            foreach (var sprite in spriteRenderers) sprite.Color = value;
        }
    }

    public Color mColor() => _color;

    public void Refresh()
    {
        KillTween();
        Color = _color;
    }

    public void AnimateColor(MenuColorSet set, float duration)
    {
        KillTween();
        // The alpha is scaled by `endAlphaScaler`: 0.8 in the set with a scaler of 0.5 gives 0.4.
        // A role that the set lacks gives opaque black.
        var target = set.GetColor(this);
        if (duration <= 0) Color = target;
        else colorTween = Tween.Value(this, mColor, value => Color = value, target, duration).OnComplete(KillTween);
    }

    public void KillTween()
    {
        colorTween?.Kill();
        colorTween = null;
    }

    protected override void Start()
    {
        started = true;
        graphics = [.. SceneObject.GetAll<Graphic>()];
        textMeshes = [.. SceneObject.GetAll<TextMesh>()];
        spriteRenderers = [.. SceneObject.GetAll<SpriteRenderer>()];
        // Without this check, objects that never received a colour would lose their authored one
        // to the default value of `_color`.
        if (colorValueSet) Refresh();
    }

    protected override void OnDestroy() => KillTween();
}

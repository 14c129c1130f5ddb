/*
 * Draws the shadow as a second text object beside the source, offset by `shadowPosDiff`. `Start`
 * creates that object and copies the style once; `SyncShadow` then copies the content, font size,
 * placement and enabled state on every update. Later changes to the font, the anchor or
 * `shadowColor` therefore do not reach the shadow.
 */
namespace Segno.Game;

/// <summary>Adds a shadow to the text of its object.</summary>
public sealed class TextShadow : Component
{
    [Authored] public Color shadowColor = Color.Black.WithAlpha(0.35f);
    [Authored] public Vector3 shadowPosDiff = new(5, -5, 0);

    private Text? sourceText;
    private Text? shadowText;

    protected override void Start()
    {
        if (SceneObject.Get<Text>() is not { } source)
        {
            this.Remove();
            return;
        }

        var place = SceneObject.SiblingIndex;
        var shadow = SceneObject.Rect(SceneObject.Name + "_Shadow", SceneObject.Parent);
        // Taking the index of the source puts the shadow just before it among the siblings, so it
        // is drawn behind the text.
        shadow.SiblingIndex = place;
        if (SceneObject.Get<IgnoreDefaultFont>() != null) shadow.Add<IgnoreDefaultFont>();
        // Keeps a row or column that holds the source from reserving space for the shadow.
        shadow.Add<LayoutElement>(static element => element.IsIgnored = true);
        (sourceText, shadowText) = (source, shadow.Add<Text>());
        CopyStyle(source, shadowText);
        SyncShadow();
    }

    protected override void OnEnable() => SyncShadow();

    protected override void Update() => SyncShadow();

    /// <summary>
    /// The shadow is a sibling, not a child, so it would outlive the source without this.
    /// </summary>
    protected override void OnDestroy() => shadowText.OrNull()?.SceneObject.Destroy();

    private void CopyStyle(Text source, Text shadow)
    {
        shadow.Font = source.Font;
        shadow.FontSize = source.FontSize;
        shadow.IsBold = source.IsBold;
        shadow.IsRich = source.IsRich;
        shadow.BestFit = source.BestFit;
        shadow.MinSize = source.MinSize;
        shadow.LineSpacing = source.LineSpacing;
        shadow.Anchor = source.Anchor;
        shadow.Wraps = source.Wraps;
        shadow.Overflows = source.Overflows;
        (shadow.Color, shadow.TakesTouches) = (shadowColor, false);
        shadow.SceneObject.RectTransform.Pivot = source.SceneObject.RectTransform.Pivot;
    }

    private void SyncShadow()
    {
        // Both fields are null until `Start` has filled them, so an earlier call from `OnEnable`
        // does nothing.
        if (sourceText.OrNull() is not { } source || shadowText.OrNull() is not { } shadow) return;
        shadow.IsEnabled = source.IsEnabled;
        if (!source.IsEnabled) return;
        var (from, to) = (source.SceneObject.RectTransform, shadow.SceneObject.RectTransform);
        to.AnchorMin = from.AnchorMin;
        to.AnchorMax = from.AnchorMax;
        to.SizeDelta = from.SizeDelta;
        (to.LocalScale, to.LocalRotation) = (from.LocalScale, from.LocalRotation);
        // Set after the anchors and the size, which can move the rectangle. With the default
        // offset, a source at (100, 40, 0) puts the shadow at (105, 35, 0).
        to.LocalPosition = from.LocalPosition + shadowPosDiff;
        (shadow.Content, shadow.FontSize) = (source.Content, source.FontSize);
    }
}

namespace Segno.Game;

/// <summary>Adds a block in the colours of the level, on which a 3D model can stand.</summary>
internal static class Pedestal
{
    // The space in units below a block with a visible lower end. It leaves room for the soft edges of the block.
    private const float Soft = 10;

    /// <summary>Adds the block. The middle of its upper face lies on the middle of the parent.</summary>
    /// <param name="parent">The block is added in front of the children that the parent already has.</param>
    /// <param name="reach">Half of the block's width in units.</param>
    /// <param name="height">The height of its sides in units.</param>
    /// <param name="fades">Whether the lower end of the block is invisible; otherwise the block stands on the ground.</param>
    public static SceneObject Add(SceneObject parent, float reach, float height, bool fades = true)
    {
        // The height in units of the lighter layer at the top of the block.
        var step = height * 0.22f;
        var look = Palette.Current;
        var root = parent.AddNode("Pedestal");
        root.RectTransform.Size = new(2 * reach, 2 * height + reach);
        var facets = root.Add<Facets>(static facets => facets.TakesTouches = false);
        var painter = new FacetPainter(facets.Corners) { Mist = fades ? (0, height * 0.4f) : (-Soft, Soft / 2) };
        Paint(Color.Lerp(look.Sky, look.Horizon, 0.7f), 0.12f);
        painter.Block(default, reach, height - step);
        Paint(Color.Lerp(look.Horizon, Color.White, 0.5f), 0.3f);
        painter.Block(new(0, height - step + reach * 0.06f), reach * 0.94f, step);
        return root;

        void Paint(Color color, float light) =>
            (painter.Lit, painter.Plain, painter.Shaded) = (Color.Lerp(color, Color.White, light), color, Color.Lerp(color, look.Ground, 0.4f));
    }
}

/*
 * Hands the points to Band.Draw as a band of one width and colour; bounds and drawing both read
 * positions through Place, so they agree on the coordinate space.
 */
using System.Numerics;

namespace Segno.Engine;

/// <summary>Draws a flat strip through a list of points.</summary>
public sealed class LineRenderer : Renderer
{
    [Authored] public List<Vector3> Points { get; set; } = [];
    [Authored] public bool InWorld { get; set; } = true;
    /// <summary>
    /// Used unscaled even if InWorld is false, because Place transforms positions only.
    /// </summary>
    [Authored] public float Width { get; set; } = 0.1f;
    [Authored] public Color Color { get; set; } = Color.White;

    public override Bounds Bounds
    {
        get
        {
            if (Points.Count == 0) return new(Transform.Position, default);
            var (min, max) = (Place(0), Place(0));
            for (var i = 1; i < Points.Count; i++) (min, max) = (Vector3.Min(min, Place(i)), Vector3.Max(max, Place(i)));
            // The strip reaches beyond its points, so each axis grows by half the width: x from 0
            // to 4 with width 1 becomes -0.5 to 4.5.
            return Bounds.FromMinMax(min - new Vector3(Width / 2), max + new Vector3(Width / 2));
        }
    }

    private protected override string PlainShader => Shaders.Trail;

    internal override void Draw(PassBuilder pass)
    {
        var band = pass.Points(Points.Count);
        for (var i = 0; i < band.Length; i++) band[i] = new(Place(i), Width, Color);
        Band.Draw(pass, this, band);
    }

    private Vector3 Place(int index) => InWorld ? Points[index] : Transform.ToWorld(Points[index]);
}

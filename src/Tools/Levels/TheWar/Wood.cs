using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A painted wood.</summary>
/// <param name="Body">The colour of the paint.</param>
/// <param name="Cut">The colour of the gaps between the parts, and of faces.</param>
/// <param name="Grain">The colour of the grain. Null for shadows, which are flat.</param>
internal sealed record Wood(Material Body, Material Cut, Material? Grain = null)
{
    /// <summary>Adds a shape that is carved from this wood.</summary>
    /// <param name="cuts">The outlines of the cuts in the shape. They are not drawn, but the grain bends around them.</param>
    /// <param name="unit">The length of a unit in the outline.</param>
    public void Draw(SceneObject part, int layer, string outline, IReadOnlyList<string>? cuts = null, float unit = 1)
    {
        part.Draw(layer, Body, outline);
        if (Grain is null) return;
        // The grain lies between this layer and the next one.
        var grain = part.Part("Grain", new(0, 0, -0.025f));
        foreach (var line in WoodGrain.Lines(outline, cuts ?? [], unit)) grain.Draw(layer, Grain, line);
    }
}

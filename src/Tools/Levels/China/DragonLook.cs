using Segno.Engine;

namespace Segno.Tools;

/// <summary>The materials of a dragon.</summary>
/// <param name="Rims">The edges of the scales, the eyelids and the nose.</param>
/// <param name="Tips">The longer, lighter tufts of the mane.</param>
internal sealed record DragonLook(Material Scales, Material Rims, Material Belly, Material Mane, Material Tips, Material Horns, Material Iris, Material Tongue);

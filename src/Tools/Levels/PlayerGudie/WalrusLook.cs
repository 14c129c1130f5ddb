using Segno.Engine;

namespace Segno.Tools;

/// <summary>The materials of a walrus.</summary>
/// <param name="Snout">The two cushions above the mouth.</param>
internal sealed record WalrusLook(Material Hide, Material Chest, Material Snout, Material Blush, Material Gum, Material Ivory, Material Nose);

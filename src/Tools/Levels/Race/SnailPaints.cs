using Segno.Engine;

namespace Segno.Tools;

/// <summary>The materials of the great snail.</summary>
/// <param name="White">The whites of the eyes.</param>
/// <param name="Blush">The cheeks.</param>
/// <param name="Dark">Pupils and mouth.</param>
/// <param name="Shine">The light in the eyes.</param>
internal sealed record SnailPaints(Material Skin, Material White, Material Blush, Material Dark, Material Shine);

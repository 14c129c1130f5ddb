using Segno.Engine;

namespace Segno.Tools;

/// <summary>The materials of a stone king.</summary>
/// <param name="Stone">His skin and his robe.</param>
/// <param name="Cloth">The cloth below his crown.</param>
/// <param name="Trim">His crown, his beard and his jewels.</param>
/// <param name="Eye">The light of his eyes.</param>
internal sealed record DesertKingLook(Material Stone, Material Cloth, Material Trim, Material Eye, Material Dark);

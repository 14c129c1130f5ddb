using Segno.Engine;

namespace Segno.Tools;

/// <summary>The materials of the pelican.</summary>
internal readonly record struct PelicanPaints(Material Plumes, Material Wing, Material Beak, Material Pouch, Material Ink);

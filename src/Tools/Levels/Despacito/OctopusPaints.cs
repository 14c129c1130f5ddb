using Segno.Engine;

namespace Segno.Tools;

/// <summary>The materials of the octopus.</summary>
internal readonly record struct OctopusPaints(Material Skin, Material Sucker, Material Ink);

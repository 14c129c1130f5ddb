using Segno.Engine;

namespace Segno.Tools;

/// <summary>The colours of a papercut: the paper, the holes in it, and the white and the black of its eyes.</summary>
internal sealed record CutColors(Material Paper, Material Hole, Material White, Material Black);

using Segno.Engine;

namespace Segno.Tools;

/// <summary>The colours of the stitches and of the gaps between them.</summary>
internal sealed record Wool(Material Stitch, Material Gap);

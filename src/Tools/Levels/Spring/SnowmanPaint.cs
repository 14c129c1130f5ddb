using Segno.Engine;

namespace Segno.Tools;

/// <summary>The materials of a snowman. Each of the first three is followed by the one for its brush strokes.</summary>
internal sealed record SnowmanPaint(Material Snow, Material Shade, Material Carrot, Material CarrotRing, Material Coal, Material CoalLight);

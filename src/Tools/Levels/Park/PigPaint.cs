using Segno.Engine;

namespace Segno.Tools;

/// <summary>The colours of a picture of the pig. `Eye` is the white of its eyes, and `Gap` is the thin gap around each part.</summary>
internal sealed record PigPaint(Material White, Material Shade, Material Snout, Material Flower, Material Leaf, Material Ink, Material Eye, Material Gleam,
    Material Gap);

using Segno.Engine;

namespace Segno.Tools;

/// <summary>The materials of a singing shell.</summary>
internal readonly record struct ClamPaints(Material Shell, Material Stripe, Material Lining, Material Ink);

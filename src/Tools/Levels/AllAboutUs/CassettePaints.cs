using Segno.Engine;

namespace Segno.Tools;

/// <summary>The materials of a cassette: its case, its label, and the coloured parts.</summary>
internal sealed record CassettePaints(Material Shell, Material Label, Material Stripe);

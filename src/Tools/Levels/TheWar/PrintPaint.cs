using Segno.Engine;

namespace Segno.Tools;

/// <summary>The two colours of a printed figure.</summary>
/// <param name="Cut">The colour of the cuts and of the gaps between the parts.</param>
internal sealed record PrintPaint(Material Body, Material Cut);

using Segno.Engine;

namespace Segno.Tools;

/// <summary>The colours of keys, eyes and other small parts, which cover what lies behind them.</summary>
internal readonly record struct PrintColors(Material White, Material Black);

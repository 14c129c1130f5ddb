namespace Segno.Game;

/// <summary>The coins and the missions that pay them.</summary>
public sealed class CoinsController : Singleton<CoinsController>
{
    /// <summary>A mission as it stands after a run.</summary>
    public readonly record struct CoinsRewardParams;
}

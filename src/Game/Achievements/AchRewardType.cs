namespace Segno.Game;

/// <summary>What a medal gives.</summary>
public enum AchRewardType
{
    None = 0,
    HEARTS = 1,
    REMOVEAd = 2,
    InfiniteHEARTS = 3,
}

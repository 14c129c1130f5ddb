namespace Segno.Game;

/// <summary>Rewards of medals.</summary>
public enum AchRewardType
{
    None = 0,
    HEARTS = 1,
    REMOVEAd = 2,
    InfiniteHEARTS = 3,
}

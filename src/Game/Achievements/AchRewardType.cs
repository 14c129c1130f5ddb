namespace Segno.Game;

/// <summary>The kinds of rewards for medals.</summary>
public enum AchRewardType
{
    None = 0,
    HEARTS = 1,
    REMOVEAd = 2,
    InfiniteHEARTS = 3,
}

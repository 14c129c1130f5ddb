namespace Segno.Game;

/// <summary>The rewards of a step of the score. Both level types mean the same: the level is locked until its step.</summary>
public enum TaskReward
{
    None = 0,
    Coin = 1,
    Heart = 2,
    Cube = 3,
    InfiniteHeart = 4,
    InfiniteCube = 5,
    Line = 6,
    LevelCoin = 7,
    LevelInApp = 8,
}

namespace Segno.Game;

/// <summary>Rewards of a step of the score. The two kinds of level mean the same: the level waits for its step.</summary>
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

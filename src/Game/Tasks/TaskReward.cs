namespace Segno.Game;

/// <summary>The kinds of rewards on the road of rewards. `LevelCoin` and `LevelInApp` mean the same: a level.</summary>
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

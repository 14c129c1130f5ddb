namespace Segno.Game;

/// <summary>
/// The rewards on the road of rewards. Both level types mean the same: a level that is locked until the player takes the rewards of its step.
/// </summary>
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

namespace Segno.Game;

/// <summary>The rewards of the lucky box and when it may be opened.</summary>
public sealed class LuckyBoxController : Singleton<LuckyBoxController>
{
    /// <summary>The kinds of reward that the box, and every feature that pays through its animation, can give.</summary>
    public enum Reward
    {
        NONE = 0,
        NEW_LEVEL = 1,
        CUBES = 2,
        HEART_CUBES = 3,
        COINS = 4,
        LINE_SKIN = 5,
        SPECIAL_GEMS_FOR_EVENT = 6,
        InfiniteCUBES = 7,
        Fragment = 8,
        ADRemoved = 9,
        InfiniteHeart = 10,
    }
}

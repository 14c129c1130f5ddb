namespace Segno.Game;

public sealed partial class LuckyBoxController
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

    /// <summary>One of the ten rewards of the box, with its place on the screen and its share of a thousand draws.</summary>
    public sealed class RewardTen(Reward kind, int location, int weight, int amount)
    {
        public Reward RewardType { get; } = kind;
        public int Location { get; } = location;
        public int Weight { get; } = weight;

        /// <summary>How many, or for how many minutes.</summary>
        public int Amount { get; } = amount;

        /// <summary>The weight of the next draw.</summary>
        public int WeightTemp { get; internal set; } = weight;

        /// <summary>The end of its range in the next draw.</summary>
        public int Percent { get; internal set; }
    }
}

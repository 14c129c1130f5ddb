namespace Segno.Game;

public sealed partial class LuckyBoxController
{
    /// <summary>The kinds of rewards that the lucky box and other features can give.</summary>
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

    /// <summary>One of the ten rewards of the lucky box, with its position on the screen and its weight out of 1000.</summary>
    public sealed class RewardTen(Reward kind, int location, int weight, int amount)
    {
        public Reward RewardType { get; } = kind;
        public int Location { get; } = location;
        public int Weight { get; } = weight;

        /// <summary>The amount, or the duration in minutes.</summary>
        public int Amount { get; } = amount;

        /// <summary>The weight in the current draw; 0 if the reward is not available.</summary>
        public int WeightTemp { get; internal set; } = weight;

        /// <summary>The upper end of the reward's range of random numbers in the current draw.</summary>
        public int Percent { get; internal set; }
    }
}

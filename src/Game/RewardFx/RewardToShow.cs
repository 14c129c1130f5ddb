using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// A reward in a box that is still closed. The player owns the reward, and its counter leaves it out until <see cref="FlyFrom"/> or
/// <see cref="Drop"/> is called. The first call counts.
/// </summary>
public sealed class RewardToShow
{
    private readonly Reward kind;
    private int amount;

    public RewardToShow(Reward kind, int amount)
    {
        (this.kind, this.amount) = (kind, amount);
        RewardsUnderWay.Instance.Add(kind, amount);
    }

    /// <summary>The box is open: the reward flies to its counter, which counts up at once.</summary>
    public void FlyFrom(Vector3 place)
    {
        var flying = amount;
        Drop();
        if (flying > 0) Rewards.Fly(kind, flying, place);
    }

    /// <summary>The counter shows the reward without a flight.</summary>
    public void Drop()
    {
        RewardsUnderWay.Instance.Add(kind, -amount);
        amount = 0;
    }
}

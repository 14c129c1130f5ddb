using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// A reward in a box that is still closed. The player owns the reward, but its counter does not include it until <see cref="FlyFrom"/> or <see
/// cref="Drop"/> is called. Only the first call has an effect.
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

    /// <summary>Call this when the box opens: the reward flies to its counter, and the counter includes it from now on.</summary>
    public void FlyFrom(Vector3 place)
    {
        var flying = amount;
        Drop();
        if (flying > 0) Rewards.Fly(kind, flying, place);
    }

    /// <summary>Adds the reward to its counter without a flight.</summary>
    public void Drop()
    {
        RewardsUnderWay.Instance.Add(kind, -amount);
        amount = 0;
    }
}

using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// A reward in a box that is still closed. The player already owns the reward, but the counter shows it only after <see cref="FlyFrom"/> or <see
/// cref="Drop"/>.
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

    /// <summary>Lets the reward fly to its counter, which now includes the reward. Call this when the box opens.</summary>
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

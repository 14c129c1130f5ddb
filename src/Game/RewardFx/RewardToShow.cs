using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// A reward that the player owns and has yet to see: its counter leaves it out from now on. Let it fly when the screen has shown it, and drop it when
/// the screen ends; only the first of the two counts.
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

    /// <summary>Kinds without a counter have nowhere to fly.</summary>
    public void FlyFrom(Vector3 place)
    {
        var flying = amount;
        Drop();
        if (flying > 0) Rewards.Fly(kind, flying, place);
    }

    /// <summary>The counter shows it at once.</summary>
    public void Drop()
    {
        RewardsUnderWay.Instance.Add(kind, -amount);
        amount = 0;
    }
}

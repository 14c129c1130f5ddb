using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// Rewards that the player owns already and has yet to see arriving. The counters leave it out until then; nothing of it is stored, so whatever
/// happens to a gift on its way, only its picture is lost.
/// </summary>
public sealed class RewardsUnderWay : Singleton<RewardsUnderWay>
{
    public Signal<Reward> Changed = new();

    private readonly int[] amounts = new int[Enum.GetValues<Reward>().Length];

    public void Add(Reward kind, int amount)
    {
        if (amount == 0) return;
        amounts[(int)kind] += amount;
        Changed.Raise(kind);
    }

    /// <summary>The part of a balance that its counter shows.</summary>
    public int Seen(Reward kind, int balance) => Math.Max(balance - amounts[(int)kind], 0);
}

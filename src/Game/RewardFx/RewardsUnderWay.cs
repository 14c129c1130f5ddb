using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// The amounts in boxes that are still closed. The player already owns them, but the counters leave them out to keep the content of the boxes secret.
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

    /// <summary>Returns the number that the counter shows for a balance: the balance without the amounts in closed boxes.</summary>
    public int Seen(Reward kind, int balance) => Math.Max(balance - amounts[(int)kind], 0);
}

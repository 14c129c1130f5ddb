using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// Amounts in boxes that are still closed. The player owns them already, but the counters would reveal what is in a box, so they leave these amounts
/// out. Nothing of this is stored.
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

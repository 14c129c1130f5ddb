/*
 * Captures five balances with Read and puts the differences between two such moments into words
 * with Since.
 */
using Segno.Game;

namespace Segno.Tools;

/// <summary>A player's balances at one moment.</summary>
internal readonly record struct Wallet(int Coins, int Hearts, int Notes, int Songs, int Skins)
{
    public static Wallet Read() => new(CoinsController.Instance.Coins, HeartsController.Instance.Hearts, MusicNoteActivityManager.Instance.GetNotes(),
        LevelUnlockController.Instance.GetUnlockedLevels().Count, LineCustomizationController.Instance?.UnlockedHeads.Count ?? 0);

    public string Since(Wallet before)
    {
        (int Count, string Name)[] changes = [(Coins - before.Coins, "coins"), (Hearts - before.Hearts, "hearts"),
            (Notes - before.Notes, "notes"), (Songs - before.Songs, "song"), (Skins - before.Skins, "skin")];
        // Unchanged values are left out: 120 coins that become 70, with one more song, give "-50
        // coins, 1 song". No change gives an empty text.
        return string.Join(", ", changes.Where(static change => change.Count != 0).Select(static change => $"{change.Count} {change.Name}"));
    }
}

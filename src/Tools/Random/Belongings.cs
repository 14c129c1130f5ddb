using Segno.Game;

namespace Segno.Tools;

/// <summary>A player's possessions that must not be lost when the game ends.</summary>
internal sealed record Belongings(int Coins, int Hearts, int Cubes, IReadOnlyList<(string Name, int Percent, int Crowns, int Diamonds)> Levels)
{
    public static Belongings Take()
    {
        if (!PluginManager.IsPluginManagerReady || EnergyController.Instance is not { } energy) return new(0, 0, 0, []);
        var hearts = HeartsController.Instance;
        // Hearts above the limit are excluded, because they expire at the end of the day.
        return new(CoinsController.Instance.Coins, Math.Min(hearts.Hearts, hearts.MaxHearts), energy.Energy,
            [.. LevelsController.INSTANCE.Levels.Select(static level => (level.Name, level.Percent, level.StarsCollected, level.DiamontsCollected))]);
    }

    /// <summary>Returns a description of the first loss in a later state; null if nothing is missing.</summary>
    public string? FindLossIn(Belongings later)
    {
        if (later.Coins < Coins || later.Hearts < Hearts || later.Cubes < Cubes)
            return $"{Coins} coins, {Hearts} hearts, {Cubes} cubes became {later.Coins}, {later.Hearts}, {later.Cubes}";
        foreach (var level in Levels)
        {
            var found = later.Levels.FirstOrDefault(other => other.Name == level.Name);
            if (found.Percent < level.Percent || found.Crowns < level.Crowns || found.Diamonds < level.Diamonds) return $"{level} became {found}";
        }

        return null;
    }
}

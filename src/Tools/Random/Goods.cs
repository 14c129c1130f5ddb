using Segno.Game;

namespace Segno.Tools;

/// <summary>How much the player owns of the goods that coins can buy. Each purchase must change at least one value.</summary>
internal readonly record struct Goods(
    int Songs, int Skins, int Notes, int Drops, int Tickets, int Boxes, int Hearts, int Cubes, double FreeMinutes, int Revives, bool HasPath)
{
    public static Goods Take()
    {
        var towers = TowerController.Instance;
        var help = LevelStartHintRescueModel.Instance;
        var hearts = HeartsController.Instance;
        var energy = EnergyController.Instance!;
        return new(
            LevelUnlockController.Instance.GetUnlockedLevels().Count,
            LineCustomizationController.Instance?.UnlockedHeads.Count ?? 0,
            MusicNoteActivityManager.Instance.GetNotes(),
            DropsWaterGameController.Instance.CurrentSpecialGemsCount,
            towers.GetTicketCount(TowerName.Samurai) + towers.GetTicketCount(TowerName.VGame),
            LuckyBoxLotteryManager.LuckCount,
            hearts.Hearts,
            energy.Energy,
            hearts.InfiniteMinutesLeft + energy.InfinityModeMinutesLeft,
            (hearts.IsRunPaid ? 1 : 0) + (LevelsButtonsController.FocusedLevelName is { } level ? help.LevelRescues(level) : 0),
            help.IsHintPaidHere);
    }

    /// <summary>
    /// Whether any value is higher than before. `Boxes` counts opened boxes and returns to 0 after every tenth box, so any change of it counts.
    /// </summary>
    public bool HasMoreThan(Goods before) =>
        Songs > before.Songs
        || Skins > before.Skins
        || Notes > before.Notes
        || Drops > before.Drops
        || Tickets > before.Tickets
        || Boxes != before.Boxes
        || Hearts > before.Hearts
        || Cubes > before.Cubes
        || FreeMinutes > before.FreeMinutes
        || Revives > before.Revives
        || HasPath && !before.HasPath;
}

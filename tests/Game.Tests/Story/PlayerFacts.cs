/*
 * Reads the state of the running game from its controllers and yields it as text: currencies, one
 * line for each level, then skins, medals, tasks, events and settings. As an iterator it reads
 * nothing until it is enumerated, and it reads each line only when that line is asked for, so the
 * game must be started first. ReturningPlayerTests looks for stored lines among these, so an
 * additional line does no harm, but a changed one does.
 */
namespace Segno.Game.Tests;

/// <summary>
/// Describes everything that a player has earned, with one fact on each line. Stored files contain these lines, so their text must not change.
/// </summary>
internal static class PlayerFacts
{
    public static IEnumerable<string> Tell()
    {
        var medals = LevelAchievementController.Instance;
        var skins = LineCustomizationController.Instance!;
        var (tasks, events, notes) = (TaskController.Instance, ActivityController.Instance, MusicNoteActivityManager.Instance);
        yield return $"{CoinsController.Instance.Coins} coins, {HeartsController.Instance.Hearts} hearts, {EnergyController.Instance!.Energy} cubes";
        foreach (var level in LevelsController.INSTANCE.Levels)
        {
            // Only a permanent unlock counts as open.
            var state = LevelUnlockController.Instance.IsUnlockedPermanently(level.LevelInAppName) ? "open" : "closed";
            yield return $"{level.Name}: {level.Percent} %, {level.StarsCollected} crowns, {level.DiamontsCollected} diamonds, "
                + $"{state}, perfect {medals.GetLevelPerfect(level.LevelInAppName)}";
        }

        yield return $"Skins: {string.Join(" ", Enum.GetValues<LineCustomizationNames>().Where(skins.IsPermanentUnlocked))}; "
            + $"wears {skins.CurrentSettings!.Type}";
        yield return "Medals: " + string.Join(" ", medals.Medals.Select(medal => $"{medal} {medals.GetMedalTaskState(medal)}"));
        var steps = tasks.GetScoreDataList().Where(step => tasks.IsAddTaskHaveGetScoreReward(step.id)).Select(static step => step.id);
        yield return $"Tasks: {tasks.LoadTaskScore()} points, at {string.Join("-", tasks.taskIndex)}, steps taken {string.Join(" ", steps)}";
        // Without an activity the count is null and leaves an empty place before "pieces".
        yield return $"Song event: {events.getDespactioActivity()?.GetCollectedCount()} pieces, stage {events.GetDespcitoStage()}; "
            + $"{DropsWaterGameController.Instance.CurrentSpecialGemsCount} drops; "
            + $"{notes.GetNotes()} notes, song {notes.GetRunningLevelIndex()}; chest {ChestCollectController.Instance.GetProgressText()}";
        yield return $"Settings: {Translator.usedLanguage}, {QualityManager.Instance.CurrentQuality}, {AudioCalibration.Instance!.CustomOffset:F2}";
    }
}

/*
 * Runs different rewards through one common test and checks the step-by-step payment for videos
 * separately. An entry of the table says how a reward is reached, how it is taken, which balance
 * it changes and by how much. The common test takes the reward, cuts the power, restarts and tries
 * again, and the balance may have grown just once. A new reward is covered by adding an entry,
 * since the test cases are made from the keys.
 */
using static Segno.Game.SocialFollowController;

namespace Segno.Game.Tests;

/// <summary>
/// Tests that each reward is paid exactly once, in the same call that marks it as taken. A power cut loses neither the payment nor the mark, and no
/// screen has to be open.
/// </summary>
public class EarningsTests : StoryTest
{
    /// <summary>
    /// Reach and Take are both called again after the restart, so they must tolerate a reward that
    /// has already been paid. The delegates look up the controllers when they run and thus reach
    /// the instances of the current game.
    /// </summary>
    private static readonly Dictionary<string, Earning> earnings = new()
    {
        ["Step of the tasks"] = new(static () => Tasks.SaveTaskScore(60), static () => Tasks.AddRewards(1), Coins, 50),
        ["Medal"] = new(PlayPerfectly, static () => Medals.Claim(MedalType.SeasonMedal, 2), Hearts, 10),
        ["Medal of all songs"] = new(static () => { }, TakeSongReward, Coins, 500),
        ["Song for notes"] = new(PlayForNotes, static () => Notes.PayLevel(), static () => Notes.GetNotes(), 1),
        ["Anniversary"] = new(static () => Anniversary.SetStageProgress(1, 1), static () => Anniversary.Take(1, 11), Hearts, 5),
        ["Visit"] = new(static () => Social.rewards[0] = 25, static () => Social.PayVisit(ApplicationType.FACEBOOK), Coins, 25),
        ["Top of the tower"] = new(ClimbTower, static () => Tower.TakeFinalLevel(TowerName.Samurai), Songs, 1),
    };

    /// <summary>
    /// The cases carry just the name, which keeps them readable in the test list, and the test
    /// finds the delegates by it.
    /// </summary>
    public static TheoryData<string> Names => [.. earnings.Keys];

    private static TaskController Tasks => TaskController.Instance;

    private static LevelAchievementController Medals => LevelAchievementController.Instance;

    private static MusicNoteActivityManager Notes => MusicNoteActivityManager.Instance;

    private static AnniversaryEventController Anniversary => AnniversaryEventController.Instance;

    private static SocialFollowController Social => SocialFollowController.Instance;

    private static TowerController Tower => TowerController.Instance;

    [Theory]
    [MemberData(nameof(Names))]
    public void APrizeIsPaidOnceByWhoeverNotesThatItWasTaken(string name)
    {
        var earning = earnings[name];
        StartInMenu();
        // The balance is read after the menu has opened, so that anything granted at the start
        // does not count as part of the reward.
        var before = earning.Count();
        earning.Reach();
        earning.Take();
        // The payment is checked before another frame runs, so one that waits for an animation or
        // a screen would fail here.
        Assert.Equal(before + earning.Amount, earning.Count());

        // Two frames are all the time the game has to save before the power goes.
        Host.Step(2);
        RestartAfterPowerCut();
        StartInMenu();
        earning.Reach();
        earning.Take();
        // The same total as before the cut proves two things: the payment was kept, and the second
        // attempt added nothing. A lost payment with a kept mark would come out lower.
        Assert.Equal(before + earning.Amount, earning.Count());
    }

    [Fact]
    public void EachVideoOfAResultAddsMoreUntilItsBarIsFull()
    {
        StartInMenu();
        var result = EndPanelController.Instance;
        // The 50 coins are entered as the result of a run without being paid into the wallet, so
        // the wallet later holds just what the videos added.
        result.baseCoins = result.shownCoins = 50;
        result.ComputeTotalWithMultipliers();
        var steps = new List<int>();
        while (result.modeBAvailable) steps.Add(result.PayStep());
        // The steps are 1, 1.5 and 2 times the base of 50. Together they make 225, and the display
        // adds the 50 it started with to reach 275.
        Assert.Equal([50, 75, 100], steps);
        Assert.Equal((225, 275), (Coins(), result.shownCoins));
    }

    private static int Coins() => CoinsController.Instance.Coins;

    private static int Hearts() => HeartsController.Instance.Hearts;

    private static int Songs() => LevelUnlockController.Instance.GetUnlockedLevels().Count;

    private static void PlayPerfectly()
    {
        // All levels of the medal must be perfect for its last stage, so each is unlocked and
        // marked in turn.
        foreach (var level in Medals.GetMedalLevels(MedalType.SeasonMedal)!)
        {
            LevelUnlockController.Instance.UnlockLevel(level);
            Medals.SetLevelPerfect(level, true);
        }
    }

    // Opens the reward as the game does: only if it has not been paid yet.
    private static void TakeSongReward()
    {
        // After the restart HasSongReward is true if the mark was kept, and then nothing is built.
        // A lost mark would therefore show up as a second payment.
        if (!Medals.HasSongReward()) World.Build("Prefab/Achievement/AchievementActivityReward")!.Get<AchievementActivityReward>()!.Init();
    }

    private static void ClimbTower() => Tower.SetRunningLevelIndex(TowerName.Samurai, 4);

    private static void PlayForNotes() => PlayerDataStore.Instance.SetInt("Musicial_Running_Level_Index", 1);

    /// <summary>
    /// Count reads a balance and must not change it, as it runs before and after the reward is
    /// taken.
    /// </summary>
    private sealed record Earning(Action Reach, Action Take, Func<int> Count, int Amount);
}

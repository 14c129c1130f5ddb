/*
 * Follows the song event from its first pieces to its end: tasks give pieces, pieces finish
 * stages, and stages pay coins, a skin and finally the song. Most tests enter through ComeToMenu,
 * change the progress through SongEvent or the event's page, and then check coins, unlocked
 * rewards and the icon in the menu. Several restart the game, also with a moved clock, because
 * rewards must be paid once and survive a restart.
 */
using static Segno.Game.GameState;
using static Segno.Game.LevelInAppName;

namespace Segno.Game.Tests;

public class SongEventTests : StoryTest
{
    private static ActivityController Activities => ActivityController.Instance;
    private static DespacitoActivityController SongEvent => Activities.getDespactioActivity()!;
    private static int Coins => CoinsController.Instance.Coins;

    [Fact]
    public void EachStagePaysOnceAndTheLastOneEndsTheEvent()
    {
        ComeToMenu(isFirst: true);
        // The plate number has to be raised before the event's icon appears, and the column shows
        // the change only after a refresh.
        Activities.AddPlateNumber(15);
        EdgeColumn.Refresh();
        Assert.True(IsIconShown());
        SongEvent.AddCollected(10);
        var coins = Coins;
        Game.ChangeState(NEW_DESPACITO);
        Click("Collect");
        // The first stage needs 8 pieces. After the payment the count stands at 8 and not at 10,
        // so the 2 pieces above the need do not carry over into stage 2.
        Assert.Equal((coins + 50, 8, 2), (Coins, SongEvent.GetCollectedCount(), Activities.GetDespcitoStage()));

        RestartAfterPowerCut();
        ComeToMenu();
        // The payment must already be stored when the power goes. Otherwise the stage would be
        // found unpaid here and its 50 coins would be paid twice.
        Assert.Equal((coins + 50, 0), (Coins, SongEvent.FindUnpaidStage()));
        // All other pieces come from runs, while the event's page stays closed.
        SongEvent.AddCollected(99);
        Restart(daysLater: -1);
        ComeToMenu();
        Game.ChangeState(NEW_DESPACITO);
        Host.RunFor(1);
        // Progress that arrives now does not change the last window. The window and the title of the page both show the song's name.
        SongEvent.TaskProgressed.Raise(TaskType.Checkpoint, false);
        Assert.Equal(2, World.FindAll<Text>().Count(static text => text.Content == "Lane Nine"));
        Click("OK");
        Await(MENU);
        Assert.True(LineCustomizationController.Instance!.IsPermanentUnlocked(LineCustomizationNames.Domino));
        Assert.True(LevelUnlockController.Instance.IsUnlockedPermanently(Race));
        // The later stages add no coins. An order of "-1" and LENGTH as the level to unlock show
        // that no event is left to follow.
        Assert.Equal((coins + 50, "-1", LENGTH, false), (Coins, Activities.Order, Activities.needUnLockNeme, IsIconShown()));

        Restart(daysLater: 1);
        ComeToMenu();
        Assert.Equal((coins + 50, SpecialEventType.NONE, false), (Coins, Activities.getActivityType(), IsIconShown()));
    }

    [Fact]
    public void WhoeverBuysTheSongKeepsWhatHeHasWon()
    {
        ComeToMenu(isFirst: true);
        Activities.AddPlateNumber(15);
        SongEvent.AddCollected(20);
        var coins = Coins;
        // Owning the song ends the event, so unlocking it has to settle what is open: the 50 coins
        // of the finished stage and the skin, although neither was collected on the page.
        Assert.True(Activities.WouldEndWith(Race));
        LevelUnlockController.Instance.UnlockLevel(Race);
        EdgeColumn.Refresh();
        Assert.Equal((coins + 50, true, false),
            (Coins, LineCustomizationController.Instance!.IsPermanentUnlocked(LineCustomizationNames.Domino), IsIconShown()));
    }

    [Fact]
    public void TheSkinGoesOnlyToPlayersWhoOwnTheSong()
    {
        // Two conditions must hold together. The first call fails because the song is not owned,
        // the second because the reward belongs to another event, and only the third meets both.
        ComeToMenu(isFirst: true);
        Activities.PlayerRewardAdded(ActivityType.DESPACITO_ACTIVITY_TYPE);
        Assert.False(IsSkinOwned());
        LevelUnlockController.Instance.UnlockLevel(Race);
        Activities.PlayerRewardAdded(ActivityType.FADED_ACTIVITY_TYPE);
        Assert.False(IsSkinOwned());
        Activities.PlayerRewardAdded(ActivityType.DESPACITO_ACTIVITY_TYPE);
        Assert.True(IsSkinOwned());

        static bool IsSkinOwned() => LineCustomizationController.Instance!.IsPermanentUnlocked(LineCustomizationNames.Domino);
    }

    // The stored progress comes from an event with another song, so the player already owns this one.
    [Fact]
    public void AnEventWhoseSongThePlayerHasPaysItsFinishedStages()
    {
        ComeToMenu(isFirst: true);
        SongEvent.AddCollected(9);
        var coins = Coins;
        // Writes the unlock straight into the store, past LevelUnlockController, so the event does
        // not end at once. The next start finds the song owned and pays the stage that the 9
        // pieces had finished.
        PlayerDataStore.Instance.SetBool("levelUnlockDataName_Race", true);
        Restart();
        ComeToMenu();
        Assert.Equal(coins + 50, Coins);
    }

    [Fact]
    public void TheLastPieceFromATaskWinsTheSongAndTheSkinAtOnce()
    {
        ComeToMenu(isFirst: true);
        // Puts the player one piece short. The finished task gives one piece, and 39 + 1 = 40
        // completes the last stage, so both rewards are unlocked before any window is confirmed.
        SongEvent.SetCollected(39);
        SongEvent.ProgressTask(TaskType.Checkpoint, 3);
        SongEvent.ClaimTask(TaskType.Checkpoint);
        Assert.True(LevelUnlockController.Instance.IsUnlockedPermanently(Race));
        Assert.True(LineCustomizationController.Instance!.IsPermanentUnlocked(LineCustomizationNames.Domino));
        Assert.Equal(TaskReceivedState.AgreedButNotReceived, SongEvent.eventState);
    }

    [Fact]
    public void RunsAndHeartsBringTheTasksOn()
    {
        ComeToMenu(isFirst: true);
        Activities.AddPlateNumber(15);
        for (var run = 0; run < 3; run++) LevelBase.LevelStarted.Raise(LevelsController.INSTANCE.Levels[0]);
        HeartsController.Instance.RaiseReviveCountChanged(1);
        Game.ChangeState(NEW_DESPACITO);
        Host.RunFor(1);
        var texts = World.FindAll<Text>().ConvertAll(static text => text.Content);
        // The sort key only fixes an order for the comparison: "(3/3)" gives 5 * 10 + 40 = 90,
        // "X1" gives 2 * 10 + 88 = 108, and "New look x1" gives 11 * 10 + 78 = 188. Intersect also
        // drops repeated texts.
        Assert.Equal(["(3/3)", "X1", "New look x1"], texts.Intersect(["(3/3)", "X1", "New look x1"]).OrderBy(static text => text.Length * 10 + text[0]));
        Click("Collect");
        Click("Collect");
        Assert.Equal((2, false), (SongEvent.GetCollectedCount(), SongEvent.HasRewardToClaim()));
        // Any level counts for the first task, so its button opens no level.
        Click("Go");
        Assert.Equal(NEW_DESPACITO, State);
        Host.PressKey(Key.Escape);
        Await(MENU);
        // Back in the menu, the song of the event is the one in focus.
        Assert.Equal(Race, LevelsButtonsController.FocusedLevelName);
    }

    [Fact]
    public void ThePageCountsAlsoPiecesAboveWhatAStageNeeds()
    {
        ComeToMenu(isFirst: true);
        Activities.AddPlateNumber(15);
        SongEvent.AddCollected(10);
        Game.ChangeState(NEW_DESPACITO);
        Host.RunFor(1);
        Assert.Contains(World.FindAll<Text>(), static text => text.Content == "10/8");
    }

    /// <summary>
    /// LENGTH stands for no remembered level. Going back normally clears the memory, but a page
    /// opened from a result keeps it.
    /// </summary>
    [Theory]
    [InlineData(false, LENGTH)]
    [InlineData(true, Piano)]
    public void ARememberedLevelWaitsWhileThePageLeadsBackToAResult(bool isFromResult, LevelInAppName remembered)
    {
        ComeToMenu(isFirst: true);
        Activities.OLDInAppName = Piano;
        NewDespacitoPanel.isOnEndPanelEnter = isFromResult;
        Game.ChangeState(NEW_DESPACITO);
        Host.RunFor(1);
        NewDespacitoPanel.Inastance!.OnClickBack();
        Assert.Equal((MENU, remembered), (State, Activities.OLDInAppName));
    }

    [Fact]
    public void AClockThatIsSetBackAndOnAgainBringsNoSecondDayOfTasks()
    {
        ComeToMenu(isFirst: true);
        Activities.AddPlateNumber(15);
        // Three pieces today and one after the clock is set back reach the daily limit of four.
        // The attempt after the clock is set on again must bring nothing, so 3 + 1 + 0 = 4.
        FinishTask(3);
        Restart(daysLater: -1);
        ComeToMenu();
        FinishTask(1);
        Restart(daysLater: 1);
        ComeToMenu();
        FinishTask(1);
        Assert.Equal(4, SongEvent.GetCollectedCount());

        // Completes the task of three runs and takes its piece. The task pays up to four times a day.
        static void FinishTask(int times)
        {
            for (var i = 0; i < times; i++)
            {
                SongEvent.ProgressTask(TaskType.Checkpoint, 3);
                SongEvent.ClaimTask(TaskType.Checkpoint);
            }
        }
    }

    [Theory]
    [InlineData(Race, true)]
    [InlineData(Race, false)]
    [InlineData(Despacito, false)]
    public void ATrialEndsWhereItsStageSaysAndGoesOnFromThere(LevelInAppName song, bool isBought)
    {
        ComeToMenu(isFirst: true);
        Activities.AddPlateNumber(15);
        // Gives enough coins for the rows that buy the song at the end of the excerpt.
        CoinsController.Instance.IncreaseCoins(1000, default, true);
        if (song == Despacito)
        {
            // If the event is about this song, the excerpt is played without a video.
            var row = LocalModelManager.Instance.ActivityChannels_Activity.GetBeanById(1)!;
            // Changes the event's row through reflection. The activity is ordered and refreshed
            // only afterwards, so that the controllers work with the changed row.
            typeof(ActivityBean).GetProperty(nameof(row.Reward))!.SetValue(row, "1,37;2,37");
            typeof(ActivityBean).GetProperty(nameof(row.Specific))!.SetValue(row, 0);
            Activities.SetOrderActivity(1, true);
            Activities.Refresh();
        }

        Game.ChangeState(NEW_DESPACITO);
        Click(song == Despacito ? "Play an excerpt" : "Try it");
        StartRun();
        Await(TRIAL_INFO_POP_UP_ONLEVEL, 60);
        // No other screen replaces the popup at the end of the excerpt.
        Host.RunFor(2);
        Assert.Equal((TRIAL_INFO_POP_UP_ONLEVEL, false), (State, Level.IsRunCompleted));
        // Remembers where the excerpt ended. After the song is unlocked, the next run must go on
        // from here, and 4 seconds of play leave a margin over the 2 that the check asks for.
        var place = Level.SavePoints!.trialPoint!.SoundtrackTime;

        if (isBought) Click("Unlock");
        else LevelsButtonsController.Instance!.UnlockLevelTemoporarly();
        StartRun();
        Host.RunFor(4);
        // The temporary unlock lets the player go on but does not make the song count as unlocked;
        // only buying it does.
        Assert.Equal((GAMEPLAY, true, isBought), (State, Level.CurrentTime > place + 2, LevelUnlockController.Instance.IsUnlocked(song)));
    }

    /// <summary>
    /// The icon can be in the world while it is hidden, so its name alone does not prove that the
    /// player sees it.
    /// </summary>
    private static bool IsIconShown() =>
        World.FindAll<EdgeIcon>().Exists(static icon => icon.SceneObject.Name == "SongEvent" && icon.SceneObject.IsActiveInTree);

    /// <summary>
    /// Only the first start of a test shows the two windows that are closed here. After a restart,
    /// isFirst must stay false, or the clicks would look for buttons that are not there.
    /// </summary>
    private void ComeToMenu(bool isFirst = false)
    {
        Start();
        if (isFirst)
        {
            Click("OK");
            Click("Back");
        }

        Await(MENU);
    }
}

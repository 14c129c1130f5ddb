/*
 * Follows rewards through the whole game: they are booked in the wallet at once, while the
 * counter, the flying coins and the boxes show them later. The tests therefore compare the balance
 * in CoinsController and HeartsController with the text on screen, and some restart the game in
 * the middle of an animation to see that nothing is lost. OpenMenu brings a new game to the menu,
 * and OpenBoxes goes on from there to the boxes that are offered before a song. Waiting times
 * matter, since many checks look at a moment within an animation.
 */
using static Segno.Game.GameState;
using static Segno.Game.LuckyBoxController;

namespace Segno.Game.Tests;

/// <summary>Tests rewards from the moment when the player owns them until the end of their animation.</summary>
public class GiftTests : StoryTest
{
    private static CoinsController Wallet => CoinsController.Instance;

    /// <summary>
    /// Coins as the counter on screen shows them, which can lag behind Wallet.Coins while an
    /// animation runs.
    /// </summary>
    private static string SeenCoins => World.Find<CoinsText>()!.SceneObject.Get<Text>()!.Content;

    [Fact]
    public void TheCounterCountsUpWhileCoinsFlyToIt()
    {
        OpenMenu();
        Rewards.Give(ItemName.Coin, 120, from: Vector3.Zero);
        // The balance is complete before a single frame has passed. Only the counter still has to
        // catch up.
        Assert.Equal(120, Wallet.Coins);
        Host.RunFor(0.2);
        Assert.NotEqual("0", SeenCoins);
        Assert.True(Game.HasPanel(COINSANIM));

        Host.RunFor(0.9);
        Assert.Equal("120", SeenCoins);
        Assert.True(Host.RunUntil(() => !Game.HasPanel(COINSANIM), 2));
        // The coin animation lies over the current page as a panel of its own and leaves the state
        // alone.
        Assert.Equal(MENU, State);
    }

    [Fact]
    public void AsManyCrownsFlyAsWereCollectedAndGrowOnTheirWay()
    {
        OpenMenu();
        RewardAnimController.Instance.ShowCrownsAnim(Vector3.Zero, 7);
        var crowns = Game.GetPanel(CROWNANIM)!.Children.Where(static crown => crown.IsActive).ToArray();
        // The sizes are copied to an array now. A lazy query would read them only after the
        // animation has run, and would then compare each crown with itself.
        var sizes = crowns.Select(static crown => crown.Transform.LocalScale.X).ToArray();
        Assert.Equal(7, sizes.Length);
        Host.RunFor(0.3);
        Assert.All(crowns.Zip(sizes), static pair => Assert.True(pair.First.Transform.LocalScale.X > pair.Second));
    }

    [Fact]
    public void AGiftBelongsToThePlayerBeforeItsBoxOpens()
    {
        OpenMenu();
        LuckyBoxLotteryManager.Instance.GrantRewards([Reward.COINS, Reward.HEART_CUBES], [100, 3], false, false);
        Assert.Equal((100, 3), (Wallet.Coins, HeartsController.Instance.Hearts));
        // The power cut comes 0.1 s after the grant, before any box has been tapped, so the
        // rewards can only come back from saved data.
        Host.RunFor(0.1);
        RestartAfterPowerCut();
        Start();
        Await(MENU);
        Host.RunFor(1);
        Assert.Equal((100, 3), (Wallet.Coins, HeartsController.Instance.Hearts));
    }

    [Fact]
    public void TapsUnpackAllGiftsOneAfterTheOther()
    {
        OpenMenu();
        LuckyBoxLotteryManager.Instance.GrantRewards([Reward.COINS, Reward.HEART_CUBES], [100, 3], false, false);
        Host.Step(2);
        // The wallet already holds 100 coins, but the counter must not give away the content of a
        // box that is still closed.
        Assert.Equal("0", SeenCoins);
        // Fast taps do not skip anything, because each box waits for its own tap.
        var gifts = World.Find<LuckyBoxAnimNew>()!.SceneObject;
        // Twelve taps within 0.6 s are too fast to get through both boxes, so the button to
        // collect is still hidden afterwards.
        for (var taps = 0; taps < 12; taps++)
        {
            Tap();
            Host.RunFor(0.05);
        }

        Assert.False(gifts.Child("Body/Collect")!.IsActive);
        // One tap per second leaves time for each step of the unpacking. The loop ends as soon as
        // the button appears, or after 8 s at the latest.
        for (var seconds = 0; seconds < 8 && !gifts.Child("Body/Collect")!.IsActive; seconds++)
        {
            Tap();
            Host.RunFor(1);
        }

        Click("Collect");
        Await(MENU);
        // The counter moves only after collecting. The balance checked below is still the one from
        // the start, so collecting does not pay again.
        Assert.True(Host.RunUntil(() => SeenCoins == "100", 3), SeenCoins);
        Assert.Equal((100, 3), (Wallet.Coins, HeartsController.Instance.Hearts));
    }

    [Fact]
    public void ABoxIsPaidAndOwnedAtOnceHoweverOftenOnePresses()
    {
        OpenMenu();
        Rewards.Give(ItemName.Coin, 250);
        Game.ChangeState(LUCKY_BOX);
        Host.RunFor(1);
        var page = World.Find<LuckyBoxPanel>()!;
        // Skips a random number, because the first prize would be as many coins as the box costs.
        _ = Chance.Value;
        // The second press in the same frame must be ignored. Otherwise the count of opened boxes
        // would be 2.
        page.BuyLuckyBox();
        page.BuyLuckyBox();
        // All that a box may change is put into one text, so whichever prize comes up can be
        // compared before and after the restart.
        var owned = Owned();
        Assert.NotEqual("250", owned.Split(' ')[0]);
        Assert.Equal(1, LuckyBoxLotteryManager.LuckCount);

        Host.RunFor(0.5);
        RestartAfterPowerCut();
        Start();
        Await(MENU);
        Assert.Equal(owned, Owned());

        static string Owned() =>
            $"{CoinsController.Instance.Coins} coins, {HeartsController.Instance.Hearts} hearts, {EnergyController.Instance!.Energy} cubes, "
        + $"{EnergyController.Instance.InfinityMode} {HeartsController.Instance.IsInfiniteMode}";
    }

    [Fact]
    public void ABoxOpensAfterItsVideo()
    {
        OpenMenu();
        Game.ChangeState(LUCKY_BOX);
        Host.RunFor(1);
        Click("Watch a preview to open");
        Host.RunFor(4);
        // After 4 s the video is still running, and a box counts only once its video has been
        // watched.
        Assert.Equal(0, LuckyBoxLotteryManager.LuckCount);
        Await(CanCollect, "The end of the lottery", 30);
        Assert.Equal((1, LUCKY_BOX), (LuckyBoxLotteryManager.LuckCount, State));
    }

    [Fact]
    public void ARewardThatIsTakenWhileItRisesIsSeenForASecond()
    {
        OpenMenu();
        Rewards.Give(ItemName.Coin, 100);
        // With nine boxes counted, the next one is the tenth and holds a better reward.
        PlayerDataStore.Instance.SetInt("LuckyBoxLotteryCount", 9);
        Game.ChangeState(LUCKY_BOX);
        Host.RunFor(1);
        World.Find<LuckyBoxPanel>()!.BuyLuckyBox();
        Await(CanCollect, "The end of the lottery", 30);
        var card = World.Find<RewardCard>()!.SceneObject.Child("Card")!;
        Click("Collect");
        // At 0.8 s after the click the card still has to be there in full size, although it was
        // taken while it was rising. At 1.2 s it has to be gone.
        Host.RunFor(0.8);
        Assert.Equal((true, Vector3.One), (card.IsActive, card.Transform.LocalScale));
        Host.RunFor(0.4);
        Assert.False(card.IsActive);
    }

    [Fact]
    public void FiveBoxesAtOnceArePaidOnceAndLieOnOneCard()
    {
        OpenMenu();
        Rewards.Give(ItemName.Coin, 700);
        PlayerDataStore.Instance.SetInt("LuckyBoxLotteryCount", 7);
        Game.ChangeState(LUCKY_BOX);
        Host.RunFor(1);
        var page = World.Find<LuckyBoxPanel>()!;
        // The second press must not buy again. From a count of 7, five boxes lead over 10 to 2.
        page.BuyLuckyBoxBig();
        page.BuyLuckyBoxBig();
        // Every tenth box contains a better reward. Here it is the third of the five boxes, so two boxes count towards the next ten.
        Assert.Equal(2, LuckyBoxLotteryManager.LuckCount);
        // Five boxes cost 500, so the counter falls from 700 to 200. The prizes are in the wallet
        // by then but do not show on the counter until they are collected.
        Assert.True(Host.RunUntil(() => SeenCoins == "200", 2), SeenCoins);
        Tap();
        Host.RunFor(3);
        Assert.False(CanCollect());
        Await(CanCollect, "The end of the lottery", 60);
        Click("Collect");
        Assert.True(Host.RunUntil(() => SeenCoins == $"{Wallet.Coins}", 5), SeenCoins);
        Assert.Equal(LUCKY_BOX, State);
    }

    [Fact]
    public void NoVideoStartsWhileTheNextBoxesAreAboutToOpen()
    {
        OpenMenu();
        Rewards.Give(ItemName.Coin, 600);
        Game.ChangeState(LUCKY_BOX);
        Host.RunFor(1);
        World.Find<LuckyBoxPanel>()!.BuyLuckyBox();
        Await(CanCollect, "The end of the lottery", 30);
        // Both clicks follow each other directly. The first one already claims the page for the
        // next five boxes, so the second must not start a video.
        Click("Five more");
        Click("Watch a preview to open");
        Assert.False(VideoAdManager.Instance.IsVideoPlaying());
        Host.RunFor(1);
        // One box from before and five new ones make 6. A box from the video would make it 7.
        Assert.Equal(6, LuckyBoxLotteryManager.LuckCount);
    }

    /// <summary>
    /// Tells whether the lottery is over, which is when a button labelled "Collect" exists and
    /// reacts to presses. A button that is only visible does not count.
    /// </summary>
    private static bool CanCollect() =>
        World.FindAll<Button>().Exists(static button => button.CanReact && button.SceneObject.Find<Text>() is { Content: "Collect" });

    [Fact]
    public void MissionsAreShownPageByPageAndLeadOn()
    {
        OpenMenu();
        World.Create("Panel/CoinsRewardPopup", Controller.Instance!.panelParent!);
        Host.Step(2);
        // Four missions with 10 coins each, which are too many for the popup to be finished within
        // 6 s.
        var missions = Enumerable.Range(0, 4)
            .Select(static i => new CoinsController.CoinsRewardParams((CoinSystemType)i, "", "", 10, 1, MissionDoneType.ActualDone)).ToArray();
        // The second argument is the state that follows when all pages have been shown. The popup
        // gets there without any press.
        CoinsRewardPopup.Instance!.ShowReward(missions, SETTINGS);
        Assert.Equal(COINS_REWARD, State);
        Host.RunFor(6);
        Assert.Equal(COINS_REWARD, State);
        Await(SETTINGS);
        Host.RunFor(3);
        Assert.Equal(SETTINGS, State);
    }

    [Fact]
    public void BoxesBeforeASongHelpInTheRunsUntilTheMenu()
    {
        OpenBoxes();
        // Presses have no effect while the boxes are being mixed, which takes 2 s.
        var (items, start) = (LevelPassRewardController.Instance, Clock.RealTime);
        // Taps and the Enter key take turns, so both ways of opening a box are tried during the
        // mixing. The loop ends with the first item, or after 4 s if none comes.
        for (var i = 0; items.specialCubes + items.specialHearts == 0 && Clock.RealTime < start + 4; i++)
        {
            if (i % 2 == 0) Tap();
            else Host.PressKey(Key.Enter);
            Host.RunFor(0.02);
        }

        Assert.InRange(Clock.RealTime - start, 1.9, 2.2);
        var won = items.specialCubes + items.specialHearts;
        Assert.True(won > 0);
        Tap();
        Click("Continue");
        Assert.Equal((LEVEL_PICK, won), (State, items.specialCubes + items.specialHearts));
        var cubes = EnergyController.Instance!.Energy;
        // A run that starts with a special cube must succeed without touching the normal energy.
        // If the box held only hearts, there is nothing to check here.
        Assert.True(items.specialCubes == 0 || EnergyController.Instance.ConsumeEnergy(false) && cubes == EnergyController.Instance.Energy);
        Game.ChangeState(MENU);
        Host.RunFor(2);
        // Special items last until the player is back in the menu, where what is left of them is
        // cleared.
        Assert.Equal(0, items.specialCubes + items.specialHearts);
    }

    [Fact]
    public void BoxesComeAfterEachVisitToTheMenuUntilThePlayerWantsNoMore()
    {
        OpenBoxes();
        PopupWindowController.UnregisterHandler(PopupWindowType.TryPlayLevel);
        // The order matters: closing and Escape only dismiss the window, so it is back after the
        // next visit to the menu. "NotAgain" has to come last, because the window stays away after
        // it.
        foreach (var way in new[] { "Close", "Escape", "NotAgain" })
        {
            Await(GameState.LevelBoxWindow);
            Host.RunFor(1);
            if (way == "Escape") Host.PressKey(Key.Escape);
            else Click(way);
            Host.RunFor(3);
            Assert.Equal((LEVEL_PICK, false), (State, StartAnimation.Instance!.isShowed));
            Host.PressKey(Key.Escape);
            Await(MENU);
            Host.RunFor(2);
            Tap();
            Await(LEVEL_PICK);
        }

        Host.RunFor(2);
        Assert.Equal(LEVEL_PICK, State);
    }

    /// <summary>
    /// Leads to the box window in a second session. The flag that holds the window back is cleared
    /// after Start, when the controller of the new session exists.
    /// </summary>
    private void OpenBoxes()
    {
        OpenMenu();
        Restart();
        Start();
        Controller.Instance!.dontShowLevelBoxPopUp = false;
        Await(MENU);
        Host.RunFor(3);
        Tap();
        Await(GameState.LevelBoxWindow);
    }

    /// <summary>
    /// Starts the game and leaves the two pages that come before the menu, then waits a second for
    /// the menu to settle.
    /// </summary>
    private void OpenMenu()
    {
        Start();
        Click("OK");
        Click("Back");
        Await(MENU);
        Host.RunFor(1);
    }
}

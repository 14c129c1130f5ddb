/*
 * Follows crowns from the moment they are collected until a full chest pays its reward. Collected
 * crowns first wait, then fly into the chest in the menu, and only then count towards its ten. A
 * press on the full chest opens the lid, after which the chest is empty and the reward belongs to
 * the player. The tests disturb this path with restarts, early or repeated presses and changes of
 * page.
 */
using static Segno.Game.ChestCollectType;
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class ChestTests : StoryTest
{
    private static ChestCollectController Chest => ChestCollectController.Instance;

    [Fact]
    public void CrownsFlyIntoTheChestAndAFullOneOpensOnce()
    {
        StartInMenu();
        Assert.Contains(World.FindAll<EdgeIcon>(), static icon => icon.SceneObject.Name == "Chest" && icon.SceneObject.IsActiveInTree);
        Assert.True(Chest.AddCollectedItems(7, CROWN));
        Assert.True(Chest.AddCollectedItems(6, CROWN));
        // The 13 crowns are only waiting so far, so the chest still shows 0. They fly after the
        // restart, and the chest keeps ten of them.
        Assert.Equal("0/10", Chest.GetProgressText());

        Restart();
        StartInMenu();
        Await(CHESTCOLLECT_SHOW_ANI);
        Await(MENU);
        // The tuple is evaluated from left to right, so the last value shows that the three
        // refused crowns are not waiting either.
        Assert.Equal(("10/10", false, 0), (Chest.GetProgressText(), Chest.AddCollectedItems(3, CROWN), Chest.GetCollectedItemNum()));

        // The reward is drawn, so the test compares all belongings instead of expecting a certain
        // prize.
        var before = Belongings;
        Game.ChangeState(CHESTCOLLECT_REWARD_PANEL);
        // A press while the chest is still falling has no effect.
        Click("Open");
        Host.RunFor(1.8f);
        Assert.Equal("10/10", Chest.GetProgressText());
        Click("Open");
        Host.RunFor(0.2f);
        // The player opens another tab while the lid opens, and returns.
        Game.ChangeState(HEAD_STORE);
        Host.RunFor(3);
        Game.Back();
        Assert.Equal(MENU, State);
        Assert.NotEqual(before, Belongings);
        var after = Belongings;
        // The restart shows that the empty chest and the reward were both stored.
        Restart();
        StartInMenu();
        Assert.Equal(("0/10", after), (Chest.GetProgressText(), Belongings));

        // A second press while the lid opens changes nothing.
        Chest.AddCollectedItems(10, CROWN);
        // Puts the waiting crowns into the chest at once, without the flight in the menu.
        Chest.CommitCollectedItems();
        Game.ChangeState(CHESTCOLLECT_REWARD_PANEL);
        Host.RunFor(1.5f);
        Click("Open");
        Host.RunFor(0.2f);
        Click("Open");
        Assert.Equal("10/10", Chest.GetProgressText());
        Host.RunFor(3);
        var won = Belongings;
        Assert.Equal("0/10", Chest.GetProgressText());
        // The chest is empty by now, so this press only leads back to the menu and must not add to
        // what was won.
        Click("Open");
        Await(MENU);
        Assert.NotEqual(after, won);
        Assert.Equal(won, Belongings);
    }

    [Fact]
    public void NoCrownsGoForALookThatThePlayerHas()
    {
        StartInMenu();
        // Turns all offers but the last into a look, with MaxCount as the number of that look. As
        // the player has it, each draw must fall on the last offer.
        foreach (var reward in Chest.Offers.SkipLast(1))
        {
            reward.GetType().GetProperty(nameof(reward.RewardType))!.SetValue(reward, 4);
            reward.GetType().GetProperty(nameof(reward.MaxCount))!.SetValue(reward, (int)LineCustomizationNames.Line);
        }

        // One draw could hit the last offer by chance, so the test draws twenty times.
        for (var i = 0; i < 20; i++)
        {
            Chest.DrawReward();
            Assert.Equal($"x{Chest.Offers[^1].MaxCount}", Chest.GetRewardText());
        }
    }

    [Fact]
    public void WhoClosesTheGameWhileTheChestSpringsOpenHasWon()
    {
        StartInMenu();
        // Opens the warning about too many hearts now, so that hearts from the chest cannot open it later.
        HeartsController.Instance.AddHearts(HeartsController.Instance.MaxHearts);
        Chest.AddCollectedItems(10, CROWN);
        Chest.CommitCollectedItems();
        Game.ChangeState(CHESTCOLLECT_REWARD_PANEL);
        Host.RunFor(1.5f);
        var before = Belongings;
        Click("Open");
        // Shorter than the three seconds that the lid is given in the test above, so the restart
        // comes in the middle of the opening.
        Host.RunFor(0.5f);
        Restart();
        StartInMenu();
        Assert.Equal("0/10", Chest.GetProgressText());
        Assert.NotEqual(before, Belongings);
    }

    [Fact]
    public void ASongThatIsOpenedWhileCrownsFlyLeadsBackToTheMenu()
    {
        StartInMenu();
        Chest.AddCollectedItems(2, CROWN);
        Restart();
        StartInMenu();
        Await(CHESTCOLLECT_SHOW_ANI);
        Host.RunFor(1);
        Game.ChangeState(SETTINGS);
        Host.RunFor(2);
        Game.Back();
        // Leaving during the flight must not lose the two crowns or start the flight again on
        // return.
        Assert.Equal((MENU, "2/10"), (State, Chest.GetProgressText()));
        Chest.AddCollectedItems(8, CROWN);
        // Crowns that still have to fly do not count yet.
        MainPanel.Instance!.OnChestCollectBtnCallBack();
        // The chest holds two crowns while eight wait, so the button opens the ordinary page.
        // After the flight 2 + 8 = 10 fill it, and the same button opens the reward page.
        Assert.Equal((CHESTCOLLECT_PANEL, "2/10"), (State, Chest.GetProgressText()));
        Game.ChangeState(MENU);
        Await(CHESTCOLLECT_SHOW_ANI);
        Await(MENU);
        MainPanel.Instance!.OnChestCollectBtnCallBack();
        Assert.Equal(CHESTCOLLECT_REWARD_PANEL, State);
    }
}

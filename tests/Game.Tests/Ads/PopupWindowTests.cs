using static Segno.Game.PopupWindowType;

namespace Segno.Game.Tests;

/// <summary>Tests the popups that open when the player arrives in the menu.</summary>
public class PopupWindowTests : StoryTest
{
    private readonly List<PopupWindowType> shown = [];

    public PopupWindowTests()
    {
        Start();
        Await(GameState.TUTORIAL, 20);
    }

    [Fact]
    public void OneComesAtATimeByUrgencyAndAtMostAsOftenAsItsRowSays()
    {
        Restart();
        Start();
        Await(GameState.MENU);
        foreach (var type in (PopupWindowType[])[TryPlayLevel, ActivityDropsWaterPage, GetLevel]) Offer(type);
        Host.RunFor(3);
        Expect(GetLevel);

        PopupWindowController.UnregisterHandler(GetLevel);
        Arrive();
        Expect(ActivityDropsWaterPage);
        // This popup opens at every third arrival in the menu, at most twice.
        for (var i = 0; i < 9; i++) Arrive();
        Expect(TryPlayLevel, TryPlayLevel);

        Restart();
        Start();
        Await(GameState.MENU);
        // Waits until the menu has loaded the models of the levels.
        Host.RunFor(1);
        Offer(TryPlayLevel);
        for (var i = 0; i < 3; i++) Arrive();
        Expect();
        PopupWindowController.Instance.AddPending(TryPlayLevel);
        for (var i = 0; i < 3; i++) Arrive();
        Expect(TryPlayLevel);
    }

    [Fact]
    public void ANewPlayerSeesTheMenuFirst()
    {
        Offer(GetLevel);
        Click("OK");
        Click("Back");
        Await(GameState.MENU);
        Host.RunFor(2);
        Expect();
        Arrive();
        Expect(GetLevel);

        // The menu appears only briefly between the shop and a run, so no popup opens.
        Game.ChangeState(GameState.HEAD_STORE);
        LevelsButtonsController.Instance!.StartLevelAfterCameraAnim();
        Await(GameState.LEVEL_PICK);
        Expect();
    }

    [Fact]
    public void WhatOpensNothingDoesNotHoldBackTheNextPopups()
    {
        Restart();
        Start();
        Await(GameState.MENU);
        var isHinted = false;
        PopupWindowController.RegisterHandler(LuckBox, _ => isHinted = true, []);
        Host.RunFor(3);
        Assert.Equal((true, 0), (isHinted, PopupWindowController.Instance.OpenPopupCount));
        PopupWindowController.UnregisterHandler(LuckBox);
        Offer(GetLevel);
        for (var i = 0; i < 3; i++) Arrive();
        Assert.Contains(GetLevel, shown);
    }

    [Fact]
    public void AGiftIsTheOnlyPopupOfItsArrival()
    {
        PlayerDataStore.Instance.SetInt("LevelBaseRoundsPlayed", 14);
        PlayerDataStore.Instance.SetInt("logInDayCountDataName", 2);
        Restart();
        Start();
        Await(GameState.LUCKY_BOX_ANIMNEW);
        Offer(GetLevel);
        Host.RunFor(1);
        for (var taps = 0; taps < 2; taps++) Tap();
        Click("Collect");
        Await(GameState.MENU);
        Host.RunFor(1);
        Expect();
        Arrive();
        Expect(GetLevel);
    }

    // Opens the settings instead of the popup. Returning from the settings does not count as an arrival in the menu.
    private void Offer(PopupWindowType type) => PopupWindowController.RegisterHandler(type, _ =>
    {
        shown.Add(type);
        return PopupWindowController.Open(GameState.SETTINGS);
    }, []);

    private void Arrive()
    {
        Game.ChangeState(GameState.MENU);
        Host.Step(6);
        Game.ChangeState(GameState.SYNCHRO_ADJUSTMENT);
        Host.Step(2);
        Game.ChangeState(GameState.MENU);
        Host.Step(6);
    }

    private void Expect(params PopupWindowType[] expected)
    {
        Assert.Equal(expected, shown);
        shown.Clear();
    }
}

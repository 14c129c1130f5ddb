/*
 * Switches seasons on and off by hand and checks what the shop and the menu make of them. Rehearse
 * sets the season and, for the Halloween offer, its price. Objects that depend on a season read it
 * when they are activated or refreshed, or within a few frames, so the tests do one of these after
 * each change. Each test also checks the state without a season.
 */
using static Segno.Game.GameState;
using static Segno.Game.LineCustomizationNames;

namespace Segno.Game.Tests;

public class HalloweenTests : StoryTest
{
    [Fact]
    public void OnlyAtHalloweenItsSkinsAreSoldTogether()
    {
        StartInMenu();
        var skins = LineCustomizationController.Instance!;
        var canvas = World.Add(MakeCanvas());
        var button = World.Create("Shop/HalloweenOffer", canvas)!;
        Assert.False(button.IsActive);

        // A price one coin above the balance: the click must lead to the coin shop and unlock
        // nothing.
        SpecialEventsController.Instance.Rehearse(SpecialEventType.HALLOWEEN, CoinsController.Instance.Coins + 1);
        button.IsActive = true;
        var offer = button.Get<HalloweenSpecialOfferButton>()!;
        Assert.Equal($"{skins.GetName(Witch, true)} + {skins.GetName(Particle3, true)}", offer.messageText.Content);
        offer.Clicked();
        Assert.Equal((COINS_STORE, false), (State, skins.IsUnlocked(Witch)));

        SpecialEventsController.Instance.Rehearse(SpecialEventType.HALLOWEEN, CoinsController.Instance.Coins);
        // Makes the button take over the new price, which now equals the balance. The purchase
        // then leaves 0 coins.
        offer.RefreshOffer();
        offer.Clicked();
        // Both skins are sold now, so this refresh hides the button.
        offer.RefreshOffer();
        Assert.Equal((0, true, true, false), (CoinsController.Instance.Coins, skins.IsUnlocked(Witch), skins.IsUnlocked(Particle3), button.IsActive));
    }

    [Fact]
    public void EachSeasonDressesTheMenuInItsOwnWay()
    {
        StartInMenu();
        // The case without a season comes last, so it also proves that the decorations of the one
        // before are removed.
        foreach (var (season, places) in new[] { (SpecialEventType.HALLOWEEN, 3), (SpecialEventType.CHRISTMAS, 4), (SpecialEventType.NONE, 0) })
        {
            SpecialEventsController.Instance.Rehearse(season);
            Host.Step(3);
            // A decoration hangs below its place as a child, so a place without children is
            // undecorated.
            Assert.Equal(places, World.FindAll<SpecialPrefabHelper>().Count(static place => place.SceneObject.Children.Count > 0));
        }
    }

    [Fact]
    public void WhatASeasonChangesIsAsItWasBehindIt()
    {
        StartInMenu();
        var canvas = World.Add(MakeCanvas());
        var label = canvas.AddLabel("Play", color: Color.White);
        var (usual, seasonal) = (canvas.AddNode("Usual"), canvas.AddNode("Seasonal"));
        seasonal.IsActive = false;
        canvas.AddNode("Helper").Add<HalloweenContentHelper>(helper =>
        {
            helper.contentToLoadPath = "Shop/HalloweenOffer";
            helper.objectToHide = usual;
            helper.objectToShow = seasonal;
        });
        label.SceneObject.Add<HalloweenColorHelper>(helper => (helper.text, helper.textColor) = (label, Color.Black));
        canvas.AddNode("Content").Add<SpecialEventContent>(static content => content.specialEventNames = [SpecialEventType.CHRISTMAS]);
        foreach (var season in new[] { SpecialEventType.HALLOWEEN, SpecialEventType.NONE })
        {
            SpecialEventsController.Instance.Rehearse(season);
            // Switching the canvas off and on makes the helpers below it look at the season again.
            canvas.IsActive = false;
            canvas.IsActive = true;
            Host.Step(2);
            var isHalloween = season == SpecialEventType.HALLOWEEN;
            Assert.Equal((isHalloween, !isHalloween, isHalloween ? Color.Black : Color.White), (seasonal.IsActive, usual.IsActive, label.Color));
            // The loaded offer hangs below its helper and must be gone when the season is over.
            Assert.Equal(isHalloween ? 1 : 0, canvas.Child("Helper")!.Children.Count);
        }

        // This content belongs to Christmas, which is not among the seasons tried here, so its
        // object has been removed.
        Assert.Null(canvas.Child("Content"));
    }
}

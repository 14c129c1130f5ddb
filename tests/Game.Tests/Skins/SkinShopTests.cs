/*
 * Plays through the shop by pressing its buttons and compares coins, ownership and the worn skin
 * afterwards. OpenShop leads from the start of the game through the menu into the shop with a
 * given number of coins. WearLentSkin leads to the bar before a run instead, with a skin that is
 * lent for one minute. Both rely on the order of screens, so each step waits for its state before
 * the next press.
 */
using static Segno.Game.LineCustomizationNames;

namespace Segno.Game.Tests;

/// <summary>Tests skins, from the purchase in the menu to the line in a run.</summary>
public class SkinShopTests : StoryTest
{
    private static LineCustomizationController Skins => LineCustomizationController.Instance!;

    /// <summary>
    /// Finds the button even while it is hidden, so a test can press its place before it appears.
    /// </summary>
    private static SceneObject PlayButton => World.Find<ShopPanel>()!.SceneObject.FindAll<Button>(includeInactive: true)
        .Find(static button => button.SceneObject.Name == "Play")!.SceneObject;

    /// <summary>
    /// Puts coins, ownership and the worn skin together, so one comparison shows that a purchase
    /// changed all of them or none.
    /// </summary>
    private static (int Coins, bool IsOwned, LineCustomizationNames Worn) Present =>
        (CoinsController.Instance.Coins, Skins.IsPermanentUnlocked(Stalagmite), Skins.CurrentSettings!.Type);

    [Fact]
    public void ASkinIsPaidForOnceWornAtOnceAndThereAfterAPowerCut()
    {
        OpenShop(coins: 1250);
        Click("Stalagmite");
        // Choosing a tile is only a preview: nothing is paid, owned or worn yet.
        Assert.Equal((1250, false, Line), Present);
        Click("Buy");
        // Simulates a double press on "Buy". The second press hits the position where the button for a run appears shortly afterwards.
        Host.Click(PlayButton);
        Host.Step(3);
        // The skin costs 600, so 650 coins remain. A second charge would leave 50.
        Assert.Equal((650, true, Stalagmite), Present);
        // The second press must not start a run either.
        Assert.Equal(GameState.HEAD_STORE, State);

        RestartAfterPowerCut();
        Start();
        Await(GameState.MENU);
        // The purchase has to be stored by the time the power fails, coins and skin alike.
        Assert.Equal((650, true, Stalagmite), Present);
    }

    [Fact]
    public void WhoHasTooFewCoinsIsLedToMoreAndFindsTheSkinAgain()
    {
        // One coin less than the price of 600.
        OpenShop(coins: 599);
        Click("Stalagmite");
        Click("Buy");
        Await(GameState.COINS_STORE);
        Assert.Equal((599, false, Line), Present);
        CoinsController.Instance.Coins = 600;
        Host.RunFor(1);
        Host.PressKey(Key.Escape);
        Await(GameState.HEAD_STORE);
        // The skin is still chosen after the way through the coin store, so no second press on its
        // tile is needed.
        Click("Buy");
        Assert.Equal((0, true, Stalagmite), Present);
        // The button for a run appears with a short delay after the purchase, which is why the
        // test waits before pressing it.
        Await(() => PlayButton.IsActive, "The way into a run", 0.6);
        Host.Click(PlayButton);
        Await(GameState.LEVEL_PICK);
    }

    [Fact]
    public void ASkinOfAnEventLeadsToTheEventAndNotToCoins()
    {
        StartWithEvents();
        Host.RunFor(1);
        Click("Skins");
        Await(GameState.HEAD_STORE);
        Host.RunFor(1);
        var tile = World.FindAll<LineSettingsButton>().Find(static tile => tile.type == ActivityController.Instance.needUnlockLine)!;
        // The tile may lie outside the visible part of the list, so it is scrolled into view
        // before the press.
        World.Find<ShopPanel>()!.scrollRectHelper.scrollRect.Reveal(tile.RectTrans, 0);
        Host.RunFor(1);
        Click($"{tile.type}");
        Click("Unlock");
        Await(GameState.NEW_DESPACITO);
    }

    [Fact]
    public void TheLastTileLeadsToTheHatsWhereTheOwnedOnesCanBeWorn()
    {
        var hats = HatSelectionModel.Instance;
        OpenShop(coins: 0);
        // The one hat that can be worn. The others are only shown.
        hats.UnlockHat(HatType.Sombrero);
        var shop = World.Find<ShopPanel>()!;
        shop.scrollRectHelper.scrollRect.Reveal(shop.ornamentItem!.RectTransform, 0);
        Host.RunFor(1);
        Click("Open");
        Await(GameState.Ornament_Panel);
        Assert.Equal(HatType.SantaHat, hats.previewHat);
        Host.RunFor(3.5);
        // The preview moves on to other hats by itself, whether they are owned or not.
        Assert.Equal(HatType.BambooDragonfly, hats.previewHat);
        // The line wears this hat, so the hat's stand is empty.
        var stands = World.Find<OrnamentPanel>()!.items;
        Assert.Equal(hats.previewHat, Assert.Single(stands, static item => !item.headParent.SceneObject.IsActive).hatType);
        Assert.All(stands, static item => Assert.NotEmpty(item.headParent.SceneObject.Children));
        Click("Wear it");
        // The button puts on the owned Sombrero, not the hat that is being previewed at the
        // moment.
        Assert.Equal(HatType.Sombrero, hats.CurrentHat);
        Click("Take it off");
        Assert.Equal(HatType.None, hats.CurrentHat);
        Host.PressKey(Key.Escape);
        Await(GameState.HEAD_STORE);
        // Leaving the panel ends the preview, or the line would go on wearing a hat that wasn't
        // chosen.
        Assert.Equal(HatType.None, hats.previewHat);
    }

    [Fact]
    public void ASkinThatIsWonWhileTheShopIsOpenGetsItsTile()
    {
        OpenShop(coins: 0);
        var tiles = World.Find<ShopPanel>()!.buttonContainer.FindAll<LineSettingsButton>(includeInactive: true);
        // A hidden tile belongs to a skin that the shop doesn't offer at present. Winning and then
        // selecting the skin must make the tile appear.
        var tile = tiles.Find(static tile => !tile.SceneObject.IsActive)!;
        Skins.Unlock(tile.type, UnlockLineSource.Coins);
        SkinShopController.Instance.SelectHead(tile.type);
        Assert.True(tile.SceneObject.IsActive, $"{tile.type}");
    }

    [Fact]
    public void TheShopOpensAtTheFirstNewSkinOnce()
    {
        OpenShop(coins: 0);
        var last = World.Find<ShopPanel>()!.buttonContainer.FindAll<LineSettingsButton>()[^1].type;
        foreach (var isShown in new[] { true, false })
        {
            Host.PressKey(Key.Escape);
            Await(GameState.MENU);
            Host.RunFor(1);
            // The mark is set again in the second round. The shop still must not scroll there, so
            // it has to remember the visit and not rely on the mark.
            Skins.GetLineParams(last)!.IsNew = true;
            Click("Skins");
            Await(GameState.HEAD_STORE);
            Host.RunFor(1.5);
            var shop = World.Find<ShopPanel>()!;
            var (window, tile) = (shop.scrollRectHelper.rectTrans, shop.buttonContainer.FindAll<LineSettingsButton>()[^1].RectTrans);
            // The lower edge of the tile in the coordinates of the window. The tile counts as
            // shown only if it fits in completely, from this edge to its top.
            var low = window.ToLocal(tile.ToWorld(new(tile.Rect.Position, 0))).Y;
            Assert.Equal(isShown, low >= window.Rect.Y && low + tile.Rect.Height <= window.Rect.Top);
        }
    }

    [Fact]
    public void ALentSkinIsWornBeforeARunUntilItsTimeIsOver()
    {
        WearLentSkin();

        // Another press on the worn skin hides its description in the bar, and the next press shows it again.
        var info = CharactersBar.Instance!.infoContent.SceneObject.Get<UiAnimation>()!;
        Assert.True(info.IsShowed);
        Click("Chaos");
        Assert.False(info.IsShowed);
        Click("Chaos");
        Assert.True(info.IsShowed);
        // The loan lasts one minute, so it ends during this wait and the bar offers the skin for
        // sale.
        Host.RunFor(60);
        Assert.True(World.FindAll<Button>().Exists(static button => button.SceneObject.Name == "Buy"));
        Host.PressKey(Key.Escape);
        Host.RunFor(1);
        // Going back without buying returns the line to its plain look.
        Assert.Equal((GameState.LEVEL_PICK, Line), (State, Skins.CurrentSettings!.Type));
    }

    [Fact]
    public void ALentSkinCanBeBoughtBeforeARunWhichStartsWithTheNextPress()
    {
        WearLentSkin();
        CoinsController.Instance.Coins = 600;
        // Lets the loan run out first, because the purchase is offered after that.
        Host.RunFor(60);
        Click("Buy");
        // Buying uses up the 600 coins, and the run starts only with the separate press on "Play".
        Assert.Equal((0, true), (CoinsController.Instance.Coins, Skins.IsPermanentUnlocked(Chaos)));
        Click("Play");
        Await(GameState.GAMEPLAY);
        Assert.Equal(Chaos, Skins.CurrentSettings!.Type);
    }

    [Fact]
    public void AWideWindowShowsMoreLooksBesideTheChosenOneAndAnUprightOneAsManyAsBefore()
    {
        OpenShop(coins: 0);
        var looks = World.Find<ShopPanel>()!.buttonContainer.Get<GridLayout>()!;
        // The widest window has room for six columns, but the 15 tiles fill three rows with five.
        foreach (var (width, columns) in new[] { (1080, 3), (3413, 4), (4480, 5), (1440, 3), (1080, 3) })
        {
            // The last two sizes make the window narrow again, so the test also covers columns
            // being taken away.
            Host.Resize(width, 1920);
            Host.Step(2);
            Assert.Equal(columns, looks.Columns);
            // The chosen skin stands beside the list, or below it.
            var list = looks.SceneObject.FindAbove<ScrollView>()!.SceneObject.RectTransform;
            var chosen = World.FindAll<PrefabLoader>().Single(static picture => picture.SceneObject.Parent!.Parent!.Name == "Chosen");
            // With more than three columns the chosen skin is left of the list's left edge. With
            // three it isn't, as it stands below.
            Assert.Equal(columns > 3, chosen.Transform.Position.X < list.ToWorld(new(list.Rect.Position, 0)).X);
        }
    }

    // Opens the bar with the skins before a run, and selects a skin that is lent for one minute.
    private void WearLentSkin()
    {
        Start();
        Await(GameState.TUTORIAL);
        Click("OK");
        Skins.UnlockTemporairly(Chaos, UnlockLineSource.Coins, 1);
        Skins.Unlock(Arrow, UnlockLineSource.Coins);
        Click("Back");
        Await(GameState.MENU);
        Host.RunFor(1);
        Tap();
        LowerPillars();
        Click("BrushHelp");
        Host.RunFor(1);
        Click("Chaos");
        Assert.Equal(Chaos, Skins.CurrentSettings!.Type);
    }

    /// <summary>
    /// Sets the coins in the menu, before the shop opens, so the shop sees the right amount from
    /// its first frame.
    /// </summary>
    private void OpenShop(int coins)
    {
        Start();
        Click("OK");
        Click("Back");
        Await(GameState.MENU);
        CoinsController.Instance.Coins = coins;
        Host.RunFor(1);
        Click("Skins");
        Await(GameState.HEAD_STORE);
        Host.RunFor(1);
    }
}

/*
 * Builds the panel's card and fills in the parts that depend on the level. Make creates the
 * controls and stores them in fields that the rest of the class uses. ShowWays then calls
 * ShowModel, ShowTry and ShowSavings in this order, because the savings need the price that
 * ShowTry sets. ShowSavings runs again whenever the coins change.
 */
namespace Segno.Game;

public sealed partial class LevelUnlockPanel
{
    [Authored] private Text heading = null!;
    [Authored] private SceneObject stage = null!;
    [Authored] private PriceButton price = null!;
    [Authored] private SceneObject savings = null!;
    [Authored] private ProgressBar savedShare = null!;
    [Authored] private Text savedCoins = null!;
    [Authored] private WatchVideoBtn watchVideoBtn = null!;

    [Template("Panel/UnlockLevelPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<LevelUnlockPanel>("UnlockLevelPanel", GameState.LEVEL_UNLOCK);
        var card = new Card(panel, "");
        panel.heading = card.Heading!;
        panel.stage = card.AddLevelStage();
        panel.openScoreText = card.AddText("");
        var note = card.AddText("");
        (panel.LuckyBoxContent, panel.LuckyBoxTitleTranslator) = (note.SceneObject, note.SceneObject.Add<TextTranslator>());
        // The note stays hidden until OnGameStateChanged finds a level to which it applies.
        note.SceneObject.IsActive = false;
        panel.savings = card.AddSpace(84);
        panel.savedCoins = panel.savings.AddRow().AtStart(0).SceneObject.AddAmount(Icon.Coin);
        panel.savedShare = panel.savings.AddProgress(Card.Inner - 320).AtEnd(0);

        // The price starts at 0, and ShowTry copies the real one from the UnlockLevelBtn added
        // below.
        panel.price = card.AddPrice("Unlock", Icon.Coin, 0, static () => { });
        panel.UnlockLevelButton = panel.price.SceneObject;
        panel.UnlockLevelButton.Add<UnlockLevelBtn>();
        // A level that IsPlayedFree accepts needs no video in OnClickTryPlay either, so the label
        // and icon match what a press does.
        var isPart = LevelsButtonsController.FocusedLevelName is { } level && ActivityController.Instance.IsPlayedFree(level);
        panel.price.Instead = card.AddQuiet(isPart ? "Enter" : "Try it once", panel.OnClickTryPlay, isPart ? Icon.Play : Icon.Video).AsFirstChoice();
        panel.WatchVideoButton = panel.price.Instead.SceneObject;
        panel.watchVideoBtn = panel.SceneObject.AddVideo(WatchVideoRewardType.UNLOCK_LEVEL_MAIN_TRY);
        card.AddClose().Clicked += panel.CloseButtonClicked;
        return panel.SceneObject;
    }

    private void ShowModel(LevelBase level)
    {
        heading.Content = level.Title;
        // Without a model for the level, the stage stays empty. Earlier models are not removed
        // here; ShowWays calls this only from OnStarted.
        stage.ShowModel(level);
    }

    // Shows how many coins the player has already, if the level is for sale and the player cannot pay for it yet.
    private void ShowSavings()
    {
        // Reads the state of the unlock button, so ShowWays must set that first.
        savings.IsActive = UnlockLevelButton.IsActive && !price.IsAffordable;
        var coins = CoinsController.Instance.Coins;
        savedCoins.Content = $"{coins:N0}/{price.Price:N0}";
        // The lower limit of 1 avoids a division by zero at price 0. With 300 coins and a price of
        // 400, the share is 0.75.
        savedShare.Share = (float)coins / Math.Max(price.Price, 1);
    }

    // Shows the button for trying the level. While there is no video, a press tells the player so.
    private void ShowTry(LevelBase level)
    {
        WatchVideoButton.IsActive = level.LevelInAppName is not (LevelInAppName.EarthDayRemix or LevelInAppName.Samurai);
        price.Price = UnlockLevelButton.Get<UnlockLevelBtn>()!.Price;
    }
}

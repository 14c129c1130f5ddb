using System.Globalization;

namespace Segno.Game;

/// <summary>The button that unlocks a level for coins. If a trial of the level has ended, the run continues after the purchase.</summary>
public sealed partial class UnlockLevelBtn : Component
{
    private const int DefaultPrice = 1000;

    private LevelBase? currentLevel;
    private int coinsAmount;

    /// <summary>The kinds of prices.</summary>
    public enum ButtonType { FOR_COINS = 1 }

    /// <summary>The object that shows the price.</summary>
    [Authored] public SceneObject? gemsContent;
    [Authored] public Text? gemPriceText;

    /// <summary>Whether the button belongs to a banner and sells its level. If not, the button sells the focused level.</summary>
    [Authored] public bool isBanner;

    public ButtonType buttonType { get; private set; }

    /// <summary>The price in coins.</summary>
    public int Price => coinsAmount;

    public void RefreshView()
    {
        var carousel = LevelsButtonsController.Instance;
        currentLevel = isBanner ? carousel.OrNull()?.GetLevel(LevelInAppName.Duck) : carousel.OrNull()?.CurrentFocusedLevel;
        if (currentLevel == null) return;
        buttonType = ButtonType.FOR_COINS;
        if (gemsContent != null) gemsContent.IsActive = true;
        coinsAmount = LevelConfigController.Instance.GetConfig(currentLevel.LevelInAppName) is { LevelsPrice: > 0 } config
            ? config.LevelsPrice
            : GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.UnlockLevelCoinsPrice, DefaultPrice);
        ShowPrice();
    }

    public void Clicked()
    {
        var isInMenu = GameController.Instance.CurrentState == GameState.MENU;
        if (isBanner)
        {
            MainPanel.Instance?.ShowLevel(LevelInAppName.Duck, true);
            EventsSender.EventNewActivityReport(EventsDataNames.Actions.ButtonClicked, isInMenu ? "duckMainBannerBuy" : "duckShopBannerBuy");
        }

        if (currentLevel == null) return;
        Report(currentLevel);
        if (IsOwned(currentLevel) || LevelUnlockController.Instance.Buy(currentLevel, coinsAmount)) GoOn();
        MainPanel.Instance?.ShowLevel(currentLevel.LevelInAppName, false);
    }

    public void StartLevelOrChangeState()
    {
        if (currentLevel.OrNull()?.StartFromTrialPoint() == true) return;
        PopupWindowController.SetReturnFlag();
        GameController.Instance.Back();
    }

    protected override void Awake()
    {
        // The listener is added here, because menu entries are copied, and copies lose the listeners that `Listen` has added.
        if (SceneObject.Get<Button>() is { } button) Listen(button.Clicked, Clicked);
    }

    protected override void OnEnable() => PluginManager.WhenReady(RefreshView);

    private static bool IsOwned(LevelBase level) => LevelUnlockController.Instance.IsUnlockedPermanently(level.LevelInAppName);

    private static void Report(LevelBase level)
    {
        const string Action = EventsDataNames.Actions.LevelUnlockByCoinsClicked;
        if (GameController.Instance.CurrentState is GameState.TRIAL_INFO_POP_UP or GameState.TRIAL_INFO_POP_UP_ONLEVEL)
            EventsSender.TrialInterfaceReport(level, Action);
        else EventsSender.LevelUnlockInterfaceReport(level, Action);
    }

    private void GoOn()
    {
        StartLevelOrChangeState();
        if (isBanner) LevelsButtonsController.Instance?.StartLevel(GameMode.GameMode_Normal);
    }

    private void ShowPrice()
    {
        if (gemPriceText == null) return;
        var price = coinsAmount.ToString("N0", CultureInfo.CurrentCulture);
        if (gemPriceText.SceneObject.Get<TextTranslator>() is not { } translator)
        {
            gemPriceText.Content = price;
            return;
        }

        if (translator.textToReplace.Length != 1) translator.textToReplace = ["X"];
        translator.Refresh(price);
    }
}

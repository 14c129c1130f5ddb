using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>Sells skins, puts them on the line, and notifies the lists of skins.</summary>
public sealed class SkinShopController : Singleton<SkinShopController>
{
    private const float DoublePress = 0.5f;

    private int currentIndex = -1;

    /// <summary>Raised when the tiles of this skin have to be refreshed.</summary>
    public Signal<LineCustomizationNames> RefreshLineEvent = new();

    /// <summary>The skin that was last passed to <see cref="SelectHead"/>, even if the player could not wear it.</summary>
    public LineCustomizationNames CurrentType { get; private set; }

    /// <summary>The skin that the shop shows when it opens next, for example after a visit to the coin store.</summary>
    public LineCustomizationNames? Wanted { get; set; }

    /// <summary>
    /// The skin that was just bought; null a moment later. Until then, the button "Buy" stays visible, so that a double press does not also press
    /// "Play".
    /// </summary>
    internal LineCustomizationNames? JustSold { get; private set; }

    /// <summary>Loads the catalogue of skins.</summary>
    public void Initialize() => _ = LineCustomizationController.Instance?.Settings;

    public void OpenShop()
    {
        GameController.Instance.UIState = GameUIState.LAUNCH;
        Report(EventsDataNames.Actions.InterfaceDisplay);
    }

    /// <summary>Puts the skin on the line if the player has it.</summary>
    public bool SelectHead(LineCustomizationNames type)
    {
        var (previousIndex, previousType) = (currentIndex, CurrentType);
        (currentIndex, CurrentType) = (LineCustomizationController.Instance?.GetLineParamsIndex(type) ?? -1, type);
        if (!Wear(type)) return false;
        RefreshLineEvent.Raise(type);
        if (previousIndex != -1) RefreshLineEvent.Raise(previousType);
        ReportWorn();
        return true;
    }

    /// <summary>
    /// Buys a skin with coins and puts it on the line. Returns false if the purchase fails.
    /// </summary>
    public bool BuyHead(LineCustomizationNames type)
    {
        if (!Pay(type)) return false;
        SelectHead(type);
        return true;
    }

    /// <summary>Puts a skin on the line if the player has it. Does not raise <see cref="RefreshLineEvent"/>.</summary>
    internal static bool Wear(LineCustomizationNames type)
    {
        if (LineCustomizationController.Instance?.GetLineParams(type) == null) Log.Error($"SelectHead: LINE == NULL; {type}");
        if (LineCustomizationController.Instance is not { } skins || !skins.IsUnlocked(type)) return false;
        skins.SetType(type);
        return true;
    }

    /// <summary>
    /// Unlocks a skin permanently and takes its price in coins. Takes nothing if the player already owns the skin. Returns false if the purchase
    /// fails.
    /// </summary>
    internal static bool Pay(LineCustomizationNames type)
    {
        if (LineCustomizationController.Instance is not { } skins || skins.GetLineParams(type).OrNull() is not { } skin)
        {
            Log.Error($"BuyHead: LINE == NULL; {type}");
            return false;
        }

        if (skin.IsUnlocked) return true;
        if (skin.Price < 0 || CoinsController.Instance.Coins < skin.Price) return false;
        skins.Unlock(type, UnlockLineSource.Coins);
        CoinsController.Instance.DecreaseCoins(skin.Price, ConsumeSources.BuySkin, refreshCounters: true);
        Instance.JustSold = type;
        DelayedCall.Start(DoublePress, EndSale);
        return true;

        void EndSale()
        {
            Instance.JustSold = null;
            Instance.RefreshLineEvent.Raise(type);
        }
    }

    /// <summary>Sells several skins together for `price` coins. Takes no coins if the player already owns all of them.</summary>
    internal static bool BuyTogether(IReadOnlyList<LineCustomizationNames> types, int price)
    {
        return CoinsController.Instance.TryBuy(price, ConsumeSources.BuySkin, UnlockAll);

        bool UnlockAll()
        {
            if (LineCustomizationController.Instance is not { } skins || types.All(skins.IsPermanentUnlocked)) return false;
            foreach (var type in types) skins.Unlock(type, UnlockLineSource.Coins);
            return true;
        }
    }

    internal static void Report(string action) => EventsSender.EquipLineInterfaceReport(LevelsButtonsController.FocusedLevel, action);

    internal static void ReportWorn() => Report(EventsDataNames.Actions.EquipLineButtonClick);
}

using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>Puts skins on the line and sells them, whatever screen asks, and tells the lists of skins what has changed.</summary>
public sealed class SkinShopController : Singleton<SkinShopController>
{
    private const double HastyPress = 0.5;

    private int currentIndex = -1;
    private double playFrom;

    /// <summary>Tiles of this skin have to be drawn anew.</summary>
    public Signal<LineCustomizationNames> RefreshLineEvent = new();

    /// <summary>The skin last asked for, whether it could be worn or not.</summary>
    public LineCustomizationNames CurrentType { get; private set; }

    /// <summary>The skin that the shop is to show when it opens next, say after a visit to the coin store.</summary>
    public LineCustomizationNames? Wanted { get; set; }

    /// <summary>The second press of a hasty finger, which meant to buy, must not start a run.</summary>
    internal bool HasJustSold => Clock.RealTime < playFrom;

    /// <summary>Reads the catalogue.</summary>
    public void Initialize() => _ = LineCustomizationController.Instance?.Settings;

    public void OpenShop()
    {
        GameController.Instance.UIState = GameUIState.LAUNCH;
        Report(EventsDataNames.Actions.InterfaceDisplay);
    }

    /// <summary>Wears a skin if the player has it.</summary>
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

    /// <summary>Buys a skin with coins and wears it; false when there is none, it is not for sale or the coins do not suffice.</summary>
    public bool BuyHead(LineCustomizationNames type)
    {
        if (!Pay(type)) return false;
        SelectHead(type);
        return true;
    }

    /// <summary>Puts an unlocked skin on the line, without telling anybody.</summary>
    internal static bool Wear(LineCustomizationNames type)
    {
        if (LineCustomizationController.Instance?.GetLineParams(type) == null) Log.Error($"SelectHead: LINE == NULL; {type}");
        if (LineCustomizationController.Instance is not { } skins || !skins.IsUnlocked(type)) return false;
        skins.SetType(type);
        return true;
    }

    /// <summary>Makes a skin the player's own. It is his before the coins go; who has it already pays nothing.</summary>
    internal static bool Pay(LineCustomizationNames type)
    {
        if (LineCustomizationController.Instance is not { } skins || skins.GetLineParams(type).OrNone() is not { } skin)
        {
            Log.Error($"BuyHead: LINE == NULL; {type}");
            return false;
        }

        if (skin.IsUnlocked) return true;
        if (skin.Price < 0 || CoinsController.Instance.Coins < skin.Price) return false;
        skins.Unlock(type, UnlockLineSource.Coins);
        CoinsController.Instance.DecreaseCoins(skin.Price, ConsumeSources.BuySkin, refreshCounters: true);
        Instance.playFrom = Clock.RealTime + HastyPress;
        return true;
    }

    /// <summary>Sells several skins at one price; nothing when the player has all of them.</summary>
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

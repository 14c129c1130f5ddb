using System.Globalization;
using static Segno.Game.LineCustomizationNames;

namespace Segno.Game;

/// <summary>Sells two or three skins together during Halloween. One is left out if the player owns it or if the game does not contain it.</summary>
public sealed partial class HalloweenSpecialOfferButton : Component
{
    private const string Separator = " + ";

    private static readonly LineCustomizationNames[] skins = [Particle3, Cloud, Witch];

    /// <summary>0: the offer contains all skins. From 1: the position of the skin that is left out. -1: no offer was prepared yet.</summary>
    private int variant = -1;
    private int price = -1;

    [Authored] public string titleTranslateKey = "Halloween Week Special";
    [Authored] public string notAvailableKey = "Only available during Halloween Week";
    [Authored] public Text titleText = null!;
    [Authored] public Text messageText = null!;
    [Authored] public Text priceText = null!;

    /// <summary>The preview objects, one for each skin.</summary>
    [Authored] public SceneObject[] variantObjects = [];

    private static SpecialEventsController Events => SpecialEventsController.Instance;

    [SceneCallable]
    public void Clicked()
    {
        if (variant == -1) return;
        if (!Events.IsEvent(SpecialEventType.HALLOWEEN))
        {
            MessageBox.Instance.Show(Translator.GetValidatedString(notAvailableKey), null, isShowNo: false, isShowCloseIcon: true);
            return;
        }

        if (price == -1) GameController.Instance.ChangeState(GameState.COINS_STORE);
        else if (SkinShopController.BuyTogether([.. skins.Where((_, i) => i != variant - 1)], price)) SceneObject.IsActive = false;
    }

    public void RefreshOffer() =>
        SceneObject.IsActive = Events.EventPhase(SpecialEventType.HALLOWEEN) is SpecialEventPhase.BEFORE or SpecialEventPhase.IN && ShowOffer();

    protected override void OnEnable()
    {
        if (PluginManager.IsPluginManagerReady)
        {
            RefreshOffer();
            return;
        }

        SceneObject.IsActive = false;
        PluginManager.WhenReady(Initialize);
    }

    protected override void OnDestroy() => UnsubscribeFromReady();

    private void UnsubscribeFromReady() => PluginManager.PluginManagerIsReadyEvent -= Initialize;

    // Activating the object is enough, because it updates its offer in `OnEnable`.
    private void Initialize() => SceneObject.IsActive = true;

    private bool ShowOffer()
    {
        if (LineCustomizationController.Instance is not { } wardrobe) return false;
        titleText.Content = Translator.GetValidatedString(titleTranslateKey);
        // Leave out skins that this version of the game does not contain, because they cannot be sold.
        var missing = Array.FindAll(skins, skin => wardrobe.GetLineParams(skin) != null && !wardrobe.IsUnlocked(skin));
        if (missing.Length < skins.Length - 1) return false;
        variant = Array.FindIndex(skins, skin => !missing.Contains(skin)) + 1;
        for (var i = 0; i < skins.Length; i++) variantObjects[i].IsActive = i != variant - 1;
        price = Events.GetHalloweenSpecialOfferPrice(variant);
        if (price == -1) return false;
        priceText.Content = price.ToString("N0", CultureInfo.CurrentCulture);
        messageText.Content = string.Join(Separator, missing.Reverse().Select(skin => wardrobe.GetName(skin, true)));
        return true;
    }
}

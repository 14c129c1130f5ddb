/*
 * Keeps the worn hat in memory and in the player's data store, and answers which hats are owned,
 * which ones a skin can wear and where their resources lie. `CurrentHat` is `None` until `Prepare`
 * reads the saved choice, which raises no signal. Later changes go through `SetCurrentHat`.
 */
namespace Segno.Game;

/// <summary>The hat that the player has chosen for the line, and the hats that the player owns.</summary>
public sealed class HatSelectionModel : Singleton<HatSelectionModel>
{
    private const string CurrentKey = "Decorate_HatType_Current_Used";
    private const string UnlockKey = "Decorate_HatType_Unlock";

    /// <summary>The hat that the preview line wears in the hat shop.</summary>
    public HatType previewHat;

    public Signal<HatType> OnHatChanged = new();

    public HatType CurrentHat { get; private set; }

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    public void Prepare() => CurrentHat = GetSavedHat();

    public void SetCurrentHat(HatType hat)
    {
        // Memory and store change before the signal, so a listener that reads either one finds the
        // new hat.
        CurrentHat = hat;
        SaveCurrentHat(hat);
        OnHatChanged.Raise(hat);
    }

    /// <summary>
    /// A stored number that matches no `HatType`, such as 9, yields `None`.
    /// </summary>
    public HatType GetSavedHat() => (HatType)Store.GetInt(CurrentKey, 0) is var hat && Enum.IsDefined(hat) ? hat : HatType.None;

    public void SaveCurrentHat(HatType hat) => Store.SetInt(CurrentKey, (int)hat);

    public string GetHatName(HatType hat) => Translator.GetString(NameKeyOf(hat));

    public string GetHatPath(HatType hat) => PathOf(hat, "Hat");

    public string GetHatThumbPath(HatType hat) => PathOf(hat, "HatThumb");

    public string GetHatThumbNoBgPath(HatType hat) => PathOf(hat, "HatThumbNOBG");

    public bool CanWearHat(LineCustomizationNames skin, HatType hat)
    {
        var hats = LineCustomizationController.Instance?.Settings.FirstOrDefault(entry => entry.Type == skin && entry.canHats.Length > 0).OrNull()?.canHats;
        // `canHats` has no slot for `None`: `SantaHat` (1) reads index 0, `Wizardhat` (5) index 4.
        // An index of -1 or past the end gives false.
        return hats?.ElementAtOrDefault((int)hat - 1) == true;
    }

    public void UnlockHat(HatType hat)
    {
        // Owned hats are numbers joined by `-`: with "1" stored, unlocking `CylinderHat` gives
        // "1-3".
        var owned = Store.GetString(UnlockKey, "");
        Store.SetString(UnlockKey, owned.Length == 0 ? $"{(int)hat}" : $"{owned}-{(int)hat}");
    }

    public bool IsHatUnlocked(HatType hat) => Store.GetString(UnlockKey, "").Split('-').Any(part => int.TryParse(part, out var owned) && owned == (int)hat);

    internal static string NameKeyOf(HatType hat) => hat switch
    {
        HatType.SantaHat => "XmsHat",
        HatType.BambooDragonfly => "Dragonfly",
        HatType.CylinderHat => "BlackHat",
        HatType.Sombrero => "TropicHat",
        HatType.Wizardhat => "WizardHat",
        _ => "",
    };

    private static string PathOf(HatType hat, string what) => hat == HatType.None ? "" : $"Decorate/{hat}/{what}";
}

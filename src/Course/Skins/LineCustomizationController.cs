namespace Segno.Game;

/// <summary>The catalogue of skins: which skins exist, which are owned, and which the line wears.</summary>
public sealed partial class LineCustomizationController : Component
{
    private const string LastSettingsDataPrefName = "LastSettingsDataPrefName";

    private readonly List<LineCustomizationSettings> unlockedHeads = [];
    private readonly List<LineCustomizationSettings> lockedHeads = [];
    private LineCustomizationSettings[]? settings;

    /// <summary>The parent object of the skins; null for the controller's own object.</summary>
    [Authored] public Transform? parentWithSettings;

    /// <summary>Raised when the head of a newly worn skin has loaded.</summary>
    public Signal OnSettingsChanged = new();
    public Signal<LineCustomizationNames> OnLineChanaged = new();

    /// <summary>Raised when the player chooses an object on the course. The values are the worn skin and the number of the object.</summary>
    public Signal<LineCustomizationNames, int> OnLineChanageItem = new();

    public static LineCustomizationController? Instance => SceneSingleton<LineCustomizationController>.Instance;

    public IReadOnlyList<LineCustomizationSettings> Settings
    {
        get
        {
            if (settings is not null) return settings;
            settings = [.. (parentWithSettings == null ? SceneObject : parentWithSettings.SceneObject).FindAll<LineCustomizationSettings>()];
            GameSettings.Instance.WhenReady(RefreshRemoteValues);
            return settings;
        }
    }

    public SceneObject SettingsRoot => SceneObject;

    /// <summary>The skin that the line wears; null until a skin is put on.</summary>
    public LineCustomizationSettings? CurrentSettings { get; private set; }
    public int CurrentSettingsID => Array.IndexOf([.. Settings], CurrentSettings);
    public bool IsReady { get; private set; }

    /// <summary>The skins that the player owns permanently.</summary>
    public IReadOnlyList<LineCustomizationSettings> UnlockedHeads => Refresh(unlockedHeads, owned: true);

    /// <summary>All skins that are not permanently owned, including lent ones.</summary>
    public IReadOnlyList<LineCustomizationSettings> LockedHeads => Refresh(lockedHeads, owned: false);

    public LineCustomizationSettings? GetLineParams(LineCustomizationNames type) => Settings.FirstOrDefault(skin => skin.Type == type);

    public int GetLineParamsIndex(LineCustomizationNames type) => Array.FindIndex([.. Settings], skin => skin.Type == type);

    public int GetPrice(LineCustomizationNames type) => GetLineParams(type).OrNull()?.Price ?? -1;

    /// <summary>Returns the price in coins, or the translated word "Unlock" for a skin with an `AvailabilityLabel`.</summary>
    public string GetPriceTitle(LineCustomizationNames type) => GetLineParams(type).OrNull() is not { } skin ? ""
        : skin.AvailabilityLabel.Length > 0 ? Translator.GetValidatedString("UNLOCK")
        : skin.Price.ToString("N0", System.Globalization.CultureInfo.CurrentCulture);

    /// <summary>
    /// Returns the name of the skin in the current language if `translated` is set. Otherwise, or without a translation, returns the text key of the
    /// name.
    /// </summary>
    public string GetName(LineCustomizationNames type, bool translated)
    {
        var key = GetLineParams(type).OrNull()?.KeyName ?? "";
        return translated && Translator.GetValidatedString(key) is { Length: > 0 } name ? name : key;
    }

    public string GetDescription(LineCustomizationNames type) =>
        GetLineParams(type).OrNull() is { } skin && Translator.HasKey($"{skin.KeyName}_info") ? Translator.GetValidatedString($"{skin.KeyName}_info") : "";

    /// <summary>Puts the skin on the line; does nothing for an unknown skin.</summary>
    public void SetType(LineCustomizationNames type)
    {
        if (GetLineParams(type).OrNull() is { } skin) SetSettings(skin);
    }

    protected override void Start()
    {
        var worn = PlayerDataStore.Instance.GetEnum(LastSettingsDataPrefName, LineCustomizationNames.Line);
        SetType(IsUnlocked(worn) ? worn : LineCustomizationNames.Line);
        if (CurrentSettings == null) SetType(LineCustomizationNames.Line);
        IsReady = true;
    }

    // Removing skins keeps the order, so the list is sorted only after a skin was added.
    private List<LineCustomizationSettings> Refresh(List<LineCustomizationSettings> heads, bool owned)
    {
        heads.RemoveAll(skin => skin.IsUnlocked != owned);
        var kept = heads.Count;
        foreach (var skin in Settings)
            if (skin.IsUnlocked == owned && !heads.Contains(skin)) heads.Add(skin);
        if (heads.Count > kept) heads.Sort(LineCustomizationComparer.Instance);
        return heads;
    }

    private void SetSettings(LineCustomizationSettings skin)
    {
        if (skin == CurrentSettings) return;
        CurrentSettings.OrNull()?.Reset();
        skin.Load(OnSettingsChanged.Raise);
        CurrentSettings = skin;
        if (GameCharacter.Instance is { } line)
        {
            skin.PutHead(line.HeroObject.Head);
            line.LinePoolScript.Wear(skin);
        }

        PlayerDataStore.Instance.SetEnum(LastSettingsDataPrefName, skin.Type);
        OnLineChanaged.Raise(skin.Type);
    }
}

namespace Segno.Game;

/// <summary>The catalogue of skins: which there are, which are owned, which is worn.</summary>
public sealed partial class LineCustomizationController : Component
{
    private const string LastSettingsDataPrefName = "LastSettingsDataPrefName";

    private readonly List<LineCustomizationSettings> unlockedHeads = [];
    private readonly List<LineCustomizationSettings> lockedHeads = [];
    private LineCustomizationSettings[]? settings;

    /// <summary>The skins lie below it; without it, below the controller itself.</summary>
    [Authored] public Transform? parentWithSettings;

    /// <summary>The head of a newly worn skin is there.</summary>
    public Signal OnSettingsChanged = new();
    public Signal<LineCustomizationNames> OnLineChanaged = new();

    /// <summary>The worn skin asks the course for the thing with this number.</summary>
    public Signal<LineCustomizationNames, int> OnLineChanageItem = new();

    public static LineCustomizationController? Instance => SceneSingleton<LineCustomizationController>.Instance;

    public IReadOnlyList<LineCustomizationSettings> Settings
    {
        get
        {
            if (settings is not null) return settings;
            settings = [.. (parentWithSettings == null ? SceneObject : parentWithSettings.SceneObject).FindAll<LineCustomizationSettings>()];
            PluginManager.WhenReady(RefreshRemoteValues);
            return settings;
        }
    }

    public SceneObject SettingsRoot => SceneObject;

    /// <summary>The worn skin; none before the start.</summary>
    public LineCustomizationSettings? CurrentSettings { get; private set; }
    public int CurrentSettingsID => Array.IndexOf([.. Settings], CurrentSettings);
    public bool IsReady { get; private set; }

    /// <summary>Owned for good, those that the lucky box has first, then by price.</summary>
    public IReadOnlyList<LineCustomizationSettings> UnlockedHeads => Refresh(unlockedHeads, owned: true);

    /// <summary>All others; a skin that is only lent is among them.</summary>
    public IReadOnlyList<LineCustomizationSettings> LockedHeads => Refresh(lockedHeads, owned: false);

    public LineCustomizationSettings? GetLineParams(LineCustomizationNames type) => Settings.FirstOrDefault(skin => skin.Type == type);

    public int GetLineParamsIndex(LineCustomizationNames type) => Array.FindIndex([.. Settings], skin => skin.Type == type);

    public int GetPrice(LineCustomizationNames type) => GetLineParams(type).OrNone()?.Price ?? -1;

    /// <summary>The price in coins, or a word for what coins cannot buy.</summary>
    public string GetPriceTitle(LineCustomizationNames type) => GetLineParams(type).OrNone() is not { } skin ? ""
        : skin.AvailabilityLabel.Length > 0 ? Translator.GetValidatedString("UNLOCK")
        : skin.Price.ToString("N0", System.Globalization.CultureInfo.CurrentCulture);

    /// <summary>The skin's name in the language in use, if asked for and there is one.</summary>
    public string GetName(LineCustomizationNames type, bool translated)
    {
        var key = GetLineParams(type).OrNone()?.KeyName ?? "";
        return translated && Translator.GetValidatedString(key) is { Length: > 0 } name ? name : key;
    }

    public string GetDescription(LineCustomizationNames type) =>
        GetLineParams(type).OrNone() is { } skin && Translator.HasKey($"{skin.KeyName}_info") ? Translator.GetValidatedString($"{skin.KeyName}_info") : "";

    /// <summary>Puts the skin on the line; an unknown one changes nothing.</summary>
    public void SetType(LineCustomizationNames type)
    {
        if (GetLineParams(type).OrNone() is { } skin) SetSettings(skin);
    }

    protected override void Start()
    {
        var worn = PlayerDataStore.Instance.GetEnum(LastSettingsDataPrefName, LineCustomizationNames.Line);
        SetType(IsUnlocked(worn) ? worn : LineCustomizationNames.Line);
        if (CurrentSettings == null) SetType(LineCustomizationNames.Line);
        IsReady = true;
    }

    // Sorted only when something has come.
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
        CurrentSettings.OrNone()?.Reset();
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

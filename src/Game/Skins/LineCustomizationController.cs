namespace Segno.Game;

/// <summary>The catalogue of skins: which there are, which are owned, which is worn.</summary>
public sealed partial class LineCustomizationController : Component
{
    private const string LastSettingsDataPrefName = "LastSettingsDataPrefName";

    private LineCustomizationSettings[]? settings;

    /// <summary>The skins lie below it; without it, below the controller itself.</summary>
    [Authored] public Transform? parentWithSettings;

    /// <summary>The head of a newly worn skin is there.</summary>
    public Signal OnSettingsChanged = new();
    public Signal<LineCustomizationNames> OnLineChanaged = new();

    public static LineCustomizationController? Instance => SceneSingleton<LineCustomizationController>.Instance;

    public IReadOnlyList<LineCustomizationSettings> Settings =>
        settings ??= [.. (parentWithSettings == null ? SceneObject : parentWithSettings.SceneObject).FindAll<LineCustomizationSettings>()];

    /// <summary>The worn skin; none before the start.</summary>
    public LineCustomizationSettings? CurrentSettings { get; private set; }
    public int CurrentSettingsID => Array.IndexOf([.. Settings], CurrentSettings);
    public bool IsReady { get; private set; }
    public IReadOnlyList<LineCustomizationSettings> UnlockedHeads => [.. Settings.Where(static skin => skin.IsUnlocked)];
    public IReadOnlyList<LineCustomizationSettings> LockedHeads => [.. Settings.Where(static skin => !skin.IsUnlocked)];
    public float PremiumLineUnlockMinutesFromLuckyBox => 10;

    public LineCustomizationSettings? GetLineParams(LineCustomizationNames type) => Settings.FirstOrDefault(skin => skin.Type == type);

    public bool IsUnlocked(LineCustomizationNames type) => GetLineParams(type).OrNone() is { } skin && (skin.IsUnlocked || skin.IsUnlockedTemporairly);

    public bool IsPermanentUnlocked(LineCustomizationNames type) => GetLineParams(type).OrNone()?.IsUnlocked == true;

    /// <summary>The skin's name in the language in use, if asked for and there is one.</summary>
    public string GetName(LineCustomizationNames type, bool translated)
    {
        var key = GetLineParams(type).OrNone()?.KeyName ?? "";
        return translated && Translator.GetValidatedString(key) is { Length: > 0 } name ? name : key;
    }

    /// <summary>Only the lucky box lends skins, and it is closed.</summary>
    public UnlockLineType UnlockType(LineCustomizationNames type, UnlockLineSource source) => UnlockLineType.Permanently;

    public void Unlock(LineCustomizationNames type, UnlockLineSource source) { }
    public void UnlockTemporairly(LineCustomizationNames type, UnlockLineSource source) { }
    public void UnlockTemporairly(LineCustomizationNames type, UnlockLineSource source, double minutes) { }

    /// <summary>Puts the skin on the line; an unknown one changes nothing.</summary>
    public void SetType(LineCustomizationNames type)
    {
        if (GetLineParams(type).OrNone() is { } skin) SetSettings(skin);
    }

    protected override void Start()
    {
        var worn = PlayerDataStore.Instance.GetEnum(LastSettingsDataPrefName, LineCustomizationNames.Line);
        SetType(IsUnlocked(worn) ? worn : LineCustomizationNames.Line);
        IsReady = true;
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
            line.LinePoolScript.UseMesh(skin.Line, skin.Ending);
        }

        PlayerDataStore.Instance.SetEnum(LastSettingsDataPrefName, skin.Type);
        OnLineChanaged.Raise(skin.Type);
    }
}

namespace Segno.Game;

/// <summary>
/// Decides for the level in focus whether there is a path to tap along and whether it is free, and keeps the player's switch and the look of it.
/// </summary>
public sealed class HintPathSettingController : Component
{
    private const string AvailabilityKey = "HintPathAvailabilityDataName";
    private const string SettingKey = "HintPathCurrentSettingDataName";
    private const float UsualTimeDev = 0.25f;

    private readonly List<LevelInAppName> _haveHintDefaultLevel = [];
    private bool? useHintsPaths;
    private HintPathSetting? currentSetting;
    private Action? OnBuySuceHintPath_CN;

    /// <summary>So many levels show the path for nothing, unless remote settings say otherwise.</summary>
    [Authored] public int HaveHintDefaultLevelNum = 5;

    /// <summary>Off: who has no ads has the path in all levels.</summary>
    [Authored] public bool isShowHintPathDefalut = true;

    /// <summary>Levels without a path.</summary>
    [Authored] public List<LevelInAppName> HaveHintPathLevelException = [];

    /// <summary>The first is the usual one.</summary>
    [Authored] public HintPathSetting[] settings = [];

    /// <summary>For levels without a row: seconds before its moment at which a mark comes into view, and until when it is seen from the start.</summary>
    [Authored] public float hintPathDefaultShowTime = 5;
    [Authored] public float hintPathDefaultShowTimeOnLevelStart = 5;
    [Authored] public List<HintPathInAdvanceTime> hintPathInAdvanceTimes = [];
    [Authored] public List<HintPathLightTimeDev> hintLightTimeDevList = [];

    public Signal<HintPathSetting> OnHintPathSettingChanged = new();
    public Signal<bool> OnHintPathVisibilityChanged = new();

    /// <summary>A level has been loaded: whether it begins with its path.</summary>
    public Signal<bool> OnHintSet = new();

    public static HintPathSettingController? Instance => SceneSingleton<HintPathSettingController>.Instance;

    /// <summary>The player's switch.</summary>
    public bool UseHintsPaths
    {
        get => useHintsPaths ??= PlayerDataStore.Instance.GetBool(AvailabilityKey, true);
        set
        {
            if (useHintsPaths == value) return;
            useHintsPaths = value;
            PlayerDataStore.Instance.SetBool(AvailabilityKey, value);
            OnHintPathVisibilityChanged.Raise(value);
        }
    }

    /// <summary>The path was given away by the offer before a run.</summary>
    public bool isFreeOpenHintPath { get; private set; }

    /// <summary>The first levels of the list, which show the path for nothing.</summary>
    public IReadOnlyList<LevelInAppName> HaveHintDefaultLevel
    {
        get
        {
            _haveHintDefaultLevel.Clear();
            var free = LevelsController.INSTANCE.Levels.Select(static level => level.LevelInAppName);
            _haveHintDefaultLevel.AddRange(free.Except(HaveHintPathLevelException)
                .Where(static level => !NewbieGuideController.Instance.IsGuideLevel(level))
                .Take(_haveHintDefaultLevelNum));
            return _haveHintDefaultLevel;
        }
    }

    public int _haveHintDefaultLevelNum =>
        QVXSDKBindings.getCloudIntValue(CloudStringKey.HintPath, CloudStringKey.HintPathDefaultLevelKey, HaveHintDefaultLevelNum);

    public bool IsDefaultLevel => LevelsButtonsController.FocusedLevelName is { } level && HaveHintDefaultLevel.Contains(level);

    public bool isGuideLevel => NewbieGuideController.IsInGuideLevel;

    public bool IsAvailableForCurrentLevel => LevelsButtonsController.FocusedLevelName is { } level && !HaveHintPathLevelException.Contains(level);

    /// <summary>Whether the path has to be earned.</summary>
    public bool IsShowAdsByOpenHint
    {
        get
        {
            if (isGuideLevel) return false;
            if (!IsAvailableForCurrentLevel) return true;
            return !(!isShowHintPathDefalut && VideoAdManager.Instance.AreAdsOff()) && !IsDefaultLevel;
        }
    }

    public HintPathSetting? CurrentSetting
    {
        get
        {
            if (currentSetting is null) Load();
            return currentSetting;
        }
    }

    public bool isShowShowHintPageIcon() => true;

    /// <summary>Nothing in advance and a start far below 0 for a level without a row.</summary>
    public (float InAdvance, float OnLevelStart) GetHintPathInAdvanceTime(LevelInAppName level) =>
        hintPathInAdvanceTimes.Find(row => row.levelInAppName == level) is { } found ? (found.inAdvanceTime, found.onStartShowHintTime) : (0, -100);

    public float GetHintLightTimeDev() =>
        LevelsButtonsController.FocusedLevelName is { } level
            ? hintLightTimeDevList.Find(row => row.levelInAppName == level)?.fdevtime ?? UsualTimeDev
            : UsualTimeDev;

    /// <summary>Only in one store, from which this game never comes.</summary>
    public bool isBuyHintPathSetting() => AdsPlaybackController.Instance.IsChannelCn() && !VideoAdManager.Instance.IsInterstitialAvailable() && !IsDefaultLevel;

    /// <summary>A path has come into the world: free ones and those paid for are on from the start, the others off.</summary>
    public void SetHint()
    {
        if (!OnHintSet.HasListeners) return;
        UseHintsPaths = !isGuideLevel && (!IsShowAdsByOpenHint || LevelStartHintRescueModel.Instance.IsHintPaidHere);
        OnHintSet.Raise(UseHintsPaths);
    }

    public void AddHintShowCall(Action<bool> call)
    {
        OnHintSet += call;
        SetHint();
    }

    public void RemoveHintShowCall(Action<bool> call) => OnHintSet -= call;

    public void OpenHintPathFree()
    {
        isFreeOpenHintPath = true;
        UseHintsPaths = true;
    }

    /// <summary>The screen that opens the offer says what a purchase does.</summary>
    public void ShowBuyHintPanel(Action onSuccess) => OnBuySuceHintPath_CN = onSuccess;

    /// <summary>False when nobody has opened the offer.</summary>
    public bool OnBuyHintPathSuceReturn()
    {
        var bought = OnBuySuceHintPath_CN;
        OnBuySuceHintPath_CN = null;
        bought?.Invoke();
        return bought is not null;
    }

    public void OnBuyHintPathFaile() => OnBuySuceHintPath_CN = null;

    public void ShowAdsNoNet() =>
        MessageBox.Instance.Show(Translator.GetValidatedString("Please check your internet connection and try again."),
            null, yesText: Translator.GetValidatedString("OK"));

    /// <summary>Takes up the look that the player had last.</summary>
    public void Load()
    {
        ApplySetting(PlayerDataStore.Instance.GetString(SettingKey, ""));
        if (currentSetting is null) ApplyCurrent();
    }

    public void ApplySetting(string name) => ApplySetting(Array.Find(settings, setting => setting.name == name));

    public void ApplySetting(HintPathSetting? setting)
    {
        if (setting is null) return;
        currentSetting = setting;
        PlayerDataStore.Instance.SetString(SettingKey, setting.name);
        OnHintPathSettingChanged.Raise(setting);
    }

    public void ApplyCurrent() => ApplySetting(currentSetting ?? settings.FirstOrDefault());

    protected override void Awake()
    {
        SceneSingleton<HintPathSettingController>.Register(this);
        ApplyCurrent();
    }
}

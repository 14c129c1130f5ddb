namespace Segno.Game;

/// <summary>
/// Decides whether the focused level has a hint path and whether the path is free. Stores whether the path is on, and its appearance.
/// </summary>
public sealed class HintPathSettingController : Component
{
    private const string AvailabilityKey = "HintPathAvailabilityDataName";
    private const string SettingKey = "HintPathCurrentSettingDataName";
    private const float DefaultTimeDev = 0.25f;

    private readonly List<LevelInAppName> _haveHintDefaultLevel = [];
    private bool? useHintsPaths;
    private HintPathSetting? currentSetting;
    private Action? OnBuySuceHintPath_CN;

    /// <summary>The number of levels with a free path, not counting the guided level. Remote settings can change it.</summary>
    [Authored] public int HaveHintDefaultLevelNum = 5;

    /// <summary>If false, the hint path costs nothing while advertisements are off.</summary>
    [Authored] public bool isShowHintPathDefalut = true;

    /// <summary>The levels without a hint path.</summary>
    [Authored] public List<LevelInAppName> HaveHintPathLevelException = [];

    /// <summary>The available appearances of the path; the first one is the default.</summary>
    [Authored] public HintPathSetting[] settings = [];

    /// <summary>
    /// Defaults for levels without an entry in `hintPathInAdvanceTimes`, in seconds. A mark appears `hintPathDefaultShowTime` before its tap. Marks
    /// with a tap in the first `hintPathDefaultShowTimeOnLevelStart` seconds of the level are visible from the start.
    /// </summary>
    [Authored] public float hintPathDefaultShowTime = 5;
    [Authored] public float hintPathDefaultShowTimeOnLevelStart = 5;
    [Authored] public List<HintPathInAdvanceTime> hintPathInAdvanceTimes = [];
    [Authored] public List<HintPathLightTimeDev> hintLightTimeDevList = [];

    public Signal<HintPathSetting> OnHintPathSettingChanged = new();
    public Signal<bool> OnHintPathVisibilityChanged = new();

    /// <summary>Raised after <see cref="SetHint"/> has set whether the path is on. The value is true if the path is on.</summary>
    public Signal<bool> OnHintSet = new();

    public static HintPathSettingController? Instance => SceneSingleton<HintPathSettingController>.Instance;

    /// <summary>Whether the path is on.</summary>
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

    /// <summary>Whether <see cref="OpenHintPathFree"/> was called.</summary>
    public bool isFreeOpenHintPath { get; private set; }

    /// <summary>
    /// The levels whose hint path is always free: the first ones in the level list that have a hint path, without the guided level.
    /// </summary>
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

    /// <summary>
    /// Whether the hint path of the focused level costs something, even if the player has already paid. The path is free in the guided level and in
    /// <see cref="HaveHintDefaultLevel"/>. It can also be free while advertisements are off. True for other levels without a hint path.
    /// </summary>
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

    /// <summary>
    /// Returns the times of `hintPathInAdvanceTimes` for a level. If the level has no entry, `InAdvance` is 0 and callers use the defaults.
    /// </summary>
    public (float InAdvance, float OnLevelStart) GetHintPathInAdvanceTime(LevelInAppName level) =>
        hintPathInAdvanceTimes.Find(row => row.levelInAppName == level) is { } found ? (found.inAdvanceTime, found.onStartShowHintTime) : (0, -100);

    public float GetHintLightTimeDev() =>
        LevelsButtonsController.FocusedLevelName is { } level
            ? hintLightTimeDevList.Find(row => row.levelInAppName == level)?.fdevtime ?? DefaultTimeDev
            : DefaultTimeDev;

    /// <summary>
    /// Returns whether the panel <see cref="HintPathBuyPanel"/> may sell the path: only in the edition "cn", outside of <see cref="HaveHintDefaultLevel"/>,
    /// while no interstitial is available.
    /// </summary>
    public bool isBuyHintPathSetting() => AdsPlaybackController.Instance.IsChannelCn() && !VideoAdManager.Instance.IsInterstitialAvailable() && !IsDefaultLevel;

    /// <summary>
    /// Switches the hint path on if <see cref="IsShowAdsByOpenHint"/> is false or if the path is paid for, otherwise off. In the guided level, always
    /// switches the path off. Does nothing while <see cref="OnHintSet"/> has no listeners.
    /// </summary>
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

    /// <summary>Sets the callback that switches the path on when the player buys it in a <see cref="HintPathBuyPanel"/>.</summary>
    public void ShowBuyHintPanel(Action onSuccess) => OnBuySuceHintPath_CN = onSuccess;

    /// <summary>Runs the callback of <see cref="ShowBuyHintPanel"/> once. Returns false if there is none.</summary>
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

    /// <summary>Applies the stored appearance. If there is none, keeps the current one or applies the first.</summary>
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

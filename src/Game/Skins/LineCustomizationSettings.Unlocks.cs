namespace Segno.Game;

// Whether the player owns the skin, and whether it is new.
public sealed partial class LineCustomizationSettings
{
    private const string UnlockedSettingsDataKey = "UnlockedSettingsDataKey_";
    private const string UnlockedSettingsTemporairlyDateTimeDataKey = "UnlockedSettingsTemporairlyDateTimeDataKey_";
    private const string LineSettingsIsNewDataName = "LineSettingsIsNewDataName_";

    private bool? remoteFromLuckyBox;
    private bool? isNew;

    [Authored] public bool markedAsNew = true;

    /// <summary>Shown only while its event asks for it.</summary>
    [Authored] public bool isTaskSwitching;
    [Authored] public bool FromLuckyBox = true;

    /// <summary>Everybody owns premium skins, but the lucky box lends them.</summary>
    [Authored] public bool isPremium;

    /// <summary>The lucky box gives it for good all the same.</summary>
    [Authored] public bool isDirectUnlockFromLuckBox;

    public bool IsPremium => isPremium;
    public bool IsSpecial => forEvent != SpecialEventType.NONE;

    /// <summary>Owned for good.</summary>
    public bool IsUnlocked
    {
        get => isPremium || Price == 0 || GameUtils.IsTestUnlockAllSkins || Store.GetBool(UnlockedSettingsDataKey + Type, false);
        set => Store.SetBool(UnlockedSettingsDataKey + Type, value);
    }

    public bool IsUnlockedTemporairly => !IsUnlocked && UnlockedTemporairlyTimeLeft > TimeSpan.Zero;

    /// <summary>Below zero once it is over.</summary>
    public TimeSpan UnlockedTemporairlyTimeLeft => Lent.Left;

    /// <summary>Skins of an event are new only while it runs.</summary>
    public bool IsNew
    {
        get => (isNew ??= Store.GetBool(LineSettingsIsNewDataName + Type, markedAsNew)) == true
            && (!IsSpecial || SpecialEventsController.Instance.IsEvent(forEvent));
        set => Store.SetBool(LineSettingsIsNewDataName + Type, (isNew = value).Value);
    }

    public bool AvailableFromLuckyBox => remoteFromLuckyBox
        ?? (PluginManager.IsPluginManagerReady
            ? (remoteFromLuckyBox = LineCustomizationConfigKeys.IsAvailableFromLuckyBox(this, FromLuckyBox)).Value
            : FromLuckyBox);

    public bool AvailableViaVideo => LineCustomizationController.Instance?.IsLineAvailableViaVideo(Type) == true;

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    private TimeWindow Lent => field ??= new(UnlockedSettingsTemporairlyDateTimeDataKey + Type);

    public void Unlock() => IsUnlocked = true;

    /// <summary>Time that is left is added.</summary>
    public void UnlockTemporairly(double minutes) => Lent.Extend(minutes);

    protected override void Start()
    {
        Listen(CloudSave.LoadCompleteHandler, () =>
        {
            isNew = null;
            Lent.Reload();
        });
        ListenToLevels();
    }
}

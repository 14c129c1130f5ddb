namespace Segno.Game;

// Whether the player owns the skin, and whether the skin is marked as new.
public sealed partial class LineCustomizationSettings
{
    private const string UnlockedSettingsDataKey = "UnlockedSettingsDataKey_";
    private const string UnlockedSettingsTemporairlyDateTimeDataKey = "UnlockedSettingsTemporairlyDateTimeDataKey_";
    private const string LineSettingsIsNewDataName = "LineSettingsIsNewDataName_";

    private bool? remoteFromLuckyBox;
    private bool? isNew;

    [Authored] public bool markedAsNew = true;

    /// <summary>Whether the shop shows the locked skin of an event only while the skin is the prize of an activity.</summary>
    [Authored] public bool isTaskSwitching;
    [Authored] public bool FromLuckyBox = true;

    /// <summary>Whether the skin is a premium skin, which always counts as owned.</summary>
    [Authored] public bool isPremium;

    /// <summary>Makes the lucky box grant a premium skin permanently instead of lending it.</summary>
    [Authored] public bool isDirectUnlockFromLuckBox;

    public bool IsPremium => isPremium;
    public bool IsSpecial => forEvent != SpecialEventType.NONE;

    /// <summary>Whether the player owns the skin permanently.</summary>
    public bool IsUnlocked
    {
        get => isPremium || Price == 0 || GameUtils.IsTestUnlockAllSkins || Store.GetBool(UnlockedSettingsDataKey + Type, false);
        set => Store.SetBool(UnlockedSettingsDataKey + Type, value);
    }

    public bool IsUnlockedTemporairly => !IsUnlocked && UnlockedTemporairlyTimeLeft > TimeSpan.Zero;

    /// <summary>The time for which the skin is still lent; negative after its end.</summary>
    public TimeSpan UnlockedTemporairlyTimeLeft => Lent.Left;

    /// <summary>Whether the skin is marked as new. The skins of an event are new only while the event runs.</summary>
    public bool IsNew
    {
        get => (isNew ??= Store.GetBool(LineSettingsIsNewDataName + Type, markedAsNew)) == true
            && (!IsSpecial || Surroundings.Instance.IsEvent(forEvent));
        set => Store.SetBool(LineSettingsIsNewDataName + Type, (isNew = value).Value);
    }

    public bool AvailableFromLuckyBox => remoteFromLuckyBox
        ?? (GameSettings.Instance.IsReady
            ? (remoteFromLuckyBox = LineCustomizationConfigKeys.IsAvailableFromLuckyBox(this, FromLuckyBox)).Value
            : FromLuckyBox);

    public bool AvailableViaVideo => LineCustomizationController.Instance?.IsLineAvailableViaVideo(Type) == true;

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    private TimeWindow Lent => field ??= new(UnlockedSettingsTemporairlyDateTimeDataKey + Type);

    public void Unlock() => IsUnlocked = true;

    /// <summary>Lends the skin for `minutes`, in addition to the time that is left.</summary>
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

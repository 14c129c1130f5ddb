namespace Segno.Game;

/// <summary>The player's stock of shields. One that is raised before a run takes the next fall upon itself.</summary>
public sealed partial class InstantRevivalController : Component
{
    private const string StockKey = "InstantRevivalValueDataName";
    private const string RaisedKey = "InstantRevivalRaised";

    private int instantRevivalInitAmount = 20;

    /// <summary>The stock has been stored.</summary>
    public Signal<int> OnInstantRevivalValueChangedEvent = new();

    /// <summary>There is one from the first question on.</summary>
    public static InstantRevivalController Instance =>
        SceneSingleton<InstantRevivalController>.Instance is { } living ? living : World.Add(new(nameof(InstantRevivalController)))
            .Add<InstantRevivalController>();

    /// <summary>Whether a shield is raised; nobody has to be there to answer no.</summary>
    public static bool IsArmed => SceneSingleton<InstantRevivalController>.Instance is { IsUsedInstantRevive: true };

    public int InstantRevivalCount { get; private set; }

    /// <summary>A raised shield that has not saved the run yet.</summary>
    public bool IsRaised => IsUsedInstantRevive && !isSpent;

    /// <summary>Raised for the present run, or for the next one. Stays true until the run is over, also behind the fall that the shield has taken.</summary>
    public bool IsUsedInstantRevive
    {
        get;
        private set
        {
            if (field == value) return;
            field = value;
            PlayerDataStore.Instance.SetBool(RaisedKey, value, localOnly: true);
        }
    }

    /// <summary>Shields for a watched video.</summary>
    public int InstantRevivalForVideo { get; private set; } = 1;

    /// <summary>Seconds for which the line then plays by itself.</summary>
    public float InstantRevivalAutoPlayDuration { get; private set; } = 3;

    /// <summary>Raises the shield, or lowers it and puts it back. False when there is none left; then the page opens that offers one.</summary>
    public bool UseInstantRevive()
    {
        var isRaised = IsRaised;
        if (!isRaised && InstantRevivalCount < 1)
        {
            GameController.Instance.ChangeState(GameState.GET_INSTANT_REVIVE);
            return false;
        }

        // Another shield is stored as raised anew.
        if (isSpent) IsUsedInstantRevive = isSpent = false;
        IsUsedInstantRevive = !isRaised;
        SetInstantRevivalCount(InstantRevivalCount + (IsUsedInstantRevive ? -1 : 1));
        return true;
    }

    public void AddInstantRevive(int amount) => SetInstantRevivalCount(int.CreateSaturating((long)InstantRevivalCount + amount));

    protected override void Awake()
    {
        SceneSingleton<InstantRevivalController>.Register(this);
        LoadInstantRevivalCount();
        PluginManager.WhenReady(ApplyRemoteParameters);
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        Listen(LevelBase.LevelResetedEvent, _ => ForgetRun());
        Listen(LevelBase.LevelUnloadedEvent, _ => ForgetRun());
    }

    protected override void OnDestroy() => PluginManager.PluginManagerIsReadyEvent -= ApplyRemoteParameters;

    private void ApplyRemoteParameters()
    {
        PluginManager.PluginManagerIsReadyEvent -= ApplyRemoteParameters;
        instantRevivalInitAmount = GameUtils.GetRemoteParameter(GameUtils.RewardKeys.InstantRevivalInitAmount, instantRevivalInitAmount);
        InstantRevivalForVideo = GameUtils.GetRemoteParameter(GameUtils.RewardKeys.InstantRevivalForVideo, InstantRevivalForVideo);
        InstantRevivalAutoPlayDuration = GameUtils.GetRemoteParameter(GameUtils.RewardKeys.InstantRevivalAutoPlayDuration, InstantRevivalAutoPlayDuration);
        LoadInstantRevivalCount();
        SetInstantRevivalCount(InstantRevivalCount + TakeBackRaised());
    }

    // The program ended before the run did for which it was raised.
    private int TakeBackRaised()
    {
        if (IsUsedInstantRevive || !PlayerDataStore.Instance.GetBool(RaisedKey, false, localOnly: true)) return 0;
        ForgetRaised();
        return 1;
    }

    private static void ForgetRaised() => PlayerDataStore.Instance.SetBool(RaisedKey, false, localOnly: true);

    private void LoadInstantRevivalCount() => InstantRevivalCount = PlayerDataStore.Instance.GetInt(StockKey, instantRevivalInitAmount);

    private void SetInstantRevivalCount(int value)
    {
        InstantRevivalCount = value;
        PlayerDataStore.Instance.SetInt(StockKey, value);
        OnInstantRevivalValueChangedEvent.Raise(value);
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state is not (GameState.GAME_OVER or GameState.MENU)) return;
        StopSteering();
        IsUsedInstantRevive = isSpent = false;
    }
}

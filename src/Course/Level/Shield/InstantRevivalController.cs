namespace Segno.Game;

/// <summary>The player's shields. A shield that is raised before a run can save the line once.</summary>
public sealed partial class InstantRevivalController : Component
{
    private const string StockKey = "InstantRevivalValueDataName";
    private const string RaisedKey = "InstantRevivalRaised";

    private int instantRevivalInitAmount = 20;

    /// <summary>Raised with the new number of shields after it was stored.</summary>
    public Signal<int> OnInstantRevivalValueChangedEvent = new();

    /// <summary>The only controller, created on first use.</summary>
    public static InstantRevivalController Instance =>
        SceneSingleton<InstantRevivalController>.Instance is { } living ? living : World.Add(new(nameof(InstantRevivalController)))
            .Add<InstantRevivalController>();

    /// <summary>Returns <see cref="IsUsedInstantRevive"/> without creating the controller.</summary>
    public static bool IsArmed => SceneSingleton<InstantRevivalController>.Instance is { IsUsedInstantRevive: true };

    public int InstantRevivalCount { get; private set; }

    /// <summary>Whether a shield is raised and has not saved the run yet.</summary>
    public bool IsRaised => IsUsedInstantRevive && !isSpent;

    /// <summary>
    /// Whether a shield is raised for the current or the next run. After the shield has saved the line, this stays true until the result or the menu
    /// opens.
    /// </summary>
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

    /// <summary>The number of shields that the player gets for watching a video.</summary>
    public int InstantRevivalForVideo { get; private set; } = 1;

    /// <summary>
    /// The seconds after which the player gets control back when a shield has saved the line. If a tap is due at that time, the line steers itself a
    /// little longer.
    /// </summary>
    public float InstantRevivalAutoPlayDuration { get; private set; } = 3;

    /// <summary>
    /// Raises a shield, or lowers the raised one and returns it to the stock. If the player has no shield, returns false and opens the page that
    /// offers one.
    /// </summary>
    public bool UseInstantRevive()
    {
        var isRaised = IsRaised;
        if (!isRaised && InstantRevivalCount < 1)
        {
            GameController.Instance.ChangeState(GameState.GET_INSTANT_REVIVE);
            return false;
        }

        // The raised shield is used up, so its state is reset before another shield is raised.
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
        GameSettings.Instance.WhenReady(ApplyRemoteParameters);
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        Listen(LevelBase.LevelResetedEvent, _ => ForgetRun());
        Listen(LevelBase.LevelUnloadedEvent, _ => ForgetRun());
    }

    protected override void OnDestroy() => GameSettings.Instance.Ready.Remove(ApplyRemoteParameters);

    private void ApplyRemoteParameters()
    {
        GameSettings.Instance.Ready.Remove(ApplyRemoteParameters);
        instantRevivalInitAmount = GameUtils.GetRemoteParameter(GameUtils.RewardKeys.InstantRevivalInitAmount, instantRevivalInitAmount);
        InstantRevivalForVideo = GameUtils.GetRemoteParameter(GameUtils.RewardKeys.InstantRevivalForVideo, InstantRevivalForVideo);
        InstantRevivalAutoPlayDuration = GameUtils.GetRemoteParameter(GameUtils.RewardKeys.InstantRevivalAutoPlayDuration, InstantRevivalAutoPlayDuration);
        LoadInstantRevivalCount();
        SetInstantRevivalCount(InstantRevivalCount + TakeBackRaised());
    }

    // Returns 1 if the player gets back a raised shield, because the program ended before the shield was used. Otherwise returns 0.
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

namespace Segno.Game;

/// <summary>
/// Gives a player without energy <see cref="RestoreAmount"/> cubes after <see cref="RestoreSeconds"/>. If the settings enable this refill, it
/// replaces the usual one.
/// </summary>
public sealed class EnergyRestoreNewController : Singleton<EnergyRestoreNewController>
{
    private const string Section = CloudStringKey.EnergyRestore;
    private const int FramesToLoad = 3;

    /// <summary>Raised once a second with the seconds until the refill of energy. The value is -1 when the player no longer has to wait.</summary>
    public static Signal<double> EnergyRestoreNewChanageByTime = new();

    private readonly TimeWindow wait = new("EndEnergyAddDateTimeKey");
    private bool isLoaded;
    private bool isCounting;
    private float sinceTold;

    public bool IsUseNew { get; private set; }

    /// <summary>The screen that opens for players without energy.</summary>
    public GameState OfferState => IsUseNew ? GameState.ENERGYRESTORE_PANEL : GameState.GET_CUBES;

    public int RestoreAmount { get; private set; } = 15;
    public int RestoreSeconds { get; private set; } = 1800;

    /// <summary>The seconds until the refill of energy; -1 if no countdown is running.</summary>
    public double SecondsLeft => IsUseNew && EnergyController.Instance is not { InfinityMode: true } && wait.IsOpen ? wait.MinutesLeft * 60 : -1;

    public void Initialize2()
    {
        CloudSave.LoadCompleteHandler += LoadSoon;
        PluginManager.WhenReady(LoadSoon);
    }

    public void Initialize3()
    {
        IsUseNew = QVXSDKBindings.getCloudBooleanValue(Section, CloudStringKey.EnergyRestoreIsOpen, IsUseNew);
        ReadAmounts(QVXSDKBindings.getCloudStringValue(Section, CloudStringKey.EnergyRestoreNewValue, "15, 1800"));
        if (EnergyController.Instance is { } energy) energy.OnEnergyChangedEvent += OnEnergyChanged;
        EnergyController.OnEnergyInfinityMode += OnInfinityModeChanged;
    }

    /// <summary>Updates the countdown. Called every frame.</summary>
    public void Tick()
    {
        if (!isCounting) return;
        if (EnergyController.HasEnergy)
        {
            Stop();
            return;
        }

        if ((sinceTold += Clock.RealFrameTime) < 1) return;
        sinceTold = 0;
        if (wait.IsOpen) EnergyRestoreNewChanageByTime.Raise(SecondsLeft);
        else Restore();
    }

    public void Shutdown()
    {
        CloudSave.LoadCompleteHandler -= LoadSoon;
        PluginManager.PluginManagerIsReadyEvent -= LoadSoon;
        if (EnergyController.Instance is { } energy) energy.OnEnergyChangedEvent -= OnEnergyChanged;
        EnergyController.OnEnergyInfinityMode -= OnInfinityModeChanged;
    }

    private void ReadAmounts(string text)
    {
        var numbers = TextList.Numbers<int>(CommonUtils.ToHalfWidth(text), ",");
        if (numbers.Contains(null)) Log.Error($"CLOUD_ENERGYRESTORE_NEWVALUE is no list of numbers: {text}");
        RestoreAmount = Math.Max(numbers.ElementAtOrDefault(0) ?? RestoreAmount, 0);
        RestoreSeconds = Math.Max(numbers.ElementAtOrDefault(1) ?? RestoreSeconds, 0);
    }

    private void LoadSoon() => MethodInvoker.Instance.CallAfterFrames(Load, FramesToLoad);

    // Loads the time at which the wait ends. The wait continues while the program is closed.
    private void Load(object[] args)
    {
        if (!IsUseNew) return;
        isLoaded = true;
        wait.Reload();
        if (EnergyController.HasEnergy) Stop();
        else if (wait.IsOpen) isCounting = true;
        else if (wait.End > DateTime.MinValue) Restore();
        else Begin();
    }

    private void OnEnergyChanged(int energy)
    {
        if (!isLoaded) return;
        if (EnergyController.HasEnergy) Stop();
        else if (wait.IsOpen) isCounting = true;
        else Begin();
    }

    private void OnInfinityModeChanged(bool isOn)
    {
        if (isOn && isCounting) Stop();
    }

    private void Begin()
    {
        wait.Begin(RestoreSeconds / 60.0);
        isCounting = true;
        // Lets the next frame report the remaining time, instead of waiting for a second.
        sinceTold = 1;
    }

    private void Restore()
    {
        Stop();
        EnergyController.Instance?.AddEnergy(RestoreAmount);
    }

    private void Stop()
    {
        isCounting = false;
        wait.SetEnd(DateTime.MinValue);
        EnergyRestoreNewChanageByTime.Raise(-1);
    }
}

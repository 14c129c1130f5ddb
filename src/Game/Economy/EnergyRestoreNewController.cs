namespace Segno.Game;

/// <summary>
/// Another way for energy to come back: whoever has none left waits once and gets a whole amount. Off, unless the settings say otherwise; then it
/// takes the place of the cubes that come one by one.
/// </summary>
public sealed class EnergyRestoreNewController : Singleton<EnergyRestoreNewController>
{
    private const string Section = CloudStringKey.EnergyRestore;
    private const int FramesToLoad = 3;

    /// <summary>Seconds that are left, once a second; -1 when there is nothing to wait for any more.</summary>
    public static Signal<double> EnergyRestoreNewChanageByTime = new();

    private readonly TimeWindow wait = new("EndEnergyAddDateTimeKey");
    private bool isLoaded;
    private bool isCounting;
    private float sinceTold;

    public bool IsUseNew { get; private set; }

    /// <summary>The screen for players without energy.</summary>
    public GameState OfferState => IsUseNew ? GameState.ENERGYRESTORE_PANEL : GameState.GET_CUBES;

    public int RestoreAmount { get; private set; } = 15;
    public int RestoreSeconds { get; private set; } = 1800;

    /// <summary>-1 while nothing is counted.</summary>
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

    /// <summary>Every frame.</summary>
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

    // The wait goes on while the program is closed.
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
        // The next frame tells it.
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

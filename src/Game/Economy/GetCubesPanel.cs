/*
 * Keeps the cube count and the ring up to date while the screen exists. `OnStarted` subscribes to
 * the energy signals and shows the first value, and each later signal passes through
 * `ShowEnergyCount`. Opening the screen is also reported to the statistics.
 */
namespace Segno.Game;

/// <summary>The screen for more energy: shows the number of cubes and the time until the next one. Offers a video if videos are available.</summary>
public sealed partial class GetCubesPanel : UiAnimation
{
    [Authored] public Text? energyCount { get; set; }

    public void CurrencyRules() { }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (EnergyController.Instance is { } energy)
        {
            Listen(energy.OnEnergyInitedEvent, ShowEnergyCount);
            Listen(energy.OnEnergyChangedEvent, ShowEnergyCount);
            // Before the platform is ready, `Energy` is -1. The count then stays empty until
            // `OnEnergyInitedEvent` delivers the real value.
            if (PluginManager.IsPluginManagerReady) ShowEnergyCount(energy.Energy);
        }

        var level = LevelsButtonsController.FocusedLevel;
        if (level != null) EventsSender.GetHPInterfaceReport(level, EventsDataNames.Actions.InterfaceDisplay);
        EventsSender.Report(ReportedMoment.BoxSeenAtEnergy);
    }

    private void ShowEnergyCount(int n)
    {
        if (EnergyController.Instance.OrNull() is { } energy)
        {
            if (capacity != null) capacity.Content = $"/{energy.EnergyForRecharge}";
            var isCounting = n < energy.EnergyForRecharge && NewGameController.Instance.CanUseEnergyTimer;
            // With 6 of 15 cubes and no timer, the ring is filled to 0.4. The lower limit of 1
            // prevents a division by zero, as `EnergyForRecharge` can be 0.
            if (share != null) share.FillAmount = isCounting ? 0 : (float)n / Math.Max(energy.EnergyForRecharge, 1);
        }

        if (energyCount != null) energyCount.Content = n.ToString("N0");
    }
}

/*
 * Opens the screen for more energy on a click and keeps the dot in step with the weekend offer.
 * Enabling hides the dot and judges it again once the platform is ready; a click on a visible dot
 * stores the server time, which starts the rest period that IsDotDue checks.
 */
namespace Segno.Game;

/// <summary>The energy counter as a button that opens the screen for more energy. On weekends with free energy, it can show a dot.</summary>
public sealed class EnergyButton : Component
{
    private const string dotShownDateKey = "InifinityModeDotShowedDate";

    [Authored] public SceneObject? RedDot;

    private static bool IsDotDue
    {
        get
        {
            if (NewbieGuideController.IsInGuideLevel || !GameUtils.IsInfinityWeekend) return false;
            var hours = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.InfinityDotHoursInterval, 168f);
            var rest = TimeSpan.FromHours(Math.Clamp(hours, 0, 1e6));
            // A dot that was never clicked is due at once. With the default of 168 hours, a
            // clicked one returns after 7 days.
            return PlayerDataStore.Instance.GetDateTime(dotShownDateKey) is not { } seen || GameUtils.GetServerTime() - seen >= rest;
        }
    }

    [SceneCallable]
    public void EnergyClicked()
    {
        if (EnergyController.Instance is not { InfinityMode: false } energy) return;
        // With ByAll, the screen opens only at 0 cubes.
        if (energy.EnergyRechargeMethod == EnergyRechargeMethod.ByOne || energy.Energy == 0) GameController.Instance.ChangeState(GameState.GET_CUBES);
        if (RedDot == null || !RedDot.IsActive) return;
        PlayerDataStore.Instance.SetDateTime(dotShownDateKey, GameUtils.GetServerTime());
        RedDot.IsActive = false;
    }

    protected override void OnEnable()
    {
        // RefreshDot relies on this check, because it is only registered when a dot exists.
        if (RedDot == null) return;
        RedDot.IsActive = false;
        PluginManager.WhenReady(RefreshDot);
    }

    protected override void OnDisable() => PluginManager.PluginManagerIsReadyEvent -= RefreshDot;

    private void RefreshDot() => RedDot!.IsActive = IsDotDue;
}

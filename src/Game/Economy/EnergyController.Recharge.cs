/*
 * Refills cubes from server times that are stored, so that waiting counts across restarts. With
 * ByOne, a check twice a second measures the time since `countingSince` and adds the cubes that
 * are due; with ByAll, an empty counter gets one date at which everything is refilled.
 * `RechargeDateTime` holds the expected time of the full counter and also schedules the
 * notification. While EnergyRestoreNewController counts instead, this code keeps no date and stops
 * its checks. Work that needs the settings is queued with PluginManager.WhenReady until the
 * platform is ready.
 */
namespace Segno.Game;

// Refills energy over time, even while the program is closed.
public sealed partial class EnergyController
{
    private const string rechargeTimeDataName = "RechargeTime";
    private const string startCountingRechargeEnergy = "startCountingRechargeEnergy";
    private const string numberOfRecharges = "numberOfRecharges";
    private const float CheckInterval = 0.5f;
    private const float RestartDelay = 1;

    // 100 years in seconds. Longer times, which the settings allow, would lead to a date that does not exist.
    private const double LongestWait = 100 * 365.25 * 24 * 3600;

    public Signal<int> OnSocondsToRechargeNextEnergyChanged = new();

    private DelayedCall? checks;
    private DelayedCall? restart;
    /// <summary>
    /// The start of the running countdown, also kept in the store. Null means that nothing is
    /// counted; the store holds DateTime.MinValue for that.
    /// </summary>
    private DateTime? countingSince;
    /// <summary>
    /// The time of the previous check since the checks were started; null before the first one.
    /// </summary>
    private DateTime? checkedAt;
    private DateTime? rechargeDateTime;
    private EnergyRechargeMethod? energyRechargeMethod;
    private int? secondsForRechargeOneEnergy;
    private int? _numberOfRecharges;
    private int secondsToNextEnergyRecharge;
    private string translatedNotificationMessage = "";

    /// <summary>
    /// Before the platform is ready, the 120 is returned without filling the field, so the real
    /// setting is still read later.
    /// </summary>
    public int SecondsForRechargeOneEnergy =>
        PluginManager.IsPluginManagerReady ? Setting(ref secondsForRechargeOneEnergy, GameUtils.RemoteKeys.TimeToRefillOneEnergy, 120, 1) : 120;

    public EnergyRechargeMethod EnergyRechargeMethod
    {
        get
        {
            // The method is remembered only once the platform is ready; the ByOne returned before
            // that is provisional. Texts other than ByAll, in whatever case, mean ByOne.
            if (energyRechargeMethod is { } known) return known;
            if (!PluginManager.IsPluginManagerReady) return EnergyRechargeMethod.ByOne;
            var text = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.EnergyRechargeMethod, nameof(EnergyRechargeMethod.ByOne));
            var isByAll = string.Equals(text, nameof(EnergyRechargeMethod.ByAll), StringComparison.OrdinalIgnoreCase);
            energyRechargeMethod = isByAll ? EnergyRechargeMethod.ByAll : EnergyRechargeMethod.ByOne;
            return energyRechargeMethod.Value;
        }
    }

    /// <summary>The number of times that <see cref="RechargeEnergy"/> has refilled the energy.</summary>
    public int NumberOfRecharges
    {
        get => _numberOfRecharges ??= Store.GetInt(numberOfRecharges, 0);
        set
        {
            _numberOfRecharges = value;
            Store.SetInt(numberOfRecharges, value);
        }
    }

    /// <summary>
    /// The estimated time at which the energy will be full; null or <see cref="DateTime.MinValue"/> if no time is set. While
    /// <see cref="NewGameController.CanUseEnergyTimer"/> is false, this can be a time far in the future.
    /// </summary>
    public DateTime? RechargeDateTime
    {
        get
        {
            // The first read loads the stored date through the setter, so it also schedules the
            // notification again.
            if (IsCountedElsewhere) HoldNoDate();
            else if (rechargeDateTime is null) RechargeDateTime = Store.GetDateTime(rechargeTimeDataName);
            return rechargeDateTime;
        }
        set
        {
            if (IsCountedElsewhere)
            {
                HoldNoDate();
                return;
            }

            // While the timer may not be used, even a request to clear the date becomes one a year
            // ahead.
            if (!NewGameController.Instance.CanUseEnergyTimer) value = Clock.Now.AddDays(365);
            // Null keeps the date in memory, but the store receives DateTime.MinValue.
            rechargeDateTime = value ?? rechargeDateTime;
            Store.SetDateTime(rechargeTimeDataName, value ?? DateTime.MinValue);
            if (value is not null) PluginManager.ClearReceivedLocalNotifications();
            PluginManager.ClearGameNotifications();
            // Neither null nor DateTime.MinValue passes this comparison, so clearing the date only
            // removes the notification.
            if (value > DateTime.MinValue)
                PluginManager.ScheduleGameNotification(translatedNotificationMessage, value.Value.AddSeconds(-GameUtils.NotificationLeadSeconds));
        }
    }

    /// <summary>The seconds until the next cube; 0 if no countdown is running.</summary>
    public int SecondsToNextEnergyRecharge
    {
        get => secondsToNextEnergyRecharge;
        set
        {
            if (secondsToNextEnergyRecharge == value) return;
            secondsToNextEnergyRecharge = value;
            OnSocondsToRechargeNextEnergyChanged.Raise(value);
            RefreshCounterPosition();
            ShowCountdown(value);
        }
    }

    private static bool IsCountedElsewhere => EnergyRestoreNewController.Instance.IsUseNew;

    /// <summary>Refills the energy completely. Returns false if it is full already, or if the platform is not ready yet.</summary>
    public bool RechargeEnergy(bool forceRecharge)
    {
        if (Energy >= EnergyForRecharge) return false;
        if (!PluginManager.IsPluginManagerReady)
        {
            // The caller gets false now, although the refill can still follow when the platform is
            // ready.
            PluginManager.WhenReady(RechargeWhenReady);
            return false;
        }

        Energy = EnergyForRecharge;
        EnergyRefillPopUp.Show();
        NumberOfRecharges++;
        return true;
    }

    public void StartCourutinesFromBackFromBackground()
    {
        if (!PluginManager.IsPluginManagerReady)
        {
            PluginManager.WhenReady(StartCourutinesFromBackFromBackground);
            return;
        }

        RefreshView();
        StartRechargeChecks();
    }

    public void OnGameControllerPause(bool paused)
    {
        // A restart may still be pending from a recent return. Without this, a quick second pause
        // would let the checks start while the game is paused.
        restart?.Cancel();
        checks?.Cancel();
        if (paused)
        {
            // Setting the date before the player leaves also schedules the notification for the
            // refill.
            if (EnergyRechargeMethod == EnergyRechargeMethod.ByAll) StartWaitForAll();
            return;
        }

        PluginManager.ClearReceivedLocalNotifications();
        restart = After(RestartDelay, StartCourutinesFromBackFromBackground);
    }

    public void GameStateChanged(GameState state, object[] args)
    {
        if (state == GameState.GAME_OVER && EnergyRechargeMethod == EnergyRechargeMethod.ByAll) StartWaitForAll();
    }

    private void RechargeWhenReady() => RechargeEnergy(false);

    /// <summary>
    /// The new text is used from the next date that is set; a notification already scheduled keeps
    /// its old text.
    /// </summary>
    private void TranslateNotification(string language) => translatedNotificationMessage = Translator.GetValidatedString("Cubes recharged. Let's play again.");

    private void HoldNoDate()
    {
        // The getter comes here on each read, so this return avoids writing the same value to the
        // store again.
        if (rechargeDateTime == DateTime.MinValue) return;
        rechargeDateTime = DateTime.MinValue;
        Store.SetDateTime(rechargeTimeDataName, DateTime.MinValue);
    }

    private void RefreshRechargeDate()
    {
        if (IsCountedElsewhere)
        {
            RefreshCounterPosition();
            return;
        }

        if (!PluginManager.IsPluginManagerReady)
        {
            PluginManager.WhenReady(RefreshRechargeDate);
            return;
        }

        if (EnergyRechargeMethod == EnergyRechargeMethod.ByAll)
        {
            // With ByAll, a date only makes sense at 0 cubes. At 0, the date is left alone,
            // because StartWaitForAll sets it.
            if (Energy != 0) RechargeDateTime = DateTime.MinValue;
            return;
        }

        // The running countdown covers the first missing cube and full intervals cover the others.
        // With 120 seconds per cube, 3 missing and 50 seconds left, this gives 50 + 120 * 2 = 290.
        // If no countdown has started yet, the first part is 0 and the result is 240, one interval
        // short. The cast to double keeps long intervals from overflowing an int.
        var seconds = EnergyToFullRecharge switch
        {
            < 1 => 0,
            1 => SecondsForRechargeOneEnergy,
            var missing => secondsToNextEnergyRecharge + (double)SecondsForRechargeOneEnergy * (missing - 1),
        };
        RechargeDateTime = seconds == 0 ? DateTime.MinValue : GameUtils.GetServerTime().AddSeconds(Math.Min(seconds, LongestWait));
    }

    // If the player has no cubes left, starts the wait for a complete refill.
    private void StartWaitForAll()
    {
        // A date that is already set stays, so pausing again does not prolong the wait.
        if (Energy != 0 || RechargeDateTime > DateTime.MinValue) return;
        var seconds = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.TimeToRefill, 120);
        RechargeDateTime = GameUtils.GetServerTime().AddSeconds(seconds > 0 ? seconds : 120);
    }

    private void StartRechargeChecks()
    {
        checks?.Cancel();
        // Continue the stored countdown.
        countingSince = Store.GetDateTime(startCountingRechargeEnergy) is { } stored && stored > DateTime.MinValue ? stored : null;
        checkedAt = null;
        checks = Every(CheckInterval, CheckRecharge);
        // The first check runs at once, but only after `checks` is assigned, because CheckRecharge
        // may cancel it.
        CheckRecharge();
    }

    // Adds the cubes that are due.
    private void CheckRecharge()
    {
        if (IsCountedElsewhere)
        {
            RefreshCounterPosition();
            checks?.Cancel();
        }
        else if (NewGameController.Instance.CanUseEnergyTimer)
        {
            if (EnergyRechargeMethod == EnergyRechargeMethod.ByOne) CountByOne();
            else if (RechargeDateTime > DateTime.MinValue && RechargeDateTime < GameUtils.GetServerTime()) RechargeEnergy(false);
        }
    }

    private void CountByOne()
    {
        if (Energy >= EnergyForRecharge)
        {
            StopCounting();
            return;
        }

        var now = GameUtils.GetServerTime();
        // A new countdown starts at the first check that finds a cube missing.
        if (countingSince is null) CountFrom(now);
        // `RechargeDateTime` can be too early by the time in which one cube of energy is refilled. So compare it with the time of the previous check.
        var lastCheck = checkedAt ?? now;
        checkedAt = now;
        // On the first check after a start, `lastCheck` is the present, so a date that passed
        // while the game was closed refills everything at once. Later, the date must have been
        // reached by the previous check, which leaves the cube count one more check to act first.
        // A missing or cleared date also leads to a refill.
        if (RechargeDateTime is not { } full || full <= lastCheck)
        {
            StopCounting();
            RechargeEnergy(false);
            return;
        }

        var passed = (now - countingSince!.Value).TotalSeconds;
        if (passed < 0)
        {
            // The clock was set back, so the real waiting time is unknown. Give one cube as compensation.
            AddEnergy(1);
            CountFrom(now);
        }
        else if (passed < SecondsForRechargeOneEnergy)
        {
            // Cutting off the fraction keeps the result at 1 or more: after 119.9 of 120 seconds,
            // 1 second is shown.
            SecondsToNextEnergyRecharge = SecondsForRechargeOneEnergy - (int)passed;
        }
        else
        {
            SecondsToNextEnergyRecharge = 0;
            // The next countdown starts now, so time beyond the counted intervals is not carried
            // over.
            CountFrom(now);
            // At least one interval has passed here, so the result is 1 or more. With 120 seconds
            // per cube, 170 seconds give 1 cube and 200 seconds give 2. Saturating keeps a very
            // long absence within the range of an int.
            var cubes = int.CreateSaturating(Math.Round(passed / SecondsForRechargeOneEnergy));
            // A complete refill goes through RechargeEnergy, so that it shows the popup and is
            // counted in NumberOfRecharges.
            if (cubes >= EnergyToFullRecharge) RechargeEnergy(false);
            else AddEnergy(cubes);
        }
    }

    private void CountFrom(DateTime start)
    {
        countingSince = start;
        Store.SetDateTime(startCountingRechargeEnergy, start);
    }

    private void StopCounting()
    {
        checkedAt = null;
        // CountByOne calls this on each check while the energy is full; returning here avoids
        // repeated writes to the store.
        if (countingSince is null) return;
        countingSince = null;
        SecondsToNextEnergyRecharge = 0;
        Store.SetDateTime(startCountingRechargeEnergy, DateTime.MinValue);
    }
}

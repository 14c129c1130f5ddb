using System.Globalization;

namespace Segno.Game;

// Removes hearts above the maximum once a day. Warns the player of this a few times.
public sealed partial class HeartsController
{
    private const int MaxOverMaxPopups = 3;
    private const string IsLocalDayKey = "LastIncreasedHeartsIsLocal";
    private const string OverMaxPopupCountKey = "HeartsInfoMaxPopupCount";
    private const string OverMaxReminderShownKey = "HeartsRemindInfoMaxShowed";

    private Routine? endOfDayRoutine;
    private bool isWarningDue;

    private bool OverMaxWarningArmed { get; set; } = true;
    private int OverMaxPopupCount { get; set; }
    private bool OverMaxReminderShown { get; set; }

    private static void ShowOverMaxWarning() =>
        MessageBox.Instance.Show(Translator.GetValidatedString("Heart Warning").Replace("{0}", Instance.MaxHearts.ToString(CultureInfo.InvariantCulture)),
            null);

    // During a run, the warning waits for the next screen, so that it does not cover the course.
    private void WarnOfSurplus()
    {
        isWarningDue = GameController.Instance.CurrentNonOverlayState == GameState.GAMEPLAY;
        if (isWarningDue) return;
        if (Hearts <= MaxHearts || !OverMaxWarningArmed || OverMaxPopupCount >= MaxOverMaxPopups) return;
        OverMaxWarningArmed = false;
        Store.SetInt(OverMaxPopupCountKey, ++OverMaxPopupCount);
        ShowOverMaxWarning();
    }

    // Shows a last reminder in the hour before the hearts are removed, once per player.
    private void CheckLateEveningReminder()
    {
        if (Hearts <= MaxHearts || !OverMaxWarningArmed || OverMaxReminderShown || OverMaxPopupCount < MaxOverMaxPopups) return;
        OverMaxWarningArmed = false;
        if (GameUtils.GetServerLocalTime().Hour != 23) return;
        OverMaxReminderShown = true;
        Store.SetBool(OverMaxReminderShownKey, true);
        ShowOverMaxWarning();
    }

    // Removes surplus hearts on a new day. Only the day of the week is compared, so a change exactly a week ago is taken for a change of today.
    private void TrimOnNewDay()
    {
        if (Store.GetDateTime(LastChangeKey) is not { } last) return;
        // Earlier versions added the offset of the time zone to this time, so it can lie on a wrong day. It counts as today, so that no hearts are lost.
        if (!Store.GetBool(IsLocalDayKey, false)) last = MarkChange();
        if (last.DayOfWeek == GameUtils.GetServerLocalTime().DayOfWeek)
        {
            StartEndOfDayRoutine(onlyWhenIdle: false);
            return;
        }

        Store.SetString(LastChangeKey, "");
        TrimToMax();
    }

    // Stores the current time as the last change of the hearts, and returns it.
    private static DateTime MarkChange()
    {
        var now = GameUtils.GetServerLocalTime();
        Store.SetDateTime(LastChangeKey, now);
        Store.SetBool(IsLocalDayKey, true);
        return now;
    }

    private void StartEndOfDayRoutine(bool onlyWhenIdle)
    {
        if (onlyWhenIdle && endOfDayRoutine is { IsRunning: true }) return;
        StopEndOfDayRoutine();
        if (Hearts > MaxHearts) endOfDayRoutine = Routine.RunForever(EndOfDayTrimRoutine());
    }

    private void StopEndOfDayRoutine()
    {
        endOfDayRoutine?.Stop();
        endOfDayRoutine = null;
    }

    private IEnumerator EndOfDayTrimRoutine()
    {
        var now = GameUtils.GetServerLocalTime();
        OnInfiniteHeartsTimeLeftChanged.Raise((float)InfiniteMinutesLeft);
        yield return Wait.RealSeconds((float)(now.Date.AddDays(1) - now).TotalSeconds + 0.5f);
        TrimToMax();
    }

    private void TrimToMax()
    {
        StopEndOfDayRoutine();
        if (Hearts > MaxHearts) Hearts = MaxHearts;
    }
}

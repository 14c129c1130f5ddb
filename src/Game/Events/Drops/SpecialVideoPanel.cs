/*
 * Handles the player's answer to the two offers and keeps the daily record of free runs. Each time
 * the panel is enabled, it returns to the first offer, checks the stored day and hides the ads
 * icon. A finished video or a successful purchase adds the drop, then closes the panel and
 * refreshes the progress display through `GoOn`. Giving up goes straight to `Leave`, which also
 * brings the ads icon back.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>
/// Offers one more drop before the player gives up the collected drops. The drop costs coins or a watched video. The last offer can include free
/// runs.
/// </summary>
public sealed partial class SpecialVideoPanel : Component
{
    internal const string InfiniteKey = "VZ_ISINFINITESTRENGTH_";
    internal const string DayKey = "VZ_CURRENTDATATIME_";
    internal const string DaySavedKey = "VZ_CURRENTDATATIMEISSAVE_";

    [Authored] public CurrentPercentProgress? percentProgress;

    public static SpecialVideoPanel? Instances => SceneSingleton<SpecialVideoPanel>.Instance;

    private static DropsWaterGameController Drops => DropsWaterGameController.Instance;

    [SceneCallable]
    public void WatchVedio()
    {
        if (SpecialGiftPop.IsActive) Drops.DropWaterItemGiveUpClickEvents();
        else Drops.DropWaterReceiveClickEvents();
        // Nothing is given yet: the drop comes in `VedioSucessEvent`, once the button reports a
        // watched video.
        VedioButton.WatchVideo();
    }

    public void VedioSucessEvent()
    {
        Drops.AddLast(SpecialGiftPop.IsActive);
        GoOn();
    }

    [SceneCallable]
    public void StillGiveUp()
    {
        Drops.Decrease(Drops.MaxSpecialGemsCount);
        Leave();
    }

    /// <summary>Buys the current offer with coins.</summary>
    [SceneCallable]
    public void OnCHButtonClick()
    {
        // If the purchase fails, the panel stays open with the same offer.
        if (Drops.BuyLast(SpecialGiftPop.IsActive)) GoOn();
    }

    [SceneCallable] public void CloseSpecialGiftPop() => SpecialGiftPop.IsActive = false;

    /// <summary>Closes the panel. The player keeps the collected drops.</summary>
    [SceneCallable] public void OpenSpecialGiftPop() => Leave();

    public void SetCurrentDataTime()
    {
        // Once a day is saved, further calls keep it until the flag is cleared.
        if (Drops.GetInt(DaySavedKey, 0) == 1) return;
        Drops.SaveString(DayKey, DateTimeUtils.ToEpochMilliseconds(Clock.Now).ToString(CultureInfo.InvariantCulture));
        Drops.SaveInt(DaySavedKey, 1);
    }

    /// <summary>Makes the free runs available again on a new day.</summary>
    public void CheckedIsOpenInfiniteStrength()
    {
        CloseSpecialGiftPop();
        // Text that is not a number counts as a new day. So does a missing value, because "0"
        // stands for the start of 1970.
        if (!long.TryParse(Drops.GetString(DayKey, "0"), CultureInfo.InvariantCulture, out var day) || DateTimeUtils.Difference(day) != 0)
        {
            Drops.SaveInt(InfiniteKey, 0);
            // Clear this flag before the next call, or it would return early, the old day would
            // stay, and each opening would reset the free runs again.
            Drops.SaveInt(DaySavedKey, 0);
            SetCurrentDataTime();
        }

        InfiniteStrengthTips.IsActive = Drops.HasFreeRuns;
    }

    protected override void Awake()
    {
        SceneSingleton<SpecialVideoPanel>.Register(this);
        Listen(VedioButton.OnVideoWatchSucces, VedioSucessEvent);
    }

    protected override void OnEnable()
    {
        CheckedIsOpenInfiniteStrength();
        AdsIconShowController.SetGameStateInit(true);
        AdsIconShowController.HideIcon();
    }

    private void GoOn()
    {
        Leave();
        if (percentProgress != null) percentProgress.RefreshDropWaterPercent();
    }

    private void Leave()
    {
        SceneObject.IsActive = false;
        AdsIconShowController.SetGameStateInit(false);
        AdsIconShowController.Instance.Show();
    }
}

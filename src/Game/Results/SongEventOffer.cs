using System.Globalization;

namespace Segno.Game;

/// <summary>Shows or hides the song event's offer of a video on the screens after a run.</summary>
internal static class SongEventOffer
{
    private static ActivityController Activity => ActivityController.Instance;

    public static bool IsRunning => Activity.getActivityType() == SpecialEventType.NEWDESPACTIO_ACTIVITY && ActivityController.TaskSwitching;

    /// <summary>Whether the stored progress says that the player owns the event's song.</summary>
    public static bool IsSongOwned => Preferences.GetString("isShowTask" + Activity.ThisAcitivityLog, "True") == "False";

    /// <summary>Returns whether the song event has an offer for the player now. It has none if the event is over or its song is unlocked.</summary>
    public static bool TakeTurn()
    {
        if (Activity.EndPlaneBannerActivity)
        {
            Activity.EndPlaneBannerActivity = false;
            return false;
        }

        var isOver = Activity.getDespactioActivity() is { } songEvent && (!songEvent.activityOpen || songEvent.IsFinished());
        return !isOver && !LevelUnlockController.Instance.IsUnlocked(Activity.needUnLockNeme)
            && Activity.Order != "-1" && !IsSongOwned && ActivityController.TaskSwitching;
    }

    /// <summary>Reports an action, together with the event and its current stage.</summary>
    public static void Report(string action, string scene) =>
        EventsSender.EventActivityAllReport(action, scene, Activity.configId.ToString(CultureInfo.InvariantCulture), Activity.GetDespcitoStage());

    /// <summary>Reads the interval of the offer, counted in screens, from the remote settings. `standard` is the default.</summary>
    public static int ReadInterval(int standard, string key = CloudStringKey.fragmentVideoShowIntervel) =>
        QVXSDKBindings.getCloudIntValue(CloudStringKey.activitySession, key, standard);

    public static bool AddPiece()
    {
        if (Activity.getDespactioActivity() is not { } songEvent || !songEvent.IsActive()) return false;
        songEvent.AddCollected(1);
        return true;
    }

    /// <summary>Shows the offer instead of the ad icon, unless the player owns the event's song.</summary>
    public static void Open(SceneObject offer)
    {
        if (IsSongOwned) return;
        offer.IsActive = true;
        AdsIconShowController.HideIcon();
        AdsIconShowController.SetGameStateInit(true);
        Report(EventsDataNames.Actions.UIShow, EventsDataNames.Scenes.DespactioEndPageAwardAdShow);
    }

    /// <summary>Hides the offer, and allows the ad icon again.</summary>
    public static void Close(SceneObject? offer, Transform? light)
    {
        if (offer != null) offer.IsActive = false;
        AdsIconShowController.SetGameStateInit(false);
        AdsIconShowController.Instance.Show();
        if (light != null) Tween.KillAll(light);
    }
}

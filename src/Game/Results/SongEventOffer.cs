using System.Globalization;

namespace Segno.Game;

/// <summary>Decides whether the screens after a run advertise the song event, and shows its offer of a video.</summary>
internal static class SongEventOffer
{
    private static ActivityController Activity => ActivityController.Instance;

    public static bool IsRunning => Activity.getActivityType() == SpecialEventType.NEWDESPACTIO_ACTIVITY && ActivityController.TaskSwitching;

    /// <summary>Whether the stored progress says that the player owns the event's song.</summary>
    public static bool IsSongOwned => Preferences.GetString("isShowTask" + Activity.ThisAcitivityLog, "True") == "False";

    /// <summary>
    /// Returns whether to show the offer. It is shown only while the event is open and the player can still win something. The first call after the
    /// player has completed the event returns false.
    /// </summary>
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

    /// <summary>Returns after how many results the offer appears again; -1 for no offers.</summary>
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

    /// <summary>Hides the offer and shows the ad icon again.</summary>
    public static void Close(SceneObject? offer, Transform? light)
    {
        if (offer != null) offer.IsActive = false;
        AdsIconShowController.SetGameStateInit(false);
        AdsIconShowController.Instance.Show();
        if (light != null) Tween.KillAll(light);
    }
}

using System.Globalization;

namespace Segno.Game;

/// <summary>Questions to the song event before the screens behind a run offer a piece of it.</summary>
internal static class SongEventOffer
{
    private static ActivityController Activity => ActivityController.Instance;

    public static bool IsRunning => Activity.getActivityType() == SpecialEventType.NEWDESPACTIO_ACTIVITY && ActivityController.TaskSwitching;

    /// <summary>The player has put the event's tasks away.</summary>
    public static bool IsDeclined => Preferences.GetString("isShowTask" + Activity.ThisAcitivityLog, "True") == "False";

    /// <summary>Whether there is still something to win. The result right behind the event's award page leaves it out.</summary>
    public static bool TakeTurn()
    {
        if (Activity.EndPlaneBannerActivity)
        {
            Activity.EndPlaneBannerActivity = false;
            return false;
        }

        var isOver = Activity.getDespactioActivity() is { } songEvent && (!songEvent.activityOpen || songEvent.IsFinished());
        return !isOver && !LevelUnlockController.Instance.IsUnlocked(Activity.needUnLockNeme)
            && Activity.Order != "-1" && !IsDeclined && ActivityController.TaskSwitching;
    }

    /// <summary>Says which event it was, and how far it has come.</summary>
    public static void Report(string action, string scene) =>
        EventsSender.EventActivityAllReport(action, scene, Activity.configId.ToString(CultureInfo.InvariantCulture), Activity.GetDespcitoStage());

    /// <summary>Results between two offers; -1 for none.</summary>
    public static int ReadInterval(int standard, string key = CloudStringKey.fragmentVideoShowIntervel) =>
        QVXSDKBindings.getCloudIntValue(CloudStringKey.activitySession, key, standard);

    public static bool AddPiece()
    {
        if (Activity.getDespactioActivity() is not { } songEvent || !songEvent.IsActive()) return false;
        songEvent.AddCollected(1);
        return true;
    }

    /// <summary>Shows the offer in the place of the icon of the ads, unless the player wants none.</summary>
    public static void Open(SceneObject offer)
    {
        if (IsDeclined) return;
        offer.IsActive = true;
        AdsIconShowController.HideIcon();
        AdsIconShowController.SetGameStateInit(true);
        Report(EventsDataNames.Actions.UIShow, EventsDataNames.Scenes.DespactioEndPageAwardAdShow);
    }

    /// <summary>Takes the offer away, and lets the icon of the ads come back.</summary>
    public static void Close(SceneObject? offer, Transform? light)
    {
        if (offer != null) offer.IsActive = false;
        AdsIconShowController.SetGameStateInit(false);
        AdsIconShowController.Instance.Show();
        if (light != null) Tween.KillAll(light);
    }
}

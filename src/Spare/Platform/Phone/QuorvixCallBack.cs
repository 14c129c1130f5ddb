/*
 * Passes reports on as signals: each notification method logs its text and raises it to the
 * listeners, while the video report is raised without data.
 */
namespace Segno.Game;

/// <summary>Receives notifications, and the report that the player has watched a video to its end.</summary>
public sealed class QuorvixCallBack : Singleton<QuorvixCallBack>
{
    public static Signal<string> onReceiveLocalNotificationEvent = new();
    public static Signal<string> onReceiveRemoteNotificationEvent = new();

    /// <summary>
    /// Belongs to the instance, unlike the two static signals above, so listeners need the
    /// singleton to subscribe.
    /// </summary>
    public Signal VideoWatchedWithSuccessEvent = new();

    public void receiveLocalNotification(string text)
    {
        Log.Info("receiveLocalNotification : " + text);
        onReceiveLocalNotificationEvent.Raise(text);
    }

    public void receiveRemoteNotification(string text)
    {
        Log.Info("receiveRemoteNotification : " + text);
        onReceiveRemoteNotificationEvent.Raise(text);
    }

    /// <summary>
    /// The payload is dropped; listeners learn only that a video was watched.
    /// </summary>
    public void videoWatchedWithSuccess(string payload) => VideoWatchedWithSuccessEvent.Raise();
}

/*
 * Provides classes for notifications and sharing whose methods can be called but, apart from
 * AndroidSharingProvider.Initialize, have empty bodies.
 */
namespace Segno.Game;

/// <summary>Reports that a notification opened the game.</summary>
public sealed class PushOpenReporter : Singleton<PushOpenReporter>
{
    public void Initialize() { }
    public void OnStart() { }
    public void Unsubscribe() { }
}

/// <summary>Shares pictures with other programs; none is known here.</summary>
public sealed class AndroidSharingProvider : Component
{
    public Signal FalseBackFromBackgroundEvent = new();

    /// <summary>
    /// Constant, so code that asks first can leave out this way of sharing.
    /// </summary>
    public static bool ShareWithFacebook => false;

    /// <summary>
    /// Hangs the provider's own scene object below `parent`, so it becomes part of that branch of
    /// the scene.
    /// </summary>
    public void Initialize(SceneObject parent) => SceneObject.SetParent(parent);
    public void OpenSharePanel(string[] items) { }
    public void OpenSharePanel(string[] items, string mailTitle) { }
    public void OpenSharePanel(string[] items, float position_x, float position_y) { }
    public void OpenSharePanel(string[] items, string mailTitle, float position_x, float position_y) { }
    public void OpenSharePanel(string message, Texture? picture, string mailTitle) { }
    /// <summary>
    /// `close` is not called, so the caller must not wait for it before going on.
    /// </summary>
    public void OpenSharePanel(string message, Texture? picture, string mailTitle, AdAction? close) { }
}

/// <summary>Notifications of phones; none are sent.</summary>
public sealed class PushNotificationsAndroid : Component
{
    public void scheduleLocalNotification(string message, int seconds) { }
    public void clearLocalNotifications() { }
}

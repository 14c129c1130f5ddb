using System.Globalization;

namespace Segno.Game;

/// <summary>
/// Counts the player's sessions and their duration. If the player returns after a long break, a new session begins. A session that ended with the
/// program is closed at the next start.
/// </summary>
public sealed class PMSessionCounter : Component
{
    private const string NumberKey = "PM_SESSION_NUMBER";
    private const string TimeInGameKey = "PM_SESSION_TIME_IN_GAME";
    private const string LastPauseKey = "PM_SESSION_LAST_PAUSE";
    private const string TimeoutKey = "PM_SESSION_END_TIME";

    private DateTime sessionStart;
    private DateTime pauseTime;
    private float sessionTimeout = 60;
    private bool isSessionActive;
    private int sessionCount = -1;
    private float lastSessionDuration;

    public Signal SessionFirstRunEvent = new();
    public Signal SessionStartEvent = new();
    public Signal SessionEndEvent = new();

    /// <summary>Starts the session. Listeners that need its first events must be added before this call.</summary>
    public void Initialize(SceneObject? parent)
    {
        if (parent != null) SceneObject.SetParent(parent);
        RestorePreviousSession();
        StartSession();
        Listen(PlatformPluginManager.ConfigurationWasChangedEvent, OnConfigurationChanged);
        Listen(App.Paused, OnPaused);
    }

    /// <summary>Returns the number of the current session, from 1 on; -1 before <see cref="Initialize"/>.</summary>
    public int GetActualSessionCount() => sessionCount;

    /// <summary>Returns the duration of the current session in seconds. If no session is running, returns that of the last one.</summary>
    public float GetActualDuration() => isSessionActive ? SecondsUntil(Clock.Now) : lastSessionDuration;

    public float GetActualTimeInGame() => GetStoredTimeInGame() + (isSessionActive ? GetActualDuration() : 0);

    private static float GetStoredTimeInGame() => Preferences.GetFloat(TimeInGameKey);
    private static void AddTimeInGame(float seconds) => Preferences.SetFloat(TimeInGameKey, GetStoredTimeInGame() + seconds);

    private float SecondsUntil(DateTime time) => (float)(time - sessionStart).TotalSeconds;

    private void RestorePreviousSession()
    {
        if (!Preferences.Has(NumberKey)) return;
        sessionCount = Preferences.GetInt(NumberKey);
        EndSession(Preferences.GetFloat(LastPauseKey));
    }

    private void StartSession()
    {
        // Set the time of the last pause as well. The player may have left the window during the start, before pauses were recorded.
        sessionStart = pauseTime = Clock.Now;
        isSessionActive = true;
        // Delete the time of the last pause. If it stayed, a session without a pause would cause the previous session to be counted again.
        Preferences.Delete(LastPauseKey);
        var isFirst = !Preferences.Has(NumberKey);
        sessionCount = isFirst ? 1 : Preferences.GetInt(NumberKey) + 1;
        Preferences.SetInt(NumberKey, sessionCount);
        if (isFirst) SessionFirstRunEvent.Raise();
        SessionStartEvent.Raise();
    }

    private void EndSession(float duration)
    {
        isSessionActive = false;
        lastSessionDuration = duration;
        AddTimeInGame(duration);
        SessionEndEvent.Raise();
    }

    private void OnPaused(bool isPaused)
    {
        if (isPaused)
        {
            pauseTime = Clock.Now;
            Preferences.SetFloat(LastPauseKey, SecondsUntil(pauseTime));
        }
        else if ((Clock.Now - pauseTime).TotalSeconds > sessionTimeout)
        {
            // The end of the old session was not recorded: assume that it lasted until the timeout.
            EndSession(SecondsUntil(pauseTime) + sessionTimeout);
            StartSession();
        }
    }

    private void OnConfigurationChanged()
    {
        if (float.TryParse(PluginManager.GetRemoteParameter(TimeoutKey), NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds)
            && float.IsFinite(seconds) && seconds > 0)
            sessionTimeout = seconds;
    }
}

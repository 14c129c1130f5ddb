/*
 * Drives the host's clock through play, pauses and restarts, then reads the session counter and
 * the stored preferences. Begin has to come first after a start, because it asserts that the
 * plugin manager is not ready yet and then steps the host. Leave is one pause of a given length.
 */
namespace Segno.Game.Tests;

/// <summary>Tests how sessions are counted and how their duration is measured.</summary>
public class SessionTests : GameTest
{
    private static PMSessionCounter Counter => World.Find<PMSessionCounter>()!;

    [Fact]
    public void AShortAbsenceBelongsToTheSession()
    {
        // 10 seconds of play and 30 away make about 40 in session 1. The 61 seconds that follow
        // pass the limit, so only 60 of them are added, and 10 + 30 + 60 gives the stored 100.
        Begin(1);
        Host.RunFor(10);
        Leave(30);
        Assert.Equal((1, true), (Counter.GetActualSessionCount(), Counter.GetActualDuration() > 39));

        // A longer absence ends the session. The time until the limit still counts for the old session.
        Leave(61);
        Assert.Equal((2, true), (Counter.GetActualSessionCount(), Counter.GetActualDuration() < 1));
        Assert.Equal(100, Preferences.GetFloat("PM_SESSION_TIME_IN_GAME"), 0.5f);

        PluginManager.RefreshConfig(new Dictionary<string, string> { ["PM_SESSION_END_TIME"] = "120.5" });
        // The count stays at 2 only if -1 leaves the limit of 120.5 in force, since 119 seconds
        // away would exceed the earlier limit.
        PluginManager.RefreshConfig(new Dictionary<string, string> { ["PM_SESSION_END_TIME"] = "-1" });
        Leave(119);
        Assert.Equal(2, Counter.GetActualSessionCount());
    }

    [Fact]
    public void EachSecondIsCountedOnce()
    {
        Begin(1);
        Host.RunFor(10);
        Restart();
        Begin(2);
        Assert.Equal(10, Preferences.GetFloat("PM_SESSION_TIME_IN_GAME"), 0.5f);
        // Only the first 10 seconds are saved, so the 5 played before the power cut are missing
        // from the total afterwards.
        Preferences.Save();
        Host.RunFor(5);
        RestartAfterPowerCut();
        Begin(3);
        Assert.Equal(10, Counter.GetActualTimeInGame(), 0.5f);
    }

    [Fact]
    public void WhoLeavesBeforeTheGameHasStartedIsNotCountedFromLongAgo()
    {
        Host.SetPaused(true);
        Begin(1);
        Host.RunFor(61);
        Host.SetPaused(false);
        Assert.Equal((2, 60), (Counter.GetActualSessionCount(), Preferences.GetFloat("PM_SESSION_TIME_IN_GAME")));
    }

    private void Begin(int session)
    {
        Assert.False(PluginManager.IsPluginManagerReady);
        Host.Step(3);
        Assert.Equal(session, Counter.GetActualSessionCount());
    }

    private void Leave(float seconds)
    {
        Host.SetPaused(true);
        Host.RunFor(seconds);
        Host.SetPaused(false);
    }
}

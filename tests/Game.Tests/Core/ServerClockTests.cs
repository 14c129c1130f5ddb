/*
 * Lets the game ask made-up services for the time, the date and the region. A test puts answers
 * into Pages under a name, and Configure passes settings in which "~name" leads to that answer.
 * AskedCount tells how many requests went out, and HoldAnswers keeps the services silent. As an
 * answer arrives a frame after its request, tests read a value, step the host and read again.
 */
using System.Globalization;

namespace Segno.Game.Tests;

/// <summary>Tests the time and the region that the game requests from online services.</summary>
public class ServerClockTests : SettingsTest
{
    // Seconds by which the server's clock is ahead. The first call returns a stored time and sends a request, whose answer is available in the next
    // frame.
    private int SecondsAhead
    {
        get
        {
            GameUtils.GetServerTime();
            Host.Step();
            // The cast cuts off fractions: a lead of 91 seconds, less the frame in which the
            // answer travels, becomes 90.
            return (int)(GameUtils.GetServerTime() - Clock.Now).TotalSeconds;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheServiceIsAskedOnceAndItsLeadOutlivesIt(bool isInMilliseconds)
    {
        var time = new DateTimeOffset(Clock.UtcNow.AddSeconds(91));
        // The two forms of an answer: an object with the time in milliseconds if
        // VZ_UseThirdPartyServer is true, otherwise a date as text.
        Pages["time"] = isInMilliseconds ? $"{{\"data\":{time.ToUnixTimeMilliseconds()}}}" : time.ToString("o", CultureInfo.InvariantCulture);
        Start();
        Assert.Equal((90, 90), (SecondsAhead, GameUtils.GetLastServerOffsetSeconds()));
        Host.RunFor(5);
        Assert.Equal((90, 1), (SecondsAhead, AskedCount));
        // Makes the game ask again. The service still gives the same fixed time, but more than 5
        // seconds have passed, so its lead falls from 90 to 85.
        GameUtils.InvalidateServerTime();
        Assert.Equal((85, 2), (SecondsAhead, AskedCount));

        // The answer after the restart is unreadable, so the lead of 85 seconds from the earlier
        // run stays in use.
        Pages["time"] = "no time";
        Restart();
        Start();
        Assert.Equal((85, 85, 3), (SecondsAhead, SecondsAhead, AskedCount));

        void Start() => Configure("VZ_UseServerSideTimeService", "TRUE", "VZ_UseThirdPartyServer",
            isInMilliseconds.ToString(), "VZ_ServerSideTimeService", "~time");
    }

    [Theory]
    [InlineData("9999-12-31 23:59:59", false)]
    [InlineData("0001-01-01", false)]
    [InlineData("{\"data\":253402210800000}", true)]
    public void ATimeThatCannotBeCountsAsNone(string answer, bool isInMilliseconds)
    {
        // The answers lie at the edges of what DateTime can hold. The number of milliseconds, for
        // example, is 23:00 on 30 December 9999 in UTC. They leave the lead at 0 and the date on
        // the machine's clock.
        Pages["time"] = answer;
        Configure("VZ_UseServerSideTimeService", "TRUE", "VZ_UseThirdPartyServer",
            isInMilliseconds.ToString(), "VZ_ServerSideTimeService", "~time", "serverDateUrl", "~time");
        Assert.Equal((0, 2), (SecondsAhead, AskedCount));
        GameUtils.GetServerDate();
        Host.Step();
        Assert.Equal(Clock.UtcNow, GameUtils.GetServerDate());
    }

    [Fact]
    public void WithoutAServiceTheClockOfTheMachineCounts()
    {
        // The word "perhaps" does not switch the service on, so no request goes out although an
        // address is set.
        Configure("VZ_UseServerSideTimeService", "perhaps", "VZ_ServerSideTimeService", "~time");
        Assert.Equal(Clock.Now, GameUtils.GetServerTime());
        Assert.Equal((Clock.UtcNow, false, 0), (GameUtils.GetServerDate(out var success), success, AskedCount));
    }

    [Theory]
    [InlineData("{\"is_request_in_eea_or_unknown\":  false}", false)]
    [InlineData("{\"is_request_in_eea_or_unknown\":null}", true)]
    [InlineData("{\"is_request_in_eea_or_unknown\":", true)]
    [InlineData("{}", true)]
    [InlineData(null, false)]
    public void TheRegionIsAskedForOnce(string? document, bool isEnforced)
    {
        // Only a clear false in an answer lifts the rule: null, a missing value and a document
        // that breaks off enforce it. With no page at all, the rule is not enforced. The second
        // reading sends no further request.
        if (document is not null) Pages["region"] = document;
        Configure("consentRegionUrl", "~region");
        Assert.Equal((isEnforced, isEnforced, 1), (GameUtils.IsGdprEnforcedCountry, GameUtils.IsGdprEnforcedCountry, AskedCount));
    }

    [Theory]
    [InlineData("VZ_ServerSideTimeReadTimeOut", "2000", 2)]
    [InlineData("VZ_ServerSideTimeReadTimeOut", "600000", 10)]
    [InlineData("consentRegionUrl", "~time", 10)]
    public void TheStartWaitsForASilentServiceOnlyUntilItsTimeOut(string name, string value, int seconds)
    {
        HoldAnswers();
        Configure("VZ_UseServerSideTimeService", "TRUE", "VZ_ServerSideTimeService", "~time", "serverDateUrl", "~time", name, value);
        // The time-out is given in milliseconds, so 2000 ends the wait after 2 seconds. 600000 is
        // cut to 10 seconds, which also applies without the setting. The two checks lie 0.2
        // seconds before and after that moment.
        Host.RunFor(seconds - 0.2);
        Assert.False(PluginManager.IsPluginManagerReady);
        Host.RunFor(0.4);
        Assert.True(PluginManager.IsPluginManagerReady);
        Assert.Equal((Clock.Now, Clock.UtcNow, false), (GameUtils.GetServerTime(), GameUtils.GetServerDate(), GameUtils.IsGdprEnforcedCountry));
        ReleaseAnswers();
    }

    [Fact]
    public void TheFirstQuestionIsAnsweredByTheServices()
    {
        Pages["date"] = "2026-03-01 10:00:00";
        Pages["time"] = "2026-03-02 10:00:00";
        (DateTime, DateTime) seen = default;
        // Has to be attached before Configure, which raises the event before it returns. The two
        // different days show which service gave which value.
        PluginManager.PluginManagerIsReadyEvent += () => seen = (GameUtils.GetServerDate().Date, GameUtils.GetServerTime().Date);
        Configure("serverDateUrl", "~date", "VZ_UseServerSideTimeService", "TRUE", "VZ_ServerSideTimeService", "~time");
        Assert.Equal((new DateTime(2026, 3, 1), new DateTime(2026, 3, 2)), seen);
    }

    [Fact]
    public void ADateIsAskedForEachTime()
    {
        Pages["date"] = "2026-03-01 10:00:00";
        Configure("serverDateUrl", "~date");
        GameUtils.GetServerDate();
        Host.Step();
        Assert.Equal((new DateTime(2026, 3, 1, 10, 0, 0), true), (GameUtils.GetServerDate(out var success), success));
    }
}

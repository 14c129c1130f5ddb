/*
 * Exercises helpers for dates, time windows, character conversion, XML resources, memory tiers and
 * reward descriptions. The cases sit mostly at the edges, where a value overflows, is undefined or
 * falls just outside a range. The tests are independent of each other and use the clock, log and
 * world of the GameTest base class.
 */
using static Segno.Game.LuckyBoxController;

namespace Segno.Game.Tests;

/// <summary>Tests small helper functions that many features use.</summary>
public class UtilitiesTests : GameTest
{
    /// <summary>
    /// A moment on the current day gives 0 at any hour, and the others count from today's midnight.
    /// Tomorrow at 0:30 is 24.5 h away, which is 88,200,000 ms, and yesterday at 23:00 is
    /// -3,600,000 ms.
    /// </summary>
    [Theory]
    [InlineData(0, 23.9, 0)]
    [InlineData(1, 0.5, 88_200_000)]
    [InlineData(-1, 23, -3_600_000)]
    public void AStoredMomentIsComparedWithToday(int days, double hours, long difference)
    {
        var stored = DateTimeUtils.ToEpochMilliseconds(Clock.Now.Date.AddDays(days).AddHours(hours));
        Assert.Equal(difference, DateTimeUtils.Difference(stored));
        // A stored 0 is measured from the present moment instead of from midnight.
        Assert.Equal(-DateTimeUtils.NowMilliseconds, DateTimeUtils.Difference(0));
    }

    /// <summary>
    /// The second value is about 9,500 years after 1970 and so beyond year 9999, where DateTime
    /// ends. The helper must neither throw nor report such a moment as today.
    /// </summary>
    [Theory]
    [InlineData(long.MaxValue)]
    [InlineData(300_000_000_000_000)]
    public void AMomentBeyondTheCalendarIsNotToday(long stored) => Assert.NotEqual(0, DateTimeUtils.Difference(stored));

    [Fact]
    public void APeriodThatIsStoredWithoutEndCanStillBeExtended()
    {
        var window = new TimeWindow("Free");
        // Adding any time to DateTime.MaxValue throws, so Extend has to cope with an end that
        // cannot move further.
        window.SetEnd(DateTime.MaxValue);
        window.Extend(10);
        Assert.True(window.IsOpen);
    }

    [Fact]
    public void TextsKeepTheirCharacters()
    {
        // Full-width forms from U+FF01 to U+FF5E lie 0xFEE0 above their ASCII characters, so
        // U+FF21 becomes A. The wide space U+3000 becomes a plain one, while U+FF00 and U+FF5F are
        // just outside the range and stay.
        Assert.Equal("A1! ~\uFF00\uFF5F", CommonUtils.ToHalfWidth("\uFF21\uFF11\uFF01\u3000\uFF5E\uFF00\uFF5F"));
        // Half of a surrogate pair has to pass through as its two bytes, low byte first. A strict
        // UTF-16 encoder would put a replacement character there, and the round trip would lose
        // it.
        Assert.Equal([0x41, 0, 0x00, 0xD8], StringBytesConverter.GetBytes("A\uD800"));
        Assert.Equal("A\uD800", StringBytesConverter.GetString(StringBytesConverter.GetBytes("A\uD800")));
    }

    [Fact]
    public void ObjectsComeFromXmlInPlainLetters()
    {
        Resources.Register("PluginManager/common/iospluginmanager/note", new TextFile("note", "<Note><Text>Étude</Text></Note>"u8.ToArray()));
        // The two UTF-8 bytes of É become a single question mark, so the text is decoded before it
        // is reduced to ASCII.
        Assert.Equal("?tude", XmlResourceLoader.LoadResourceByKindAndName<Note>(XMLFile.iospluginmanager, "note")!.Text);
        // The value 5 has no directory, which must be logged as well as thrown.
        Assert.Throws<FileNotFoundException>(() => XmlResourceLoader.LoadResourceByKind<Note>((XMLFile)5));
        Assert.Contains(Host.LogLines, static line => line.Contains("file: 5 directory is not defined"));
    }

    /// <summary>
    /// The limits are uneven: 1024 still belongs to the lower tier, whereas 2048 is already above
    /// the tier of 1025 and has 2049 above it again.
    /// </summary>
    [Theory]
    [InlineData(1024, 0)]
    [InlineData(1025, 1)]
    [InlineData(2048, 2)]
    [InlineData(2049, 3)]
    public void MemoryHasItsTier(int megabytes, int tier) => Assert.Equal(tier, CommonUtils.GetTier(megabytes));

    /// <summary>
    /// The caller's own words appear just for some kinds. Free runs turn the amount of 1500 minutes
    /// into 25 h, while the removal of ads shows the minutes as they are.
    /// </summary>
    [Theory]
    [InlineData(Reward.COINS, "Coins X1500", "own words", "LuckyBoxPrefabs/Coins")]
    [InlineData(Reward.NEW_LEVEL, "Piano", "A new level to play", "LuckyBoxPrefabs/Levels/Piano")]
    [InlineData(Reward.LINE_SKIN, "Line", "own words", "Thumb")]
    [InlineData(Reward.InfiniteCUBES, "Free runs", "Energy for more runs    + 25 h", "LuckyBoxPrefabs/InfiniteCubes")]
    [InlineData(Reward.ADRemoved, "No ads", "+1500 min", "LuckyBoxPrefabs/RemoveAd")]
    [InlineData(Reward.NONE, "", "", "")]
    public void ARewardPresentsItself(Reward kind, string title, string introduction, string path)
    {
        World.Add(MainScene.BuildWorld());
        Host.Step();
        var reward = new RewardParams(kind, 1500, new(LineCustomizationNames.Line, UnlockLineSource.LuckyBox), LevelInAppName.Piano, false, false, "own words");
        // The title groups digits by the current culture, so the grouped number is replaced before
        // comparing.
        Assert.Equal((title, introduction), (reward.title.Replace($"{1500:N0}", "1500"), reward.introduce));
        Assert.EndsWith(path, reward.pathToAsset);
        // A line reward without a line must give an empty introduction instead of throwing or
        // showing the caller's words.
        Assert.Equal("", new RewardParams(Reward.LINE_SKIN, 1, null, null, false, false, "own words").introduce);
    }

    public sealed class Note
    {
        public string Text { get; set; } = "";
    }
}

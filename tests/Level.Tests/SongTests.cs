using Segno.Tools;

namespace Segno.Level.Tests;

/// <summary>Tests that the songs of all levels can be decoded to their end.</summary>
public class SongTests : StoryTest
{
    public static TheoryData<string> Levels => [.. CoursesCommand.Levels];

    [Theory]
    [MemberData(nameof(Levels))]
    public void ASongSoundsToItsEnd(string name)
    {
        var song = Resources.Load<SoundClip>($"levels/{name}/song")!;
        Assert.True(Task.Run(() => song.Samples).Wait(TimeSpan.FromMinutes(2)), "the decoder does not end");
        var part = song.Samples.Length / 20;
        for (var start = 0; start + part <= song.Samples.Length; start += part)
            Assert.True(song.Samples.AsSpan(start, part).ContainsAnyExcept(0), $"no sound at {start / song.Channels / song.Rate} s");
    }
}

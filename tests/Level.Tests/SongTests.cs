/*
 * Decodes each level's song on another thread, within two minutes, and checks that no twentieth of
 * it is entirely silent.
 */
using Segno.Tools;

namespace Segno.Level.Tests;

/// <summary>Tests that the songs of all levels can be decoded to their end.</summary>
public class SongTests : StoryTest
{
    public static TheoryData<string> Levels => [.. CoursesCommand.Levels];

    [Theory]
    [MemberData(nameof(Levels))]
    public async Task ASongSoundsToItsEnd(string name)
    {
        var song = Resources.Load<SoundClip>($"levels/{name}/song")!;
        var samples = await Task.Run(() => song.Samples).WaitAsync(TimeSpan.FromMinutes(2));
        // The division rounds down, so a few last samples stay unchecked: 1050 samples give 20
        // parts of 52 and leave 10.
        var part = samples.Length / 20;
        for (var start = 0; start + part <= samples.Length; start += part)
            Assert.True(samples.AsSpan(start, part).ContainsAnyExcept(0), $"no sound at {start / song.Channels / song.Rate} s");
    }
}

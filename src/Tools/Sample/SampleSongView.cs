using Segno.Engine;

namespace Segno.Tools;

/// <summary>Shows the current position in the song.</summary>
public sealed class SampleSongView : Component
{
    private int shownSecond = -1;

    [Authored] public SampleSong Song { get; set; } = null!;
    [Authored] public Image Bar { get; set; } = null!;
    [Authored] public Text Time { get; set; } = null!;

    protected override void Update()
    {
        Bar.FillAmount = Song.Progress;

        // Change the text only once a second, because each change requires a new layout.
        var second = (int)Song.Position.TotalSeconds;
        if (second == shownSecond) return;
        shownSecond = second;
        Time.Content = $"{second / 60}:{second % 60:00}";
    }
}

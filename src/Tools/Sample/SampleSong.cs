/*
 * Awake loads the song, and the handle it stores serves all playback calls until OnDestroy
 * releases it. Each frame, Update reads the spectrum, reduces it to one height per band and moves
 * the columns. Columns must therefore hold at least 16 entries before the first Update.
 */
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Plays a song and shows its spectrum.</summary>
public sealed class SampleSong : Component
{
    public const int Bands = 16;

    private const float Fall = 6;

    private readonly float[] heights = new float[Bands];
    private readonly float[] spectrum = new float[256];
    private int song;

    /// <summary>The columns, one for each frequency band from low to high.</summary>
    [Authored] public List<Transform> Columns { get; set; } = [];

    public bool IsPlaying => MusicPlayer.IsPlaying(song);

    /// <summary>Position in the song, from 0 to 1.</summary>
    public float Progress => Maths.SafeRatio(MusicPlayer.Position(song), MusicPlayer.Length(song));
    public TimeSpan Position => TimeSpan.FromMilliseconds(MusicPlayer.Position(song));

    public void SetVolume(float volume) => MusicPlayer.SetVolume(song, volume);

    public void PlayOrPause()
    {
        if (IsPlaying) MusicPlayer.Pause(song);
        else MusicPlayer.Play(song);
    }

    protected override void Awake()
    {
        song = MusicPlayer.Load("levels/Spring/song");
        MusicPlayer.SetLooping(song, true);
        MusicPlayer.Play(song);
    }

    protected override void Update()
    {
        MusicPlayer.Spectrum(song, spectrum);
        for (var band = 0; band < Bands; band++)
        {
            // Higher bands are wider, because hearing is logarithmic.
            int first = (int)MathF.Pow(1.33f, band) + band, last = (int)MathF.Pow(1.33f, band + 1) + band + 1;
            // Bands adjoin without overlap: band 0 reads only entry 1, band 15 reads entries 87 to
            // 110.
            var strength = 0f;
            for (var i = first; i < Math.Min(last, spectrum.Length); i++) strength = Math.Max(strength, spectrum[i]);
            // Columns jump up at once but sink by at most 6 per second. A strength of 0.25 gives a
            // height of 7.
            heights[band] = Math.Max(heights[band] - Fall * Clock.FrameTime, MathF.Sqrt(strength) * 14);
            Columns[band].LocalScale = new(1, 0.4f + heights[band], 1);
            // Raising the centre by half the height keeps the foot in place, at -1 for a mesh one
            // unit high.
            Columns[band].LocalPosition = Columns[band].LocalPosition with { Y = heights[band] / 2 - 0.8f };
        }
    }

    protected override void OnDestroy() => MusicPlayer.Release(song);
}

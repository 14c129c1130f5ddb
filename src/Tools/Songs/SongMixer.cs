/*
 * Turns the notes of a song into one stereo sound. `Play` renders each voice dry, filters it and
 * sets its loudness and position; `Mix` then sums these sounds and adds echo, reverb and a
 * fade-out. `Mix` applies neither level nor panning itself, so it needs the sounds that `Play`
 * returned for the same song.
 */
namespace Segno.Tools;

/// <summary>Renders the voices of a song and mixes them.</summary>
public static class SongMixer
{
    /// <summary>
    /// The loudness that a voice with `Level` 0 is brought to. One measured at -30 therefore gets 8
    /// dB more.
    /// </summary>
    private const double Lead = -22;

    /// <summary>Renders the voices without reverb and echo, each at its loudness in the mix. Leaves out voices without notes.</summary>
    public static (Voice Voice, StereoSound Sound)[] Play(Song song)
    {
        // Distinct and ascending, because `MakeWay` ends each dip where the next beat starts.
        var beats = song.Voices.Where(voice => voice.Name == "kick")
            .SelectMany(voice => voice.Notes).Select(note => song.Seconds(note.Start)).Distinct().Order().ToArray();
        return [.. song.Voices.Where(voice => voice.Notes.Count > 0).AsParallel().AsOrdered().Select(voice => (voice, Play(song, voice, beats)))];
    }

    public static StereoSound Mix(Song song, (Voice Voice, StereoSound Sound)[] voices)
    {
        var mix = StereoSound.Seconds(song.Length);
        var room = StereoSound.Seconds(song.Length);
        var echo = StereoSound.Seconds(song.Length);
        foreach (var (voice, sound) in voices)
        {
            mix.Add(sound);
            room.Add(sound, voice.Room, voice.Room);
            echo.Add(sound, voice.Echo, voice.Echo);
        }

        // The repeats also feed the reverb, so they must be in `room` before it is filtered and
        // rung.
        var repeats = Hall.Echo(echo, song.Seconds(Notation.Beat * song.EchoBeats));
        mix.Add(repeats);
        room.Add(repeats, 0.3, 0.3);
        mix.Add(Hall.Ring(room.Filter(() => Filter.HighPass(180)), song.Hall));
        return mix.FadeOut(Math.Min(1.5, song.Length / 4));
    }

    private static StereoSound Play(Song song, Voice voice, double[] beats)
    {
        var sound = voice.Instrument switch
        {
            SynthInstrument synth => Synth.Render(song, voice, synth.Patch),
            FontInstrument font => External.Render(song, voice, font),
            _ => throw new NotSupportedException($"{voice.Instrument} makes no sound."),
        };
        sound.Filter(() => Filter.HighPass(voice.LowCut));
        if (voice.Dip != 0)
            sound.Filter(() => Filter.Bell(800, -voice.Dip));
        if (voice.Air != 0)
            sound.Filter(() => Filter.HighShelf(4000, voice.Air));
        if (voice.Duck > 0)
            MakeWay(sound, beats, voice.Duck);

        // Measured after the filters and the ducking, so that these do not shift the voice from
        // its level.
        var gain = Master.Gain(Lead + voice.Level - Loudness.Of(sound));
        // Pan -1, 0 and 1 give 0, 45 and 90 degrees. In the middle both channels get `gain`; at
        // the far left, the left one gets 1.41 times `gain` and the right one nothing, which keeps
        // the power equal.
        var angle = (voice.Pan + 1) * Math.PI / 4;
        var placed = new StereoSound(sound.Length);
        placed.Add(sound, gain * Math.Cos(angle) * Math.Sqrt(2), gain * Math.Sin(angle) * Math.Sqrt(2));
        return placed;
    }

    private static void MakeWay(StereoSound sound, double[] beats, double depth)
    {
        foreach (var (n, beat) in beats.Index())
        {
            var start = (int)(beat * StereoSound.Rate);
            var end = n + 1 < beats.Length ? (int)(beats[n + 1] * StereoSound.Rate) : start + StereoSound.Rate / 2;
            for (var i = start; i < Math.Min(end, sound.Length); i++)
            {
                var time = (double)(i - start) / StereoSound.Rate;
                // The dip opens over 4 ms instead of jumping, which would click, and then fades.
                // At a depth of 0.5, the gain is about 0.52 after 4 ms and 0.82 after 90 ms.
                var gain = (float)(1 - depth * Math.Min(1, time / 0.004) * Math.Exp(-time / 0.09));
                sound.Left[i] *= gain;
                sound.Right[i] *= gain;
            }
        }
    }
}

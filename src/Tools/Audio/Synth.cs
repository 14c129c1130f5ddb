/*
 * Turns the notes of a voice into samples. `Render` creates a silent sound as long as the song,
 * and `Play` adds each note to it, so overlapping notes mix. Within a note, the oscillators and
 * the noise pass through one `Sweep` per channel and are then scaled by the envelope. Slow values
 * change once every `Control` samples, while phases, filters and the smoothed envelope advance
 * with each sample.
 */
namespace Segno.Tools;

/// <summary>Renders the notes of a voice with a patch.</summary>
public static class Synth
{
    // The number of samples between two updates of the envelopes and filters.
    private const int Control = 16;

    public static StereoSound Render(Song song, Voice voice, Patch patch)
    {
        var sound = StereoSound.Seconds(song.Length);
        foreach (var note in song.Perform(voice))
            Play(sound, patch, song.Seconds(note.Start), song.Seconds(note.Length), note.Pitch, note.Loudness);
        return sound;
    }

    public static void Play(StereoSound into, Patch patch, double start, double length, double pitch, double loudness)
    {
        // Pitch 69 is 440 Hz and 12 steps are an octave, so 57 gives 220 Hz.
        var hertz = patch.Fixed > 0 ? patch.Fixed : 440 * Math.Pow(2, (pitch - 69) / 12);
        var first = (int)(start * StereoSound.Rate);
        // After five release times, the level has fallen to e^-5, about 0.7 %, so the cut is
        // hardly audible.
        var ends = length + patch.Release * 5;
        // A note that reaches past the end of the sound is cut there; one that starts behind it
        // gives a negative count and adds nothing.
        var samples = Math.Min(into.Length - first, (int)(ends * StereoSound.Rate));
        // The seed depends on the start only, so rendering the same song again gives the same
        // samples.
        var chance = new Random(first);
        var phases = Enumerable.Range(0, patch.Players).Select(_ => patch.Players > 1 ? chance.NextDouble() : 0).ToArray();
        var steps = new double[patch.Players];
        var (left, right) = (new Sweep(), new Sweep());
        var hiss = Filter.HighPass(patch.NoiseFrom);
        // Oscillators with random phases add up by power, hence the square root.
        var volume = Math.Pow(loudness, 1.5) / Math.Sqrt(patch.Players);
        double envelope = 0, wanted = 0, noise = 0, bell = 0;
        for (var i = 0; i < samples; i++)
        {
            if (i % Control == 0)
            {
                var time = (double)i / StereoSound.Rate;
                wanted = Envelope(patch, time, length) * volume;
                noise = patch.Noise * Math.Exp(-time / patch.NoiseTime);
                bell = patch.BellDepth * Math.Exp(-time / patch.BellTime);
                // In cycles per sample. With `Patch.Kick`, the pitch starts at 49 * 2^(30 / 12),
                // about 277 Hz, and falls to 49 Hz.
                var bend = hertz * Math.Pow(2, patch.Drop / 12 * Math.Exp(-time / patch.DropTime)) / StereoSound.Rate;
                for (var n = 0; n < steps.Length; n++)
                    steps[n] = bend * Math.Pow(2, Place(n, steps.Length) * patch.Detune / 1200);
                var cutoff = patch.Cutoff * Math.Pow(2, patch.Opening * loudness * Math.Exp(-time / patch.OpeningTime));
                left.Set(cutoff, patch.Resonance);
                right.Set(cutoff, patch.Resonance);
            }

            // Closes a quarter of the distance per sample, so the steps between updates do not
            // click; after 16 samples about 1 % is left.
            envelope += (wanted - envelope) * 0.25;
            double leftTone = 0, rightTone = 0;
            for (var n = 0; n < steps.Length; n++)
            {
                var tone = patch.Tone * Shape(patch.Wave, phases[n], steps[n], bell, patch.BellRatio);
                // The outermost oscillators get gains of 0.85 and 0.15, a single one 0.5 on both
                // sides.
                var place = Place(n, steps.Length);
                leftTone += tone * (0.5 - place * 0.7);
                rightTone += tone * (0.5 + place * 0.7);
                phases[n] += steps[n];
            }

            var grain = noise > 1e-5 ? hiss.Next((float)(chance.NextDouble() * 2 - 1)) * noise : 0;
            into.Left[first + i] += (float)(left.Next(leftTone + grain) * envelope);
            into.Right[first + i] += (float)(right.Next(rightTone + grain) * envelope);
        }
    }

    // Returns the place of an oscillator among the others, from -0.5 to 0.5, for the stereo image and the detuning. A single oscillator has 0.
    private static double Place(int player, int players) => players == 1 ? 0 : (double)player / (players - 1) - 0.5;

    private static double Envelope(Patch patch, double time, double length)
    {
        // Freezes attack and decay when the note ends, so the release fades from the level
        // reached: with an attack of 0.5 s, a note of 0.25 s fades from 0.5.
        var held = Math.Min(time, length);
        var level = held < patch.Attack
            ? held / patch.Attack
            : patch.Sustain + (1 - patch.Sustain) * Math.Exp(-(held - patch.Attack) * 4 / patch.Decay);
        return time > length ? level * Math.Exp(-(time - length) / patch.Release) : level;
    }

    private static double Shape(Wave wave, double phase, double step, double bell, double ratio)
    {
        // Only the other waves use the wrapped phase. The sine needs the whole one, because a
        // `ratio` such as 3.01 would make the modulation jump at each wrap.
        var turn = phase - Math.Floor(phase);
        return wave switch
        {
            Wave.Saw => 2 * turn - 1 - Edge(turn, step),
            Wave.Square => (turn < 0.5 ? 1 : -1) + Edge(turn, step) - Edge((turn + 0.5) % 1, step),
            Wave.Triangle => 1 - 4 * Math.Abs(turn - 0.5),
            _ => Math.Sin(Math.Tau * phase + (bell > 1e-4 ? bell * Math.Sin(Math.Tau * phase * ratio) : 0)),
        };
    }

    // Returns the correction that smooths the jump of a wave over two samples, which reduces aliasing.
    private static double Edge(double turn, double step)
    {
        // Just after the jump the result is -1, and just before it 1. Subtracted from a saw, both
        // sides thus meet at 0.
        if (turn < step)
        {
            var x = turn / step;
            return x + x - x * x - 1;
        }

        if (turn > 1 - step)
        {
            var x = (turn - 1) / step;
            return x * x + x + x + 1;
        }

        return 0;
    }

    /// <summary>A low-pass filter whose cutoff can change while it runs.</summary>
    private sealed class Sweep
    {
        /// <summary>
        /// `first` and `second` are the filter's memory. `Set` leaves them alone, so the cutoff can
        /// move without a break in the sound.
        /// </summary>
        private double g, k, a, first, second;

        public void Set(double hertz, double resonance)
        {
            // The tangent grows without limit towards half the sample rate, 22050 Hz, so the
            // cutoff stays below it.
            g = Math.Tan(Math.PI * Math.Clamp(hertz, 20, 19000) / StereoSound.Rate);
            k = 1 / resonance;
            a = 1 / (1 + g * (g + k));
        }

        /// <summary>
        /// Needs an earlier `Set`, without which the output stays 0.
        /// </summary>
        public double Next(double sample)
        {
            var high = sample - second;
            var band = a * (first + g * high);
            var low = second + g * band;
            first = 2 * band - first;
            second = 2 * low - second;
            return low;
        }
    }
}

/*
 * Renders the short sounds named in the arguments, or the whole list without arguments, and writes
 * each as an Ogg file. Render plays the notes of all lines into one mix, then adds reverb, fade
 * and level.
 */
namespace Segno.Tools;

/// <summary>Makes the short sounds of the game.</summary>
public static class SoundsCommand
{
    public const string Help = """
        sounds [SOUND ...]      makes the short sounds of the game; it needs oggenc, on Debian the package vorbis-tools
        """;

    private const int Tempo = 120;

    public static int Run(string[] args)
    {
        // An unknown name throws here, before any file is written.
        Words.Check(args, SoundList.All.Select(static sound => sound.Name));
        Console.WriteLine("sound                length      peak");
        foreach (var sound in SoundList.All.Where(sound => args.Length == 0 || args.Contains(sound.Name)))
        {
            var file = ProjectFolder.Path("content", "sounds", $"{sound.Name}.ogg");
            External.WriteOgg(Render(sound), file, sound.Name);
            // The file is read back, so the table shows the length and peak after encoding, not
            // those of the mix.
            var written = StereoSound.Read(file);
            var seconds = (double)written.Length / StereoSound.Rate;
            Console.WriteLine(FormattableString.Invariant($"{sound.Name,-18} {seconds,6:0.00} s {20 * Math.Log10(written.Peak),6:0.0} dB"));
        }

        return 0;
    }

    private static StereoSound Render(ShortSound sound)
    {
        var mix = StereoSound.Seconds(sound.Length);
        foreach (var (patch, phrase, loudness) in sound.Lines)
            foreach (var note in Notation.Phrase(phrase, 1))
                foreach (var pitch in note.Pitches)
                    Synth.Play(mix, patch, Seconds(note.Start), Seconds(note.Length), pitch, loudness * (note.IsAccented ? 1.15 : 1));

        // All sounds get the same reverb of a small, bright room.
        mix.Add(Hall.Ring(mix, 0.9, 0.7, 0.008), 0.25, 0.25);
        // The fade must come before the scaling, because the gain is worked out from the peak that
        // is left after it.
        mix.FadeOut(sound.Length * 0.3);
        return mix.Scale(Master.Gain(sound.Peak) / mix.Peak);
    }

    /// <summary>
    /// At 120 beats a minute, Notation.Beat ticks last half a second.
    /// </summary>
    private static double Seconds(int ticks) => ticks * 60.0 / Tempo / Notation.Beat;
}

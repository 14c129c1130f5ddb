/*
 * Renders single voices to sound and writes finished sound as Ogg files by handing the work to
 * command-line programs. Both jobs exchange data with the program through files in a temporary
 * folder, which is deleted when the method ends, even after an error. Both start the program
 * through the same helper, which turns a failed or missing program into a ToolException.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Segno.Tools;

/// <summary>Runs external programs. Songs need the Debian packages fluidsynth and vorbis-tools.</summary>
public static class External
{
    /// <summary>Renders a voice with its instrument from a sound font, without reverb.</summary>
    public static StereoSound Render(Song song, Voice voice, FontInstrument instrument)
    {
        using var folder = new TemporaryFolder();
        MidiFile.Write(song, voice, instrument, folder.File("voice.mid"));
        // Reverb and chorus are off. The raw output has no header, so its rate and float format
        // must match how it is read below.
        Run("fluidsynth", "-niq", "-R", "0", "-C", "0", "-g", "0.5", "-r", $"{StereoSound.Rate}", "-o", "synth.dynamic-sample-loading=1",
            "-O", "float", "-T", "raw", "-F", folder.File("voice.raw"), instrument.Font.File, folder.File("voice.mid"));

        // Each frame is a left and a right float. Doubling after the cast to int keeps the start
        // even, so the channels can't swap: a lag of 100 frames skips 200 floats. The minimum
        // gives an empty span if the output is shorter than the lag.
        var samples = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(folder.File("voice.raw")));
        return StereoSound.Interleaved(samples[Math.Min(samples.Length, 2 * (int)(instrument.Lag * StereoSound.Rate))..],
            StereoSound.Seconds(song.Length).Length)
            .Narrow(instrument.Width);
    }

    public static void WriteOgg(StereoSound sound, string file, string title)
    {
        using var folder = new TemporaryFolder();
        var samples = new short[sound.Length * 2];
        for (var i = 0; i < sound.Length; i++)
            (samples[2 * i], samples[2 * i + 1]) = (Whole(sound.Left[i]), Whole(sound.Right[i]));
        File.WriteAllBytes(folder.File("mix.raw"), MemoryMarshal.AsBytes(samples.AsSpan()));

        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // Raw input has no header, so the options state 16 bits, 2 channels and the rate. The
        // fixed serial number replaces a random one, so that equal input can give equal files.
        Run("oggenc", "-Q", "-r", "-B", "16", "-C", "2", "-R", $"{StereoSound.Rate}",
            "-q", "5", "--serial", "1", "-t", title, "-o", file, folder.File("mix.raw"));

        // Clamps before the cast, since an overflowing sample would wrap to the opposite sign: 1.2
        // becomes 39320 and then 32767.
        static short Whole(float sample) => (short)Math.Clamp(Math.Round(sample * 32767), -32768, 32767);
    }

    /// <summary>Runs a program and returns its output. Throws an error with the reason if the program fails or is missing.</summary>
    public static string Run(string program, params string[] arguments)
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardError = true, RedirectStandardOutput = true })!;
            // Reads one stream in the background while reading the other. If they were read in
            // turn, the program could block on a full pipe and never exit.
            var output = process.StandardOutput.ReadToEndAsync();
            var errors = process.StandardError.ReadToEnd();
            process.WaitForExit();
            if (process.ExitCode != 0) throw new ToolException($"{program} failed: {errors}{output.Result}");
            return output.Result;
        }
        catch (Win32Exception)
        {
            var package = program switch { "oggenc" => "vorbis-tools", "fc-match" => "fontconfig", "pyftsubset" => "fonttools", _ => program };
            throw new ToolException($"{program} is not installed. On Debian, \"sudo apt install {package}\" installs it.");
        }
    }

    private sealed class TemporaryFolder : IDisposable
    {
        private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("song");

        public string File(string name) => Path.Combine(folder.FullName, name);

        public void Dispose() => folder.Delete(true);
    }
}

using System.Globalization;
using System.Runtime.InteropServices;
using Segno.Engine;

namespace Segno.Desktop;

/// <summary>Writes the log to a file in the data folder, and keeps the file of the last session. Errors also appear on the terminal.</summary>
internal sealed class LogFile : IDisposable
{
    private const string FileName = "log.txt";
    private const string LastFileName = "log-before.txt";

    // The largest number of entries, so that an error in every frame does not fill the disk.
    private const int MaxLines = 20_000;

    private readonly StreamWriter? file;
    private int lines;

    private LogFile(string folder)
    {
        try
        {
            var path = PathIn(folder);
            if (File.Exists(path)) File.Move(path, Path.Combine(folder, LastFileName), overwrite: true);
            // Without a buffer, a line is simply dropped if the disk is full, and later lines can be written again.
            file = new(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0)) { AutoFlush = true };
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { }

        Log.Listener = Take;
        AppDomain.CurrentDomain.UnhandledException += Note;
        Log.Info($"Segno {App.Version} on {RuntimeInformation.OSDescription}, {RuntimeInformation.ProcessArchitecture}");
    }

    /// <summary>Opens the log file. Returns null if something else already receives the log.</summary>
    public static LogFile? Open(string folder) => Log.Listener is null ? new LogFile(folder) : null;

    public static string PathIn(string folder) => Path.Combine(folder, FileName);

    public void Dispose()
    {
        Log.Listener = null;
        AppDomain.CurrentDomain.UnhandledException -= Note;
        file?.Dispose();
    }

    private static void Note(object sender, UnhandledExceptionEventArgs e) => Log.Fault($"the program ends: {e.ExceptionObject}");

    private void Take(string line, bool isFault)
    {
        if (lines++ < MaxLines) Write(string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff}  {line}"));
        if (isFault || line.StartsWith("error: ", StringComparison.Ordinal)) Console.Error.WriteLine(line);
    }

    private void Write(string line)
    {
        try
        {
            file?.WriteLine(line);
        }
        // If the disk is full, the line is dropped. Errors still appear on the terminal.
        catch (IOException) { }
    }
}

using System.Collections.Concurrent;
using System.Text.Json;

namespace Segno.Game;

/// <summary>Stores reports on this machine, as one line of JSON each. Drops reports while too many are waiting, or if the file is full.</summary>
internal sealed class ReportFile(string path, long fullLength = 16 << 20)
{
    private const int MaxWaiting = 1000;

    private static readonly JsonSerializerOptions Readable = new() { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly ConcurrentQueue<Report> waiting = new();
    private readonly System.Threading.Lock gate = new();
    private bool isWriting;

    /// <summary>Returns the function that stores a report. Returns null and logs an error if `name` is no path inside the data folder.</summary>
    public static Action<string, string>? Open(string name)
    {
        if (SafeFile.Below(App.DataFolder, name) is not { } path)
        {
            Log.Error($"Reports are only kept below the game's data, not in \"{name}\"");
            return null;
        }

        var file = new ReportFile(path);
        App.Quitting += file.Write;
        return file.Add;
    }

    public void Add(string table, string data)
    {
        if (waiting.Count >= MaxWaiting) return;
        waiting.Enqueue(new(table, data));
        if (!isWriting) WriteLater();
    }

    private void WriteLater()
    {
        isWriting = true;
        _ = new BackgroundJob<ReportFile>(() =>
        {
            Write();
            return this;
        }, _ =>
        {
            isWriting = false;
            if (!waiting.IsEmpty) WriteLater();
        });
    }

    // Writes the waiting reports to the file. This happens in the background, except at the end of the program.
    private void Write()
    {
        lock (gate)
        {
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                using var file = new StreamWriter(path, append: true);
                while (waiting.TryDequeue(out var report))
                    if (file.BaseStream.Length < fullLength) file.WriteLine(JsonSerializer.Serialize(report, Readable));
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                waiting.Clear();
                Log.Error($"The reports could not be written: {exception.Message}");
            }
        }
    }

    private sealed record Report(string table, string data);
}

using System.Collections.Concurrent;
using System.Text.Json;

namespace Segno.Game;

/// <summary>
/// Keeps the reports on this machine, a line of JSON each. The disk is never waited for: what comes while too much is waiting is lost, and so is
/// everything once the file is full.
/// </summary>
internal sealed class ReportFile(string path, long fullLength = 16 << 20)
{
    private const int MostWaiting = 1000;

    private static readonly JsonSerializerOptions Readable = new() { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly ConcurrentQueue<Report> waiting = new();
    private readonly System.Threading.Lock gate = new();
    private bool isWriting;

    /// <summary>Null, with a word in the log, for a name that leads out of the game's data.</summary>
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
        if (waiting.Count >= MostWaiting) return;
        waiting.Enqueue(new(table, data));
        if (!isWriting) WriteLater();
    }

    private void WriteLater()
    {
        isWriting = true;
        _ = new Errand<ReportFile>(() =>
        {
            Write();
            return this;
        }, _ =>
        {
            isWriting = false;
            if (!waiting.IsEmpty) WriteLater();
        });
    }

    // At the end of the program in its last moment, else beside the main loop.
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

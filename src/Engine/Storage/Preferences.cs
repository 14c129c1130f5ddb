using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Segno.Engine;

/// <summary>Small values that are kept after the program ends. All of them are saved in one file.</summary>
public static class Preferences
{
    // The number of attempts to read the file. Backup programs and virus scanners can block it for a moment.
    private const int Tries = 20;
    private const int RetryDelay = 50;

    // The number of characters in the longest escape sequence of one character, such as "\uD83C\uDFB5".
    private const int LongestEscape = 12;

    private static readonly JsonDocumentOptions Lenient = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    private static readonly Dictionary<string, object> Values = [];
    private static string? file;
    private static bool isChanged;
    private static Task writing = Task.CompletedTask;
    private static int writeCount;

    // Held while the temporary file of `SaveAtOnce` is written or deleted, so that the end of an earlier write cannot delete newer values.
    private static readonly Lock AheadGate = new();

    // The number of the last write that `SaveAtOnce` has started.
    private static int writeAhead;

    // Whether the file on the disk is damaged. The next write then keeps a copy of it.
    private static volatile bool isFileDamaged;

    /// <summary>Raised when a value has been changed or deleted.</summary>
    public static Signal Changed = new();

    /// <summary>Raised before changed values are saved, so that listeners can store their latest values.</summary>
    public static Signal Saving = new();

    public static IEnumerable<KeyValuePair<string, object>> All => Values.Where(static entry => entry.Value is not Unknown);

    /// <summary>Whether values of the last session may be missing, because the file was damaged.</summary>
    public static bool IsDamaged { get; private set; }

    /// <summary>Whether the system refuses to open the file. It then stays unchanged, and nothing is saved in this session.</summary>
    public static bool IsWithheld { get; private set; }

    /// <summary>Whether there are values that could not be saved, for example because the disk is full.</summary>
    public static bool IsUnsaved => writing.IsFaulted || file is null && isChanged;

    /// <summary>Returns an integer, or `other` if there is none. A float without a fraction counts as an integer.</summary>
    public static int GetInt(string key, int other = 0) => Values.GetValueOrDefault(key) switch
    {
        int value => value,
        float value when value == MathF.Truncate(value) => int.CreateSaturating(value),
        _ => other,
    };

    public static void SetInt(string key, int value) => Set(key, value);

    public static float GetFloat(string key, float other = 0) => Values.GetValueOrDefault(key) switch
    {
        float value => value,
        int value => value,
        _ => other,
    };

    /// <summary>Stores a number. NaN and infinite values are ignored and logged.</summary>
    public static void SetFloat(string key, float value)
    {
        if (float.IsFinite(value)) Set(key, value);
        else Log.Warning($"Preference {key} cannot be {value}");
    }

    public static string GetString(string key, string other = "") => Values.GetValueOrDefault(key) as string ?? other;
    public static void SetString(string key, string value) => Set(key, value);
    public static bool Has(string key) => Values.TryGetValue(key, out var value) && value is not Unknown;

    public static void Delete(string key)
    {
        if (Values.Remove(key)) Change();
    }

    public static void DeleteAll()
    {
        if (Values.Count == 0) return;
        Values.Clear();
        Change();
    }

    /// <summary>Writes all values to an additional file, which later saves leave unchanged. Returns false if that fails.</summary>
    public static bool KeepCopy(string kind)
    {
        if (file is null) return false;
        try
        {
            var copy = SafeFile.Beside(file, kind);
            SafeFile.Write(copy, Format());
            Log.Info($"A copy of the preferences is kept as {copy}");
            return true;
        }
        catch (Exception exception) when (IsRefused(exception))
        {
            Log.Error($"No copy of the preferences could be kept: {exception.Message}");
            return false;
        }
    }

    /// <summary>Saves changed values and waits for the disk. Returns false if that fails.</summary>
    public static bool Save()
    {
        SaveAside();
        if (file is null) return !isChanged;
        try
        {
            writing.GetAwaiter().GetResult();
            return true;
        }
        catch (Exception exception) when (IsRefused(exception))
        {
            Log.Error($"The preferences could not be saved: {exception.Message}");
            return false;
        }
    }

    /// <summary>Saves changed values in the background. <see cref="Save"/> also waits until the values are on the disk.</summary>
    public static void SaveAside() => BeginWrite(isAtOnce: false);

    /// <summary>Saves changed values so that they are kept if the program is killed after this call. A power failure can still lose them.</summary>
    public static void SaveAtOnce() => BeginWrite(isAtOnce: true);

    internal static void Load(string folder)
    {
        Task.WaitAny(writing);
        writing = Task.CompletedTask;
        file = Path.Combine(folder, "preferences.json");
        Values.Clear();
        isChanged = IsDamaged = IsWithheld = isFileDamaged = false;
        if (LoadAhead(AheadOf(file)) || !File.Exists(file)) return;
        var text = "";
        try
        {
            text = ReadFile(file);
            Parse(text);
        }
        catch (Exception exception) when (IsDamage(exception))
        {
            ReadLines(text);
            Repair();
        }
        catch (Exception exception) when (IsRefused(exception))
        {
            Log.Error($"The preferences cannot be read, so they stay as they are and nothing is saved this time: {exception.Message}");
            file = null;
            IsWithheld = true;
        }
    }

    private static void BeginWrite(bool isAtOnce)
    {
        // After a failed write, everything must be written again, even without changes. `SaveAtOnce` also must not rely on a write that still runs.
        var isWritten = isAtOnce ? writing.IsCompletedSuccessfully : !writing.IsFaulted;
        if (!isChanged && isWritten || file is null) return;
        Saving.Raise();
        isChanged = false;
        var (place, content, number) = (file, Format(), ++writeCount);
        if (isAtOnce) WriteAhead();
        // Writes run one after the other, so that the latest values remain.
        writing = writing.ContinueWith(_ =>
        {
            Write(place, content);
            lock (AheadGate)
                if (number >= writeAhead) File.Delete(AheadOf(place));
        }, TaskScheduler.Default);
        if (Background.IsAwaited) Task.WaitAny(writing);

        void WriteAhead()
        {
            lock (AheadGate)
            {
                writeAhead = number;
                // An error is ignored, because the same values are also written in the background.
                try { File.WriteAllBytes(AheadOf(place), content); }
                catch (Exception exception) when (IsRefused(exception)) { }
            }
        }
    }

    private static string AheadOf(string path) => path + ".ahead";

    // Loads the values from the temporary file of `SaveAtOnce`. The file remains if the write in the background did not finish. Returns false if the
    // file is missing or cannot be read.
    private static bool LoadAhead(string path)
    {
        if (!File.Exists(path)) return false;
        try
        {
            Parse(ReadFile(path));
        }
        catch (Exception exception) when (IsDamage(exception) || IsRefused(exception))
        {
            Values.Clear();
            return false;
        }

        isChanged = true;
        SaveAside();
        return true;
    }

    private static string ReadFile(string path)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                // Do not read a file with the length 0. It may be a pipe, and reading a pipe can block forever.
                return new FileInfo(path).Length > 0 ? File.ReadAllText(path) : "";
            }
            catch (Exception exception) when (IsRefused(exception) && tries < Tries)
            {
                Thread.Sleep(RetryDelay);
            }
        }
    }

    private static void Repair()
    {
        IsDamaged = isFileDamaged = true;
        try
        {
            Write(file!, Format());
        }
        catch (Exception exception) when (IsRefused(exception))
        {
            Log.Error($"The preferences are damaged and cannot be replaced yet: {exception.Message}");
        }
    }

    private static void Write(string place, byte[] content)
    {
        if (isFileDamaged) Log.Error($"The preferences were damaged; the old file is kept as {SafeFile.Replace(place, content)}");
        else SafeFile.Write(place, content);
        isFileDamaged = false;
    }

    // Returns whether the exception means that the text is damaged. An incomplete character causes an `InvalidOperationException`.
    private static bool IsDamage(Exception exception) => exception is JsonException or InvalidOperationException;

    private static bool IsRefused(Exception exception) => exception is IOException or UnauthorizedAccessException;

    private static void Set(string key, object value)
    {
        if (Values.TryGetValue(key, out var old) && old.Equals(value)) return;
        Values[key] = value;
        Change();
    }

    private static void Change()
    {
        isChanged = true;
        Changed.Raise();
    }

    private static void Parse(string text)
    {
        using var document = JsonDocument.Parse(text, Lenient);
        if (document.RootElement.ValueKind != JsonValueKind.Object) throw new JsonException("These are no names with values");
        foreach (var entry in document.RootElement.EnumerateObject()) Values[entry.Name] = Read(entry.Value);
    }

    // Reads the undamaged lines of a damaged file. A value usually has its own line.
    private static void ReadLines(string text)
    {
        foreach (var line in text.Split('\n'))
        {
            try
            {
                Parse($"{{{line}\n}}");
            }
            catch (Exception exception) when (IsDamage(exception))
            {
                ReadCutLine(line);
            }
        }
    }

    // Reads a line that ends within its value, if this value is a record of many entries, such as the second copy of the progress. Keeps all complete
    // entries of the record.
    private static void ReadCutLine(string line)
    {
        // The line can also end within an escape sequence, which is then left out.
        for (var length = line.Length; length > 0 && length > line.Length - LongestEscape; length--)
        {
            try
            {
                using var document = JsonDocument.Parse($"{{{line.AsSpan(0, length)}\"}}", Lenient);
                foreach (var entry in document.RootElement.EnumerateObject())
                    if (entry.Value.GetString() is { } record && CompleteEntriesOf(record) is { } rest) Values[entry.Name] = rest;
                return;
            }
            catch (Exception exception) when (IsDamage(exception)) { }
        }
    }

    // Returns a cut record without its last, incomplete entry. Returns null if no entry is complete.
    private static string? CompleteEntriesOf(string record)
    {
        var text = Encoding.UTF8.GetBytes(record);
        var reader = new Utf8JsonReader(text, isFinalBlock: false, default);
        var end = 0;
        try
        {
            while (reader.Read())
                if (reader is { CurrentDepth: 1, TokenType: not (JsonTokenType.PropertyName or JsonTokenType.StartObject or JsonTokenType.StartArray) })
                    end = (int)reader.BytesConsumed;
        }
        catch (JsonException) { }

        return end == 0 ? null : Encoding.UTF8.GetString(text, 0, end) + "}";
    }

    private static object Read(JsonElement json)
    {
        var value = json.ValueKind is JsonValueKind.Null or JsonValueKind.Object or JsonValueKind.Array ? null : DataText.ReadLiteral(json);
        return value is null or float.PositiveInfinity or float.NegativeInfinity ? new Unknown(json.GetRawText()) : value;
    }

    private static byte[] Format()
    {
        var text = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(text, new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
        {
            writer.WriteStartObject();
            foreach (var (key, value) in Values.OrderBy(entry => entry.Key, StringComparer.Ordinal))
            {
                writer.WritePropertyName(key);
                writer.WriteRawValue(value is Unknown unknown ? unknown.Text : DataText.WriteLiteral(value));
            }

            writer.WriteEndObject();
        }

        return text.WrittenSpan.ToArray();
    }

    // A stored value that this version cannot read. It is never returned, but saved again unchanged.
    private sealed record Unknown(string Text);
}

using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Segno.Engine;

/// <summary>Small values that outlive the program; kept in memory until <see cref="Save"/> replaces the file whole.</summary>
public static class Preferences
{
    private static readonly Dictionary<string, object> Values = [];
    private static string? file;
    private static bool isChanged;

    public static int GetInt(string key, int other = 0) => Get(key, other);
    public static void SetInt(string key, int value) => Set(key, value);
    public static float GetFloat(string key, float other = 0) => Get(key, other);

    /// <summary>A value that is no finite number keeps the old one.</summary>
    public static void SetFloat(string key, float value)
    {
        if (float.IsFinite(value)) Set(key, value);
        else Log.Warning($"Preference {key} cannot be {value}");
    }

    public static string GetString(string key, string other = "") => Get(key, other);
    public static void SetString(string key, string value) => Set(key, value);
    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Delete(string key) => isChanged |= Values.Remove(key);

    public static void DeleteAll()
    {
        isChanged |= Values.Count > 0;
        Values.Clear();
    }

    public static void Save()
    {
        if (!isChanged || file is null) return;
        try
        {
            SafeFile.Write(file, Format());
            isChanged = false;
        }
        catch (Exception exception) when (IsRefused(exception))
        {
            Log.Error($"The preferences could not be saved: {exception.Message}");
        }
    }

    internal static void Load(string folder)
    {
        file = Path.Combine(folder, "preferences.json");
        Values.Clear();
        isChanged = false;
        if (!File.Exists(file)) return;
        try
        {
            Parse(File.ReadAllBytes(file));
        }
        catch (Exception exception) when (exception is JsonException or FormatException or InvalidOperationException || IsRefused(exception))
        {
            Values.Clear();
            StartAnew();
        }
    }

    private static void StartAnew()
    {
        try
        {
            Log.Error($"The preferences are damaged and start anew; the old ones are kept as {SafeFile.SetAside(file!)}");
        }
        catch (Exception exception) when (IsRefused(exception))
        {
            Log.Error($"The preferences can be neither read nor set aside, so nothing is saved this time: {exception.Message}");
            file = null;
        }
    }

    private static bool IsRefused(Exception exception) => exception is IOException or UnauthorizedAccessException;

    private static T Get<T>(string key, T other) => Values.TryGetValue(key, out var value) && value is T found ? found : other;

    private static void Set(string key, object value)
    {
        if (Values.TryGetValue(key, out var old) && old.Equals(value)) return;
        Values[key] = value;
        isChanged = true;
    }

    private static void Parse(byte[] text)
    {
        using var document = JsonDocument.Parse(text);
        foreach (var entry in document.RootElement.EnumerateObject()) Values[entry.Name] = DataText.ReadLiteral(entry.Value);
    }

    private static ReadOnlySpan<byte> Format()
    {
        var text = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(text, new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
        {
            writer.WriteStartObject();
            foreach (var (key, value) in Values.OrderBy(entry => entry.Key, StringComparer.Ordinal))
            {
                writer.WritePropertyName(key);
                writer.WriteRawValue(DataText.WriteLiteral(value));
            }

            writer.WriteEndObject();
        }

        return text.WrittenSpan;
    }
}

using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Segno.Game;

/// <summary>Name, version and number of this build. They lie among the content, where the tools count them up.</summary>
public sealed class BuildData
{
    private string infoString = "";

    /// <summary>The day of the build, as its maker writes dates.</summary>
    public string buildTime { get; set; } = "";
    public string appName { get; set; } = "app";

    /// <summary>The version that players are told.</summary>
    public string mainVersion { get; set; } = "0.1";
    public int buildVersion { get; set; } = 1;

    /// <summary>A build with this number has gone out.</summary>
    public bool buildUsed { get; set; }

    /// <summary>All of it in one line, as it was at the first question.</summary>
    [JsonIgnore]
    public string InfoString =>
        infoString.Length > 0
            ? infoString
            : infoString = string.Create(CultureInfo.InvariantCulture, $"{appName}({mainVersion} build: {buildVersion} date: {buildTime})");

    public static BuildData Load() => Resources.Load<TextFile>("BuildTools") is { } file ? JsonSerializer.Deserialize<BuildData>(file.Bytes) ?? new() : new();

    /// <summary>Gets ready for the next build.</summary>
    public void Update()
    {
        buildTime = Clock.Now.ToString("d", CultureInfo.CurrentCulture);
        if (!buildUsed) return;
        buildUsed = false;
        buildVersion++;
    }
}

using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Segno.Game;

/// <summary>The name, version and number of this build.</summary>
public sealed class BuildData
{
    private string infoString = "";

    /// <summary>The date of the build, in the date format of the computer that made the build.</summary>
    public string buildTime { get; set; } = "";
    public string appName { get; set; } = "app";

    /// <summary>The version that players see.</summary>
    public string mainVersion { get; set; } = "0.1";
    public int buildVersion { get; set; } = 1;

    /// <summary>Whether a build with the number `buildVersion` already exists. If so, `Update` increases the number.</summary>
    public bool buildUsed { get; set; }

    /// <summary>The name, version, number and date of the build in one line. The line is created at the first reading and then stays the same.</summary>
    [JsonIgnore]
    public string InfoString =>
        infoString.Length > 0
            ? infoString
            : infoString = string.Create(CultureInfo.InvariantCulture, $"{appName}({mainVersion} build: {buildVersion} date: {buildTime})");

    public static BuildData Load() => Resources.Load<TextFile>("BuildTools") is { } file ? JsonSerializer.Deserialize<BuildData>(file.Bytes) ?? new() : new();

    /// <summary>Sets the date of the build to today. Increases the number of the build if it is already used.</summary>
    public void Update()
    {
        buildTime = Clock.Now.ToString("d", CultureInfo.CurrentCulture);
        if (!buildUsed) return;
        buildUsed = false;
        buildVersion++;
    }
}

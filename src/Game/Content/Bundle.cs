namespace Segno.Game;

/// <summary>The state of one package of content. A level has two: its song under its own name, and its course with the suffix "_scene".</summary>
public sealed class Bundle(string name, bool isInBuild = false, uint crc = 0, float size = 0)
{
    /// <summary>The name, which must be in lower case.</summary>
    public string Name { get; } = name;

    /// <summary>Whether the package is on this machine: downloaded, or shipped with the game.</summary>
    public bool IsDownloaded { get; set; } = isInBuild;
    public bool IsDownloading { get; set; }

    /// <summary>The last reported progress of a download, 0 to 1.</summary>
    public float Progress { get; set; }
    public bool IsInBuild { get; set; } = isInBuild;
    public uint CRC { get; set; } = crc;

    /// <summary>The size in megabytes.</summary>
    public float Size { get; set; } = size;

    /// <summary>The version. A new version makes players download the package again.</summary>
    public int Version { get; set; } = 1;
}

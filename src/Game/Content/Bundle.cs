namespace Segno.Game;

/// <summary>State of one package of content. A level has two: its song under its own name, and its course with "_scene" behind it.</summary>
public sealed class Bundle(string name, bool isInBuild = false, uint crc = 0, float size = 0)
{
    /// <summary>In small letters.</summary>
    public string Name { get; } = name;

    /// <summary>Ready for use on this machine, as all that ships with the game is.</summary>
    public bool IsDownloaded { get; set; } = isInBuild;
    public bool IsDownloading { get; set; }

    /// <summary>The last that was told of a download, from 0 to 1.</summary>
    public float Progress { get; set; }
    public bool IsInBuild { get; set; } = isInBuild;
    public uint CRC { get; set; } = crc;

    /// <summary>In megabytes, as players are told.</summary>
    public float Size { get; set; } = size;

    /// <summary>Rises with every change of the content.</summary>
    public int Version { get; set; } = 1;
}

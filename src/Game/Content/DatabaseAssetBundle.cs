using System.IO.Compression;

namespace Segno.Game;

/// <summary>The folder of downloaded packages. Each is a folder with the files of its archive: it is there as a whole or not at all.</summary>
public static class DatabaseAssetBundle
{
    /// <summary>Most that an archive may unpack to, in bytes. Each of its files counts for at least a block of the disk.</summary>
    private const long MostRoom = 512 << 20;
    private const long Block = 4096;

    public static string GetDirectoryPath() => PMFileUtils.GetPersistentDataPath() + "/assetBundles";

    public static string GetPathAssetBundle(string name) =>
        SafeFile.Below(GetDirectoryPath(), name.ToLowerInvariant()) ?? throw new ArgumentException($"{name} is no name of a package", nameof(name));

    public static bool BundleExist(string name) => Directory.Exists(GetPathAssetBundle(name));

    /// <summary>Whether there was one.</summary>
    public static bool DeleteBundle(string name)
    {
        if (!BundleExist(name)) return false;
        var place = GetPathAssetBundle(name);
        var leaving = place + ".old";
        Clear(leaving);
        // Broken off in the middle, half of it would count as a package.
        Directory.Move(place, leaving);
        Clear(leaving);
        return true;
    }

    /// <summary>Unpacks an archive into the place of the one before. May run beside the main loop.</summary>
    public static bool SaveDownloadedAssetBundle(byte[] archive, string name)
    {
        var place = GetPathAssetBundle(name);
        var unfinished = place + ".new";
        try
        {
            Clear(unfinished);
            Unpack(archive, unfinished);
            DeleteBundle(name);
            Directory.Move(unfinished, place);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error("[AssetBundle] SaveDownloadedAssetBundle, catch exception: " + exception.Message);
            Clear(unfinished);
            return false;
        }
    }

    // It may be there since a power cut.
    private static void Clear(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    private static void Unpack(byte[] archive, string folder)
    {
        using var files = new ZipArchive(new MemoryStream(archive));
        Directory.CreateDirectory(folder);
        var room = MostRoom;
        var piece = new byte[64 << 10];
        // Entries of folders have no name.
        foreach (var entry in files.Entries.Where(static entry => entry.Name.Length > 0))
        {
            var place = SafeFile.Below(folder, entry.FullName) ?? throw new InvalidDataException($"{entry.FullName} leads outside");
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            using var content = entry.Open();
            using var file = File.Create(place);
            room -= Block;
            // Counted here, as what an archive says of its lengths need not be true.
            for (var count = 1; count > 0; room -= count)
            {
                if (room < 0) throw new InvalidDataException("it unpacks to too much");
                count = content.Read(piece);
                file.Write(piece, 0, count);
            }

            // Else the new name may reach the disk before the content does.
            file.Flush(flushToDisk: true);
        }
    }
}

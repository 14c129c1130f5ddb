using System.IO.Compression;

namespace Segno.Game;

/// <summary>
/// The folder of downloaded packages. Each package is a folder with the files of its archive. Incomplete packages have other names.
/// </summary>
public static class DatabaseAssetBundle
{
    /// <summary>The largest unpacked size of an archive in bytes, including one additional block of the disk for each file.</summary>
    private const long MaxRoom = 512 << 20;
    private const long Block = 4096;

    /// <summary>The largest number of files and folders in an archive. Each file is flushed to the disk, so that many thousands would take minutes.</summary>
    private const int MaxFiles = 2000;

    public static string GetDirectoryPath() => PMFileUtils.GetPersistentDataPath() + "/assetBundles";

    public static string GetPathAssetBundle(string name) =>
        SafeFile.Below(GetDirectoryPath(), name.ToLowerInvariant()) ?? throw new ArgumentException($"{name} is no name of a package", nameof(name));

    public static bool BundleExist(string name) => Directory.Exists(GetPathAssetBundle(name));

    /// <summary>Deletes a package and returns whether it existed.</summary>
    public static bool DeleteBundle(string name)
    {
        if (!BundleExist(name)) return false;
        var place = GetPathAssetBundle(name);
        var leaving = place + ".old";
        Clear(leaving);
        // The folder is renamed first, because a half-deleted folder would count as a package.
        Directory.Move(place, leaving);
        Clear(leaving);
        return true;
    }

    /// <summary>Unpacks an archive and replaces the old package. May run in the background.</summary>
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

    // Deletes a folder if it exists. The game may have left it behind if it was closed while it replaced a package.
    private static void Clear(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    private static void Unpack(byte[] archive, string folder)
    {
        using var files = new ZipArchive(new MemoryStream(archive));
        if (files.Entries.Count > MaxFiles) throw new InvalidDataException($"it has more than {MaxFiles} files");
        Directory.CreateDirectory(folder);
        var room = MaxRoom;
        var piece = new byte[64 << 10];
        // Skip folders: their entries have no name.
        foreach (var entry in files.Entries.Where(static entry => entry.Name.Length > 0))
        {
            var place = SafeFile.Below(folder, entry.FullName) ?? throw new InvalidDataException($"{entry.FullName} leads outside");
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            using var content = entry.Open();
            using var file = File.Create(place);
            room -= Block;
            // The bytes are counted here, because the lengths in an archive may be wrong.
            for (var count = 1; count > 0; room -= count)
            {
                if (room < 0) throw new InvalidDataException("it unpacks to too much");
                count = content.Read(piece);
                file.Write(piece, 0, count);
            }

            // Write the content to the disk now, so that it reaches the disk before the new name of the folder.
            file.Flush(flushToDisk: true);
        }
    }
}

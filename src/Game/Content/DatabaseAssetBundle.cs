using System.IO.Compression;

namespace Segno.Game;

/// <summary>The folder of downloaded packages. Each is a folder with the files of its archive: it is there as a whole or not at all.</summary>
public static class DatabaseAssetBundle
{
    public static string GetDirectoryPath() => PMFileUtils.GetPersistentDataPath() + "/assetBundles";

    public static string GetPathAssetBundle(string name) =>
        SafeFile.Below(GetDirectoryPath(), name.ToLowerInvariant()) ?? throw new ArgumentException($"{name} is no name of a package", nameof(name));

    public static bool BundleExist(string name) => Directory.Exists(GetPathAssetBundle(name));

    /// <summary>Whether there was one.</summary>
    public static bool DeleteBundle(string name)
    {
        if (!BundleExist(name)) return false;
        Directory.Delete(GetPathAssetBundle(name), recursive: true);
        return true;
    }

    /// <summary>Unpacks an archive into the place of the one before. May run beside the main loop.</summary>
    public static bool SaveDownloadedAssetBundle(byte[] archive, string name)
    {
        var place = GetPathAssetBundle(name);
        var unfinished = place + ".new";
        try
        {
            // Left by a power cut.
            if (Directory.Exists(unfinished)) Directory.Delete(unfinished, recursive: true);
            Unpack(archive, unfinished);
            DeleteBundle(name);
            Directory.Move(unfinished, place);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error("[AssetBundle] SaveDownloadedAssetBundle, catch exception: " + exception.Message);
            if (Directory.Exists(unfinished)) Directory.Delete(unfinished, recursive: true);
            return false;
        }
    }

    private static void Unpack(byte[] archive, string folder)
    {
        using var files = new ZipArchive(new MemoryStream(archive));
        Directory.CreateDirectory(folder);
        // Those of folders have no name.
        foreach (var entry in files.Entries.Where(static entry => entry.Name.Length > 0))
        {
            var place = SafeFile.Below(folder, entry.FullName) ?? throw new InvalidDataException($"{entry.FullName} leads outside");
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            using var content = entry.Open();
            using var file = File.Create(place);
            content.CopyTo(file);
            // Else the new name may reach the disk before the content does.
            file.Flush(flushToDisk: true);
        }
    }
}

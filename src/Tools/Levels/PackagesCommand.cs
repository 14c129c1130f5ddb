/*
 * Packs the song and the scene of each named level into separate zip archives, and records the
 * version, checksum and size of each in a list. `Run` loads the list, hands it to `Write` for both
 * files of a level, and saves it at the end. `Write` compares the checksum of the bytes from
 * `Pack` with the recorded one to choose the version, which is also part of the archive's path.
 */
using System.IO.Compression;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Makes the archives of levels that a release leaves out, and the list of these archives.</summary>
public static class PackagesCommand
{
    public const string Help = """
        packages FOLDER LEVEL ...      makes the archives of levels that a release leaves out
            packages out/packages Race Chaos

        They lie in the folder as a server offers them, and stand in the list content/levels/packages.txt. A release without their songs and
        scenes fetches them from there.
        """;

    // A fixed date for the entries. With the current date, the same content would give a different archive each time.
    private static readonly DateTimeOffset AnyDay = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static int Run(string[] arguments)
    {
        // Needs a folder and at least one level.
        if (arguments is not [var folder, _, ..])
        {
            Console.WriteLine(Help);
            return 2;
        }

        var list = ProjectFolder.Path("content", "levels", "packages.txt");
        // The old list carries the versions and checksums on which the next versions depend.
        var storage = File.Exists(list) ? AssetBundleStorage.FromSavedString(File.ReadAllText(list)) : new();
        foreach (var level in arguments[1..].Select(Words.Member<LevelInAppName>))
        {
            var package = LevelPackages.NameOf(level);
            Write(storage, folder, package, $"levels/{level}/song.ogg");
            Write(storage, folder, package + LevelPackages.SceneSuffix, $"levels/{level}/scene.json");
        }

        // If a level fails, the list on disk stays as it was, though earlier archives are already
        // written.
        File.WriteAllText(list, storage.ToSavedString());
        return 0;
    }

    private static void Write(AssetBundleStorage storage, string folder, string package, string file)
    {
        var archive = Pack(file);
        if (storage.bundles[package] is not { } bundle) storage.bundles.Add(bundle = new(package));
        var checksum = ContentPackages.ChecksumOf(archive);
        // Only a changed archive gets a new version number, because players download each new version again.
        if (bundle.CRC != 0 && bundle.CRC != checksum) bundle.Version++;
        (bundle.CRC, bundle.Size) = (checksum, archive.Length / 1e6f);
        // A changed archive at version 3 goes to `Version_4`, and the file in `Version_3` stays.
        // An unchanged one overwrites its own file.
        var place = Path.Combine(folder, ContentPackages.PlatformFolder, $"Version_{bundle.Version}", package);
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.WriteAllBytes(place, archive);
        Console.WriteLine($"{place}  {bundle.Size:0.0} MB");
    }

    private static byte[] Pack(string file)
    {
        using var archive = new MemoryStream();
        // Disposing the zip writes its directory of entries, so this block must end before
        // `ToArray`.
        using (var zip = new ZipArchive(archive, ZipArchiveMode.Create, leaveOpen: true))
        {
            var entry = zip.CreateEntry(file);
            // The date must be set before `Open`, as it can't change once writing starts.
            entry.LastWriteTime = AnyDay;
            using var content = entry.Open();
            content.Write(File.ReadAllBytes(ProjectFolder.Path("content", file)));
        }

        return archive.ToArray();
    }
}

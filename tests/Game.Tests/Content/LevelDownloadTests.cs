/*
 * Offers level packages as zip archives and follows them through download, check, unpacking and
 * loading. A level consists of two packages, one with the song and one with the course, and counts
 * as downloaded only when both are there. Build creates the controller and subscribes to its
 * events, which all end up in one list in the order they arrive. It must run before anything is
 * offered, because an offer also writes the checksum into the controller's table.
 */
using System.IO.Compression;
using static Segno.Game.LevelInAppName;

namespace Segno.Game.Tests;

/// <summary>Tests levels that are downloaded from a server because they do not ship with the game.</summary>
public class LevelDownloadTests : SettingsTest
{
    private const string Song = "levels/Storm/song.ogg";
    private const string Course = "levels/Storm/scene.json";

    /// <summary>
    /// Holds progress as text, the word failed, and the names of completed levels, mixed in the
    /// order of the events.
    /// </summary>
    private readonly List<string> told = [];

    private static VZ_AssetBundleController Downloads => VZ_AssetBundleController.Instance!;

    /// <summary>
    /// Is empty when the folder does not exist, and also when a plain file has taken its place, as
    /// in the case without room.
    /// </summary>
    private static string[] Kept =>
        Directory.Exists(DatabaseAssetBundle.GetDirectoryPath()) ? Directory.GetFileSystemEntries(DatabaseAssetBundle.GetDirectoryPath()) : [];

    [Fact]
    public void ALevelIsFetchedAndStaysThere()
    {
        Build();
        Offer("storm", (Song, File.ReadAllBytes(Path.Combine(ContentFolder, "levels", "click", "song.ogg"))));
        Offer("storm_scene", (Course, System.Text.Encoding.UTF8.GetBytes(new TestCourse().Write())));
        Assert.False(VZ_AssetBundleController.IsLevelDownloaded(Storm));

        // Keeps the download unfinished, so that its first progress values can be seen and it can
        // be cancelled midway.
        HoldAnswers();
        VZ_AssetBundleController.DownloadODR(false, "");
        Host.RunFor(1);
        // Fractions such as 0.005 and 0.01 sort the same as text and as numbers, so an ordered
        // list means that progress never went back.
        Assert.True(told is ["0.005", "0.01", _, ..] && told.SequenceEqual(told.Order()), string.Join(", ", told));
        // Marks the end of the list, so that the entry at this index is the first one after the
        // cancellation.
        var steps = told.Count;
        // A cancelled download reports a failure, but still completes.
        VZ_AssetBundleController.CancleDownload();
        ReleaseAnswers();
        Await(() => told[^1] == "storm", "The level");
        Assert.Equal("failed", told[steps]);
        Assert.True(VZ_AssetBundleController.IsLevelDownloaded("storm") && Resources.Has("Sounds/Storm/track.mp3"));

        Restart();
        Build();
        Assert.True(VZ_AssetBundleController.IsLevelDownloaded(Storm));
        Assert.NotNull(Load());

        // A file that was damaged after its download is downloaded again.
        File.WriteAllText(Path.Combine(DatabaseAssetBundle.GetPathAssetBundle("storm_scene"), Course), "{");
        // The failed load also removes the damaged package, which leaves only the song on disk and
        // the level no longer complete.
        Assert.Null(Load());
        Assert.False(VZ_AssetBundleController.IsLevelDownloaded(Storm));
        Assert.Equal("storm", Path.GetFileName(Assert.Single(Kept)));
        // The name from the first download is still in the list and would end the wait below at
        // once.
        told.Clear();
        VZ_AssetBundleController.DownloadAllODR();
        Await(() => told.Contains("storm"), "The other half");

        Scene? Load()
        {
            var loading = LevelBundleLoader.LoadLevelScene(Storm, "LevelStorm", true);
            Await(loading.IsDone, "The course");
            Host.Step(2);
            return loading.Scene;
        }
    }

    [Fact]
    public void ASongOfATowerIsEnteredAfterItsDownload()
    {
        Build();
        Offer("storm", (Song, new byte[10]));
        Offer("storm_scene", (Course, System.Text.Encoding.UTF8.GetBytes(new TestCourse().Write())));
        TowerController.Instance.Initialize();
        TowerController.Instance.EnterLevel(Storm, towerRun: true);
        // Entering only starts the download. The song goes onto the stack after both packages have
        // arrived.
        Assert.Empty(TowerController.Instance.LevelStack);
        Await(() => told.Contains("storm"), "The song");
        Assert.Equal(Storm, Assert.Single(TowerController.Instance.LevelStack));
    }

    [Theory]
    [InlineData("is not there")]
    [InlineData("breaks off")]
    [InlineData("has another checksum")]
    [InlineData("is no archive")]
    [InlineData("reaches outside")]
    [InlineData("finds no room")]
    [InlineData("has thousands of files")]
    public void OfALevelThatCannotBeHadNothingStays(string reason)
    {
        Build();
        // Starts from a package that would be accepted, apart from the case whose entry path leads
        // out of the folder. The switch then spoils one thing for each of the others.
        Offer("storm", (reason == "reaches outside" ? "../../outside.txt" : Song, new byte[100_000]));
        switch (reason)
        {
            case "is not there": Files.Clear(); break;
            case "breaks off": BreaksOff = true; break;
            case "has another checksum": Downloads.BundleStorage.bundles["storm"]!.CRC++; break;
            // Put records the checksum of these bytes too, so the download passes that check and
            // fails only when it is unpacked.
            case "is no archive": Put("storm", new byte[1000]); break;
            case "has thousands of files": Offer("storm", [.. Enumerable.Range(0, 2001).Select(static i => ($"{i}.txt", Array.Empty<byte>()))]); break;
            // A file where the folder belongs makes it impossible to store anything.
            case "finds no room": File.WriteAllText(DatabaseAssetBundle.GetDirectoryPath(), ""); break;
        }

        VZ_AssetBundleController.DownloadODR(false, "Storm");
        Await(() => told.Contains("failed"), "The failure");
        Host.RunFor(1);
        Assert.False(VZ_AssetBundleController.IsLevelDownloaded(Storm) || Downloads.BundleStorage.LevelInProgressCount() > 0);
        Assert.Empty(Kept);
        Assert.False(File.Exists(Path.Combine(App.DataFolder, "outside.txt")));
        Assert.NotEmpty(MessageBox.Instance.question);
    }

    [Fact]
    public void WhatIsKnownOfPackagesOutlivesTheProgram()
    {
        // Each record ends with a dollar sign and has eight fields, the name first and the version
        // last. Lower-case true is accepted, but a record with yes or with too few fields is
        // dropped.
        var saved = AssetBundleStorage.FromSavedString("new#True#False#1#False#7#2.5#3#$"
            + "old#true#False#1#False#7#2.5#$broken#yes#False#1#False#7#2.5#1#$short#True#");
        Assert.Equal("new 3, old 1", string.Join(", ", saved.bundles.Select(static bundle => $"{bundle.Name} {bundle.Version}")));
        Assert.Equal("new#True#False#1#False#7#2.5#3#$"
            + "old#True#False#1#False#7#2.5#1#$", saved.ToSavedString());

        // Version 4 in the build beats the saved 3, so that package counts as not downloaded and
        // its folder is deleted. Version 1 is the same on both sides and keeps its state and
        // checksum.
        var build = new AssetBundleStorage();
        build.AddBundle("new", false, false, 0, false, 1, 1, 4);
        build.AddBundle("old", false, false, 0, false, 1, 1, 1);
        Directory.CreateDirectory(DatabaseAssetBundle.GetPathAssetBundle("new"));
        build.MergeFrom(saved);
        Assert.Equal((false, true, 7u), (build.GetDownloaded("new"), build.GetDownloaded("Old"), build.GetCRC("old")));
        Assert.Empty(Kept);
    }

    private void Build()
    {
        Configure("contentServerUrl", "~");
        told.Clear();
        var root = new SceneObject("Main");
        RunObjects.BuildLine(root);
        var levels = RunObjects.BuildLevels(root, Storm);
        root.Add<VZ_AssetBundleController>();
        World.Add(root);
        Host.Step(2);
        // The invariant culture keeps the decimal point on each computer, as the expected texts
        // need it.
        VZ_AssetBundleController.UpdateDownLoadProgress += progress => told.Add(progress.ToString("0.###", System.Globalization.CultureInfo.InvariantCulture));
        VZ_AssetBundleController.DownloadFailEvent += () => told.Add("failed");
        VZ_AssetBundleController.DownloadCompleteEvent += told.Add;
        VZ_AssetBundleController.LevelChange(levels.Levels[0]);
    }

    private void Offer(string package, params ReadOnlySpan<(string Path, byte[] Content)> files)
    {
        using var archive = new MemoryStream();
        // The archive must be closed before its bytes are taken, because closing writes the
        // directory of the zip. Each entry is closed before the next, since only one can be open
        // while creating.
        using (var zip = new ZipArchive(archive, ZipArchiveMode.Create, leaveOpen: true))
            foreach (var (path, content) in files)
                using (var entry = zip.CreateEntry(path).Open())
                    entry.Write(content);
        Put(package, archive.ToArray());
    }

    private void Put(string package, byte[] archive)
    {
        // The package must already be in the table, and its checksum is set to fit whatever bytes
        // are offered.
        Files[$"vermaze/resource/downloadFile/level/Android/Version_1/{package}"] = archive;
        Downloads.BundleStorage.bundles[package]!.CRC = ContentPackages.ChecksumOf(archive);
    }
}

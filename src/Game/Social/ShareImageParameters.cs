using System.Globalization;

namespace Segno.Game;

/// <summary>The share images of one level: the images on the server, the queue of downloads and the stored images. Some images expire.</summary>
public sealed class ShareImageParameters(string levelName)
{
    private const string DownloadedKey = "ShareDownloadedImages";
    private const string DownloadedSpecialKey = "ShareDownloadedSpecialImages";

    private readonly List<ImageInfo> urlsToDownload = [];
    private readonly List<ImageInfo> specialUrlsToDownload = [];
    private List<ImageInfo> downloadedImageNames = [];
    private List<ImageInfo> downloadedSpecialImageNames = [];

    public string levelName { get; } = levelName;

    public bool HasPendingDownloads => specialUrlsToDownload.Count > 0 || urlsToDownload.Count > 0;

    private string Folder => Path.Combine(PMFileUtils.GetPersistentDataPath(), levelName);

    public void Initialize()
    {
        urlsToDownload.Clear();
        specialUrlsToDownload.Clear();
        downloadedImageNames = LoadImageList(DownloadedKey);
        downloadedSpecialImageNames = LoadImageList(DownloadedSpecialKey);
    }

    /// <summary>
    /// Applies the list of images on the server. An entry of `files` is "name" or "name-version". An entry of `specialFiles` is "name-date" or
    /// "name-date-version": its image expires at the date.
    /// </summary>
    public void UpdateFromRemote(string server, string[] files, string[] specialFiles, string sizeSuffix)
    {
        if (files.Length > 0)
        {
            foreach (var file in files)
                if (ReadEntry(server, file, sizeSuffix, isSpecial: false) is { } picture) Merge(picture, downloadedImageNames, urlsToDownload);
            SaveImageList(downloadedImageNames, DownloadedKey);
        }

        if (specialFiles.Length == 0) return;
        foreach (var file in specialFiles)
        {
            if (ReadEntry(server, file, sizeSuffix, isSpecial: true) is not { } picture) continue;
            if (picture.IsValid) Merge(picture, downloadedSpecialImageNames, specialUrlsToDownload);
            else downloadedSpecialImageNames.Remove(picture);
        }

        SaveImageList(downloadedSpecialImageNames, DownloadedSpecialKey);
    }

    /// <summary>
    /// Returns the next image to download, or null. Images with an expiry date come first. If the first of them has expired, removes it from the queue
    /// and returns an image without an expiry date; null if there is none.
    /// </summary>
    public ImageInfo? GetNextToDownload()
    {
        if (specialUrlsToDownload is [var special, ..])
        {
            if (special.IsValid) return special;
            specialUrlsToDownload.RemoveAt(0);
        }

        return urlsToDownload.FirstOrDefault();
    }

    public void MarkDownloaded(ImageInfo info)
    {
        if (specialUrlsToDownload.Remove(info)) Keep(downloadedSpecialImageNames, DownloadedSpecialKey);
        else if (urlsToDownload.Remove(info)) Keep(downloadedImageNames, DownloadedKey);

        void Keep(List<ImageInfo> downloaded, string key)
        {
            if (downloaded.Contains(info)) return;
            downloaded.Add(info);
            SaveImageList(downloaded, key);
        }
    }

    /// <summary>Handles a failed download. If `error` contains "not found", the image is not requested again before the next start.</summary>
    public void MarkFailed(ImageInfo info, string error)
    {
        CommonUtils.DebugTrace($"Downloaded error: {error}, url: {info.url}");
        if (!error.Contains("not found", StringComparison.OrdinalIgnoreCase)) return;
        specialUrlsToDownload.Remove(info);
        urlsToDownload.Remove(info);
    }

    /// <summary>Returns the file name of a random stored image, or an empty text.</summary>
    public string PickDownloadedPicture() =>
        Draw(downloadedSpecialImageNames) is { IsValid: true } special ? special.fileName : Draw(downloadedImageNames)?.fileName ?? "";

    public string GetFilePath(string fileName) => Path.Combine(Folder, fileName);

    private static ImageInfo? Draw(List<ImageInfo> pictures) => pictures.Count == 0 ? null : pictures[Chance.Range(0, pictures.Count)];

    // Queues an image for download unless this version or a newer one is already stored. An older stored version is no longer used.
    private static void Merge(ImageInfo offered, List<ImageInfo> downloaded, List<ImageInfo> queue)
    {
        var stored = downloaded.Find(offered.Equals);
        if (stored is not null) downloaded.Remove(stored);
        if (stored is null || stored.version < offered.version) queue.Add(offered);
        else downloaded.Add(offered with { version = stored.version });
    }

    private static int ReadVersion(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var version) ? version : 0;

    private static DateTime ReadDate(string text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) || DateTime.TryParse(text, CultureInfo.CurrentCulture, out date)
            ? date
            : DateTime.MinValue;

    private ImageInfo? ReadEntry(string server, string entry, string sizeSuffix, bool isSpecial)
    {
        var parts = entry.Split('-');
        var name = ShareImageDownloader.StripBlanks(parts[0]);
        var fileName = $"{name}_{sizeSuffix}.jpg";
        // Reject path separators, because they could lead out of the level's own folder.
        if (name.Length == 0 || fileName.AsSpan().ContainsAny('/', '\\', ':')) return null;
        var hasVersion = parts.Length == 3 || parts.Length == 2 && !isSpecial;
        var expiry = isSpecial && parts.Length is 2 or 3 ? ReadDate(parts[1]) : Clock.Now.AddDays(-1);
        return new(fileName, $"{server}{levelName.ToLowerInvariant()}/{fileName}", hasVersion ? ReadVersion(parts[^1]) : 0, expiry);
    }

    private List<ImageInfo> LoadImageList(string key)
    {
        var pictures = new List<ImageInfo>();
        foreach (var piece in Preferences.GetString($"{key}_{levelName}", "").Split(','))
            if (piece.Split('-') is [var name, var date, var version]
                && new ImageInfo(name, "", ReadVersion(version), ReadDate(date)) is var picture
                && !pictures.Contains(picture))
                pictures.Add(picture);
        return pictures;
    }

    private void SaveImageList(List<ImageInfo> pictures, string key) =>
        Preferences.SetString($"{key}_{levelName}",
            string.Concat(pictures.Select(static picture =>
                string.Create(CultureInfo.InvariantCulture, $"{picture.fileName}-{picture.expiry:G}-{picture.version},"))));

    /// <summary>An image on the server or in the level's folder. Only the file name identifies it.</summary>
    public sealed record ImageInfo(string fileName, string url, int version, DateTime expiry)
    {
        /// <summary>Whether the image has not expired yet. Used only for images with an expiry date.</summary>
        public bool IsValid => Clock.Now < expiry;

        public bool Equals(ImageInfo? other) => other?.fileName == fileName;

        public override int GetHashCode() => fileName.GetHashCode(StringComparison.Ordinal);
    }
}

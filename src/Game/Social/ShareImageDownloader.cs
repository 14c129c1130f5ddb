using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>Downloads images of the levels, which replace the scene when a completed run is shared. Without a server there are no images.</summary>
public sealed class ShareImageDownloader : Singleton<ShareImageDownloader>
{
    private const string ShareDefaultQuality = nameof(ShareDefaultQuality);
    private const string NotFound = "not found";

    private static readonly string[] pictureSizes = ["256", "256", "512", "512"];

    private readonly List<ShareImageParameters> records = [];
    private int qualityIndex = -1;
    private float requestTimeout;
    private bool isReady;
    private bool isTimedOut;
    private Routine? downloadRoutine;
    private WebRequest? request;

    private bool IsDownloading => downloadRoutine is { IsRunning: true };

    /// <summary>Reads the stored size of the images. The first start of the game chooses this size by the available memory.</summary>
    public void Initialize()
    {
        qualityIndex = Preferences.GetInt(ShareDefaultQuality, -1);
        if (qualityIndex >= 0 && qualityIndex < pictureSizes.Length) return;
        qualityIndex = CommonUtils.GetMemoryQualityTier();
        Preferences.SetInt(ShareDefaultQuality, qualityIndex);
    }

    public void OnStart() => PluginManager.WhenReady(Prepare);

    public void Shutdown()
    {
        PluginManager.PluginManagerIsReadyEvent -= Prepare;
        GameController.Instance.StateChanged -= OnGameStateChanged;
        LevelBase.LevelReached100Event -= OnLevelReached100;
    }

    /// <summary>Allows downloads again after a timeout, because the player may have found a better network while away.</summary>
    public void OnPauseCall(bool paused) => isTimedOut = false;

    /// <summary>
    /// Searches `levelCount` levels, beginning with `level`, for a pending image and downloads the first one found. A count below 1 searches all
    /// levels.
    /// </summary>
    public void TryDownload(LevelBase? level, int levelCount)
    {
        for (var left = levelCount < 1 ? records.Count + 1 : levelCount; left > 0; left--)
        {
            if (level == null || !isReady || IsDownloading) return;
            if (isTimedOut)
            {
                Log.Warning($"TryDownload: {level.LevelInAppName} - WAIT FOR BETTER INTERNET");
                return;
            }

            if (Find(level) is { HasPendingDownloads: true } record)
            {
                downloadRoutine = Routine.RunForever(Download(record));
                return;
            }

            level = LevelsButtonsController.Instance?.GetNextLevel(level);
        }
    }

    /// <summary>Loads a stored image of the level as a new texture. Returns null without a readable image.</summary>
    public Texture? GetSharePicture(LevelBase level)
    {
        if (Find(level) is not { } record || record.PickDownloadedPicture() is not { Length: > 0 } name) return null;
        try { return Texture.Decode(File.ReadAllBytes(record.GetFilePath(name))); }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { return null; }
    }

    public static string StripBlanks(string text) => text.Replace(" ", "").Replace("\n", "");

    internal void CancelDownload()
    {
        if (request is not { IsDone: false }) return;
        request.Cancel();
        downloadRoutine?.Stop();
    }

    // Reads "Level:picture,picture;Level:picture".
    private static Dictionary<string, string[]> ReadFiles(string setting)
    {
        var files = new Dictionary<string, string[]>();
        foreach (var entry in GameUtils.GetRemoteParameter(setting, "").Split(';'))
            if (entry.Split(':', 2) is [var level, var pictures] && !files.TryAdd(StripBlanks(level), pictures.Split(',')))
                Log.Error($"{setting} names a level twice: {level}");
        return files;
    }

    private ShareImageParameters? Find(LevelBase level) => records.Find(record => record.levelName == level.Name);

    private void Prepare()
    {
        var server = GameConfigController.Instance is { useNewServer: true }
            ? LevelBundleLoader.GetBaseUrl() is { Length: > 0 } address ? LevelBundleLoader.Join(address, "SharePictures/") : ""
            : PluginManager.GetParameter(GameUtils.RemoteKeys.ShareScreenshotServer);
        if (server.Length == 0)
        {
            Log.Info("Server for share images == NULL");
            return;
        }

        GameController.Instance.StateChanged += OnGameStateChanged;
        LevelBase.LevelReached100Event += OnLevelReached100;
        requestTimeout = GameUtils.GetRemoteParameter(GameUtils.RemoteKeys.ShareScreenshotTimeout, 10f);
        var (files, specialFiles) = (ReadFiles(GameUtils.RemoteKeys.ShareScreenshotFiles), ReadFiles(GameUtils.RemoteKeys.ShareScreenshotSpecialFiles));
        foreach (var level in LevelsController.INSTANCE.Levels)
        {
            if (level.LevelInAppName is ComingSoon or ScoreMode || Find(level) is not null) continue;
            var record = new ShareImageParameters(level.Name);
            record.Initialize();
            record.UpdateFromRemote(server, files.GetValueOrDefault(level.Name, ["0"]),
                specialFiles.GetValueOrDefault(level.Name, []), pictureSizes[qualityIndex]);
            records.Add(record);
        }

        isReady = true;
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state == GameState.GAMEPLAY) CancelDownload();
    }

    private void OnLevelReached100(LevelBase level) => TryDownload(level, 1);

    private IEnumerator Download(ShareImageParameters record)
    {
        if (record.GetNextToDownload() is not { url.Length: > 0 } info) yield break;
        WebAnswer? answer = null;
        var deadline = Clock.RealTime + requestTimeout;
        // `deadline` ends a download that takes too long. The timeout of the request is longer, so that it does not act earlier.
        request = Web.Get(info.url, received => answer = received, 2 * requestTimeout);
        yield return Wait.Until(() => request.IsDone || Clock.RealTime >= deadline);
        if (answer is null)
        {
            request.Cancel();
            isTimedOut = true;
            yield break;
        }

        if (!answer.IsGood)
        {
            record.MarkFailed(info, answer.Error ?? (answer.Status == 404 ? NotFound : $"Status {answer.Status}"));
            yield break;
        }

        var picture = Pictures.Decode(answer.Body);
        yield return picture;
        var file = picture.Result is { } decoded ? Pictures.Write(decoded, record.GetFilePath(info.fileName)) : null;
        if (file is not null) yield return file;
        if (file?.Result is null) record.MarkFailed(info, NotFound);
        else record.MarkDownloaded(info);
    }
}

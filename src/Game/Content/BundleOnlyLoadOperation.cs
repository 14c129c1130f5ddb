namespace Segno.Game;

/// <summary>A request for a package. Missing packages are downloaded.</summary>
public sealed class BundleOnlyLoadOperation(string package) : IWait
{
    private const float Step = 0.01f;
    private const float StepsEnd = 0.1f;

    private float counter;

    public string m_AssetBundleName { get; } = package;
    public string? m_DownloadingError { get; internal set; }
    public bool bundleFound { get; internal set; }

    /// <summary>Whether the download was cancelled. This does not count as an error: `m_DownloadingError` stays null.</summary>
    public bool IsDropped { get; internal set; }

    /// <summary>
    /// An estimate for the progress bar: -1 until the download starts, then a value that rises from 0 towards 1, whatever the real progress is.
    /// </summary>
    public float Progress { get; private set; } = -1;

    public bool IsOver => bundleFound || m_DownloadingError is not null || IsDropped;

    /// <summary>Called once a frame during the download.</summary>
    internal void Advance()
    {
        Progress = Math.Max(Progress, 0);
        if ((counter += Step) <= StepsEnd) return;
        counter = 0;
        Progress += (1 - Progress) * Step;
    }
}

namespace Segno.Game;

/// <summary>A package on its way to this machine.</summary>
public sealed class BundleOnlyLoadOperation(string package) : IWait
{
    private const float Step = 0.01f;
    private const float StepsEnd = 0.1f;

    private float counter;

    public string m_AssetBundleName { get; } = package;
    public string? m_DownloadingError { get; internal set; }
    public bool bundleFound { get; internal set; }

    /// <summary>Nobody wants it any more: it ends without a word.</summary>
    public bool IsDropped { get; internal set; }

    /// <summary>-1 as long as nothing is fetched. Then it nears 1, however fast the network is.</summary>
    public float Progress { get; private set; } = -1;

    public bool IsOver => bundleFound || m_DownloadingError is not null || IsDropped;

    /// <summary>Once a frame while it is fetched.</summary>
    internal void Advance()
    {
        Progress = Math.Max(Progress, 0);
        if ((counter += Step) <= StepsEnd) return;
        counter = 0;
        Progress += (1 - Progress) * Step;
    }
}

namespace Segno.Game;

/// <summary>Passes on how a rewarded video has ended.</summary>
public sealed class Nativeutil : Singleton<Nativeutil>
{
    /// <summary>With the channel that showed it.</summary>
    public static Signal<int> VideoWatchWithSuccessEvent = new();
    public static Signal FailWhileWathchingVideoEvent = new();
    public static Signal CancelledWhileWathchingVideoEvent = new();

    /// <summary>Watched: "1"; failed: "0".</summary>
    public void onChannelVideoClosed(string message)
    {
        Log.Info("[NativeUtil][观看视频结果] onChannelVideoClosed message = " + message);
        if (message == "1") VideoWatchWithSuccessEvent.Raise(0);
        else if (message == "0") FailWhileWathchingVideoEvent.Raise();
    }

    /// <summary>Left early: "0".</summary>
    public void onChannelVideoFailed(string message)
    {
        if (message == "0") CancelledWhileWathchingVideoEvent.Raise();
    }
}

namespace Segno.Game;

/// <summary>Shares a picture of the result; there is nowhere to share it.</summary>
public sealed class ShareController : Singleton<ShareController>
{
    public void Initialize() { }
    public void OnPauseCall(bool paused) { }
    public void Share() { }
}

/// <summary>Fetches the pictures for sharing.</summary>
public sealed class ShareImageDownloader : Singleton<ShareImageDownloader>
{
    public void Initialize() { }
    public void OnStart() { }
    public void Shutdown() { }
    public void OnPauseCall(bool paused) { }
    public void TryDownload(LevelBase? level, int levelCount) { }
}

/// <summary>Reminds of the game's pages and asks for a rating; both are switched off.</summary>
public sealed class SocialFollowController : Singleton<SocialFollowController>
{
    public void Initialize() { }
    public void OnStart() { }
    public void Shutdown() { }
    public void StartReminderAfterResult(GameState state) { }
    public void StartRateCounterAfterResult(GameState state) { }
}

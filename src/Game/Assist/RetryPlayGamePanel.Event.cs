/*
 * Adds a hidden button to the retry panel while Build runs, and decides on each enabling of the
 * panel whether to open it. The count of appearances lives in the player's store, not in the
 * panel. A watched video raises AddDebris, which closes the button only if a piece was added.
 */
namespace Segno.Game;

// Offers a puzzle piece of the song event for watching a video, after every few appearances of the panel. Off by default.
public sealed partial class RetryPlayGamePanel
{
    private const string TurnsKey = "RetryPlayGamePanelCurrentfragmentTimes";

    [Authored] public SceneObject fragmentVideObj { get; set; } = null!;

    public void AddDebris()
    {
        if (SongEventOffer.AddPiece()) ClickHideFragmentVideo();
    }

    public void ClickHideFragmentVideo() => SongEventOffer.Close(fragmentVideObj, null);

    private void AddEventOffer(Card card)
    {
        var video = SceneObject.AddVideo(WatchVideoRewardType.REWARD_FRAGMENT);
        video.OnVideoWatchSucces += AddDebris;
        fragmentVideObj = card.AddQuiet(ActivityController.Instance.Art.Key("puzzle"), video.WatchVideo, Icon.Video).SceneObject;
        fragmentVideObj.IsActive = false;
    }

    private void showFragmentVideo()
    {
        var interval = SongEventOffer.ReadInterval(-1, CloudStringKey.fragmentVideoShowIntervelRetry);
        // Appearances that end here are not counted.
        if (interval == -1 || VideoAdManager.Instance.PendingInterstitials.Count > 0 || !SongEventOffer.IsRunning) return;
        var store = PlayerDataStore.Instance;
        var turns = store.GetInt(TurnsKey, 0, true) + 1;
        var isDue = turns >= interval;
        // With an interval of 3 the stored count goes 1, 2, 0, and the third appearance opens the
        // offer.
        store.SetInt(TurnsKey, isDue ? 0 : turns, true);
        if (isDue) SongEventOffer.Open(fragmentVideObj);
    }
}

using static Segno.Game.EventsDataNames;

namespace Segno.Game;

// Two video offers that the current layout does not contain: the coins of the missions again, and a piece of the event's song.
public sealed partial class EndPanelNew
{
    private const string FragmentCounterKey = "EndPanelNewCurrentfragmentTimes";

    private int fragmentVideoInterval = 2;

    [Authored] public WatchVideoBtn? doubleRewardsVideoController { get; set; }
    [Authored] public SceneObject? fragmentVideObj { get; set; }
    [Authored] public Transform? fragmentlightTrans { get; set; }

    public void ClickedVideoForDoubleRewards()
    {
        EventsSender.FirstTimeLevelCompleted(level, Actions.ButtonClicked);
        EventsSender.Report(ReportedMoment.GuideCoinsDoubled);
        ReportSlider(Actions.ButtonClicked, 0);
        doubleRewardsVideoController.OrNull()?.WatchVideo();
    }

    /// <summary>Pays the coins of the missions again after a video.</summary>
    public void WaiteToModeA_AddCount()
    {
        Rewards.Fly(LuckyBoxController.Reward.COINS, Sequence.PayBaseAgain(), doubleRewardsVideoController!.Transform.Position);
        ReportSlider(Actions.ButtonClickedDesplayAd, 0);
        ReportSlider(Actions.CloseClicked, Sequence.multiplierIndex);
        GoToBackWindow();
    }

    /// <summary>Hides the offer of a song piece each time that its counter reaches `fragmentVideoInterval`.</summary>
    public void showFragmentVideo()
    {
        var marks = VideoAdManager.Instance.PendingInterstitials;
        if (marks.Count == 0 && !Towers.IsTowerOpen(TowerController.CurrentTower) && SongEventOffer.TakeTurn() && CountTurn()) fragmentVideObj.SetActive(false);
        else marks.Clear();
    }

    public void AddDebris()
    {
        if (SongEventOffer.AddPiece()) ClickHideFragmentVideo();
    }

    public void ClickHideFragmentVideo() => SongEventOffer.Close(fragmentVideObj, fragmentlightTrans);

    private bool CountTurn()
    {
        var store = PlayerDataStore.Instance;
        var count = store.GetInt(FragmentCounterKey, 0, true) + 1;
        var isOver = fragmentVideoInterval != -1 && count >= fragmentVideoInterval;
        store.SetInt(FragmentCounterKey, isOver ? 0 : count, true);
        return isOver;
    }
}

namespace Segno.Game;

/// <summary>The event of the dropping water; it does not run.</summary>
public sealed class DropsWaterGameController : Singleton<DropsWaterGameController>
{
    /// <summary>The skin that the event gives; the plain line for none.</summary>
    public static LineCustomizationNames RewardLineNeme => LineCustomizationNames.Line;

    /// <summary>The level of the event.</summary>
    public LevelInAppName needUnLockNeme => LevelInAppName.LENGTH;

    public int CurrentSpecialGemsCount => 0;
    public int MaxSpecialGemsCount => 0;
    public float CurrentSpecialGemsPercentage { get; set; }

    public bool IsOpenSpecialActivity() => false;
    public void Clicked() { }
    public void Increase(int count) { }
    public void Decrease(int count) { }
    public int GetRewardCount(LuckyBoxController.Reward kind) => 0;
    public void LuckyBoxRewardCallBack(IReadOnlyList<RewardParams> rewards, Transform startCoinPos) { }

    public void Inits() => PopupWindowController.RegisterHandler(PopupWindowType.ActivityDropsWaterPage, PopupWindowCallBack, []);
    public void OnEnableCall() { }
    public void OnUpdateCall() { }
    public void OnDisableCall() { }

    public Signal<int> OnDropsWaterCountChange = new();

    /// <summary>The offers behind a run are to be chosen anew, after so many seconds.</summary>
    public static Signal<float> OnEndingBannerChanage = new();

    public void DropWaterEndActivityShowEvents() { }

    private bool PopupWindowCallBack(object[] args) => IsOpenSpecialActivity() && PopupWindowController.Open(GameState.OPEN_SPLASH_ACTIVITY);
}

/// <summary>Endless revives for watched videos; the event does not run.</summary>
public sealed class InfiniteResurreController : Singleton<InfiniteResurreController>
{
    public Signal OnRefreshRedDot = new();

    public bool IsRunning => false;
    public bool ShowRedDot => false;
    public bool IsFirstOpen => false;

    public void Initialize() { }
    public void SetFirstOpen(bool value) { }
    public void ReportMainIconShow() { }
    public void ReportFullIconShow() { }
    public void ReportMainIconClick() { }
    public void ReportFullIconClick() { }
    public void ReportHeartShow() { }
    public void ReportHeartClick() { }
    public void ReportNoHeartShow() { }
    public void ReportNoHeartClick2() { }
    public void ReportNoHeartClick() { }
}

/// <summary>Levels played for music notes; the activity does not run.</summary>
public sealed class MusicNoteActivityManager : Singleton<MusicNoteActivityManager>
{
    public bool isPlayingActivityLevel;
    public int videoRewardNotes => 0;

    public void Prepare() { }
    public void AddNotes(int count) { }
}

/// <summary>The mark where a trial run ends.</summary>
public sealed class TrialLevelController : SavePosition
{
    /// <summary>Shown while the level can only be tried.</summary>
    [Authored] public SceneObject? wallObject;

    /// <summary>The stage of the event at which a trial ends here.</summary>
    [Authored] public int count = 1;

    public void HideTrailWall() { }
}

namespace Segno.Game;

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

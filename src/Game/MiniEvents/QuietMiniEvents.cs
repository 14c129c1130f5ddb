namespace Segno.Game;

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

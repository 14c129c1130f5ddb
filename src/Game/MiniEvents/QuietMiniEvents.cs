namespace Segno.Game;

/// <summary>The mark where a trial run ends.</summary>
public sealed class TrialLevelController : SavePosition
{
    /// <summary>Shown while the level can only be tried.</summary>
    [Authored] public SceneObject? wallObject;

    /// <summary>The stage of the event at which a trial ends here.</summary>
    [Authored] public int count = 1;

    public void HideTrailWall() { }
}

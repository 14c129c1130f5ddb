namespace Segno.Game;

/// <summary>Root of the small model that shows a level in the menu.</summary>
public sealed class LevelPreviewObject : Component
{
    private bool isInit;

    [Authored] public Signal showEvent { get; set; } = new();
    [Authored] public Signal showWhenUnlockedEvent { get; set; } = new();
    [Authored] public Signal showWhenLockedEvent { get; set; } = new();
    [Authored] public Signal hideEvent { get; set; } = new();

    /// <summary>Where the entry puts the level's crowns; none without it.</summary>
    [Authored] public SceneObject? levelStarsHolder;

    /// <summary>Once, right after the entry has made the model.</summary>
    public void Init()
    {
        if (isInit) return;
        isInit = true;
        // Below the entry's parent of previews.
        var level = SceneObject.Parent.OrNone()?.Parent.OrNone()?.Get<LevelPreviewButton>()?.Level;
        if (level != null && LevelsButtonsController.FocusedLevel.OrNone()?.LevelInAppName == level.LevelInAppName)
            OnShow(LevelPreviewButton.IsReady(level));
    }

    public void OnShow(bool unlocked)
    {
        if (!isInit) return;
        showEvent.Raise();
        (unlocked ? showWhenUnlockedEvent : showWhenLockedEvent).Raise();
    }

    public void OnHide()
    {
        if (isInit) hideEvent.Raise();
    }

    public void SetGray(bool gray) { }
}

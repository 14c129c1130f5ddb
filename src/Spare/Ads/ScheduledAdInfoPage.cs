namespace Segno.Game;

/// <summary>Shows its content if a video is scheduled for the level in focus in one of the `validGameStates`.</summary>
public sealed class ScheduledAdInfoPage : Component
{
    [Authored] public GameState[] validGameStates { get; set; } = [];
    [Authored] public SceneObject content { get; set; } = null!;

    protected override void OnEnable() =>
        content.IsActive = LevelsButtonsController.FocusedLevel.OrNull() is { } level
        && validGameStates.Any(state => VideoAdManager.Instance.IsVideoScheduledFor(state, level));
}

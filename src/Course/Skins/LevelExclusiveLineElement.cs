namespace Segno.Game;

/// <summary>A part of a head that only some levels show.</summary>
public sealed class LevelExclusiveLineElement : Component
{
    private bool inited;

    [Authored] public LevelInAppName[] validLevels = [];

    protected override void OnEnable()
    {
        if (inited) return;
        inited = true;
        // `Listen` is not used here, because it would remove the listener when `Check` disables the object.
        GameController.Instance.StateChanged += StateChanged;
        Check();
    }

    private void StateChanged(GameState state, object[] args)
    {
        if (state is GameState.TAP_TO_PLAY or GameState.LEVEL_PICK) Check();
    }

    private void Check() => SceneObject.IsActive = LevelsController.Focus.OrNull() is { } level && validLevels.Contains(level.LevelInAppName);
}

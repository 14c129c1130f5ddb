namespace Segno.Game;

/// <summary>The small model of a level on its entry.</summary>
public sealed class LevelPreviewObject : Component
{
    [Authored] public Signal showEvent { get; set; } = new();
    [Authored] public Signal showWhenUnlockedEvent { get; set; } = new();
    [Authored] public Signal showWhenLockedEvent { get; set; } = new();
    [Authored] public Signal hideEvent { get; set; } = new();
    [Authored] public SceneObject? levelStarsHolder;

    public void Init() => throw new NotImplementedException();
    public void OnShow(bool unlocked) => throw new NotImplementedException();
    public void OnHide() => throw new NotImplementedException();
    public void SetGray(bool gray) { }
}

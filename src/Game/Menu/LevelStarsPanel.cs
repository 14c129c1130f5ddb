namespace Segno.Game;

/// <summary>Shows the crowns of a level, earned and missing.</summary>
public sealed class LevelStarsPanel : Component
{
    [Authored] public SceneObject? Content;
    [Authored] public bool enableDisableStars = true;
    [Authored] public SceneObject?[] stars = [];
    [Authored] public SceneObject?[] starsToDisable = [];
    [Authored] public StarPanelMode DisplayMode;
    [Authored] public SceneObject? disableForZeroStars;
    [Authored] public RectTransform? diamontsParent;
    [Authored] public Vector2 diamontsZeroStarsPos;
    [Authored] public bool animateIncreasedStars = true;

    public bool IsActive => throw new NotImplementedException();

    public void RefreshView(LevelBase? level) => throw new NotImplementedException();
    public void ShowIncreasedStarsAnimation(int count) => throw new NotImplementedException();
    public void StopIncreasedStarsAnimation() => throw new NotImplementedException();
    public void PlayCrownSound() => throw new NotImplementedException();
}

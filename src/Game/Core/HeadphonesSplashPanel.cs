namespace Segno.Game;

/// <summary>Covers the first scene with a picture of the line and a progress bar until the menu is loaded.</summary>
public sealed class HeadphonesSplashPanel : Component
{
    [Authored] public Signal OnWillHide { get; set; } = new();
    [Authored] public Signal OnHide { get; set; } = new();

    /// <summary>The splash is gone and has freed what it used.</summary>
    [Authored] public Signal OnHideEndEvent { get; set; } = new();

    public static HeadphonesSplashPanel? Instance => SceneSingleton<HeadphonesSplashPanel>.Instance;

    public bool IsShown { get; private set; }

    public void Show() => throw new NotImplementedException();

    public void Hide() => throw new NotImplementedException();

    /// <summary>Moves the bar; a full one hides the splash.</summary>
    public void refreshProcess(float progress, float duration) => throw new NotImplementedException();
}

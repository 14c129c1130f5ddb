namespace Segno.Game;

/// <summary>A dot that stands for one level of the menu and leads to it. That of the level in focus has a ring.</summary>
public sealed class LevelThumbButton : Component
{
    private MenuColorComponent menuColorComponent = null!;
    private float selectedAlpha;

    [Authored] public Image CircleImage = null!;
    [Authored] public Image SelectedImage = null!;

    /// <summary>Seconds, at 60 updates each.</summary>
    [Authored] public float fadeDuration = 0.5f;

    public LevelBase? Level { get; set; }
    public bool Selected { get; set; }

    [SceneCallable]
    public void Clicked()
    {
        if (Level.OrNone() is { } level) MainPanel.Instance?.ShowLevel(level.LevelInAppName, false);
    }

    protected override void Awake()
    {
        menuColorComponent = CircleImage.SceneObject.Get<MenuColorComponent>()!;
        // Here, since the dots are copies, and copies have no listeners.
        if (SceneObject.Get<Button>() is { } button) Listen(button.Clicked, Clicked);
    }

    protected override void Update()
    {
        if (MenuColorSetAnimator.Instance.CurrentSet is not { } colors) return;
        var step = 1 / (fadeDuration * 60);
        selectedAlpha = Math.Clamp(selectedAlpha + (Selected ? step : -step), 0, 1);
        CircleImage.Color = colors.GetColor(menuColorComponent);
        SelectedImage.Color = CircleImage.Color.WithAlpha(selectedAlpha);
    }
}

namespace Segno.Game;

/// <summary>A dot that stands for one level of the menu and leads to it. That of the level in focus has a ring.</summary>
public sealed class LevelThumbButton : Component, IPointerClick
{
    private MenuColorComponent menuColorComponent = null!;
    private float selectedAlpha;

    [Authored] public Image CircleImage = null!;
    [Authored] public Image SelectedImage = null!;

    /// <summary>Seconds, at 60 updates each.</summary>
    [Authored] public float fadeDuration = 0.5f;

    public LevelBase? Level { get; set; }
    public bool Selected { get; set; }

    // No control, so that the keys pass it by: they have the levels themselves.
    void IPointerClick.PointerClick(PointerEvent e) => Clicked();

    public void Clicked()
    {
        if (Level.OrNone() is { } level) MainPanel.Instance?.ShowLevel(level.LevelInAppName, false);
    }

    protected override void Awake() => menuColorComponent = CircleImage.SceneObject.Get<MenuColorComponent>()!;

    protected override void Update()
    {
        if (MenuColorSetAnimator.Instance.CurrentSet is not { } colors) return;
        var step = 1 / (fadeDuration * 60);
        selectedAlpha = Math.Clamp(selectedAlpha + (Selected ? step : -step), 0, 1);
        CircleImage.Color = colors.GetColor(menuColorComponent);
        SelectedImage.Color = CircleImage.Color.WithAlpha(selectedAlpha);
    }
}

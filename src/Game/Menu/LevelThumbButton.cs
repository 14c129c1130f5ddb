namespace Segno.Game;

/// <summary>A dot that represents a level in the menu. A tap focuses the level; the dot of the focused level has a ring.</summary>
public sealed class LevelThumbButton : Component, IPointerClick
{
    private MenuColorComponent menuColorComponent = null!;
    private float selectedAlpha;

    [Authored] public Image CircleImage = null!;
    [Authored] public Image SelectedImage = null!;

    /// <summary>The duration of the ring's fade in seconds, if the game runs at 60 frames per second.</summary>
    [Authored] public float fadeDuration = 0.5f;

    public LevelBase? Level { get; set; }
    public bool Selected { get; set; }

    // The dots are not buttons, so that keyboard control skips them. Keys select the levels directly.
    void IPointerClick.PointerClick(PointerEvent e) => Clicked();

    public void Clicked()
    {
        if (Level.OrNull() is { } level) MainPanel.Instance?.ShowLevel(level.LevelInAppName, false);
    }

    protected override void Awake() => menuColorComponent = CircleImage.SceneObject.Get<MenuColorComponent>()!;

    protected override void Update()
    {
        // The layout may give the dot another height.
        var place = SceneObject.RectTransform;
        if (place.Size.X != place.Size.Y) place.Size = new(place.Size.X);
        if (MenuColorSetAnimator.Instance.CurrentSet is not { } colors) return;
        var step = 1 / (fadeDuration * 60);
        selectedAlpha = Math.Clamp(selectedAlpha + (Selected ? step : -step), 0, 1);
        CircleImage.Color = colors.GetColor(menuColorComponent);
        SelectedImage.Color = CircleImage.Color.WithAlpha(selectedAlpha);
    }
}

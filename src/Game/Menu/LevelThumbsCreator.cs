namespace Segno.Game;

/// <summary>A dot for each level, in the order of the menu: where one is, and a way to every other.</summary>
public sealed class LevelThumbsCreator : Component
{
    private const float DotSize = 20;
    private const float RingSize = 36;
    private const float Width = 44;
    private const float Height = 60;

    // Below the name, from the middle of the levels.
    private const float Place = -584;

    private LevelThumbButton[] thumbs = [];

    /// <summary>The one that all others are copied from.</summary>
    [Authored] public LevelThumbButton Origin = null!;

    /// <summary>Within the list, so that a pull that begins on a dot moves the levels, too.</summary>
    internal static void Make(SceneObject parent)
    {
        var layout = parent.AddRow(0).At(UiKit.Middle, 0, Place);
        // Like the levels.
        layout.FollowsReading = false;
        var row = layout.SceneObject;
        row.Name = "Thumbs";
        var face = row.AddBox("Thumb", Color.Clear).Sized(Width, Height);
        var origin = face.SceneObject.Add<LevelThumbButton>(thumb =>
        {
            thumb.SelectedImage = face.SceneObject.AddPicture("ring", RingSize, RingSize);
            thumb.CircleImage = face.SceneObject.AddPicture("round", DotSize, DotSize).InMenuColor(MenuColorSet.MenuItem.LevelThumb);
        });
        origin.SceneObject.IsActive = false;
        row.Add<LevelThumbsCreator>(creator => creator.Origin = origin);
    }

    protected override void Start() => PluginManager.WhenReady(Initialize);

    protected override void OnEnable()
    {
        foreach (var thumb in thumbs) thumb.SceneObject.IsActive = thumb.Level!.CanShowHiddenLevel;
    }

    private void Initialize()
    {
        thumbs = [.. LevelsController.INSTANCE.Levels.Select(level =>
            Origin.SceneObject.Clone(SceneObject, static copy => copy.IsActive = true).Get<LevelThumbButton>()!)];
        foreach (var (i, level) in LevelsController.INSTANCE.Levels.Index()) thumbs[i].Level = level;
        OnEnable();
        if (LevelsButtonsController.Instance is not { } carousel) return;
        Listen(carousel.OnLevelChangedEvent, OnFocusedLevelChanged);
        OnFocusedLevelChanged(carousel.CurrentFocusedLevel);
    }

    private void OnFocusedLevelChanged(LevelBase? level)
    {
        foreach (var thumb in thumbs) thumb.Selected = ReferenceEquals(thumb.Level, level);
    }
}

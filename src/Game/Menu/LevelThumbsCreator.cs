namespace Segno.Game;

/// <summary>
/// A row of dots, one for each visible level in the order of the menu. The row shows the current position, and a tap on a dot leads to its level.
/// </summary>
public sealed class LevelThumbsCreator : Component
{
    private const float DotSize = 20;
    private const float RingSize = 36;
    private const float TouchSize = 44;

    // The vertical position of the dots in units, relative to the centre of the levels. The dots are below the title.
    private const float Place = -584;

    private LevelThumbButton[] thumbs = [];

    /// <summary>The dot from which all others are copied.</summary>
    [Authored] public LevelThumbButton Origin = null!;

    /// <summary>Creates the row of dots inside the scroll list, so that a drag that starts on a dot also scrolls the levels.</summary>
    internal static void Make(SceneObject parent)
    {
        var layout = parent.AddRow(0).At(UiKit.Middle, 0, Place);
        // The levels keep their order in right-to-left languages, so the dots must keep it, too.
        layout.FollowsReading = false;
        var row = layout.SceneObject;
        row.Name = "Thumbs";
        var face = row.AddBox("Thumb", Color.Clear).Sized(TouchSize, TouchSize);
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
        if (LevelsButtonsController.Instance is { } carousel) Listen(carousel.OnLevelChangedEvent, OnFocusedLevelChanged);
    }

    private void OnFocusedLevelChanged(LevelBase? level)
    {
        foreach (var thumb in thumbs) thumb.Selected = ReferenceEquals(thumb.Level, level);
    }
}

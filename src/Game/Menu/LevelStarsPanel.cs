/*
 * Turns a level's crown count into visible crowns, faint images for the missing ones and an
 * optional animation. Awake records the position of the diamonds and creates the animation lists,
 * so it must run before RefreshView. RefreshView works out `shownStars`, then goes through
 * SwitchStars, the animation and the placing of the diamonds. PlayCrownSound and
 * StopIncreasedStarsAnimation rely on the state that the last refresh left.
 */
namespace Segno.Game;

/// <summary>Shows the earned crowns of a level, and the missing ones if there are images for them.</summary>
public sealed class LevelStarsPanel : Component
{
    private static readonly GuiSoundType[] CrownSounds = [GuiSoundType.CrownCollected1, GuiSoundType.CrownCollected2, GuiSoundType.CrownCollected3];

    /// <summary>
    /// Holds one list for each entry of `stars`, at the same index. Awake creates the lists empty,
    /// and SwitchStars fills them.
    /// </summary>
    private List<AnimContainer>[] starAnims = [];
    private List<PerfectObjectChanger> perfectChangers = [];
    private Vector2 diamontsBasePos;
    private int shownStars;

    [Authored] public SceneObject? Content;
    [Authored] public bool enableDisableStars = true;
    [Authored] public SceneObject?[] stars = [];

    /// <summary>Images for missing crowns. There may be fewer than <see cref="stars"/>.</summary>
    [Authored] public SceneObject?[] starsToDisable = [];
    [Authored] public StarPanelMode DisplayMode;
    [Authored] public SceneObject? disableForZeroStars;

    /// <summary>
    /// The parent of the diamonds. If `disableForZeroStars` is set, the parent moves to `diamontsZeroStarsPos` while there are no crowns to show.
    /// </summary>
    [Authored] public RectTransform? diamontsParent;
    [Authored] public Vector2 diamontsZeroStarsPos;
    [Authored] public bool animateIncreasedStars = true;

    public bool IsActive => Content != null && Content.IsActive;

    public void RefreshView(LevelBase? level)
    {
        // No crowns are shown for these levels. The early return leaves `shownStars` at the value
        // of the previous refresh.
        if (level == null || level.LevelInAppName is LevelInAppName.Intro or LevelInAppName.ComingSoon or LevelInAppName.ScoreMode)
        {
            if (Content != null) Content.IsActive = false;
            return;
        }

        if (Content != null) Content.IsActive = true;
        if (perfectChangers.Count == 0) perfectChangers = SceneObject.FindAll<PerfectObjectChanger>();
        foreach (var changer in perfectChangers) changer.RefreshObjects(level);

        // Outside HIGHSCORESTARS, the crowns of the current run count only at 100 percent; at 99
        // percent, or without PercentInfo, the result is 0.
        shownStars = DisplayMode == StarPanelMode.HIGHSCORESTARS ? level.StarsCollected
            : level.PercentInfo is { ActualPercent: 100 } ? level.CurrentRunStarsCollected
            : 0;
        if (enableDisableStars && !SwitchStars()) return;
        if (animateIncreasedStars) ShowIncreasedStarsAnimation(shownStars);
        if (disableForZeroStars == null) return;
        disableForZeroStars.IsActive = shownStars > 0;
        if (diamontsParent != null) diamontsParent.AnchoredPosition = shownStars > 0 ? diamontsBasePos : diamontsZeroStarsPos;
    }

    public void ShowIncreasedStarsAnimation(int count)
    {
        foreach (var animations in starAnims.Take(count))
            foreach (var animation in animations)
                if (animation != null) animation.StartAnim();
    }

    public void StopIncreasedStarsAnimation()
    {
        if (GuiSoundManager.Instance is { } sounds)
            foreach (var sound in CrownSounds) sounds.StopSound(sound);
        // At 0, PlayCrownSound stays silent until RefreshView sets a new count.
        shownStars = 0;
        foreach (var animation in starAnims.SelectMany(static animations => animations))
            if (animation != null) animation.StopAnim(true);
    }

    public void PlayCrownSound()
    {
        // The count selects one sound: 2 crowns play `CrownSounds[1]`. The range check skips 0 and
        // counts that have no sound.
        if (shownStars >= 1 && shownStars <= CrownSounds.Length) GuiSoundManager.Instance?.PlaySound(CrownSounds[shownStars - 1]);
    }

    protected override void Awake()
    {
        // Remember the position before RefreshView can move the parent, so that it can return when
        // there are crowns again.
        if (diamontsParent != null) diamontsBasePos = diamontsParent.AnchoredPosition;
        starAnims = [.. stars.Select(static _ => new List<AnimContainer>())];
        perfectChangers = SceneObject.FindAll<PerfectObjectChanger>();
    }

    // Shows the earned crowns and hides the others. Returns false if `stars` contains a missing object; the caller then stops.
    private bool SwitchStars()
    {
        for (var i = 0; i < stars.Length; i++)
        {
            if (stars[i].OrNull() is not { } star) return false;
            star.IsActive = i < shownStars;
            // With 2 earned crowns of 3, crowns 0 and 1 are on, and of the missing images only
            // number 2 is on. An index beyond the shorter array is skipped.
            if (starsToDisable.ElementAtOrDefault(i).OrNull() is { } missing) missing.IsActive = i >= shownStars;
            if (animateIncreasedStars) starAnims[i] = star.FindAll<AnimContainer>();
        }

        return true;
    }
}

namespace Segno.Game;

/// <summary>
/// Plays animations of the scenery when the player taps. Between <see cref="Activate"/> and <see cref="DisActivate"/>, `playOrder` decides
/// which groups a tap starts.
/// </summary>
[ForLevels]
public sealed class LevelPlayActionByInput : Component
{
    private const int AllPlayed = -1;

    private bool onActivation;
    private int current;

    [Authored] public isPayingOne playOrder;
    [Authored] public List<PlayAnimationGroup> animationGroup = [];

    [SceneCallable] public void Activate() => onActivation = true;

    /// <summary>Stops the reaction to taps. Animations that already play continue.</summary>
    [SceneCallable] public void DisActivate() => (onActivation, current) = (false, 0);

    [SceneCallable] public void OnInit() => ResetGroups();

    [SceneCallable]
    public void OnResetContinue()
    {
        if (playOrder == isPayingOne.PlayInOrder) ResetGroups();
    }

    [SceneCallable]
    public void OnNewLevelInit()
    {
        if (LevelsController.INSTANCE.CurrentLevel.OrNull() is not { } level) return;
        Listen(level.OnInputRecived, OnTap);
        Listen(level.OnReseted, ResetGroups);
    }

    protected override void Start()
    {
        ResetGroups();
        var levels = LevelsController.INSTANCE;
        if (levels.CurrentLevel != null) OnNewLevelInit();
        else Listen(levels.OnNewLevelShownOnce, OnNewLevelInit);
    }

    private static void Show(PlayAnimationGroup? group, bool plays)
    {
        foreach (var entry in group?.animation ?? []) entry?.Show(plays);
    }

    // Ends the reaction to taps, and shows the first frame of each animation.
    private void ResetGroups()
    {
        DisActivate();
        foreach (var group in animationGroup) Show(group, plays: false);
    }

    private void OnTap(float time)
    {
        if (!onActivation) return;
        if (playOrder == isPayingOne.PlayTheSame)
        {
            foreach (var group in animationGroup) Show(group, plays: true);
            return;
        }

        if (current == AllPlayed) return;
        if (current < animationGroup.Count) Show(animationGroup[current], plays: true);
        if (++current >= animationGroup.Count) current = playOrder == isPayingOne.PlayCycle ? 0 : AllPlayed;
    }
}

/// <summary>The groups that a tap plays: all groups, the next group until the last, or the next group in an endless cycle.</summary>
public enum isPayingOne { PlayTheSame = 0, PlayInOrder = 1, PlayCycle = 2 }

namespace Segno.Game;

/// <summary>
/// Starts the animations below `animParent`. <see cref="Action"/> starts the next animation if `inSequence` is set, all animations if only
/// `allTogether` is set, and otherwise an animation that is not playing.
/// </summary>
[ForLevels]
public sealed class LevelTimeAnim : Component
{
    private List<AnimContainer> animContainers = [];
    private int sequenceIndex;
    private int searchIndex;
    private bool isStartAction;

    [Authored] public bool inSequence;
    [Authored] public bool allTogether;
    [Authored] public Transform? animParent;

    [SceneCallable]
    public void Action()
    {
        if (!inSequence && !allTogether) isStartAction = true;
        else if (allTogether && !inSequence) StartAnims();
        else if (animContainers.Count > 0)
        {
            animContainers[sequenceIndex].StartAnim();
            sequenceIndex = (sequenceIndex + 1) % animContainers.Count;
        }
    }

    [SceneCallable]
    public void StartAnims()
    {
        foreach (var animation in animContainers) animation.StartAnim();
    }

    [SceneCallable]
    public void StopAnims()
    {
        isStartAction = false;
        StopAnims(false);
    }

    [SceneCallable]
    public void StopAnims(bool now)
    {
        foreach (var animation in animContainers) animation.StopAnim(now);
    }

    protected override void Awake() => animContainers = animParent == null ? [] : animParent.SceneObject.FindAll<AnimContainer>(includeInactive: true);

    // Waits until one of the animations is not playing, then starts it.
    protected override void Update()
    {
        if (!isStartAction || animContainers.Count == 0) return;
        var resting = animContainers.FindIndex(searchIndex, static animation => !animation.isAnim);
        searchIndex = (resting + 1) % animContainers.Count;
        if (resting < 0) return;
        animContainers[resting].StartAnim();
        isStartAction = false;
    }
}

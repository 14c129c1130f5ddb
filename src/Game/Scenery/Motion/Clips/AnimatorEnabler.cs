namespace Segno.Game;

/// <summary>Stops and continues all animators below it.</summary>
[ForLevels]
public sealed class AnimatorEnabler : Component
{
    private List<Animator>? childAnimators;

    [Authored] public bool disableAtStart;

    private List<Animator> ChildAnimators => childAnimators ??= SceneObject.FindAll<Animator>();

    /// <summary>Stops the animators. With `rebind` they return to their first pose, otherwise they keep the current one.</summary>
    [SceneCallable]
    public void DisableAnims(bool rebind)
    {
        foreach (var animator in ChildAnimators)
        {
            if (rebind) animator.ShowDefault(plays: false);
            else animator.IsEnabled = false;
        }
    }

    [SceneCallable]
    public void EnableAnims()
    {
        foreach (var animator in ChildAnimators) animator.IsEnabled = true;
    }

    protected override void Awake() => _ = ChildAnimators;

    protected override void Start()
    {
        if (disableAtStart) DisableAnims(true);
    }
}

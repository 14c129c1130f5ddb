namespace Segno.Game;

/// <summary>Stops and continues the animators on and below its object, except those on objects that were inactive at the start.</summary>
[ForLevels]
public sealed class AnimatorEnabler : Component
{
    private List<Animator>? childAnimators;

    [Authored] public bool disableAtStart;

    private List<Animator> ChildAnimators => childAnimators ??= SceneObject.FindAll<Animator>();

    /// <summary>Stops the animators. If `rebind` is true, they return to their first pose. Otherwise, they keep their current pose.</summary>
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

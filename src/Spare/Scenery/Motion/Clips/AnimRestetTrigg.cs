namespace Segno.Game;

/// <summary>Resets the animators on and below its object to their default state, except those on objects that were inactive at the start.</summary>
[ForLevels]
public sealed class AnimRestetTrigg : Component
{
    private List<Animator> childAnimators = [];

    [SceneCallable]
    public void RebindAll()
    {
        foreach (var animator in childAnimators) animator.ShowDefault(animator.IsEnabled);
    }

    protected override void Start() => childAnimators = SceneObject.FindAll<Animator>();
}

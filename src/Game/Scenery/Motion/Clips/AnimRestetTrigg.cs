namespace Segno.Game;

/// <summary>Resets all animators on its object and below it to their default state.</summary>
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

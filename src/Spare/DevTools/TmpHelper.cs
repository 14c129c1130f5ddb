namespace Segno.Game;

/// <summary>An authoring tool that changes many objects at once.</summary>
[ForLevels]
public sealed class TmpHelper : Component
{
    /// <summary>The seconds per unit of distance, despite the name.</summary>
    [Authored] public float speed;

    /// <summary>
    /// Sets the duration of each active position animator on and below this object to its distance from `End`, multiplied by `speed`.
    /// </summary>
    public void RunAction()
    {
        foreach (var animator in SceneObject.FindAll<LocalPosAnimator>())
            animator.duration = Vector3.Distance(animator.Transform.Position, animator.End) * speed;
    }

    /// <summary>Removes a collider from the object and from each object below it.</summary>
    public void RemoveAllColiders(SceneObject target)
    {
        target.Get<Collider>()?.RemoveNow();
        foreach (var child in target.Children) RemoveAllColiders(child);
    }

    public T CopyComponent<T>(T source, SceneObject destination) where T : Component => source.CopyTo(destination);
}

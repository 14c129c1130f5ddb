namespace Segno.Game;

/// <summary>For whoever builds a level by hand: small changes to many objects at once.</summary>
[ForLevels]
public sealed class TmpHelper : Component
{
    /// <summary>Seconds for each unit of way.</summary>
    [Authored] public float speed;

    /// <summary>Gives all moves below the same pace.</summary>
    public void RunAction()
    {
        foreach (var animator in SceneObject.FindAll<LocalPosAnimator>())
            animator.duration = Vector3.Distance(animator.Transform.Position, animator.End) * speed;
    }

    /// <summary>Takes one collider from the object and from each below it.</summary>
    public void RemoveAllColiders(SceneObject target)
    {
        target.Get<Collider>()?.RemoveNow();
        foreach (var child in target.Children) RemoveAllColiders(child);
    }

    public T CopyComponent<T>(T source, SceneObject destination) where T : Component => source.CopyTo(destination);
}

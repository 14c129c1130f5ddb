namespace Segno.Game;

/// <summary>Copies the local position of this object to other objects, from `OnStart` to `OnEnd` of the object's <see cref="AnimContainer"/>.</summary>
[ForLevels]
public sealed class AnimContainerCloner : Component
{
    private bool isCopying;

    [Authored] public Transform?[] transToClone = [];

    protected override void Start()
    {
        if (transToClone.Length == 0 || SceneObject.Get<AnimContainer>() is not { } container) return;
        Listen(container.OnStart, () => SetCopying(true));
        Listen(container.OnEnd, () => SetCopying(false));
    }

    protected override void LateUpdate()
    {
        if (isCopying) Copy();
    }

    private void SetCopying(bool copying)
    {
        // Copy the final position, because `LateUpdate` does not copy after the end.
        if (isCopying) Copy();
        isCopying = copying;
    }

    private void Copy()
    {
        foreach (var other in transToClone)
            if (other != null) other.LocalPosition = Transform.LocalPosition;
    }
}

namespace Segno.Game;

/// <summary>Gives other objects the local position of this object, from the start of its container's animation to its end.</summary>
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
        // Copy the final position: no further update follows after the end.
        if (isCopying) Copy();
        isCopying = copying;
    }

    private void Copy()
    {
        foreach (var other in transToClone)
            if (other != null) other.LocalPosition = Transform.LocalPosition;
    }
}

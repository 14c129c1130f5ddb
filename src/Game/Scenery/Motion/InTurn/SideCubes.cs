namespace Segno.Game;

/// <summary>Lets its children move one after the other, beginning when the first one does.</summary>
[ForLevels]
public sealed class SideCubes : Component
{
    /// <summary>Seconds from one to the next.</summary>
    [Authored] public float cubeGap;

    protected override void Start()
    {
        var children = SceneObject.Children;
        if (children.Count == 0 || children[0].Get<LocalPosAnimator>() is not { } first) return;
        for (var i = 1; i < children.Count; i++)
            if (children[i].Get<LocalPosAnimator>() is { } next) next.TriggerTime = first.TriggerTime + i * cubeGap;
    }
}

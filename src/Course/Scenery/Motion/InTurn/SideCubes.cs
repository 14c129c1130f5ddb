namespace Segno.Game;

/// <summary>Starts the movements of its children one after another, beginning at the trigger time of the first child.</summary>
[ForLevels]
public sealed class SideCubes : Component
{
    /// <summary>Seconds between the starts of two neighbouring children.</summary>
    [Authored] public float cubeGap;

    protected override void Start()
    {
        var children = SceneObject.Children;
        if (children.Count == 0 || children[0].Get<LocalPosAnimator>() is not { } first) return;
        for (var i = 1; i < children.Count; i++)
            if (children[i].Get<LocalPosAnimator>() is { } next) next.TriggerTime = first.TriggerTime + i * cubeGap;
    }
}

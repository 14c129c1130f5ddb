namespace Segno.Game;

/// <summary>Makes the pieces of a path move when the line reaches them. It calculates their trigger times from their z positions.</summary>
[ForLevels]
public sealed class PathController : Component
{
    /// <summary>Seconds between the line's arrival and the movement; below 0 the piece moves earlier.</summary>
    [Authored] public float triggerOffset;

    protected override void Start()
    {
        var level = SceneObject.FindAbove<LevelBase>();
        foreach (var piece in SceneObject.Children)
            if (piece.Get<LocalPosAnimator>() is { } animator) animator.TriggerTime = LevelBase.GetZPosTime(level, piece.Transform.Position.Z) + triggerOffset;
    }
}

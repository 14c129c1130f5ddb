namespace Segno.Game;

/// <summary>Times the pieces below it: each moves when the line comes to its depth.</summary>
[ForLevels]
public sealed class PathController : Component
{
    /// <summary>Seconds after that moment, or before it.</summary>
    [Authored] public float triggerOffset;

    protected override void Start()
    {
        var level = SceneObject.FindAbove<LevelBase>();
        foreach (var piece in SceneObject.Children)
            if (piece.Get<LocalPosAnimator>() is { } animator) animator.TriggerTime = LevelBase.GetZPosTime(level, piece.Transform.Position.Z) + triggerOffset;
    }
}

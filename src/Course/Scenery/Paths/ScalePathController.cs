namespace Segno.Game;

/// <summary>Shrinks the pieces of a path at the start, so that they can grow when the line arrives.</summary>
[ForLevels]
public sealed class ScalePathController : Component
{
    /// <summary>Seconds between the line's arrival and the growth; below 0 the pieces grow earlier.</summary>
    [Authored] public float triggerOffset;

    private List<ScaleAnimator> Pieces => SceneObject.FindAll<ScaleAnimator>();

    /// <summary>
    /// Sets up the growth of each piece. It begins when the line arrives, and ends at the current size of the piece. This is for authors of levels.
    /// </summary>
    public void ApplyPathScales()
    {
        var level = SceneObject.FindAbove<LevelBase>();
        foreach (var piece in Pieces)
        {
            piece.TriggerTime = LevelBase.GetZPosTime(level, piece.Transform.Position.Z) + triggerOffset;
            piece.duration = LevelBase.GetZPosTime(level, piece.Transform.WorldScale.X);
            (piece.End, piece.EndValueType) = (piece.Transform.LocalScale, AnimationEndValueType.NEW);
        }
    }

    protected override void Update()
    {
        if (LevelsController.INSTANCE.CurrentLevel == null) return;
        // Shrink the pieces only once, because each later reset restores the small size.
        IsEnabled = false;
        foreach (var piece in Pieces)
        {
            var place = piece.Transform;
            place.LocalScale = piece.SceneObject.Parent == SceneObject ? Vector3.Zero : place.LocalScale with { X = 0 };
            piece.UpdateInitScale(place.LocalScale);
        }
    }
}

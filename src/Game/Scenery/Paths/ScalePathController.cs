namespace Segno.Game;

/// <summary>
/// Parent of a part of the course whose pieces grow from nothing when the line arrives. Direct children grow on all axes, deeper ones only along
/// their x axis.
/// </summary>
[ForLevels]
public sealed class ScalePathController : Component
{
    /// <summary>Seconds between the line's arrival and the growth; below 0 the pieces grow earlier.</summary>
    [Authored] public float triggerOffset;

    private List<ScaleAnimator> Pieces => SceneObject.FindAll<ScaleAnimator>();

    /// <summary>
    /// For authors of a course: sets each piece to grow to its current size when the line arrives. The growth lasts as long as the line needs to
    /// advance in depth by the length of the piece.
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
        // This must run only once, because it makes the pieces small. Afterwards, each reset restores the small size.
        IsEnabled = false;
        foreach (var piece in Pieces)
        {
            var place = piece.Transform;
            place.LocalScale = piece.SceneObject.Parent == SceneObject ? Vector3.Zero : place.LocalScale with { X = 0 };
            piece.UpdateInitScale(place.LocalScale);
        }
    }
}

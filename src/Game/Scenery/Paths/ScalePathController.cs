namespace Segno.Game;

/// <summary>
/// Parent of a stretch of course whose pieces grow out of nothing as the line arrives: those right below it on all sides, deeper ones along
/// their way, which is their x axis.
/// </summary>
[ForLevels]
public sealed class ScalePathController : Component
{
    /// <summary>Seconds, below 0 for pieces that grow before the line is there.</summary>
    [Authored] public float triggerOffset;

    private List<ScaleAnimator> Pieces => SceneObject.FindAll<ScaleAnimator>();

    /// <summary>For whoever builds a course: each piece is to grow when the line gets there, as long as it takes to pass, and to what it is now.</summary>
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
        // Resets keep them so until their times come.
        IsEnabled = false;
        foreach (var piece in Pieces)
        {
            var place = piece.Transform;
            place.LocalScale = piece.SceneObject.Parent == SceneObject ? Vector3.Zero : place.LocalScale with { X = 0 };
            piece.UpdateInitScale(place.LocalScale);
        }
    }
}

namespace Segno.Game;

/// <summary>Moves the camera to the pose of marker objects when the line runs through the trigger.</summary>
[IgnoredMembers("drawGizmos")]
public class CameraTrigger : Trigger
{
    /// <summary>The target position of the rig.</summary>
    [Authored] public Transform? EndPos;
    [Authored] public Transform? EndRot;
    [Authored] public Transform? EndScale;
    [Authored] public float duration;

    /// <summary>The easing of the movement. Rotation and scale always use <see cref="Ease.InOutSine"/>.</summary>
    [Authored] public Ease ease;

    /// <summary>Whether the camera stops following the line.</summary>
    [Authored] public bool DisconnectFromHero;

    /// <summary>Whether the rig moves even if `CameraHolder.UsePosAnimation` is false.</summary>
    [Authored] public bool ForceAnimation;

    public Transform? CamTarget => EndPos != null ? EndPos : EndRot != null ? EndRot : EndScale.OrNull();

    protected override void Entered(Hero hero)
    {
        if (Surroundings.Instance.IsGuided) LevelsController.INSTANCE.CurrentLevel.OrNull()?.OpenIsRunCompleted();
        CameraFollower.FollowHero = !DisconnectFromHero;
        if (CameraHolder.INSTANCE is not { } rig) return;
        if (EndPos != null) rig.AnimateLocalPos(EndPos.Position, duration, ease, ForceAnimation, null);
        if (EndRot != null) rig.AnimateRotation(EndRot.EulerAngles, duration, RotateMode.Fast, Ease.InOutSine);
        if (EndScale != null) rig.AnimateScale(EndScale.LocalScale, duration, Ease.InOutSine);
    }
}

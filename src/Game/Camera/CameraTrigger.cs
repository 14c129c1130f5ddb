namespace Segno.Game;

/// <summary>Moves the camera to the pose of some marks when the line runs through.</summary>
public class CameraTrigger : Trigger
{
    /// <summary>Its place is where the rig goes.</summary>
    [Authored] public Transform? EndPos;
    [Authored] public Transform? EndRot;
    [Authored] public Transform? EndScale;
    [Authored] public float duration;

    /// <summary>That of the way; turn and scale have their own.</summary>
    [Authored] public Ease ease;

    /// <summary>From here on the camera stays behind.</summary>
    [Authored] public bool DisconnectFromHero;

    /// <summary>Moves the rig even while the line leads it.</summary>
    [Authored] public bool ForceAnimation;

    public Transform? CamTarget => EndPos != null ? EndPos : EndRot != null ? EndRot : EndScale.OrNone();

    protected override void Entered(Hero hero)
    {
        if (NewbieGuideController.IsInGuideLevel) LevelsController.INSTANCE.CurrentLevel.OrNone()?.OpenIsRunCompleted();
        CameraFollower.FollowHero = !DisconnectFromHero;
        if (CameraHolder.INSTANCE is not { } rig) return;
        if (EndPos != null) rig.AnimateLocalPos(EndPos.Position, duration, ease, ForceAnimation, null);
        if (EndRot != null) rig.AnimateRotation(EndRot.EulerAngles, duration, RotateMode.Fast, Ease.InOutSine);
        if (EndScale != null) rig.AnimateScale(EndScale.LocalScale, duration, Ease.InOutSine);
    }
}

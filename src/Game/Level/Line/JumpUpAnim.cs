namespace Segno.Game;

/// <summary>A jump whose top may lie exactly at a place ahead: gravity bends to it.</summary>
public sealed class JumpUpAnim : HeroJump
{
    /// <summary>The top of the arc.</summary>
    [Authored] public Transform? descubeTrans;

    /// <summary>Whether or not it is allowed.</summary>
    [SceneCallable] public void PlayJumpAnim(float force) => Push(force);

    [SceneCallable]
    public void PlayJumpAnimByGravity()
    {
        if (Turn().OrNone() is not { } head || descubeTrans == null || LevelsController.FocusedOrCurrentLevel.OrNone() is not { } level) return;
        var way = descubeTrans.Position - Transform.Position;
        // The line runs slanting.
        var seconds = way.Z / (level.HeroSpeed / GameCharacter.DiagonalLength);
        if (seconds <= 0) return;
        var rise = 2 * way.Y / seconds;
        SetGravity(new(0, -rise / seconds, 0));
        head.Velocity += new Vector3(0, rise, 0);
    }

    [SceneCallable] public void ResetGravity() => SetGravity(JumpGravity);
}

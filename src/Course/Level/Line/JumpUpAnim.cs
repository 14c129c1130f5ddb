namespace Segno.Game;

/// <summary>A jump that can have its highest point at a given position. The gravity is adapted for this.</summary>
[IgnoredMembers("jumpCoro")]
public sealed class JumpUpAnim : HeroJump
{
    /// <summary>The highest point of a jump that `PlayJumpAnimByGravity` starts.</summary>
    [Authored] public Transform? descubeTrans;

    /// <summary>Jumps with this force, even if jumping is not allowed now.</summary>
    [SceneCallable] public void PlayJumpAnim(float force) => Push(force);

    [SceneCallable]
    public void PlayJumpAnimByGravity()
    {
        if (Turn().OrNull() is not { } head || descubeTrans == null || LevelsController.FocusedOrCurrentLevel.OrNull() is not { } level) return;
        var way = descubeTrans.Position - Transform.Position;
        // The line runs diagonally, so its speed in depth is lower.
        var seconds = way.Z / (level.HeroSpeed / GameCharacter.DiagonalLength);
        if (seconds <= 0) return;
        var rise = 2 * way.Y / seconds;
        SetGravity(new(0, -rise / seconds, 0));
        head.Velocity += new Vector3(0, rise, 0);
    }

    [SceneCallable] public void ResetGravity() => SetGravity(JumpGravity);
}

namespace Segno.Game;

// Ground contact, floating and jumps of the line.
public sealed partial class GameCharacter
{
    private const float JumpSpeed = 300;
    private const float HardLanding = 1;

    private SceneObject? CurrentBackground;
    private Transform? jumpTrans;
    private bool canCheckJumpStatus;
    private bool StickedToBackground;

    public bool IsJumping { get; private set; }

    /// <summary>Whether the head floats: it needs no ground and lays no tail.</summary>
    public bool IsFloating => allowFloat;

    /// <summary>Starts a jump in which the head follows the height of `target`. Null ends the jump.</summary>
    public void Jump(Transform? target)
    {
        jumpTrans = target;
        canCheckJumpStatus = false;
        if (target != null)
        {
            HeroObject.rigid.IsKinematic = true;
            IsJumping = true;
        }
        else if (IsJumping)
        {
            IsJumping = false;
            HeroObject.rigid.IsKinematic = false;
            DustEffects.INSTANCE?.ShowGroundHit(GetPosition);
        }
    }

    public void UseGravity(bool flag) => HeroObject.UseGravity(flag);

    public void ResetHeroRigidBody() => HeroObject.ResetRigidBody();

    /// <summary>Makes the head float at a fixed height. While it floats, it needs no ground and lays no tail.</summary>
    public void HeroStartedFloating(float height)
    {
        HeroObject.Transform.Position = HeroObject.Transform.Position with { Y = height };
        HeroObject.rigid.FrozenRotation = Axes.All;
        HeroObject.rigid.FrozenPosition = Axes.Y;
        StickedToBackground = allowFloat = true;
        if (currentLine != null) currentLine.Box.IsActive = false;
        currentLine = null;
        inputEnabled = started = true;
        HeadBehaviour.OrNull()?.HeroStopped(false);
    }

    public void HeroStopedFloating()
    {
        allowFloat = false;
        StickedToBackground = true;
        // The head may already be destroyed, for example when the whole scene is destroyed.
        if (HeroObject == null) return;
        HeroObject.rigid.FrozenRotation = Axes.All;
        HeroObject.rigid.FrozenPosition = 0;
        HeadBehaviour.OrNull()?.HeroStarted();
    }

    private void BackgroundTouched(Contact? contact)
    {
        StickedToBackground = true;
        if (started && CurrentBackground == null)
        {
            CreateNewLine();
            direction = _direction;
            if (contact is { Points.Count: > 0 } && Math.Abs(contact.RelativeVelocity.Y) > HardLanding)
                DustEffects.INSTANCE?.ShowGroundHit(contact.Points[0].Position);
        }

        if (contact is not null) CurrentBackground = contact.Other.SceneObject;
    }

    private void BackgroundLeft(SceneObject? ground)
    {
        if (allowFloat) return;
        StickedToBackground = false;
        currentLine.OrNull()?.StopLine();
        CurrentBackground = null;
    }

    private void UpdateJump()
    {
        var before = HeroObject.Transform.Position;
        if (jumpTrans != null)
            HeroObject.Transform.Position = before with { Y = Maths.Lerp(before.Y, jumpTrans.Position.Y, Clock.SmoothFrameTime * JumpSpeed) };
        if (!HeroObject.IsTouchingBackground)
        {
            canCheckJumpStatus = true;
        }
        else if (canCheckJumpStatus)
        {
            HeroObject.Transform.Position = before;
            Jump(null);
        }
    }
}

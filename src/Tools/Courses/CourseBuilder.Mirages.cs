using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Jumps to the side, after which the path continues in another landscape.
public sealed partial class CourseBuilder
{
    // The distance of a jump in world units.
    private const float JumpLength = 100;

    /// <summary>
    /// Moves the part of the course after `time` far to the side. Call this before placing any object. The line must neither turn nor fall near the jump.
    /// </summary>
    public void JumpAside(double time)
    {
        // The jump goes to the side to which the line is heading, so that the next turn stays ahead of the line.
        var aside = Way.Heading(Way.LegAt(time)).X > 0 ? JumpLength : -JumpLength;
        foreach (var way in Ways) way.Jump(time, aside);
    }

    /// <summary>
    /// Runs `build` as if the whole course were shifted to the side like the part at `time` (see <see cref="JumpAside"/>). Use this for landscape
    /// that the player sees across a jump.
    /// </summary>
    public void SeenFrom(double time, Action build)
    {
        var before = Way.Eye;
        foreach (var way in Ways) way.Eye = time;
        build();
        foreach (var way in Ways) way.Eye = before;
    }

    /// <summary>Adds a trigger that moves the line and the camera sideways at `time`. It works only in runs from the start of the level.</summary>
    public void AddTeleport(double time)
    {
        var jump = Put(new SceneObject("Teleport"), On(time));
        var teleport = jump.Add<TeleportPlayer>(teleport => teleport.offset = AsideAt(time));
        jump.Add<TimeAnimator>(start => (start.TriggerTime, start.RetriggerOnCheckpoints) = ((float)time, false))
            .OnTriggered.Wire(teleport, nameof(teleport.Teleport));
    }

    /// <summary>Adds a jump that also works in runs from a checkpoint before `time`. Runs that start later skip it.</summary>
    public void AddIllusion(double time)
    {
        var jump = new SceneObject("Illusion");
        SeenFrom(time - 0.01, () => Put(jump, On(time).Up(Head.Y).Straight));
        jump.Add<IlusuinEffect>(illusion =>
        {
            illusion.TriggerTime = (float)time;
            illusion.RetriggerOnCheckpoints = false;
            illusion.EndPos = On(time).Place + Head;
            illusion.EndHeroDirection = On(time).Yaw > 0 ? GameCharacter.DIRECTION.RIGHT : GameCharacter.DIRECTION.LEFT;
        });
    }

    private float AsideAt(double time) => Way.Jumps.First(jump => Math.Abs(jump.Time - time) < 1e-6).Aside;
}

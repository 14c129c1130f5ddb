using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Jumps aside, after which the way goes on as it did in another land.
public sealed partial class CourseBuilder
{
    // Farther than one sees.
    private const float JumpLength = 100;

    /// <summary>From that moment on the course lies elsewhere. Comes before all that is placed; near to it the line neither turns nor falls.</summary>
    public void JumpAside(double time)
    {
        // To the side for which the line is heading: its next turn is ahead of it all the time.
        var aside = Way.Heading(Way.LegAt(time)).X > 0 ? JumpLength : -JumpLength;
        foreach (var way in Ways) way.Jump(time, aside);
    }

    /// <summary>Puts things where they seem to stand from a moment on, as if no jump came between:
    /// the line never gets to them, or has never passed them.</summary>
    public void SeenFrom(double time, Action build)
    {
        var before = Way.Eye;
        foreach (var way in Ways) way.Eye = time;
        build();
        foreach (var way in Ways) way.Eye = before;
    }

    /// <summary>The jump itself: it moves everything under the line, and works on the way from the start alone.</summary>
    public void AddTeleport(double time)
    {
        var jump = Put(new SceneObject("Teleport"), On(time));
        var teleport = jump.Add<TeleportPlayer>(teleport => teleport.offset = AsideAt(time));
        jump.Add<TimeAnimator>(start => (start.TriggerTime, start.RetriggerOnCheckpoints) = ((float)time, false))
            .OnTriggered.Wire(teleport, nameof(teleport.Teleport));
    }

    /// <summary>The same from wherever the run has begun.</summary>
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

namespace Segno.Game;

/// <summary>Base of objects that face the line's head or the camera.</summary>
[ForLevels]
public abstract class Onlooker : Component
{
    [Authored] public bool hero;

    /// <summary>Whether to face the camera instead of the line's head.</summary>
    [Authored] public bool camera;

    protected override void LateUpdate()
    {
        if (camera)
        {
            if (GameUtils.GetMainCamera().OrNull() is { } eye) Transform.LookAt(eye.Transform.Position);
        }
        else if (hero && GameCharacter.Instance is { } line)
        {
            Transform.LookAt(line.GetPosition);
        }
    }
}

/// <summary>Faces the camera if `camera` is set, otherwise the line's head if `hero` is set.</summary>
public sealed class LookAtHero : Onlooker;

/// <summary>Another name of <see cref="LookAtHero"/>. Level files can use both.</summary>
public sealed class LookAtPlayer : Onlooker;

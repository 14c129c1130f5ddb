namespace Segno.Game;

/// <summary>Faces the head of the line, or the camera.</summary>
[ForLevels]
public abstract class Onlooker : Component
{
    [Authored] public bool hero;

    /// <summary>Goes before the head.</summary>
    [Authored] public bool camera;

    protected override void LateUpdate()
    {
        if (camera)
        {
            if (GameUtils.GetMainCamera().OrNone() is { } eye) Transform.LookAt(eye.Transform.Position);
        }
        else if (hero && GameCharacter.Instance is { } line)
        {
            Transform.LookAt(line.GetPosition);
        }
    }
}

/// <summary>Looks after whoever passes.</summary>
public sealed class LookAtHero : Onlooker;

/// <summary>The same under the name that other levels use.</summary>
public sealed class LookAtPlayer : Onlooker;

namespace Segno.Game;

/// <summary>Aligns new particles of the line with the line's direction.</summary>
[ForLevels]
public sealed class ParticlesDirectionChangedController : Component
{
    private ParticleSystem? emitter;

    /// <summary>Rotation in degrees that is added to the line's direction.</summary>
    [Authored] public Vector3 diffRot;

    // Whether the particles' rotation about the x axis follows the line's direction. `useY` and `useZ` do the same for the other axes.
    [Authored] public bool useX;
    [Authored] public bool useY;
    [Authored] public bool useZ;

    protected override void Start()
    {
        emitter = SceneObject.Get<ParticleSystem>();
        if (SceneObject.FindAbove<LinePreviewCharacter>() is { } preview) Follow(preview.OnDirectionChanged, preview.direction);
        else if (SceneObject.FindAbove<GameCharacter>() is { } line) Follow(line.OnDirectionChanged, line.direction);
    }

    private void Follow(Signal<GameCharacter.DIRECTION> turns, GameCharacter.DIRECTION present)
    {
        Listen(turns, DirectionChanged);
        DirectionChanged(present);
    }

    private void DirectionChanged(GameCharacter.DIRECTION direction)
    {
        if (emitter == null) return;
        var yaw = Transform.EulerAngles.Y;
        emitter.StartAngles = new(useX ? diffRot.X + yaw : 0, useY ? diffRot.Y + yaw : 0, useZ ? diffRot.Z + yaw : 0);
    }
}

namespace Segno.Game;

/// <summary>Gets a new random rotation each time it appears.</summary>
[ForLevels]
public sealed class RndStartRot : Component
{
    protected override void OnEnable() => RandomizeYaw();

    private void RandomizeYaw() => Transform.Rotate(new(0, Chance.Range(0, 360), 0));
}

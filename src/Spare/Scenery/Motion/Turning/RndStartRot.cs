namespace Segno.Game;

/// <summary>Rotates its object by a random angle each time the object is enabled.</summary>
[ForLevels]
public sealed class RndStartRot : Component
{
    protected override void OnEnable() => RandomizeYaw();

    private void RandomizeYaw() => Transform.Rotate(new(0, Chance.Range(0, 360), 0));
}

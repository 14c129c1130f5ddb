namespace Segno.Game;

/// <summary>Moves its object up and down around the original position.</summary>
[ForLevels]
public sealed class Floating : Component
{
    private Vector3 startPosition;
    private float angle;

    /// <summary>Progress of the movement in each update, in radians.</summary>
    [Authored] public float perRadian = 0.03f;
    [Authored] public float radius = 0.2f;

    protected override void Start() => startPosition = Transform.Position;

    protected override void Update()
    {
        angle += perRadian;
        Transform.Position = startPosition + new Vector3(0, MathF.Cos(angle) * radius, 0);
    }
}

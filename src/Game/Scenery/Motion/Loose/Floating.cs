namespace Segno.Game;

/// <summary>Bobs up and down about the place where it was put.</summary>
[ForLevels]
public sealed class Floating : Component
{
    private Vector3 startPosition;
    private float angle;

    /// <summary>How far the swing gets with each update.</summary>
    [Authored] public float perRadian = 0.03f;
    [Authored] public float radius = 0.2f;

    protected override void Start() => startPosition = Transform.Position;

    protected override void Update()
    {
        angle += perRadian;
        Transform.Position = startPosition + new Vector3(0, MathF.Cos(angle) * radius, 0);
    }
}

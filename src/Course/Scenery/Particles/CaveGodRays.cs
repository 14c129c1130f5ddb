namespace Segno.Game;

/// <summary>Shafts of light that fade when the camera comes near. Height differences are ignored.</summary>
[ForLevels]
public sealed class CaveGodRays : Component
{
    private ParticleSystem? ps;

    /// <summary>
    /// The horizontal distance to the camera, in units, below which the light is invisible. From `Distance` on, the light has its full strength.
    /// </summary>
    [Authored] public float MinDistance = 2;
    [Authored] public float Distance = 5;

    protected override void Awake() => ps = SceneObject.Get<ParticleSystem>();

    protected override void Update()
    {
        if (ps == null || CameraHolder.INSTANCE?.MainCamera.OrNull() is not { } camera) return;
        var away = Transform.Position - camera.Transform.Position;
        var share = Maths.SafeRatio(new Vector2(away.X, away.Z).Length(), Distance);
        var alpha = share >= 1 ? 1 : share < Maths.SafeRatio(MinDistance, Distance) ? 0 : share;
        if (ps.StartColor.A == alpha) return;
        ps.SetLivingAlpha(alpha);
        ps.StartColor = ps.StartColor.WithAlpha(alpha);
    }
}

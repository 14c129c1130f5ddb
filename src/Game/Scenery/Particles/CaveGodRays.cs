namespace Segno.Game;

/// <summary>Shafts of light that vanish when one comes near; heights do not count.</summary>
[ForLevels]
public sealed class CaveGodRays : Component
{
    private ParticleSystem? ps;

    /// <summary>From here on they cannot be seen, and from there on they have their full strength.</summary>
    [Authored] public float MinDistance = 2;
    [Authored] public float Distance = 5;

    protected override void Awake() => ps = SceneObject.Get<ParticleSystem>();

    protected override void Update()
    {
        if (ps == null || CameraHolder.INSTANCE?.MainCamera.OrNone() is not { } camera) return;
        var away = Transform.Position - camera.Transform.Position;
        var share = Maths.SafeRatio(new Vector2(away.X, away.Z).Length(), Distance);
        var alpha = share >= 1 ? 1 : share < Maths.SafeRatio(MinDistance, Distance) ? 0 : share;
        if (ps.StartColor.A == alpha) return;
        ps.SetLivingAlpha(alpha);
        ps.StartColor = ps.StartColor.WithAlpha(alpha);
    }
}

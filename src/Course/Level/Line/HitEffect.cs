namespace Segno.Game;

/// <summary>The cubes that appear when the head of the line hits an obstacle.</summary>
public sealed class HitEffect : Component
{
    private SceneObject[]? cubes;

    /// <summary>Whether the cubes are disabled, for a skin with its own death animation.</summary>
    [Authored] public bool alternativeDeathSeq;

    /// <summary>The number of cubes for a hit, minus one: up to `CubesPerHit` + 1 cubes appear.</summary>
    [Authored] public int CubesPerHit = 4;

    public static HitEffect? INSTANCE => SceneSingleton<HitEffect>.Instance;

    private SceneObject[] Cubes =>
        cubes ??= [.. SceneObject.FindAll<Transform>(includeInactive: true).Select(cube => cube.SceneObject).Where(cube => cube != SceneObject)];

    public void Reset()
    {
        foreach (var cube in Cubes) cube.IsActive = false;
    }

    public void Show(Vector3 position, Material? material)
    {
        if (alternativeDeathSeq) return;
        var scale = LineCustomizationController.Instance?.CurrentSettings.OrNull()?.KillEffectScale ?? 1;
        var left = CubesPerHit + 1;
        foreach (var cube in Cubes)
        {
            if (cube.IsActive) continue;
            Burst(cube, position, scale * Chance.Range(0.5f, 1), material);
            if (--left <= 0) return;
        }
    }

    public void Show(Contact contact, Material? material)
    {
        if (contact.Points.Count > 0) Show(contact.Points[0].Position, material);
    }

    private static void Burst(SceneObject cube, Vector3 position, float size, Material? material)
    {
        var angles = new Vector3(Chance.Range(0, 360f), Chance.Range(0, 360f), Chance.Range(0, 360f));
        cube.Transform.LocalPosition = position;
        cube.Transform.LocalScale = new(size);
        cube.Transform.LocalEulerAngles = angles;
        if (cube.Get<Body>() is { } body)
        {
            body.Velocity = body.AngularVelocity = Vector3.Zero;
            body.AddImpulse(Vector3.Normalize(angles));
        }

        cube.IsActive = true;
        if (material is not null && cube.Get<MeshRenderer>() is { } renderer) renderer.SharedMaterial = material;
    }
}

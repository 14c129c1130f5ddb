namespace Segno.Game;

/// <summary>Low-poly water with ring-shaped waves that run outwards or inwards.</summary>
[ForLevels]
public sealed class PolyWater : Component
{
    private static readonly Vector3 waveOrigin = new(2, 0, 2);

    private Mesh? waterMesh;
    private Vector3[] vertices = [];

    // Phase of the wave at each vertex, in radians.
    private float[] shifts = [];

    /// <summary>The number of waves a second. If negative, the waves run outwards.</summary>
    [Authored] public float WaveSpeed = -0.3f;

    // How far the waves rise and sink, in units of the mesh. `WavePattern` is the distance between two crests.
    [Authored] public float WaveHeight = 0.48f;
    [Authored] public float WavePattern = 0.62f;

    /// <summary>
    /// Whether water becomes transparent, with a border of foam, where it meets other objects. This setting applies to all water.
    /// </summary>
    [Authored] public bool EdgeBlend = true;

    protected override void Start()
    {
        if (SceneObject.Get<MeshRenderer>() is not { } surface) return;
        // Copy the mesh, because other objects may share it.
        surface.Mesh = waterMesh = surface.Mesh.Copy();
        waterMesh.Split();
        vertices = [.. waterMesh.Vertices];
        shifts = Array.ConvertAll(vertices,
            corner => WavePattern == 0 ? 0 : Vector3.Distance(corner with { Y = 0 }, waveOrigin) % WavePattern / WavePattern * MathF.Tau);
    }

    protected override void Update()
    {
        if (waterMesh is null) return;
        var turned = (float)(Clock.Time * WaveSpeed % 1) * MathF.Tau;
        for (var i = 0; i < vertices.Length; i++) vertices[i].Y = WaveHeight * MathF.Sin(shifts[i] + turned);
        waterMesh.Reshape(vertices);
        Shaders.SetKeyword(Shaders.SoftShores, EdgeBlend);
    }

    protected override void OnDisable() => Shaders.SetKeyword(Shaders.SoftShores, false);
}

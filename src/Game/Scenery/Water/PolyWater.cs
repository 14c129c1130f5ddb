namespace Segno.Game;

/// <summary>Water in facets, over which rings run outwards, or inwards.</summary>
[ForLevels]
public sealed class PolyWater : Component
{
    private static readonly Vector3 waveOrigin = new(2, 0, 2);

    private Mesh? waterMesh;
    private Vector3[] vertices = [];

    // How far each corner lies behind the last crest, as an angle.
    private float[] shifts = [];

    /// <summary>Waves a second; below 0 they run outwards.</summary>
    [Authored] public float WaveSpeed = -0.3f;

    // In units of the mesh, as is the way from crest to crest.
    [Authored] public float WaveHeight = 0.48f;
    [Authored] public float WavePattern = 0.62f;

    /// <summary>Where something rises out of it, the water grows clear and has a rim of foam.</summary>
    [Authored] public bool EdgeBlend = true;

    protected override void Start()
    {
        if (SceneObject.Get<MeshRenderer>() is not { } surface) return;
        // The shape itself belongs to everybody.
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

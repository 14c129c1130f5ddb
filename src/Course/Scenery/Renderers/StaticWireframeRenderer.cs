namespace Segno.Game;

/// <summary>Draws the edges of all triangles of its object's mesh. On a camera, it makes the camera draw everything as wireframe.</summary>
[ForLevels]
public sealed class StaticWireframeRenderer : Component
{
    // Factor that places the lines slightly above the surface, so that the surface does not hide them.
    private const float Lift = 1.0001f;

    private static readonly Color defaultColor = Color.Black;

    private SceneObject? lines;

    /// <summary>Material of the lines, with the shader <see cref="Shaders.Wire"/>; if null, the lines are black.</summary>
    [Authored] public Material? WireMaterial;

    /// <summary>Corners of the triangles, three for each. They are calculated once.</summary>
    internal List<Vector3>? wireVertices { get; private set; }

    protected override void OnEnable()
    {
        if (SceneObject.Get<Camera>() is { } camera) camera.IsWire = true;
        if (lines != null) lines.IsActive = true;
    }

    protected override void OnDisable()
    {
        if (SceneObject.Get<Camera>() is { } camera) camera.IsWire = false;
        if (lines != null) lines.IsActive = false;
    }

    protected override void LateUpdate()
    {
        if (lines != null || SceneObject.Get<Camera>() is not null) return;
        BuildWireVertices();
        if (wireVertices is not null) Draw(wireVertices);
    }

    private void Draw(List<Vector3> wireVertices)
    {
        var ends = new List<Vector3>(wireVertices.Count * 2);
        for (var i = 0; i < wireVertices.Count; i += 3)
        {
            var (a, b, c) = (wireVertices[i], wireVertices[i + 1], wireVertices[i + 2]);
            ends.AddRange([a, b, b, c, c, a]);
        }

        lines = SceneObject.Part("Lines", default);
        lines.Add<MeshRenderer>(drawn => (drawn.Mesh, drawn.SharedMaterial) = (Mesh.Lines(ends), WireMaterial ?? new(Shaders.Wire) { Color = defaultColor }));
    }

    private void BuildWireVertices()
    {
        if (SceneObject.Get<MeshRenderer>() is { Mesh: { } mesh }) wireVertices = [.. mesh.Triangles.Select(corner => mesh.Vertices[corner] * Lift)];
        else Log.Error("No mesh detected at" + SceneObject.Name);
    }
}

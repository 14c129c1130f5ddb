namespace Segno.Game;

/// <summary>
/// An authoring tool for models: short lines that show the normals (red), tangents and bitangents (green and blue) of a mesh. The game does not draw
/// them.
/// </summary>
[ForLevels]
public sealed class ModelTBNShow : Component
{
    [Authored] public float tbnLen = 0.1f;

    /// <summary>The maximum number of vertices that get lines.</summary>
    [Authored] public int maxShowNum = 100;
    [Authored] public bool showNormal = true;
    [Authored] public bool showTangent = true;
    [Authored] public bool showBiTangent = true;

    /// <summary>The lines in world space, at the present position of the object.</summary>
    public IEnumerable<(Vector3 From, Vector3 To, Color Color)> Lines
    {
        get
        {
            if (SceneObject.Get<MeshRenderer>()?.Mesh is not { } mesh) return [];
            var (points, normals, tangents) = (mesh.Vertices, mesh.Normals, mesh.FindTangents());
            var localToWorld = Transform.LocalToWorld;
            Matrix4x4.Invert(localToWorld, out var back);
            var normalMatrix = Matrix4x4.Transpose(back);
            return
            [
                .. showNormal ? Draw(normals, normalMatrix, new(1, 0, 0)) : [],
                .. showTangent ? Draw([.. tangents.Select(static tangent => tangent.AsVector3())], localToWorld, new(0, 1, 0)) : [],
                .. showBiTangent
                    ? Draw([.. tangents.Select((tangent, i) => Vector3.Cross(normals[i], tangent.AsVector3()) * tangent.W)], localToWorld, new(0, 0, 1))
                    : [],
            ];

            IEnumerable<(Vector3, Vector3, Color)> Draw(IReadOnlyList<Vector3> ways, Matrix4x4 vectorMatrix, Color color) =>
                points.Zip(ways).Take(Math.Max(maxShowNum, 0)).Select(pair =>
                {
                    var from = Vector3.Transform(pair.First, localToWorld);
                    var way = Vector3.TransformNormal(pair.Second, vectorMatrix);
                    return (from, from + (way == default ? way : Vector3.Normalize(way)) * tbnLen, color);
                });
        }
    }
}

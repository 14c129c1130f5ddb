namespace Segno.Game;

/// <summary>The short way to things that are one shape in one material.</summary>
public static class Solids
{
    /// <summary>Lets an object show a shape by its name, see <see cref="Mesh.Shape"/>.</summary>
    public static SceneObject Dress(this SceneObject thing, string shape, Material material)
    {
        thing.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (Mesh.Shape(shape), material));
        return thing;
    }

    /// <summary>An empty part, for others to hang on: they move with it.</summary>
    public static SceneObject Part(this SceneObject piece, string name, Vector3 place, Vector3 turn = default)
    {
        var part = new SceneObject(name, piece);
        part.Transform.LocalPosition = place;
        if (turn != default) part.Transform.LocalEulerAngles = turn;
        return part;
    }

    /// <summary>A plain shape about its middle.</summary>
    public static SceneObject Solid(this SceneObject piece, string shape, Vector3 place, Vector3 size, Material material, Vector3 turn = default)
    {
        var solid = piece.Part(shape, place, turn);
        solid.Transform.LocalScale = size;
        return solid.Dress(shape, material);
    }
}

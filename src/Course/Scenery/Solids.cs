namespace Segno.Game;

/// <summary>Shortcuts for objects with one shape and one material.</summary>
public static class Solids
{
    /// <summary>Gives an object a mesh, by the name of its shape, and a material. See <see cref="Mesh.Shape"/>.</summary>
    public static SceneObject Dress(this SceneObject thing, string shape, Material material) => thing.Dress(Mesh.Shape(shape), material);

    /// <summary>Gives an object a mesh and a material.</summary>
    public static SceneObject Dress(this SceneObject thing, Mesh mesh, Material material)
    {
        thing.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (mesh, material));
        return thing;
    }

    /// <summary>Adds an empty child as a parent for other objects.</summary>
    public static SceneObject Part(this SceneObject piece, string name, Vector3 place, Vector3 turn = default)
    {
        var part = new SceneObject(name, piece);
        part.Transform.LocalPosition = place;
        if (turn != default) part.Transform.LocalEulerAngles = turn;
        return part;
    }

    /// <summary>Adds a child with one shape. `place` is the position of the shape's origin in the parent.</summary>
    public static SceneObject Solid(this SceneObject piece, string shape, Vector3 place, Vector3 size, Material material, Vector3 turn = default)
    {
        var solid = piece.Part(shape, place, turn);
        solid.Transform.LocalScale = size;
        return solid.Dress(shape, material);
    }
}

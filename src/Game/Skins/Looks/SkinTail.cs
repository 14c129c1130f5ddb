namespace Segno.Game;

/// <summary>
/// The tail of a skin: straight pieces, and a knot at each turn. The parameter `paint` selects a colour. 0 is the colour of the line, and 1 is the
/// first colour in the constructor. Colour 0 must cover most of the top, so that the line stands out on every path.
/// <code>new SkinTail("3AA7C4").Rail(0, 0, 0.7f, 1).Rail(1, 0.45f, 0.2f, 0.4f).Knot(1, "Crystal 6", default, new(1, 1.6f, 1))</code>
/// </summary>
internal sealed class SkinTail
{
    private readonly Material[] paints;
    private readonly List<(Mesh Mesh, Matrix4x4 Place)>[] pieces;
    private readonly List<(Mesh Mesh, Matrix4x4 Place)>[] knots;

    public SkinTail(params ReadOnlySpan<string> colors)
    {
        paints = [Resources.Load<Material>("materials/character")!, .. HeadPaint.All(colors)];
        (pieces, knots) = ([.. paints.Select(static _ => new List<(Mesh, Matrix4x4)>())], [.. paints.Select(static _ => new List<(Mesh, Matrix4x4)>())]);
    }

    /// <summary>Adds two bars along the line, one on each side. If `aside` is 0, adds a single bar in the middle.</summary>
    public SkinTail Rail(int paint, float aside, float width, float height, string shape = "Cube")
    {
        foreach (var side in aside == 0 ? [0] : (ReadOnlySpan<float>)[-aside, aside]) Bar(paint, side, width, height, shape);
        return this;
    }

    /// <summary>Adds a bar along the line on one side only; a negative `aside` is on the left.</summary>
    public SkinTail Bar(int paint, float aside, float width, float height, string shape = "Cube", float foot = -0.5f)
    {
        var lying = shape == "Cube" ? Matrix4x4.Identity : Matrix4x4.CreateRotationX(MathF.PI / 2);
        pieces[paint].Add((Mesh.Shape(shape), lying * Matrix4x4.CreateScale(width, height, 1) * Matrix4x4.CreateTranslation(-aside, foot + height / 2, -0.5f)));
        return this;
    }

    /// <summary>Adds a part to the knot, which stands at each turn of the tail and faces the new direction.</summary>
    public SkinTail Knot(int paint, string shape, Vector3 place, Vector3 size, Vector3 turn = default)
    {
        knots[paint]
            .Add((Mesh.Shape(shape), Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(Maths.FromEuler(turn)) * Matrix4x4.CreateTranslation(place)));
        return this;
    }

    public void Dress(LineCustomizationSettings skin)
    {
        (skin.Line, skin.LineMaterials) = Join(pieces);
        (skin.Ending, skin.EndingMaterials) = Join(knots);
    }

    private (Mesh, Material[]) Join(List<(Mesh, Matrix4x4)>[] parts)
    {
        var used = Enumerable.Range(0, parts.Length).Where(i => parts[i].Count > 0).ToArray();
        return (Mesh.Stack([.. used.Select(i => Mesh.Join(parts[i]))]), [.. used.Select(i => paints[i])]);
    }
}

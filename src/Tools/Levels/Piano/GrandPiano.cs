/*
 * Assembles a grand piano from simple shapes under one root object, centred on x = 0 with the
 * keyboard at negative z. Build passes each shape to Add, which makes it a child and dresses it in
 * a material. Heights derive from Top, so case, keys, legs and lid stay aligned when it changes.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A concert grand with its feet on the ground and its keys towards the viewer. The part "Lid" is open.</summary>
internal static class GrandPiano
{
    private const string Outline = "0,0 10,0 10,4.6 9.7,6.4 8.8,8 7.6,9.4 6.7,10.8 6.2,12.4 5.4,14.2 4,15.4 2.4,15.7 0.9,15 0,13.4";
    private const string Inside = "0.6,0.8 9.4,0.8 9.4,4.5 9.1,6.1 8.3,7.5 7.1,8.9 6.1,10.5 5.6,12.2 4.9,13.7 3.8,14.7 2.5,15 1.3,14.4 0.6,13.1";
    private const float Top = 5.6f;
    private const float Depth = 2;

    public static SceneObject Build(Material body, Material frame, Material strings, Material white, Material black)
    {
        var piano = new SceneObject("Piano");
        Add(piano, "Plate " + Outline, new(-5, Top - Depth / 2, 0), new(1, Depth, 1), body);
        Add(piano, "Plate " + Inside, new(-5, Top, 0), new(1, 0.12f, 1), frame);
        // Strings get shorter to the right to stay inside the curved frame: the first spans z =
        // 1.3 to 13.9, the ninth about 2.1 to 6.3.
        for (var i = 0; i < 9; i++) Add(piano, "Cube", new(-4 + i * 0.95f, Top + 0.16f, 7.6f - i * 0.42f), new(0.12f, 0.08f, 12.6f - i * 1.05f), strings);

        Add(piano, "Cube", new(0, Top - 1.5f, -1.2f), new(10, 1, 2.4f), body);
        foreach (var side in new[] { -1, 1 }) Add(piano, "Cube", new(side * 4.6f, Top - 0.6f, -1.2f), new(0.8f, 1.2f, 2.4f), body);
        for (var key = 0; key < 14; key++)
        {
            var place = -3.9f + key * 0.6f;
            Add(piano, "Cube", new(place, Top - 0.85f, -1.25f), new(0.54f, 0.4f, 2.1f), white);
            // No black key follows the third and seventh white key of an octave, which leaves
            // groups of two and three.
            if (key % 7 is not (2 or 6)) Add(piano, "Cube", new(place + 0.3f, Top - 0.55f, -0.85f), new(0.32f, 0.4f, 1.3f), black);
        }

        foreach (var leg in new Vector3[] { new(-4, 0, 0.6f), new(4, 0, 0.6f), new(-2.4f, 0, 13.2f) })
            Add(piano, "Prism 8", leg + new Vector3(0, (Top - Depth) / 2, 0), new(0.8f, Top - Depth, 0.8f), body);

        var lid = new SceneObject("Lid", piano);
        // The lid's outline starts at x = 0, so this pivot on the case's left edge acts as the
        // hinge.
        lid.Transform.LocalPosition = new(-5, Top + 0.1f, 0);
        lid.Transform.LocalEulerAngles = new(0, 0, 62);
        Add(lid, "Plate " + Outline, new(0, 0.1f, 0), new(1, 0.2f, 1), body);
        Add(lid, "Plate " + Inside, new(0, -0.02f, 0), new(1, 0.06f, 1), frame);
        return piano;
    }

    /// <summary>
    /// The first word of the shape becomes the child's name, and the place is relative to the
    /// parent.
    /// </summary>
    private static void Add(SceneObject parent, string shape, Vector3 place, Vector3 size, Material material)
    {
        var part = new SceneObject(shape.Split(' ')[0], parent);
        (part.Transform.LocalPosition, part.Transform.LocalScale) = (place, size);
        part.Dress(shape, material);
    }
}

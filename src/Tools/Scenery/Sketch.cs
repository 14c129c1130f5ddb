using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Shows pieces of scenery as drawings of their edges.</summary>
internal static class Sketch
{
    /// <summary>Shows an object as a drawing until `time`, when the real object replaces the drawing. The drawing returns before each run.</summary>
    /// <param name="chalk">Material of the drawing, with the shader <see cref="Shaders.Wire"/>.</param>
    /// <param name="shadow">Material of the shadow that appears with the real object; null for no shadow. Objects up to one unit high have no shadow.</param>
    /// <param name="model">A simpler object whose edges are drawn instead of those of the real object; null for the real object.</param>
    public static SceneObject Drafted(this SceneObject thing, double time, Material chalk, Material? shadow = null, SceneObject? model = null)
    {
        var piece = new SceneObject(thing.Name);
        var strokes = piece.Part("Strokes", default).Take((model.OrNull() ?? thing).Strokes(chalk));
        var real = piece.Part("Real", default).Beats(time, 0.8f, 1, new(0.7f), Ease.OutElastic).Take(thing);
        if (shadow is not null) AddShadow(real, thing, shadow);
        real.Add<ResetMesh>();
        var meshes = real.Add<MeshDisablerEnabler>();
        strokes.Add<RenderersAnim>(change =>
        {
            change.TriggerTime = (float)time;
            change.OnTriggered.Wire(meshes, nameof(meshes.EnableMeshes));
            change.OnTriggered.Wire(change, nameof(change._DisableRenderers));
            change.OnReseted.Wire(change, nameof(change._EnableRenderers));
        });
        return piece;
    }

    /// <summary>Returns only the drawing of an object.</summary>
    public static SceneObject Strokes(this SceneObject thing, Material chalk)
    {
        var strokes = new SceneObject("Strokes");
        foreach (var solid in thing.FindAll<MeshRenderer>())
        {
            var place = solid.Transform;
            strokes.Solid("Edges " + WithFewSides(solid.Mesh.Name), place.Position, place.WorldScale, chalk).Transform.LocalRotation = place.Rotation;
        }

        return strokes;
    }

    // Returns the name of a similar shape with fewer sides. Round shapes would need too many lines.
    private static string WithFewSides(string shape) => shape.Split(' ') switch
    {
        ["Sphere" or "Facets", _] => "Sphere 6",
        ["Cylinder" or "Torus" or "Cone" or "Prism", var sides] when sides.Length > 1 => $"{shape.Split(' ')[0]} 8",
        _ => shape,
    };

    private static void AddShadow(SceneObject real, SceneObject thing, Material shadow)
    {
        var parts = thing.FindAll<MeshRenderer>();
        var size = parts.Select(static part => part.Bounds).Aggregate(static (all, part) => all.Including(part)).Size;
        if (size.Y > 1) real.Casts(0.7f * Math.Min(size.X, size.Z), 0.6f * size.Y, shadow);
    }
}

/*
 * Adds the gadgets, whirls, glows and motorway pieces to the show. Each method passes Stand a list
 * of builders that receive a time `t` and return a finished piece; builders that ignore it make
 * pieces without a cue. The materials are fields shared with the other groups, so changing one
 * here would recolour pieces elsewhere.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

public sealed partial class SceneryShow
{
    private static readonly Color Cool = new(0.4f, 0.75f, 1);

    /// <summary>
    /// Pieces that should already be moving at `t` get an earlier start, such as t - 1 for the
    /// pipes, whose notes run half a beat apart until t + 4.
    /// </summary>
    private void ShowGadgets()
    {
        Stand(3.4f,
            t => Gadgets.Pipes(course.Beats(t - 1, t + 4, every: 0.5), 7, 1.1f, dark, gold, pale),
            t => Gadgets.Fountain(t + 1, 1.2f, stone, Cool, new(1, 0.5f, 0.6f)),
            t => Gadgets.Steps(t, beat / 2, 6, 1, stone, pale),
            t => Gadgets.Garland(t + 1, 7, 4, dark, light, Warm, Cool),
            _ => Gadgets.Owl(1.4f, dark, pale, stone),
            t => Gadgets.Face(t, 1.5f, gold, pale, dark, rose),
            t => Gadgets.FoldingBox(t - 1, 1.4f, rose, gold),
            _ => Gadgets.Stream(8, 2.4f, blue, new(Shaders.Sprite, "Foam")),
            _ => Polished());
    }

    private void ShowWhirls() => Stand(3,
        _ => Whirls.Gyroscope(1.2f, dark, gold, rose, pale, light, Warm),
        _ => Whirls.Swarm(9, 1.2f, blue, pale, rose),
        _ => Whirls.Cairn(6, 1.4f, stone, pale, dark),
        _ => Whirls.Moth(24, 1, dark, gold, pale, light, Warm),
        _ => Whirls.Jetty(9, 1, dark, gold),
        _ => Whirls.Strings(9, 1, rose, blue, pale));

    private void ShowGlows() => Stand(3,
        t => Glows.Runway(t, 0.12f, 12, 1, dark, gold),
        t => Glows.Budding(t, 5, dark, stone, leaf.Color, leaf),
        t => Glows.DanceFloor(t - 0.5, beat, 6, 1, dark, blue.Color, rose.Color),
        t => Glows.Heart(t - 0.5, beat, 1, dark, blue.Color, rose.Color),
        t => Glows.Fires(t - 0.5, beat, 1, dark, new(Shaders.Unlit, "Flames"), Warm));

    private void ShowMotorway()
    {
        // These two materials are needed only here, so they are locals and not fields.
        var (sparks, lamp) = (new Material(Shaders.Unlit, "Sparks"), new Material(Shaders.Unlit, "Street lamp") { Color = Warm });
        Stand(2.4f, _ => Motorway.Car(4, rose, dark, gold, pale), _ => Motorway.Truck(7, blue, dark, gold, pale),
            _ => Motorway.Train(1, blue, gold, rose, pale),
            t => Motorway.OldLamps(t + 1, 5, dark, lamp, sparks), _ => Motorway.Tower(3, 6, 14, true, dark, gold));
    }

    // Builds three balls. The shaders of the first two are replaced by simpler ones, and the last one keeps its own.
    private SceneObject Polished()
    {
        var piece = new SceneObject("Polished");
        // The first and last balls use the same shader but separate materials. The manager below
        // is given the first one alone, so the last keeps its shader. The list is filled at once,
        // so balls and manager refer to the same objects.
        Material[] paints = [.. new[] { Shaders.Hologram, Shaders.Caustic, Shaders.Hologram }
            .Select(shader => new Material(shader, shader) { Color = gold.Color })];
        foreach (var (i, paint) in paints.Index()) piece.Solid("Sphere 14", new(2.4f * (i - 1), 1, 0), new(2), paint);
        piece.Add<MaterialsManager>(plain => (plain.colorMaterials, plain.fogMaterials) = ([paints[0]], [paints[1]]));
        return piece;
    }
}

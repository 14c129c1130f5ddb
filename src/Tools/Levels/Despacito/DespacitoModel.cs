/*
 * Builds the level's menu model from code: a disc of sea with a piece of path, a sun of stacked
 * discs, and a whale and boat under a shared parent. An animator on the root then moves that
 * parent and the whale by their names.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A whale leaps out of a round piece of sea, with a small boat on its back and the sun behind it.</summary>
internal static class DespacitoModel
{
    public static void Build(MenuModel model)
    {
        model.Add("Cylinder 40", "#17A2A6", new(0, -0.3f, 0), new(5.9f, 0.6f, 5.9f));
        model.Add("Cylinder 40", "#0A5C66", new(0, -0.7f, 0), new(5.3f, 0.2f, 5.3f));
        model.AddWay("#F0705C", new(-1.3f, 0.02f, -2.1f), new(1, 0.02f, -2.1f), new(1, 0.02f, -0.9f), new(2.2f, 0.02f, -0.9f));

        var sun = model.Parts.Part("Sun", new(-0.9f, 1.5f, 0.9f), new(0, -45, 0));
        // Each disc is 0.9 narrower than the last and 0.05 further forward, so the widths 3.6,
        // 2.7, 1.8 and 0.9 all show as rings.
        foreach (var (i, color) in new[] { "#FFF2C0", "#FF9E5C", "#FFF2C0", "#FF9E5C" }.Index())
            sun.Solid("Cylinder 40", new(0, 0, -0.05f * i), new(3.6f - 0.9f * i, 0.1f, 3.6f - 0.9f * i), model.Paint(color, Shaders.Unlit), new(-90, 0, 0));

        var leap = model.Parts.Part("Leap", default, new(0, -135, 0));
        var whale = leap.Part("Whale", new(0, 0.82f, 0));
        // Only the whale shrinks; the boat is its sibling and gets its own size.
        whale.Transform.LocalScale = new(0.17f);
        WhaleSkin skin = new(model.Paint("#12404C"), model.Paint("#FFF6E4"), model.Paint("#FF7A5C"), model.Paint("#241020"));
        whale.Take(new Whale(skin, 2.4f).Build([new(1, 0, 1)], 0.8f));
        Yacht.Fill(leap.Part("Boat", new(0, 1.4f, 0.3f)), 0.4f, model.Paint("#FFF6E4"), model.Paint("#F0654A"),
            model.Paint("#FFF6E4", Shaders.Unlit), model.Paint("#FF9A80", Shaders.Unlit));
        // The paths must match the part names above. The boat rises with "Leap" but does not tilt
        // with the whale. First and last keys are equal, so a repeat shows no jump.
        model.Parts.Add<Animator>(static animator => animator.States = Clips.States(Clips.Of("Leap", 3,
            ("Leap", "LocalPosition.Y", [(0, 0), (1.5f, 0.16f), (3, 0)]), ("Leap/Whale", "LocalEulerAngles.X", [(0, -5), (1.5f, 6), (3, -5)]))));
    }
}

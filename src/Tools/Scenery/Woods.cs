/*
 * Builds each plant as a small tree of parts and returns a fresh root object, which carries no
 * solids or motion of its own, so a caller can place the root without disturbing the animation
 * below it. Growth and sway sit on inner parts, and all solids below such a part follow it. The
 * palm, the bare tree and the cactus grow at a given time, while bamboo and grass only sway. No
 * state is kept between calls.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// Trees and plants of many countries, in addition to those of <see cref="Garden"/> and <see cref="Flora"/>. The origin of each plant is on the
/// ground. Some plants grow at a given time of the song.
/// </summary>
public static class Woods
{
    /// <summary>Builds a palm whose leaves spring open and rock in the wind.</summary>
    public static SceneObject Palm(double time, float beat, float height, Material trunk, Material leaves)
    {
        const int joints = 4, fronds = 7;
        var piece = new SceneObject("Palm");
        // Each joint is a child of the one before, so the tilts add up: the four segments stand at
        // 8, 1, -6 and -13 degrees, and the crown at -20.
        var end = piece.Part("Trunk", default, new(0, 0, 8));
        for (var i = 0; i < joints; i++)
        {
            // The segments taper from 1.15 to 0.7 of the base width. They are 6% longer than a
            // joint, so that they overlap and no gap opens at the bends.
            end.Solid("Prism 6", new(0, height / joints / 2, 0),
                new Vector3(1.15f - 0.15f * i, 0, 1.15f - 0.15f * i) * height * 0.08f + new Vector3(0, height / joints * 1.06f, 0), trunk);
            end = end.Part("Joint", new(0, height / joints, 0), new(0, 0, -7));
        }

        // Growth and wind act on two nested parts, so neither has to share an object with the
        // other. The trunk lies outside both and stands from the start.
        var crown = end.Part("Crown", default).Grows(time, 0.7f, Ease.OutElastic).Part("Wind", default).Sways(time, beat * 2, -1, new(0, 0, 5));
        for (var i = 0; i < fronds; i++)
        {
            var frond = crown.Part("Frond", default, new(-12, 360f * i / fronds, 0));
            frond.Solid("Leaf", new(0, 0, height * 0.2f), new(height * 0.24f, height * 0.04f, height * 0.42f), leaves, new(18, 0, 0));
            // The outer leaf sits lower and tilts more, 48 degrees against 18, which makes the
            // frond droop.
            frond.Solid("Leaf", new(0, -height * 0.13f, height * 0.44f), new(height * 0.17f, height * 0.04f, height * 0.3f), leaves, new(48, 0, 0));
        }

        return piece;
    }

    /// <summary>Builds a tree with bare branches, or with a few balls of leaves.</summary>
    public static SceneObject Bare(int number, double time, float height, Material wood, Material? leaves = null)
    {
        var piece = new SceneObject("Bare tree");
        var tree = piece.Part("Grow", default, new(0, 360 * Any(number, 1), 0)).Grows(time, 0.8f);
        tree.Solid("Cone 5", new(0, height * 0.4f, 0), new(height * 0.13f, height * 0.8f, height * 0.13f), wood);
        for (var i = 0; i < 6; i++)
        {
            // Branches get shorter towards the top: from 0.5 of the height, starting at 0.26, to
            // 0.275, starting at 0.66. The trunk ends at 0.8, so all start on it. Steps of 137
            // degrees keep them from standing above each other.
            var length = height * (0.5f - 0.045f * i);
            var branch = tree.Part("Branch", new(0, height * (0.26f + 0.08f * i), 0), new(38 + 14 * Any(number + i, 2), i * 137, 0));
            branch.Solid("Cone 4", new(0, length / 2, 0), new(height * 0.05f, length, height * 0.05f), wood);
            if (leaves is not null) branch.Solid("Crystal 6", new(0, length * 0.86f, 0), new Vector3(0.3f, 0.24f, 0.3f) * height, leaves);
        }

        return piece;
    }

    /// <summary>Builds stalks of bamboo that sway in the wind.</summary>
    public static SceneObject Bamboo(int number, float beat, float height, Material stalk, Material leaves, int count = 5)
    {
        var piece = new SceneObject("Bamboo");
        for (var i = 0; i < count; i++)
        {
            var tall = height * (0.7f + 0.3f * Any(number + i, 3));
            // The start of the sway shifts by a third of a beat per cane, so that neighbours do
            // not move in step.
            var cane = piece.Part("Cane", new(1.8f * (Any(number + i, 4) - 0.5f), 0, 1.4f * (Any(number + i, 5) - 0.5f)))
                .Sways(i * beat / 3, beat * 4, -1, new(0, 0, 3));
            cane.Solid("Prism 5", new(0, tall / 2, 0), new(0.2f, tall, 0.2f), stalk);
            for (var leaf = 0; leaf < 3; leaf++)
                cane.Solid("Leaf", new Vector3(leaf % 2 == 0 ? 0.4f : -0.4f, tall * (0.62f + 0.16f * leaf), 0),
                    new(0.4f, 0.1f, 1.2f), leaves, new(24, leaf % 2 == 0 ? 100 : -80, 0));
        }

        return piece;
    }

    /// <summary>
    /// Builds a cactus with a flower on top and two arms of unequal height, which springs up at the
    /// given time.
    /// </summary>
    public static SceneObject Cactus(double time, float height, Material skin, Material flower)
    {
        var piece = new SceneObject("Cactus");
        var cactus = piece.Part("Grow", default).Grows(time, 0.6f, Ease.OutElastic);
        var thick = height * 0.2f;
        cactus.Solid("Prism 8", new(0, height / 2, 0), new(thick, height, thick), skin);
        cactus.Solid("Petals 6", new(0, height + thick * 0.2f, 0), new Vector3(1, 0.7f, 1) * thick, flower);
        foreach (var side in new[] { -1, 1 })
        {
            var (low, tall) = (height * (side < 0 ? 0.38f : 0.54f), height * (side < 0 ? 0.42f : 0.3f));
            cactus.Solid("Prism 8", new(side * thick * 0.9f, low, 0), new(thick * 0.7f, thick * 1.4f, thick * 0.7f), skin, new(0, 0, 90));
            // The upright part starts at the underside of the horizontal one, `low - thick *
            // 0.35`, so the elbow is closed. The arms end at 0.73 and 0.77 of the height, below
            // the flower.
            cactus.Solid("Prism 8", new(side * thick * 1.5f, low + tall / 2 - thick * 0.35f, 0), new(thick * 0.7f, tall, thick * 0.7f), skin);
        }

        return piece;
    }

    /// <summary>Builds a tuft of grass that sways in the wind.</summary>
    public static SceneObject Grass(int number, float beat, float height, Material blades)
    {
        var piece = new SceneObject("Grass");
        var tuft = piece.Part("Tuft", default).Sways(Any(number, 6) * beat, beat * 2, -1, new(0, 0, 9));
        for (var i = 0; i < 5; i++)
            tuft.Part("Blade", new(0.24f * (i - 2), 0, 0.2f * (i % 2)), new(10 * (i % 3 - 1), 0, -13 * (i - 2)))
                .Solid("Cone 3", new(0, height * 0.45f, 0), new(0.2f, height * (0.7f + 0.3f * Any(number + i, 7)), 0.2f), blades);
        return piece;
    }
}

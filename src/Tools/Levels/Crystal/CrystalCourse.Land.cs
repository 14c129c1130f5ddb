/*
 * Draws the scenery from which the pages are built, and the whole sea picture of the second
 * phrase. The methods add flat shapes to the object they are given and leave it to the caller when
 * these are visible: PrickTheEars gives Sail an object that vanishes when the ears appear. Higher
 * layers cover lower ones, so the foot of a shape may reach below the edge of what lies before it.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The parts of the landscapes.
internal sealed partial class CrystalCourse
{
    /// <summary>
    /// The tips lie 1 from the middle, so the size given to AddStars is half the width: 0.3 makes a
    /// star 0.6 wide.
    /// </summary>
    private const string Star = "0,1 0.2,0.2 1,0 0.2,-0.2 0,-1 -0.2,-0.2 -1,0 -0.2,0.2";

    // Adds the sea with the boats, the moon and the lighthouse.
    private void Sail(SceneObject sea)
    {
        sea.Draw(0, paints.Moon, Oval(0.9f, 2.4f, 4.4f, 4.4f));
        var waves = Curve(new(-30, 0.6f, 0), new(-17, 0.9f, 0), new(-9, 0.4f, 0), new(-3, 0.8f, 0), new(3, 0.4f, 0), new(9, 0.9f, 0),
            new(17, 0.5f, 0), new(30, 0.8f, 0));
        // The waves run from left to right, and the two lower corners close the shape. Its layer
        // hides the bottoms of the boats and the lighthouse: the largest hull reaches down to 0.9
        // - 1 = -0.1, below the water line.
        sea.Draw(3, paints.Fur, Ink.Shape([new(-30, -20, 0), .. waves, new(30, -20, 0)]));
        sea.AddMarks(4, paints.Coat, (4.2f, -6.6f, 90), (-3.9f, -2.4f, 90), (9.6f, -3, 90), (-11, -1.6f, 90), (15, -5, 90));
        foreach (var (x, size) in new[] { (-3.1f, 1f), (3.5f, 0.74f), (-13, 0.5f) })
        {
            // The first two boats stand close to x = -3.6 and 3.6, where PrickTheEars puts the
            // ears, so change both places together.
            var boat = sea.Part("Boat", new(x, 0.9f, 0)).Sways(course.Phrase(2), 2.5f * course.Beat, 6, new(0, 0, 5)).Sized(size, default, -9);
            boat.Draw(1, paints.Shade, "-2.3,0.9 2.5,0.9 1.8,-1 -1.6,-1");
            boat.Draw(1, paints.Fur, Ink.Shape([new(0, 1.2f, 0), .. Curve(new(0, 8, 0), new(1.7f, 4.4f, 0), new(2.2f, 1.2f, 0))]));
            boat.Draw(1, paints.Pink, Ink.Shape([new(-0.3f, 1.2f, 0), .. Curve(new(-0.3f, 7, 0), new(-1.5f, 4, 0), new(-2, 1.2f, 0))]));
        }

        sea.Draw(1, paints.Fur, "11.4,0 14,0 13.5,6.2 11.9,6.2");
        sea.Draw(2, paints.Moon, Box(11.8f, 13.6f, 6.2f, 7.8f));
        sea.Draw(2, paints.Fur, "11.4,7.8 14,7.8 12.7,9.2");
        AddKitten(sea, 2, new(-1.9f, 1.5f), 0.9f, Sits);
    }

    // Adds a dark cloud that is 10 units wide.
    private void AddCloud(SceneObject cloud) =>
        cloud.DrawAll(4, paints.Fur, new[] { (-3.5f, -0.6f, 3.6f), (-1.3f, -1, 4), (1.3f, -1, 4), (3.6f, -0.5f, 3.4f), (-1.6f, 1.2f, 4), (1, 1.6f, 4.6f) }
            .Select(static puff => Oval(puff.Item1, puff.Item2, puff.Item3, puff.Item3)));

    // Adds a piece of land that reaches from the edge of the page below to the given points.
    private void AddLand(SceneObject part, int layer, params (float X, float Y)[] points) =>
        part.Draw(layer, paints.Shade, Ink.Shape([new(-30, -20, 0), new(-30, points[0].Y, 0),
            .. Curve([.. points.Select(static point => new Vector3(point.X, point.Y, 0))]), new(30, points[^1].Y, 0), new(30, -20, 0)]));

    private void AddFirs(SceneObject part, int layer, params ReadOnlySpan<(float X, float Y, float Size)> firs)
    {
        // The place is the foot of the tree, whose height is 2.4 times its size: size 0.5 gives
        // 1.2.
        foreach (var (x, y, size) in firs) part.DrawAt(layer, paints.Fur, "-0.7,0 0.7,0 0.3,0.8 0.55,0.8 0,2.4 -0.55,0.8 -0.3,0.8", new(x, y), size, 0);
    }

    private void AddStars(SceneObject part, int layer, params ReadOnlySpan<(float X, float Y, float Size)> stars)
    {
        foreach (var (x, y, size) in stars) part.DrawAt(layer, paints.Moon, Star, new(x, y), size, 0);
    }
}

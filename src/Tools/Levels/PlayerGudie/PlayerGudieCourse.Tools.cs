/*
 * Places the drawing tools beside the path. LayOutTools builds each tool with one of the methods
 * below and hands it to the local Lay, which reserves the ground and then puts the tool down at
 * paper height. The builders assemble their shapes around their own origin, so only Lay decides
 * about place and yaw.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Drawing tools on the paper, as large as houses.
internal sealed partial class PlayerGudieCourse
{
    private void LayOutTools()
    {
        Lay(Ruler(44, 6), new(-12.5f, 0, 13), -9, 4, 20);
        Lay(SetSquare(26), new(-46, 0, 52), -24, 13, 0);
        Lay(Rubber(), new(36, 0, 14), 24, 8, 0);
        Lay(Compasses(11), new(44, 0, 62), 0, 13, 0);
        Lay(SetSquare(20), new(40, 0, 118), 150, 11, 0);
        Lay(Compasses(9), new(-34, 0, 122), 0, 11, 0);

        // Lays a tool on the paper and reserves its ground.
        void Lay(SceneObject tool, Vector3 place, float yaw, float radius, float reach)
        {
            // Covers the tool with a row of circles along Z, one radius apart. A radius of 4 and a
            // reach of 20 give 11 circles, from -20 to 20; a reach of 0 gives one. The radius must
            // be above 0, or the loop would not end.
            for (var along = -reach; along <= reach; along += radius) course.TryTake(place + new Vector3(0, -PathHeight, along), radius, 0);
            course.Put(tool, course.On(0).Straight with { Place = place with { Y = -PathHeight }, Yaw = yaw });
        }
    }

    private SceneObject Ruler(float length, float width)
    {
        var ruler = new SceneObject("Ruler");
        ruler.Add<StaticObjectsContainer>();
        ruler.Solid("Cube", new(0, 0.25f, 0), new(width, 0.5f, length), paints.Sand);
        ruler.Solid("Cube", new(0.15f * width - width / 2, 0.52f, 0), new(0.05f * width, 0.06f, length), paints.Accent);
        // Marks lie 1 apart and leave out both ends: a length of 44 gives 43 marks, from Z = -21
        // to 21.
        for (var i = 0; i < length - 1; i++)
        {
            var mark = (i % 5 == 0 ? 0.43f : 0.22f) * width;
            ruler.Solid("Cube", new(width / 2 - mark / 2, 0.52f, i + 1 - length / 2), new(mark, 0.06f, i % 5 == 0 ? 0.24f : 0.14f), paints.Wood);
        }

        return ruler;
    }

    private SceneObject SetSquare(float size)
    {
        const float width = 0.13f;
        var square = new SceneObject("Set square");
        // Three bands surround a triangular hole. The factor 2.4 is close to 2 + √2 - 1, which
        // makes the slanting band about as wide as the straight ones. The offset of a third puts
        // the centroid at the origin.
        foreach (var outline in new[] { $"0,0 1,0 {1 - 2.4f * width},{width} {width},{width}", $"0,0 {width},{width} {width},{1 - 2.4f * width} 0,1",
            $"1,0 0,1 {width},{1 - 2.4f * width} {1 - 2.4f * width},{width}" })
            square.Solid(FormattableString.Invariant($"Plate {outline}"), new(-size / 3, 0.3f, -size / 3), new(size, 0.5f, size), paints.Water);
        return square;
    }

    private SceneObject Rubber()
    {
        var rubber = new SceneObject("Rubber");
        rubber.Solid("Cube", new(0, 1.6f, -3), new(6.4f, 3.2f, 8), paints.Roof);
        // This half is slightly larger and overlaps the other from Z = 0 to 1, so their faces do
        // not coincide.
        rubber.Solid("Cube", new(0, 1.6f, 3), new(6.6f, 3.4f, 6), paints.White);
        return rubber.Casts(9, 3, paints.Shade);
    }

    // Builds a pair of compasses that turns on its circle during the first eight bars.
    private SceneObject Compasses(float radius)
    {
        const float height = 15;
        var piece = new SceneObject("Compasses");
        foreach (var turn in new[] { 0, 180 })
            piece.Solid("Plate " + Arc(0.985f, 1.015f), new(0, 0.05f, 0), new(radius, 0.01f, radius), paints.White, new(0, turn, 0));
        var tool = piece.Part("Turns", default).Ticks(0.1, 3 * beat, 8, new(0, 90, 0), Ease.InOutSine);
        // The hinge is above the middle of the radius, so this angle brings one tip near the
        // centre, where the tool turns, and the other near the circle. A radius of 11 gives
        // atan(5.5 / 15), about 20 degrees.
        var lean = MathF.Atan2(radius / 2, height) * Maths.Degrees;
        foreach (var side in new[] { -1, 1 })
        {
            var leg = tool.Part("Leg", new(radius / 2, height, 0), new(0, 0, side * lean));
            leg.Solid("Prism 6", new(0, -0.42f * height, 0), new(0.9f, 0.84f * height, 0.9f), paints.Wall);
            leg.Solid("Cone 6", new(0, -0.94f * height, 0), new(0.9f, 0.2f * height, 0.9f), side < 0 ? paints.Wall : paints.Accent, new(180, 0, 0));
        }

        tool.Solid("Cylinder 16", new(radius / 2, height, 0), new(2.6f, 1.6f, 2.6f), paints.Sun, new(-90, 0, 0));
        tool.Solid("Prism 8", new(radius / 2, height + 2, 0), new(0.8f, 2.6f, 0.8f), paints.Wall);
        return piece;
    }
}

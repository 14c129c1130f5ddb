using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The parts of a dragon that is cut from paper. <see cref="PaperCut"/> explains the drawings.</summary>
internal static class PaperDragon
{
    // The edge of the head from the side.
    private const string Edge = """
        -9.6,0.6 -10.8,2 -10.6,3.7 -9,4.4 -7.6,3.6 -6.2,3.1 -4.4,3.5 -2.6,5; -3.4,6.6 -1.6,6.2 0.6,6.1 3,5.6; 5.4,6.8 5.6,5 5.8,4; 9.4,5.2 8,3 7.6,1.8;
        12,2.4 9.8,0 8.6,-1; 12.4,-1.8 9.6,-3 7.8,-3.6; 10.6,-5.6 7.6,-5.4 5.6,-5.4; 7,-8 4.4,-7 3,-6.2; 3,-8.8 1,-7.6 0.2,-6.4; -1,-8.8 -2.6,-7.4
        -3,-6.2; -5.2,-7.8 -5.8,-6 -6,-5 -7,-4.4; -7.6,-2.9 -6.2,-3.5 -4,-3.5 -1.4,-3 0.6,-1.9 1.4,-0.6 0.4,0 -1.6,-0.3 -3.6,-0.8 -5.6,-0.9 -7.6,-0.5
        """;

    /// <summary>The head from the side. It looks to the left and is 20 units long.</summary>
    public const string Head = $$"""
        p~ 1.5,4.5,2 4.5,7.6,1.7 8.5,9.2,1.3 12.6,9,0.1
        p~ 5,7.6,1.2 6.6,10,0.9 9,11.8,0.1
        h= {{Edge}}
        p {{Edge}}
        p -8.6,0.4; -8,-2; -7,0.2
        p -6.2,0; -5.5,-2; -4.6,0
        p -3.6,0; -3,-1.8; -2.1,0
        p -6.4,-3.8; -5.7,-1.8; -4.8,-3.8
        p -4.2,-3.8; -3.6,-2.3; -2.7,-3.6
        h -9.9,2.4 -9.2,3.4 -8,2.9; -8.6,2.3 -9.3,2
        h -3.4,2.4 -1.6,4.2 1,4.3 2.6,3.5; 1.6,1.9 -0.4,1.4 -2,1.7
        h~ -7.6,1.9,0.05 -5.8,1.2,0.34 -3.8,1.2,0.3 -1.6,0.7,0.05
        h~ -8,0.9,0.05 -6,0.3,0.3 -4,0.4,0.3 -1.4,0.2,0.05
        h~ 2.8,3,0.05 4.4,2.4,0.5 5.4,1,0.5 5.3,-0.6,0.05
        h~ 2.4,1.8,0.05 3.6,1.2,0.5 4.1,0,0.5 3.8,-1.4,0.05
        h~ 6,2.8,0.05 7.1,1.2,0.5 7.2,-0.6,0.5 6.4,-2.2,0.05
        h~ 4.8,-2,0.05 4.6,-3.4,0.5 3.2,-4.4,0.5 1.4,-4.4,0.05
        h~ 6.6,-3,0.05 5.8,-4.4,0.45 4.4,-5.3,0.4 3,-5.4,0.05
        h~ 0.4,-3.4,0.05 -1.4,-4.6,0.4 -3.4,-4.9,0.4 -5.2,-4.4,0.05
        h~ -0.6,-5.4,0.05 -2,-5.8,0.3 -3.6,-5.8,0.05
        h~ 1.8,5.2,0.05 3.4,7,0.4 5.6,8.1,0.3 8,8.7,0.05
        p -0.9,1.7 -1.5,2.8 -0.7,4 0.5,4.1 1.2,3 0.5,1.8
        """;

    /// <summary>The wide open eye of a head from the side.</summary>
    public const string ShockedEye = """
        po -0.4,3.4,3.2
        wo -0.4,3.4,2.5
        ko -1.2,3.2,0.9
        """;

    /// <summary>The happily closed eye of a head from the side.</summary>
    public const string ClosedEye = """
        po -0.4,3,2.8 2,2.4,2 -2.6,2.2,1.6
        h~ -3.2,4,0.3 -2,2.7,0.9 -0.3,2.2,1 1.4,2.7,0.9 2.6,4,0.3
        h~ -2.2,2.7,0.6 -3.2,1.3,0.1
        h~ -0.3,2.2,0.6 -0.4,0.4,0.1
        h~ 1.5,2.7,0.6 2.4,1.2,0.1
        """;

    /// <summary>The right upper teeth of <see cref="HalfFace"/>.</summary>
    public const string HalfFangs = "p 1,-3; 1.5,-4.4; 2,-3 p 2.8,-2.6; 3.7,-6; 4.6,-2.8";

    /// <summary>The right half of the head from the front, which is 23 units high.</summary>
    public const string HalfFace = $$"""
        p~ 1.8,5,2.2 2.8,9,1.9 5.4,12.6,1.6 5.2,17,0.05
        p~ 2.6,8.4,1.4 6,9.6,1.3 8.2,13,0.05
        p~ 4,11,1.3 2,13,1.1 1.8,16,0.05
        p -0.02,7.6; 1.2,8.2 2.6,7 3.4,6.2; 6.4,8 6.6,5.6 6.2,4.4; 10,5.4 8.8,2.8 7.8,1.8; 11.4,1.4 9.6,-0.8 8.4,-1.6; 11.2,-3 9,-4.4 7.4,-4.8; 8.8,-7.4
            6.4,-7.6 5,-7.4; 5.2,-10.2 3.4,-9.6 2.4,-9; 1.6,-11.6 0.6,-11; -0.02,-12; -0.02,0
        h 1.4,1.6 1.2,3.2 3,4.4 5.2,4.6; 6.4,3.2 5.8,1.2 4.2,0.4 2.4,0.6
        h~ 0.9,4.6,0.05 2,5.7,0.5 4,5.9,0.4 5.4,5.6,0.05
        h~ 1.2,-0.4,0.05 2.2,0,0.4 2.9,-0.9,0.5 2.2,-1.8,0.4 1.4,-1.4,0.05
        h -0.02,-3.4; 2.4,-3 4.8,-3.2 6.4,-2.2; 6.4,-4.6 4.8,-7 2.4,-8; -0.02,-8.2
        h~ 6.8,2.6,0.05 7.4,1,0.4 7,-0.8,0.05
        h~ 7.2,-1.4,0.05 7.8,-3,0.4 6.9,-4.6,0.05
        wo 3.8,2.6,1.7
        {{HalfFangs}}
        p 1,-8.5; 1.5,-7; 2,-8.3
        p 2.5,-8.3; 3.2,-6.2; 4,-7.1
        ko 3.3,2.4,0.95
        wo 3,2.8,0.3
        """;

    /// <summary>A foot that reaches down, and its leg.</summary>
    public const string Foot = """
        p~ 0.2,2.6,3.6 1.2,6,3.2 0.8,9.4,4 2.4,14,5 3,20,5
        p~ 1.6,4,1.4 3.6,5.4,1.2 5.8,8,0.05
        p~ 1.8,6.8,1.6 4.2,8.4,1.3 6.4,11.4,0.05
        p~ 2,10,1.8 5,11.6,1.4 7.2,15,0.05
        p~ -0.4,3.6,1.8 -2.8,3.8,2 -4.8,2,1.6
        p~ 0,3,1.8 -1.6,0.8,2 -2.2,-1.4,1.6
        p~ 0.6,3,1.8 2,0.8,2 2.4,-1.4,1.6
        p~ 0.8,3.6,1.8 3.6,3.4,2 5.2,1.6,1.6
        p~ -4.3,2.6,1.9 -5.9,0.8,1.3 -6.3,-1,0.8 -5.4,-2.8,0.05
        p~ -2.1,-0.8,1.9 -2.7,-2.8,1.3 -2.4,-4.6,0.8 -0.9,-5.8,0.05
        p~ 2.3,-0.8,1.9 2.5,-2.8,1.3 3.2,-4.4,0.8 4.8,-5.4,0.05
        p~ 4.8,2.2,1.9 6.1,0.4,1.3 7.2,-1,0.8 8.8,-1.6,0.05
        h~ -5.7,2.7,0.05 -5.1,1.7,0.36 -3.9,1.3,0.05
        h~ -3.2,-0.6,0.05 -2.2,-1.1,0.36 -1.2,-0.6,0.05
        h~ 1.4,-0.6,0.05 2.4,-1.1,0.36 3.4,-0.6,0.05
        h~ 4.3,1,0.05 5.3,1.4,0.36 6,2.6,0.05
        h~ -3.2,4,0.05 -2.7,3.4,0.3 -2.7,2.8,0.05
        h~ -1.8,1.6,0.05 -1.2,1,0.3 -0.6,1,0.05
        h~ 1,1,0.05 1.7,1,0.3 2.2,1.6,0.05
        h~ 2.8,2.7,0.05 3,3.3,0.3 3.6,3.8,0.05
        h~ -0.6,4.6,0.05 0.6,3.8,0.5 1.8,4.6,0.05
        h~ -0.2,6.4,0.05 1,5.6,0.5 2.2,6.4,0.05
        h~ -0.4,8.4,0.05 0.9,7.4,0.5 2.2,8.4,0.05
        h~ -0.6,10.6,0.05 0.9,9.6,0.5 2.5,10.6,0.05
        h~ 0,12.8,0.05 1.5,11.8,0.5 3.2,12.8,0.05
        """;

    /// <summary>The flames at the end of the tail. They begin at the origin and point up.</summary>
    public const string Flames = """
        p~ 0,-0.6,2 0.2,3,2.6 -0.6,7,1.8 1.4,11,0.05
        p~ 0,-0.4,1.6 -2.4,2.2,2.2 -3.4,5.4,1.4 -2,8.6,0.05
        p~ 0,-0.4,1.6 2.6,2,2.2 3.6,5,1.4 6,7,0.05
        p~ 0,-0.4,1.4 -3.2,0.2,1.7 -5.6,2,1.1 -6.2,4.8,0.05
        p~ 0,-0.4,1.4 3.4,0,1.7 5.8,1.2,1.1 8.4,0.8,0.05
        h~ 0,1,0.05 0.2,3.6,0.5 -0.4,7,0.05
        h~ -0.9,0.8,0.05 -2.4,2.8,0.4 -3.1,5.4,0.05
        h~ 1,0.8,0.05 2.6,2.4,0.4 3.8,4.8,0.05
        """;

    // The holes in the body: the scales, and the ribs of the belly.
    private static readonly string Scale = Ink.Stroke(Ink.Round(new(0.3f, -0.5f, 0.03f), new(-0.16f, -0.36f, 0.16f), new(-0.34f, 0, 0.24f),
        new(-0.16f, 0.36f, 0.16f), new(0.3f, 0.5f, 0.03f)));
    private static readonly string Rib = Ink.Stroke(new(0, 0.5f, 0.03f), new(-0.14f, 0.1f, 0.22f), new(-0.4f, -0.5f, 0.12f));

    /// <summary>
    /// Adds a body whose middle line is `spine`, from the tail to the neck. The z value of a point is the width there. The back is on the left.
    /// </summary>
    /// <param name="fin">The distance from the middle line to the tips of the fins, as a part of the width.</param>
    public static void AddBody(this SceneObject part, CutColors colors, int layer, Vector3[] spine, float fin = 0.78f)
    {
        var places = Space(spine);
        var (back, belly) = (new List<Vector3>(), new List<Vector3>());
        foreach (var (i, (place, along, width)) in places.Index())
        {
            var aside = new Vector2(-along.Y, along.X) * width;
            // Every third point of the back is the tip of a fin, which leans towards the tail.
            Add(back, place + (i % 3 == 0 ? fin * aside - 0.2f * along * width : 0.5f * aside));
            Add(belly, place - 0.5f * aside);
            var angle = MathF.Atan2(along.Y, along.X) * Maths.Degrees;
            Put(Rib, place - 0.37f * aside, 0.2f);
            foreach (var side in i % 2 == 0 ? [0.27f, -0.07f] : new[] { 0.1f }) Put(Scale, place + side * aside, 0.3f);

            void Put(string hole, Vector2 at, float size) => part.DrawAt(layer + 1, colors.Hole, hole, at, size * width, angle);
        }

        belly.Reverse();
        part.Draw(layer, colors.Paper, Ink.Shape([.. back, .. belly]));

        static void Add(List<Vector3> edge, Vector2 corner) => edge.Add(new(corner, 0));
    }

    /// <summary>Returns points of a spine, with their directions and widths. The distance between two points is a fixed part of the width.</summary>
    public static List<(Vector2 Place, Vector2 Along, float Width)> Space(Vector3[] spine)
    {
        const float part = 0.2f;
        var places = new List<(Vector2, Vector2, float)>();
        var next = 0f;
        for (var i = 1; i < spine.Length; i++)
        {
            var (from, to) = (spine[i - 1], spine[i]);
            var way = new Vector2(to.X - from.X, to.Y - from.Y);
            var length = way.Length();
            for (; next < length; next += part * float.Lerp(from.Z, to.Z, next / length))
            {
                var here = Vector3.Lerp(from, to, next / length);
                places.Add((new(here.X, here.Y), way / length, here.Z));
            }

            next -= length;
        }

        return places;
    }
}

using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>The parts of a lion for a lion dance, cut from paper. <see cref="PaperCut"/> explains the drawings.</summary>
internal static class PaperLion
{
    /// <summary>The mane and the mouth of a head from the side. <see cref="Face"/> lies above them.</summary>
    public const string Mouth = """
        po 1.6,8.4,2.5 5.4,7.4,2.7 8.2,4.6,2.7 9.2,1,2.7 8.6,-2.8,2.7 6.4,-5.8,2.6 3,-7.6,2.3
        ho 5.4,7.4,1.7 8.2,4.6,1.7 9.2,1,1.7 8.6,-2.8,1.7 6.4,-5.8,1.7
        po 5.2,7.2,0.9 8,4.5,0.9 9,1,0.9 8.4,-2.7,0.9 6.2,-5.6,0.9
        k -8.2,0 -1,0.6 3,-2 0,-5.4 -7.6,-5
        h -6.6,-4.6; -5,-2.8 -2,-2.6 0.4,-3.6; 0.4,-5.4; -6.6,-5.4
        """;

    /// <summary>The face of a head from the side. It looks to the left and is 21 units long.</summary>
    public const string Face = """
        p~ -0.4,8,2.2 -0.8,10.4,1.7 -2.6,12.8,0.1
        p -9.4,0.2 -10.6,1.8 -9.8,3.6 -7.6,3.8; -6.8,6 -4.6,8 -1,8.9 2.8,7.8 5.6,5 6.6,1 6.2,-3 4,-6 1,-7.6 -3,-7.8 -6.8,-7 -8.2,-5.4 -7.4,-3.8;
            -4,-4.7 -0.8,-4.3 1.2,-2.9 1,-1.4 -1.6,-0.8 -5,-0.6
        w -7.6,-0.2; -7.2,-2; -6,-1.8; -5.8,-0.4
        w -5.4,-0.4; -5.1,-2; -3.9,-1.9; -3.6,-0.5
        w -3.2,-0.5; -2.9,-2; -1.8,-1.9; -1.4,-0.6
        wo -2.8,3.6,2.7 -9.4,4.5,1.3 -7,-7.6,1.2 -4.6,-8.6,1.3 -2,-8.8,1.3 0.6,-8.4,1.2
        ko -3.6,3.4,1.4
        wo -4.1,4,0.45
        w~ -6.6,5.4,0.3 -5,7.2,1.3 -2,7.9,1.5 1,6.6,0.3
        ho 3.4,-1.4,2
        po 3.2,-1.5,1.1
        h~ -9.4,2,0.1 -8.6,2.6,0.5 -7.6,2,0.1
        h~ -7.2,0.9,0.05 -4.4,0.2,0.5 -0.6,0.2,0.5 1.4,1,0.05
        h~ 1.4,4.4,0.05 3,3.6,0.7 4.6,1.8,0.05
        h~ 2,6.2,0.05 3.8,5,0.6 5.2,3.2,0.05
        h~ -6.4,-5.6,0.05 -3,-6.2,0.6 0.6,-5.8,0.6 2.6,-4.4,0.05
        """;

    /// <summary>The right half of the head from the front, which is 23 units high.</summary>
    public const string HalfFace = """
        po 2.4,8.4,2.7 6.2,6.9,2.8 8.6,3.6,2.8 9.3,-0.4,2.8 8.2,-4.4,2.8 5.4,-7.4,2.6
        ho 2.6,8.8,1.7 6.4,7.1,1.8 8.8,3.7,1.8 9.5,-0.4,1.8 8.4,-4.5,1.8 5.6,-7.6,1.7
        po 2.6,8.7,0.9 6.3,7,0.9 8.7,3.6,0.9 9.4,-0.4,0.9 8.3,-4.4,0.9 5.5,-7.5,0.9
        p~ 0,8,2.4 0,10.4,1.9 0,13,0.1
        p -0.02,8.6; 3,8.4 6,6.6 7.6,3.4 7.8,-0.8 6.8,-4.6 4,-7.6; -0.02,-8.6; -0.02,0
        k -0.02,-2.8; 2.6,-2.8 5.4,-1.8; 5.8,-3.4 4.6,-6 2.2,-7; -0.02,-7.2; -0.02,-5
        h -0.02,-5; 1.6,-5 2.6,-5.8 2.2,-7; -0.02,-7.2; -0.02,-6
        w 0.1,-2.7; 1.5,-2.7; 1.4,-4.1; 0.2,-4.1
        w 1.8,-2.7; 3.1,-2.5; 3,-3.9; 1.9,-4.1
        w 3.4,-2.5; 4.6,-2.1; 4.4,-3.4; 3.5,-3.8
        wo 3.6,3,2.5 1.1,-9,1.2 3.4,-8.4,1.2 5.4,-7,1.1
        ko 3,2.6,1.3
        wo 2.5,3.2,0.42
        w~ 0.7,4.8,0.3 2.2,6.6,1.3 4.6,6.8,1.4 7,4.8,0.3
        h -0.02,1.2; 1.4,1.2 2.6,0.2 2.5,-1 1.4,-1.5; -0.02,-1.3; -0.02,0
        ho 5.8,-1,1.2
        po 5.8,-1,0.6
        """;

    /// <summary>The happily closed eye of a head from the side.</summary>
    public const string ClosedEye = """
        po -2.8,3.6,3
        k~ -5.2,4.8,0.3 -4.3,3.5,0.9 -2.8,3,1.1 -1.3,3.5,0.9 -0.4,4.8,0.3
        k~ -4.5,3.5,0.7 -5.4,2.2,0.1
        k~ -2.8,3,0.7 -2.8,1.3,0.1
        k~ -1.1,3.5,0.7 -0.2,2.2,0.1
        """;

    /// <summary>The leg of a dancer below the cloth. The foot stands on the origin and points to the left.</summary>
    public const string Leg = """
        p~ 0.6,14,6 0.6,9,5.4 0.4,5,4.4 0.3,2.4,3.6
        h~ -2.2,10.4,0.1 0.6,9.6,1 3.4,10.4,0.1
        h~ -2,7.4,0.1 0.6,6.6,1 3.1,7.4,0.1
        h -4.6,0; -4.6,1.4 -3,2.4 -1,2.6; 2.2,2.6; 2.4,0
        wo -1.6,3,1 0.3,2.8,1.1 2.2,3,1
        """;

    // A stripe of the cloth, and the cut in a curl. The width of the body is 1, and the tail is on the left.
    private static readonly Vector3[] Band = Ink.Round(new(-0.2f, -0.27f, 0.03f), new(0.02f, -0.14f, 0.2f), new(0.08f, 0, 0.25f),
        new(0.02f, 0.14f, 0.2f), new(-0.2f, 0.27f, 0.03f));
    private static readonly Vector3[] Lock = Ink.Round(new(0.13f, -0.06f, 0.02f), new(0.1f, 0.08f, 0.06f), new(-0.03f, 0.12f, 0.07f),
        new(-0.11f, 0.02f, 0.06f), new(-0.04f, -0.06f, 0.06f), new(0.03f, 0, 0.05f));

    /// <summary>Adds a body with curls at both edges. `spine` is as in <see cref="PaperDragon.AddBody"/>.</summary>
    public static void AddCloth(this SceneObject part, CutColors colors, int layer, Vector3[] spine, bool isStriped = true)
    {
        var (left, right, curls, cuts) = (new List<Vector3>(), new List<Vector3>(), new List<string>(), new List<string>());
        foreach (var (i, (place, along, width)) in PaperDragon.Space(spine).Index())
        {
            var aside = new Vector2(-along.Y, along.X);
            left.Add(At(0, 0.42f));
            right.Add(At(0, -0.42f));
            if (isStriped && i % 4 == 2) cuts.Add(Ink.Stroke([.. Band.Select(point => At(point.X, point.Y) with { Z = width * point.Z })]));
            if (i % 2 == 1) continue;
            foreach (var side in Pages.Sides)
            {
                var middle = At(0, 0.41f * side);
                curls.Add(Ink.Shape(Outlines.Circle(new(middle.X, middle.Y), 0.215f * width)));
                cuts.Add(Ink.Stroke([.. Lock.Select(point => At(point.X, side * (0.41f + point.Y)) with { Z = width * point.Z })]));
            }

            Vector3 At(float on, float across) => new(place + width * (on * along + across * aside), 0);
        }

        right.Reverse();
        part.DrawAll(layer, colors.Paper, [Ink.Shape([.. left, .. right]), .. curls]);
        part.DrawAll(layer + 1, colors.Hole, cuts);
    }
}

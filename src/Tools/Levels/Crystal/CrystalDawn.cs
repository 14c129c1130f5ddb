using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// The mouth of the cave, behind which the sun rises. Sunlight spreads over the floor, and the great cat in the mouth throws a long shadow towards
/// the camera.
/// </summary>
internal static class CrystalDawn
{
    // The height of the floor below the camera.
    private const float Floor = -23.2f;

    // Half the width of a side of the octagon around the camera.
    private const float Half = 0.4142f * Distance;

    // The outline of the cat's shadow, from its paws towards the camera.
    private static readonly string Shadow = Ink.Shape(Ink.Mirror(new(0, 0, 0), new(8, 1, 0), new(8.6f, 8, 0), new(5.4f, 16, 0), new(8.4f, 20, 0), new(10.4f, 25, 0),
        new(10, 32, 0), new(9.2f, 41, 0), new(5.6f, 35.5f, 0), new(0, 34.5f, 0)));

    /// <summary>Adds the mouth, which comes down at daybreak and widens when the line runs out of the cave.</summary>
    public static void Open(SceneObject hall, CourseBuilder course, CrystalPaints paints, float foot)
    {
        var (comes, outside) = (course.Bar(30) - 0.4, course.Phrase(7));
        for (var side = -2; side <= 2; side++)
        {
            // The mouth becomes wider until it is outside the screen, and the walls beside it pass by.
            var wall = hall.Part("Side", default, new(0, 45 * side, 0));
            if (side != 0) wall = wall.Part("Passes", default).Ticks(outside - 0.4, 0.8f, 1, new(0, 80 * Math.Sign(side), 0), Ease.InQuad);
            var rock = (side == 0 ? wall.Part("Mouth", At(0, foot)).Bursts(outside - 0.7, 4, 1.1f) : wall.Part("Wall", At(0, foot)))
                .Part("Rock", default).Comes(comes + 0.2 * Math.Abs(side), new(0, 50, 0), 1.2f, Ease.OutCubic);
            var (width, height) = side == 0 ? (25, 19.5f) : (24, 14);
            AddArch(rock, width, height, 3 * side, 0, paints.Walls[3], paints.Edge);
            if (side == 0) AddArch(rock, width - 3.4f, height - 2.4f, 1, 2, paints.Walls[1], paints.Edge);
            else rock.Board(FormattableString.Invariant($"{-Half:0.##},-4 {-Half:0.##},60 {Half:0.##},60 {Half:0.##},-4"), new(0, 0, 2), 1, 1, 0.1f, paints.Walls[2]);
            // The threshold hides where the floor ends.
            rock.Board("-34.8,-4 -34.8,1 -26,2.4 -19,1.2 -11,2 -3,1.1 6,1.9 13,1 20,2.2 28,1.3 34.8,1 34.8,-4", new(0, 0, -0.6f), 1, 1, 0.1f, paints.Walls[3]);
        }

        var light = hall.Part("Light", new(0, Floor, 0)).Leaves(outside - 0.5, new(0, -3, 0), 0.5f);
        light.Part("Falls", new(0, 0, 80), new(0, 180, 0)).Flows(comes + 0.6, 2, ease: Ease.OutCubic)
            .Solid("Sheet -21,0 -40,40 -50,62 -48,74 -38,88 -20,98 0,101 20,98 38,88 48,74 50,62 40,40 21,0", default, Vector3.One, paints.Beam);
        light.Part("Cat", new(0, 0.1f, 62), new(0, 180, 0)).Flows(comes + 1.6, 4, ease: Ease.OutSine).Solid("Sheet " + Shadow, default, Vector3.One, paints.Dusk);
    }

    private static void AddArch(SceneObject rock, float width, float height, int number, float behind, Material paint, Material edge)
    {
        rock.Board(Arch(width, height, number), new(0, 0, behind), 1, 1, 0.1f, paint);
        rock.Board(Arch(width - 0.4f, height - 0.4f, number), new(0, 0, behind + 0.6f), 1, 1, 0.1f, edge);
    }

    // The outline of a wall with an arch in it, from whose edge stalactites hang.
    private static string Arch(float width, float height, int number)
    {
        const int steps = 36;
        var corners = new List<Vector3> { new(-Half, 60, 0), new(-Half, -4, 0), new(-width - 2, -4, 0) };
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (1 - (float)i / steps));
            var hangs = i % 2 == 1 && Any(i, 32 + number) > 0.55f ? 1.4f + 5 * Any(i, 31 + number) : 0;
            corners.Add(new(width * cos, height * MathF.Pow(Math.Max(sin, 0), 0.7f) - hangs * sin, 0));
        }

        return Ink.Shape([.. corners, new(width + 2, -4, 0), new(Half, -4, 0), new(Half, 60, 0)]);
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The mouth of the cave at sunrise, with sunlight on the floor and the shadow of the great cat.</summary>
internal static class CrystalDawn
{
    /// <summary>The height of the floor in the mouth of the cave, relative to the camera, in world units.</summary>
    public const float Floor = -23.2f;

    // The outline of the shadow of the great cat's neck and back.
    private static readonly string Shade = Ink.Shape(Ink.Round(new(10, 0, 0), new(8.4f, 9, 0), new(6.4f, 20, 0), new(-6.4f, 20, 0), new(-8.6f, 10, 0),
        new(-15, 13, 0), new(-25, 12, 0), new(-32, 6, 0), new(-34, 0, 0)));

    // Half the width of a wall, which is one side of an octagon around the camera.
    private const float Half = 0.4142f * Distance;

    /// <summary>Adds the mouth of the cave, which widens as the line leaves the cave.</summary>
    public static void Open(SceneObject hall, CourseBuilder course, CrystalPaints paints, float foot)
    {
        var (comes, outside) = (CrystalCourse.Dawn(course) - 0.4, course.Phrase(10));
        for (var side = -2; side <= 2; side++)
        {
            var wall = hall.Part("Side", default, new(0, 45 * side, 0));
            if (side != 0) wall = wall.Part("Passes", default).Ticks(outside - 0.75, 0.8f, 1, new(0, 80 * Math.Sign(side), 0), Ease.InQuad);
            var rock = (side == 0 ? wall.Part("Mouth", At(0, foot)).Bursts(outside - 0.7, 4, 1.1f) : wall.Part("Wall", At(0, foot)))
                .Part("Rock", default).Comes(comes + 0.2 * Math.Abs(side), new(0, 50, 0), 1.2f, Ease.OutCubic);
            var (width, height) = side == 0 ? (31, 25f) : (24, 14);
            AddArch(rock, width, height, 3 * side, 0, paints.Walls[3], paints.Edge, comes + 1.9);
            if (side == 0) AddArch(rock, width - 3.4f, height - 2.4f, 1, 2, paints.Walls[1], paints.Edge, comes + 1.9);
            else rock.Face(FormattableString.Invariant($"{-Half:0.##},-4 {-Half:0.##},60 {Half:0.##},60 {Half:0.##},-4"), new(0, 0, 2), 1, 1, paints.Walls[2]);
            // A threshold of rock hides the end of the floor.
            var threshold = side == 0 ? wall.Part("Threshold", At(0, foot)).Leaves(outside, default, 0.02f)
                .Part("Rock", default).Comes(comes, new(0, 50, 0), 1.2f, Ease.OutCubic) : rock;
            threshold.Face("-34.8,-4 -34.8,1 -26,2.4 -19,1.2 -11,2 -3,1.1 6,1.9 13,1 20,2.2 28,1.3 34.8,1 34.8,-4", new(0, 0, -0.6f), 1, 1, paints.Walls[3]);
        }

        var light = hall.Part("Light", new(0, Floor, 0)).Leaves(outside, default, 0.02f);
        light.Part("Falls", new(0, 0, 80), new(0, 180, 0)).Flows(comes + 0.6, 2, ease: Ease.OutCubic)
            .Solid("Sheet -21,0 -40,40 -50,62 -48,74 -38,88 -20,98 0,101 20,98 38,88 48,74 50,62 40,40 21,0", default, Vector3.One, paints.Beam);
        // Rays of sunlight lie on the floor, with the cat's shadow in the middle.
        var rays = light.Part("Rays", new(0, 0.1f, 80), new(0, 180, 0)).Sways(comes, 2 * course.Beat, -1, new(0, 0.7f, 0))
            .Part("Spread", default).Flows(comes + 0.2, 2.4f, ease: Ease.OutSine);
        rays.Solid("Sheet " + Shade, new(0, 0.04f, 0), Vector3.One, paints.Dusk);
        rays.Solid("Sheet " + CrystalCat.Head, new(0, 0.04f, 27), new(9.5f, 1, 11), paints.Dusk);
        for (var i = 0; i < 6; i++)
            foreach (var side in new[] { -1, 1 })
                rays.Solid(Ray(side, 2 + 7.5f * i, 5.6f + 7.5f * i), new(0, 0.02f, 0), Vector3.One, paints.Ray);
    }

    // Returns the shape of a ray between two angles in degrees.
    private static string Ray(int side, float from, float to)
    {
        const float near = 8, length = 110;
        var (inner, outer) = (MathF.Tan(from * Maths.Radians), MathF.Tan(to * Maths.Radians));
        return FormattableString.Invariant(
            $"Sheet {side * near * inner:0.##},{near} {side * length * inner:0.##},{length} {side * length * outer:0.##},{length} {side * near * outer:0.##},{near}");
    }

    // Adds an arch of rock, whose bright edge comes out from behind the rock at `lit`.
    private static void AddArch(SceneObject rock, float width, float height, int number, float behind, Material paint, Material edge, double lit)
    {
        rock.Face(Arch(width, height, number), new(0, 0, behind), 1, 1, paint);
        rock.Part("Edge", new(0, 0, behind + 0.6f)).Comes(lit, new(0, 1, 0), 0.5f, Ease.OutSine)
            .Face(Arch(width - 0.4f, height - 0.4f, number), default, 1, 1, edge);
    }

    // Returns the outline of a wall with an arch in it, from which stalactites hang.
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

    /// <summary>Adds the colours into which a crystal splits the sunlight.</summary>
    public static SceneObject Split(this SceneObject crystal, double time, float size, float beat, CrystalPaints paints)
    {
        const float angle = 9;
        var fan = crystal.Part("Colours", new(0, 0.7f, 0), new(0, 180, 0)).Sways(0, 2 * beat, -1, new(0, 5, 0))
            .Part("Falls", default).Flows(time, 1.2f, ease: Ease.OutCubic);
        foreach (var (i, paint) in paints.Spectrum.Index())
            fan.Solid("Sheet -0.03,0 -0.085,1 0.085,1 0.03,0", new(0, 0.01f * i, 0), new Vector3(1, 0.01f, 1) * 2.4f * size, paint,
                new(0, angle * (i - (paints.Spectrum.Count - 1) / 2f), 0));
        return crystal;
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Light from outside lies on the ground, and in it the shadow of whoever sits before the way out. The shadow dances too.</summary>
internal static class CrystalDawn
{
    private const float Size = 9;

    // From the tip of an ear to the shoulder.
    private static readonly string Outline = Ink.Shape(Ink.Mirror(new(0, -0.84f, 0), new(0.4f, -0.92f, 0), new(0.86f, -1.74f, 0), new(1.1f, -0.74f, 0),
        new(1.22f, -0.1f, 0), new(1, 0.46f, 0), new(0.84f, 0.8f, 0), new(1.3f, 1.3f, 0), new(1.6f, 2.4f, 0)));

    public static void Fall(CourseBuilder course, CrystalPaints paints, double from, double to)
    {
        var (start, length) = (course.On(from).Straight.Up(0.02f - course.Depth), CourseWay.Ahead(to - from));
        start = start with { Place = start.Place with { X = course.Beats(from, to).Average(time => course.Way.At(time).X) } };
        var light = new SceneObject("Daylight");
        // Broader the farther it falls.
        light.Sheet("-0.8,0.1 -0.5,0 -0.2,-0.05 0.2,-0.05 0.5,0 0.8,0.1 0.24,1 -0.24,1", default, length, 0.01f, paints.Sunny);
        var beats = (int)((to - from) / course.Beat) + 8;
        light.Part("Shadow", new(0, 0.02f, 2.4f * Size)).Sways(from - 4 * course.Beat, 2 * course.Beat, beats / 2, new(0, 4, 0))
            .Sheet(Outline, default, Size, 0.01f, paints.Dark);
        course.Put(light, start);
    }
}

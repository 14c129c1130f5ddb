using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Shapes on the ground, which make the speed visible.
public sealed partial class CourseBuilder
{
    // The vertical distance between flat shapes that overlap, in world units. Without it they would flicker.
    private const float Layer = 0.006f;

    /// <summary>
    /// Draws large flat shapes on the ground at regular beats, except near slopes, alternately on the left and on the right. They lie below the path
    /// and may extend under it.
    /// </summary>
    /// <param name="outline">One of <see cref="Motifs"/>, or the corners as "x,y x,y ..." from -1 to 1.</param>
    /// <param name="size">Half the width of a shape in world units. The size varies slightly.</param>
    /// <param name="every">The number of beats between two shapes.</param>
    /// <param name="away">The maximum distance from the edge of the path to the middle of a shape.</param>
    /// <param name="turn">The maximum rotation of a shape to either side, in degrees.</param>
    /// <param name="height">The height above the ground. Raise it where other flat shapes lie.</param>
    public void Pattern(string outline, Material paint, double from, double to, float size, double every = 1, float away = 12, float turn = 14, float height = 0.02f)
    {
        foreach (var (i, time) in Beats(from, to, every).Index())
        {
            if (Slopes.Any(slope => time > slope.From - 1 && time < slope.To + 1)) continue;
            var shape = new SceneObject("Pattern");
            var scale = size * (0.8f + 0.4f * Any(i, 301));
            shape.Solid("Plate " + outline, default, new(i % 4 < 2 ? scale : -scale, 0.004f, scale), paint);
            Put(shape, OnGround(time, i % 2 == 0, away * Any(i, 302)).Up(height + Layer * (i % 4)).Turned(turn * (2 * Any(i, 303) - 1)));
        }
    }
}

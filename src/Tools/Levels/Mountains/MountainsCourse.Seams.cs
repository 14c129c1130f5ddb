using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The stitches along both edges of the path.
internal sealed partial class MountainsCourse
{
    private void HemThePath()
    {
        const float inside = 0.3f, step = 1.5f, thick = 0.07f;
        var (way, corners) = (course.Way, course.Way.Corners);
        var hem = new SceneObject("Hem", course.Root);
        hem.Add<StaticObjectsContainer>();
        for (var leg = 1; leg < corners.Count - 1; leg++)
        {
            var (from, to) = (corners[leg], corners[leg + 1]);
            if (from < stands && to > slides || from < lands && to > skates) continue;
            var floor = course.FloorAt(from + 0.01);
            // Where the line falls onto a lower floor, there is no hem.
            if (floor.Height != course.FloorAt(to - 0.01).Height) continue;
            var half = floor.Width / 2 - inside;
            foreach (var side in new[] { -half, half })
                hem.Part("Edge", way.At(from) with { Y = floor.Height + 0.02f })
                    .Sew(Sewing.Running(step, Corner(leg, side) - way.At(from), Corner(leg + 1, side) - way.At(from)), thick, paints.Yarn);
        }

        // Returns where the edges of two legs meet. `aside` is the distance of the edge from the middle of the path.
        Vector3 Corner(int leg, float aside) => way.At(corners[leg]) + aside * (Right(leg - 1) + Right(leg));

        Vector3 Right(int leg) => Vector3.Cross(Vector3.UnitY, way.Heading(leg));
    }
}

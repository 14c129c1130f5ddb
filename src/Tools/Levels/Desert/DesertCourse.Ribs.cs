using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The bones of animals that were larger than the stone kings.
internal sealed partial class DesertCourse
{
    // The ribs of a huge animal arch over the path like a nave, and the sun shines through them.
    private void RunThroughTheRibs()
    {
        const string rib = "0.5,0 0.54,0.2 0.51,0.36 0.43,0.51 0.24,0.63 0.38,0.47 0.45,0.34 0.475,0.2 0.43,0";
        const string arch = "0.5,0 0.54,0.2 0.51,0.36 0.42,0.51 0.24,0.61 0,0.65 0,0.6 0.22,0.56 0.37,0.46 0.45,0.34 0.475,0.2 0.43,0";
        double[] times = [.. course.Beats(ribs.From, ribs.To, every: 2.8)];
        foreach (var (i, time) in times.Index())
        {
            var isLast = i == times.Length - 1;
            var size = isLast ? 31 : 24 + 3 * MathF.Sin(MathF.PI * i / times.Length);
            float[] way = [.. Enumerable.Range(-9, 19).Select(near => course.On(time + 0.1 * near).Place.X)];
            var place = course.On(time).Up(-course.Depth).Place with { X = (way.Min() + way.Max()) / 2 };
            var bones = course.Root.Part("Ribs", place);
            foreach (var side in new[] { -1, 1 })
            {
                course.TryTake(place + new Vector3(0.47f * size * side, 0, 0), 1.6f, 0, time);
                bones.Board(isLast ? arch : rib, default, side * size, size, 1.6f, paints.Pale);
            }
        }
    }

    // Builds the ribs of a very large animal.
    private SceneObject Bones()
    {
        var piece = new SceneObject("Bones");
        for (var i = 0; i < 6; i++)
        {
            var size = 7.4f * MathF.Sin((i + 1.6f) * 0.42f);
            piece.Solid("Torus 24", new(0.4f * i - 1, 0, 2.1f * i - 5), new(size, 0.8f, size), paints.Pale, new(84, 0, 0));
        }

        return piece;
    }
}

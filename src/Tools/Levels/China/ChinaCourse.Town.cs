using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What one passes on the river.
internal sealed partial class ChinaCourse
{
    private const string Karst = "-0.5,0 -0.47,0.3 -0.38,0.66 -0.22,0.92 -0.02,1 0.16,0.95 0.32,0.7 0.42,0.36 0.5,0";

    private void AddSky()
    {
        var sky = new SceneObject("Sky", course.Root);
        sky.Add<Backdrop>();
        sky.Surround(paints.Sky, Distance + 8);
        sky.Solid("Cylinder 40", At(16, -1) + new Vector3(0, 0, 5), new(15, 0.1f, 15), paints.Moon, new(-90, 0, 0));
        foreach (var angle in new[] { -90, 0, 90 })
        {
            var side = sky.Part("Side", default, new(0, angle, 0));
            foreach (var (row, paint) in paints.Hills.Index())
                for (var i = 0; i < 9; i++)
                {
                    var number = angle + 20 * row + i;
                    var tall = (16 - 3 * row) * (0.5f + 0.7f * Any(number, 41));
                    side.Board(Karst, At(-Distance + 20 * (i + 0.7f * Any(number, 42)), -17 - 5 * row) - new Vector3(0, 0, row), tall * (0.6f + 0.5f * Any(number, 43)), tall, 0.01f, paint);
                }
        }
    }

    private void BuildTown()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 10, every: 2.5).Index())
        {
            var (width, floors) = (3.4f + 1.6f * Any(i, 1), i % 4 == 2 ? 2 : 1);
            var height = floors * (2.8f + 0.5f * Any(i, 2));
            course.PutFree(Festival.House(width, height, paints.Walls, paints.Roof, paints.Gold, paints.Window, paints.Glow, ChinaPaints.Warm with { A = 0.3f }, floors), time + 1, i % 2 == 0, width * 0.72f, height, 1.6f, 26);
        }

        foreach (var (i, time) in course.Beats(-3, course.Song.End + 8, every: 1).Index())
            course.PutFree(Festival.Lantern(0.7f + 0.3f * Any(i, 5), paints.Wood, i % 3 == 0 ? paints.Red : paints.Paper, paints.Glow, ChinaPaints.Warm with { A = 0.36f }), time + 0.7, i % 2 == 1, 0.8f, 1, 1 + 3 * Any(i, 6), 14);
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What stands beside the road and at its end: a town that never sleeps.
internal sealed partial class RaceCourse
{
    private static float RightEdge => Edge + Lanes * LaneWidth;

    private void BuildTown()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 12, every: 4).Index())
        {
            if (IsAtSea(time)) continue;
            var z = CourseWay.Ahead(time);
            foreach (var side in new[] { -1, 1 })
            {
                var x = side < 0 ? Edge - 1.6f : RightEdge + 1.6f;
                Stand(Motorway.Lamp(9, -2.4f * side, paints.Steel, paints.Lamp), new(x, -Depth, z));
                // None lies over the pillar on which the line comes up.
                if (side > 0 || MathF.Abs(z) > 12) course.Root.Glow(new(x - 2.4f * side, 0.03f - Depth, z), 11, paints.Halo, new(0.5f, 0.3f, 0.12f), tilt: 90);
                // No houses where the stands are.
                if (time < 9 || (time > course.Song.End - 2 && time < course.Song.End + 5)) continue;
                var (width, height) = (7 + 5 * Any(i, side + 3), 7 + 17 * Any(i, side + 5));
                Stand(Motorway.Tower(i * 2 + side, width, height, side < 0, paints.Walls, paints.Windows),
                    new(x + side * (3 + width / 2 + 6 * Any(i, side + 7)), -Depth, z + 8), isReflected: false);
            }
        }

        HangSigns();
        CrossTheBridge();
    }

    // They stand on the marks, and the traffic drives through below them.
    private void HangSigns()
    {
        string[] signs = [Nine, "-1.3,0.2 0,1.9 1.3,0.2 -1.3,0.2", "0.5,2 -0.6,0.9 0.4,1 -0.5,0",
            "-1.5,0 -0.9,1.6 -0.3,0.4 0.3,1.6 0.9,0.4 1.5,1.8", "0,0 -1.2,1.2 -0.6,1.9 0,1.3 0.6,1.9 1.2,1.2 0,0"];
        foreach (var (i, time) in course.Beats(course.Bar(2), course.Song.End + 8, every: 3).Index())
        {
            if (time > boards - 1 && time < alights + 0.5) continue;
            // As near to the line as there is room, to both sides in turn.
            var line = course.Way.At(Math.Min(time, course.Song.End)).X;
            foreach (var x in Enumerable.Range(1, Lanes).Select(LaneAt).Where(x => i % 2 == 0 == x < line).OrderBy(x => MathF.Abs(x - line)))
            {
                var place = new Vector3(x, -Depth, CourseWay.Ahead(time));
                if (!course.TryTake(place, 2.5f, 5)) continue;
                var sign = new SceneObject("Sign");
                foreach (var side in new[] { -1, 1 }) sign.Solid("Cube", new(side * LaneWidth / 2, 2.4f, 0), new(0.16f, 4.8f, 0.16f), paints.Steel);
                sign.Solid("Cube", new(0, 3.7f, 0.12f), new(LaneWidth, 2.7f, 0.1f), paints.Glass);
                Stand(sign, place);
                var tubes = new SceneObject("Tubes");
                tubes.Neon(signs[i % signs.Length], new(0, 2.7f, 0), 0.16f, paints.Tubes[i % paints.Tubes.Length]);
                if (i % 3 == 1) LightUp(tubes, place, time - 2);
                else Stand(tubes, place);
                break;
            }
        }
    }

    // A bad contact: it comes on, goes off and stays on.
    private void LightUp(SceneObject tubes, Vector3 place, double time)
    {
        var sign = new SceneObject("Bad contact", course.Root);
        sign.Transform.LocalPosition = place;
        sign.Take(tubes);
        var lamps = tubes.FindAll<MeshRenderer>(includeInactive: true);
        sign.Add<ObjBlink>(blink =>
        {
            blink.TriggerTime = (float)time;
            blink.loopsNr = 3;
            blink.frstMat = paints.Steel;
            blink.SecMat = lamps[0].SharedMaterial;
            blink.objToBlink = [.. lamps];
        });
    }
}

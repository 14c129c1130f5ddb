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
            if (IsAtSea(time) || IsAmongRivers(time)) continue;
            var z = CourseWay.Ahead(time);
            foreach (var side in new[] { -1, 1 })
            {
                // Where the moon stands.
                if (side > 0 && time > alights && time < course.Phrase(6) + 6) continue;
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

    // In the last chorus they count down to the goal, which lies in the ninth lane.
    private void HangSigns()
    {
        string[] digits = ["-0.7,2.7 0.7,2.7 0,1.6 0.7,1.3 0.7,0 -0.7,0", "-0.7,2.7 0.7,2.7 0.7,1.5 -0.7,1.5 -0.7,0 0.7,0", "-0.5,2.1 0,2.7 0,0", Nine];
        const float size = 2.2f, height = 3.4f;
        foreach (var (i, bar) in new[] { 39, 41, 43, 46 }.Index())
        {
            var time = course.Bar(bar);
            var line = course.Way.At(time).X;
            // As near to the line as there is room, to both sides in turn.
            foreach (var x in Enumerable.Range(0, 2 * Lanes).Select(half => Edge + half * LaneWidth / 2).Where(x => i % 2 == 0 == x < line)
                .OrderBy(x => MathF.Abs(x - line)))
            {
                var place = new Vector3(x, -Depth, CourseWay.Ahead(time));
                if (!course.TryTake(place, 1.6f, 7)) continue;
                var sign = new SceneObject("Sign");
                sign.Solid("Cube", new(0, height / 2, 0), new(0.4f, height, 0.4f), paints.Steel);
                Stand(sign, place);
                var tubes = new SceneObject("Tubes");
                tubes.Transform.LocalScale = new(size);
                tubes.Neon(digits[i], new(0, height / size, 0), 0.2f, paints.Tubes[i % paints.Tubes.Length]);
                if (i == 0) LightUp(tubes, place, time - 3);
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

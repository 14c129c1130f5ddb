using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The moon, the hills, and the moonlight on the river.
internal sealed partial class ChinaCourse
{
    private const string Karst = "-0.5,-0.4 -0.47,0.3 -0.38,0.66 -0.22,0.92 -0.02,1 0.16,0.95 0.32,0.7 0.42,0.36 0.5,-0.4";

    // The outline of a strip of moonlight: a bent streak with pointed ends.
    private static readonly string Streak = Ink.Stroke([.. Enumerable.Range(0, 13).Select(static i =>
    {
        var x = i / 6f - 1;
        return new Vector3(x, 0.42f * MathF.Sin(4.4f * x), 0.02f + 0.9f * (1 - x * x));
    })]);

    private void AddSky()
    {
        var sky = new SceneObject("Sky", course.Root);
        sky.Add<Backdrop>();
        HangTheMoon(sky);
        // The sky consists of narrow walls, because the corners of wide ones would be too far away to be drawn.
        const float wall = 0.83f * (Distance + 8);
        foreach (var angle in new[] { -90, -45, 0, 45, 90 })
        {
            var side = sky.Part("Side", default, new(0, angle, 0));
            side.Solid("Quad", new(0, -10, Distance + 8), new(wall, 80, 1), paints.Sky);
            foreach (var (row, paint) in paints.Hills.Index())
                for (var i = 0; i < 6; i++)
                {
                    var number = angle + 40 * row + i;
                    var place = wall * ((i + 0.7f * Any(number, 42)) / 6 - 0.5f);
                    // The hills in front of the moon are low.
                    var way = angle + MathF.Atan2(place, Distance) / Maths.Radians;
                    var isBefore = Views.Any(view => MathF.Abs(MoonAngle(view.Time, view.Angles.Y) - way) < 12);
                    var tall = (15 - 4 * row) * (isBefore ? 0.25f : 0.4f + 0.8f * Any(number, 41));
                    side.Board(Karst, At(place, -18) - new Vector3(0, 0, 0.5f * row),
                        tall * (0.5f + 0.5f * Any(number, 43)), tall, 0.01f, paint);
                }
        }
    }

    private void HangTheMoon(SceneObject sky)
    {
        // The moon begins to set shortly before the pearl rises.
        sky.ComesAlong(Views.Select(view => (view.Time, MoonAngle(view.Time, view.Angles.Y) - MoonAngle(0, 0))), ViewTurn)
            .Part("Sets", default).Floats(PearlRises - 2.4, 3.4f, 1, new(0, -32, 0), Ease.InOutSine)
            .Solid("Cylinder 40", At(0, -8) + new Vector3(0, 0, 5), new(17, 0.1f, 17), paints.Moon, new(-90, 0, 0));
    }

    // Returns the direction of the moon in degrees. The moon stands between both dragons, and follows wide turns of the camera.
    private float MoonAngle(double time, float view)
    {
        var isBetween = (time >= course.Phrase(4) && time < course.Bar(26)) || (time >= course.Phrase(7) && time < course.Bar(43));
        return isBetween ? view + 10 : 10 + (MathF.Abs(view) > 14 ? 0.85f * view : 0);
    }

    // Strips of moonlight lie on the water.
    private void LayMoonlight()
    {
        const int strips = 15;
        foreach (var (from, to) in new[]
            {
                (0, course.Phrase(2)), (course.Phrase(3), course.Phrase(4)), (course.Phrase(4), course.Phrase(5)), (course.Phrase(6) + 1, course.Phrase(7)),
                (course.Phrase(8), course.Song.End + 20),
            })
        {
            var light = new SceneObject("Moonlight on the water", course.Root);
            light.Transform.LocalPosition = new(0, 0.04f - Depth, 0);
            light.Add<LineCompanion>(static goes =>
            {
                goes.LerpSpeed = new(2, 60, 60);
                goes.KeepsHeight = true;
            });
            var spread = light.Part("Fades", default).Leaves(to, new(0, -2, 0), 0.5f)
                .Part("Spreads", new(0, 0, 84), new(0, 180, 0)).Flows(from, 1.2f, ease: Ease.OutCubic);
            foreach (var half in new[] { 0, 1 })
            {
                var drift = spread.Part("Drifts", default).Floats(from, 2 * beat, (int)((to - from) / beat / 2), new(half == 0 ? 1.4f : -1.4f, 0, 0));
                for (var i = half; i < strips; i += 2)
                {
                    // The strips become thicker towards the player, and end ahead of the line.
                    var away = 80 * MathF.Pow((i + 0.5f) / strips, 0.6f);
                    var width = 5 + 11 * Any(i, 71) + 0.05f * (112 - away);
                    drift.Solid("Sheet " + Streak, new(3 * Any(i, 72) - 1.5f - 0.083f * (84 - away), 0, away),
                        new(width, 0.01f, 0.4f + 0.014f * away), paints.Glint);
                }
            }
        }
    }
}

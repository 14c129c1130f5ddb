using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What the line meets during the duel.
internal sealed partial class SamuraiCourse
{
    // What stands around the duel on the paper.
    private void SetTheDuel()
    {
        RakeTheSand(course.Phrase(4), course.Phrase(5));
        PlantReeds();
        PlantBesideTheCut();
        OpenTheGash();
        CrossTheSwords();
        var crown = course.Phrase(5);
        course.Put(Ink.Circle(crown - 1.4, 7, paints.Wash), course.On(crown).Straight.Up(0.14f - Depth));
    }

    // A red gash opens across the paper, and the line leaps over it.
    private void OpenTheGash()
    {
        var gash = new SceneObject("Gash");
        var slit = gash.Part("Opens", default, new(0, 90, 0)).Grows(course.Bar(14), 0.3f, Ease.OutCubic);
        // The far edge of the paper casts a shadow on the red below.
        foreach (var (i, (aside, share, paint)) in new[] { (0f, 1.12f, paints.Strong), (0.1f, 1, paints.Flat), (-0.9f, 0.46f, paints.Shade) }.Index())
        {
            var middle = 4.8f * share;
            var near = 3.4f * share;
            slit.Solid("Sheet " + Cutout.Line(new(0, -36, 0.05f), new(aside + 0.6f, -12, near), new(aside, 0, middle), new(aside - 0.6f, 12, near), new(0, 36, 0.05f)),
                new(0, 0.012f * i, 0), Vector3.One, paint);
        }

        course.Put(gash, course.On(Leaps + 0.47).Straight.Up(0.16f - Depth));
    }

    // Swords thrust into the ground on both sides of the path and fly up as the line arrives.
    private void CrossTheSwords()
    {
        foreach (var bar in new[] { 19.75, 20.25, 20.75 })
        {
            var time = course.Bar(bar);
            var piece = new SceneObject("Crossed swords");
            foreach (var side in new[] { -1, 1 })
            {
                // The tip is in the ground on one side, and the hilt is high above the other side.
                var sword = piece.Part("Flies up", new(0, 0, 0.4f * side)).Leaves(time - 0.1, new(0, 40, 0), 0.45f)
                    .Part("Thrusts", default).Comes(time - 2.2 + 0.1 * side, new(-16 * side, 40, 0), 0.3f, Ease.InQuad)
                    .Part("Leans", new(-6 * side, 25, 0), new(0, 0, -90 + 31 * side)).Part("Size", default);
                sword.Transform.LocalScale = new(3.2f, 5.4f * side, 1);
                sword.AddBlade(9, side < 0 ? paints.Hilt : paints.Cord, paints.Steel, side < 0 ? paints.Steel : paints.Hilt);
            }

            course.Put(piece, course.On(time).Straight.Up(-Depth));
        }
    }

    // The reeds bend at the first blow.
    private void PlantReeds()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(4), course.Phrase(5)).Index())
            course.PutFree(Ink.Reeds(course.Phrase(4), 7, 2.2f, paints.Strong), time, i % 2 == 0, 2.4f, 2, 1, 9);
    }

    // Wide windows show a black pine in the day to the left of the first cut, and white ones in the night to its right.
    private void PlantBesideTheCut()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(4) + beat, course.Phrase(5) - 1, every: 4).Index())
        {
            var isLeft = i % 2 == 0;
            var spot = course.On(time).Straight;
            spot = spot with { Place = spot.Place with { X = MiddleAt(time) + (isLeft ? -23 : 29) } };
            var pine = Ink.Pine(i, Math.Max(time - 3.4, course.Phrase(4)), 14, isLeft ? paints.Strong : paints.Steel, isLeft ? paints.Wash : paints.Steel);
            if (course.TryTake(spot.Place, 4, 0, time)) course.Put(pine.Within(time - 8, time + 4), spot.Up(-Depth));
        }
    }

    // Wavy lines, as in raked sand, cover the paper below the path.
    private void RakeTheSand(double from, double to)
    {
        const float half = 56, apart = 1.7f;
        const int together = 3;
        Vector3[] spine = [.. Enumerable.Range(0, 75).Select(static i => new Vector3(1.1f * MathF.Sin(0.42f * i), half * i / 37, 0.36f))];
        var line = "Plate " + Ink.Stroke(spine);
        var start = CourseWay.Ahead(from);
        var count = (int)(CourseWay.Ahead(to - from) / apart / together);
        for (var i = 0; i < count; i++)
        {
            var place = start + i * together * apart;
            var time = place / CourseWay.Ahead(1);
            var piece = new SceneObject("Raked sand");
            var lines = new SceneObject("Lines");
            lines.Add<StaticObjectsContainer>();
            for (var n = 0; n < together; n++) lines.Solid(line, new(-n * apart, 0, 0), new(1, 0.004f, 1), paints.Mist);
            piece.Part("Rake", new(-half, 0, 0), new(0, 90, 0)).Flows(time - 3.6, 0.9f, ease: Ease.OutSine).Take(lines);
            course.Put(piece, course.OnGround(time, true, 0) with { Place = new(course.Way.At(from).X, 0.01f - Depth, place) });
        }
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Objects of folded paper that move with the line, and clouds below the path.
internal sealed partial class BeginningCourse
{
    // The outline of a cloud, like a paper cut-out.
    private static readonly string Cloud = string.Join(' ', Enumerable.Range(0, 42).Select(static i => i * MathF.Tau / 42)
        .Select(static angle => (0.76f + 0.24f * MathF.Abs(MathF.Sin(3.5f * angle))) * new Vector2(1.5f * MathF.Cos(angle), MathF.Sin(angle)))
        .Select(static corner => FormattableString.Invariant($"{corner.X:0.##},{corner.Y:0.##}")));

    // The red hill dives below the path, where it folds itself into a lantern, a boat and a crane.
    private void FoldTheSheet()
    {
        var from = course.Phrase(2) - beat;
        const float seconds = 9, low = -6.2f;
        var flight = Keep(course.Bar(5), from, seconds, 0, 8, low, default, new(0, 0, 60), flock =>
        {
            var sheet = flock.Part("Gone", default).Bursts(from + seconds - 0.4, 0.05f, 0.4f)
                .Part("Climbs", default).Floats(from, 2 * beat, 8, new(0, 0.5f, 0)).Ticks(course.Bar(7.7), 1, 1, new(-20, 0, 0), Ease.InOutSine)
                // The sheet stays above the tiles of the land until they have turned over.
                .Part("Sinks", default).Rises(course.Phrase(2) + 1.2, new(0, 3, 0), 0.6f, Ease.InOutSine).Part("Sheet", new(-3, 0, -3));
            sheet.Part("Shine", new(0, -1, 0)).Grows(course.Phrase(2), 0.5f).Part("Ends", default).Bursts(course.Bar(6) - 0.3, 0.3f, 0.3f)
                .Glow(default, 34, glow, candle.WithAlpha(0.5f), 90);
            sheet.Transform.LocalScale = new(2);
            colors.Thread.Fold(sheet, course.Phrase(2), course.Bar(6), course.Bar(7) - beat, beat);
            var face = sheet.Part("Face", default).Floats(course.Bar(7) - beat, 0.4f, 1, new(0.2f, 0, -1.8f)).Part("Comes", default).Grows(from + 0.3, 0.4f);
            RedHill.AddEyes(face, new(2.8f, 0.5f, 3.4f), 2);
        });
        course.Put(flight.Piece, flight.Spot);
    }

    // The red hill hops below the path and lifts it with its tip.
    private void BumpThePath()
    {
        const float room = 0.9f;
        var (from, to) = (course.Phrase(3) - beat, bumps[^1] + 1.5 * beat);
        var land = course.FloorAt(from).Height - Depth;
        Guide("Carrier", from, to, At, hill => hill.Part("Pops", default).Pops(from, 0.5f).Take(RedHill.Build((Depth - room) / RedHill.Steepness, watchesPlayer: true)));

        // Between two bumps, the hill moves to the next one. After the last bump, it leaves the path.
        Vector3 At(double time)
        {
            var next = Array.FindIndex(bumps, bump => bump > time);
            var x = next switch
            {
                < 0 => course.Way.At(bumps[^1]).X - 9 * (float)Math.Clamp((time - bumps[^1]) / beat - 0.4, 0, 1),
                0 => course.Way.At(bumps[0]).X,
                _ => float.Lerp(course.Way.At(bumps[next - 1]).X, course.Way.At(bumps[next]).X, (float)((time - bumps[next - 1]) / (bumps[next] - bumps[next - 1]))),
            };
            return new(x, land + course.RaisedAt(time), CourseWay.Ahead(Math.Clamp(time, bumps[0] - beat, bumps[^1] + beat)));
        }
    }

    // Adds an object that is at the position `at` at each time.
    private void Guide(string name, double from, double to, Func<double, Vector3> at, Action<SceneObject> fill)
    {
        const double step = 0.15;
        // The object waits here, far below the land, until its movement begins.
        var start = course.On(from).Straight.Up(-60);
        var way = course.Beats(from, to, step / beat).Select(time => (at(time) - start.Place, (at(time + step) - at(time - step)) / 6)).ToArray();
        course.Put(Garden.Flight(name, from, (float)((way.Length - 1) * step), 1, way, fill), start);
    }

    // Adds a paper fox that runs over the land with the line. If `hasFlowers` is true, flowers open where the fox lands. At the time `dodges`, the fox
    // changes to the left side of the path for a moment, because the path would hide it.
    private void LeadTheFox(double from, float seconds, bool isRight, float size, Vector3 aside, bool hasFlowers = true, double? dodges = null)
    {
        const float exit = 2.4f;
        const double stays = 1.15;
        var away = new Vector3(-7.4f, 0, 4.2f);
        var leaps = (int)(seconds / beat / 2);
        var side = isRight ? 1 : -1;
        aside.X *= side;
        var flight = Keep(from, from, seconds, 0, 0, 0.1f - Depth, new(0, 0, -26), default, flock =>
        {
            // The fox turns with the camera, which sees it from the side.
            var fox = flock.Part("Leaves", aside).Leaves(from + seconds - exit, new(side * 40, 0, 14), exit)
                .Part("Turns", default, new(0, isRight ? 0 : -27, 0)).Unfolds(LeftTurn, new(0, isRight ? 0 : 27, 0), 2.4f, Ease.InOutSine)
                .Part("Fox", default, new(0, side * -44, 0));
            if (dodges is { } left)
                fox = fox.Part("Dodges", default).Floats(left, 0.55f, 1, away).Part("Returns", default).Floats(left + stays, 0.6f, 1, -away);
            fox.Take(new PaperFox(colors, beat, isRight).Build(from, leaps, size));
            fox.Part("Shadow", new(0, 0.1f, 0)).Swells(from, beat, 2 * leaps, new(0.8f, 1, 0.8f))
                .Solid("Cylinder 12", default, new(1.9f * size, 0.02f, 0.6f * size), colors.Dusk);
        });
        var way = flight.Piece.Get<BezierPath>()!;
        way.UpdatePointsSpace();
        way.CalculatePoints();
        for (var i = 1; hasFlowers && i < leaps; i++)
        {
            var time = from + 2 * beat * i;
            var place = way.GetPositionByTime(2 * beat * i) + aside + (time > dodges && time < dodges + stays ? away : default);
            PaperFolds.Lotus(flight.Piece.Part("Flower", place, new(0, 50 * i, 0)), time, 3.2f, colors.Bloom, colors.Paper, colors.Accent);
            PaperFolds.Lotus(flight.Piece.Part("Flower", place + new Vector3(i % 2 == 0 ? 6 : -4, 0, -3.4f), new(0, 70 * i, 0)), time + beat, 1.9f, colors.Paper, colors.Accent);
        }

        course.Put(flight.Piece, flight.Spot);
    }

    // The red hill sails beside the path, with the foxes on board, and then overtakes the line.
    private void SailAlong(float level)
    {
        const float seconds = 9, width = 19;
        var from = course.Phrase(6) + 1.2;
        var flight = Keep(from, from, seconds, 9, 8, level - course.On(from).Place.Y - 0.8f, new(6, 0, -40), default, flock =>
        {
            var ship = flock.Part("Overtakes", default).Leaves(course.Bar(23.5), new(-6, 0, 60), 5).Part("Turned", default, new(0, -24, 0))
                .Part("Rides the waves", default).Floats(from, beat, 14, new(0, 0.8f, 0));
            ship.Take(RedHill.BuildShip(width, 0, beat, 100));
        });
        course.Put(flight.Piece, flight.Spot);
    }

    // Creates an object that flies `aside` units beside the path, on the left if `aside` is negative. With 0 it follows the middle of the path.
    private (SceneObject Piece, Spot Spot) Keep(double shown, double from, float seconds, float aside, float ahead, float high, Vector3 comes, Vector3 leaves, Action<SceneObject> fill)
    {
        const int steps = 9;
        // The object waits here, invisible, until the flight begins.
        var start = course.On(from).Straight.Moved(2 * aside, 0);
        var way = new (Vector3 Place, Vector3 Pull)[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var later = seconds * i / steps;
            var middle = Enumerable.Range(-10, 21).Average(step => aside != 0 ? Rim(from + later + 0.08 * step) : At(from + later + 0.12 * step));
            var away = MathF.Max(3 * i / (float)steps - 2, 0);
            way[i] = (new Vector3(middle - start.Place.X + aside, 0, CourseWay.Ahead(later) + ahead) + away * away * leaves, new(0, 0, 2.5f));
        }

        way[0].Place += comes;
        return (Garden.Flight("Red sheet", shown, seconds, 1, way, fill), start.Up(high));

        float At(double time) => course.Way.At(Math.Clamp(time, 0, course.Song.End)).X;

        // Returns the outermost x position of the path in the next 1.4 seconds: on the left if `aside` is negative, otherwise on the right.
        float Rim(double time) => Math.Sign(aside) * Enumerable.Range(0, 15).Max(step => Math.Sign(aside) * At(time + 0.1 * step));
    }

    // Clouds lie below the path, as if the line ran high in the sky.
    private void SpreadClouds(double from, double to)
    {
        foreach (var (i, time) in course.Beats(from - 1, to + 3, every: 2).Index())
            AddCloud(i, from, time, course.Side(time, i % 2 == 0, i % 4 < 2 ? 5 + 4 * Any(i, 71) : 22 + 9 * Any(i, 71)).Up(1.6f - Depth), 7 + 4 * Any(i, 70));
        // A bank of clouds hides the front of the higher land.
        for (var i = 0; i < 15; i++)
            AddCloud(i, Rises - 6, Lands, course.On(Rises).Moved(14 * (i - 7), CourseWay.Ahead(Lands - Rises) - 6 - 3 * Any(i, 72)).Up(Lift - Depth - 3.4f), 9 + 3 * Any(i, 73));
    }

    private void AddCloud(int number, double from, double time, Spot spot, float size)
    {
        var ends = course.Phrase(10) - 0.6;
        var cloud = new SceneObject("Cloud");
        var drifts = cloud.Part("Sinks", default).Leaves(ends, new(0, -6, 0), 1.2f).Part("Comes", default).Grows(Math.Max(from - 0.3, time - 5), 0.8f, Ease.OutCubic)
            .Part("Drifts", default).Floats(from, 4, 4, new(number % 2 == 0 ? 3 : -3, 0, 0));
        drifts.Sheet(Cloud, default, size, 0.1f, colors.Peak);
        drifts.Sheet(Cloud, new(0.12f * size, 0.6f, 0.16f * size), 0.74f * size, 0.1f, colors.Cloud);
        course.Put(cloud, spot.Straight);
    }

    // Paper cranes fly beside the path, and a huge one below it.
    private void LeadTheCranes(double time, float seconds)
    {
        var bar = (float)course.Song.BarLength;
        LeadTheGreatCrane(time - 0.5);
        (float Aside, float Ahead)[] places = [(-7.5f, 15), (9, 12), (-18, 9), (20, 6), (-29, 3)];
        foreach (var (i, (aside, ahead)) in places.Index())
        {
            var late = (i + 1) * bar / 2;
            LeadTheCrane(time + late, seconds - late, aside, ahead, 0.36f, i % 2 == 0 ? new(colors.Accent, colors.Flame, colors.Red) : colors.Thread);
        }
    }

    // A huge crane flies below the path. At last it carries the line over a gap, up to higher land.
    private void LeadTheGreatCrane(double from)
    {
        const float low = -5.6f, size = 1.5f;
        var to = Lands + 1.6;
        var beats = (int)((to - from) / beat) + 1;
        var path = course.FloorAt(from).Height;
        Guide("Great crane", from, to, At, flock =>
        {
            var leans = flock.Part("Gone", default).Leaves(Lands + 1.3, new(30, -10, 20), 0.8f).Part("Turns", default).Sways(from, 4 * beat, beats / 4, new(0, 9, 0))
                .Part("Leans", default).Swells(from, beat, 2, new(1)).Ticks(Rises - 0.3, 0.6f, 1, new(-16, 0, 0), Ease.InOutSine);
            var crane = leans.Part("Crane", default);
            crane.Transform.LocalScale = new(size);
            new PaperThread(colors.Red, colors.Rose, colors.Coral).Soar(crane, from, 2 * beat, beats / 2);
            RedHill.AddEyes(crane, new(2.6f, 0.6f, 4), 2.4f);
        });

        Vector3 At(double time)
        {
            var comes = Ease(from, 1.6);
            var carries = Ease(Rises - 1.4, 1.2);
            var leaves = Ease(Lands + 0.1, 1.5);
            var line = course.Way.At(Math.Min(time, Lands));
            var height = path + float.Lerp(low, -1.3f, carries) + (time < Lands ? course.RaisedAt(time) : Lift);
            return new(float.Lerp(course.Way.MeanX(time, 10, 0.12), line.X, carries) + 30 * leaves, height - 9 * leaves,
                CourseWay.Ahead(time) + float.Lerp(3, 0, carries) - 46 * (1 - comes) + 50 * leaves);

            float Ease(double start, double seconds)
            {
                var share = (float)Math.Clamp((time - start) / seconds, 0, 1);
                return share * share * (3 - 2 * share);
            }
        }
    }

    private void LeadTheCrane(double time, float seconds, float aside, float ahead, float size, PaperThread paper)
    {
        const float high = 2.5f;
        var (beats, side) = ((int)(seconds / beat) + 1, Math.Sign(aside));
        var flight = Keep(time, time, seconds, aside, ahead, high, new(side * 10, 0, -34), new(1.8f * aside, 6, 34), flock =>
        {
            flock = flock.Part("Leaves", default).Leaves(time + seconds - 1, new(side * 40, 16, 30), 1.6f);
            var crane = flock.Part("Leans", default, new(0, 0, -16 * side)).Sways(time, 4 * beat, beats, new(0, 0, 8)).Part("Crane", default);
            var shadow = flock.Part("Shadow", new(-3, 1.8f - high - Depth, 5));
            foreach (var part in new[] { crane, shadow }) part.Transform.LocalScale = new(size);
            paper.Fly(crane, time, beat, beats);
            new PaperThread(colors.Hill, colors.Hill, colors.Hill).Fly(shadow, time, beat, beats);
        });
        flight.Piece.Trail(time + 0.3, seconds, 10, 1.6f, high + 4, colors.Accent, colors.Paper);
        course.Put(flight.Piece, flight.Spot);
    }
}

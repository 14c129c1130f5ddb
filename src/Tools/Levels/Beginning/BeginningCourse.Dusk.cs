using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Phrase 3: the red hill hops below the path, and a fox runs along.
internal sealed partial class BeginningCourse
{
    private void AddDusk()
    {
        BumpThePath();
        LeadTheFox(course.Phrase(3) + 7 * beat, 5.4f, true, 3.6f, new(7, 0, -12.5f), dodges: 24.25);
        AddStars();
        course.Put(PaperFolds.Ridge(course.Phrase(3), course.Phrase(9) + 1.6, colors.Ridge), course.On(course.Phrase(3)).Straight);
        AddFlaps(course.Bar(12));
        var crown = course.Song.Crowns[0];
        course.Put(PaperFolds.Arch(crown - 1.4, 6, 1.3f, Depth + 1.5f, crown - 0.1, colors.Accent, colors.Paper, colors.Peak), course.On(crown));
        AddFeet(course.On(crown), 6, crown - 4.5);
        foreach (var time in course.Song.Crowns) Rejoice(time, 24);
    }

    // The red hill hops below the path and lifts it with its tip.
    private void BumpThePath()
    {
        // The distance from the tip of the hill up to the top of the path, in world units.
        const float room = 0.9f;
        var from = course.Phrase(3) - beat;
        var land = course.FloorAt(from).Height - Depth;
        Guide("Carrier", from, bumps[^1] + 1.5 * beat, At,
            hill => hill.Part("Pops", default).Pops(from, 0.5f).Take(RedHill.Build((Depth - room) / RedHill.Steepness, RedHill.Eyes with { WatchesPlayer = true })));

        Vector3 At(double time) =>
            new(AsideAt(time), land + course.RaisedAt(time), CourseWay.Ahead(Math.Clamp(time, bumps[0] - beat, bumps[^1] + beat)));

        // Between two bumps, the hill moves to the next one. After the last bump, it leaves the path.
        float AsideAt(double time)
        {
            const float leaves = 9;
            var next = Array.FindIndex(bumps, bump => bump > time);
            if (next < 0) return course.Way.At(bumps[^1]).X - leaves * (float)Math.Clamp((time - bumps[^1]) / beat - 0.4, 0, 1);
            var last = Math.Max(next - 1, 0);
            var share = next == last ? 0 : (time - bumps[last]) / (bumps[next] - bumps[last]);
            return float.Lerp(course.Way.At(bumps[last]).X, course.Way.At(bumps[next]).X, (float)share);
        }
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
        var piece = AlongThePath("Running fox", from, seconds, 0, 0, 0.1f - Depth, new(0, 0, -26), default, flock =>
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
        if (!hasFlowers) return;
        var way = piece.Get<BezierPath>()!;
        way.UpdatePointsSpace();
        way.CalculatePoints();
        for (var i = 1; i < leaps; i++)
        {
            var time = from + 2 * beat * i;
            var place = piece.Transform.ToLocal(way.GetPositionByTime(2 * beat * i)) + aside + (time > dodges && time < dodges + stays ? away : default);
            PaperFolds.Lotus(piece.Part("Flower", place, new(0, 50 * i, 0)), time, 3.2f, colors.Bloom, colors.Paper, colors.Accent);
            PaperFolds.Lotus(piece.Part("Flower", place + new Vector3(i % 2 == 0 ? 6 : -4, 0, -3.4f), new(0, 70 * i, 0)), time + beat, 1.9f, colors.Paper, colors.Accent);
        }
    }

    // Stars swell with the bells.
    private void AddStars()
    {
        foreach (var (i, note) in course.Song.Notes("bells", 0, course.Phrase(4)).Index())
        {
            // A star must not hang in front of the fox.
            if (IsMeadow(note + Lead, i % 2 == 0)) continue;
            var spot = course.Side(note + Lead, i % 2 == 0, 4 + 5 * Any(i, 20)).Up(-3 + 3 * Any(i, 21)).Straight;
            course.Put(Paper.Star(note, beat * 2, 12, 1.6f + Any(i, 22), colors.Star), spot);
        }
    }

    // The legs of an arch stand in stars of folded paper, which stay when the arch closes.
    private void AddFeet(Spot middle, float radius, double time)
    {
        foreach (var side in new[] { -1, 1 })
        {
            course.Put(Paper.Hill(time, 7.4f, 4.2f, colors.Accent, 8), At(side * radius, -0.6f));
            course.Put(Paper.Hill(time, 5, 2.6f, colors.Coral, 7), At(side * (radius + 3.4f), -2));
        }

        Spot At(float right, float ahead)
        {
            var away = Vector3.Transform(new(right, 0, ahead), Maths.FromEuler(new(0, middle.Yaw, 0)));
            return middle.Moved(away.X, away.Z).Up(-Depth - 0.6f);
        }
    }
}

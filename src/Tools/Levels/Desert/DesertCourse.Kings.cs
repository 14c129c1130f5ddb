using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The kings of stone and the caravan beside the path.
internal sealed partial class DesertCourse
{
    private void SetUpTheKings()
    {
        BestrideTheWay(course.Bar(38.7));
        RiseAtDawn(course.Bar(41.9));
        foreach (var (time, isLeft, size) in new[] { (course.Bar(4), true, 5f), (course.Bar(12.8), false, 5.5f), (course.Bar(15), true, 6.5f) })
            SinkHead(time, isLeft, size);
        // One stone head opens its eyes before the line passes.
        var night = course.Bar(25);
        SinkHead(night, true, 6, night - 2, nearest: 12);
        // Another one looks up at the storm.
        SinkHead(course.OnGround(51.2, 1.4f, -17.5f), 52, 3.8f, mirage + 2 * beat);
        for (var i = 0; i < 4; i++)
        {
            // These kings stand only on the left side of the path. On the right side they would fill the screen.
            var spot = course.FindRoom(course.Bar(39.4 + 0.4 * i), i % 2 == 0, 2.8f, 13, 7, 30);
            if (i % 2 == 0 && spot is { } free) course.Put(new DesertKing(paints.King, 12, isWatching: true).Lifts(course.Bar(39.2 + 0.4 * i)).Piece, free);
        }

        // Adds kings that lift their arms one after another.
        for (var i = 0; i < 5; i++)
            course.PutFree(new DesertKing(paints.King, 4.4f, isWatching: true).Lifts(course.Phrase(7) + i * beat).Piece,
                course.Bar(41.4 + 0.6 * i), i % 2 == 0, 2.3f, 7, 6, 30);

        Celebrate();
    }

    // Three pairs of kings around the last sundial lift their arms one pair after another.
    private void Celebrate()
    {
        foreach (var (i, (size, aside, ahead)) in new[] { (11f, 18f, 14f), (14, 32, 22), (17, 46, 30) }.Index())
            foreach (var side in new[] { -1, 1 })
            {
                var spot = course.On(course.Song.End).Straight.Moved(aside * side, ahead).Up(-course.Depth);
                course.TryTake(spot.Place, 0.24f * size, 0);
                var lifts = course.Song.End - (10 - 3 * i) * beat;
                course.Put(new DesertKing(paints.King, size, blinks: [lifts + 1, lifts + 2.4]).Lifts(lifts).Piece, spot);
            }
    }

    // The line runs between the feet of a colossus, who opens his eyes.
    private void BestrideTheWay(double time)
    {
        var middle = course.Way.MeanX(time, 10, 0.1);
        var spot = course.On(time).Straight.Up(-course.Depth);
        spot = spot with { Place = spot.Place with { X = middle } };
        foreach (var side in new[] { -1, 1 }) course.TryTake(spot.Place + new Vector3(side * DesertColossus.Stride, 0, 0), 3, 0, time);
        course.Put(DesertColossus.Build(course.Phrase(6) + 1.4, time + 1.4, paints.Colossus), spot);
        // The shadow of the colossus lies over the path, towards the approaching line.
        var shadow = new SceneObject("Shadow of the colossus");
        shadow.Part("Lies", new(0, 0.09f, 0), new(0, 180, 0)).Flows(course.Phrase(6) + 0.2, 1.6f, ease: Ease.OutCubic).Take(DesertGiants.Shadow(60, paints.Shade));
        course.Put(shadow, spot);
        course.Put(Moods.Quake(time, 0.3f), course.On(time));
    }

    // Two kings stand up out of the sand at dawn and greet the line, which runs between them.
    private void RiseAtDawn(double time)
    {
        const float size = 15, aside = 11;
        var middle = course.Way.MeanX(time, 8, 0.1);
        foreach (var side in new[] { -1, 1 })
        {
            var comes = course.Bar(39.3) + (side + 1) * beat;
            var spot = course.On(time).Straight.Up(-course.Depth);
            spot = spot with { Place = spot.Place with { X = middle + side * aside } };
            course.KeepFree(spot.Place, 3.4f, time);
            var king = new SceneObject("King at dawn");
            king.Part("Sinks", default).Leaves(time + 0.7, new(0, -1.3f * size, 0), 0.8f)
                .Part("Stands up", default, new(0, 20 * side, 0)).Comes(comes, new(0, -1.3f * size, 0), 1.1f, Ease.OutCubic)
                .Take(new DesertKing(paints.King, size, blinks: [comes + 1.6, comes + 3.5]).Lifts(comes + 0.9, 30).Piece);
            course.Put(king, spot);
        }
    }

    // Adds a stone head beside the path. The head sinks when the line has passed.
    private void SinkHead(double time, bool isLeft, float size, double? wakes = null, float nearest = 5)
    {
        var spot = course.FindRoom(time, isLeft, 0.7f * size, 1.9f * size, nearest, 26) ?? course.FindRoom(time, !isLeft, 0.7f * size, 1.9f * size, nearest, 26);
        if (spot is { } free) SinkHead(free, time + 0.2, size, wakes);
    }

    // Adds a stone head in the sand, which sinks at `until`.
    private void SinkHead(Spot spot, double until, float size, double? wakes)
    {
        var place = new SceneObject("Sunken head");
        // The head looks up. Its face is `size` units wide.
        var head = place.Part("Ducks", default).Leaves(until, new(0, -2.6f * size, 0), 0.9f).Part("Tilted", default, new(22, 10, 8));
        head.Transform.LocalScale = new(0.8f * size);
        DesertKing.AddHead(head, paints.King, [until - 1.6, until - 0.4], wakes);
        place.Bury((int)until, default, new(1.9f * size, 0.14f * size, 1.6f * size), paints.Slope);
        // The shadow disappears together with the head.
        place.Part("Shadow", default).Swells(until, 0.9f, 1, new(0.01f, 1, 0.01f)).Casts(0.6f * size, 1.3f * size, paints.Deep);
        course.Put(place, spot);
        // Nothing stands in front of the face.
        course.KeepFree(spot.Place - new Vector3(0, 0, 1.6f * size), size, spot.Time);
    }

    // Beetles roll their balls over the sand that the path leaves free.
    private void RollTheBalls()
    {
        foreach (var (time, right, ahead, size, yaw, ball) in new (double, float, float, float, float, Material)[]
            { (10, -5.5f, -9, 5.5f, -30, paints.Rise), (36.2, 6.6f, -14.5f, 4.4f, -55, paints.Candle),
                (45, 9, -10, 4.6f, 50, paints.Pale) })
        {
            var spot = course.OnGround(time, right, ahead);
            course.KeepFree(spot.Place, size, time);
            course.Put(DesertScarab.Roll(size, time - 6 * beat, beat, 12, ball, paints), spot.Turned(yaw));
        }
    }

    // Camels on very long legs walk over the dunes by day and through the lake by night.
    private void PassTheCaravan()
    {
        var time = course.Bar(5.8);
        var spot = course.OnGround(time, false, 16).Moved(0, 26);
        var ahead = Vector3.Transform(Vector3.UnitX, Maths.FromEuler(new(0, Across, 0)));
        for (var way = -24f; way < 12; way += 4) course.TryTake(spot.Place + way * ahead, 2.4f, 0, time);
        Walk("Caravan", spot, Across, 1.7f, (time, 6, 9), (0, 24), (-10, 19), (-18, 11));
        // By night the caravan moves about as fast as the line.
        Walk("Caravan in the lake", course.OnGround(47.2, true, 17), Night - 54, 7.6f, (44, 7, 7), (0, 17), (-9, 11));

        void Walk(string name, Spot place, float yaw, float speed, (double Time, float Before, float After) passes, params ReadOnlySpan<(float Place, float Height)> camels)
        {
            var caravan = new SceneObject(name);
            var row = caravan.Part("Row", default, new(0, yaw, 0)).Part("Walk", default).Passes(passes.Time, new(speed, 0, 0), passes.Before, passes.After);
            foreach (var (aside, height) in camels)
                row.Part("Camel", new(aside, 0, 0.1f * aside)).Take(DesertCaravan.Stalker(height, -aside * beat, 3.5f * beat, speed > 2 ? 12 : 5, paints));
            course.Put(caravan, place.Straight);
        }
    }
}

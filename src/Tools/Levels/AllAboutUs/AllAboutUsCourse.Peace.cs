using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The end of the quarrel: the singers become a gramophone.
internal sealed partial class AllAboutUsCourse
{
    // The number of petals of the horn at the finish.
    private const int Petals = 10;

    // The robot juggles both singers and a cassette.
    private void Juggle(SceneObject desk, double from, double to)
    {
        const float radius = 11.5f, tilt = 40, turn = 52;
        const int things = 3;
        AddTowers(desk.Part("Towers", default).Grows(from, 0.4f).Part("Leave", default).Leaves(to, new(0, -34, 0), 0.3f), from, to, aside: 36);
        // The ring leans back, so that things pass behind the robot's head.
        var ring = desk.Part("Juggles", new(0, 11.5f, -3), new(tilt, 0, 0)).Grows(from, 0.4f).Part("Stops", default).Shrinks(to, new(0.01f), 0.2f);
        var turns = (int)((to - from) / course.Beat) + 1;
        for (var i = 0; i < things; i++)
        {
            var angle = 360f / things * i + 72;
            // Each thing stays upright while the ring turns.
            var thing = ring.Part("Circle", default, new(0, 0, angle)).Ticks(from, course.Beat, turns, new(0, 0, -turn), Ease.Linear)
                .Part("Thing", new(0, radius, 0), new(0, 0, -angle)).Ticks(from, course.Beat, turns, new(0, 0, turn), Ease.Linear)
                .Part("Upright", default, new(-tilt, 0, 0));
            if (i == 2) AddCassette(thing.Scaled(0.24f), from, to);
            else thing.Part("Middle", new(0, -4.4f, 0)).Scaled(0.72f)
                .Take(i == 0 ? Piano(Heard("piano", from, to), isGlad: true) : Horn(Heard("brass", from, to), isGlad: true));
        }
    }

    // In the dark, both singers dance around a huge glowing valve.
    private void DanceAroundTheFire(SceneObject stage, double from, double to)
    {
        const float size = 6.8f, radius = 10.5f, turn = 51;
        var scene = Scene(stage, from, to, new(0, 0, -16));
        AddTowers(scene, from, to, aside: 36);
        scene.Take(Amplifier.Valve(size, paints.Parts, isWarm: true));
        scene.Glow(new(0, 8, 3), 46, paints.Parts.Light, paints.Parts.Glow with { A = 0.6f }, tilt: 0);
        scene.Glow(new(0, 0.7f, -2), 50, paints.Parts.Light, paints.Parts.Glow with { A = 0.7f }, tilt: 90);
        var turns = (int)((to - from) / course.Beat) + 1;
        foreach (var (side, build) in new[] { (-1, (Func<PlayedNote[], bool, SceneObject>)Piano), (1, Horn) })
            scene.Part("Circle", default).Ticks(from, course.Beat, turns, new(0, turn, 0), Ease.Linear)
                .Part("Dancer", new(radius * side, 0, 0)).Ticks(from, course.Beat, turns, new(0, -turn, 0), Ease.Linear)
                .Part("Hops", default).Floats(from, course.Beat / 2, 2 * turns, new(0, 2.4f, 0), Ease.OutQuad)
                .Part("Tilts", default).Sways(from, course.Beat, turns, new(0, 0, 9)).Scaled(0.88f)
                .Take(build(Heard(side < 0 ? "piano" : "brass", from, to), true));
        SendWave(from);
    }

    // Behind the record player, the line crosses a keyboard. Each key sinks when the line reaches it.
    private void LayTheKeyboard()
    {
        const int keys = 7;
        const float depth = 6.4f, width = 110;
        var (from, to) = (course.Phrase(5), course.Phrase(6));
        var start = CourseWay.Ahead((from + to) / 2) + 55;
        var middle = course.Way.MeanX(to + 1, 10, 0.2);
        for (var i = 0; i < keys; i++)
        {
            var z = start + i * depth;
            var key = moving.Part("Ground key", new(middle, -Depth, z)).Floats(z / CourseWay.Ahead(1) - 0.35, 0.2f, 1, new(0, -0.3f, 0), Ease.OutQuad);
            key.Solid("Cube", new(0, 0.1f, 0), new(width, 0.9f, depth - 0.5f), paints.GroundKey);
            if (i % 7 is not (2 or 6)) key.Solid("Cube", new(width / 4 + 5, 0.3f, depth / 2), new(width / 2, 1.1f, 0.56f * depth), paints.Deep);
        }
    }

    // At the finish, the line ends in the middle of a record. The piano becomes the box behind it, and the horn leaps onto the piano with the last note.
    private void SetTheFinish()
    {
        const float radius = 13, size = 1, apart = 13.4f;
        var (comes, end) = (course.Bar(45.8), course.Song.End);
        var finish = course.Root.Part("Finish", course.On(end).Place + new Vector3(0, -Depth, 0)).Rises(comes, new(0, -34, 0), 0.6f);
        finish.Solid("Cylinder 48", new(0, 0.2f, 0), new(2 * radius + 2, 0.4f, 2 * radius + 2), paints.Horn);
        var record = finish.Part("Record", default).Ticks(comes, course.Beat, 24, new(0, 24, 0), Ease.Linear);
        record.Add<StaticObjectsContainer>();
        (float Share, Material Paint)[] layers =
            [(1, paints.Throat), (0.86f, paints.Wine), (0.82f, paints.Throat), (0.68f, paints.Wine), (0.64f, paints.Throat), (0.46f, paints.Parts.Alarm)];
        foreach (var (i, (share, paint)) in layers.Index())
            Disc(record, default, share * radius, 0.5f + 0.08f * i, paint);
        for (var i = 0; i < 3; i++) record.Part("Print", default, new(0, 120 * i, 0)).Solid("Cube", new(0, 0.98f, 4), new(2.6f, 0.1f, 1), paints.Parts.Heart);

        var behind = finish.Part("Behind", new(0, 0, 15));
        AddTowers(behind, comes, end + 4, aside: 34);
        var singers = AddSingers(behind, comes, end + 4, apart, size, isGlad: true);
        singers[0].Floats(end - 2 * course.Beat, course.Beat, 1, new(apart / 2, 0, 0), Ease.InOutSine);
        // The horn first leaps up and then lands on the piano.
        singers[1].Floats(end - 1.2 * course.Beat, 0.7f * course.Beat, 1, new(-0.3f * apart, 18, -1), Ease.OutQuad)
            .Floats(end - 0.45 * course.Beat, 0.45f * course.Beat, 1, new(-apart / 2, 10.4f * size, -1.6f), Ease.InQuad);
        // On the piano, the horn opens like a flower.
        var flower = singers[1].Part("Flower", new(0, 7.4f, 2.6f)).Grows(end - 0.1, 0.5f)
            .Part("Beats", default).Beats(end + course.Beat, course.Beat, 12, new(1.07f));
        flower.Board(Flower(12), new(0, 0, 0.6f), 1, 1, 0.5f, paints.HornEdge);
        flower.Board(Flower(11), default, 1, 1, 0.5f, paints.Horn);
        for (var i = 0; i < Petals; i++)
            flower.Part("Fold", new(0, 0, -0.4f), new(0, 0, 360f * (i + 0.5f) / Petals)).Solid("Cube", new(0, 7.6f, 0), new(0.5f, 5, 0.3f), paints.HornEdge);
    }

    private static string Flower(float radius)
    {
        const int steps = 10 * Petals;
        return Ink.Shape(Enumerable.Range(0, steps).Select(static step => step * MathF.Tau / steps)
            .Select(angle => radius * (0.86f + 0.14f * MathF.Abs(MathF.Cos(angle * Petals / 2))) * new Vector2(MathF.Sin(angle), MathF.Cos(angle))));
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Large figures that are drawn before they become real, and a range of mountains.
internal sealed partial class PlayerGudieCourse
{
    /// <summary>Draws a figure from the time `from` on. At the time `real`, the real object replaces the drawing.</summary>
    private SceneObject Sketch(SceneObject thing, double from, double real, float width, float height, Material? crayon, bool flies = false)
    {
        const int lines = 6;
        var seconds = (float)(real - from);
        var piece = thing.Drafted(real, paints.Bold, flies ? null : paints.Shade);
        piece.Child("Strokes")!.Child("Strokes")!.Flows(from, seconds, isUpwards: true);
        if (crayon is null) return piece;
        piece.Part("Rise", new(0, 0, -0.3f * width)).Floats(from, seconds, 1, new(0, height, 0), Ease.Linear)
            .Part("Line", new(-width / 2, 0, 0)).Floats(from, seconds / lines, lines, new(width, 0, 0))
            .Take(Crayon(from, real, 0.7f * height, crayon));
        return piece;
    }

    private SceneObject Crayon(double from, double to, float length, Material paint)
    {
        var crayon = new SceneObject("Crayon");
        crayon.Part("Comes", default).Comes(from - 0.4, new(0.5f * length, length, 0), 0.4f, Ease.OutCubic)
            .Part("Goes", default).Leaves(to, new(length, 1.6f * length, 0), 0.7f)
            .Take(Pencil.Build(beat, length, paint, paints.Pale, paint, paints.White));
        return crayon;
    }

    // Adds a bear with balloons, a rabbit and a penguin beside the path.
    private void BringFriends()
    {
        var first = Scene(5);
        Bring(DrawnAnimals.Bear(paints, beat, 1.7f, first + 10 * beat), first + 5 * beat, isLeft: true, 6, 13, paints.Roof);
        Bring(DrawnAnimals.Rabbit(paints, beat, 2), first + 10 * beat, isLeft: true, 6, 11, paints.Accent);
        Bring(DrawnAnimals.Penguin(paints, beat, 1.2f), first + 16 * beat, isLeft: false, 4, 7, paints.Water, nearest: 5);

        void Bring(SceneObject figure, double real, bool isLeft, float width, float height, Material crayon, float nearest = 0.8f)
        {
            const float room = 3.4f;
            if (course.FindRoom(real + 1.7, isLeft, room, 5, nearest, farthest: 14) is not { } spot) return;
            KeepFree(spot.Place - new Vector3(0, 0, 4), 8, 0.9f);
            LayIsland(spot, real - 4 * beat, 13);
            course.Put(Sketch(figure, real - 3 * beat, real, width, height, crayon), spot with { Time = real - 3 * beat });
        }
    }

    // Adds snails, turtles and paper boats where the ground beside the path would be empty. `Right` and `Ahead` are relative to the line at `Time`.
    private void SettleAnimals()
    {
        const float room = 4.5f;
        Func<PlayerGudiePaints, float, float, SceneObject> snail = DrawnAnimals.Snail, turtle = DrawnAnimals.Turtle;
        (double Time, float Right, float Ahead, Func<PlayerGudiePaints, float, float, SceneObject> Make)[] places =
        [
            (12.8, -1.5f, -18, PaperBoat), (20.5, 0.8f, -20.5f, snail), (25, -1, -19.5f, turtle), (36, -6.8f, -18.4f, turtle), (47.5, -1.5f, -17.5f, PaperBoat),
            (49, -10, -16.4f, snail), (53, 2, -19.5f, PaperBoat),
        ];
        foreach (var (time, right, ahead, make) in places)
        {
            var (real, spot) = (time - 8 * beat, course.OnGround(time, right, ahead).Up(IsSea(time) ? IsletHeight : 0));
            KeepFree(spot.Place, room, 0.9f);
            islands.Add((Flat(spot.Place), room));
            if (make == snail) LayIsland(spot, real - 3 * beat, 11);
            course.Put(Sketch(make(paints, beat, 0.95f), real - 2 * beat, real, 6, 4, null), spot with { Time = real - 2 * beat });
        }
    }

    // Builds a folded boat that rocks on the beat.
    private static SceneObject PaperBoat(PlayerGudiePaints paints, float beat, float size)
    {
        var piece = new SceneObject("Paper boat");
        piece.Transform.LocalScale = new(size);
        var boat = piece.Part("Rocks", default, new(0, 24, 0)).Sways(0, 2 * beat, -1, new(0, 0, 7));
        boat.Board("-1.7,1 1.7,1 0,4", default, 1, 1, 0.3f, paints.Accent);
        foreach (var side in new[] { -1, 1 })
            boat.Part("Side", new(0, 0, 0.4f * side), new(26 * side, 0, 0)).Board("-2.2,0 2.2,0 3.7,2.1 0,1.3 -3.7,2.1", default, 1, 1, 0.2f, paints.White);
        return piece;
    }

    // An octopus is drawn in the sea and becomes real.
    private void RaiseOctopus()
    {
        var real = course.Bar(20);
        var spot = course.On(real + 2.4).Straight.Moved(-14.2f, 4).Up(-PathHeight);
        course.KeepFree(spot.Place, 8, 0);
        // The octopus dives before the lower edge of the window cuts it off.
        course.Put(Sink(Sketch(DrawnAnimals.Octopus(paints, beat, 0.62f), real - 4 * beat, real, 7.4f, 5.5f, paints.Roof), real + 5), spot with { Time = real - 4 * beat });
    }

    // Adds a hot-air balloon that is drawn, becomes real and takes off.
    private void RaiseBalloon()
    {
        const float size = 7;
        var (drawn, real, start) = (course.Bar(24), course.Bar(25) + beat, Scene(5));
        var spot = course.On(start).Straight.Moved(7, 20).Up(-PathHeight);
        course.TryTake(spot.Place, 6, 0);
        var piece = new SceneObject("Great balloon");
        // The balloon keeps to the side, because the rainbow is drawn in the middle.
        piece.Part("Sets off", default).Floats(start, 1.4f, 1, new(9, 0, 6), Ease.InQuad)
            .Part("Drifts", default).Floats(start + 1.4, 11, 1, new(6, 0, 104), Ease.Linear)
            .Part("Climbs", default).Floats(start, 4, 1, new(0, 9, 0))
            .Part("Leaves", default).Leaves(course.Song.End - 6 * beat, new(6, 34, 0), 4)
            .Take(Sketch(Fair.AirBalloon(beat, size, 1, paints.Sun, paints.Roof, paints.Wood, stripes: 6), drawn, real, 1.4f * size, 2.2f * size, paints.Roof, flies: true));
        course.Put(piece, spot with { Time = drawn });
    }

    // Adds mountains far beside the path, which only wide windows show.
    private void RaiseRange()
    {
        const int peaks = 7;
        foreach (var (side, away, ahead) in new[] { (1, 44, -2), (-1, 46, -8) })
        {
            var range = new SceneObject("Range");
            for (var i = 0; i < peaks; i++)
            {
                var height = 19 - 3.4f * Math.Abs(i - 2.4f) + 3 * Any(i, 4);
                range.Part("Place", new(side * i * 8.5f, 0, 5 * Any(i, 5))).Take(Rocks.Peak(i, 1.15f * height, height, paints.Rock, paints.White));
            }

            foreach (var peak in range.FindAll<MeshRenderer>()) peak.IsEnabled = false;
            range.Add<WidescreenCheckEnabler>();
            var spot = course.On(course.Bar(24.5)).Straight.Moved(side * away, ahead).Up(-PathHeight);
            for (var i = 0; i < peaks; i++) course.TryTake(spot.Place + new Vector3(side * i * 8.5f, 0, 2), 6, 0);
            course.Put(range, spot with { Time = Scene(4) });
        }
    }
}

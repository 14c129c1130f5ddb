/*
 * Turns the notes and beats of the song into scenery, and builds the showpieces beside the path
 * and at the finish. AddThings picks an object for each note and hands it to Add, which lets a
 * drawing become real, or to Sprout, which lets the object grow. Both look for free ground near
 * the point that the line reaches Lead seconds after the note, and spread an island below the
 * object outside the sea. Ground is shared by all objects through the course, so the order of
 * calls decides which of them find room.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The scenery beside the path. Most of it is a drawing at first and then becomes real.
internal sealed partial class PlayerGudieCourse
{
    // Number of the scene in which the paper looks like a sea.
    private const int Sea = 3;

    // Adds scenery that grows or becomes real with the music.
    private void AddThings()
    {
        var (wall, roof, sun, leaf, wood) = (paints.Wall, paints.Roof, paints.Sun, paints.Leaf, paints.Wood);
        // One set for each scene, in order: the first belongs to scene 1, and the third must stay
        // the set for the sea. The box notes walk through the set and start again at its end.
        Func<double, SceneObject>[][] scenes =
        [
            [t => House(t, 3.4f), Fir, t => flora.Flower(t, 2, 1.4f, sun), t => flora.Tree(t, 4.4f, leaf), Fir],
            [t => House(t, 2.8f), Fir, t => flora.Tree(t, 3.4f, roof), t => flora.Bush(t, 1, 2, leaf),
                t => House(t, 3), _ => Fair.Flag(beat, 4, wood, sun), Fir, t => flora.Flower(t, 2, 1.4f, wall)],
            [_ => Boat(1.7f, roof), _ => Buoy(), _ => Town.Tower(beat, 2, 6, wall, roof, sun), _ => Buoy(), _ => Boat(1.3f, sun)],
            [t => House(t, 3.4f), Fir, t => flora.Tree(t, 4.8f, sun), t => flora.Bush(t, 1, 2.2f, leaf), Fir],
            [t => flora.Tree(t, 4.4f, leaf), t => flora.Flower(t, 2, 1.4f, sun), t => flora.Tree(t, 4, roof)],
            [t => flora.Tree(t, 4.8f, sun), t => House(t, 4), Fir],
        ];
        // The whale is real at bar 13 but is placed by the point that the line reaches two beats
        // into bar 14, so it is still ahead. It and the large boat come before the loops, while
        // there is more free ground.
        course.PutFree(Sketch(DrawnAnimals.Whale(paints, beat, 1.5f), course.Bar(13) - 2 * beat, course.Bar(13), 9, 5, paints.Water, flies: true),
            course.Bar(14) + 2 * beat, isLeft: true, 6, 5, nearest: 1, farthest: 24);
        Add(_ => Boat(4.6f, roof), course.Bar(15), isLeft: false, nearest: 2);
        // The count restarts in each scene, and even notes go to the left. In a set of five, an
        // object changes sides each round (note 0 left, note 5 right), but in the set of eight it
        // keeps its side.
        foreach (var (i, things) in scenes.Index())
            foreach (var (n, note) in course.Song.Notes("box", Scene(i + 1), i + 1 < scenes.Length ? Scene(i + 2) : course.Song.End).Index())
                Add(things[n % things.Length], note, n % 2 == 0);

        Func<double, SceneObject>[] small =
            [t => flora.Daisy(t, 1.5f, wall), _ => Rocks.Boulder(1, 1.2f, wall), t => flora.Flower(t, 1.3f, 0.9f, roof), _ => Woods.Grass(1, beat, 1.4f, leaf)];
        // Odd notes go to the left here, the reverse of the box notes.
        foreach (var (n, note) in course.Song.Notes("bass").Index())
            Sprout(IsSea(note) ? Waters.Crests(n, beat, 2, wall, 4) : small[n % small.Length](note), note, n % 2 == 1);

        // Numbers are given before times are skipped, so a gap in the scenery does not change the
        // sides or sizes of what follows.
        foreach (var (n, time) in course.Beats(0, course.Song.End + 5, 1.5).Index())
            if (time < course.Bar(12) || IsSea(time) || time > Scene(5)) Add(IsSea(time) ? _ => Boat(2.6f, n % 4 < 2 ? roof : sun) : _ => Rocks.Peak(n, 6 + 4 * Any(n, 1), 5 + 4 * Any(n, 2), paints.Rock, wall),
                time, n % 2 == 0,
                nearest: 11 + 8 * Any(n, 3), farthest: 34);

        SceneObject House(double time, float size) => Town.House(time, size, size * 1.25f, wall, roof, sun);
        SceneObject Fir(double time) => Garden.Fir(time, beat / 4, 4.4f, wood, leaf);
        SceneObject Boat(float size, Material hull) => Waters.Boat(beat, size, hull, wood, wall);
        SceneObject Buoy() => Waters.Buoy(0, beat, 1.2f, roof, wall, Color.White);
    }

    /// <summary>
    /// The object must be placed before its island is made, because AddIsland reads its position
    /// and bounds. An object that finds no room gets no island. With a footprint of 2 by 3, the
    /// island measures 1.5 * 2 + 2.4 = 5.4, unless the edge of the sheet is closer.
    /// </summary>
    private void Add(Func<double, SceneObject> make, double note, bool isLeft, float nearest = 0.8f, float farthest = 12)
    {
        // The first drawings become real just after the start, so that the player sees them as drawings before the start.
        var time = Math.Max(note, 0.05);
        var thing = make(time).Drafted(time, paints.Draft, paints.Shade);
        if (course.PutFree(thing, note + Lead, isLeft, nearest: nearest, farthest: farthest) && !IsSea(time)) AddIsland(thing, time, 1.5f, 2.4f);
    }

    private void Sprout(SceneObject thing, double note, bool isLeft)
    {
        // The wrapper keeps the growth on an inner part. The island hangs on the wrapper and grows
        // by its own timing.
        var piece = new SceneObject(thing.Name);
        piece.Part("Sprouts", default).Grows(note, 0.4f).Take(thing);
        if (course.PutFree(piece, note + Lead, isLeft, nearest: 0.8f, farthest: 12) && !IsSea(note)) AddIsland(piece, note, 1.7f, 1.2f);
    }

    // Adds drawings far from the path that are never finished.
    private void LeaveUnfinished()
    {
        foreach (var (i, time) in course.Beats(0, Scene(Sea), every: 4).Index())
            course.PutFree(Draw(Rocks.Peak(i, 16, 14 + 6 * Any(i, 9), paints.Rise, paints.Rise), paints.Bold), time, i % 2 == 0, nearest: 32, farthest: 70);
        // A large ship on the nautical chart.
        course.Put(Draw(Waters.Boat(beat, 6.5f, paints.Rise, paints.Rise, paints.Rise), paints.Draft), course.On(course.Bar(15.2)).Straight.Moved(36, 20).Up(-PathHeight));

        // Hides the solid meshes and shows only their edges. No time is involved, so the drawing
        // stays a drawing.
        SceneObject Draw(SceneObject thing, Material lines)
        {
            foreach (var solid in thing.FindAll<MeshRenderer>())
            {
                solid.IsEnabled = false;
                solid.SceneObject.Add<StaticWireframeRenderer>(wire => wire.WireMaterial = lines);
            }

            return thing;
        }
    }

    /// <summary>
    /// Both limits lie 0.01 seconds early, so a note exactly at the start of the sea belongs to it,
    /// and one exactly at the start of the next scene does not, even with small rounding errors.
    /// </summary>
    private bool IsSea(double time) => time > Scene(Sea) - 0.01 && time < Scene(Sea + 1) - 0.01;

    // Posts beside the path rise one after another.
    private void SetInRows(double from, double to)
    {
        // From 10 to 12 seconds, posts stand at 10.5, 10.64 and so on up to 11.48, eight in all. A
        // span of one second or less gets none.
        const double every = 0.14, margin = 0.5;
        var row = new SceneObject("Row");
        // The offset is turned once, by the direction at the start, so the row keeps its distance
        // only where the path is straight between the two times.
        var aside = Vector3.Transform(new(2.6f, -PathHeight, 0), Maths.FromEuler(new(0, course.On(from).Yaw, 0)));
        for (var time = from + margin; time < to - margin; time += every)
        {
            var place = course.On(time).Place + aside;
            course.TryTake(place, 0.3f, 0);
            var post = row.Part("Post", place).Comes(time, new(0, -2, 0), 0.35f);
            post.Solid("Prism 6", new(0, 0.7f, 0), new(0.36f, 1.4f, 0.36f), paints.Wall);
            post.Solid("Cone 6", new(0, 1.6f, 0), new(0.44f, 0.4f, 0.44f), paints.Roof);
        }

        // Uses the same spacing as the posts, but starts half of Lead before the first one.
        row.Add<CubedTree>(start => (start.triggerTime, start.gap) = ((float)(from + margin - Lead / 2), (float)every));
        course.Put(row, course.On(from).Straight with { Place = default });
    }

    // A paper plane takes off and flies along with the line.
    private void SendPlane()
    {
        // The second crown, so the song needs at least two.
        var start = course.Song.Crowns[1];
        var piece = new SceneObject("Paper plane");
        // The plane does not follow the line itself but this goal, which keeps an offset from it.
        // Resetting the run also resets the flight, so that the plane can take off again.
        var goal = piece.Part("Goal", default).Add<LineCompanion>(goal => (goal.LerpSpeed, goal.offset) = (new(3), new(5, 5, 9)));
        var plane = piece.Part("Plane", course.Right(start, 3).Up(0.6f).Place);
        var folds = plane.Part("Folds", default, new(-8, -14, 0)).Sways(0, beat * 1.5f, -1, new(4, 5, 14));
        folds.Transform.LocalScale = new(1.7f);
        // The wings have different colours, so that the fold between them is visible.
        foreach (var side in new[] { -1, 1 })
            folds.Part("Wing", default, new(0, 0, side * 10))
                .Board("0,-0.6 0.9,-0.9 0,1.3", default, side, 1, 0.05f, side < 0 ? paints.Wall : paints.Roof).Transform.LocalEulerAngles = default;
        var flight = plane.Add<ImpulseMovement>(flight => (flight.targetPos, flight.speed) = (goal.Transform, 0.05f));
        var takeOff = piece.Add<TimeAnimator>(takeOff => takeOff.TriggerTime = (float)start);
        takeOff.OnTriggered.Wire(flight, nameof(flight.StartMovement));
        takeOff.OnReseted.Wire(flight, nameof(flight.Reset));
        course.Put(piece, course.On(start).Straight with { Place = default });
    }

    // Builds the finish: two animals, and a star that turns golden after a perfect run.
    private void Finish()
    {
        var end = course.Song.End;
        Reserve(DrawnAnimals.Elephant(paints, beat, 0.95f).Drafted(end - beat, paints.Draft, paints.Shade), new(-8.5f, -PathHeight, 2), 3);
        Reserve(DrawnAnimals.Cat(paints, beat, 1.2f).Drafted(end - beat / 2, paints.Draft, paints.Shade), new(8, -PathHeight, 3), 2.5f);
        // Keeps the ground in front of the walrus free.
        foreach (var x in new[] { -9, 9 }) KeepFree(course.On(end).Place + new Vector3(x, -PathHeight, -2), 7, 1);

        // The chalk strokes are taken from the golden star, so the solid must be added first, and
        // both versions keep the same shape.
        var seal = new SceneObject("Seal");
        var (drawn, golden) = (seal.Part("Drawn", default), seal.Part("Golden", default));
        golden.Solid("Star 5", new(0, 0.4f, 0), new(5, 0.8f, 5), paints.Sun, new(0, 54, 0));
        drawn.Take(golden.Strokes(paints.Chalk));
        golden.IsActive = false;
        var change = seal.Part("Change", default);
        change.IsActive = false;
        change.Add<PerfectObjectChanger>(changer =>
        {
            changer.refreshAutomaticaly = true;
            changer.refreshForCurrentRun = true;
            changer.normalObject = drawn;
            changer.perfectObject = golden;
        });
        // The timer sits on the seal, which stays active, because the part with the changer is
        // inactive until the timer switches it on, half a second after the end.
        var judge = seal.Add<TimeAnimator>(judge => judge.TriggerTime = (float)end + 0.5f);
        judge.OnTriggered.Wire(change.Transform, "IsActive", true);
        judge.OnReseted.Wire(change.Transform, "IsActive", false);
        // Switching off the changer does not undo its choice, so both stars are also set back to
        // the state before the run.
        judge.OnReseted.Wire(golden.Transform, "IsActive", false);
        judge.OnReseted.Wire(drawn.Transform, "IsActive", true);
        Reserve(seal, new(8, -PathHeight, -3.5f), 3);

        // The result of TryTake is not used, so the object is placed even on taken ground. The
        // star relies on this: it stands about 1.8 units from the middle of a circle of radius 7
        // that KeepFree has already reserved.
        void Reserve(SceneObject thing, Vector3 place, float radius)
        {
            course.TryTake(course.On(end).Place + place, radius, 0);
            course.Put(thing, course.On(end).Straight.Moved(place.X, place.Z).Up(place.Y));
        }
    }
}

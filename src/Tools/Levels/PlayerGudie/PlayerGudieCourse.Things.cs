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
        Func<double, SceneObject>[][] scenes =
        [
            [t => House(t, 3.4f), Fir, t => flora.Flower(t, 2, 1.4f, sun), t => flora.Tree(t, 4.4f, leaf), Fir],
            [t => House(t, 2.8f), Fir, t => flora.Tree(t, 3.4f, roof), t => flora.Bush(t, 1, 2, leaf),
                t => House(t, 3), _ => Fair.Flag(beat, 4, wood, sun), Fir, t => flora.Flower(t, 2, 1.4f, wall)],
            [_ => Boat(1.7f, roof), _ => Buoy(), _ => Town.Tower(beat, 2, 6, wall, roof, sun), _ => Buoy(), _ => Boat(1.3f, sun)],
            [t => House(t, 3.4f), Fir, t => flora.Tree(t, 4.8f, sun), t => flora.Bush(t, 1, 2.2f, leaf), Fir],
            [_ => Fair.Tent(beat, 4.4f, 4.6f, wall, roof, sun), _ => Balloon(1.7f, roof, sun),
                t => House(t, 3.6f), t => flora.Tree(t, 4.8f, roof), _ => Balloon(1.5f, sun, roof)],
            [t => flora.Tree(t, 4.8f, sun), t => House(t, 4), _ => Balloon(1.7f, wall, roof)],
        ];
        course.PutFree(Sketch(DrawnAnimals.Whale(paints, beat, 1.5f), course.Bar(13) - 2 * beat, course.Bar(13), 9, 5, paints.Water),
            course.Bar(14) + 2 * beat, isLeft: true, 6, 5, nearest: 1, farthest: 24);
        Add(_ => Boat(4.6f, roof), course.Bar(15), isLeft: false, nearest: 2);
        foreach (var (i, things) in scenes.Index())
            foreach (var (n, note) in course.Song.Notes("box", Scene(i + 1), i + 1 < scenes.Length ? Scene(i + 2) : course.Song.End).Index())
                Add(things[n % things.Length], note, n % 2 == 0);

        Func<double, SceneObject>[] small =
            [t => flora.Daisy(t, 1.5f, wall), _ => Rocks.Boulder(1, 1.2f, wall), t => flora.Flower(t, 1.3f, 0.9f, roof), _ => Woods.Grass(1, beat, 1.4f, leaf)];
        foreach (var (n, note) in course.Song.Notes("bass").Index())
            Sprout(IsSea(note) ? Waters.Crests(n, beat, 2, wall, 4) : small[n % small.Length](note), note, n % 2 == 1);

        foreach (var (n, time) in course.Beats(0, course.Song.End + 5, 1.5).Index())
            if (time < course.Bar(12) || IsSea(time) || time > Scene(5)) Add(IsSea(time) ? _ => Boat(2.6f, n % 4 < 2 ? roof : sun) : _ => Rocks.Peak(n, 6 + 4 * Any(n, 1), 5 + 4 * Any(n, 2), paints.Rock, wall),
                time, n % 2 == 0,
                nearest: 11 + 8 * Any(n, 3), farthest: 34);

        SceneObject House(double time, float size) => Town.House(time, size, size * 1.25f, wall, roof, sun);
        SceneObject Fir(double time) => Garden.Fir(time, beat / 4, 4.4f, wood, leaf);
        SceneObject Boat(float size, Material hull) => Waters.Boat(beat, size, hull, wood, wall);
        SceneObject Buoy() => Waters.Buoy(0, beat, 1.2f, roof, wall, Color.White);
        SceneObject Balloon(float size, Material silk, Material stripe) => Fair.AirBalloon(beat, size, 2, silk, stripe, wood);
    }

    // The sea serpent becomes real loop by loop.
    private void DrawSerpent()
    {
        const int loops = 5;
        var serpent = new SeaSerpent(paints, beat);
        var (tail, head, drawn) = (course.Bar(15.9), course.Bar(18.3), course.Bar(15));
        for (var i = 0; i <= loops; i++)
        {
            var time = double.Lerp(tail, head, (double)i / loops);
            // The serpent follows the general direction of the path, not each zigzag.
            var side = Vector3.Lerp(course.On(tail).Place, course.On(head).Place, (float)i / loops) + new Vector3(12.5f, 0, 0);
            var spot = new Spot(time, side with { Y = -PathHeight }, i == loops ? 0 : -28);
            course.TryTake(spot.Place, 4, 0);
            if (i == 0)
            {
                var (from, seconds) = (drawn - beat / 2, beat * loops / 2 + beat / 2);
                var hand = new SceneObject("Hand");
                hand.Part("Along", new(0, 5, 0)).Floats(from, seconds, 1, course.On(head).Place - course.On(tail).Place, Ease.Linear)
                    .Part("Loops", default).Floats(from, beat / 4, 2 * loops + 2, new(0, 3, 0)).Take(Crayon(from, from + seconds, 9, paints.Leaf));
                course.Put(hand, spot with { Yaw = 0 });
            }

            course.Put((i == loops ? serpent.Head() : serpent.Loop(i, 6.4f + 1.2f * i)).Drafted(drawn + i * beat / 2, paints.Draft, paints.Shade),
                spot);
        }
    }

    private void Add(Func<double, SceneObject> make, double note, bool isLeft, float nearest = 0.8f, float farthest = 12)
    {
        // The first drawings become real just after the start, so that the player sees them as drawings before the start.
        var time = Math.Max(note, 0.05);
        var thing = make(time).Drafted(time, paints.Draft, paints.Shade);
        if (course.PutFree(thing, note + Lead, isLeft, nearest: nearest, farthest: farthest) && !IsSea(time)) AddIsland(thing, time, 1.5f, 2.4f);
    }

    private void Sprout(SceneObject thing, double note, bool isLeft)
    {
        var piece = new SceneObject(thing.Name);
        piece.Part("Sprouts", default).Grows(note, 0.4f).Take(thing);
        if (course.PutFree(piece, note + Lead, isLeft, nearest: 0.8f, farthest: 12) && !IsSea(note)) AddIsland(piece, note, 1.7f, 1.2f);
    }

    // Adds drawings far from the path that are never finished.
    private void LeaveUnfinished()
    {
        foreach (var (i, time) in course.Beats(0, Scene(Sea), every: 4).Index())
            course.PutFree(Draw(Rocks.Peak(i, 16, 14 + 6 * Any(i, 9), paints.Rise, paints.Rise)), time, i % 2 == 0, nearest: 32, farthest: 70);
        // A large ship on the nautical chart.
        course.Put(Draw(Waters.Boat(beat, 6.5f, paints.Rise, paints.Rise, paints.Rise)), course.On(course.Bar(15.2)).Straight.Moved(36, 20).Up(-PathHeight));

        SceneObject Draw(SceneObject thing)
        {
            foreach (var solid in thing.FindAll<MeshRenderer>())
            {
                solid.IsEnabled = false;
                solid.SceneObject.Add<StaticWireframeRenderer>(wire => wire.WireMaterial = paints.Draft);
            }

            return thing;
        }
    }

    private bool IsSea(double time) => time > Scene(Sea) - 0.01 && time < Scene(Sea + 1) - 0.01;

    private void CrossRiver()
    {
        const float reach = 80, room = 3.5f;
        var middle = course.On((SpanFrom + SpanTo) / 2).Straight.Up(0.067f - PathHeight);
        var piece = new SceneObject("River");
        var river = piece.Part("Water", default);
        var width = CourseWay.Ahead(SpanTo - SpanFrom);
        river.Solid("Sheet " + Bed(width + 2.4f), default, new(1, 0.001f, 1), paints.Sand);
        river.Solid("Sheet " + Bed(width), new(0, 0.009f, 0), new(1, 0.001f, 1), paints.Water);
        river.Flows(SpanFrom - 4 * beat, 2 * beat, ease: Ease.InOutSine);
        course.Put(piece, middle);
        for (var x = -40f; x <= 40; x += room) course.TryTake(middle.Place + new Vector3(x, 0, Bend(x)), room, 0);
        AddRails();
        SendDucks(middle);

        static string Bed(float width)
        {
            const int corners = 40;
            var line = Enumerable.Range(0, corners + 1).Select(static i => 2 * reach * i / corners - reach).ToList();
            return Ink.Shape(line.Select(x => new Vector2(x, Bend(x) - width / 2)).Concat(Enumerable.Reverse(line).Select(x => new Vector2(x, Bend(x) + width / 2))));
        }
    }

    // A giant duck is drawn on the river and becomes real. Later it swims away, and its ducklings follow.
    private void SendDucks(Spot river)
    {
        const int legs = 5, turn = 50;
        const float first = -16.5f, leg = -9;
        var (drawn, real, start) = (course.Bar(10) + 2 * beat, course.Bar(11) + 2 * beat, course.Bar(12) + 2 * beat);
        var family = new SceneObject("Ducks");
        Swim(Sketch(DrawnAnimals.Duck(paints, beat, 3.2f), drawn, real, 11, 12, paints.Sun), first, start);
        for (var i = 1; i <= 3; i++)
            Swim(DrawnAnimals.Duck(paints, beat, 0.95f).Drafted(real + i * beat / 2, paints.Draft, paints.Shade),
                first + 1.9f + 2.7f * i, start + i * beat / 3);
        course.Put(family, river);

        // The ducks follow the bends of the river.
        void Swim(SceneObject duck, float x, double time)
        {
            var part = family.Part("Swims", new(x, 0, Bend(x)));
            for (var i = 0; i < legs; i++, x += leg)
                part = part.Part("Swims", default)
                    .Floats(time + i * beat, beat, 1, new(leg, 0, Bend(x + leg) - Bend(x)), i == 0 ? Ease.InQuad : Ease.Linear);
            part.Part("Gone", default, new(0, -30, 0)).Leaves(time + legs * beat, default, 0.01f)
                .Part("Turns", default).Ticks(time - beat / 2, beat, 1, new(0, turn, 0), Ease.InOutSine).Take(duck);
        }
    }

    // Returns how far the river bends forwards at the distance `x` to the right of the path. The river is straight where the path crosses the river.
    private static float Bend(float x) => 7 * MathF.Sin(x / 11) * Math.Clamp(MathF.Abs(x) / 14 - 0.3f, 0, 1);

    // Adds rails to the path where it is a bridge.
    private void AddRails()
    {
        const float height = 0.9f;
        // The rails end early, because a branch to a diamond begins right after the bridge.
        var (start, end) = (course.On(SpanFrom), course.On(SpanTo - 0.25));
        var length = Vector3.Distance(start.Place, end.Place);
        var bridge = new SceneObject("Bridge");
        foreach (var side in new[] { -1, 1 })
        {
            var rail = bridge.Part("Rail", new(side * (course.FloorAt(SpanFrom).Width / 2 + 0.25f), 0, 0));
            rail.Solid("Cube", new(0, height, 0), new(0.26f, 0.22f, length), paints.White);
            for (var i = -2; i <= 2; i++) rail.Solid("Cube", new(0, height / 2 - 0.3f, i * length / 4), new(0.34f, height + 0.6f, 0.34f), paints.Roof);
        }

        course.Put(bridge, start with { Place = (start.Place + end.Place) / 2 });
    }

    private void SendRocket()
    {
        const float room = 6;
        var start = course.Bar(9);
        var spot = course.FindRoom(start + 2.8, isLeft: true, room, 4, nearest: 1, farthest: 16)!.Value;
        course.Put(new Rocket(paints, beat, 16).TakeOff(course.Bar(8), start), spot with { Time = course.Bar(8) });
        islands.Add((Flat(spot.Place), 9));
        course.Put(Splash(course.Bar(7), 18), spot with { Time = course.Bar(7) });
        course.Put(Moods.Quake(start, 0.25f, 0.6f), course.On(start));
    }

    // Posts beside the path rise one after another.
    private void SetInRows(double from, double to)
    {
        const double every = 0.14, margin = 0.5;
        var row = new SceneObject("Row");
        var aside = Vector3.Transform(new(2.6f, -PathHeight, 0), Maths.FromEuler(new(0, course.On(from).Yaw, 0)));
        for (var time = from + margin; time < to - margin; time += every)
        {
            var place = course.On(time).Place + aside;
            course.TryTake(place, 0.3f, 0);
            var post = row.Part("Post", place).Comes(time, new(0, -2, 0), 0.35f);
            post.Solid("Prism 6", new(0, 0.7f, 0), new(0.36f, 1.4f, 0.36f), paints.Wall);
            post.Solid("Cone 6", new(0, 1.6f, 0), new(0.44f, 0.4f, 0.44f), paints.Roof);
        }

        row.Add<CubedTree>(start => (start.triggerTime, start.gap) = ((float)(from + margin - Lead / 2), (float)every));
        course.Put(row, course.On(from).Straight with { Place = default });
    }

    // A paper plane takes off and flies along with the line.
    private void SendPlane()
    {
        var start = course.Song.Crowns[1];
        var piece = new SceneObject("Paper plane");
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

    // Builds the finish: the castle, two animals, the returning rocket, and a star that turns golden after a perfect run.
    private void Finish()
    {
        var end = course.Song.End;
        BuildGate(end);
        Reserve(DrawnAnimals.Elephant(paints, beat, 0.95f).Drafted(end - beat, paints.Draft, paints.Shade), new(-8.5f, -PathHeight, 2), 3);
        Reserve(DrawnAnimals.Cat(paints, beat, 1.2f).Drafted(end - beat / 2, paints.Draft, paints.Shade), new(8, -PathHeight, 3), 2.5f);
        Reserve(new Rocket(paints, beat, 9).Return(end), new(20, -PathHeight, 14), 3.5f);
        // Keeps the ground in front of the castle free.
        foreach (var x in new[] { -9, 9 }) KeepFree(course.On(end).Place + new Vector3(x, -PathHeight, -2), 7, 1);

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
        var judge = seal.Add<TimeAnimator>(judge => judge.TriggerTime = (float)end + 0.5f);
        judge.OnTriggered.Wire(change.Transform, "IsActive", true);
        judge.OnReseted.Wire(change.Transform, "IsActive", false);
        judge.OnReseted.Wire(golden.Transform, "IsActive", false);
        judge.OnReseted.Wire(drawn.Transform, "IsActive", true);
        Reserve(seal, new(8, -PathHeight, -3.5f), 3);

        void Reserve(SceneObject thing, Vector3 place, float radius)
        {
            course.TryTake(course.On(end).Place + place, radius, 0);
            course.Put(thing, course.On(end).Straight.Moved(place.X, place.Z).Up(place.Y));
        }
    }
}

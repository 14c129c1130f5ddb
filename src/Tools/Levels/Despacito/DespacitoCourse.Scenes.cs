/*
 * Fills the beach and the sea around the path with scenery, and builds the barriers for trial
 * runs. Objects are placed by song time: a method asks the course for the spot beside the path at
 * a given second, then puts the object there. Shared times such as `draws`, `returns`, `dives` and
 * `surfaces` decide which scenery may appear and when it sinks. Scenery in the water goes through
 * `Afloat` or `Foams`, which set its height from the tide levels, while beach objects go through
 * `PutOnSand`, which may drop them.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The animals, boats and loudspeakers of the beach and the sea.
internal sealed partial class DespacitoCourse
{
    // Boats and buoys float on the sea, and fish leap out of it.
    private void AddSeaLife()
    {
        // What still floats on the sea sinks when the line dives.
        var leaves = dives + 0.2;
        // Of four steps, the second brings a boat and the third a buoy, and the other two stay
        // empty. Boats thus have odd numbers and ask for the right side, while buoys have even
        // numbers and ask for the left.
        foreach (var (i, time) in course.Beats(returns + 2, dives - 3, every: 0.5).Index())
        {
            var isLeft = i % 2 == 0;
            if (i % 4 == 1)
            {
                var boat = Waters.Boat(beat, 1.3f + 0.5f * Any(i, 50), paint.Cream, paint.Coral, i % 8 == 1 ? paint.Cream : paint.Coral);
                course.PutFree(Sinks(Afloat(boat), leaves), time + 2, isLeft, 2.4f, 3, 3, 20);
            }
            else if (i % 4 == 2)
            {
                var buoy = Waters.Buoy(0, beat, 1, paint.Coral, paint.Cream, Color.White);
                course.PutFree(Sinks(Afloat(buoy), leaves), time + 2, isLeft, 1.1f, 1.6f, 0.8f, 12);
            }
        }

        // Adds loudspeakers and boats far from the path, which are meant for wide windows.
        foreach (var (i, time) in course.Beats(-2, course.Song.End + 6, every: 2).Index())
        {
            // Leaves out the time around the ebb and the time around the dive. `&&` binds more
            // tightly than `||`, so these are two separate ranges.
            if (time > draws - 3 && time < returns || time > dives - 4 && time < surfaces + 1) continue;
            // Lifts the spot from the ground to the water level of that time. That is why the
            // boats below pass `water: 0` instead of the default, which would add the depth a
            // second time.
            var spot = course.OnGround(time + 2, i % 2 == 0, 24 + 14 * Any(i, 60)).Up(Depth + (time < draws ? Ebb : Flood));
            // A tower stands at every third number until four seconds before phrase 7; after that,
            // these numbers give boats too. For towers after the dive, `flooded` is a time near
            // the surfacing, so that `Foams` doesn't end their foam at the dive.
            course.Put(i % 3 == 0 && time < course.Phrase(7) - 4
                ? Foams(Beach.Tower(Around(time), 3, 3.6f, paint.OtherHut), 3.6f, time + 8,
                    water: time < draws ? -0.3f : 0, flooded: time > dives ? surfaces - 0.7 : 0)
                : Afloat(Waters.Boat(beat, 1.8f + Any(i, 61), paint.Cream, paint.Coral, i % 3 == 1 ? paint.Cream : paint.Coral), water: 0), spot);
        }

        var fauna = new Fauna(paint.Coral, paint.Cream, paint.Cream, paint.Dark);
        // The numbering runs on across both groups of notes, and every second note gets a fish.
        // Numbers 0, 4, 8 give coral fish on the left, and 2, 6, 10 cream ones on the right.
        foreach (var (i, note) in course.Notes("steel", 4).Concat(course.Notes("steel", 7)).Index())
            if (i % 2 == 0) course.PutFree(fauna.Fish(note, 1.2f, i % 4 == 0 ? paint.Coral : paint.Cream), note + 1.2, i % 4 == 0, 1.5f, 1.6f, 0.6f, 14);
    }

    // Adds foam around the sandbanks.
    private void AddSurf(SceneObject water)
    {
        // Keeps the foam above the waves.
        const float height = 0.24f;
        // A bank is a flattened ball whose top lies at the level of the sand. This is the share of
        // its full width that it has at the height of the foam: 0.6 of the half height away from
        // the centre leaves sqrt(1 - 0.36) = 0.8. The height must stay within the bank, or the
        // root is not a number.
        var shore = MathF.Sqrt(1 - MathF.Pow((Ebb + height + Depth + BankHeight / 2) / (BankHeight / 2), 2));
        var shoreline = new Shoreline([.. Banks().Select(bank => (bank.Spot, bank.Size * shore))], beat);
        shoreline.Lay(water, height, 2, 0, isLate: false, paint.Crest);
        // Lies 0.08 lower than the crest, so that the crest stays visible where the two overlap.
        shoreline.Lay(water, height - 0.08f, 4.8f, 2, isLate: true, paint.Spray);
    }

    private void AddBeachLife()
    {
        course.Pattern(Motifs.Ripple, paint.Track, -1, draws - 1, 4.5f, away: 6);
        foreach (var (i, time) in course.Beats(-1.5, draws - 2, every: 1).Index())
        {
            PutOnSand(Towel(i), time + 1.6, i % 2 == 1, 1.9f, 0.4f, 0.5f, 9);
            // The palm first tries the side of the towel, and the parasol the opposite one.
            if (i % 3 == 0) PutOnSand(Woods.Palm(0, beat, 5.5f + 2 * Any(i, 20), paint.Cream, paint.Palm), time + 2, i % 2 == 1, 3.2f, 7, 7.5f, 18);
            else
                PutOnSand(Beach.Parasol(2.6f + 0.5f * Any(i, 21), paint.Cream, i % 2 == 0 ? paint.Coral : paint.Teal, paint.Cream),
                    time + 2, i % 2 == 0, 1.5f, 2.4f, 0.8f, 14);
        }

        // These stand at times before the start of the song, from -0.8 down to -2.55 seconds, and
        // each keeps half a unit to five and a half units away at least.
        for (var i = 0; i < 6; i++)
            PutOnSand(Beach.Parasol(2.4f, paint.Cream, i % 2 == 0 ? paint.Teal : paint.Coral, paint.Cream),
                -0.8 - 0.35 * i, i % 2 == 0, 1.5f, 2.4f, 0.5f + i, 14);
        AddEagles(course.Bar(7.5));
        foreach (var bar in new[] { 3, 5 })
            PutOnSand(Beach.Crab(course.Bar(bar) - 1, course.Bar(bar + 2), beat, 1.3f, paint.Coral, paint.Cream),
                course.Bar(bar) + 1.5, bar % 2 == 0, 1.6f, 1, 0.6f, 8);
    }

    // Tries to put an object on the beach, first on the given side of the path, then on the other side. Omits the object if both attempts fail.
    private void PutOnSand(SceneObject thing, double time, bool isLeft, float radius, float height, float nearest, float farthest)
    {
        // A side counts as failed if it has no room, and also if its free spot is not on sand.
        foreach (var side in new[] { isLeft, !isLeft })
            if (course.FindRoom(time, side, radius, height, nearest, farthest) is { } spot && IsOnSand(spot.Place))
            {
                course.Put(thing, spot);
                return;
            }
    }

    private SceneObject Towel(int number)
    {
        var towel = new SceneObject("Towel");
        var lies = towel.Part("Lies", new(0, 0.08f, 0), new(0, 70 * Any(number, 24) - 35, 0));
        lies.Solid("Cube", default, new(2.2f, 0.06f, 3.8f), paint.Cream);
        // The stripes are slightly wider than the cloth and lie 0.02 higher, as faces in the same
        // plane would flicker.
        for (var stripe = -1; stripe <= 1; stripe++)
            lies.Solid("Cube", new(0, 0.02f, 1.2f * stripe), new(2.22f, 0.06f, 0.6f), number % 2 == 0 ? paint.Coral : paint.Teal);
        return towel;
    }

    // A huge beach ball hops ahead of the line, from one side of the path to the other.
    private void BounceTheBall()
    {
        const float size = 7, leap = 8.5f, ahead = 28;
        var (from, to, bar) = (course.Phrase(2), course.Phrase(3), course.Song.BarLength);
        // Half the size above the sand, so that the ball touches the ground between hops.
        var start = new Vector3(Beside(from, true), size / 2 - Depth, course.On(from).Place.Z + ahead);
        var piece = course.Root.Part("Beach ball", start);
        // Each movement has its own nested part, so that leaving, travelling forward, crossing,
        // hopping and spinning add up instead of overwriting each other.
        var way = piece.Part("Gone", default).Leaves(to, new(70, 26, 40), 2.4f, Ease.OutSine)
            .Part("Way", default).Floats(from, (float)(to - from), 1, new(0, 0, CourseWay.Ahead(to - from)), Ease.Linear).Part("Aside", default);
        // `bar / beat` is the number of beats in a bar, so the ball crosses once a bar. It starts
        // on the right, and number 0 sends it to the left.
        foreach (var (i, time) in course.Beats(from, to - 0.1, every: bar / beat).Index())
        {
            way.Floats(time + beat, beat, 1, new(Beside(time + beat, i % 2 == 1) - start.X, 0, 0), Ease.Linear);
            // Tries to claim the ball's lane in steps of a quarter second until the next crossing.
            // The result is not checked, so the ball comes even where a claim fails.
            for (var late = 0.0; late < bar; late += 0.25)
                course.TryTake(new(Beside(time + beat, i % 2 == 1), -Depth, course.On(time + beat + late).Place.Z + ahead), size / 2, 1);
        }

        // Two moves of half a beat make one hop, up and down. Rounding keeps a quotient such as
        // 15.999 from losing a beat. The spin cuts its quotient off instead, but has three spare
        // turns that last into the ball's departure.
        way.Part("Hop", default).Floats(from, beat / 2, 2 * (int)Math.Round((to - from) / beat), new(0, leap, 0), Ease.OutQuad)
            .Part("Spin", default, new(20, 0, 24)).Ticks(from, beat, (int)((to - from) / beat) + 3, new(100, 0, 0), Ease.Linear)
            .Take(BeachBall.Build(size, paint.Cream, paint.Coral, paint.Teal));

        // Returns the x coordinate of a position beside the path.
        float Beside(double time, bool isRight)
        {
            // Looks at the whole stretch of path that the ball accompanies, not at one point, so
            // that a bend can't run into it. If the path reaches x = 3, the ball's centre lies at
            // 3 + 3.5 + 2 = 8.5 on the right.
            var path = course.Beats(time + 2.4, time + bar + 4, 0.25).Select(moment => course.Way.At(moment).X).ToArray();
            return isRight ? path.Max() + size / 2 + 2 : path.Min() - size / 2 - 2;
        }
    }

    // Eagles sit on posts and fly away as the line approaches.
    private void AddEagles(double time)
    {
        var group = new SceneObject("Eagles");
        group.Add<EagleTriggerController>();
        var spot = course.On(time).Straight;
        Vector3[] way = [new(-4, 6, 16), new(3, 8, 22), new(12, 9, 34), new(20, 12, 60), new(44, 22, 130)];
        for (var i = 0; i < 3; i++)
        {
            // Without free room, the post takes a spot at a fixed distance of 10, 12 or 14, which
            // is not checked.
            var post = course.FindRoom(time + 1.6 + 0.35 * i, i % 2 == 0, 0.8f, 3.2f, 2, 12) ?? course.OnGround(time + 1.6, true, 10 + 2 * i);
            var pile = new SceneObject("Post");
            // The post sinks 0.2 seconds before the time for which its spot was sought.
            var stem = pile.Part("Sink", default).Leaves(time + 1.4 + 0.35 * i, new(0, -8, 0), 1);
            stem.Solid("Prism 6", new(0, 1.1f, 0), new(0.6f, 4.2f, 0.6f), paint.Cream);
            foreach (var band in new[] { 1.2f, 2.4f }) stem.Solid("Prism 6", new(0, band, 0), new(0.66f, 0.6f, 0.66f), paint.Coral);
            course.Put(pile, post);
            // Shifts the common route for each eagle by -2.6, 0 or 2.6 sideways, and a little up
            // and forward, so that they fly in a staggered group.
            var points = way.Select(place => group.Part("Point", place + new Vector3(2.6f * (i - 1), 0.8f * i, 2 * i)).Transform).ToArray();
            var eagle = Beach.Eagle(2.2f, paint.Teal, paint.Cream, points, 11, isLeader: i == 0);
            eagle.SetParent(group);
            // The eagle is a child of the group, which is put at `spot` in the end, so the place
            // of the post is converted to an offset from there.
            eagle.Transform.LocalPosition = post.Place + new Vector3(0, 3.7f, 0) - spot.Place;
            eagle.Transform.LocalEulerAngles = new(0, 20 * (i - 1), 0);
        }

        var alarm = group.Part("Alarm", default);
        alarm.Add<BoxCollider>(static box => (box.Size, box.IsTrigger) = (new(30, 6, 0.5f), true));
        // The search covers the group's children, so the eagles must have been attached before.
        alarm.Add<EagleTrigger>(trigger => trigger.eagleScript = group.Find<EagleMovement>());
        course.Put(group, spot);
    }

    // Towers of loudspeakers rise out of the sea.
    private void RaiseTheChoir()
    {
        const float width = 3.6f, height = 9.4f;
        foreach (var (i, time) in course.Beats(course.Bar(13), dives - 1.5, every: 1).Index())
        {
            // A tower sinks 0.4 seconds after the time for which it is placed, but no later than
            // just after the dive. One that rises two seconds before the dive would stay until
            // `dives + 1.4`, and is cut to `dives + 0.2`.
            var (tower, sinks) = (new SceneObject("Singer"), Math.Min(time + 3.4, dives + 0.2));
            tower.Part("Rise", default).Rises(time, new(0, -height - 3, 0), 0.8f)
                .Take(Sinks(Beach.Tower(Around(time + 2), 2, width, i % 2 == 0 ? paint.Hut : paint.OtherHut, 1.5f), sinks));
            // The foam hangs on the outer object and not on the rising part, so it stays at the
            // surface while the tower moves through it.
            Foams(tower, width, sinks, flooded: time);
            views.PutClear(course, tower, time + 3, i % 2 == 0, 0.7f * width, height, 4, 26);
        }
    }

    // Builds the barriers at which trial runs of this event level end.
    private void EndTrials()
    {
        ColorSet[] looks = [.. paint.Phrases];
        foreach (var (i, bar) in new[] { 7, 14, 16 }.Index())
        {
            var (time, wall) = (course.Bar(bar), new SceneObject("Wall"));
            foreach (var side in new[] { -1, 1 }) wall.Solid("Prism 6", new(side * 2.2f, 1.6f, 0), new(0.4f, 3.2f, 0.4f), paint.Cream);
            wall.Solid("Cube", new(0, 1.7f, 0), new(4.2f, 1.5f, 0.12f), paint.Coral);
            for (var stripe = -2; stripe <= 2; stripe++) wall.Solid("Cube", new(stripe * 0.8f, 1.7f, 0), new(0.34f, 1.52f, 0.16f), paint.Cream);
            // Phrases count from 1 and the array from 0, hence the subtraction.
            course.AddTrialPoint(time, i + 1, looks[course.PhraseAt(time) - 1], DespacitoLevel.Air, wall);
        }

        var stage = new SceneObject("Stage", course.Root);
        stage.Add<LevelSavePostionSet>();
        stage.Add<LevelBattleConfig>(static config => config.lerpVec = new(3.2f, 4, 3.6f));
    }

    // Adds foam around a tower in the sea. `water` is the height of the water above the tower's position, and `flooded` the time in seconds at which
    // the water arrives.
    private SceneObject Foams(SceneObject tower, float width, double passed, float water = Depth + Flood, double flooded = 0)
    {
        // Foam that came before the dive is gone 0.3 seconds ahead of it, even if its tower stays
        // longer. Later foam lasts until `passed`.
        var until = flooded < dives ? Math.Min(passed, dives - 0.3) : passed;
        var foam = tower.Part("Foam", new(0, water + Crest, 0)).Shrinks(until, new(0.04f, 1, 0.04f), 0.6f)
            .Part("Comes", default).Rises(flooded, new(0, -6, 0)).Part("Swell", default).Swells(0, beat, -1, new(1.12f, 1, 1.12f));
        foam.Solid("Cylinder 16", default, new(1.75f * width, 0.02f, 1.5f * width), paint.Spray);
        // The crest is narrower than the spray and 0.02 higher, which leaves a rim of spray around
        // it.
        foam.Solid("Cylinder 16", new(0, 0.02f, 0), new(1.4f * width, 0.02f, 1.15f * width), paint.Crest);
        return tower;
    }

    // Makes an object bob on the water. `water` is the height of the water above the object's position.
    private static SceneObject Afloat(SceneObject thing, float water = Depth + Flood)
    {
        var piece = new SceneObject("Afloat");
        // The bobbing happens on an inner part, so the outer object can be placed freely without
        // disturbing it.
        piece.Part("Bob", new(0, water + 0.3f, 0)).Take(thing).Add<Floating>(static bob => (bob.perRadian, bob.radius) = (0.045f, 0.16f));
        return piece;
    }
}

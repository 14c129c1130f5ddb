using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The animals, boats and loudspeakers of the beach and the sea.
internal sealed partial class DespacitoCourse
{
    // Adds the sky and distant objects. The sun has the rings of a loudspeaker, which swell with the bass.
    private void AddHorizon()
    {
        const float far = Daybreak.Distance;
        var backdrop = new SceneObject("Horizon", course.Root);
        backdrop.Add<Backdrop>();
        var horizon = views.Horizon(backdrop);
        var ring = views.Ring(horizon);
        ring.Surround(paint.Sky, far + 8);
        AddBeams(ring);
        // The sun is hidden from the dive until phrase 7 of the song.
        var sun = ring.Part("Sun", new(0, -18, far + 4)).Floats(dives, 1, 1, new(0, -40, 0)).Floats(course.Phrase(7) - 1, 1.2f, 1, default, Ease.OutBack)
            .Part("Size", default).Swells(course.Phrase(2), 2.6f, 1, new(0.75f, 0.75f, 1))
            .Swells(course.Phrase(7) - 1, 0.5f, 1, new(0.5f, 0.5f, 1));
        // The sun grows at the beginning of bars 24 to 27.
        foreach (var (i, size) in new[] { 0.64f, 0.78f, 0.92f, 1.08f }.Index()) sun.Swells(course.Bar(24 + i), 0.5f, 1, new(size, size, 1), Ease.OutBack);
        PlayedNote[] beats = [.. bass.Select(static note => new PlayedNote(note, 0, 1))];
        for (var i = 0; i < 4; i++)
            sun.Part("Ring", new(0, 0, -0.4f * i)).Answers([.. beats.Select(note => note with { Time = note.Time + 0.05 * (3 - i) })], ring =>
            {
                ring.stretch = new(1.09f, 1.09f, 1);
                ring.attack = 0.05f;
                ring.release = 0.35f;
            })
                .Solid("Cylinder 40", default, new(46 - 11.5f * i, 0.1f, 46 - 11.5f * i), i % 2 == 0 ? paint.Sun : paint.Ring, new(-90, 0, 0));
        ring.Part("Moon", new(13.5f, 0, far + 7)).Rises(surfaces + 0.4, new(0, -50, 0), 3, Ease.OutCubic).Part("Sets", default)
            .Leaves(course.Phrase(7) - 0.7, new(0, -50, 0), 0.7f).Board(Daybreak.Crescent, default, 4.4f, 4.4f, 0.1f, paint.FarBelly);
        PlayedNote[] heard = [.. beats.Where(note => note.Time > surfaces && note.Time < course.Phrase(7) + 1)];
        ring.Part("Great jellyfish", new(-4, -8.1f, far + 2)).Rises(surfaces - 0.6, new(0, -40, 0), 1.1f, Ease.OutCubic)
            .Part("Rises higher", default).Rises(surfaces + 2, new(0, -11, 0), 7, Ease.InOutSine)
            .Part("Away", default).Leaves(course.Phrase(7) - 0.7, new(0, 60, 0), 0.8f)
            .Take(Jellyfish.Build(13, 3, heard, beat, paint.Bell, paint.BellRing, paint.Arms));
        for (var i = 0; i < 12; i++)
        {
            var side = i % 2 == 0 ? 1 : -1;
            var angle = side * (15 + 6.4f * (i / 2)) + 2 * Any(i, 3);
            var (width, height) = (6 + 2 * Any(i, 4), 20 + 11 * Any(i, 5));
            horizon.Part("Side", default, new(0, angle, 0))
                .Part("Tower", new(0, -36, far + 6))
                .Answers(beats.Where((_, n) => n % 3 == i % 3), tower => (tower.stretch, tower.release) = (new(1, 1.05f, 1), 0.3f))
                .Board("-0.5,0 0.5,0 0.5,0.84 0.62,0.84 0,1 -0.62,0.84 -0.5,0.84", default, width, height, 0.1f, paint.Far);
        }
    }

    // Sunlight falls through the water, from the surface above the camera.
    private void AddBeams(SceneObject ring)
    {
        var beams = ring.Part("Beams", new(-16, 40, Daybreak.Distance + 5)).Rises(dives - 0.5, new(0, 90, 0), 1.2f, Ease.OutCubic)
            .Part("Away", default).Leaves(surfaces - 1.3, new(0, 90, 0), 1);
        foreach (var (i, (angle, width)) in new[] { (-38, 10), (-26, 17), (-14, 8), (-3, 16), (10, 9), (21, 18), (33, 10), (44, 14) }.Index())
            beams.Part("Beam", new(0, 0, 0.2f * i), new(0, 0, 180 + angle)).Sways(dives - 1 + 0.3 * i, 4 * beat, -1, new(0, 0, i % 2 == 0 ? 4 : -4))
                .Wedge(90, 0.6f * width, paint.Beam);
    }

    // A reef of tall corals and weed grows beside the path where the line dives.
    private void GrowTheReef()
    {
        foreach (var (i, time) in course.Beats(dives - 3, surfaces + 1, every: 0.5).Index())
        {
            var size = 5 + 4 * Any(i, 140);
            var (piece, away) = (new SceneObject("Reef"), new Vector3(0, -1.7f * size, 0));
            // The reef rises when the line dives, and sinks before the line surfaces. At other times, its tallest corals would stick out of the sea.
            var reef = piece.Part("Rise", default).Rises(dives - 0.4, away, 0.8f, Ease.OutSine).Part("Sink", default).Leaves(surfaces - 1, away, 0.9f);
            reef.Solid("Facets 9", new(0, 0.1f * size, 0), new Vector3(1.3f, 0.6f, 1) * size, paint.Rock, new(0, 90 * Any(i, 141), 0));
            reef.Solid("Facets 8", new(0.5f * size, 0, -0.3f * size), new Vector3(0.7f, 0.4f, 0.6f) * size, paint.Teal, new(0, 90 * Any(i, 142), 0));
            for (var branch = 0; branch < 3; branch++)
                reef.Part("Branch", new Vector3(0.32f * (branch - 1), 0.24f, -0.1f * branch) * size, new(0, 120 * branch, 0))
                    .Take(i % 3 == 2 ? Woods.Grass(i + branch, beat, 1.2f * size, paint.Palm)
                        : Woods.Bare(i + branch, 0, (0.9f - 0.16f * branch) * size, (i + branch) % 3 == 0 ? paint.Cream : paint.Coral));
            views.PutClear(course, piece, time + 2.4, i % 2 == 0, 0.8f * size, 1.4f * size, nearest: 2, farthest: 34);
        }
    }

    // Boats and buoys float on the sea, and fish leap out of it.
    private void AddSeaLife()
    {
        foreach (var (i, time) in course.Beats(returns + 2, dives - 3, every: 0.5).Index())
        {
            var isLeft = i % 2 == 0;
            if (i % 4 == 1)
                course.PutFree(Afloat(Waters.Boat(beat, 1.3f + 0.5f * Any(i, 50), paint.Cream, paint.Coral, i % 8 == 1 ? paint.Cream : paint.Coral)),
                    time + 2, isLeft, 2.4f, 3, 3, 20);
            else if (i % 4 == 2) course.PutFree(Afloat(Waters.Buoy(0, beat, 1, paint.Coral, paint.Cream, Color.White)), time + 2, isLeft, 1.1f, 1.6f, 0.8f, 12);
        }

        // Adds loudspeakers and boats far from the path, which are meant for wide windows.
        foreach (var (i, time) in course.Beats(-2, course.Song.End + 6, every: 2).Index())
        {
            if (time > draws - 3 && time < returns || time > dives - 4 && time < surfaces + 1) continue;
            var spot = course.OnGround(time + 2, i % 2 == 0, 24 + 14 * Any(i, 60)).Up(Depth + (time < draws ? Ebb : Flood));
            course.Put(i % 3 == 0 && time < course.Phrase(7) - 4
                ? Foams(Beach.Tower(Around(time), 3, 3.6f, paint.OtherHut), 3.6f, time + 8,
                    water: time < draws ? -0.3f : 0, flooded: time > dives ? surfaces - 0.7 : 0)
                : Afloat(Waters.Boat(beat, 1.8f + Any(i, 61), paint.Cream, paint.Coral, i % 3 == 1 ? paint.Cream : paint.Coral), water: 0), spot);
        }

        var fauna = new Fauna(paint.Coral, paint.Cream, paint.Cream, paint.Dark);
        foreach (var (i, note) in course.Notes("steel", 4).Concat(course.Notes("steel", 7)).Index())
            if (i % 2 == 0) course.PutFree(fauna.Fish(note, 1.2f, i % 4 == 0 ? paint.Coral : paint.Cream), note + 1.2, i % 4 == 0, 1.5f, 1.6f, 0.6f, 14);
    }

    // Adds foam around the sandbanks.
    private void AddSurf(SceneObject water)
    {
        // Keeps the foam above the waves.
        const float height = 0.24f;
        var shore = MathF.Sqrt(1 - MathF.Pow((Ebb + height + Depth + BankHeight / 2) / (BankHeight / 2), 2));
        var shoreline = new Shoreline([.. Banks().Select(bank => (bank.Spot, bank.Size * shore))], beat);
        shoreline.Lay(water, height, 2, 0, isLate: false, paint.Crest);
        shoreline.Lay(water, height - 0.08f, 4.8f, 2, isLate: true, paint.Spray);
    }

    private void AddBeachLife()
    {
        course.Pattern(Motifs.Ripple, paint.Track, -1, draws - 1, 4.5f, away: 6);
        foreach (var (i, time) in course.Beats(-1.5, draws - 2, every: 1).Index())
        {
            PutOnSand(Towel(i), time + 1.6, i % 2 == 1, 1.9f, 0.4f, 0.5f, 9);
            if (i % 3 == 0) PutOnSand(Woods.Palm(0, beat, 5.5f + 2 * Any(i, 20), paint.Cream, paint.Palm), time + 2, i % 2 == 1, 3.2f, 7, 7.5f, 18);
            else
                PutOnSand(Beach.Parasol(2.6f + 0.5f * Any(i, 21), paint.Cream, i % 2 == 0 ? paint.Coral : paint.Teal, paint.Cream),
                    time + 2, i % 2 == 0, 1.5f, 2.4f, 0.8f, 14);
        }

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
        for (var stripe = -1; stripe <= 1; stripe++)
            lies.Solid("Cube", new(0, 0.02f, 1.2f * stripe), new(2.22f, 0.06f, 0.6f), number % 2 == 0 ? paint.Coral : paint.Teal);
        return towel;
    }

    // A huge beach ball hops ahead of the line, from one side of the path to the other.
    private void BounceTheBall()
    {
        const float size = 7, leap = 8.5f, ahead = 28;
        var (from, to, bar) = (course.Phrase(2), course.Phrase(3), course.Song.BarLength);
        var start = new Vector3(Beside(from, true), size / 2 - Depth, course.On(from).Place.Z + ahead);
        var piece = course.Root.Part("Beach ball", start);
        var way = piece.Part("Gone", default).Leaves(to, new(70, 26, 40), 2.4f, Ease.OutSine)
            .Part("Way", default).Floats(from, (float)(to - from), 1, new(0, 0, CourseWay.Ahead(to - from)), Ease.Linear).Part("Aside", default);
        foreach (var (i, time) in course.Beats(from, to - 0.1, every: bar / beat).Index())
        {
            way.Floats(time + beat, beat, 1, new(Beside(time + beat, i % 2 == 1) - start.X, 0, 0), Ease.Linear);
            for (var late = 0.0; late < bar; late += 0.25)
                course.TryTake(new(Beside(time + beat, i % 2 == 1), -Depth, course.On(time + beat + late).Place.Z + ahead), size / 2, 1);
        }

        way.Part("Hop", default).Floats(from, beat / 2, 2 * (int)Math.Round((to - from) / beat), new(0, leap, 0), Ease.OutQuad)
            .Part("Spin", default, new(20, 0, 24)).Ticks(from, beat, (int)((to - from) / beat) + 3, new(100, 0, 0), Ease.Linear)
            .Take(BeachBall.Build(size, paint.Cream, paint.Coral, paint.Teal));

        // Returns the x coordinate of a position beside the path.
        float Beside(double time, bool isRight)
        {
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
            var post = course.FindRoom(time + 1.6 + 0.35 * i, i % 2 == 0, 0.8f, 3.2f, 2, 12) ?? course.OnGround(time + 1.6, true, 10 + 2 * i);
            var pile = new SceneObject("Post");
            var stem = pile.Part("Sink", default).Leaves(time + 1.4 + 0.35 * i, new(0, -8, 0), 1);
            stem.Solid("Prism 6", new(0, 1.1f, 0), new(0.6f, 4.2f, 0.6f), paint.Cream);
            foreach (var band in new[] { 1.2f, 2.4f }) stem.Solid("Prism 6", new(0, band, 0), new(0.66f, 0.6f, 0.66f), paint.Coral);
            course.Put(pile, post);
            var points = way.Select(place => group.Part("Point", place + new Vector3(2.6f * (i - 1), 0.8f * i, 2 * i)).Transform).ToArray();
            var eagle = Beach.Eagle(1.5f, paint.Dark, paint.Cream, points, 11, isLeader: i == 0);
            eagle.SetParent(group);
            eagle.Transform.LocalPosition = post.Place + new Vector3(0, 3.7f, 0) - spot.Place;
            eagle.Transform.LocalEulerAngles = new(0, 20 * (i - 1), 0);
        }

        var alarm = group.Part("Alarm", default);
        alarm.Add<BoxCollider>(static box => (box.Size, box.IsTrigger) = (new(30, 6, 0.5f), true));
        alarm.Add<EagleTrigger>(trigger => trigger.eagleScript = group.Find<EagleMovement>());
        course.Put(group, spot);
    }

    // A whale swims with the line and leaps out of the sea.
    private void FollowTheWhale()
    {
        var whale = new Whale(paint);
        course.Put(Moods.Fog(course.Phrase(4) - 0.4, 58, 120), course.On(course.Phrase(4)));
        SwimBeside(whale, returns + 3.2, course.Bar(12.7));
        LeapBeforeTheDive();
        var meets = (dives + surfaces) / 2;
        PlayedNote[] heard = [.. Around(meets - 3).Concat(Around(meets + 3)).Distinct().Select(static note => new PlayedNote(note, 0, 1))];
        var place = course.On(meets).Place with { X = (course.On(dives).Place.X + course.On(surfaces).Place.X) / 2, Y = -2.4f };
        course.Root.Part("Meeting", place).Part("Gone", default).Leaves(surfaces - 0.8, new(0, -9, 0), 0.7f)
            .Part("Way", default).Passes(meets, new(0, 0, 8.6f), 8, 9)
            // In the middle of the dive the line leaves to the left, and the whale fills the free ground behind the line.
            .Part("Falls back", default).Floats(course.Bar(16.75), 1.5f, 1, new(5, 0, -9)).Floats(course.Bar(17.7), 1.6f, 1, default)
            .Take(whale.Swimming(heard, beat, isLit: true));

        // Rings of light spread from the whale over the sea floor.
        foreach (var time in course.Beats(dives + 1, surfaces - 1.5, every: 2))
            SoundRings.Spread(course.Root, new(place.X, -Abyss + 0.08f, place.Z + 3 + 8.6f * (float)(time - meets)), time, 30, paint.Sound);

        // Reserves the whale's route, so that no other object stands there.
        for (var z = course.On(dives).Place.Z - 12; z < course.On(surfaces).Place.Z + 16; z += 3)
            for (var aside = -10.8f; aside < 11; aside += 2.4f) course.TryTake(new(place.X + aside, -Abyss, z), 1.4f, 0);

        heard = [.. bass.Where(note => note > course.Phrase(7) - 1 && note < course.Phrase(8) + 3).Select(static note => new PlayedNote(note, 0, 1))];
        var backdrop = new SceneObject("Leaps", course.Root);
        backdrop.Add<Backdrop>();
        var horizon = views.Horizon(backdrop);
        var sea = horizon.Part("Sea", new(-1.5f, -30, Daybreak.Distance + 1));
        sea.Transform.LocalScale = new(1.6f);
        sea.Take(whale.Leap(course.Bar(23) - 0.6, 2.2f, 1, 12, heard));
    }

    // Rays (flat fish) glide below the path, near the camera. `Aside` is the distance of a ray to the right of the path, `Behind` its distance behind
    // the line.
    private void FollowTheRays(double from, double to, Material skin, params (float Aside, float Behind, float Size)[] rays)
    {
        const double step = 0.4;
        PlayedNote[] heard = [.. bass.Where(note => note > from && note < to + 2).Select(static note => new PlayedNote(note, 0, 1))];
        var strokes = 2 * (int)Math.Ceiling((to + 2 - from) / beat / 2);
        foreach (var (i, (aside, behind, size)) in rays.Index())
        {
            var (start, side) = (Near(from), aside < 0 ? -1 : 1);
            var way = course.Root.Part("Gliding", start).Part("Comes", default).Comes(from + 0.5 * i, new(8 * side, 0, -24), 2.4f, Ease.OutSine)
                .Part("Goes", default).Leaves(to + 0.3 * i, new(3 * side, 0, -26), 2).Part("Way", default);
            for (var time = from; time < to + 2.4; time += step) way.Floats(time, (float)step, 1, Near(time + step) - start, Ease.Linear);
            way.Part("Heading", default, new(0, 14 * side, 0)).Sways(from, 2 * beat, strokes / 2, new(0, 8, 0))
                .Take(Ray.Build(size, from, beat, strokes, heard, skin, paint));

            Vector3 Near(double time) => new(course.Way.MeanX(time - 0.3, 4, 0.25) + aside, Flood + Crest + 0.04f + 0.05f * i,
                course.On(time).Place.Z - behind);
        }
    }

    private void LeapBeforeTheDive()
    {
        const float size = 1.5f, radius = 27, ahead = 32, yaw = -17;
        var time = course.Bar(13.8);
        var middle = course.On(time).Straight.Moved(-0.14f * (ahead + 40), ahead);
        var spot = middle with { Place = middle.Place with { Y = Flood }, Yaw = yaw };
        for (var aside = -size * radius; aside <= size * radius; aside += 4) course.TryTake(spot.Moved(aside, 0).Place, 5, 0);
        Breach(spot, time, radius, 5.2f, size, roll: 62);
    }

    // Towers of loudspeakers rise out of the sea.
    private void RaiseTheChoir()
    {
        const float width = 3.6f, height = 9.4f;
        foreach (var (i, time) in course.Beats(course.Bar(13), dives - 1.5, every: 1).Index())
        {
            var tower = new SceneObject("Singer");
            tower.Part("Rise", default).Rises(time, new(0, -height - 3, 0), 0.8f)
                .Take(Sinks(Beach.Tower(Around(time + 2), 2, width, i % 2 == 0 ? paint.Hut : paint.OtherHut, 1.5f), time + 3.4));
            Foams(tower, width, time + 3.4, flooded: time);
            views.PutClear(course, tower, time + 3, i % 2 == 0, 0.7f * width, height, 4, 26);
        }
    }

    // The whale swims beside the path and blows.
    private void SwimBeside(Whale whale, double from, double to)
    {
        const float height = 9, heading = 44, size = 1.7f;
        var (start, bar) = (Beside(from), (float)course.Song.BarLength);
        var way = course.Root.Part("Surfacing", start).Part("Comes", default).Comes(from, new(0, -16, 0), 2.4f, Ease.OutSine)
            .Part("Sinks", default).Leaves(to, new(0, -20, 0), 2).Part("Way", default);
        for (var time = from; time < to + 2; time += bar) way.Floats(time, bar, 1, Beside(time + bar) - start, Ease.Linear);
        PlayedNote[] heard = [.. bass.Where(note => note > from && note < to + 2).Select(static note => new PlayedNote(note, 0, 1))];
        var strokes = (int)((to - from) / beat / 2) + 2;
        way = way.Part("Size", default);
        way.Transform.LocalScale = new(size);
        way.Part("Foam", new(0, -0.3f, 0), new(0, heading, 0)).Swells(from, beat * 2, strokes, new(1.16f, 1, 1.1f))
            .Solid("Cylinder 20", new(0, 0, 2), new(13, 0.02f, 27), paint.Spray);
        // The whale is tilted, so that the player sees the loudspeakers on its back.
        way.Part("Heaves", default).Floats(from, beat * 2, strokes, new(0, -1.8f, 0))
            .Part("Nods", default, new(-9, heading, 0)).Sways(from, beat * 2, strokes, new(15, 0, 0))
            .Part("Rolls", default, new(0, 0, -42)).Take(whale.Swimming(heard, beat, height));
        // The whale blows twice a bar. Between two spouts, the water hides the plume.
        var plume = way.Part("Spout", new(4.6f, -14, 6));
        for (var time = from + 2.4; time < to; time += bar / 2) plume.Floats(time, 0.6f, 2, new(0, 19, 0), Ease.OutQuad);
        foreach (var side in new[] { -1, 1 })
            plume.Board(Ink.Stroke(Ink.Round(new(0, 0, 0.9f), new(0.3f * side, 6, 1.3f), new(2.2f * side, 10.4f, 2), new(5.2f * side, 10.6f, 1.7f), new(7 * side, 7.4f, 0.4f))),
                new(0, 0, 0.06f * side), 1.1f, 1.3f, 0.05f, paint.Crest);
        for (var time = from; time < to + 2; time += 0.25)
            foreach (var ahead in new[] { -12, -4, 4, 12 }) course.TryTake(Beside(time) with { Y = -Depth } + new Vector3(ahead, 0, ahead) * 0.7f, 7, 1);

        Vector3 Beside(double time) =>
            new(course.Beats(time + 1.5, time + 5.5, 0.25).Min(near => course.Way.At(near).X) - 14, Flood + 2.4f, course.On(time).Place.Z + 30);
    }

    // The whale leaps over `place` and is highest at `time`. It leaps from left to right, or from right to left if the yaw of `place` is 180.
    private void Breach(Spot place, double time, float radius, float seconds, float size = 1, float roll = 50)
    {
        PlayedNote[] heard = [.. bass.Where(note => Math.Abs(note - time) < seconds).Select(static note => new PlayedNote(note, 0, 1))];
        var leap = new SceneObject("Leap");
        leap.Add<Landmark>();
        // The whale sinks after its leap. Otherwise, its tail could stand in the sea floor during the dive.
        leap.Part("Sinks", default).Leaves(time + seconds / 2, new(0, -40, 0), 1).Take(new Whale(paint).Bow(time - seconds / 2, seconds, radius, heard, roll));
        course.Put(leap, place).Transform.LocalScale = new(size);
        var ahead = MathF.Abs(place.Yaw) < 90 ? 1 : -1;
        foreach (var side in new[] { -1, 1 })
        {
            var splash = Beach.Burst(course.Put(new SceneObject("Splash"), place.Moved(ahead * side * 0.83f * size * radius, 0)), 40, EmitterShape.Hemisphere);
            splash.SetStart(lifetime: new(0.8f, 1.5f), speed: new(4, 9), size: new(0.3f, 0.9f));
            (splash.Velocity, splash.Gravity) = (new(0, 6, 0), 1.5f);
            (splash.ParticleMesh, splash.SharedMaterial) = (Mesh.Shape("Sphere 6"), paint.Cream);
            course.Root.Calls(time + side * 0.35 * seconds, splash, nameof(splash.Play), nameof(splash.Clear));
        }
    }

    // Adds loudspeakers, plants and fish under water, and the effects of the dive.
    private void AddSunkenThings()
    {
        course.Depth = Abyss;
        DigOutTheLastCrab();
        GrowTheReef();
        foreach (var (i, time) in course.Beats(dives - 1.5, surfaces - 1.5, every: 0.5).Index())
        {
            var isLeft = i % 2 == 0;
            switch (i % 4)
            {
                case 0:
                    var tower = Beach.Tower(Around(time), 2, 2.6f, i % 8 == 0 ? paint.Hut : paint.OtherHut);
                    tower.Transform.LocalEulerAngles = new(0, 0, i % 8 == 0 ? 7 : -9);
                    // The tower rises when the line dives, and sinks before the line surfaces. At other times, it would stick out of the sea.
                    var (sunken, away) = (new SceneObject("Sunken tower"), new Vector3(0, -9, 0));
                    sunken.Part("Rise", default).Rises(dives - 0.4, away, 0.8f, Ease.OutSine)
                        .Part("Sink", default).Leaves(surfaces - 1, away, 0.9f).Take(tower);
                    course.PutFree(sunken, time + 2, isLeft, 2.2f, 7, nearest: 1.2f, farthest: 16);
                    break;
                case 1 or 3:
                    course.PutFree(Woods.Bare(i, 0, 2.4f + Any(i, 30), i % 3 == 0 ? paint.Cream : paint.Coral), time + 2, isLeft, 1.1f, 2, 0.6f, 14);
                    break;
                default: course.PutFree(Woods.Grass(i, beat, 3.2f, paint.Palm), time + 2, isLeft, 0.9f, 2.6f, 0.6f, 12); break;
            }

            if (i % 3 == 0) course.PutFree(Beach.Shoal(4, 2.2f, 0.8f, isLeft ? 70 : -70, paint.Coral), time + 2, !isLeft, 2.6f, 0.6f, 0.8f, 16);
        }

        course.Depth = Depth;

        var dive = new SceneObject("Dive", course.Root);
        Waterline.Pass(dive, dives - 0.1, true, paint);
        Waterline.Pass(dive, surfaces - 0.2, false, paint);
        var view = dive.Part("View", default);
        view.Add<UnderwaterEffect>(static water =>
        {
            water.m_UnderwaterShader = Shaders.Underwater;
            water.m_BlendColor = Palette.Read("#1472B4");
            water.m_UnderwaterColorFade = 0.06f;
        });
        // The effect lasts only a moment, as if the player's eyes got used to the water.
        dive.SwitchesOn(view, dives - 0.15, dives + 0.45);
        course.Put(Moods.Fog(dives - 0.4, 42, 96, 0.5f), course.On(dives));
        course.Put(Moods.Fog(surfaces - 0.9, DespacitoLevel.Air.From, DespacitoLevel.Air.To, 0.5f), course.On(surfaces));

        var drops = dive.Part("Drops", default);
        drops.Part("Lead", default).Add<WaterDropletsCamera>();
        drops.Part("Bubbles", new(0, -2, 8)).Add<ParticleSystem>(bubbles =>
        {
            bubbles.SetLook(Mesh.Shape("Ripple 10"), paint.Cream);
            bubbles.SetEmitter(EmitterShape.Box, new(22, 2, 34));
            bubbles.SetFlow(rate: 16, max: 60);
            bubbles.SetStart(lifetime: new(2, 3), speed: new(0, 0), size: new(0.3f, 0.8f));
            bubbles.Velocity = new(0, 4.5f, 0);
            bubbles.Flutter = 0.4f;
        });
        dive.SwitchesOn(drops, dives - 0.15, surfaces - 0.7);

        // Air bubbles rise from the line under water.
        var breath = dive.Part("Breath", default);
        breath.Add<fallowObj>();
        var bubbles = breath.Part("Bubbles", new(0, 0.6f, 0)).Add<ParticleSystem>(bubbles =>
        {
            bubbles.SetLook(Mesh.Shape("Ripple 10"), paint.Cream);
            bubbles.Shape = EmitterShape.Sphere;
            bubbles.PlaysOnAwake = false;
            bubbles.SetFlow(rate: 16, max: 40);
            bubbles.SetStart(lifetime: new(1, 1.8f), speed: new(0, 0.4f), size: new(0.3f, 0.7f));
            bubbles.Velocity = new(0, 5, 0);
            bubbles.Flutter = 0.5f;
        });
        dive.Calls(dives + 0.2, bubbles, nameof(bubbles.Play), nameof(bubbles.Clear));
        dive.Calls(surfaces - 1, bubbles, nameof(bubbles.Stop), nameof(bubbles.Stop));
    }

    // A large crab digs itself out of the sea floor when the whale has left the ground behind the line.
    private void DigOutTheLastCrab()
    {
        const float size = 2.9f;
        var spot = course.On(course.Bar(18.4)).Straight.Moved(-1.2f, -17.5f).Up(-Abyss);
        course.KeepFree(spot.Place, 1.5f * size, spot.Time);
        var crab = new SceneObject("Crab in the deep");
        crab.Part("Digs", default).Rises(course.Bar(18.125), new(0, -1.4f * size, 0), beat / 2)
            .Take(Beach.Crab(course.Song.End, course.Song.End, beat, size, paint.Coral, paint.Cream));
        course.Put(crab.Within(course.Bar(18), surfaces - 0.3), spot);
    }

    private void SetSail()
    {
        var spot = course.On(sails);
        // The boat's parent is turned to the right by 45 degrees, because `YachtController` requires it.
        var harbour = new SceneObject("Harbour", course.Root);
        (harbour.Transform.LocalPosition, harbour.Transform.LocalEulerAngles) = (spot.Place, new(0, 45, 0));
        var boat = Yacht.Build(harbour, beat, paint);
        boat.Transform.LocalEulerAngles = new(0, spot.Yaw - 45, 0);

        var quay = new SceneObject("Quay");
        quay.Add<BoxCollider>(static box => box.SetTrigger(center: new(0, 1, 0.6f), size: new(5, 3, 0.4f)));
        quay.Add<Trigger>().Event.Wire(boat.Get<YachtController>()!, nameof(YachtController.StartAnimation));
        course.Put(quay, spot);
        course.Fence(sails + 0.1, course.Song.End - 0.3, LevelBorder.SoundOnKill.WATER);

        // The line leaves a wake while the boat carries it.
        var water = new SceneObject("Wake water", course.Root);
        var (from, to) = (spot.Place.Z + 3, course.On(course.Song.End).Place.Z + 60);
        water.Transform.LocalPosition = new(spot.Place.X, 0, (from + to) / 2);
        water.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(400, 2, to - from), true));
        var wake = water.Part("Wake", default);
        wake.Add<TrailRenderer>(static trail =>
        {
            trail.Lifetime = 9;
            trail.StartWidth = 0.8f;
            trail.EndWidth = 1.1f;
            trail.StartColor = trail.EndColor = Color.White;
        });
        wake.IsActive = false;
        water.Add<Water>(touched => touched.TrailOrigin = wake);

        AddSplashes();
        foreach (var (i, time) in course.Beats(surfaces - 2, course.Song.End + 5).Index())
        {
            var isLeft = i % 2 == 0;
            var (boxes, width) = (2 + i % 2, 2.7f + Any(i, 40));
            // The sunrise has its own loudspeaker towers, in the avenue.
            if (i % 4 < 2 && time > course.Phrase(7) - 3) continue;
            if (i % 4 < 2)
            {
                var tower = Sinks(Beach.Tower(Around(time), boxes, width, i % 2 == 0 ? paint.Hut : paint.OtherHut, 1.6f), time + 2);
                views.PutClear(course, Foams(tower, width, time + 2, flooded: surfaces - 0.7), time + 2, isLeft,
                    0.7f * width, 1.6f + width * (0.92f * boxes + 0.42f), nearest: 5.5f, farthest: 22);
            }
            else course.PutFree(Afloat(Waters.Buoy(0, beat, 1.1f, paint.Coral, paint.Cream, Color.White)), time + 2, isLeft, 1.2f, 1.6f, 0.8f, 12);
        }
    }

    // Lit houses float on the water, jellyfish rise, and rings of light spread over the sea.
    private void LightTheNight()
    {
        foreach (var bar in new[] { 20, 21 }) RaiseJellyfish(course.Bar(bar));
        foreach (var tap in course.Song.Taps.Where(tap => tap > surfaces && tap < course.Phrase(7) - 1.6))
            SoundRings.Spread(course.Root, course.On(tap).Place with { Y = Flood + Crest }, tap, 13, paint.Sound);
        foreach (var (i, time) in course.Beats(surfaces - 1, course.Phrase(7) - 2, every: 1.5).Index())
        {
            var size = 0.9f + 0.4f * Any(i, 55);
            var flight = new SceneObject("Lantern");
            var house = flight.Part("House", new(0, 0.35f, 0), new(0, 50 * Any(i, 57) - 25, 0));
            house.Solid("Cube", default, new Vector3(1.9f, 0.24f, 1.6f) * size, paint.Cream);
            house.Solid("Cube", new(0, 0.62f * size, 0), new Vector3(1.2f, 1, 1) * size, paint.Lamp);
            house.Board("-0.6,0 0.6,0 0,0.6", new(0, 1.12f * size, 0), size, size, size, paint.Lamp);
            house.Board("-0.14,0 0.14,0 0.14,0.5 -0.14,0.5", new(0, 0.12f * size, -0.52f * size), size, size, 0.04f, paint.Dark);
            foreach (var side in new[] { -1, 1 })
                house.Solid("Cube", new Vector3(side * 0.36f, 1.46f, 0) * size, new Vector3(1.1f, 0.14f, 1.3f) * size, i % 2 == 0 ? paint.Coral : paint.Teal,
                    new(0, 0, side * -45));
            flight.Glow(new(0, 0.5f * size, -0.4f), 5 * size, paint.Glow);
            views.PutClear(course, Afloat(flight), time + 1.5, i % 2 == 0, size, 2.4f * size, 0.8f + 7 * Any(i, 56), 22);
        }
    }

    // A large jellyfish rises on each side of the path when the line surfaces.
    private void GreetTheLine()
    {
        Greet(-20, 16, 5.5f, -24, surfaces + 2.8);
        Greet(31, 11, 6.4f, 19, surfaces + 1.4);
    }

    private void Greet(float right, float ahead, float size, float yaw, double sinks)
    {
        const float deep = 22;
        var spot = course.On(surfaces + 0.6).Straight.Moved(right, ahead);
        course.TryTake(spot.Place with { Y = -Depth }, 1.6f * size, 0);
        // No tower stands in front of the jellyfish on the right.
        if (right > 0) course.KeepFree(spot.Moved(-6, -10).Place, 7, surfaces);
        PlayedNote[] heard = [.. bass.Where(note => note > surfaces - 1 && note < surfaces + 5).Select(static note => new PlayedNote(note, 0, 1))];
        var piece = course.Root.Part("Greeting", spot.Place with { Y = Flood + 3 }, new(0, yaw, 0)).Rises(surfaces - 0.7, new(0, -deep, 0), 0.8f)
            .Part("Sinks", default).Leaves(sinks, new(0, -deep, 0), 1.4f);
        piece.Take(Jellyfish.Build(size, 1, heard, beat, paint.Bell, paint.BellRing, paint.Arms));
        piece.Glow(new(0, 0.4f * size, 0.2f * size), 5 * size, paint.Glow, new(0.3f, 0.9f, 1), tilt: 20);
    }

    private void RaiseJellyfish(double time)
    {
        const int rows = 4, columns = 2;
        const float apart = 13, width = 13, gap = 9;
        var piece = new SceneObject("Shoal of jellyfish");
        var middle = course.Beats(time, time + 8, 0.5).Average(near => course.Way.At(near).X);
        PlayedNote[] heard = [.. bass.Where(note => note > time && note < time + 7).Select(static note => new PlayedNote(note, 0, 1))];
        for (var i = 0; i < 2 * rows * columns; i++)
        {
            var (side, column, row) = (i % 2 * 2 - 1, i / 2 % columns, i / 2 / columns);
            var (number, size) = ((int)time * 100 + i, 2 + Any(i, 60));
            var aside = side * (gap + width * (column + 0.7f * Any(number, 61)));
            var ahead = 14 + apart * (row + 0.5f * column + 0.4f * Any(number, 62));
            var passed = time + ahead / CourseWay.Ahead(1);
            if (course.Beats(passed - 1, passed + 1.5, 0.25).Any(near => MathF.Abs(middle + aside - course.Way.At(near).X) < 6)) continue;
            // Reserves the ground, so that no other object stands there.
            if (!course.TryTake(new(middle + aside, -Depth, course.On(time).Place.Z + ahead), 1.4f * size, 0)) continue;
            var flight = piece.Part("Flight", new(aside, -6, ahead), new(0, -24, 0))
                .Floats(time + 0.08 * i, 6.4f, 1, new(0, 14 + 7 * Any(number, 63), 5), Ease.InOutSine)
                .Part("Goes out", default).Bursts(time + 5.6, 0.05f, 0.8f);
            flight.Take(Jellyfish.Build(size, 1, heard, beat, i % 3 == 1 ? paint.Arms : paint.Bell, paint.BellRing, paint.Arms));
            flight.Glow(new(0, 0.4f * size, 0.2f * size), 5 * size, paint.Glow, new(0.3f, 0.9f, 1), tilt: 20);
        }

        course.Put(piece, new(time, course.On(time).Place with { X = middle, Y = Flood }, 0));
    }

    // From the dive on, water splashes up at each turn of the line. A fountain rises at the finish.
    private void AddSplashes()
    {
        var piece = new SceneObject("Splashes", course.Root);
        var splashes = new[] { -1, 1 }.Select(side =>
        {
            var splash = Beach.Burst(piece.Part("Splash", default), 16, EmitterShape.Hemisphere);
            splash.SetStart(lifetime: new(0.4f, 0.8f), speed: new(2, 5), size: new(0.14f, 0.4f));
            splash.Velocity = new(side * 2.4f, 2.5f, 0);
            splash.Gravity = 1.2f;
            (splash.ParticleMesh, splash.SharedMaterial) = (Mesh.Shape("Sphere 6"), paint.Cream);
            return splash;
        }).ToArray();
        var effect = piece.Add<WaterSplashEffect>(made => made.splashes = splashes);
        var start = piece.Add<TimeAnimator>(cue => cue.TriggerTime = (float)dives);
        start.OnTriggered.Wire(effect, nameof(effect.AllowSplashes));
        start.OnReseted.Wire(effect, nameof(effect.DisableSplashes));

        var fountain = piece.Part("Fountain", new(0, -30, 0)).Add<ParticleSystem>(jet =>
        {
            jet.SetLook(Mesh.Shape("Sphere 6"), paint.Cream);
            jet.Shape = EmitterShape.Circle;
            jet.PlaysOnAwake = false;
            jet.Gravity = 1.6f;
            jet.SetFlow(rate: 50, max: 90);
            jet.SetStart(lifetime: new(0.9f, 1.4f), speed: new(2, 3), size: new(0.2f, 0.5f));
            jet.Velocity = new(0, 11, 0);
        });
        var finish = new SceneObject("Arrival");
        finish.Add<BoxCollider>(static box => box.SetTrigger(center: new(0, 1, 3), size: new(12, 4, 0.5f)));
        finish.Add<SplashTrigger>(trigger => trigger.splashParticle = fountain.Transform);
        finish.Add<TimeAnimator>(cue => cue.TriggerTime = (float)course.Song.End).OnTriggered.Wire(fountain, nameof(fountain.Play));
        finish.Get<TimeAnimator>()!.OnReseted.Wire(fountain, nameof(fountain.Stop));
        course.Put(finish, course.On(course.Song.End).Straight);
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
        var until = flooded < dives ? Math.Min(passed, dives - 0.3) : passed;
        var foam = tower.Part("Foam", new(0, water + Crest, 0)).Shrinks(until, new(0.04f, 1, 0.04f), 0.6f)
            .Part("Comes", default).Rises(flooded, new(0, -6, 0)).Part("Swell", default).Swells(0, beat, -1, new(1.12f, 1, 1.12f));
        foam.Solid("Cylinder 16", default, new(1.75f * width, 0.02f, 1.5f * width), paint.Spray);
        foam.Solid("Cylinder 16", new(0, 0.02f, 0), new(1.4f * width, 0.02f, 1.15f * width), paint.Crest);
        return tower;
    }

    // Makes an object bob on the water. `water` is the height of the water above the object's position.
    private static SceneObject Afloat(SceneObject thing, float water = Depth + Flood)
    {
        var piece = new SceneObject("Afloat");
        piece.Part("Bob", new(0, water + 0.3f, 0)).Take(thing).Add<Floating>(static bob => (bob.perRadian, bob.radius) = (0.045f, 0.16f));
        return piece;
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The horizon, and the animals, boats and loudspeakers of the beach and the sea.
internal sealed partial class DespacitoCourse
{
    // Adds the sky, the moon, the towers and the singers at the horizon.
    private void AddHorizon()
    {
        const float far = Daybreak.Distance;
        var backdrop = new SceneObject("Horizon", course.Root);
        backdrop.Add<Backdrop>();
        var horizon = views.Horizon(backdrop);
        var ring = views.Ring(horizon);
        ring.Surround(paint.Sky, far + 8);
        AddBeams(ring);
        var beats = PlayedNote.At(bass);
        AddSingers(ring);
        ring.Part("Moon", new(13.5f, 0, far + 7)).Rises(surfaces + 0.4, new(0, -50, 0), 3, Ease.OutCubic).Part("Sets", default)
            .Leaves(course.Phrase(7) - 0.7, new(0, -50, 0), 0.7f).Board(Daybreak.Crescent, default, 4.4f, 4.4f, 0.1f, paint.Moon);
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

    // Adds boats and towers in the sea, and fish that leap out of the water.
    private void AddSeaLife()
    {
        foreach (var (i, time) in course.Beats(returns + 2, dives - 3, every: 0.5).Index())
            if (i % 8 == 5)
                course.PutFree(Afloat(Waters.Boat(beat, 1.3f + 0.5f * Any(i, 50), paint.Cream, paint.Coral, paint.Coral)), time + 2, false, 2.4f, 3, 7, 20);

        // Loudspeakers and boats far from the path are visible in wide windows.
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

    // Adds shells, palms and parasols on the beach.
    private void AddBeachLife()
    {
        course.Pattern(Motifs.Ripple, paint.Track, -1, draws - 1, 4.5f, away: 6);
        // A shell as large as a house stands beside the path at each answer of the crowd.
        foreach (var (i, bar) in new[] { 1, 2.5, 4.5, 5.5 }.Index())
        {
            const float size = 4.2f;
            var (time, passed) = (course.Bar(bar), course.Bar(bar) + 3);
            var clam = Clam.Build(size, Answered(time - 4, time + 5), i % 2 == 0 ? paint.Clam : paint.OtherClam);
            PutOnSand(Sinks(clam, passed + 0.2), passed, i % 2 == 1, 1.1f * size, 2, 1.2f, 9);
        }

        foreach (var (i, time) in course.Beats(-1.5, draws - 2, every: 5).Index())
        {
            if (i % 3 == 0)
                PutOnSand(Sinks(Woods.Palm(0, beat, 7 + 2 * Any(i, 20), paint.Cream, paint.Palm), time + 2), time + 2, i % 2 == 1, 3.2f, 8, 7.5f, 18);
            else if (i % 3 == 1 && i > 1) PutOnSand(Shade(i), time + 2, i % 2 == 1, 3.2f, 4, 5, 14);
        }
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

    // Returns a large parasol with a towel below it.
    private SceneObject Shade(int number)
    {
        var cloth = number % 2 == 0 ? paint.Coral : paint.Teal;
        var piece = new SceneObject("Shade");
        piece.Part("Parasol", default).Take(Beach.Parasol(5, paint.Cream, paint.Cream, cloth));
        var towel = piece.Part("Towel", new(-1.6f, 0.08f, -1.4f), new(0, 28, 0));
        towel.Solid("Cube", default, new(2.2f, 0.06f, 4.4f), paint.Cream);
        for (var stripe = -1; stripe <= 1; stripe++) towel.Solid("Cube", new(0, 0.02f, 1.4f * stripe), new(2.22f, 0.06f, 0.7f), cloth);
        return piece;
    }

    // Rays (flat fish) glide below the path, near the camera. `Aside` is the distance of a ray to the right of the path, `Behind` its distance behind
    // the line.
    private void FollowTheRays(double from, double to, params (float Aside, float Behind, float Size)[] rays)
    {
        const double step = 0.4;
        var heard = PlayedNote.At(bass.Where(note => note > from && note < to + 2));
        var strokes = 2 * (int)Math.Ceiling((to + 2 - from) / beat / 2);
        foreach (var (i, (aside, behind, size)) in rays.Index())
        {
            var (start, side) = (Near(from), aside < 0 ? -1 : 1);
            var way = course.Root.Part("Gliding", start).Part("Comes", default).Comes(from + 0.5 * i, new(8 * side, 0, -24), 2.4f, Ease.OutSine)
                .Part("Goes", default).Leaves(to + 0.3 * i, new(3 * side, 0, -26), 2).Part("Way", default);
            for (var time = from; time < to + 2.4; time += step) way.Floats(time, (float)step, 1, Near(time + step) - start, Ease.Linear);
            way.Part("Heading", default, new(0, 14 * side, 0)).Sways(from, 2 * beat, strokes / 2, new(0, 8, 0))
                .Take(Ray.Build(size, from, beat, strokes, heard, paint));

            Vector3 Near(double time) => new(course.Way.MeanX(time - 0.3, 4, 0.25) + aside, Flood + Crest + 0.04f + 0.05f * i,
                course.On(time).Place.Z - behind);
        }
    }

    // Adds the boat that takes the line on board, and the line's wake.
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

        // The line leaves a wake while the boat carries the line.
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
    private SceneObject Foams(SceneObject tower, float width, double passed, float water, double flooded = 0)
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

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The whale beside, below and above the path.
internal sealed partial class DespacitoCourse
{
    // The whale swims with the line in each phrase.
    private void FollowTheWhale()
    {
        course.Put(Moods.Fog(course.Phrase(4) - 0.4, 58, 120), course.On(course.Phrase(4)));
        WaitOnTheSand();
        SwimBeside(returns + 2.4, course.Bar(12.2));
        SwimBelow();
        BlowTheLineOut();
        GlideThroughTheNight();
        LeapWithTheBoat();
    }

    // The whale lies on the dry sea bed and looks at the line. It hops when the crowd answers.
    private void WaitOnTheSand()
    {
        const float size = 1.15f;
        var time = course.Bar(8.65);
        var spot = course.On(time).Straight.Up(-Flats);
        // So close to the path that an upright window shows it, too.
        spot = spot with { Place = spot.Place with { X = course.Way.MeanX(time, 4, 0.4) - 12.2f } };
        // The whale appears as soon as its head is in the shallows.
        var dried = DriedAt(spot.Place.Z - 16) - 0.5;
        // The whale hops away before the camera sinks, because it would hide the wreck.
        var leaves = course.Bar(9) - 0.1;
        for (var along = -12; along <= 12; along += 4) course.KeepFree(spot.Moved(-0.1f * along, -along).Place, 6, spot.Time);
        PlayedNote[] answers = [.. course.Song.Played("trombone").Where(note => note.Time > dried + 1 && note.Time < leaves)];
        var whale = course.Put(new SceneObject("Waiting whale"), spot with { Yaw = 186 });
        whale.Part("Shadow", default).Comes(dried, new(0, -4, 0), 0.7f).Part("Goes", default).Leaves(leaves, new(30, 0, 0), 1)
            .Solid("Cylinder 24", new(2, 0.05f, 0), new(12, 0.01f, 27), paint.Ripple);
        var piece = whale.Part("Strands", new(0, 2.6f * size, 0)).Comes(dried, new(0, -9, 0), 0.7f, Ease.OutSine)
            .Part("Goes", default).Leaves(leaves, new(45, 0, 0), 1.2f).Part("Hops away", default).Floats(leaves, 0.3f, 4, new(0, 4, 0), Ease.OutQuad)
            .Part("Hops", default).Answers(answers, static hop =>
            {
                hop.move = new(0, 2.6f, 0);
                hop.turn = new(-7, 0, 0);
                hop.attack = 0.12f;
                hop.release = 0.4f;
            });
        piece.Transform.LocalScale = new(size);
        piece.Take(new Whale(paint.WhaleSkin, -2).Build(Heard(dried, leaves), beat, course.Bar(7.8), course.Bar(8.3), course.Bar(8.7)));
    }

    // The whale waits below the reef with the sun in its belly, and swims below the path until it blows the line out of the sea.
    private void SwimBelow()
    {
        const float size = 1.3f, step = 0.4f;
        var start = Below(falls);
        var way = course.Root.Part("Swimming below", start).Part("Comes", default).Comes(dives + 0.6, new(0, -9, 0), 0.4f)
            .Part("Gone", default).Leaves(emerges, new(0, -14, 0), 0.3f).Part("Way", default);
        for (var time = falls; time < blows; time += step) way.Floats(time, step, 1, Below(time + step) - start, Ease.Linear);
        way = way.Part("Heads", default).Sways(falls, 2 * beat, 8, new(0, 9, 0));
        way.Transform.LocalScale = new(size);
        way.Take(new Whale(paint.NightSkin, 1).Build(Heard(dives, surfaces), beat, course.Bar(16.1), course.Bar(17.6)));
        way.Glow(new(0, 4, 2), 28, paint.Glow);

        // Rings of light spread from the whale over the sea floor.
        foreach (var time in course.Beats(falls + 1.4, blows - 1, every: 2))
            SoundRings.Spread(course.Root, Below(time) with { Y = -Drop - Trench + 0.08f }, time, 34, paint.Sound);

        Vector3 Below(double time) => new(course.Way.MeanX(time + 0.4, 4, 0.3), -Drop - 5, course.On(Math.Min(time, blows)).Place.Z + 6);
    }

    // A column of water lifts the line out of the sea.
    private void BlowTheLineOut()
    {
        const float seconds = 1.1f, height = 7, length = 17;
        var heading = course.Way.Heading(course.Way.LegAt(blows)) * Hero.SPEED;
        var climb = new Vector3(0, Drop / seconds, 0);
        var middle = course.On(blows).Place + (heading + climb) * seconds / 2;
        var jet = course.Root.Part("Column of water", middle).Passes(blows + seconds / 2, heading + climb, seconds / 2, seconds / 2)
            .Part("Rises", default).Floats(blows, seconds / 2, 2, new(0, height, 0), Ease.OutQuad)
            .Part("Comes", default).Comes(blows - 0.05, new(0, -length, 0), 0.12f, Ease.Linear)
            .Part("Falls", default).Leaves(blows + seconds - 0.2, new(0, -length, 0), 0.5f);
        jet.Solid("Hull 0,0,1.3,1.3 5,0,1.6,1.6 11,0,2.4,2.4 17,0,4,4", new(0, -0.4f, 0), Vector3.One, paint.NightSkin.Belly, new(90, 0, 0));
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 9);
            var size = 1.3f + 1.2f * Any(i, 160);
            jet.Part("Foam", new(1.8f * sin, -0.9f, 1.8f * cos)).Floats(blows, 0.14f, 8, new(0.7f * sin, -1.2f - Any(i, 161), 0.7f * cos))
                .Solid("Sphere 10", default, new(size), paint.NightSkin.Belly);
        }

        Splash(course.On(blows + 0.5).Place with { Y = Flood }, blows + 0.45);
    }

    // At night, the whale glides just below the surface under the path, and the sun shines in its belly. With each tap, it turns a little.
    private void GlideThroughTheNight()
    {
        const float step = 0.4f, size = 1.75f, flat = 0.012f;
        const float left = 24, right = 52;
        var (from, to) = (emerges, course.Phrase(7) - 1.9);
        var start = Near(from);
        var way = course.Root.Part("Night whale", start).Part("Comes", default).Comes(course.Phrase(6), default, 0.1f)
            .Part("Rises", default).Rises(emerges, new(0, -Drop - Trench, 0), 0.6f, Ease.OutSine)
            .Part("Goes", default).Leaves(to, new(0, -0.4f, 130), 1.5f).Part("Way", default);
        for (var time = from; time < to + 1; time += step) way.Floats(time, step, 1, Near(time + step) - start, Ease.Linear);
        var heads = way.Part("Heads", default, new(0, left, 0));
        foreach (var (i, tap) in course.Song.Taps.Where(tap => tap > from && tap < to).Index())
            heads.Ticks(tap, 0.5f, 1, new(0, i % 2 == 0 ? right - left : left - right, 0), Ease.OutSine);
        var body = heads.Part("Flat", default);
        body.Transform.LocalScale = new(size, flat, size);
        body.Take(new Whale(paint.NightSkin).Build([], beat));

        for (var i = 0; i < 4; i++)
            heads.Part("Sun", new(0, 0.06f + 0.012f * i, -5)).Throbs(Heard(from, to, 0.05 * (3 - i)), new(1.12f, 1, 1.12f))
                .Solid("Cylinder 32", default, new(10 - 2.5f * i, 0.01f, 10 - 2.5f * i), i % 2 == 0 ? paint.Yolk : paint.Ember);

        // Between the waves and the surface of the path.
        Vector3 Near(double time) => new(course.Way.MeanX(time - 0.2, 4, 0.25), Flood + Crest + 0.07f, course.On(time).Place.Z - 4);
    }

    // The whale comes up under the boat and leaps with it before the sun.
    private void LeapWithTheBoat()
    {
        const float size = 1.35f;
        var (from, seconds) = (leaps, (float)LeapSeconds);
        var spot = course.On(from);
        var heading = course.Way.Heading(course.Way.LegAt(from)) * Hero.SPEED;
        var middle = spot.Place + heading * seconds / 2;
        var way = course.Root.Part("Leaping whale", middle with { Y = -3.2f * size }).Comes(from - 0.5, new(0, -6, 0), 0.5f, Ease.OutSine)
            .Part("Way", default).Passes(from + seconds / 2, heading, seconds / 2 + 0.5f, seconds / 2 + 0.7f)
            .Part("Leaps", default).Floats(from, seconds / 2, 2, new(0, LeapHeight, 0), Ease.OutQuad)
            .Part("Dives", default).Leaves(from + seconds, new(0, -16, 0), 0.7f);
        var nods = way.Part("Nods", default, new(-20, spot.Yaw, 0)).Ticks(from, seconds, 1, new(44, 0, 0), Ease.InOutSine);
        nods.Transform.LocalScale = new(size);
        nods.Part("Under the boat", new(0, 0, -7)).Take(new Whale(paint.WhaleSkin, 3).Build(Heard(from, from + seconds), beat));
        course.Root.Part("Whale's shadow", middle with { Y = Flood + Crest + 0.02f }, new(0, spot.Yaw, 0))
            .Comes(from, new(0, -0.3f, 0), 0.1f).Part("Goes", default).Leaves(from + seconds, new(0, -0.3f, 0), 0.1f)
            .Part("Way", default).Passes(from + seconds / 2, new(0, 0, Hero.SPEED), seconds / 2, seconds / 2)
            .Part("Size", new(0, 0, -8)).Swells(from, seconds / 2, 2, new(0.7f, 1, 0.8f)).Solid("Cylinder 24", default, new(11, 0.01f, 32), paint.Track);
        foreach (var (time, aside) in new[] { (from, 0), (from + seconds, 7), (from + seconds, -7) })
            Splash(course.On(time).Straight.Moved(aside, 0).Place with { Y = Flood }, time);
    }

    // Water splashes up.
    private void Splash(Vector3 place, double time)
    {
        var splash = Beach.Burst(course.Root.Part("Splash", place), 50, EmitterShape.Hemisphere);
        splash.SetStart(lifetime: new(0.8f, 1.5f), speed: new(4, 10), size: new(0.3f, 0.9f));
        splash.Velocity = new(0, 7, 0);
        splash.Gravity = 1.5f;
        splash.ParticleMesh = Mesh.Shape("Sphere 6");
        splash.SharedMaterial = paint.Cream;
        course.Root.CallsOnce(time, splash, nameof(splash.Play), nameof(splash.Clear));
    }

    // The whale swims beside the path and blows.
    private void SwimBeside(double from, double to)
    {
        const float heading = 44, size = 1.7f;
        var (start, bar) = (Beside(from), (float)course.Song.BarLength);
        var way = course.Root.Part("Surfacing", start).Part("Comes", default).Comes(from, new(0, -16, 0), 1.6f, Ease.OutSine)
            .Part("Sinks", default).Leaves(to, new(0, -20, 0), 2).Part("Way", default);
        for (var time = from; time < to + 2; time += bar) way.Floats(time, bar, 1, Beside(time + bar) - start, Ease.Linear);
        var strokes = (int)((to - from) / beat / 2) + 2;
        way = way.Part("Size", default);
        way.Transform.LocalScale = new(size);
        way.Part("Foam", new(0, -0.3f, 0), new(0, heading, 0)).Swells(from, beat * 2, strokes, new(1.16f, 1, 1.1f))
            .Solid("Cylinder 20", new(0, 0, 2), new(13, 0.02f, 27), paint.Spray);
        // The whale is tilted, so that the player sees the loudspeakers on its back.
        way.Part("Heaves", default).Floats(from, beat * 2, strokes, new(0, -1.8f, 0))
            .Part("Nods", default, new(-9, heading, 0)).Sways(from, beat * 2, strokes, new(15, 0, 0))
            .Part("Rolls", default, new(0, 0, -42)).Take(new Whale(paint.WhaleSkin).Build(Heard(from, to + 2), beat));
        // The whale blows twice a bar. Between two spouts, the water hides the plume.
        var plume = way.Part("Spout", new(4.6f, -14, 6));
        for (var time = from + 2.4; time < to; time += bar / 2) plume.Floats(time, 0.6f, 2, new(0, 19, 0), Ease.OutQuad);
        foreach (var side in new[] { -1, 1 })
        {
            var spout = Ink.Round(new(0, 0, 0.9f), new(0.3f * side, 6, 1.3f), new(2.2f * side, 10.4f, 2), new(5.2f * side, 10.6f, 1.7f), new(7 * side, 7.4f, 0.4f));
            plume.Board(Ink.Stroke(spout), new(0, 0, 0.06f * side), 1.1f, 1.3f, 0.05f, paint.Crest);
        }

        for (var time = from; time < to + 2; time += 0.25)
            foreach (var ahead in new[] { -12, -4, 4, 12 }) course.TryTake(Beside(time) with { Y = -Depth } + new Vector3(ahead, 0, ahead) * 0.7f, 7, 1);

        Vector3 Beside(double time) =>
            new(course.Beats(time + 1.5, time + 5.5, 0.25).Min(near => course.Way.At(near).X) - 14, Flood + 2.4f, course.On(time).Place.Z + 30);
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
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The horizon and the sky, the rain, and objects that fly.
internal sealed partial class AutumnCourse
{
    // The distance of the sun from the camera in world units. The stag leaps between the hills and the sun.
    private const float SunDistance = 124;

    private void Fly()
    {
        course.Put(kite.Flying((course.Phrase(4) - 0.4, course.Phrase(5) - 1.4), course.Phrase(6), course.Phrase(7) - 0.6), course.On(0).Straight.Moved(12, 12).Up(9.5f));
        Rain();
        Swarm();
        AddHorizon();
        RaiseDust();
    }

    private void Rain()
    {
        var piece = new SceneObject("Rain");
        var fall = piece.Part("Fall", new(0, 20, 14)).Add<ParticleSystem>(drops =>
        {
            drops.SetLook(Mesh.Shape("Wisp"), paints.Breath);
            drops.SetEmitter(EmitterShape.Box, new(40, 4, 44));
            drops.SetStart(lifetime: new(0.5f, 0.7f), speed: new(0, 0), size: new(4, 7));
            drops.StartAngles = new(0, 0, 80);
            drops.Velocity = new(-6, -34, 0);
            drops.PlaysOnAwake = false;
        });
        fall.SceneObject.Add<ParticleLimiter>(static limits =>
            (limits.MaxParticlesPerLevel, limits.MaxEmmisionPerLevel) = ([20, 40, 80, 110], [30, 60, 120, 170]));
        piece.Add<RainFollower>();
        var start = piece.Add<TimeAnimator>(moment => moment.TriggerTime = (float)course.Bar(32));
        start.OnTriggered.Wire(fall, nameof(fall.Play));
        start.OnReseted.Wire(fall, nameof(fall.Stop));
        piece.Add<TimeAnimator>(moment => moment.TriggerTime = (float)course.Phrase(6)).OnTriggered.Wire(fall, nameof(fall.Stop));
        course.Put(piece, course.On(course.Phrase(5)));
    }

    // A swarm of leaves that flies ahead of the line.
    private void Swarm()
    {
        var (from, seconds) = (course.Phrase(5), course.PhraseEnd(5) - course.Phrase(5));
        var piece = new SceneObject("Swarm");
        var path = piece.Add<BezierPath>(way => way.points = [.. Enumerable.Range(0, 13).Select(i =>
        {
            var (share, around) = (i / 12f, i * 2.1f);
            var ahead = course.Way.At(from + seconds * share) + new Vector3(6 * MathF.Sin(around),
                4 + 2 * MathF.Cos(around * 0.7f), 10 + 4 * MathF.Cos(around));
            return new PathPoint { p1 = ahead, h1 = new(4 * MathF.Cos(around), 0, 3), pointTime = (float)seconds * share };
        })]);
        for (var i = 0; i < 26; i++)
        {
            var leaf = piece.Part("Leaf", new(0, 4, 0));
            leaf.Solid("Flake", default, new Vector3(1, 2, 1) * (0.6f + 0.5f * Any(i, 1)), i % 3 == 0 ? paints.Gold : paints.Rust);
            leaf.Add<FlyingLeaf>(flight =>
            {
                flight.posOffsetRand = 2.6f;
                flight.speed = 13;
                flight.randSpeed = 5;
                flight.MinDist = 4;
                flight.stopDist = 1;
                flight.rotSPeed = 240;
                flight.rotSPeedVec = new(60, 90, 40);
                flight.randomRot = true;
            });
        }

        var swarm = piece.Add<FlyingLeaves>(swarm => (swarm.path, swarm.target) = (path, piece.Part("Target", default).Transform));
        piece.Add<TimeAnimator>(moment => moment.TriggerTime = (float)from).OnTriggered.Wire(swarm, nameof(swarm.LevelStated));
        piece.Add<TimeAnimator>(moment => moment.TriggerTime = (float)(from + seconds + 3)).OnTriggered.Wire(swarm, nameof(swarm.LevelReseted));
        course.Put(piece, course.On(from).Straight);
    }

    // Adds floating dust in the evening light.
    private void RaiseDust()
    {
        var piece = new SceneObject("Dust");
        var motes = piece.Part("Motes", new(0, 4, 10)).Add<ParticleSystem>(motes =>
        {
            motes.SetLook(Mesh.Shape("Crystal 4"), paints.Sun);
            motes.SetEmitter(EmitterShape.Box, new(26, 10, 34));
            motes.SetFlow(rate: 40, max: 110);
            motes.SetStart(lifetime: new(2, 3.2f), speed: new(0, 0.3f), size: new(0.12f, 0.3f));
            motes.Velocity = new(0.6f, 0.5f, 0);
            motes.Flutter = 0.7f;
            motes.PlaysOnAwake = false;
            motes.SizeOverLife = new(new(0, 0, 4, 4), new(0.3f, 1), new(0.7f, 1), new(1, 0, -4, -4));
        });
        var dust = piece.Add<Dust>();
        piece.Calls(course.Phrase(8), dust, nameof(dust.FollowCamera));
        piece.Calls(course.Phrase(8), motes, nameof(motes.Play), nameof(motes.Clear));
        piece.Calls(course.PhraseEnd(8) + 1, motes, nameof(motes.Stop), nameof(motes.Stop));
        course.Put(piece, course.On(course.Phrase(8)).Straight);
    }

    private void AddHorizon()
    {
        var backdrop = new SceneObject("Horizon", course.Root);
        backdrop.Add<Backdrop>();
        // At the finish the camera rises by about this height within two seconds.
        const float rise = 9;
        var sky = views.Horizon(backdrop).Part("Finish", default).Floats(course.Song.End, 2, 1, new(0, -rise, 0));
        var ring = views.Ring(sky);
        AddHills(ring);
        // The morning sun, before which the stag waits.
        ring.Part("Morning", new(-8.5f, -13, SunDistance)).Leaves(course.Phrase(3) - 0.4, new(0, -70, 0), 1.6f).Disc(64, paints.Sun);
        AddNight(ring);
        sky.Part("Flock", Daybreak.At(-4, 6)).Leaves(course.Phrase(2) + 1, new(-70, 20, 0), 5).Take(Geese.Flock(1, 9, 1, beat, paints.FarRoof));
        sky.Part("Flock", Daybreak.At(0, -8)).Leaves(course.Phrase(3) + 2, new(-70, 20, 0), 5).Take(Geese.Flock(12, 7, 0.8f, beat, paints.FarRoof));
        foreach (var (i, angle) in new[] { -9, 8, -1, 16, -20, 29, -35, 44 }.Index())
            sky.Part("Side", default, new(0, angle, 0)).Part("Balloon", Daybreak.At(0, -12 + 1.6f * (i * 2 % 5)))
                .Take(balloons.Far(i, course.Phrase(3) - 2 + 2 * i * beat, course.Phrase(4) - 1 + 0.2 * i, 2.4f + 2.6f * Any(i, 43)));
        // The sun sets between the trees of the avenue.
        var (evening, end) = (course.Phrase(8), course.Song.End);
        sky.Part("Set", new(0, -12, SunDistance)).Floats(evening, (float)(end - evening), 1, new(14, -5, 0), Ease.InQuad)
            .Part("Rise", default).Grows(evening - 0.4, 1.6f, Ease.OutCubic).Disc(58, paints.Sun);
        sky.Part("Flock", Daybreak.At(0, -5)).Leaves(course.Phrase(9) - 0.4, new(-60, 16, 0), 2).Part("Comes", default)
            .Comes(evening - 0.2, new(50, 6, 0), 4, Ease.OutSine).Take(Geese.Flock(evening + 5.5, 11, 1.1f, beat, paints.FarRoof));
        var clouds = new StormClouds(paints, beat);
        ring.Part("Storm", new(0, 7, Daybreak.Distance + 2))
            .Take(clouds.Storm(course.Bar(27.5), course.Phrase(5), course.Phrase(6) - 0.01,
                [course.Bar(29), course.Bar(31), course.Bar(33), course.Bar(35)]));
        ring.Part("Bank", new(0, 0, Daybreak.Distance + 2))
            .Take(clouds.Bank(course.Phrase(6) + 0.4, course.Phrase(7) - 2.4, course.Phrase(7) - 1, [course.Bar(42), course.Bar(43) + beat, course.Bar(44)]));
        ring.Part("Farm", new(-1.5f, -16, Daybreak.Distance + 0.3f))
            .Take(new HillFarm(paints, beat).Build(course.Phrase(6) - 0.01, course.Bar(41), course.Bar(43), course.Bar(44)));
        sky.Part("Flock", Daybreak.At(0, -7)).Leaves(course.Phrase(7) - 2, new(-70, 20, 0), 3)
            .Take(Geese.Flock(course.Bar(40), 9, 1, beat, paints.FarRoof));
        // The whirlwind moves with the line.
        course.Root.Part("Whirlwind", Beneath(course.Phrase(7)))
            .Take(new Whirlwind(paints, beat, course.Phrase(7) - 0.5, course.Bar(47), road.Storm.From, course.Phrase(8) - 0.9).Build(kite));
    }
    // Adds hills where the fog has swallowed the land, so that no edge of the land shows.
    private void AddHills(SceneObject ring)
    {
        const float farther = 1.44f, foot = -13;
        // The foot of the hills stays at the height of the land.
        var hills = ring.Part("Hills", new(0, (1 - farther) * Daybreak.At(0, foot).Y, 0));
        hills.Transform.LocalScale = new(farther);
        foreach (var angle in new[] { -90, 0, 90 }) hills.Part("Side", default, new(0, angle, 0)).AddHills(foot, 4, 1, paints.Hills);
    }

    // Adds the full moon in front of the storm clouds, and the stag as a dark figure before it. He leaps on the spot at the late tugs.
    private void AddNight(SceneObject ring)
    {
        const float size = 0.5f;
        var night = ring.Part("Night", new(-7, -6, Daybreak.Distance + 1)).Leaves(course.Phrase(6) - 0.01, new(0, -60, 0), Cut)
            .Part("Comes", default).Comes(course.Phrase(5) - 0.01, new(0, -60, 0), Cut);
        night.Disc(30, paints.Sun);
        var stag = new GreatStag(paints.NightCoat);
        List<StagLeap> leaps = [];
        Chase(leaps, 36, default, default);
        night.Part("Stands", new(0, -13, -2)).Take(stag.Runs(default, size, null, leaps));
    }
}

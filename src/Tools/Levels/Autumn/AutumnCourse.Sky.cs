/*
 * Adds what moves through the air: the kite, the rain, a swarm of leaves and the evening dust.
 * `Fly` is the entry and calls the others, which each build a scene object, hook its effects to
 * moments of the song and put it on the course. The particle systems do not play on their own, so
 * without these timed calls nothing would be seen of them.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The rain, and objects that fly.
internal sealed partial class AutumnCourse
{
    private void Fly()
    {
        // The times hang on the starts of phrases, with small leads such as 0.4 before phrase 4,
        // so the flight keeps its place in the music if the song's timing changes.
        var flight = kite.Flying((course.Phrase(4) - 0.4, course.Phrase(5) - 1.4), course.Phrase(6), course.Phrase(7) - 0.6);
        course.Put(flight, course.On(0).Straight.Moved(12, 12).Up(9.5f));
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
            // The angle matches the slope of the fall: a velocity of (-6, -34) runs at about 80
            // degrees to the ground. Change both together, or the streaks will lie across their
            // own path. In 0.5 to 0.7 seconds a drop falls 17 to 24 units, about the height of 20
            // at which it starts.
            drops.StartAngles = new(0, 0, 80);
            drops.Velocity = new(-6, -34, 0);
            drops.PlaysOnAwake = false;
        });
        fall.SceneObject.Add<ParticleLimiter>(static limits =>
            (limits.MaxParticlesPerLevel, limits.MaxEmmisionPerLevel) = ([20, 40, 80, 110], [30, 60, 120, 170]));
        piece.Add<RainFollower>();
        // The trigger starts the rain at bar 32, and a reset stops it, so that a new attempt does
        // not begin in the rain.
        var start = piece.Add<TimeAnimator>(moment => moment.TriggerTime = (float)course.Bar(32));
        start.OnTriggered.Wire(fall, nameof(fall.Play));
        start.OnReseted.Wire(fall, nameof(fall.Stop));
        // The rain holds its breath while the line falls over the cliff.
        piece.Add<TimeAnimator>(moment => moment.TriggerTime = (float)road.Fall).OnTriggered.Wire(fall, nameof(fall.Stop));
        course.Put(piece, course.On(course.Phrase(5)));
    }

    // A swarm of leaves that flies ahead of the line.
    private void Swarm()
    {
        var (from, seconds) = (course.Phrase(5), course.PhraseEnd(5) - course.Phrase(5));
        var piece = new SceneObject("Swarm");
        // Thirteen points divide the phrase into twelve equal steps. Each lies ahead of where the
        // line is at that moment, by 9 to 17, 2 to 6 and 6 to 14 on the three axes. A step of 2.1
        // radians, about 120 degrees, makes the path weave from side to side.
        var path = piece.Add<BezierPath>(way => way.points = [.. Enumerable.Range(0, 13).Select(i =>
        {
            var (share, around) = (i / 12f, i * 2.1f);
            var ahead = course.Way.At(from + seconds * share) + new Vector3(13 + 4 * MathF.Sin(around),
                4 + 2 * MathF.Cos(around * 0.7f), 10 + 4 * MathF.Cos(around));
            // `pointTime` counts from the start of the swarm, not of the song: 0 at the first
            // point, the length of the phrase at the last.
            return new PathPoint { p1 = ahead, h1 = new(4 * MathF.Cos(around), 0, 3), pointTime = (float)seconds * share };
        })]);
        for (var i = 0; i < 26; i++)
        {
            var leaf = piece.Part("Leaf", new(0, 4, 0));
            leaf.Solid("Card " + GreatLeaf.Outline, default, new(0.7f + 0.7f * Any(i, 1)), paints.Coat.Leaves[i % paints.Coat.Leaves.Count], new(-60, 0, 0));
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
        // `from + seconds` is the end of the phrase, so the swarm is reset three seconds after it.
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
            // At 40 a second and a mean life of 2.6 seconds, about 104 motes float at once, just
            // within the limit of 110. Raise the limit along with the rate or the lifetime.
            motes.SetFlow(rate: 40, max: 110);
            motes.SetStart(lifetime: new(2, 3.2f), speed: new(0, 0.3f), size: new(0.12f, 0.3f));
            motes.Velocity = new(0.6f, 0.5f, 0);
            motes.Flutter = 0.7f;
            motes.PlaysOnAwake = false;
            // A mote grows from nothing during the first 0.3 of its life and shrinks to nothing
            // after 0.7, so it does not pop in or out.
            motes.SizeOverLife = new(new(0, 0, 4, 4), new(0.3f, 1), new(0.7f, 1), new(1, 0, -4, -4));
        });
        var dust = piece.Add<Dust>();
        piece.Calls(course.Phrase(8), dust, nameof(dust.FollowCamera));
        piece.Calls(course.Phrase(8), motes, nameof(motes.Play), nameof(motes.Clear));
        piece.Calls(course.PhraseEnd(8) + 1, motes, nameof(motes.Stop), nameof(motes.Stop));
        course.Put(piece, course.On(course.Phrase(8)).Straight);
    }
}

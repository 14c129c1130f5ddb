/*
 * Sets up the falling snow and the fog of the course, all of it ahead of time: the methods build
 * objects under the course and tie them to moments of the song. `LetItSnow` is the way in and
 * calls the three methods for the woods, the village and the blizzard. The snow emitters share
 * `MakeFlakes`, which leaves them silent until something starts them. `Blizzard` times both the
 * fog and the change from light to staged snow, so moving it shifts them together.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Falling snow, and the blizzard before the night.
internal sealed partial class MountainsCourse
{
    // The times between which snow hides everything but the path. Only a horn plays there.
    private (double From, double To) Blizzard => (course.Bar(31), course.Bar(32));

    private void LetItSnow()
    {
        // Light snow that falls around the line, except in the village.
        var around = new SceneObject("Snow", course.Root);
        around.Add<LineCompanion>(static goes =>
        {
            goes.StayConst = true;
            goes.offset = new(0, 20.5f, 18);
        });
        var flakes = around.Part("Fall", default).Add<ParticleSystem>(fall => MakeFlakes(fall, 26, new(34, 2, 34)));
        var cues = new SceneObject("Snow cues", course.Root);
        // The emitter does not play on awake, so it needs this call at 0. It then pauses from the
        // end of the blizzard until `Ridden.From`, while the staged snow takes over.
        cues.Calls(0, flakes, nameof(flakes.Play));
        cues.Calls(Blizzard.To, flakes, nameof(flakes.Stop));
        cues.Calls(Ridden.From, flakes, nameof(flakes.Play));
        SnowInTheWoods();
        SnowInTheVillage();
        HideInTheBlizzard();
    }

    // Additional snow on two stretches of the course.
    private void SnowInTheWoods()
    {
        var near = new SceneObject("Snow of the woods", course.Root);
        near.Part("Fall", new(0, 7, 5)).Add<ParticleSystem>(fall => MakeFlakes(fall, 34, new(18, 1, 22)));
        near.Add<SnowParticlesHelper>();
        foreach (var (from, to) in new[] { (course.Bar(8), course.Bar(11)), (course.Bar(14), course.Bar(19)) })
        {
            var zone = new SceneObject("Snowy woods", course.Root);
            // The box is centred midway in time and as long as the stretch. With times 10 and 16,
            // it lies at `Ahead(13)` and is `Ahead(6)` long, so it ends at both times as long as
            // `Ahead` is proportional to time.
            zone.Transform.LocalPosition = new(0, -4, CourseWay.Ahead((from + to) / 2));
            zone.Add<BoxCollider>(box => box.SetTrigger(center: default, size: new(200, 20, CourseWay.Ahead(to - from))));
            zone.Add<SnowParticlesController>();
        }
    }

    // Large flakes, which the wind drives aside. They appear and fade in three stages.
    private void SnowInTheVillage()
    {
        // The emitter sits 9 to the right because the wind blows left: falling 10 at a speed of
        // 6.5 takes about 1.5 seconds, in which a flake drifts about 9.
        var storm = new SceneObject("Staged snow", course.Root).Part("Flakes", new(9, 10, 6));
        storm.Add<ParticleSystem>(fall =>
        {
            // This must come first, as the lines below replace its look, size, velocity and
            // flutter. Rate, room, lifetime and maximum stay.
            MakeFlakes(fall, 46, new(30, 2, 30));
            fall.SetLook(Mesh.Shape("Crystal 6"), paints.SoftFlake);
            fall.StartSize = new(0.22f, 0.62f);
            fall.Velocity = new(-6, -6.5f, 0);
            fall.Flutter = 0.9f;
        });
        var stages = storm.Add<SnowFlakes>(static made => made.maxParticlesPerQuality = [0, 40, 90, 160]);
        var cues = new SceneObject("Storm cues", course.Root);
        cues.Calls(Blizzard.To, stages, nameof(stages.Start1Stage), nameof(stages.StopAndClear));
        cues.Calls(Blizzard.To + 0.3, stages, nameof(stages.Start2Stage));
        cues.Calls(course.Bar(36), stages, nameof(stages.Start3Stage));
    }

    // The fog closes in on the sledge, and opens again when the night has come.
    private void HideInTheBlizzard()
    {
        var near = (14, 96);
        var far = (80, 150);
        // Starts at the same moment as the fog trigger below, so both change together.
        course.Wear(paints.Blizzard, Blizzard.From - 0.25, 0.9f);
        var closes = course.Put(new SceneObject("Into the blizzard"), course.On(Blizzard.From - 0.25).Straight);
        closes.Add<BoxCollider>(static box => box.SetTrigger(center: default, size: new(80, 40, 1)));
        closes.Add<FogTrigg>(fog =>
        {
            fog.startDist = near.Item1;
            fog.endDist = near.Item2;
            fog.duration = 1;
            fog.ease = Ease.InOutSine;
        });
        var opens = course.Put(new SceneObject("Out of the blizzard"), course.On(Blizzard.To + 0.1).Straight);
        opens.Add<BoxCollider>(static box => box.SetTrigger(center: default, size: new(80, 40, 1)));
        opens.Add<FogChangeTrigger>(fog =>
        {
            fog.startDist = far.Item1;
            fog.endDist = far.Item2;
            fog.duration = 1.6f;
            fog.ease = Ease.OutSine;
        });
    }

    private void MakeFlakes(ParticleSystem flakes, float rate, Vector3 room)
    {
        flakes.SetLook(Mesh.Shape("Crystal 4"), paints.Flake);
        flakes.SetEmitter(EmitterShape.Box, room);
        flakes.PlaysOnAwake = false;
        flakes.SetFlow(rate, max: 140);
        // The start speed is zero, so `Velocity` alone carries the flakes: at 4 down, they vanish
        // roughly 10 to 14 below the emitter.
        flakes.SetStart(lifetime: new(2.6f, 3.4f), speed: new(0, 0), size: new(0.1f, 0.26f));
        flakes.Velocity = new(-0.8f, -4, 0);
        flakes.Flutter = 0.5f;
    }
}

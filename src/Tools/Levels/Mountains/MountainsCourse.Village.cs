using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The village at night: a street below garlands, and huts around the lake.
internal sealed partial class MountainsCourse
{
    // Outline of one of the six arms of a flower of frost.
    private const string FrostArm = "0,0 0.03,0.05 0.03,0.3 0.19,0.46 0.19,0.53 0.03,0.4 0.03,0.6 0.15,0.72 0.15,0.79 0.03,0.7 0.03,0.9 0,1 "
        + "-0.03,0.9 -0.03,0.7 -0.15,0.79 -0.15,0.72 -0.03,0.6 -0.03,0.4 -0.19,0.53 -0.19,0.46 -0.03,0.3 -0.03,0.05";

    // The times between which the path is a street.
    private (double From, double To) Street => (course.Bar(31.9), course.Bar(36.2));

    private bool IsStreet(double time) => time > Street.From - 1 && time < Street.To + 1;

    private void BuildVillage()
    {
        foreach (var (i, time) in course.Beats(Street.To, course.Song.End + 6, every: 2).Index())
        {
            if (time > skates - 1 && time < lands) continue;
            var size = 2.2f + 0.7f * Any(i, 51);
            var hut = Winter.Hut(0, size, paints.Wood, paints.Cap, paints.Window);
            // Lamp light on the snow around the hut.
            hut.Glow(new Vector3(0, 0.1f, -0.6f) * size, 3 * size, paints.Lamp, tilt: 90);
            course.PutFree(hut, time + 1, i % 2 == 0, size * 0.85f, size * 1.5f, IsLaid(time) ? 13 + 9 * Any(i, 54) : 2, 34);
        }

        LightTrees();
        FreezePonds();
        MeetTheLastElk();
    }

    // Huts stand on both sides of the street and face it.
    private void LineTheStreet()
    {
        const float away = 10.5f;
        foreach (var (i, time) in course.Beats(Street.From - 0.6, Street.To, every: 1.5).Index())
        {
            var isLeft = i % 2 == 0;
            var size = 2.5f + 0.7f * Any(i, 52);
            var place = OnStreet(time, (isLeft ? -1 : 1) * (away + 2.5f * Any(i, 53)));
            if (!course.TryTake(place.Place, 0.9f * size, 0, time)) continue;
            var hut = Winter.Hut(Math.Max(time - 2.6, Street.From + 0.3), size, paints.Wood, paints.Cap, paints.Window);
            hut.Glow(new Vector3(0, 0.1f, -0.7f) * size, 3 * size, paints.Lamp, tilt: 90);
            course.Put(hut, place.Turned(isLeft ? -24 : 24));
        }
    }

    // Garlands hang across the street. Their lamps go on one after another, ahead of the line.
    private void HangGarlands()
    {
        const float height = 12, half = 8.4f;
        const double ahead = 4.2;
        foreach (var (i, time) in course.Beats(Street.From + 0.5, Street.To, every: 2).Index())
        {
            var piece = new SceneObject("Garland");
            var lit = Math.Max(time - ahead, Street.From + 0.16 * i + 0.1);
            // The garland flies up after the line has passed, because it would cross the view of the camera.
            var hangs = piece.Part("Off", default).Leaves(time + 1.3, new(0, 26, 0), 0.8f);
            foreach (var side in new[] { -1, 1 })
            {
                course.TryTake(OnStreet(time, side * half).Place, 0.6f, 0, time);
                hangs.Solid("Prism 6", new(side * half, height / 2, 0), new(0.42f, height + 0.6f, 0.42f), paints.Wood);
                hangs.Solid("Sphere 8", new(side * half, height + 0.3f, 0), new(0.9f, 0.6f, 0.9f), paints.Cap);
            }

            AddChain(hangs, new(0, height, 0), half, 2.6f, lit, i);
            course.Put(piece, OnStreet(time, 0));
        }
    }

    // Adds a chain of lamps that hangs between two points, `half` units to the left and to the right of `place`.
    private void AddChain(SceneObject piece, Vector3 place, float half, float sag, double lit, int number)
    {
        const int lamps = 7;
        var rope = Band.Outline(0.12f, [.. Enumerable.Range(-6, 13).Select(i => new Vector2(i / 6f * half, Sink(i / 6f)))]);
        piece.Board(rope, place, 1, 1, 0.12f, paints.Ink);
        var chain = piece.Part("Lamps", default);
        chain.Add<TrianglesLine>(static line => line.delayGap = 0.06f);
        for (var i = 0; i < lamps; i++)
        {
            var share = 2f * (i + 0.5f) / lamps - 1;
            var isRed = (i + number) % 2 == 0;
            var lamp = chain.Part("Lamp", place + new Vector3(share * half, Sink(share) - 0.6f, 0)).Grows(lit, 0.25f);
            lamp.Solid("Crystal 6", default, new(0.85f, 1.1f, 0.85f), isRed ? paints.Red : paints.Window);
            if (!isRed && i is > 0 and < lamps - 1) lamp.Glow(default, 3.2f, paints.Lamp, tilt: 0);
        }

        float Sink(float share) => -sag * (1 - share * share);
    }

    // Returns a position on the ground, `aside` units to the right of the middle of the street.
    private Spot OnStreet(double time, float aside)
    {
        var spot = course.On(time).Straight.Up(-Depth);
        return spot with { Place = spot.Place with { X = course.Way.MeanX(time, 10, 0.15) + aside } };
    }

    // Snowmen turn on frozen ponds, for the view of the village from above.
    private void FreezePonds()
    {
        const float away = 25, size = 3.4f;
        foreach (var (i, time) in new[] { course.Bar(37.4), course.Bar(39.2), course.Bar(40.6) }.Index())
        {
            var pond = new SceneObject("Pond");
            foreach (var (up, width, paint) in new[] { (0.06f, 15, paints.Cap), (0.11f, 13.4f, paints.Ice) })
                pond.Solid("Cylinder 24", new(0, up, 0), new(width, 0.02f, width * 0.8f), paint);
            for (var arm = 0; arm < 6; arm++) pond.Solid("Sheet " + FrostArm, new(0, 0.15f, 0), new(4.6f, 0.001f, 4.6f), paints.Cap, new(0, 60 * arm, 0));
            pond.Part("Turns", new(0, 0.13f, 0)).Ticks(time - 4, course.Beat, 20, new(0, 45, 0), Ease.InOutSine)
                .Part("Skates", new(3.4f, 0, 0)).Take(SkiingSnowman(size).Within(time - 5, time + 4));
            var spot = course.On(time).Straight.Moved(i % 2 == 0 ? away : -away, 0).Up(-Depth);
            course.KeepFree(spot.Place, 8, time);
            course.Put(pond, spot);
        }
    }

    // Adds firs that light up when the line passes them.
    private void LightTrees()
    {
        foreach (var (i, time) in course.Beats(course.Bar(32) + 2, skates - 1, every: 4).Index())
        {
            var height = 5.4f + Any(i, 61);
            // While the camera looks from the left, the firs on this side stand farther from the path, so that they do not hide the line.
            var near = i % 2 == 0 && time < course.Bar(36) ? 7 : 0.6f;
            if (course.FindRoom(time, i % 2 == 0, height * 0.26f, height, near, near + 8.4f) is not { } spot) continue;
            var tree = Winter.Fir(i + 200, height, paints.Wood, paints.Needles, paints.Cap);
            var lights = tree.Part("Lights", new(0, height * 0.42f, 0))
                .Add<ParticleSystem>(glow => Shine(glow, 26, new(height * 0.34f, height * 0.5f, height * 0.34f), new(0.24f, 0.4f)));
            var ground = tree.Part("Ground light", new(0, 0.15f, 0))
                .Add<ParticleSystem>(glow => Shine(glow, 12, new(height * 0.6f, 0.1f, height * 0.6f), new(0.12f, 0.3f)));
            tree.Add<BoxCollider>(box => box.SetTrigger(center: new(0, 1, 0), size: new(40, 6, 1)));
            tree.Add<TreeLights>(made =>
            {
                made.treeLights = lights;
                made.ground = ground;
            });
            course.Put(tree, spot);
        }
    }

    private void Shine(ParticleSystem glow, int count, Vector3 room, FloatRange size)
    {
        glow.SetLook(Mesh.Shape("Crystal 4"), paints.Glow);
        glow.Shape = EmitterShape.Box;
        glow.ShapeSize = room;
        glow.PlaysOnAwake = false;
        glow.IsLooping = false;
        glow.RateOverTime = 0;
        glow.Bursts = [new(0, count)];
        glow.SetStart(lifetime: new(30, 30), speed: new(0, 0), size);
        glow.StartColor = new(1, 0.78f, 0.4f);
    }
}

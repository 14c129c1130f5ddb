using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The horizon and the sky, the rain, and objects that fly.
internal sealed partial class AutumnCourse
{
    // The hub of the distant mill in the ring of the horizon.
    private static readonly Vector2 MillPlace = new(4, -5.6f);

    // The height of the mill, and the distance from its hub at which the kite hangs on a sail.
    private const float MillHeight = 23, MillReach = 0.44f * MillHeight;

    // The foot of the giant stag in the ring of the horizon, and its size.
    private static readonly Vector2 StagPlace = new(6, -17.6f);
    private const float StagSize = 0.85f, CrownSize = 0.46f;

    // The foot of the distant tree that grasps the kite.
    private static readonly Vector2 TreePlace = new(7, -23);

    // The times at which the stag catches the kite and shakes it off.
    private double CrownFrom => course.Bar(10);
    private double CrownTo => course.Phrase(3) - 1.8;

    // The seconds in which the distant mill turns by 90 degrees, the time at which a sail at the top catches the kite, and the time at which the kite
    // pulls the mill out of the ground.
    private float MillQuarter => 0.75f * beat;
    private double MillCatches => 37 * MillQuarter;
    private double MillLifts => 45 * MillQuarter;

    // The foot of the barn after its return, in the ring of the horizon, and its size.
    private static readonly Vector2 HomePlace = new(9, -17.5f);
    private const float HomeSize = 0.8f;

    // The time at which the running stag catches the kite.
    private double StagFinds => course.Phrase(8) + 2 * beat;

    private void Fly()
    {
        Rain();
        Swarm();
        AddHorizon();
        RaiseDust();
    }

    // Flies the kite through its adventures: a stag wears it, a mill turns it, a tree grasps it, it lifts a barn, and the whirlwind tears it away.
    private void FlyKite(SceneObject ring)
    {
        const float near = Daybreak.Distance - 4;
        var mill = MillCatches;
        var (grasped, freed, lifts, taken) = (course.Bar(31), course.Bar(35), course.Bar(41), course.Bar(44));
        var (torn, falls, found, tied, end) = (course.Bar(46), course.Phrase(8) - 0.9, StagFinds, course.Bar(60), course.Song.End);
        var head = new Vector3(StagPlace + StagSize * (Stag.Top + new Vector2(Stag.Leap, 0)), near);
        List<KitePose> poses =
        [
            new(0, 0, new(5, -8, near)), new(0.1, 3, new(5, 1, near), 1.1f),
            new(course.Phrase(2) - 0.4, 2.6f, new(-13, 1, near), 0.65f),
            new(CrownFrom - beat, beat - 0.02f, head + new Vector3(0, Kite.Tip * CrownSize, 0), CrownSize),
            // The stag carries a copy of the kite, and the string ends at its head.
            new(CrownFrom, 0.02f, head, 0.01f),
            new(CrownTo, 0.3f, new(-4, 3, near), 0.6f),
            new(CrownTo + 0.4, 2.4f, new(-12, 0, near), 0.6f),
            new(mill - beat, beat, new(MillPlace.X, MillPlace.Y + MillReach, near - 2), 0.45f),
            new(MillLifts, beat, new(-9, 3.4f, near), 0.5f, Ease.OutBack),
            new(course.Phrase(4) - 1.1, 2.3f, new(6.4f, 4, 23.5f), 0.32f),
            new(course.Phrase(5) - 0.9, 2.2f, new(-5, -5, near), 0.9f),
            new(grasped - 2 * beat, 2 * beat, new(TreePlace.X, TreePlace.Y + 20.5f, near + 0.6f), 0.66f),
            new(freed, 1, new(-6, -1, near)),
            new(course.Phrase(6) - 0.4, 2.6f, new(15, 0.5f, near), 0.6f),
            new(lifts - 2 * beat, 2 * beat, new(0, 2.4f, near), 0.4f),
            new(lifts, 2 * beat, new(0, 4.4f, near), 0.4f, Ease.OutBack),
            new(taken, 1, new(-11, 1, near), 0.6f, Ease.OutCubic),
            new(torn - beat, beat, new(0, -3, 40), 0.2f, Ease.InQuad), new(torn, 0.05f, new(0, -3, 40), 0.01f),
        ];
        // The kite falls onto the antlers of the running stag, which carries it until the line catches the string.
        poses.Add(new(falls, 0.6f, new(6, 4, near), 0.5f));
        poses.Add(new(falls + 0.62, beat, new(-14, -1, near), 0.5f));
        poses.Add(new(found - beat, beat - 0.02f, new(-9.5f, -9, near), 0.35f, Ease.InSine));
        poses.Add(new(found, 0.02f, new(-9.5f, -9, near), 0.01f));
        poses.Add(new(tied, 2 * beat, new(9, 1.4f, near), 0.55f, Ease.OutBack));
        poses.Add(new(course.Phrase(9) + 0.5, 2 * beat, new(13.5f, 0.4f, near), 0.5f));
        // At the end it sits down on the roof of the barn.
        poses.Add(new(end - 0.1, 2, new(HomePlace.X + 6, HomePlace.Y + 12 * HomeSize + 0.5f * Kite.Tip, near), 0.5f));
        ring.Take(kite.Flying(poses, views.Head, new[] { 2, 5, 27, 36, 45, 60 }.Select(bar => course.Bar(bar)),
            (torn, tied), [(mill, MillLifts), (grasped, freed), (taken, tied)], (mill, MillQuarter, 8, MillReach),
            [course.Bar(23), course.Bar(26)]));
    }

    // Adds the tree and the geese that the kite meets, and its shadow.
    private void AddCompany(SceneObject sky, SceneObject ring)
    {
        // The tree leaves the view when the camera turns.
        sky.Part("Side", default, new(0, 5, 0)).Part("Tree", new(TreePlace, Daybreak.Distance - 4)).Leaves(course.Phrase(6) + 1.4, new(50, 0, 0), 2)
            .Part("Comes", default).Comes(course.Phrase(5) - 0.7, default, 0.1f)
            .Take(GraspingTree.Build(course.Bar(31), course.Bar(35), beat, paints.Claw, paints.Window));
        // Geese fly along between the kite and the fields.
        var (joins, parts) = (course.Bar(22), course.Bar(26));
        ring.Part("Geese", new(-5.6f, 0.2f, 20.5f)).Leaves(parts, new(3, 14, 22), 3, Ease.InSine)
            .Part("Come", default).Comes(joins, new(-3, -13, -20), 3, Ease.OutSine).Take(Geese.FromAbove(joins, parts + 3, beat, paints.KiteTrim, paints.KiteFace));
        // The shadow of the kite on the fields. Its offset begins at the middle of the line's head, half a unit above the path.
        var shadow = course.Root.Part("Kite shadow", default);
        shadow.Add<fallowObj_New>(follows => (follows.offset, follows.SmoothX, follows.SmoothSpeed) = (new(9, 0.14f - course.Depth - 0.5f, 5), true, 4));
        var shade = shadow.Part("Shade", default);
        shade.Sheet("0,1.1 0.82,0.31 0,-1.27 -0.82,0.31", default, 2.6f, 0.001f, paints.Shadow);
        shadow.SwitchesOn(shade, course.Phrase(4) + 1.6, course.Phrase(5) - 1);
    }

    // A distant scarecrow with a pumpkin as its head. It dances as soon as the kite flies, and loses its hat.
    private SceneObject Dancer()
    {
        const float height = 17;
        var piece = new SceneObject("Dancer");
        var body = piece.Part("Hops", default).Floats(beat, beat / 2, 14, new(0, 1.6f, 0), Ease.OutQuad).Part("Leans", default).Sways(beat, beat, 8, new(0, 0, 9));
        body.Take(Farm.Scarecrow(4 * beat, isLeft: true, height, paints.FarRoof, paints.Bows[1], paints.FarRoof));
        var head = body.Part("Head", new(0, 0.83f * height, -1.2f * height / 10));
        foreach (var (x, paint) in new[] { (-1.3f, paints.FarRust), (1.3f, paints.FarRust), (0, paints.FarAmber) })
            head.Solid("Cylinder 14", new(x, 0, x == 0 ? -0.1f : 0), new(x == 0 ? 3.4f : 2.8f, 0.01f, 4.2f), paint, new(-90, 0, 0));
        foreach (var side in new[] { -1, 1 }) head.Board("0.25,0.2 1.3,0.2 0.9,1.1", new(0, 0, -0.2f), side, 1, 0.01f, paints.KiteFace);
        head.Board("-1.4,-0.3 -0.7,-0.6 -0.4,-0.4 0,-0.7 0.4,-0.4 0.7,-0.6 1.4,-0.3 0.7,-1.3 -0.7,-1.3", new(0, 0, -0.2f), 1, 1, 0.01f, paints.KiteFace);
        return piece;
    }

    // Everything that the storm took comes back: cows and the barn on parachutes, and the mill, which flies with its sails.
    private void ComeDown(SceneObject ring)
    {
        DropCows(ring);
        LandBarn(ring);
        RaiseHill(ring);
        LandMill(ring);
    }

    private void DropCows(SceneObject ring)
    {
        var falls = course.Phrase(8) - 0.4;
        (float X, float Size, double Late)[] cows = [(12, 1.5f, 0), (-2, 0.8f, 0.8), (20, 0.7f, 1.9), (-27, 1.1f, 0.6), (34, 1.2f, 1.2)];
        foreach (var (i, (x, size, late)) in cows.Index())
        {
            var cow = ring.Part("Cow", new(x, -9, Daybreak.Distance - i)).Comes(falls + late, new(0, 32, 0), 2.6f, Ease.OutSine)
                .Part("Sinks", default).Leaves(falls + late + 2.6, new(3, -24, 0), 2.6f, Ease.InSine)
                .Part("Swings", new(0, 14 * size, 0)).Sways(falls, 2 * beat, 8, new(0, 0, 8)).Part("Hangs", new(0, -14 * size, 0)).Scaled(size);
            cow.Part("Parachute", new(0, 2.6f, 0)).Take(Parachute.Build(6.4f, paints.KiteTrim, i % 2 == 0 ? paints.Bows[1] : paints.Silk[1], paints.KiteTrim));
            var load = cow.Part("Load", new(0, -1.6f, 0));
            load.Transform.LocalScale = new(i % 2 == 0 ? 1 : -1, 1, 0.5f);
            load.Take(Cow.Build(2, paints.KiteTrim, paints.KiteFace, paints.Silk[3]));
        }
    }

    private void LandBarn(SceneObject ring)
    {
        var lands = course.Bar(58.5);
        var barn = ring.Part("Barn", new(HomePlace, Daybreak.Distance)).Comes(lands - 3.6, new(0, 44, 0), 3.6f, Ease.OutCubic)
            .Part("Lands", default).Swells(lands, beat / 4, 2, new(1.06f, 0.9f, 1)).Scaled(HomeSize);
        barn.Take(new HillFarm(paints, beat).Barn(course.Phrase(9) + beat));
        barn.Part("Parachute", new(5, 12, 0.5f)).Shrinks(lands, new(1.2f, 0.05f, 1), 0.8f)
            .Take(Parachute.Build(11, paints.KiteTrim, paints.Silk[1], paints.Bows[0]));
    }

    // Adds the hill on which the barn and the mill land. Cows wait there.
    private void RaiseHill(SceneObject ring)
    {
        var hill = ring.Part("Hill", new(2, -17.6f, Daybreak.Distance - 1.2f)).Rises(course.Phrase(8) + 2, new(0, -20, 0), 3, Ease.OutSine);
        hill.Board(HillFarm.Hill, default, 1, 1, 0.01f, paints.HomeHill);
        foreach (var (i, x) in new[] { -17, 27, -27 }.Index())
        {
            var cow = hill.Part("Cow", new(x, -0.2f - 0.1f * Math.Abs(x), 1)).Comes(course.Bar(60.5) - 2 + 0.5 * i, new(0, -7, 0), 1.4f, Ease.OutSine);
            cow.Transform.LocalScale = new(x < 0 ? -1 : 1, 1, 0.5f);
            cow.Take(Cow.Build(1.9f, paints.KiteTrim, paints.KiteFace, paints.Silk[3]));
        }
    }

    private void LandMill(SceneObject ring)
    {
        var (from, last) = (course.Bar(58.5), course.Bar(60.5));
        const float height = 19;
        var mill = Farm.Windmill(height, paints.Barn[5], paints.Barn[2], paints.Barn[1], round: 2 * beat).Within(from, course.Song.End + 6);
        AddTower(mill, height, paints.Barn[5], paints.Barn[6]);
        // Until the mill lands, its sails turn above its roof.
        mill.Child("Axle")!.Rises(last, new Vector3(0, 0.26f, 0.23f) * height, 0.8f, Ease.InOutSine).Unfolds(last, new(78, 0, 0), 0.8f, Ease.InOutSine);
        ring.Part("Mill", new(-3, -18, Daybreak.Distance - 1)).Comes(last - 3, new(-10, 34, 0), 3, Ease.OutCubic)
            .Part("Swings", default).Sways(last - 3, beat, 4, new(0, 0, 6)).Take(mill);
    }

    // Adds a smooth front with a door to a distant mill, which is lit from the left.
    private void AddTower(SceneObject mill, float height, Material light, Material shade)
    {
        var front = mill.Part("Front", new(0, 0, -0.21f * height));
        front.Board("-0.226,0 0.06,0 0.04,0.67 -0.13,0.67", default, height, height, 0.01f, light);
        front.Board("0.06,0 0.226,0 0.13,0.67 0.04,0.67", default, height, height, 0.01f, shade);
        front.Board("-0.12,0 -0.01,0 -0.01,0.17 -0.065,0.21 -0.12,0.17", new(0, 0, -0.05f), height, height, 0.01f, paints.Barn[1]);
        front.Board("-0.1,0.36 -0.03,0.36 -0.03,0.44 -0.1,0.44", new(0, 0, -0.05f), height, height, 0.01f, paints.Barn[1]);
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
        foreach (var angle in new[] { -90, 0, 90 }) ring.Part("Side", default, new(0, angle, 0)).AddHills(-13, 4, 1, paints.Hills);
        FlyKite(ring);
        AddCompany(sky, ring);
        ComeDown(ring);
        ring.Part("Dancer", new(-13, -19.2f, Daybreak.Distance + 0.5f)).Leaves(course.Phrase(2) - 0.6, new(-6, -34, 0), 1.4f).Take(Dancer());
        // The mill comes over the hills, and its sails carry the kite around. Then the kite pulls the mill out of the ground and away.
        var mill = ring.Part("Mill", new(MillPlace.X, MillPlace.Y - 0.68f * MillHeight, Daybreak.Distance + 1))
            .Leaves(course.Phrase(4) - 1, new(-50, 14, 0), 1.6f).Part("Comes", default).Comes(course.Phrase(3) - 0.3, new(0, -34, 0), 1.1f, Ease.OutSine)
            .Part("Lifts", default).Floats(MillLifts, 2 * beat, 1, new(4, 8.4f, 0), Ease.OutBack)
            .Part("Hangs", default).Ticks(MillLifts, 2 * beat, 1, new(0, 0, 35))
            .Part("Farther", default).Swells(MillLifts, 2 * beat, 1, new(0.7f), Ease.OutCubic);
        mill.Part("String", default).Grows(MillLifts + beat, 0.3f, Ease.OutQuad)
            .Board(Ink.Stroke(new(0, 0.88f * MillHeight, 0.4f), new(-9.8f, 28.3f, 0.4f)), default, 1, 1, 0.01f, paints.KiteTrim);
        mill.Take(Farm.Windmill(MillHeight, paints.FarPale, paints.FarRust, paints.FarRoof, round: 4 * MillQuarter).Within(0, course.Phrase(4) + 2));
        AddTower(mill, MillHeight, paints.FarPale, paints.Barn[6]);
        mill.Solid("Cone 7", new(0, -3, 0), new(13, 6.5f, 13), paints.FarRoof, new(180, 0, 0));
        // A giant stag looks over the hills.
        ring.Part("Lord", new(StagPlace, Daybreak.Distance + 1))
            .Take(new Stag(paints).Build(course.Phrase(2) + 0.1, course.Bar(9), course.Bar(11), CrownTo, StagSize, (float)course.Song.BarLength,
                kite.Carried(CrownFrom, CrownTo, CrownSize / StagSize)));
        sky.Part("Flock", Daybreak.At(-4, 6)).Leaves(course.Phrase(2) - 0.4, new(-70, 20, 0), 2).Take(Geese.Flock(1, 9, 1, beat, paints.FarRoof));
        var whirl = new Whirl(paints, beat);
        ring.Part("Storm", new(0, 7, Daybreak.Distance + 2))
            .Take(whirl.Storm(course.Phrase(4) + 1, course.Phrase(5) + 1, course.Phrase(6) - 0.6,
                [course.Bar(29), course.Bar(31), course.Bar(33), course.Bar(35)]));
        // A crescent moon in front of the storm clouds.
        ring.Part("Moon", new(-15, -1.5f, Daybreak.Distance + 1)).Leaves(course.Phrase(6) - 1.6, new(0, -34, 0), 1.4f, Ease.InOutSine)
            .Part("Comes", default).Rises(course.Phrase(5) - 1, new(0, -34, 0), 2, Ease.OutSine)
            .Board(Daybreak.Crescent, default, 4.6f, 4.6f, 0.1f, paints.Sun);
        ring.Part("Bank", new(0, 0, Daybreak.Distance + 2))
            .Take(whirl.Bank(course.Phrase(6) + 0.4, course.Phrase(7) - 2.4, course.Phrase(7) - 1, [course.Bar(42), course.Bar(43) + beat, course.Bar(44)]));
        ring.Part("Farm", new(-1.5f, -18, Daybreak.Distance + 0.3f))
            .Take(new HillFarm(paints, beat).Build(course.Phrase(6) - 0.2, course.Bar(40), course.Bar(41), course.Bar(44)));
        sky.Part("Flock", Daybreak.At(0, -7)).Leaves(course.Phrase(7) - 2, new(-70, 20, 0), 3)
            .Part("Comes", default).Comes(course.Phrase(6) - 0.4, new(50, 6, 0), 3, Ease.OutSine)
            .Take(Geese.Flock(course.Bar(40), 9, 1, beat, paints.FarRoof));
        // The whirlwind moves with the line.
        course.Root.Part("Whirl", course.On(course.Phrase(7)).Place)
            .Take(whirl.Funnel(course.Phrase(7) - 1, course.Bar(47), course.Phrase(8) - 0.9, course.Depth, kite.Carried(course.Bar(46), course.Phrase(8) - 0.9, 0.45f)));
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A dark cave. Each turn of the line lights it for a moment, and at the end the line runs out into daylight.</summary>
internal sealed class CrystalCourse
{
    // The offset from the line to the point that the camera follows, in world units.
    private static readonly Vector3 Follow = new(0, 0, 4);

    /// <summary>The rotation of the camera about the line in the view along the lake, in degrees.</summary>
    public static readonly Vector3 LakeView = new(-16, -32, 0);

    /// <summary>The rotation of the camera about the line in the view of the giant crystals, in degrees.</summary>
    public static readonly Vector3 OrganView = new(-18, -30, 0);

    private readonly CourseBuilder course;
    private readonly CrystalPaints paints = new();

    private CrystalCourse(CourseBuilder course) => this.course = course;

    public static void Build(CourseBuilder course) => new CrystalCourse(course).Carve();

    private void Carve()
    {
        (course.Zoom, course.View, course.UsesCameraView) = (2.1f, new(-17, 5, 0), true);
        // The path leads between the paws of the great cat instead of through a gate.
        course.HasGoldenGate = false;
        LayPath();
        // The last two looks come at once: behind an eyelid, and when the line leaves the cave.
        course.Wear(paints.Phrases.SkipLast(2));
        course.Wear(paints.Phrases[^2], Dawn(course) - 0.1, 0.1f);
        course.Wear(paints.Phrases[^1], course.Phrase(10), 0.12f);
        TurnTheView();
        course.Land(paints.Ground);
        // The ground steps down just after each crown. A second piece of ground lies under each of these steps.
        foreach (var crown in course.Song.Crowns)
            course.Solid("Plane", course.On(crown + 0.31).Straight.Up(-course.Depth - 0.1f), new(400, 0.001f, 8), paints.Ground);
        foreach (var (from, to) in new[] { (course.Phrase(3), course.Phrase(5) - 2), (course.Phrase(8) + 1, course.Phrase(9) - 2) })
            course.CrossCorners(_ => CrystalCat.Bat(paints), from, to);
        CrystalAgate.Lay(course, paints, course.Phrase(2) - 1, course.Phrase(3) + 1, course.Phrase(2) - 0.6, 21, hasHalo: true);
        TakeTheLight();
        new CrystalDreamer(course, paints, course.Bar(13.2), course.Bar(16.9)).Lie();
        CrystalPlay.Pounce(course, paints, course.Song.Taps.Where(tap => tap > course.Phrase(2) + 1 && tap < course.Phrase(3) - 1));
        CrystalNest.Fill(course, paints, 2.2, course.Phrase(2) - 2, every: 4.2);
        CrystalNest.Fill(course, paints, course.Phrase(3) + 2, course.Phrase(4) - 1.5, every: 4.2);
        CrystalNest.Fill(course, paints, course.Phrase(4) - 0.5, course.Phrase(5) - 1, every: 3.7, isLeft: false);
        CrystalNest.Fill(course, paints, course.Phrase(8), course.Phrase(10) - 3, every: 3.6);
        new CrystalSwimmer(course, paints).Swim();
        CrystalGates.Raise(course, paints);
        RingTheTaps();
        SendTheEye();
        RaiseGiants();
        GrowCrystals();
        CrystalDrops.Fall(course, paints);
        Surround();
        CrystalFloor.Fill(course, paints, -1, course.Phrase(2) - 1.5);
        CrystalFloor.Fill(course, paints, course.Phrase(2) - 1.5, course.Phrase(3) + 2, nearest: 28);
        CrystalFloor.Fill(course, paints, course.Phrase(3) + 2, course.Phrase(5));
        // These stones come up when the lake is gone.
        CrystalFloor.Fill(course, paints, course.Phrase(8) - 4, course.Phrase(8) - 1, rises: course.Phrase(8) - 0.3);
        CrystalFloor.Fill(course, paints, course.Phrase(8) - 1, course.Phrase(9) - 1);
        FloodTheLake();
        SendTheBand();
        HangStars();
        CrystalFrame.Hang(course, paints);
        OpenTheCave();
        CrystalMeadow.Grow(course, paints);
    }

    private void LayPath()
    {
        course.Floor(0, width: 3.2f, thickness: 0.5f);
        course.Floor(course.Phrase(2), width: 2.9f);
        // Behind the first crown, the floor of the cave breaks off, and the line falls into the lake.
        course.Floor(course.Song.Crowns[0] + 0.3, width: 2.8f, drop: 5);
        CrystalSwimmer.LiftThePath(course);
        course.Floor(course.Song.Crowns[1] + 0.3, width: 2.85f, drop: 1);
    }

    /// <summary>Returns the time at which the line leaves the sleeping cat in the lake, and the camera looks along the lake.</summary>
    public static double Shore(CourseBuilder course) => course.Bar(17);

    /// <summary>
    /// Returns the time at which the camera turns to the first daylight. This is before the crown of phrase 9, so that a run from there starts with this view.
    /// </summary>
    public static double Dawn(CourseBuilder course) => course.Phrase(9) - 1.2;

    /// <summary>Returns the views: their times, the angles of the camera, and its distances as multiples of the default distance.</summary>
    public static (double Time, Vector3 Angles, float Distance)[] Views(CourseBuilder course) =>
    [
        // The great cat, a cut stone from above, the cat's eye, and the giant crystals.
        (course.Song.Taps[0], new(-17, 0, 0), 2.1f), (course.Phrase(2), new(35, -16, 0), 2.5f), (course.Phrase(3), new(-20, 0, 0), 2),
        (course.Phrase(4), OrganView, 1.9f),
        // The lake from above, and then the view along it.
        (course.Phrase(5) - 0.4, new(21, 0, 0), 3.5f), (Shore(course), LakeView, 2),
        // The awake cat, the first daylight, and the meadow outside the cave.
        (course.Phrase(8), new(-20, 0, 0), 2), (Dawn(course), new(-18, 0, 0), 1.9f), (course.Phrase(10), new(-27, 0, 0), 1.85f),
    ];

    /// <summary>
    /// Returns the times of the views at whose beginning an eyelid closes. Behind the lid, the great cat leaves, or it moves into the mouth of the cave.
    /// </summary>
    public static double[] Blinks(CourseBuilder course) => [course.Phrase(2), course.Phrase(3), course.Phrase(5) - 0.4, Shore(course), Dawn(course)];

    private void TurnTheView()
    {
        foreach (var (time, angles, distance) in Views(course))
        {
            course.Turn(time - 0.4, angles, Blinks(course).Contains(time) ? 1.1f : 2.5f);
            // The camera rises quickly to the views from above, so that the next corners are visible when the eyelid opens.
            course.StepBack(time - 0.4, distance, angles.X > 15 ? 1.1f : 2);
        }

        // The camera comes down to the cat in the lake after the player has seen the whole cat.
        course.Turn(course.Phrase(5) + 3, new(33, 0, 0), distance: 2.3f);

        // The fog begins farther away in views from high above, because the scenery is farther away there as well.
        foreach (var (time, near, far) in new[]
            { (course.Phrase(2) - 0.2, 74, 130), (course.Phrase(3) - 0.6, 30, 92), (course.Phrase(5) - 0.8, 160, 280), (Shore(course) + 1, 30, 92) })
            course.Put(Moods.Fog(time, near, far, 0.9f), course.On(time));
    }

    // The line lights the rock around it, the crystals flash at each turn, and a spark chases the line.
    private void TakeTheLight()
    {
        var light = new SceneObject("Light", course.Root);
        light.Add<LightsOff>();
        light.Add<ColorWorldMaterialsController>(point =>
        {
            point.CameraOffset = Follow;
            point.matList = [paints.Ground, paints.Rise, paints.Stone];
            point.ColorPointDistance = 4.6f;
            point.MaxColorPointDistance = 5.5f;
            point.PointDistanceTweenDuration = 0.9f;
            point.PointDistanceTweenEase = Ease.OutSine;
        });
        // Materials that need no light of their own are cheaper to draw.
        light.Add<MaterialsManager>(plain => plain.colorMaterials = [paints.Wool, paints.Shallow, paints.Glade]);
        foreach (var (material, rest, step) in paints.Flashing)
            light.Add<CrystalsMatController>(flash =>
            {
                flash.Mat = material;
                flash.minAlpha = rest;
                flash.fadeOutAlphaStep = step;
            });

        var spark = new SceneObject("Spark", course.Root);
        spark.Transform.LocalPosition = new(3, 3, -6);
        var glow = spark.Part("Spirit", default).Add<ParticleSystem>(static sparks =>
        {
            sparks.RateOverTime = 26;
            sparks.SetStart(lifetime: new(0.6f, 1.2f), speed: new(0.1f, 0.5f), size: new(0.12f, 0.3f));
            sparks.SetEmitter(EmitterShape.Sphere, new(0.15f));
            sparks.StartColor = new(1, 0.72f, 0.36f);
            sparks.AlphaOverLife = new([new(0, 1, 0, 0), new(1, 0, -1, 0)]);
        });
        glow.SceneObject.Glow(default, 3, new Material(Shaders.ParticleAdditive, "Spark"), new(1, 0.6f, 0.25f, 0.8f));
        spark.Add<LightSpirit>(spirit =>
        {
            spirit.spirit = glow;
            spirit.speed = 13;
            spirit.EndPosOffset = new(-1.5f, 1.6f, 3);
        });
    }

    // In the dark, each tap sends a ring of light over the floor.
    private void RingTheTaps()
    {
        foreach (var tap in course.Song.Taps.Where(tap => tap < course.Phrase(4)))
        {
            var ring = new SceneObject("Ring of a tap");
            ring.Part("Fades", new(0, 0.1f, 0)).Shrinks(tap + 0.9, new(1.2f, 1, 1.2f), 0.2f).Part("Runs", default).Grows(tap, 1, Ease.OutCubic)
                .Solid("Ripple 40", default, new(16, 1, 16), paints.Ring(course.PhraseAt(tap)));
            course.Put(ring, course.On(tap).Straight.Up(-course.Depth));
        }
    }

    // An eye of crystal slides over the floor towards the line.
    private void SendTheEye()
    {
        const float size = 2.4f;
        var time = course.Phrase(3) + 2;
        var eye = new SceneObject("Eye");
        eye.Add<Body>(static body => (body.UsesGravity, body.IsKinematic) = (false, true));
        eye.Solid("Sphere 20", new(0, 0.4f * size, 0), new(size), paints.Gleam);
        eye.Solid("Sphere 16", new(0, 0.62f * size, -0.28f * size), new(0.62f * size, 0.6f * size, 0.5f * size), paints.Eye);
        eye.Solid("Sphere 12", new(0, 0.72f * size, -0.42f * size), new(0.3f * size, 0.3f * size, 0.26f * size), paints.Pupil);
        var slides = eye.Add<EyeController>(static eye => (eye.moveSpeed, eye.IsEnabled) = (7, false));
        eye.Calls(time, slides, nameof(slides.Play), nameof(slides.Stop));
        eye.CallsOnce(course.Phrase(4) + 1, slides, nameof(slides.Stop));
        course.Put(eye, course.OnGround(time + 4, false, 9));
    }

    // Giant crystals break out of the ground beside the path.
    private void RaiseGiants()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(4), course.Phrase(4) + 4.2, every: 2.5).Index())
        {
            var size = 10 + 4 * Any(i, 91);
            var giant = new SceneObject("Giant");
            giant.Part("Rise", default).Comes(time, new(0, -1.2f * size, 0), 0.5f).Take(Cluster(i + 90, size));
            course.PutFree(giant, time + 2.4, isLeft: true, 0.4f * size, 0.9f * size, 3, 24);
        }
    }

    // Crystals stand at the turns of the line and beside the path, but not in the lake.
    private void GrowCrystals()
    {
        foreach (var (i, tap) in course.Song.Taps.Where(tap => tap < course.Phrase(10) - 2.5 && !IsWater(tap)).Index())
        {
            var spot = course.Beyond(tap, 1.6f).Up(-course.Depth).Straight;
            var size = (4.4f + 1.6f * Any(i, 1)) * Height(tap);
            if (course.TryTake(spot.Place, size * 0.4f, size * 0.7f)) course.Put(Lit(Cluster(i, size), size, tap), spot);
        }

        new CrystalYoung(course, paints).Settle();
        foreach (var (i, time) in course.Beats(-3, course.Phrase(10) - 4, every: 0.9).Index())
        {
            if (IsWater(time + 1)) continue;
            var size = (2.4f + 5 * Any(i, 2)) * Height(time + 1);
            course.PutFree(Lit(Cluster(i, size), size, time + 1), time + 1, i % 2 == 0, size * 0.5f, size, 0.8f, 20);
        }

        // More small crystals until phrase 3.
        foreach (var (i, time) in course.Beats(-1, course.Phrase(3), every: 1.5).Index())
            course.PutFree(Cluster(i + 40, 1.6f + 1.4f * Any(i, 13)), time, i % 2 == 1, 1, 2, 0.8f, 12);

        // The last crystals shrink to almost nothing when the line runs out of the cave.
        foreach (var (i, time) in course.Beats(course.Phrase(10) - 3, course.Phrase(10) + 2.6, every: 1).Index())
        {
            var (size, last) = (3 + 2.4f * Any(i, 14), new SceneObject("Last crystals"));
            last.Part("Goes", default).Swells(course.Phrase(10) - 0.3, 0.4f, 1, new(0.01f)).Take(Lit(Cluster(i + 60, size), size, time));
            course.PutFree(last, time, i % 2 == 0, size * 0.5f, size, 1.2f, 12);
        }

        // In the first daylight, the crystals split the light into colours.
        SceneObject Lit(SceneObject cluster, float size, double time) =>
            time > course.Phrase(9) + 0.8 ? cluster.Split(Math.Max(time - 4, course.Phrase(9) - 0.2), size, course.Beat, paints) : cluster;

        // Whether the line is in the lake.
        bool IsWater(double time) => time > course.Phrase(5) && time < course.Phrase(8);

        // Low crystals leave the great cat visible.
        float Height(double time) => time > course.Phrase(3) - 1 && time < course.Phrase(9) ? 0.5f : 1;
    }

    // Builds a group of crystals.
    private SceneObject Cluster(int number, float size)
    {
        var piece = new SceneObject("Cluster");
        for (var i = 0; i < (size < 3.4f ? 3 : 4); i++)
        {
            var (height, width) = (1.25f * size * (1 - 0.2f * i) * (0.8f + 0.4f * Any(number, i + 5)), size * (0.26f - 0.03f * i));
            var shard = piece.Part("Shard", default, new(i == 0 ? 4 : 24 + 10 * Any(number, i), i * 115 + 360 * Any(number, 9), 0));
            shard.AddGem(width, 0.8f * height, paints.Gems[i % 2]);
            // A shell of light flashes when the line turns.
            shard.AddGem(1.14f * width, 0.84f * height, i % 2 == 0 ? paints.Flash : paints.Glimmer);
        }

        piece.Glow(new(0, 0.05f, 0), 1.3f * size, paints.Shadow, tilt: 90);
        return piece;
    }

    // Glow-worms hang from the roof and light up at the turns.
    private void HangStars()
    {
        const float away = 76, length = 34;
        var roof = new SceneObject("Roof", course.Root);
        roof.Add<Backdrop>();
        var worms = roof.Part("Glow-worms", default).Leaves(course.Phrase(10) - 1.5, new(0, 46, 0), 2.4f);
        worms.Add<StaticObjectsContainer>();
        for (var i = 0; i < 64; i++)
        {
            var (aside, height, size) = (200 * Any(i, 21) - 100, -11 + 19 * MathF.Pow(Any(i, 22), 0.7f), 0.5f + 0.7f * MathF.Pow(Any(i, 23), 2));
            var thread = worms.Part("Side", default, new(0, aside, 0)).Part("Thread", new(0, height, away));
            thread.Solid("Crystal 6", default, new(size, size * 2.2f, size), paints.Flash);
            thread.Solid("Cube", new(0, length / 2, 0), new(0.07f, length, 0.02f), paints.Glimmer);
        }
    }

    // Adds dark stalagmites beside the path.
    private void Surround()
    {
        foreach (var (i, time) in course.Beats(-4, course.Phrase(10) - 0.5, every: 1.5).Index())
        {
            if (time > course.Phrase(5) && time < course.Phrase(8) || time > 3 && time < course.Phrase(4) + 1.4) continue;
            // Leaves out the rocks for the right side, because they would hide the view.
            if (i % 2 == 0 && time > course.Phrase(4) && time < course.Phrase(8)) continue;
            var size = 5 + 5 * Any(i, 4);
            // The rocks stand farther away while the great cat has to be visible.
            var nearest = time > course.Phrase(8) - 4 ? 24 : time < course.Phrase(3) ? 16 : 9;
            course.PutFree(CrystalFloor.Stalagmite(i, size * 1.9f, paints.Rise),
                time, i % 2 == 1, size * 0.5f, size * 1.9f, nearest + 22 * Any(i, 6), nearest + 35);
        }
    }

    // Adds ripples and shafts of light, water animals, and the hologram of a crystal.
    private void FloodTheLake()
    {
        var (from, to) = (course.Phrase(5), course.Phrase(8));
        var ripples = new SceneObject("Ripples", course.Root);
        ripples.Add<ShadersController>(static ready => ready.Collection = [new(Shaders.Caustic, "Ripples")]);
        var shaders = ripples.Add<CausticEffectMaterialController>(change =>
            (change.materials, change.alternativeShader) = ([paints.Ground, paints.Stone], Shaders.Caustic));
        // The ripples begin just after the start of the phrase. Its new colours would otherwise replace the shader of the ripples.
        At(from + 0.05, nameof(CausticEffectMaterialController.UseAlternative));
        At(to, nameof(CausticEffectMaterialController.UseDefault));

        // A lamp that accompanies the line. It gives no light at the start, because its colour is black.
        var lamp = new SceneObject("Lamp", course.Root);
        lamp.Add<LineCompanion>(static lamp => (lamp.StayConst, lamp.offset) = (true, new(0, 3.5f, 9)));
        lamp.Add<Light>(static light =>
        {
            light.Kind = LightKind.Point;
            light.Range = 22;
            light.Intensity = 3;
        });
        foreach (var (time, color) in new[] { (-1, Color.Black), (from, new(0.1f, 0.8f, 0.6f)),
            ((from + to) / 2, new(0.5f, 0.3f, 1)), (to, Color.Black) })
            lamp.Add<LightColorChanger>(change =>
            {
                change.TriggerTime = (float)time;
                change.ColorToChange = color;
                change.colorChangeDuration = 2;
            });

        foreach (var (i, time) in course.Beats(2.4, course.Phrase(2) - 1, every: 8).Index())
        {
            var rays = new SceneObject("Rays");
            rays.Part("Shaft", default, new(0, 0, i % 2 == 0 ? 12 : -12)).Solid("Cylinder 16", new(0, 14, 0), new(3.4f, 44, 3.4f), paints.Shaft);
            rays.Add<ParticleSystem>(static dust =>
            {
                dust.RateOverTime = 9;
                dust.SetStart(lifetime: new(2, 4), speed: new(0.1f, 0.3f), size: new(0.08f, 0.2f));
                dust.StartColor = new(0.6f, 1, 0.92f);
                dust.SetEmitter(EmitterShape.Box, new(3, 8, 3));
            });
            rays.Add<CaveGodRays>(static rays => (rays.MinDistance, rays.Distance) = (6, 26));
            course.Put(rays, course.OnGround(time, i % 2 == 0, 22).Up(4.5f));
        }

        CrystalShoal.Follow(course, paints);
        CrystalShoal.Circle(course, paints, course.Bar(13.2), course.Bar(16.9));
        var ice = new SceneObject("Ice");
        var picture = ice.Solid("Crystal 6", new(0, 5, 0), new(5, 8, 5), new Material(Shaders.Hologram, "Picture") { Color = new(0.5f, 1, 0.9f) });
        picture.Add<SimpleRotate>(static turn => turn.DegPerSec = 20);
        ice.Add<Hologram>(hologram => hologram.HoloRenderer = picture.Get<MeshRenderer>()!);
        course.PutFree(ice, (from + to) / 2 + 2, true, 3, 9, 4, 20);

        void At(double time, string call)
        {
            var moment = new SceneObject("Moment", ripples).Add<TimeAnimator>(animator => animator.TriggerTime = (float)time);
            moment.OnTriggered.Wire(shaders, call);
            if (call == nameof(CausticEffectMaterialController.UseAlternative))
                moment.OnReseted.Wire(shaders, nameof(CausticEffectMaterialController.UseDefault));
        }
    }

    // A band of light runs through rocks beside the path.
    private void SendTheBand()
    {
        var (from, to) = (course.Phrase(8), Dawn(course));
        var (near, far) = (CourseWay.Ahead(from - 2), CourseWay.Ahead(to + 2));
        var veins = new SceneObject("Veins", course.Root);
        foreach (var (i, time) in course.Beats(from - 1, to + 1, every: 0.4).Index())
        {
            var size = 3 + 3 * Any(i, 7);
            if (course.FindRoom(time + 1, i % 2 == 0, size * 0.7f, size, 1, 26) is not { } spot) continue;
            var rock = Rocks.Boulder(i + 50, size, paints.Vein);
            course.TryTake(spot.Place, size * 0.7f, size);
            rock.SetParent(veins);
            rock.Transform.LocalPosition = spot.Place;
        }

        veins.Add<ModelScanningController>(scan =>
        {
            scan.maxForwardTargetPos = new(0, 0, far);
            scan.maxBackTargetPos = new(0, 0, near);
            scan.blend = 11;
            scan.speed = 90;
            scan.extension = 2;
        });
    }

    // Adds the walls of the cave, and the sunlight at its end.
    private void OpenTheCave()
    {
        CrystalHall.Build(course, paints).SetParent(course.Root);
        var sun = new SceneObject("Sunlight", course.Root);
        sun.Add<Light>(static light =>
        {
            light.Kind = LightKind.Point;
            light.Range = 60;
            light.Color = new(1, 0.9f, 0.7f);
        });
        sun.Add<AfricaEndingLight>(light =>
        {
            light.TriggerTime = (float)course.Phrase(10) - 1;
            light.ChangeDuration = 2;
            light.finalIntensity = 1;
        });
        sun.Transform.LocalPosition = course.On(course.Song.End).Up(12).Place;
    }
}

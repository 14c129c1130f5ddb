/*
 * Builds festival props as trees of scene parts and returns their roots. Still pieces are just
 * shapes, while the others also wire engine components together: a timer or a `CallsOnce` starts a
 * component at a song time, and its reset event, where wired, restores the state before. Parts
 * that a component refers to, such as wheels, scraps or goals, are created first and then handed
 * to it. `House` draws its roofs from the outline `Eaves`, and `Any` varies scattered pieces by an
 * index or `number`.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Scenery for a festival on a river.</summary>
public static class Festival
{
    /// <summary>
    /// Pairs of x and y that run around the front of a roof, mirrored at x = 0, with the underside
    /// at y = 0 and the ridge at 1. The tips at 0.66 lie higher than the ends of the underside at
    /// 0.5, which gives the upturned eaves.
    /// </summary>
    private const string Eaves = "-0.66,0.34 -0.46,0.26 -0.28,0.5 -0.18,1 0.18,1 0.28,0.5 0.46,0.26 0.66,0.34 0.5,0 -0.5,0";

    /// <summary>Builds a floating paper lantern.</summary>
    /// <param name="glow">The material of the light that shines onto the water; null for no light.</param>
    public static SceneObject Lantern(float size, Material frame, Material paper, Material flame, Material? glow = null, Color light = default)
    {
        var piece = new SceneObject("Floating lantern");
        piece.Solid("Star 6", new(0, 0.1f * size, 0), new Vector3(1.9f, 0.3f, 1.9f) * size, frame);
        piece.Solid("Prism 6", new(0, 0.6f * size, 0), new Vector3(0.9f, 0.8f, 0.9f) * size, paper);
        // The paper ends at 1.0 * `size` and the flame reaches from 0.98 to 1.04, so it sticks out
        // at the top and stays visible.
        piece.Solid("Prism 6", new(0, 1.01f * size, 0), new Vector3(0.66f, 0.06f, 0.66f) * size, flame);
        if (glow is not null) piece.Glow(new(0, 0.05f, 0), 6 * size, glow, light, tilt: 90);
        return piece;
    }

    /// <summary>Builds two wheels of lanterns whose height shows how precise the player's taps are.</summary>
    public static SceneObject Wheel(IEnumerable<double> taps, float size, Material post, Material rim, params ReadOnlySpan<Material> papers)
    {
        const float rise = 0.3f;
        var piece = new SceneObject("Wheel");
        piece.Solid("Prism 6", new(0, 1.5f * size, 0.4f), new(0.36f * size, 5 * size, 0.36f * size), post);
        var lift = piece.Part("Lift", new(0, 0.8f * size, 0));
        // Without taps this is 0, and no error arises. `taps` is read again further down, so it
        // must be a sequence that can be enumerated twice.
        var first = taps.FirstOrDefault();
        var wheels = new Transform[2];
        for (var i = 0; i < 2; i++)
        {
            // The radii add up to 2.4 * `size` while the centres are 2.5 * `size` apart, so the
            // lower and the upper wheel fit above each other. Change radii and distance together.
            var radius = (i == 0 ? 1.5f : 0.9f) * size;
            var wheel = lift.Part("Cog", new(0, i == 0 ? 0 : 2.5f * size, -0.3f * i), new(0, 45, 0));
            wheels[i] = wheel.Transform;
            // Turns the wheel back to its start in the next run.
            wheel.Unfolds(first - 1, default, 0.1f);
            wheel.Solid("Torus 16", default, new(2 * radius, 0.3f * size, 2 * radius), rim, new(90, 0, 0));
            for (var spoke = 0; spoke < 4; spoke++)
            {
                // Turning the spoke's part by 90 degrees a time lets the bar and lantern be laid
                // out once, along Y. At least one paper is needed, because the remainder by
                // `papers.Length` throws for none.
                var turn = wheel.Part("Spoke", default, new(0, 0, 90 * spoke));
                turn.Solid("Cube", new(0, radius / 2, 0), new(0.12f * size, radius, 0.12f * size), rim);
                turn.Solid("Sphere 8", new(0, radius, 0), new(0.62f * size), papers[spoke % papers.Length]);
            }
        }

        // The gauge sits on the part that carries both wheels, and is added after the loop because
        // it needs their transforms. `rise` is scaled by `size`, so the movement keeps its
        // proportion to the wheels.
        lift.Add<DiamontFillar>(gauge =>
        {
            gauge.TapTimes = [.. taps.Select(static tap => (float)tap)];
            gauge.tapOffset = 0.08f;
            gauge.cog1 = wheels[0];
            gauge.cog2 = wheels[1];
            gauge.moveSpeed = 3;
            gauge.moveVector = new(0, rise * size, 0);
        });
        return piece;
    }

    /// <summary>Builds a lantern on a pole. At `time`, a spirit leaps from the line to the lantern, which then lights up.</summary>
    public static SceneObject SpiritLantern(double time, float height, Material pole, Material paper, Material spark, Material glow, Color light)
    {
        const float leap = 1.1f;
        var piece = new SceneObject("Spirit lantern");
        piece.Solid("Prism 6", new(0, height / 2, 0), new(0.3f, height, 0.3f), pole);
        piece.Solid("Star 6", new(0, height, 0), new(2.4f, 0.5f, 2.4f), pole);
        var lantern = piece.Part("Lantern", new(0, height + 1.2f, 0));
        lantern.Solid("Sphere 10", default, new(1.9f, 1.7f, 1.9f), pole);
        // The lit shell grows at the moment the spirit arrives. It is slightly larger than the
        // dark sphere, 2.1 against 1.9 wide, and so covers it without the dark one being removed.
        var shine = lantern.Part("Shine", default).Grows(time + leap, 0.3f);
        shine.Solid("Sphere 10", default, new(2.1f, 1.9f, 2.1f), paper);
        shine.Part("Halo", default).Glow(default, 9, glow, light, tilt: 0).Add<BillBoard>();
        var spirit = lantern.Part("Spirit", default);
        // The leap's duration is the constant that also sets the shell, the flare and the sparks'
        // emission, so a change to `leap` keeps them in step. Both particle systems become
        // children of the spirit.
        var flame = spirit.Add<LampSpirit>(leaper =>
        {
            leaper.height = 5;
            leaper.duration = leap;
            leaper.spirit = Sparks(0.9f, 30, 0.2f);
            leaper.tail = Sparks(0.34f, 60, 0.9f);
        });
        piece.CallsOnce(time, flame, nameof(flame.PlayAnimation));
        lantern.Add<LensFlare>(glare =>
        {
            glare.Picture = Resources.Load<Sprite>("pictures/glow")!;
            glare.Color = light.WithAlpha(1);
            // The flare starts dark. The arrival event below raises it to 0.7 and the reset event
            // brings it back to 0.
            glare.Brightness = 0;
            glare.Size = 0.34f;
            glare.Radius = 3;
        });
        var dimmer = lantern.Add<FlareControl>();
        // With `time` at 20 this fires at 21.1, when the leap ends and the shell begins to grow.
        var arrival = piece.Part("Arrival", default).Add<TimeAnimator>(arrival => arrival.TriggerTime = (float)time + leap);
        arrival.OnTriggered.Wire(dimmer, nameof(dimmer.ChangeBrightnes), 0.7f);
        arrival.OnReseted.Wire(dimmer, nameof(dimmer.ChangeBrightnes), 0f);
        return piece;

        // Makes one of the spirit's two particle systems, which don't start by themselves.
        // Lifetimes vary from 60 to 100 percent of `life`. The limit of 70 leaves room for the
        // denser tail: 60 a second for at most 0.9 seconds are about 54 at once.
        ParticleSystem Sparks(float size, float rate, float life) => spirit.Part("Sparks", default).Add<ParticleSystem>(sparks =>
        {
            sparks.SetLook(Mesh.Shape("Crystal 4"), spark);
            sparks.SetEmitter(EmitterShape.Sphere, new(0.2f));
            sparks.PlaysOnAwake = false;
            sparks.IsLooping = false;
            sparks.Duration = leap;
            sparks.SetFlow(rate, max: 70);
            sparks.SetStart(lifetime: new(0.6f * life, life), speed: new(0, 0.6f), size: new(0.6f * size, size));
        });
    }

    /// <summary>Builds a string of firecrackers on a pole. After the line has touched a trigger, sparks fly and scraps of paper appear below.</summary>
    public static SceneObject Crackers(int number, float height, Material pole, Material paper, Material fire)
    {
        var piece = new SceneObject("Crackers");
        piece.Solid("Prism 5", new(0, height / 2, 0), new(0.16f, height, 0.16f), pole);
        piece.Solid("Cube", new(0.5f, height, 0), new(1.3f, 0.14f, 0.14f), pole);
        // Crackers alternate between two columns and tilts, 0.36 apart in height. The last is
        // centred 2.2 below the top, so the pole should be taller than about 2.5 to keep them off
        // the ground.
        for (var i = 0; i < 6; i++)
            piece.Solid("Prism 5", new(1 + 0.14f * (i % 2), height - 0.4f - 0.36f * i, 0), new(0.26f, 0.44f, 0.26f), paper, new(0, 0, i % 2 == 0 ? 24 : -24));
        var scraps = piece.Part("Scraps", default);
        // The second argument of `Any` separates x, z and angle, so they don't follow one another.
        // Scraps lie up to 1.5 units around x = 1, below the string.
        for (var i = 0; i < 14; i++)
            scraps.Solid("Plane", new(1 + 3 * (Any(number + i, 1) - 0.5f), 0.06f, 3 * (Any(number + i, 2) - 0.5f)),
                new(0.34f, 0.001f, 0.2f), paper, new(0, 360 * Any(number + i, 3), 0));
        var sparks = piece.Part("Sparks", new(1, height - 1.2f, 0)).Add<ParticleSystem>(sparks =>
        {
            sparks.SetLook(Mesh.Shape("Crystal 4"), fire);
            // The box is 2 units tall around a point 1.2 below the top and so spans the length of
            // the string.
            sparks.SetEmitter(EmitterShape.Box, new(0.4f, 2, 0.4f));
            sparks.PlaysOnAwake = false;
            sparks.IsLooping = false;
            sparks.Duration = 0.8f;
            sparks.SetFlow(rate: 50, max: 50);
            sparks.SetStart(lifetime: new(0.3f, 0.6f), speed: new(2, 5), size: new(0.2f, 0.5f));
            sparks.Gravity = 6;
        });
        // Scraps and sparks must exist by now, since this component gets both: the scraps as a
        // whole part, the sparks as a particle system.
        piece.Add<Game.Obstacles.Lightining>(bang =>
        {
            bang.HitPlace = scraps;
            bang.LightiningPS = sparks;
            bang.delay = 0.1f;
        });
        return piece;
    }

    /// <summary>Builds bats that fly off at `time`, to positions around the offset `way`.</summary>
    public static SceneObject Bats(double time, int count, Vector3 way, float speed, Material wings)
    {
        var piece = new SceneObject("Bats");
        var flock = piece.Part("Flock", default);
        // Flock and goals share the piece's origin, so local positions in them can be compared
        // directly. The goals must not hang from the bats, or they would move along with them.
        var goals = piece.Part("Goals", default);
        for (var i = 0; i < count; i++)
        {
            // One offset serves start and goal, so the flock keeps its arrangement but spreads. An
            // offset of (0.5, 0, 0) starts 2 units to the right and ends 4.5 to the right of
            // `way`.
            var place = new Vector3(Any(i, 1) - 0.5f, Any(i, 2) - 0.5f, Any(i, 3) - 0.5f);
            var (from, to) = (place * new Vector3(4, 2, 4), way + 9 * place);
            var bat = flock.Part("Bat", from);
            bat.Transform.LocalRotation = Maths.LookRotation(to - from);
            // The point beyond the goal keeps the bat looking forwards when it has arrived.
            var (goal, beyond) = (goals.Part("Goal", to).Transform, goals.Part("Beyond", 2 * to - from).Transform);
            foreach (var side in new[] { -1, 1 })
                bat.Part("Wing", default)
                    .Sways(0, 0.14f + 0.04f * Any(i, 4), -1, new(0, 0, 42))
                    .Solid("Plate 0,-0.3 0.5,-0.1 1,-0.4 0.9,0.2 0.4,0.4 0,0.3", default, new(side * 0.9f, 0.04f, 0.9f), wings);
            bat.Add<BatController>(flyer =>
            {
                flyer.lookAtTransform = beyond;
                flyer.moveToTransform = goal;
                flyer.moveSpeed = speed * (0.8f + 0.4f * Any(i, 5));
            });
        }

        // The controller sits on the parent of the bats and is added once they exist. `Play` is
        // called at `time`, and `Reset` is handed over for the way back.
        var bats = flock.Add<BatsController>();
        piece.CallsOnce(time, bats, nameof(bats.Play), nameof(bats.Reset));
        return piece;
    }

    /// <summary>Builds signs that light up in turn. Each picture is an outline with coordinates from -0.5 to 0.5.</summary>
    public static SceneObject Signs(double time, float every, float height, Material posts,
        Material dark, Material ink, params ReadOnlySpan<(string Picture, Material Board)> signs)
    {
        var piece = new SceneObject("Signs");
        var lights = piece.Add<BilboardLights>(lights => (lights.useLight, lights.switchTime) = (false, every));
        // The timer has a part of its own. Its event starts the lights with `true`, and a reset
        // stops them with `false`.
        var start = piece.Part("Start", default).Add<TimeAnimator>(start => start.TriggerTime = (float)time);
        start.OnTriggered.Wire(lights, nameof(lights.PlayLights), true);
        start.OnReseted.Wire(lights, nameof(lights.PlayLights), false);
        // A span can't be enumerated through `Index`, hence the array. Positions are centred:
        // three signs at height 5 stand at x = -2.1, 0 and 2.1.
        foreach (var (i, sign) in signs.ToArray().Index())
        {
            var place = new Vector3((i - (signs.Length - 1) / 2f) * height * 0.42f, height * 0.66f, 0);
            piece.Solid("Prism 5", place with { Y = height / 2, Z = 0.2f }, new(0.16f, height, 0.16f), posts);
            piece.Solid("Cube", place, new(height * 0.34f, height * 0.56f, 0.16f), dark);
            // The lit board is slightly larger than the dark one and 0.06 further forward, towards
            // negative Z, so it hides the dark board while active.
            var lit = piece.Part("Lit", place - new Vector3(0, 0, 0.06f));
            lit.Solid("Cube", default, new(height * 0.36f, height * 0.58f, 0.16f), sign.Board);
            lit.Board(sign.Picture, new(0, 0, -0.12f), height * 0.26f, height * 0.34f, 0.06f, ink);
            lights.bilboardsList.Add(lit);
            // Signs start switched off, and the reset event wired next puts them back into this
            // state for another run.
            lit.IsActive = false;
            start.OnReseted.Wire(lit.Transform, "IsActive", false);
        }

        return piece;
    }

    /// <summary>Builds lily pads on the water, with a flower in their middle.</summary>
    public static SceneObject Lotus(int number, float size, Material pads, Material petals, Material heart)
    {
        var piece = new SceneObject("Lotus");
        for (var i = 0; i < 4; i++)
        {
            // The first pad lies in the middle and the other three around it, 1.9 radians or about
            // 109 degrees apart. `number` turns the whole arrangement. Pads rise by 0.01 each, so
            // overlapping ones don't share a surface.
            var (angle, away) = (i * 1.9f + number, i == 0 ? 0 : size * (0.9f + 0.4f * Any(number + i, 1)));
            piece.Solid("Pad 14", new(away * MathF.Cos(angle), 0.05f + 0.01f * i, away * MathF.Sin(angle)),
                new Vector3(1.2f, 0.06f, 1.2f) * size * (0.7f + 0.5f * Any(number + i, 2)), pads, new(0, 90 * i, 0));
        }

        piece.Solid("Petals 8", new(0, 0.28f * size, 0), new Vector3(1, 0.5f, 1) * size, petals);
        piece.Solid("Petals 6", new(0, 0.36f * size, 0), new Vector3(0.6f, 0.5f, 0.6f) * size, petals, new(0, 30, 0));
        piece.Solid("Sphere 6", new(0, 0.3f * size, 0), new(0.24f * size), heart);
        return piece;
    }

    /// <summary>Builds round lanterns that hang in a curve between two poles.</summary>
    public static SceneObject Festoon(float width, float height, Material poles, Material paper, Material trim)
    {
        var piece = new SceneObject("Festoon");
        foreach (var side in new[] { -1, 1 }) piece.Solid("Prism 5", new(side * width / 2, height / 2, 0), new(0.2f, height, 0.2f), poles);
        // One lantern for 1.5 units of width, but at least three: a width of 10 gives 6, a width
        // of 3 would give 2 and gets 3.
        var count = Math.Max((int)(width / 1.5f), 3);
        for (var i = 0; i < count; i++)
        {
            // Runs evenly between -1 and 1 without reaching either, so no lantern hangs in a pole:
            // with three lanterns it is -2/3, 0 and 2/3. Its square shapes the curve, from 0.68 of
            // the height in the middle to about 0.8 at the outer two.
            var share = (2f * i + 1) / count - 1;
            var place = new Vector3(share * width / 2, height * (0.68f + 0.26f * share * share), 0);
            piece.Solid("Sphere 8", place, new(0.9f, 0.74f, 0.9f), paper);
            piece.Solid("Prism 5", place - new Vector3(0, 0.5f, 0), new(0.2f, 0.34f, 0.2f), trim);
        }

        return piece;
    }

    /// <summary>Builds a house with a curved roof above each floor. Its windows shine onto the ground or the water in front.</summary>
    public static SceneObject House(float width, float height, Material walls, Material roof,
        Material trim, Material windows, Material glow, Color light, int floors = 1)
    {
        var piece = new SceneObject("House");
        var (floor, depth) = (height / floors, width * 0.8f);
        piece.Solid("Cube", new(0, 0.14f, 0), new(width * 1.12f, 0.28f, depth * 1.2f), trim);
        for (var i = 0; i < floors; i++)
        {
            // Each floor is 24 percent of the base width narrower than the one below. The factor
            // stays positive for up to five floors, where it is 0.04. `foot` starts at 0.28, the
            // top of the plinth.
            var (size, foot) = (1 - 0.24f * i, floor * i + 0.28f);
            // The Y of the first vector is 0, so `size` narrows width and depth while the walls
            // keep 0.6 of the floor's height.
            piece.Solid("Cube", new(0, foot + floor * 0.3f, 0), new Vector3(width * 0.9f, 0, depth * 0.9f) * size + new Vector3(0, floor * 0.6f, 0), walls);
            for (var pane = -1; pane < 2; pane++)
                piece.Solid("Cube", new(pane * width * 0.27f * size, foot + floor * 0.3f, -depth * 0.45f * size),
                    new(width * 0.19f * size, floor * 0.36f, 0.1f), windows);
            // The roof spans 0.54 to 1.04 of the floor's height. It overlaps the walls, which end
            // at 0.6, and the next floor, which starts at 1, so no gap opens.
            piece.Board(Eaves, new(0, foot + floor * 0.54f, 0), width * 1.16f * size, floor * 0.5f, depth * 1.2f * size, roof);
            piece.Solid("Cube", new(0, foot + floor * 1.05f, 0), new(width * 0.3f * size, 0.14f, depth * 1.24f * size), trim);
        }

        piece.Glow(new(0, 0.06f, -depth * 0.95f), width * 1.9f, glow, light, tilt: 90);
        return piece;
    }

    /// <summary>Builds a drum that is squashed for a moment when it plays a note.</summary>
    public static SceneObject Drum(IEnumerable<double> notes, float size, Material body, Material skin, Material trim)
    {
        var piece = new SceneObject("Drum");
        var drum = piece.Part("Skin", new(0, 0.9f * size, 0)).Answers(notes.Select(static note => new PlayedNote(note, 0, 1)), drum =>
        {
            // Wider by 1.12 in two directions and lower by 0.8 in the third, the drum keeps its
            // volume almost exactly, as 1.12 * 1.12 * 0.8 is about 1.
            drum.stretch = new(1.12f, 0.8f, 1.12f);
            drum.attack = 0.03f;
            drum.release = 0.22f;
        });
        drum.Solid("Cylinder 16", default, new Vector3(1.9f, 1.3f, 1.9f) * size, body);
        foreach (var end in new[] { -1, 1 }) drum.Solid("Cylinder 16", new(0, end * 0.6f * size, 0), new Vector3(2.04f, 0.16f, 2.04f) * size, trim);
        drum.Solid("Cylinder 16", new(0, 0.68f * size, 0), new Vector3(1.7f, 0.08f, 1.7f) * size, skin);
        drum.Solid("Cylinder 16", new(0, 0.73f * size, 0), new Vector3(0.6f, 0.04f, 0.6f) * size, trim);
        return piece;
    }

    /// <summary>Builds a rocket that bursts at `time`. `way` is the offset from its start to the burst.</summary>
    public static SceneObject Rocket(double time, Vector3 way, Material fire, Material trail, int sparks = 40)
    {
        const float speed = 16;
        var piece = new SceneObject("Rocket");
        var points = piece.Part("Points", default);
        // The path climbs steeply and then levels out: at the second point it has gained 45
        // percent of the height but just 12 percent of x.
        Vector3[] places = [default, way * new Vector3(0.12f, 0.45f, 0.3f), way * new Vector3(0.45f, 0.82f, 0.65f), way];
        foreach (var place in places) points.Part("Point", place);
        var head = piece.Part("Head", default);
        var burst = head.Part("Burst", default).Add<ParticleSystem>(stars =>
        {
            stars.SetLook(Mesh.Shape("Crystal 4"), fire);
            stars.SetEmitter(EmitterShape.Sphere, new(0.4f));
            stars.IsLooping = false;
            stars.PlaysOnAwake = false;
            stars.SetFlow(rate: 0, max: sparks);
            // With a rate of 0, the stars come from this single burst. The system's limit above
            // equals the burst's count, so none are cut off.
            stars.Bursts = [new(0, sparks)];
            stars.SetStart(lifetime: new(1, 1.7f), speed: new(5, 10), size: new(0.7f, 1.5f));
            stars.Gravity = 3.4f;
            stars.SizeOverLife = new([new(0, 1, 0, 0), new(1, 0, -1.6f, 0)]);
        });
        // Inside this lambda `sparks` means the particle system and hides the method's parameter,
        // the number of stars.
        head.Part("Trail", default).Add<ParticleSystem>(sparks =>
        {
            sparks.SetLook(Mesh.Shape("Crystal 4"), trail);
            sparks.SetEmitter(EmitterShape.Sphere, new(0.1f));
            sparks.PlaysOnAwake = false;
            sparks.SetFlow(rate: 40, max: 40);
            sparks.SetStart(lifetime: new(0.3f, 0.7f), speed: new(0.2f, 0.8f), size: new(0.3f, 0.7f));
            sparks.Gravity = 2;
        });
        var rocket = piece.Add<EndSpritesAnimation>(rocket =>
        {
            rocket.EndParcticle = burst;
            rocket.ParticlesContainer = head;
            rocket.Points = points;
            rocket.RunSpeed = speed;
        });
        // Pairs each point with its successor and adds up the straight distances. For a `way` of
        // (0, 16, 0) the length is 16, so the rocket starts one second before `time`. `speed` must
        // be the value given to the component, or the burst would miss its time.
        var length = places.Zip(places.Skip(1), Vector3.Distance).Sum();
        piece.CallsOnce(time - length / speed, rocket, nameof(rocket.PlayAnimation));
        return piece;
    }
}

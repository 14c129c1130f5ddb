using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Houses, a tree, a waterfall, birds and other things of the countryside. Times are seconds of the song.</summary>
internal static class Countryside
{
    private const string Gable = "-0.5,0 0.5,0 0,1";

    /// <summary>Builds a house whose windows appear one after another.</summary>
    public static SceneObject House(double time, float width, float height, Material walls, Material roof, Material windows, float depth = 0)
    {
        if (depth == 0) depth = width * 1.1f;
        var piece = new SceneObject("House");
        var (wall, top) = (height * 0.58f, height * 0.42f);
        piece.Solid("Cube", new(0, wall / 2, 0), new(width, wall, depth), walls);
        piece.Board(Gable, new(0, wall, 0), width, top * 0.94f, depth, walls);
        foreach (var side in new[] { -1, 1 })
        {
            var slope = MathF.Sqrt(top * top + width * width / 4);
            var turn = side * -MathF.Atan2(top, width / 2) * Maths.Degrees;
            piece.Solid("Cube", new(side * width * 0.27f, wall + top * 0.48f, 0), new(slope * 1.16f, height * 0.06f, depth * 1.16f), roof, new(0, 0, turn));
        }

        piece.Solid("Cube", new(width * 0.26f, wall + top * 0.84f, depth * 0.2f), new(width * 0.13f, top * 0.8f, width * 0.13f), walls);
        for (var i = 0; i < 3; i++)
        {
            var place = new Vector3(i == 2 ? 0 : (i - 0.5f) * width * 0.46f, i == 2 ? wall + top * 0.3f : wall * 0.56f, -depth / 2);
            piece.Solid("Cube", place, new(width * 0.2f, wall * 0.32f, 0.12f), windows).Grows(time + i * 0.12, 0.25f);
        }

        return piece;
    }

    /// <summary>Builds a house whose shutters bang from the time `bangs` on.</summary>
    public static SceneObject Cottage(double bangs, float width, float height, Material walls, Material roof, Material windows, Material wood)
    {
        var piece = new SceneObject("Cottage");
        piece.Take(House(0, width, height, walls, roof, windows));
        foreach (var window in new[] { -0.23f, 0.23f })
            foreach (var side in new[] { -1, 1 })
                piece.Part("Hinge", new(width * (window + side * 0.105f), height * 0.325f, -width * 0.57f))
                    .Bangs(bangs, side, 0.11f * Any((int)(window * 10) + side, 1))
                    .Solid("Cube", new(side * width * 0.055f, 0, 0), new(width * 0.1f, height * 0.21f, 0.1f), wood);
        return piece;
    }

    /// <summary>Builds a fence whose boards begin to rattle one after another, from left to right.</summary>
    public static SceneObject Fence(double rattles, int boards, Material wood, float height = 1.2f)
    {
        const float apart = 0.62f;
        var piece = new SceneObject("Fence");
        var line = piece.Part("Line", new(-apart * (boards - 1) / 2, 0, 0), new(0, 90, 0));
        foreach (var rail in new[] { 0.32f, 0.72f })
            line.Solid("Cube", new(0, height * rail, apart * (boards - 1) / 2), new(0.09f, 0.12f, apart * boards), wood);
        var row = line.Part("Boards", default);
        for (var i = 0; i < boards; i++)
            row.Part("Board", new(0.1f, height * 0.72f, i * apart))
                .Sways(rattles, 0.07f, 12, new(9, 0, 0))
                .Solid("Cube", new(0, -height * 0.22f, 0), new(0.08f, height, 0.4f), wood);
        row.Add<AnimatedPath>(path => path.gapCounter = 0.06f);
        return piece;
    }

    /// <summary>Builds a haystack. Its blocks rise and shrink away when it is triggered, for example by `CourseBuilder.Tell`.</summary>
    public static SceneObject Haystack(float size, Material hay)
    {
        var piece = new SceneObject("Haystack");
        foreach (var (layer, across) in new[] { 4, 3, 2, 1 }.Index())
        {
            var rest = piece.Part("Layer", new(0, size * (layer + 0.5f), 0), new(0, 24 * layer, 0));
            for (var i = 0; i < across * across; i++)
                rest.Solid("Cube", new Vector3(i % across - (across - 1) / 2f, 0, i / across - (across - 1) / 2f) * size, new(size * 1.02f), hay);
            rest.Add<CloudPuffEffect>(puff =>
            {
                puff.YMove = 3;
                puff.MaxRandY = 5;
                puff.CubeDelay = 0.05f;
                puff.durationPerCube = 0.7f;
                puff.CubesStartScale = new(size * 1.02f);
            });
        }

        return piece;
    }

    /// <summary>Builds a hay cart that rolls ahead by itself, `way` units far.</summary>
    public static SceneObject Cart(double time, float seconds, float way, float size, Material wood, Material hay)
    {
        var piece = new SceneObject("Cart");
        var cart = piece.Part("Roll", default).Floats(time, seconds, 1, new(0, 0, way), Ease.InOutQuad);
        cart.Solid("Cube", new(0, 0.62f * size, 0), new Vector3(0.9f, 0.12f, 1.7f) * size, wood);
        cart.Solid("Crystal 6", new(0, 0.82f * size, 0), new Vector3(0.95f, 0.85f, 1.6f) * size, hay);
        foreach (var side in new[] { -1, 1 })
            foreach (var end in new[] { -0.5f, 0.5f })
            {
                var wheel = cart.Part("Wheel", new Vector3(side * 0.56f, 0.36f, end) * size);
                wheel.Solid("Cylinder 10", default, new Vector3(0.72f, 0.1f, 0.72f) * size, wood, new(0, 0, 90));
                wheel.Solid("Cube", default, new Vector3(0.14f, 0.5f, 0.08f) * size, hay);
                wheel.Add<RotateByDistance>(turn =>
                {
                    turn.space = RotateByDistance.Space.Self;
                    turn.rotVec = new(Maths.Degrees / (0.36f * size), 0, 0);
                    turn.validGameStates = [GameState.GAMEPLAY];
                });
            }

        return piece;
    }

    /// <summary>Builds a maple seed that spins while it falls. It lands at the time `lands`.</summary>
    public static SceneObject Seed(double lands, float size, Material wings, Material core)
    {
        const float seconds = 1.5f;
        var piece = new SceneObject("Seed");
        var seed = piece.Part("Fall", new(0, 0.3f, 0)).Comes(lands - seconds, new(0, 11, 0), seconds, Ease.Linear).Part("Spin", default, new(0, 0, 12));
        seed.Add<RandomRotation>(spin =>
        {
            spin.TriggerTime = (float)(lands - seconds);
            spin.duration = seconds;
            spin.RetriggerOnCheckpoints = false;
        });
        foreach (var side in new[] { -1, 1 })
        {
            seed.Solid("Flake", new(side * size * 0.52f, 0, 0), new Vector3(0.8f, 0.5f, 1) * size, wings, new(0, side * 78, 0));
            seed.Solid("Crystal 5", new(side * size * 0.09f, 0, 0), new(size * 0.2f), core);
        }

        return piece;
    }

    // Makes a shutter bang on its hinge from `time` on.
    private static SceneObject Bangs(this SceneObject hinge, double time, int side, float late)
    {
        var bang = new AnimationClip { Name = "Bang", Length = 0.7f, IsLooping = true };
        bang.Tracks.Add(new("", "LocalEulerAngles.Y", new(new(0, 0), new(late + 0.16f, side * -70), new(late + 0.3f, side * -52), new(late + 0.44f, 0))));
        var still = new AnimationClip { Name = "Still" };
        still.Tracks.Add(new("", "LocalEulerAngles.Y", new Curve(new Curve.Key(0, 0))));
        hinge.Add<Animator>(animator =>
        {
            var states = animator.States = new() { Default = "Still" };
            states.States.AddRange([new("Still", still), new("Bang", bang)]);
            states.Transitions.AddRange([new("Still", "Bang", "isPlayed"), new("Bang", "Still", "isPlayed", 0)]);
        });
        var control = hinge.Add<AnimControll>();
        hinge.Add<TimeAnimator>(moment => moment.TriggerTime = (float)time).OnTriggered.Wire(control, nameof(control.PlayAnim));
        return hinge;
    }

    /// <summary>
    /// Builds an aspen whose leaves show their pale sides after a gust from the left. `gust` is the time at which the gust passes the world's x position 0.
    /// </summary>
    public static SceneObject Aspen(int number, double gust, float height, Material bark, Material leaves, Material pale)
    {
        const int count = 14;
        var piece = new SceneObject("Aspen");
        var tree = piece.Part("Tree", default);
        tree.Solid("Cone 5", new(0, height * 0.4f, 0), new(height * 0.08f, height * 0.8f, height * 0.08f), bark);
        for (var i = 0; i < count; i++)
        {
            // Rings of four leaves from the bottom up, and two leaves at the top.
            var (ring, around) = (i / 4, (i % 4 + 0.5f * (i / 4)) * MathF.PI / 2 + Any(number, 5));
            var place = new Vector3(MathF.Cos(around) * (0.3f - 0.07f * ring), 0.42f + 0.15f * ring, MathF.Sin(around) * (0.26f - 0.06f * ring)) * height;
            var leaf = tree.Part("Leaf", place, new(-20, 0, 10 * Any(number + i, 6) - 5))
                .Part("Turn", default)
                .Ticks(gust, 0.55f, 1, new(0, 180, 0), Ease.InOutSine);
            leaf.Solid("Crystal 4", new(0, 0, -0.02f * height), new Vector3(0.24f, 0.24f, 0.04f) * height, leaves);
            leaf.Solid("Crystal 4", new(0, 0, 0.02f * height), new Vector3(0.24f, 0.24f, 0.04f) * height, pale);
        }

        piece.Add<WindyTreeV2>(wind => wind.LeafDelayPerX = 0.1f);
        return piece;
    }

    /// <summary>Builds a waterfall that leaps from a rock, with less water at low quality settings.</summary>
    public static SceneObject Waterfall(int number, float height, Material rock, Material water)
    {
        var piece = new SceneObject("Waterfall");
        piece.Part("Rock", new(0, 0, height * 0.5f)).Take(Stack(number, height * 1.1f, height, rock, rock));
        var drops = piece.Part("Drops", new(0, height, -height * 0.02f));
        drops.Add<ParticleSystem>(fall =>
        {
            fall.SetLook(Mesh.Shape("Crystal 4"), water);
            fall.SetEmitter(EmitterShape.Box, new(height * 0.4f, 0.1f, 0.2f));
            fall.SetFlow(rate: 80, max: 120);
            fall.SetStart(lifetime: new(MathF.Sqrt(height / 6), MathF.Sqrt(height / 5)), speed: new(0, 0.6f), size: new(0.16f, 0.4f));
            fall.Velocity = new(0, 0, -1.2f);
            fall.Gravity = 10;
        });
        drops.Add<WaterFallLimiter>(static limits => limits.MaxParticlesPerLevelFactor = [0.3f, 0.5f, 0.8f, 1]);
        return piece;
    }

    // Builds a rock worn by wind: layers on top of each other. `number` varies the shape.
    private static SceneObject Stack(int number, float width, float height, Material rock, Material top, int layers = 4)
    {
        var piece = new SceneObject("Stack");
        for (var i = 0; i < layers; i++)
        {
            var (share, thick) = (1 - 0.5f * i / layers + 0.16f * Any(number + i, 4), height / layers);
            piece.Solid("Prism 7", new((Any(number + i, 5) - 0.5f) * 0.12f * width, (i + 0.5f) * thick, 0),
                new(width * share, thick * 1.02f, width * share * 0.9f), i == layers - 1 ? top : rock, new(0, 360 * Any(number + i, 6), 0));
        }

        return piece;
    }

    /// <summary>
    /// Builds paper birds that appear at `time` and fly ahead in a wide curve. Place them with a yaw of 0, because the tangents of the curve do not
    /// rotate with the object.
    /// </summary>
    public static SceneObject Birds(double time, int count, Material paper, float side = 1, float seconds = 7) =>
        Flight("Birds", time, seconds, side,
            [(new(-9, -6, -6), new(3, 4, 6)), (new(0, 5, 16), new(5, 1, 8)), (new(9, 5, 40), new(4, 1, 9)), (new(48, 16, 66), new(14, 4, 6))], flock =>
        {
            for (var i = 0; i < count; i++)
            {
                var bird = flock.Part("Bird", InWedge(i, 2.2f));
                bird.Solid("Cone 4", default, new(0.4f, 1.9f, 0.4f), paper, new(90, 0, 0));
                foreach (var wing in new[] { -1, 1 })
                    bird.Part("Wing", default).Sways(time + i * 0.07, 0.24f, (int)(seconds / 0.24f), new(0, 0, wing * 32))
                        .Solid("Prism 3", new(wing * 0.75f, 0, 0), new(1.2f, 0.07f, 1.6f), paper, new(0, wing * 90, 0));
            }
        });

    /// <summary>
    /// Builds an object that flies along a curve from `time` on. The curve is given by its points and their tangents. A `side` of -1 swaps left and right.
    /// </summary>
    public static SceneObject Flight(string name, double time, float seconds, float side, (Vector3 Place, Vector3 Pull)[] way, Action<SceneObject> fill)
    {
        var piece = new SceneObject(name);
        var flock = piece.Part("Flock", default);
        var path = piece.Add<BezierPath>(curve =>
        {
            curve.PointsSpace = BezierPath.CoordinateSpace.Self;
            curve.points = [.. way.Select((point, i) => new PathPoint
            {
                PointSpace = BezierPath.CoordinateSpace.Self,
                p1 = point.Place * new Vector3(side, 1, 1),
                h1 = point.Pull * new Vector3(side, 1, 1),
                pointTime = seconds * i / (way.Length - 1),
            })];
        });
        var flight = piece.Add<BezierObjectMovement>(movement => (movement.path, movement.target) = (path, flock.Transform));
        var start = flock.Add<TimeAnimator>(animator =>
        {
            animator.TriggerTime = (float)time;
            animator.DisableRendB4Anim = true;
        });
        start.OnTriggered.Wire(flight, nameof(BezierObjectMovement.InitSpirit));
        fill(flock);
        return piece;
    }

    /// <summary>Returns the position of a bird in a wedge-shaped flock, relative to the leader. The leader has the number 0.</summary>
    public static Vector3 InWedge(int number, float apart)
    {
        var row = (number + 1) / 2;
        return new((number % 2 == 0 ? 1 : -1) * row * apart, 0.5f * MathF.Sin(number * 2), row * apart * -0.86f);
    }
}

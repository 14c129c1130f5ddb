/*
 * Assembles farm props as trees of scene parts. The public methods create a root, hang shapes and
 * named parts from it in local coordinates and return it, with no position of its own set here.
 * Motion is put on a part between root and shapes, so whatever hangs below moves along while poles
 * and walls stay still; where two motions meet, two nested parts carry them. `Cottage` joins a
 * house from `Town` with `Weathercock` and gets its shutters' animation from `Bangs`. Times given
 * as arguments are turned into trigger times while building.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Scenery for farms. Some pieces move in the wind of <see cref="Gale"/>.</summary>
internal static class Farm
{
    /// <summary>Builds a windmill whose sails need `round` seconds for a turn.</summary>
    public static SceneObject Windmill(float height, Material walls, Material cap, Material sails, float round = 5)
    {
        var piece = new SceneObject("Windmill");
        // The three tiers are centred at 0.11, 0.33 and 0.55 of the height. They are 0.225 tall
        // but just 0.22 apart, so they overlap a little and leave no gap, while their width
        // shrinks from 0.42 to 0.28.
        for (var i = 0; i < 3; i++)
            piece.Solid("Prism 8", new(0, height * (0.11f + 0.22f * i), 0),
                new Vector3(0.42f - 0.07f * i, 0.225f, 0.42f - 0.07f * i) * height, walls, new(0, 22.5f, 0));
        piece.Solid("Cone 8", new(0, height * 0.78f, 0), new Vector3(0.36f, 0.24f, 0.36f) * height, cap, new(0, 22.5f, 0));
        // The axle holds the tilt and the wheel below it turns, so the sails go round the tilted
        // axis. A step is a quarter turn: with `round` at 5 it takes 1.25 seconds. Linear easing
        // hides the joints between steps.
        var wheel = piece.Part("Axle", new(0, height * 0.68f, -height * 0.23f), new(-6, 0, 0))
            .Part("Wheel", default)
            .Ticks(0, round / 4, -1, new(0, 0, -90), Ease.Linear);
        wheel.Solid("Crystal 6", default, new(height * 0.08f), cap);
        for (var i = 0; i < 4; i++)
        {
            // A sail is laid out once along its part's Y axis, from the hub to 0.52 of the height,
            // and the part's angle of 0, 90, 180 or 270 degrees does the rest. With the hub at
            // 0.68, the tips pass about 0.16 of the height above the ground.
            var sail = wheel.Part("Sail", default, new(0, 0, 90 * i));
            sail.Solid("Cube", new(0, height * 0.26f, 0), new Vector3(0.02f, 0.52f, 0.02f) * height, cap);
            sail.Solid("Cube", new(height * 0.055f, height * 0.32f, 0), new Vector3(0.1f, 0.38f, 0.01f) * height, sails);
        }

        return piece;
    }

    /// <summary>Builds a weathercock that turns with the wind.</summary>
    public static SceneObject Weathercock(float height, Material pole, Material bird)
    {
        var piece = new SceneObject("Weathercock");
        piece.Solid("Prism 5", new(0, height / 2, 0), new(height * 0.05f, height, height * 0.05f), pole);
        // The bar and the bird hang from this part at the pole's top, so `Veers` turns them and
        // leaves the pole alone.
        var cock = piece.Part("Cock", new(0, height, 0));
        cock.Solid("Cube", default, new(height * 0.9f, height * 0.04f, height * 0.04f), pole);
        // The outline's lowest points have y = 0. The offset of 0.02 is half the bar's thickness,
        // which stands the bird on top of the bar.
        cock.Board("-0.5,0.1 -0.3,0 0.1,0 0.3,0.3 0.36,0.7 0.5,0.62 0.34,0.86 0.2,0.8 0.04,0.4 -0.3,0.5 -0.5,0.8",
            new(0, height * 0.02f, 0), height * 0.8f, height * 0.7f, height * 0.06f, bird);
        cock.Veers(75);
        return piece;
    }

    /// <summary>Builds a house with a weathercock on its roof. Its shutters bang from the time `bangs` on.</summary>
    public static SceneObject Cottage(double bangs, float width, float height, Material walls, Material roof, Material windows, Material wood)
    {
        var piece = new SceneObject("Cottage");
        piece.Take(Town.House(0, width, height, walls, roof, windows));
        piece.Part("Ridge", new(0, height * 0.96f, -width * 0.3f)).Take(Weathercock(height * 0.3f, wood, windows));
        // Hinges sit 0.105 of the width to either side of a window's middle, for example at -0.335
        // and -0.125 for the left one, and the shutters extend outwards from them. The first
        // argument of `Any` becomes -3, -1, 1 or 3, a different one for each shutter, so that
        // their delays can differ.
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
        // The quarter turn lays the line's Z axis along the piece's X axis, so boards are placed
        // along Z. The offset centres them: five boards span 2.48 units and start at -1.24.
        var line = piece.Part("Line", new(-apart * (boards - 1) / 2, 0, 0), new(0, 90, 0));
        foreach (var rail in new[] { 0.32f, 0.72f })
            line.Solid("Cube", new(0, height * rail, apart * (boards - 1) / 2), new(0.09f, 0.12f, apart * boards), wood);
        // `AnimatedPath` goes onto this part, whose children are just the boards from left to
        // right. The rails belong to the line above it and must stay out of here.
        var row = line.Part("Boards", default);
        // The part is the pivot at the height of the upper rail. Its cube hangs 0.22 of the height
        // lower and is thus centred at half the height, so the board reaches the ground but sways
        // around its fastening.
        for (var i = 0; i < boards; i++)
            row.Part("Board", new(0.1f, height * 0.72f, i * apart))
                .Sways(rattles, 0.07f, 12, new(9, 0, 0))
                .Solid("Cube", new(0, -height * 0.22f, 0), new(0.08f, height, 0.4f), wood);
        row.Add<AnimatedPath>(path => path.gapCounter = 0.06f);
        return piece;
    }

    /// <summary>Builds the furrows of a field: flat, parallel strips of earth.</summary>
    public static SceneObject Field(int furrows, float length, Material earth, float apart = 1.3f)
    {
        var piece = new SceneObject("Field");
        // Strips lie symmetrically around the origin: four of them, 1.3 apart, land at -1.95,
        // -0.65, 0.65 and 1.95. Dividing by `2f` matters, as whole-number division would shift an
        // even count sideways.
        for (var i = 0; i < furrows; i++) piece.Solid("Plane", new((i - (furrows - 1) / 2f) * apart, 0.04f, 0), new(apart * 0.45f, 1, length), earth);
        return piece;
    }

    /// <summary>Builds a haystack. Its blocks rise and shrink away when it is triggered, for example by `CourseBuilder.Tell`.</summary>
    public static SceneObject Haystack(float size, Material hay)
    {
        var piece = new SceneObject("Haystack");
        // `layer` counts from 0 while `across` falls from 4 to 1, which gives 16, 9, 4 and 1
        // blocks.
        foreach (var (layer, across) in new[] { 4, 3, 2, 1 }.Index())
        {
            var rest = piece.Part("Layer", new(0, size * (layer + 0.5f), 0), new(0, 24 * layer, 0));
            // The remainder gives the column and the whole-number quotient the row, both centred:
            // with `across` 3, block 5 is in column 2 and row 1, at x = 1 and z = 0 times `size`.
            // Blocks are 2 percent larger than their spacing, so no gaps show.
            for (var i = 0; i < across * across; i++)
                rest.Solid("Cube", new Vector3(i % across - (across - 1) / 2f, 0, i / across - (across - 1) / 2f) * size, new(size * 1.02f), hay);
            rest.Add<CloudPuffEffect>(puff =>
            {
                puff.YMove = 3;
                puff.MaxRandY = 5;
                puff.CubeDelay = 0.05f;
                puff.durationPerCube = 0.7f;
                // This repeats the scale given to the blocks above, so change both together.
                puff.CubesStartScale = new(size * 1.02f);
            });
        }

        return piece;
    }

    /// <summary>Builds a scarecrow. Its hat flies off at the time `gust`.</summary>
    public static SceneObject Scarecrow(double gust, bool isLeft, float height, Material wood, Material coat, Material hat)
    {
        var piece = new SceneObject("Scarecrow");
        var body = piece.Part("Body", default, new(12, 0, 0));
        body.Solid("Prism 5", new(0, height * 0.4f, 0), new(height * 0.06f, height * 0.8f, height * 0.06f), wood);
        body.Solid("Cube", new(0, height * 0.66f, 0), new(height * 0.95f, height * 0.05f, height * 0.05f), wood);
        body.Solid("Crystal 6", new(0, height * 0.84f, 0), new(height * 0.2f), wood);
        // The outline runs from y = 0 down to -1, so the coat hangs from its part's origin and
        // bends around the shoulders.
        body.Part("Coat", new(0, height * 0.7f, -0.03f * height))
            .Bends(-9).Board("-0.32,0 0.32,0 0.26,-0.2 0.4,-1 -0.4,-1 -0.26,-0.2", default, height * 0.8f, height * 0.48f, height * 0.1f, coat);
        foreach (var side in new[] { -1, 1 })
            body.Part("Sleeve", new(side * height * 0.36f, height * 0.68f, 0))
                .Bends(-32, 0.06f)
                .Solid("Cube", new(0, -height * 0.09f, 0), new Vector3(0.2f, 0.2f, 0.06f) * height, coat);
        // The outer part carries the flight and the inner one the spin, so spinning doesn't change
        // the hat's course. Five turns of 0.4 seconds last 2 seconds, slightly longer than the
        // flight of 1.8.
        var flight = body.Part("Hat", new(0, height * 0.92f, 0))
            .Leaves(gust, new(isLeft ? -16 : 16, 9, 12), 1.8f, Ease.OutQuad).Part("Spin", default).Ticks(gust, 0.4f, 5, new(20, 130, 40), Ease.Linear);
        flight.Solid("Cylinder 10", default, new Vector3(0.44f, 0.03f, 0.44f) * height, hat);
        flight.Solid("Cone 8", new(0, height * 0.1f, 0), new Vector3(0.24f, 0.22f, 0.24f) * height, hat);
        return piece;
    }

    /// <summary>Builds a washing line with sheets, which use the materials `cloths` in turn.</summary>
    public static SceneObject Washing(int number, int sheets, float height, Material poles, params ReadOnlySpan<Material> cloths)
    {
        const float apart = 1.7f;
        var piece = new SceneObject("Washing");
        var (length, line) = (apart * sheets, piece.Part("Line", default, new(0, number % 2 == 0 ? 50 : -50, 0)));
        foreach (var end in new[] { -0.5f, 0.5f }) line.Solid("Prism 5", new(0, height / 2, end * length), new(0.16f, height, 0.16f), poles);
        line.Solid("Cube", new(0, height * 0.96f, 0), new(0.07f, 0.07f, length), poles);
        // Sheets are 1.4 wide and 1.7 apart, which leaves 0.3 between them. At least one cloth is
        // needed if there are sheets, because a remainder by a length of zero throws.
        for (var i = 0; i < sheets; i++)
        {
            // Half of this height is the cube's offset below the part, so the upper edge stays on
            // the line however tall the sheet is.
            var tall = height * (0.5f + 0.15f * Any(number + i, 2));
            line.Part("Sheet", new(0, height * 0.96f, apart * (i - (sheets - 1) / 2f)))
                .Bends(number % 2 == 0 ? -52 : -44, 0.05f * i)
                .Solid("Cube", new(0, -tall / 2, 0), new(0.08f, tall, 1.4f), cloths[i % cloths.Length]);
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
                // The bar is wider than the wheel is thick and shows on both faces, which makes
                // the rolling visible.
                wheel.Solid("Cube", default, new Vector3(0.14f, 0.5f, 0.08f) * size, hay);
                wheel.Add<RotateByDistance>(turn =>
                {
                    turn.space = RotateByDistance.Space.Self;
                    // Rolling without slipping turns a wheel by distance divided by radius, here
                    // converted to degrees. The radius 0.36 * `size` is also the height of the
                    // wheel's centre and must change with it. At size 1, a unit of way gives about
                    // 159 degrees.
                    turn.rotVec = new(Maths.Degrees / (0.36f * size), 0, 0);
                    turn.validGameStates = [GameState.GAMEPLAY];
                });
            }

        return piece;
    }

    /// <summary>
    /// Builds a pumpkin from a flat prism inside a taller crystal. Both get the same angle from
    /// `number`, so their edges stay aligned; 45 degrees is the range because an eight-sided shape
    /// repeats after that.
    /// </summary>
    public static SceneObject Pumpkin(int number, float size, Material rind, Material stalk)
    {
        var piece = new SceneObject("Pumpkin");
        piece.Solid("Prism 8", new(0, size * 0.3f, 0), new Vector3(1, 0.34f, 1) * size, rind, new(0, 45 * Any(number, 3), 0));
        piece.Solid("Crystal 8", new(0, size * 0.3f, 0), new Vector3(0.98f, 0.78f, 0.98f) * size, rind, new(0, 45 * Any(number, 3), 0));
        piece.Solid("Prism 5", new(0, size * 0.72f, 0), new Vector3(0.12f, 0.22f, 0.12f) * size, stalk, new(0, 0, 14));
        return piece;
    }

    /// <summary>Builds a maple seed that spins while it falls. It lands at the time `lands`.</summary>
    public static SceneObject Seed(double lands, float size, Material wings, Material core)
    {
        const float seconds = 1.5f;
        var piece = new SceneObject("Seed");
        // The fall starts 1.5 seconds before `lands`, 11 units up, so a seed that lands at 10 sets
        // off at 8.5. The spin sits on an inner part and leaves the path straight.
        var seed = piece.Part("Fall", new(0, 0.3f, 0)).Comes(lands - seconds, new(0, 11, 0), seconds, Ease.Linear).Part("Spin", default, new(0, 0, 12));
        seed.Add<RandomRotation>(spin =>
        {
            // Start and length equal those of the fall, so the spin ends on landing.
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
        // Within a loop the shutter opens to 70 degrees, falls back to 52, slams shut and rests.
        // `side` mirrors the swing. With `late` at 0.05 the keys lie at 0, 0.21, 0.35 and 0.49
        // seconds; `late` must stay below 0.26 to keep the last one inside the 0.7 seconds.
        var bang = new AnimationClip { Name = "Bang", Length = 0.7f, IsLooping = true };
        bang.Tracks.Add(new("", "LocalEulerAngles.Y", new(new(0, 0), new(late + 0.16f, side * -70), new(late + 0.3f, side * -52), new(late + 0.44f, 0))));
        // This clip holds the same track at 0, so the hinge is closed in the default state.
        var still = new AnimationClip { Name = "Still" };
        still.Tracks.Add(new("", "LocalEulerAngles.Y", new Curve(new Curve.Key(0, 0))));
        hinge.Add<Animator>(animator =>
        {
            var states = animator.States = new() { Default = "Still" };
            states.States.AddRange([new("Still", still), new("Bang", bang)]);
            states.Transitions.AddRange([new("Still", "Bang", "isPlayed"), new("Bang", "Still", "isPlayed", 0)]);
        });
        // The control must exist before the next statement, which wires the timer's event to its
        // `PlayAnim` method.
        var control = hinge.Add<AnimControll>();
        hinge.Add<TimeAnimator>(moment => moment.TriggerTime = (float)time).OnTriggered.Wire(control, nameof(control.PlayAnim));
        return hinge;
    }
}

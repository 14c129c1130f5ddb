/*
 * Builds the night scenery that the line passes from `course.Phrase(3)` until it boards the first
 * car. `PourTheLights` is the entry: it lays two motorways, fills them lane by lane through
 * `Pour`, and then adds the town, the ring road, the rev counter and the helicopter. What stays
 * still goes into `scenery`, whereas moving things get their own object under `course.Root`, with
 * nested parts that each add one movement. Heights count from `-Depth`, and small steps above it
 * keep flat layers from sharing a plane.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The rivers of light: motorways full of car lights, seen from high above at night.
internal sealed partial class RaceCourse
{
    private const float RingRadius = 14.5f;
    private const float DialRadius = 16.5f;

    // Whether the line runs beside the rivers of light at `time`.
    private bool IsAmongRivers(double time) => time > course.Phrase(3) && time < boards - 1.5;

    private void PourTheLights()
    {
        const float strip = 9.6f, lane = 3.1f, tip = 20;
        var (from, to) = (CourseWay.Ahead(course.Phrase(3) - 3), CourseWay.Ahead(boards));
        // The cars on the left come towards the player.
        foreach (var (middle, way) in new[] { (10.7f, -1), (37.6f, 1) })
        {
            // The road surface tapers at both ends.
            scenery.Sheet(FormattableString.Invariant($"{-strip / 2},{from + tip} 0,{from} {strip / 2},{from + tip} {strip / 2},{to - tip} 0,{to} {-strip / 2},{to - tip}"),
                new(middle, 0.024f - Depth, 0), 1, 0.001f, paints.Deck);
            // The lanes run at 11, 15 and 19 units per second, negative on the left motorway.
            // Their numbers are -4 to -2 and 2 to 4, so no two lanes pass the same second argument
            // to `Any`.
            for (var i = -1; i <= 1; i++)
            {
                var bed = new SceneObject("River", course.Root);
                bed.Transform.LocalPosition = new(middle + i * lane, 0.05f - Depth, CourseWay.Ahead(course.Phrase(3)));
                Pour(bed, from - bed.Transform.LocalPosition.Z, to - bed.Transform.LocalPosition.Z, way * (15 + 4 * i), 3 * way + i);
            }
        }

        BuildBlocks(from, to);
        // An x of 24 lies about midway between the motorways at 10.7 and 37.6, so the ring, which
        // reaches 14.5 to each side, crosses both.
        CloseRing(course.Way.At(course.Bar(15)) with { X = 24, Y = -Depth });
        var dial = course.Way.At(course.Bar(18.5)) with { X = 24, Y = -Depth };
        BuildDial(dial, course.Bar(17));
        LieByTheDial(dial, DialRadius);
        SendHelicopter(course.Bar(14.5), course.Bar(17.5), course.Way.MeanX(course.Bar(16), 8, 0.25) + 13);
    }

    // Builds the town beside the motorways.
    private void BuildBlocks(float from, float to)
    {
        const float block = 13, reach = 78;
        foreach (var side in new[] { -1, 1 })
        {
            var edge = side < 0 ? 2 : 46;
            for (var (row, z) = (0, from); z < to - block; (row, z) = (row + 1, z + block))
            {
                Light(edge + side * reach / 2, z, reach, 0.5f);
                for (var column = 0; column < reach / block; column++)
                {
                    // The remainder of this number by 5 picks the kind of roof. The next row
                    // changes the remainder by 2 and the next column by 1, so direct neighbours on
                    // one side differ.
                    var (x, number) = (edge + side * (column + 0.5f) * block, 2 * row + 61 * column + (side + 1) / 2);
                    Light(x - side * block / 2, z + block / 2, 0.5f, block);
                    AddRoof(number, new(x, -Depth, z + block / 2), 9.4f, 3 + 13 * MathF.Pow(Any(number, 47), 2));
                }
            }
        }

        void Light(float x, float z, float width, float length) =>
            scenery.Solid("Plane", new(x, 0.005f - Depth, z), new(width, 0.001f, length), paints.Street);
    }

    /// <summary>
    /// Builds a house whose base is centred on `place`. A floor has lit windows only if `Any`
    /// exceeds 0.4, and the same value sets their width and shift. For a value of 1 and a house 9.4
    /// wide, the row ends 4.6 from the middle, just inside the wall at 4.7.
    /// </summary>
    private void AddRoof(int number, Vector3 place, float width, float height)
    {
        var top = place + new Vector3(0, height, 0);
        scenery.Solid("Cube", place + new Vector3(0, height / 2, 0), new(width, height, width), paints.Roof);
        // Rows of lit windows on some floors.
        for (var floor = 1.4f; floor < height - 1; floor += 2.6f)
            if (Any(number, 48 + (int)floor) is > 0.4f and var lit)
                scenery.Solid("Quad", place + new Vector3((lit - 0.7f) * 0.6f * width, floor, -width / 2 - 0.03f), new(lit * 0.62f * width, 0.9f, 1), paints.Windows[number % 2]);
        switch (number % 5)
        {
            case 0:
                // A helicopter landing pad.
                scenery.Part("Pad", top + new Vector3(0, 0.04f, 0), new(90, 0, 0)).Board(Circle(3, 0.4f), default, 1, 1, 0.01f, paints.Windows[0]);
                foreach (var x in new[] { -0.9f, 0.9f }) scenery.Solid("Plane", top + new Vector3(x, 0.04f, 0), new(0.4f, 0.001f, 2.6f), paints.Windows[0]);
                scenery.Solid("Plane", top + new Vector3(0, 0.04f, 0), new(1.8f, 0.001f, 0.4f), paints.Windows[0]);
                break;
            case 1:
                scenery.Solid("Plane", top + new Vector3(0.6f, 0.04f, 0.4f), new(5.4f, 0.001f, 3), paints.Windows[1]);
                goto case 4;
            case 4:
                // Roofs of case 1 also arrive here. This test keeps the heart off them, while both
                // kinds share the lit rim below.
                if (number % 5 == 4)
                {
                    var picture = scenery.Part("Roof picture", top + new Vector3(0, 0.04f, 0), new(90, 0, 0));
                    picture.Transform.LocalScale = new(1.4f, 1.4f, 0.02f);
                    picture.Neon(Heart, default, 0.5f, paints.Tubes[0]);
                }

                scenery.Solid("Cube", top - new Vector3(0, 0.4f, 0), new(width + 0.5f, 0.3f, width + 0.5f), paints.Windows[number % 3]);
                break;
            case 2 or 3:
                scenery.Solid("Cube", top + new Vector3(number % 3 - 1, 0.8f, 1), new(4, 1.6f, 3.4f), paints.Roof);
                scenery.Solid("Quad", top + new Vector3(number % 3 - 1, 0.8f, -0.75f), new(3, 0.8f, 1), paints.Windows[2]);
                break;
        }
    }

    // Adds a lane of traffic whose lights leave long trails, as in a photograph with a long exposure.
    private void Pour(SceneObject bed, float from, float to, float speed, int number)
    {
        var begins = course.Phrase(3);
        var seconds = (float)(boards - begins);
        var way = speed * seconds;
        var lights = bed.Part("Rushes off", default).Leaves(boards - 0.6, new(0, 0, 10 * speed), 1.4f)
            .Part("Shoots out", default).Grows(begins, 0.9f, Ease.OutCubic)
            .Part("Flows", default).Passes(begins, new(0, 0, speed), 0, seconds + 2);
        lights.Add<StaticObjectsContainer>();
        Material[] colors = speed > 0 ? [paints.Tail, paints.Tubes[0], paints.Tail] : [paints.Head, paints.Lamp, paints.Windows[0]];
        // The lights shift by `way` while they flow, so they must extend beyond the road by that
        // distance on the side they come from. With a speed of 15 and 20 seconds, they start 300
        // before `from`; with -15 they go on to 300 beyond `to`.
        var last = Math.Max(to, to - way);
        for (var (at, i) = (Math.Min(from, from - way), 0); at < last; i++)
        {
            var (length, width) = (7 + 17 * Any(i, 40 + number), 0.16f + 0.34f * MathF.Pow(Any(i, 50 + number), 2));
            var (aside, color) = (1.5f * Any(i, 60 + number) - 0.75f, colors[i % colors.Length]);
            // Both lamps of a vehicle leave a trail.
            foreach (var lamp in new[] { -0.42f, 0.42f })
                lights.Solid("Plane", new(aside + lamp, 0, at + length / 2), new(width, 0.001f, length), color);
            // The loop header advances only `i`, so the loop ends because of this step. If `Any`
            // gives 0.5, a trail is 15.5 long and the next one starts 20 further on.
            at += length + 1 + 7 * Any(i, 70 + number);
        }
    }

    // Builds a ring road across the motorways, on which racers chase each other below the path.
    private void CloseRing(Vector3 middle)
    {
        const float broad = 7, height = 0.1f;
        LayRing(middle, RingRadius, broad, height, paints.Deck);
        foreach (var edge in new[] { -broad / 2, broad / 2 }) LayRing(middle, RingRadius + edge, 0.4f, height + 0.1f, paints.Rail);
        // Dashes between the two lanes.
        const int dashes = 24;
        // An arc that is open by 176 degrees to each side spans 8 degrees, so each dash fills 8 of
        // its 15 degrees.
        for (var i = 0; i < dashes; i++)
            scenery.Part("Dash", middle + new Vector3(0, height + 0.05f, 0), new(90, 360f * i / dashes, 0))
                .Board(Arc(RingRadius, 0.24f, 176), default, 1, 1, 0.01f, paints.Street);
        // The rival drives on the outer lane and overtakes the racers on the inner one.
        for (var i = 0; i < 5; i++)
        {
            var (isRival, seconds) = (i == 0, (float)(boards - course.Phrase(3)));
            var ring = new SceneObject("Ring", course.Root);
            ring.Transform.LocalPosition = middle + new Vector3(0, height + 0.05f, 0);
            // The cars sit on the negative x side of the turning part, where a growing yaw carries
            // them nose first. The rival starts up to 298 degrees behind a racer and gains 1500 -
            // 900 = 600, so it passes each one at least once.
            var place = ring.Part("Goes round", default, new(0, -62 * i - 40, 0)).Ticks(course.Phrase(3) - 2, seconds, 1, new(0, isRival ? 1500 : 900, 0), Ease.Linear)
                .Part("Lane", new((isRival ? -1.6f : 1.7f) - RingRadius, 0, 0));
            if (isRival) AddRival(place);
            // Only red and blue cars, because the path is orange and the line is white.
            else AddRacer(place, i % 2 == 0 ? 1 : 3);
        }
    }

    private void LayRing(Vector3 middle, float radius, float width, float height, Material paint)
    {
        // Each arc spans 360 - 2 * 134.5 = 91 degrees, so neighbouring quarters overlap by one
        // degree and leave no gap.
        for (var quarter = 0; quarter < 4; quarter++)
            scenery.Part("Ring", middle + new Vector3(0, height, 0), new(90, 90 * quarter, 0))
                .Board(Arc(radius, width, 134.5f), default, 1, 1, 0.01f, paint);
    }

    // Lays a huge rev counter on the ground. From `time` on, its needle moves on by a number each beat until it trembles at the nine.
    private void BuildDial(Vector3 middle, double time)
    {
        const float height = 0.9f, first = -120, step = 30;
        string[] digits =
        [
            "0,2.7 0,0", "-0.7,2.7 0.7,2.7 0.7,1.35 -0.7,1.35 -0.7,0 0.7,0", "-0.7,2.7 0.7,2.7 0.7,1.35 -0.2,1.35 0.7,1.35 0.7,0 -0.7,0",
            "-0.7,2.7 -0.7,1.35 0.7,1.35 0.7,2.7 0.7,0", "0.7,2.7 -0.7,2.7 -0.7,1.35 0.7,1.35 0.7,0 -0.7,0", "0.7,2.7 -0.7,2.7 -0.7,0 0.7,0 0.7,1.35 -0.7,1.35",
            "-0.7,2.7 0.7,2.7 0.7,0", "0.7,1.35 0.7,2.7 -0.7,2.7 -0.7,0 0.7,0 0.7,1.35 -0.7,1.35", Nine
        ];
        scenery.Solid("Cylinder 40", middle + new Vector3(0, height / 2, 0), new(2 * DialRadius + 3, height, 2 * DialRadius + 3), paints.Deck);
        LayRing(middle, DialRadius + 1.2f, 0.5f, height + 0.04f, paints.Rail);
        var dial = new SceneObject("Dial", course.Root);
        dial.Transform.LocalPosition = middle + new Vector3(0, height + 0.05f, 0);
        for (var i = 0; i < digits.Length; i++)
        {
            var (angle, paint) = (first + i * step, i < digits.Length - 2 ? paints.Lamp : paints.Tail);
            // The second pass adds a smaller mark halfway to the next number. The last number has
            // no next one, so it gets a single mark.
            for (var half = 0; half < (i < digits.Length - 1 ? 2 : 1); half++)
                scenery.Part("Mark", dial.Transform.LocalPosition, new(0, angle + half * step / 2, 0))
                    .Solid("Plane", new(0, 0, DialRadius - 0.9f), new(half == 0 ? 0.7f : 0.3f, 0.001f, half == 0 ? 2.2f : 1.4f), paint);
            // The angle turns only the position, so the numbers stay upright instead of leaning
            // around the dial.
            var place = Vector3.Transform(new Vector3(0, 0, DialRadius - 5), Maths.FromEuler(new(0, angle, 0)));
            // The strokes are 2.7 high and are scaled by 1.5, so moving them down by 2 makes the
            // number swell about its middle.
            var number = dial.Part("Number", place, new(90, 0, 0)).Swells(time + i * course.Beat, course.Beat / 2, 2, new(1.4f)).Part("Middle", new(0, -2, 0));
            number.Add<StaticObjectsContainer>();
            number.Transform.LocalScale = new(1.5f, 1.5f, 0.02f);
            number.Neon(digits[i], default, 0.42f, paint);
        }

        // Nine numbers have eight gaps, so eight steps of 30 degrees take the needle from -120 to
        // 120.
        var needle = dial.Part("Needle", new(0, 0.1f, 0), new(0, first, 0)).Ticks(time, course.Beat, digits.Length - 1, new(0, step, 0))
            .Part("Trembles", default).Sways(time + digits.Length * course.Beat, course.Beat / 4, 32, new(0, 3, 0));
        needle.Sheet("-0.7,-3 0.7,-3 0.25,13.5 -0.25,13.5", default, 1, 0.1f, paints.Tubes[0]);
        needle.Solid("Cylinder 16", default, new(4, 0.3f, 4), paints.Tubes[0]);
    }

    // A helicopter with a searchlight overtakes the line, and then turns away. If `swoops` is not 0, the helicopter swoops down at this time, in seconds.
    private void SendHelicopter(double from, double to, float x, double swoops = 0)
    {
        const float height = 15;
        var middle = (from + to) / 2;
        var air = new SceneObject("Air", course.Root);
        air.Transform.LocalPosition = new(x, -Depth, CourseWay.Ahead(middle) - 3);
        // The helicopter gains 8 units per second on the line. It is 3 units behind at `middle`,
        // so it draws level 0.375 seconds later. The 3 seconds after `to` cover the turn, and then
        // `Drives` hides it.
        var flies = Drives(air, middle, CourseWay.Ahead(1) + 8, (float)(middle - from) + 3, (float)(to - middle) + 3)
            .Part("Turns away", default).Floats(to, 3, 1, new(50, 12, 30), Ease.InQuad);
        // The light hangs on `flies`, not on `body`, so it stays near the ground when the
        // helicopter swoops or sways.
        flies.Glow(new(2, 0.2f, 9), 13, paints.Halo, new(0.5f, 0.5f, 0.4f), tilt: 90);
        var body = flies.Part("Swoops down", default).Comes(swoops, new(24, 14, 0), 1, Ease.OutCubic).Part("Helicopter", new(0, height, 0), new(8, 8, 0)).Floats(from, course.Beat, 20, new(0.6f, 0.8f, 0));
        body.Solid("Facets 8", new(0, 0, 1), new(3, 3, 5), paints.Racers[3]);
        body.Solid("Cube", new(0, 0.4f, -4), new(0.7f, 0.8f, 6), paints.Racers[3]);
        body.Solid("Cube", new(0, 1.2f, -6.8f), new(0.3f, 2.4f, 1.2f), paints.Tail);
        body.Solid("Cube", new(0, 0.3f, 2.6f), new(2, 1.4f, 1.6f), paints.Glass);
        var rotor = body.Part("Rotor", new(0, 2, 0.6f));
        rotor.Add<SimpleRotate>(static turn => turn.DegPerSec = 500);
        foreach (var angle in new[] { 0, 90 }) rotor.Solid("Cube", default, new(11, 0.1f, 0.5f), paints.Windows[1], new(0, angle, 0));
    }

    // Outline of a ring. It has a tiny gap, because a closed ring would have two outlines.
    private static string Circle(float radius, float width) => Arc(radius, width, 1);

    // Outline of an arc that is open at the bottom, by `open` degrees to each side.
    private static string Arc(float radius, float width, float open)
    {
        // The number of segments shrinks with the arc, but the minimum of 5 keeps dashes curved:
        // 176 degrees would otherwise give 0 segments.
        var corners = Math.Max((int)(40 * (180 - open) / 180), 5);
        // The bottom is at -90 degrees, and the angles run from `open` degrees past it all the way
        // round. With 134.5 they go from 44.5 to 135.5, a quarter around the top. The z of each
        // point carries the stroke's width, not a position.
        return Ink.Stroke([.. Enumerable.Range(0, corners + 1)
            .Select(i => Maths.Radians * (open - 90 + (360 - 2 * open) * i / corners))
            .Select(angle => new Vector3(radius * MathF.Cos(angle), radius * MathF.Sin(angle), width))]);
    }
}

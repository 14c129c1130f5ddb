using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The scenery of each phrase.
internal sealed partial class AutumnCourse
{
    // The edge of the wood, with poplars, birches and a fence.
    private void Edge()
    {
        // These trees end before the second phrase, because the camera turns there and later trees would hide the path.
        foreach (var (i, time) in course.Beats(-2.5, course.Phrase(2) - 3, 0.75).Index())
            course.PutFree(i % 3 == 0 ? Birch(i, 7) : Poplar(i, 8 + 2 * Any(i, 1), i % 3 == 1 ? paints.Amber : paints.Gold),
                time + 1.5, i % 2 == 0, 1.4f, 10, time < 0 ? 7 : 1, 26);
        course.PutFree(Farm.Fence(course.Bar(2), 9, paints.Stone), 2.2, true, 2.6f, 1.2f);
    }

    private void Birches()
    {
        // The tallest trees stand on the right, where they hide neither the path nor the sun.
        foreach (var (i, time) in course.Beats(course.Phrase(2) - 1, course.Phrase(3) - 4.5, 0.75).Index())
            views.PutClear(course, Birch(i + 70, 11 + 4 * Any(i, 1)), time + 1, false, 2.4f, 14, 15, 38);
        // Near trees would hide the first corner of the next phrase.
        var last = course.Phrase(3) - 1.6;
        // No tall tree stands on the left at first, because the camera passes close to that side, where its crown would fill the lower edge.
        var open = course.Phrase(2) + 3.6;
        foreach (var (i, time) in Each(2, 0.5)) if (time < last && (i % 2 == 1 || time > open))
            Plant(Birch(i, 9 + 4 * Any(i, 1)), time + 1, i % 2 == 0, 2.8f, 12, 2, 24);
        foreach (var (i, time) in Each(2, 0.75)) if (time < last) Plant(Birch(i + 50, 4 + 1.4f * Any(i, 3)), time + 1, i % 2 == 1, 1.2f, 4.6f, 0.8f, 20);
        Sweep(2, -48);
        SpreadLeaves(course.Phrase(2) - 1, course.Phrase(3) - 1, 0.5);
        AddCottage(2, true);
    }

    // Great leaves lie in the bays of the path, where the ground would otherwise be empty behind the line.
    private void LayGreatLeaves()
    {
        // The positions on wide, open ground, relative to the line in these bars.
        (double Bar, float Right, float Ahead, float Size)[] places =
        [
            (8.3, -8.6f, -15, 4), (10, -9, -13, 4.2f), (12, -9, -13, 4), (41.3, 8.4f, -13, 3.8f),
            (55.1, -2.8f, -15.4f, 2.8f), (56.7, 4.2f, -15, 2.8f), (58.6, 3.6f, -14.6f, 2.8f), (60.4, 3.8f, -13, 2.7f),
        ];
        foreach (var (number, right, ahead, size) in places)
        {
            var spot = course.On(course.Bar(number)).Straight.Moved(right, ahead).Up(-course.Depth);
            AddLeaf(spot with { Time = spot.Time + ahead / CourseWay.Ahead(1) }, size, right < 0 ? 40 : -50);
        }

        var free = 0.0;
        foreach (var (i, time) in course.Beats(course.Song.Taps[0] + 1, course.Phrase(9) - 1, every: 1).Index())
        {
            // The fields of phrase 4 and the pumpkins of phrase 5 fill the ground.
            if (time < free || course.PhraseAt(time) is 4 or 5) continue;
            // A bay opens on the side from which the path bends away.
            var bend = course.Way.At(time).X - course.Way.MeanX(time, 8, 0.2);
            foreach (var size in new[] { 3.8f, 3.2f, 2.7f })
            {
                if (MathF.Abs(bend) < 0.6f || course.FindRoom(time, bend > 0, 0.9f * size, 0.6f, 0.1f, 8) is not { } spot) continue;
                AddLeaf(spot, size, i % 2 == 0 ? 40 : -50);
                free = time + 2;
                break;
            }
        }

        void AddLeaf(Spot spot, float size, float yaw)
        {
            // No tree stands between the leaf and the camera.
            course.KeepFree(spot.Place - new Vector3(0.3f, 0, 0.9f) * size, 1.5f * size, spot.Time);
            course.Put(GreatLeaf.Build(spot.Time - 4, spot.Time + 4, beat, size, paints.Amber, paints.Gold, paints.Rust), spot with { Yaw = yaw });
        }
    }

    // Lays huge maple leaves on the ground.
    private void SpreadLeaves(double from, double to, double every)
    {
        course.Pattern(GreatLeaf.Outline, paints.Rust, from, to, 2.7f, every: every * 1.5, away: 11, turn: 120, height: 0.075f);
        course.Pattern(GreatLeaf.Outline, paints.Amber, from + 0.2, to, 1.6f, every: every * 1.5, away: 12, turn: 120, height: 0.105f);
    }

    // Fields with balloons, scarecrows and haystacks.
    private void Fields()
    {
        var from = course.Phrase(3);
        for (var i = 0; i < 6; i++)
        {
            var size = 4.6f + 1.4f * Any(i, 40);
            var passed = from + 1.5 + 1.7 * i;
            var balloon = balloons.Moored(i, size).Within(from - 6, course.Phrase(4) + 6);
            if (!course.PutFree(balloon, passed, i % 2 == 0, size, Balloons.Height * size, 3, 32)) continue;
            // The balloon takes off outwards when the line passes, so that it does not block the view.
            var outwards = MathF.Sign(balloon.Transform.LocalPosition.X - course.On(passed).Place.X);
            balloon.Child("Lean")!.Leaves(passed, new(outwards * 34, 24, -6), 3);
        }

        foreach (var (i, bar) in new[] { 13, 14.5, 16.5, 18 }.Index())
        {
            var stack = Farm.Haystack(1.05f, paints.Gold);
            if (course.PutFree(stack, course.Bar(bar) + 1.2, i % 2 == 0, 3, 1, 0.4f, 14)) course.Tell(stack, course.Bar(bar) + 0.35);
        }

        foreach (var (i, time) in new[] { from + 2.6, from + 7 }.Index())
            course.PutFree(Farm.Scarecrow(time, i == 0, 5, paints.Dark, paints.Stone, paints.Rust), time + 1, i == 0, 1.8f, 5, 0.4f, 14);
        AddBough(course.Bar(20.3), true);
        foreach (var (i, time) in Each(3, 0.25))
            course.PutFree(i % 3 == 0
                ? Farm.Pumpkin(i, 1.6f + 1.2f * Any(i, 1), paints.Amber, paints.Dark)
                : WindyWoods.Wheat(i, 6, 2.4f, paints.Gold, paints.Amber),
                time + 1, i % 2 == 0, 1.8f, 1, 0.4f, 20);
    }

    // Adds a maple that loses many leaves as the line approaches.
    private void AddBough(double time, bool isLeft)
    {
        var tree = Maple((int)time, 9);
        var burst = tree.Part("Burst", new(0, 5.5f, 0)).Add<ParticleSystem>(leaves =>
        {
            leaves.SetLook(Mesh.Shape("Flake"), paints.Gold);
            leaves.SetEmitter(EmitterShape.Sphere, new(6, 3, 6));
            leaves.PlaysOnAwake = false;
            leaves.IsLooping = false;
            leaves.Duration = 0.8f;
            leaves.SetFlow(rate: 60, max: 120);
            leaves.Bursts = [new(0, 70)];
            leaves.SetStart(lifetime: new(1.4f, 2.6f), speed: new(1, 5), size: new(0.4f, 0.8f));
            leaves.StartRotation = new(0, 360);
            leaves.Velocity = new(isLeft ? 7 : -7, 0, 2);
            leaves.Gravity = 2.6f;
            leaves.Flutter = 0.6f;
            leaves.RotationSpeed = 300;
        });
        tree.Add<Leaf>(bough => (bough.Cubes, bough.Delay) = (burst, 0.1f));
        if (course.PutFree(tree, time + 1, isLeft, 3, 9, 0.6f, 14)) course.Tell(tree, time);
    }

    // Wheat, windmills and falling maple seeds.
    private void Wheat()
    {
        var from = course.Phrase(4);
        foreach (var (i, late) in new[] { 1.6, 8.8 }.Index())
        {
            var (time, mill) = (from + late, Farm.Windmill(15, paints.Pale, paints.Rust, paints.Dark, round: 8 * beat));
            if (course.PutFree(mill.Within(from - 8, time + 5), time, i % 2 == 0, 4, 16, 17, 38)) SweepShadow(mill);
        }

        // Balloons seen from above, which drift beside the path.
        foreach (var (i, late) in new[] { 2, 9.4 }.Index())
        {
            var middle = course.Way.MeanX(course.Beats(from + late - 2, from + late + 3, 0.25));
            var spot = course.On(from + late).Straight;
            course.Put(balloons.Drifting(i, from + late, 5.4f, 10 + course.Depth),
                spot with { Place = spot.Place with { X = middle + (i % 2 == 0 ? 8.5f : -12.5f), Y = 10 } });
        }

        foreach (var (i, time) in course.Beats(from, course.PhraseEnd(4), every: 1.5).Index())
            course.PutFree(Farm.Seed(time, 3.6f, i % 2 == 0 ? paints.Amber : paints.Rust, paints.Bough), time + 1.4, i % 2 == 0, 2.6f, 0.5f, 0.4f, 16);
        foreach (var (i, time) in Each(4, 0.75)) course.PutFree(WindyWoods.Wheat(i, 5, 2, paints.Gold, paints.Amber), time + 1, i % 2 == 0, 1.6f, 1, 0.4f, 26);
    }

    // Adds the turning shadow of the mill's sails.
    private void SweepShadow(SceneObject mill)
    {
        var hub = new Vector3(-2, 0.09f, 4);
        var place = mill.Transform.LocalPosition + hub;
        var room = course.Beats(course.Phrase(3), course.PhraseEnd(5), 0.25)
            .Min(time => Vector3.Distance(place with { Y = 0 }, course.Way.At(time) with { Y = 0 }));
        var length = Math.Min(room - 3, 16);
        var wheel = mill.Part("Shadow", hub).Ticks(0, 2 * beat, -1, new(0, 90, 0), Ease.Linear);
        for (var i = 0; i < 4; i++)
            wheel.Part("Sail", default, new(0, 90 * i, 0))
                .Solid("Plate -0.03,0.03 0.03,0.03 0.03,0.24 0.17,0.24 0.17,1 -0.03,1", default, new(length, 0.001f, length), paints.Shadow);
    }

    // Bare trees, puddles, and carved pumpkins that light up with the notes.
    private void Lull()
    {
        // A huge pumpkin on the wide ground to the left of the path.
        var wide = course.On(course.Bar(30.6)).Straight.Moved(-12, -13).Up(-course.Depth);
        course.KeepFree(wide.Place - new Vector3(0, 0, 4), 5, wide.Time);
        course.Put(SpringsUp(CarvedPumpkin(500, course.Bar(29), 5.4f), 500), wide);
        // By day, their light would look wrong.
        foreach (var (i, note) in course.Notes("bass", 5).Where(note => note < course.PhraseEnd(5) - 2.4).Index())
        {
            var pumpkin = CarvedPumpkin(i, note, 2.6f + 1.2f * Any(i, 50));
            // No tree stands in front of a face.
            if (course.PutFree(SpringsUp(pumpkin, i), note + 1.5, i % 2 == 0, 1.5f, 2.4f, 0.6f, 12))
                course.KeepFree(pumpkin.Transform.LocalPosition - new Vector3(0, 0, 3), 2, note + 1.5);
        }

        // Lit houses at the sides of wide windows.
        foreach (var (i, late) in new[] { 2.4, 4.4, 7 }.Index())
            course.PutFree(SpringsUp(Farm.Cottage(course.Phrase(5) + late, 5, 5.6f, paints.Bark, paints.Rust, paints.Window, paints.Dark), i),
                course.Phrase(5) + late, i % 2 == 0, 3.6f, 5.6f, 16, 28);
        foreach (var (i, time) in Each(5, 0.75))
        {
            var (isOld, height) = (i % 3 == 0, i % 3 == 0 ? 17 + 4 * Any(i, 1) : 7 + 2 * Any(i, 1));
            if (isOld) views.PutClear(course, SpringsUp(Woods.Bare(i, 0, height, paints.Dark), i), time + 1, i % 2 == 0, 3, height, 3, 24);
            else course.PutFree(SpringsUp(Woods.Bare(i, 0, height, paints.Dark), i), time + 1, i % 2 == 0, 1.6f, 9, 1, 20);
        }

        foreach (var (i, time) in Each(5, 0.5).Where(drop => drop.Time > course.Phrase(5) + 3 && drop.Time < course.PhraseEnd(5) - 3.5))
            course.PutFree(SpringsUp(Weather.Puddle(Math.Max(time, course.Bar(32)), beat * 2, 8, 3 + 2 * Any(i, 2), paints.Bark, paints.Pool), i),
                time + 1, i % 2 == 1, 2.6f, 0.1f, 0.4f, 18);
    }

    // Lets a piece of the night spring out of the ground when the night falls.
    private SceneObject SpringsUp(SceneObject thing, int number)
    {
        var piece = new SceneObject(thing.Name);
        piece.Part("Springs up", default).Grows(course.Phrase(5) + 0.3 * Any(number, 13), 0.5f).Take(thing);
        return piece;
    }

    private SceneObject CarvedPumpkin(int number, double lights, float size)
    {
        var piece = Farm.Pumpkin(number, size, paints.Pumpkin, paints.Dark);
        var face = piece.Part("Face", new Vector3(0, 0.3f, -0.5f) * size, new(24, 0, 0));
        string[] cuts =
        [
            "-0.27,0.06 -0.07,0.06 -0.14,0.24", "0.07,0.06 0.27,0.06 0.14,0.24",
            "-0.3,-0.02 -0.12,-0.1 -0.06,-0.04 0,-0.1 0.06,-0.04 0.12,-0.1 0.3,-0.02 0.16,-0.22 -0.16,-0.22",
        ];
        foreach (var cut in cuts)
            face.Board(cut, default, size, size, 0.04f, paints.Cut).Lights(lights, AutumnPaints.Light, 0.15f);
        piece.Part("Shine", default).Grows(lights, 0.25f)
            .Glow(new(0, 0.15f, -0.4f * size), 4 * size, paints.Glow, AutumnPaints.Flame.WithAlpha(0.5f), tilt: 90);
        return piece;
    }

    // Maples that stand on their fallen leaves.
    private void Hill()
    {
        // These trees end before the camera turns to the whirlwind, because later ones would block the view.
        foreach (var (i, time) in Each(6, 1.5).Where(tree => tree.Time < course.PhraseEnd(6) - (tree.Number % 2 == 0 ? 4.4 : 2.6)))
        {
            var (height, size) = (8 + 3 * Any(i, 1), 9 + 4 * Any(i, 2));
            var maple = StormMaple(i, height, time + 1);
            maple.Solid("Cylinder 14", new(0, 0.14f, 0), new(size, 0.01f, size), paints.Corn);
            Plant(maple, time + 1, i % 2 == 0, 3.6f, 10, 1.6f, 24);
        }

        // The leaves end before the last phrase, which has its own leaves.
        SpreadLeaves(course.Phrase(6) - 2, course.Phrase(9) - 2.5, 0.75);
    }

    // Returns a maple. If the line passes the tree in bar 41 or later, the storm strips off its leaves.
    private SceneObject StormMaple(int number, float height, double passed) =>
        passed < course.Bar(41) ? Maple(number, height) : damage.Maple(number, height, Math.Max(course.Bar(41.5), passed - 2));

    private void RunRiver()
    {
        const float width = 9, reach = 17, apart = 2;
        var (start, end) = (course.On(course.Phrase(6) - 3).Place with { X = 0 }, course.On(course.Phrase(7) + 1).Place);
        var steps = (int)((end.Z - start.Z) / apart);
        List<(Vector3 Place, Vector2 Aside)> middle =
            [.. Enumerable.Range(0, steps + 1).Select(i => (Bend(start.Z + i * apart), new Vector2(1.3f, 0)))];
        // At its far end the river turns to the left and flows out of sight.
        for (var i = 1; i <= 24; i++)
        {
            var (sin, cos) = MathF.SinCos(Math.Min(i * 12, 80) * Maths.Radians);
            middle.Add((middle[^1].Place + new Vector3(-sin, 0, cos) * 2 * apart, new Vector2(cos, sin) * 1.3f));
        }

        foreach (var (place, _) in middle) course.KeepFree(start + place, width / 2 + 0.5f, course.Phrase(6));
        var river = new SceneObject("River");
        river.Solid("Plate " + Outline(width / 2 + 1.1f), new(0, 0.038f, 0), new(1, 0.001f, 1), paints.Corn);
        river.Solid("Plate " + Outline(width / 2), new(0, 0.0465f, 0), new(1, 0.001f, 1), paints.Pool);
        course.Put(river, new(course.Phrase(6), start with { Y = start.Y - course.Depth }, 0));

        // Returns the middle of the river at the z coordinate `ahead`, relative to the start of the river.
        Vector3 Bend(float ahead)
        {
            var time = ahead / CourseWay.Ahead(1);
            var path = course.Way.MeanX(course.Beats(time - 3, time + 3, 0.25));
            var bend = (ahead - start.Z) * 0.085f;
            return new(path + reach * MathF.Sin(bend) + 2.8f * MathF.Sin(3.4f * bend), 0, ahead - start.Z);
        }

        string Outline(float half) => string.Join(' ',
            middle.Select(bank => Corner(bank, half)).Concat(Enumerable.Reverse(middle).Select(bank => Corner(bank, -half))));

        static string Corner((Vector3 Place, Vector2 Aside) bank, float half) =>
            FormattableString.Invariant($"{bank.Place.X + half * bank.Aside.X:0.#},{bank.Place.Z + half * bank.Aside.Y:0.#}");
    }

    // Lays long strips of colour on the ground.
    private void Sweep(int phrase, float yaw)
    {
        foreach (var (i, time) in Each(phrase, 1))
        {
            var (strip, spot) = (new SceneObject("Strip"), course.On(time).Straight.Moved(0, 4 * Any(i, 91)).Up(0.025f - course.Depth));
            strip.Solid("Crystal 4", new(0, 0, 30 * Any(i, 92) - 15), new(2.4f + 3 * Any(i, 90), 0.01f, 60 + 50 * Any(i, 93)), paints.Corn);
            course.Put(strip, spot with { Yaw = yaw });
        }
    }

    // A village whose houses and cows fly away in the storm.
    private void Village()
    {
        for (var i = 0; i < 4; i++)
        {
            var time = course.Phrase(7) + 1 + i * 2;
            AddLoose(Farm.Cottage(time - 2.9, 4.4f, 5, paints.Pale, paints.Rust, paints.Gold, paints.Dark), time, i % 2 == 0, 3.2f, 5.2f, 0.9, new(9, 5, 0));
            AddLoose(Cow.Build(1.7f, paints), time + 1, i % 2 == 1, 2.8f, 3.4f, 1.1, new(15, 10, 0));
        }

        foreach (var (i, time) in Each(7, 0.5))
            if (i % 3 == 0)
            {
                // Adds fields only from this time on, because earlier ones would cover the river.
                if (time > course.Phrase(7) + 2) course.Put(Farm.Field(4 + i % 2, 8, i % 2 == 0 ? paints.Deep : paints.Rise),
                    course.OnGround(time, i % 2 == 0, 4 + 8 * Any(i, 4)).Up(0.012f * (i % 4 - 1)) with { Yaw = i % 2 == 0 ? 45 : -45 });
            }
            else course.PutFree(Farm.Pumpkin(i, 1.4f + 1.2f * Any(i, 1), paints.Amber, paints.Dark), time + 1, i % 2 == 0, 1.2f, 1, 0.4f, 14);
        foreach (var (i, bar) in new[] { 46, 49 }.Index())
            course.PutFree(Farm.Cart(course.Bar(bar), 4, 14, 2, paints.Dark, paints.Gold), course.Bar(bar) + 1.8, i % 2 == 1, 2.2f, 2.4f, 0.4f, 12);
        foreach (var (i, time) in Each(7, 1.25).Where(line => line.Time < course.PhraseEnd(7) - 9))
            views.PutClear(course, Farm.Washing(i, 3, 3.6f, paints.Dark, paints.Pale, paints.Rust, paints.Gold), time + 1.4, i % 2 == 1, 3, 3.6f, 3, 18);
    }

    // Rows of trees on both sides of the path, with the sun between them.
    private void Avenue()
    {
        const float apart = 12;
        foreach (var (i, time) in Each(8, 0.7).Append((850, course.PhraseEnd(8))))
            foreach (var side in new[] { -1, 1 })
            {
                var middle = course.Way.MeanX(course.Beats(time - 1.6, Math.Min(time + 4.2, course.Song.End), 0.25));
                var spot = course.On(time).Straight.Up(-course.Depth);
                spot = spot with { Place = spot.Place with { X = middle + side * apart } };
                if (IsBeforeTheEye(spot) || !course.TryTake(spot.Place, 1.6f, 0)) continue;
                // The tree disappears before the camera passes, because it would otherwise fill the edge of a wide window.
                var tree = new SceneObject("Flame");
                tree.Part("Burns down", default).Bursts(time + 0.9, 0.04f, 2.2f)
                    .Take(Poplar(2 * i + side, 12 + 3 * Any(i, 1), i % 3 == 0 ? paints.Amber : paints.Gold));
                course.Put(tree, spot);
            }
    }

    // Whether the camera passes close to a spot, where an object would fill the screen.
    private bool IsBeforeTheEye(Spot spot) => course.Beats(spot.Time + 2.8, spot.Time + 4.6, 0.25).Any(now =>
        MathF.Abs(spot.Place.X - course.Way.At(Math.Min(now, course.Song.End)).X) < 2.4f + 0.2f * Math.Max(38 - CourseWay.Ahead(now - spot.Time), 0));

    // The house at the end of the path, with lit pumpkins and glowing balloons.
    private void Home()
    {
        var (end, taps) = (course.Song.End, course.Song.Taps.Where(tap => tap >= course.Phrase(9) - 0.1).ToArray());
        var spot = course.On(end).Straight.Moved(0, 5.8f);
        const float large = 1.2f;
        course.TryTake(spot.Moved(0, 5 * large).Place, 10 * large, 0);
        var house = new HomeHouse(paints, course.Depth).Build(taps, end, beat);
        house.Transform.LocalScale = new(large);
        course.Put(house, spot);
        // The kite's string is tied to the chimney.
        course.Put(kite.Landing(end - 3.6, new(-7.5f, -9.5f, 0)), spot.Moved(7.5f - 4 * large, 4.2f * large).Up(9.5f + 15.3f * large));
        SpreadLeaves(course.Phrase(9) - 2, end + 2, 0.5);

        foreach (var (i, tap) in taps.Index())
            course.PutFree(CarvedPumpkin(900 + i, tap - 1.2, 2 + 0.8f * Any(i, 51)), tap + 0.1, i % 2 == 0, 1.3f, 0.9f, 0.5f, 9);

        // The positions are chosen so that no balloon hides another.
        (float Aside, float Ahead)[] places = [(-16, 14), (31, 12), (-28, 16), (42, 20), (-44, 12), (55, 14)];
        foreach (var (i, (aside, ahead)) in places.Index())
        {
            var (size, place) = (5 + 1.6f * Any(i, 41), course.On(end).Straight.Moved(aside, ahead).Up(-course.Depth));
            var height = 6 * MathF.Cos(aside / 60 * MathF.PI / 2);
            if (course.TryTake(place.Place, 0.8f * size, Balloons.Height * size))
                course.Put(balloons.Glowing(i, course.Phrase(9) - 0.1 + 0.04 * i, taps[i % taps.Length], taps[^1], size, height), place);
        }
    }

    // Wheat and groups of trees farther from the path, which fill wide windows.
    private void Surround()
    {
        const int trees = 8;
        double[] times = [.. course.Beats(-4, course.Song.End + 6, every: 0.75)];
        foreach (var (i, time) in times.Index())
        {
            var phrase = course.PhraseAt(time);
            var group = i / trees;
            var thing = (phrase, i % 3) switch
            {
                (4, _) => WindyWoods.Wheat(i, 9, 2.2f, paints.Gold, paints.Amber),
                (5, _) => SpringsUp(Woods.Bare(i, 0, 8, paints.Dark), i),
                (6, not 1) => StormMaple(i, 8, time),
                (_, 0) => Maple(i, 8),
                (_, 1) => Poplar(i, 10, paints.Gold),
                _ => Birch(i, 9),
            };
            if (phrase is 4 or 5) course.PutFree(thing, time, i % 2 == 0, 2, phrase == 4 ? 1 : 8, 12 + 26 * Any(i, 12), 46);
            else
            {
                var away = (phrase == 7 ? 24 : 14) + 14 * Any(group, 12);
                Plant(thing, times[group * trees] + 0.16 * (i % trees), group % 2 == 0, 2, 9, away + 3.5f * (i % 3), 50);
            }
        }
    }

    private void StrewLeaves()
    {
        // Leaves that the wind has swept together. They are drawn together, because there are hundreds.
        var swept = course.Root.Part("Swept leaves", default);
        swept.Add<StaticObjectsContainer>();
        foreach (var (i, time) in course.Beats(-3, course.Song.End + 8, every: 0.25).Index())
        {
            // Keep the ground calm in some phrases, so that the frost, the branches and the farm on the hill stand out.
            if (course.PhraseAt(time) is 2 or 4 or 6) continue;
            var place = course.OnGround(time, i % 2 == 0, -3 + 26 * Any(i, 23)).Up(0.02f).Place;
            swept.Solid("Crystal 4", place, new(4 + 9 * Any(i, 21), 0.04f, 0.5f + 1.3f * Any(i, 22)), i % 3 == 0 ? paints.Rise : paints.Deep);
        }

        foreach (var (i, time) in course.Beats(1, course.Song.End, every: 1.5).Index())
        {
            course.Put(Gale.Litter(26, 22, 8, 0.7f, i % 2 == 0 ? paints.Rust : paints.Gold, i % 2 == 0), course.On(time).Straight.Up(0.06f - course.Depth));
            if (i % 2 == 0) course.Put(Gale.Litter(7, 2, 5, 0.55f, paints.Gold, i % 2 == 0), course.On(time).Up(0.06f));
        }
    }

    private void AddCottage(int phrase, bool isLeft, double late = 0)
    {
        var time = course.Phrase(phrase) + late;
        course.PutFree(Farm.Cottage(time, 4.4f, 5, paints.Pale, paints.Rust, paints.Gold, paints.Dark), time + 3, isLeft, 3.2f, 5.2f, 0.6f, 16);
    }

    // Adds an object that flies into the whirlwind as the line comes near. `away` is the offset by which the object first moves outwards and up.
    private void AddLoose(SceneObject thing, double passed, bool isLeft, float radius, float height, double early, Vector3 away)
    {
        var taken = passed - early;
        var loose = new SceneObject("Loose " + thing.Name);
        loose.Part("Aside", default).Floats(taken, 1.2f, 1, away with { X = isLeft ? -away.X : away.X }, Ease.OutQuad)
            .Part("Flight", default).Floats(taken, 3.4f, 1, new(isLeft ? away.X : -away.X, 10, 44), Ease.InCubic)
            .Part("Swallowed", default).Swells(taken + 2.5, 0.9f, 1, new(0.02f)).Part("Spin", default).Ticks(taken, 0.65f, 6, new(2, 80, isLeft ? 5 : -5), Ease.Linear)
            .Take(thing);
        views.PutClear(course, loose, passed, isLeft, radius, height, 2.4f, 24);
    }

    private void RollBale()
    {
        const float size = 8, width = 6, way = 110;
        var time = course.Phrase(3) + 0.6;
        var edge = course.Beats(time, time + 8, 0.5).Min(moment => course.Way.At(moment).X);
        var start = new Vector3(edge - width / 2 - 3, size / 2 - course.Depth, course.On(time + 1.6).Place.Z);
        for (var ahead = 0f; ahead < way; ahead += 4) course.TryTake(start with { Y = -course.Depth } + new Vector3(0, 0, ahead), width * 0.6f, 1);

        var roll = course.Root.Part("Rolling bale", start).Part("Aside", default).Floats(time + 5, 5, 1, new(-50, 0, 0), Ease.InQuad)
            .Part("Way", default).Leaves(time, new(0, 0, way), 10, Ease.InSine).Part("Roll", default);
        roll.Add<RotateByDistance>(turn =>
        {
            turn.space = RotateByDistance.Space.Self;
            turn.rotVec = new(Maths.Degrees / (size / 2), 0, 0);
            turn.validGameStates = [GameState.GAMEPLAY];
        });
        var bale = roll.Part("Bale", default, new(0, 0, 90));
        bale.Solid("Prism 14", default, new(size, width, size), paints.Gold);
        foreach (var band in new[] { -0.3f, 0, 0.3f }) bale.Solid("Prism 14", new(0, band * width, 0), new(size + 0.12f, 0.35f, size + 0.12f), paints.Rust);
        foreach (var side in new[] { -1, 1 })
        {
            for (var ring = 0; ring < 3; ring++)
                bale.Solid("Ripple 24", new(0, side * (width / 2 + 0.06f), 0.3f * ring),
                    new(size * (0.9f - 0.27f * ring), side, size * (0.9f - 0.27f * ring)), paints.Amber);
            bale.Solid("Cube", new(0, side * (width / 2 + 0.05f), size * 0.24f), new(0.5f, 0.1f, size * 0.46f), paints.Amber);
        }
    }

    private IEnumerable<(int Number, double Time)> Each(int phrase, double beats) =>
        course.Beats(course.Phrase(phrase), course.PhraseEnd(phrase), beats * 1.5).Select((time, i) => (phrase * 100 + i, time));

    private SceneObject Poplar(int number, float height, Material leaves) => WindyWoods.Poplar(number, height, paints.Dark, leaves);

    private SceneObject Birch(int number, float height) =>
        WindyWoods.Birch(number, height, paints.Bark, paints.Dark, number % 2 == 0 ? paints.Amber : paints.Rust);

    private SceneObject Maple(int number, float height) =>
        WindyWoods.Maple(number, height, paints.Dark, number % 2 == 0 ? paints.Rust : paints.Amber, paints.Gold);
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The scenery along the river.
internal sealed partial class ChinaCourse
{
    // The signs beside the path start to light up about this many seconds before the line arrives.
    private const double Ahead = 2;

    private Color Soft => ChinaPaints.Warm with { A = 0.32f };

    // Large lotus flowers open on the river.
    private void OpenFlowers(double from, double to, double every)
    {
        foreach (var (i, time) in course.Beats(from, to, every).Index())
            foreach (var size in new[] { 5.4f, 4.4f, 3.4f, 2.6f })
            {
                if (course.FindRoom(time, i % 2 == 0, size, 0.4f * size, 1.2f, 18) is not { } spot) continue;
                course.Put(GreatLotus.Build(time - 1.8, beat, size, paints.Petals, paints.Bloom, paints), spot.Straight);
                break;
            }
    }

    // Huts, bamboo and lotus flowers along the river.
    private void BuildVillage()
    {
        var begin = course.Phrase(2);
        AddHouses(-4, begin + 1, every: 5, floors: 1);
        foreach (var (i, time) in course.Beats(-1, begin, every: 5).Index())
            course.PutFree(Woods.Bamboo(i, beat, 5, paints.Leaves, paints.Leaves), time, i % 2 == 1, 1.4f, 4, 1, 16);
        foreach (var (i, time) in course.Beats(-5, begin, every: 2.5).Index())
            course.PutFree(Festival.Lotus(i, 1.1f + 0.5f * Any(i, 12), paints.Leaves, paints.Petals, paints.Window),
                time + 1, i % 2 == 0, 2, 0.8f, 0.6f + 4 * Any(i, 13), 16);
    }

    // A plum tree grows and blooms beside the first turns.
    private void PlantPlum()
    {
        const float size = 1.5f;
        var time = course.Bar(4.5);
        if (course.FindRoom(time, false, 4, 5, 0.6f, 14) is { } spot) course.Put(PlumTree.Build(course.Bar(3), size, paints), spot.Straight);
    }

    // Waterfalls stand on both sides of the gate on which the small dragon sleeps.
    private void RaiseFalls()
    {
        var gate = wakes + bar;
        foreach (var (i, (right, ahead, height)) in new[] { (-17f, 4f, 15f), (21, -25, 10), (-31, 22, 20), (44, 16, 22) }.Index())
        {
            var place = course.On(gate).Place + new Vector3(right, -Depth, ahead);
            course.KeepFree(place, 0.75f * height, gate);
            course.Put(Waterfall.Build(i, gate - 4, height, paints), new(gate, place, 0));
        }
    }

    // Wheels of lanterns rise with each precise tap of the player.
    private void TurnWheels()
    {
        foreach (var passes in new[] { course.Bar(10.25), course.Bar(11.5) })
        {
            const float size = 2;
            // Begins behind the way to the last diamond, which needs more taps.
            var taps = course.Song.Taps.Where(tap => tap > course.Bar(8.75) && tap < passes);
            var place = new Vector3(MiddleAt(passes) + 9.2f, -Depth, CourseWay.Ahead(passes));
            course.KeepFree(place, 1.5f * size, passes);
            course.Put(Festival.Wheel(taps, size, paints.Mane, paints.Scales, paints.Red, paints.Paper), new(passes, place, 0));
        }
    }

    // Rows of houses, lanterns that hang between poles, and small lanterns on the water.
    private void BuildStreet()
    {
        AddHouses(wakes + 1, course.Phrase(3), every: 2, floors: 2);
        AddHouses(course.Phrase(3), course.Phrase(4) - 3.5, every: 3.5, floors: 2, rightGap: 5);
        FloatLights(course.Phrase(3) - 2, course.Phrase(4) + 3);
        AddFestoons(wakes + 1, course.Phrase(4));
    }

    // Small lanterns float on the water, far from the path.
    private void FloatLights(double from, double to)
    {
        const int together = 8;
        var time = from;
        for (var row = 0; time < to; time += beat, row++)
        {
            var lights = new SceneObject("Lights on the river");
            lights.Add<StaticObjectsContainer>();
            for (var i = 0; i < together; i++)
            {
                var number = together * row + i;
                var place = new Vector3((i % 2 == 0 ? -1 : 1) * (20 + 34 * MathF.Pow(Any(number, 81), 1.4f)), 0.3f, CourseWay.Ahead(beat) * Any(number, 82));
                lights.Solid("Prism 6", place, new Vector3(0.5f, 0.7f, 0.5f) * (0.8f + 0.5f * Any(number, 83)), number % 5 == 0 ? paints.Window : paints.Paper);
            }

            course.Put(lights, course.OnGround(time, true, 0) with { Place = new(MiddleAt(time), -Depth, CourseWay.Ahead(time)), Yaw = 0 });
        }
    }

    // Boats on the river, and a swarm of bats.
    private void OpenRiver()
    {
        var from = course.Phrase(4) + 1;
        var to = course.Phrase(5);
        foreach (var (i, time) in course.Beats(from + 1, to - 2, every: 3).Index())
            course.PutFree(Waters.Boat(beat, 1.9f + 0.5f * Any(i, 11), paints.Wood, paints.Gold, paints.Mane), time, i % 2 == 0, 2.6f, 3.4f, 2, 20);
        // Red bats, which bring luck, fly up before the moon when the dragons push each other for the first time.
        var bats = Festival.Bats(course.Phrase(4) - 0.15, 10, new(-7, 12, 2), 15, paints.Red);
        bats.Transform.LocalScale = new(2.2f);
        course.Put(bats, course.On(course.Phrase(4)).Straight.Moved(3, 38).Up(7));
    }

    // Large carps swim in the bays of the path, where the water would otherwise be empty behind the line.
    private void LetKoiSwim()
    {
        // The positions in wide stretches of open water, relative to the line in these bars.
        foreach (var (number, right, ahead) in new[] { (13.9, -1.6f, -13), (18.3, 8.4f, -11), (20.8, 7, -10.6f), (28.1, 3.6f, -14.6f), (42.1, -5.6f, -12.6f) })
        {
            var spot = course.On(course.Bar(number)).Straight.Moved(right, ahead).Up(-Depth);
            AddKoi(spot with { Time = spot.Time + ahead / CourseWay.Ahead(1) }, 0.56f, 68);
        }

        var from = course.Phrase(2) + bar;
        var to = course.Phrase(7) + 3 * bar;
        var free = 0.0;
        foreach (var (i, time) in course.Beats(from, to, every: 1).Index())
        {
            if (time < free || (time > course.Phrase(5) - 0.6 && time < course.Phrase(6) + 1)) continue;
            // A bay opens on the side from which the path bends away.
            var bend = course.Way.At(time).X - course.Way.MeanX(time, 8, 0.2);
            foreach (var size in new[] { 0.56f, 0.48f, 0.4f })
            {
                if (MathF.Abs(bend) < 0.6f || course.FindRoom(time, bend > 0, 4.4f * size, 0.1f, 0.1f, 7) is not { } spot) continue;
                AddKoi(spot, size, i % 2 == 0 ? 62 : -62);
                free = time + 4.9 * beat;
                break;
            }
        }
    }

    private void AddKoi(Spot spot, float size, float yaw)
    {
        const float glide = 2;
        var from = spot.Time - 4;
        var to = spot.Time + 4;
        var koi = new SceneObject("Koi in a bay");
        koi.Part("Glides", new(0, 0.08f, 1.3f * size - glide / 2)).Floats(from, (float)(to - from), 1, new(0, 0, glide), Ease.Linear)
            .Part("Size", default).Take(Koi.Build(from, to, beat, paints.Scales, paints.Mane, paints.Dark))
            .Transform.LocalScale = new(1.2f * size, 1, size);
        course.KeepFree(spot.Place, 6.5f * size, spot.Time);
        course.Put(koi, spot with { Yaw = yaw });
    }

    private void LetFishLeap()
    {
        Material[] scales = [paints.Mane, paints.Scales, paints.Red];
        foreach (var (i, time) in course.Beats(course.Bar(1.5), course.Phrase(2) - 2, every: 2).Index())
        {
            var passed = time + 1.9 + 0.5 * Any(i, 64);
            var reach = 5 + Any(i, 60);
            var isLeft = i % 3 != 1;
            var middle = BesideAll(passed, isLeft, 0.8f + 0.6f * reach);
            course.Put(PaperFish.Leap(time, reach, scales[i % scales.Length], paints), new(passed, new(middle, -Depth, CourseWay.Ahead(passed)), 0));
        }
    }

    // While the dragon wakes up on its gate, three great carps leap over the gate, each one higher.
    private void LeapOverTheGate()
    {
        var gate = wakes + bar;
        foreach (var (i, (time, reach, patches)) in new[] { (wakes - 0.5 * beat, 17f, paints.Red), (wakes + 1.5 * beat, 20, paints.Mane), (wakes + 3.5 * beat, 24, paints.FarGold) }.Index())
            course.Put(PaperFish.Leap(time, reach, patches, paints, 0.07f, 3 * beat), new(gate, new(course.On(gate).Place.X, -Depth, CourseWay.Ahead(gate) + 4 + 5 * i), 0));
    }

    private void BuildMarket() => AddHouses(course.Phrase(6) + 1.5, course.Phrase(7) - 2, every: 2.25, floors: 3, rightGap: 5);

    // A round gate rises out of the river, and the line runs through it.
    private void OpenTheMoonGate()
    {
        var passes = course.Phrase(7) + 1;
        var spot = course.On(passes).Straight.Up(-Depth);
        spot = spot with { Place = spot.Place with { X = MiddleAt(passes) } };
        foreach (var side in new[] { -1, 1 }) course.TryTake(spot.Moved(side * MoonGate.Reach, 0).Place, 3, 0);
        var gate = new SceneObject("Moon gate");
        // The gate lifts off before the camera reaches it.
        gate.Part("Lifts", default).Leaves(passes + 0.35, new(0, 44, 0), 0.9f)
            .Part("Rises", default).Comes(passes - 3.2, new(0, -2.4f * MoonGate.Reach, 0), 1.1f, Ease.OutCubic)
            .Take(MoonGate.Build(beat, paints));
        course.Put(gate, spot);
    }

    /// <param name="leftGap">
    /// The additional minimum distance from the path, in world units, for houses that are meant for the left side. `rightGap` is that for the right side.
    /// </param>
    private void AddHouses(double from, double to, double every, int floors, float leftGap = 0, float rightGap = 0)
    {
        foreach (var (i, time) in course.Beats(from, to, every).Index())
        {
            var width = 3.4f + 1.4f * Any(i, 1) + 0.4f * floors;
            var storeys = i % 3 == 2 ? floors : Math.Max(floors - 1, 1);
            var height = storeys * (2.7f + 0.4f * Any(i, 2));
            course.PutFree(Festival.House(width, height, paints.Walls, paints.Roof, paints.Gold, paints.Window, paints.Glow, Soft, storeys),
                time, i % 2 == 0, width * 0.72f, height, 3.6f * storeys - 2.2f + (i % 2 == 0 ? leftGap : rightGap), 28);
        }
    }

    private void AddFestoons(double from, double to)
    {
        foreach (var (i, time) in course.Beats(from, to, every: 4).Index())
            course.PutFree(Festival.Festoon(6, 3.4f, paints.Wood, i % 2 == 0 ? paints.Red : paints.Paper, paints.Gold), time, i % 2 == 1, 3, 3, 0.8f, 12);
    }

    // Distant rocks, houses and boats fill the sides of wide windows.
    private void AddFarShores()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 12, every: 2).Index())
        {
            var isLeft = i % 2 == 0;
            var away = 27 + 12 * Any(i, 51);
            var isOpen = time > course.Phrase(4) && time < course.Phrase(6) - 2;
            if (i % 4 < 2 && !isOpen) Place(Festival.House(5, 3, paints.Walls, paints.Roof, paints.Gold, paints.Window, paints.Glow, Soft), away);
            else if (isOpen && course.TryTake(course.OnGround(time, isLeft, away).Place, 5, 0)) Place(Waters.Boat(beat, 2, paints.Wood, paints.Gold, paints.Mane), away);
            var size = 6 + 6 * Any(i, 52);
            var rock = new SceneObject("Rock");
            rock.Solid("Sphere 8", default, new(size, size * 1.2f, size), paints.Rock);
            rock.Solid("Sphere 8", new(0.5f * size, 0, 0.3f * size), new(0.8f * size, size * 0.8f, 0.8f * size), paints.Rock);
            Place(rock, away + 14 + 16 * Any(i, 53));

            void Place(SceneObject thing, float away) => course.Put(thing, course.OnGround(time, isLeft, away));
        }
    }

    // Small lanterns and the crests of waves.
    private void LightWater()
    {
        foreach (var (i, time) in course.Beats(-3, course.Song.End + 8, every: 1.25).Index())
            course.PutFree(Festival.Lantern(0.6f + 0.4f * Any(i, 5), paints.Wood, i % 3 == 0 ? paints.Red : paints.Paper, paints.Window),
                time, i % 2 == 1, 0.8f, 1, 1 + 3 * Any(i, 6), 14);
        const int crests = 200;
        var waves = new SceneObject("Waves", course.Root);
        for (var i = 0; i < crests; i++)
        {
            var place = course.OnGround((course.Song.End + 12) * i / crests - 3, i % 2 == 0, 2 + 22 * Any(i, 21)).Up(0.04f).Place;
            waves.Solid("Plate -1,0 -0.5,0.14 0,0.2 0.5,0.14 1,0 0.5,0.06 0,0.1 -0.5,0.06", place, new(0.8f + 0.9f * Any(i, 22), 0.01f, 1.6f), paints.Wave);
        }
    }
}

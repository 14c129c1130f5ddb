using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Firs and snow drifts.
internal sealed partial class MountainsCourse
{
    // Returns the side on which firs should stand at a time: true for the left, false for the right, null for both sides.
    private bool? IsWoodLeft(double time)
    {
        (double From, double To, bool IsLeft)[] views = [(course.Bar(5), course.Bar(10), false), (course.Bar(17.6), slides, true),
            (Leaps - 2.5, ComesDown + 2, true), (stands, course.Bar(37), false)];
        return Array.Find(views, view => time > view.From && time < view.To) is { To: > 0 } view ? view.IsLeft : null;
    }

    private void GrowWoods()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 8, every: 0.5).Index())
        {
            var passes = time + 1;
            if (i % 4 == 0 || IsArcade(passes) || IsStreet(passes) || (IsWoodLeft(passes) is not null && i % 3 == 0)) continue;
            var isLeft = IsWoodLeft(passes) ?? i % 2 == 0;
            var near = RoomBeforeWoods(i, passes, isLeft);
            var height = 4 + 3.6f * Any(i, 1);
            course.PutFree(Winter.Fir(i, height, paints.Wood, paints.Needles, paints.Cap), passes, isLeft, height * 0.26f, height, near, near + 21);
        }

        // A few low firs, preferably on the right.
        foreach (var (i, time) in course.Beats(course.Bar(17), course.Bar(17) + 3, every: 0.5).Index())
            course.PutFree(Winter.Fir(i + 300, 3 + 2 * Any(i, 3), paints.Wood, paints.Needles, paints.Cap), time + 1, false, 1.4f, 5, 3, 24);
        DriftTheSnow();
        GrowFarWoods();
    }

    // Returns how far firs stand from the path at least, in world units.
    private float RoomBeforeWoods(int number, double time, bool isLeft)
    {
        (double From, double To, float Room)[] stretches =
        [
            (-4, 5, 6),
            // The camera is low there, and firs beside the path would hide its corners.
            (Dawn, course.Bar(6.5), 7),
            // Calves run beside the path, then the ski lift.
            (course.Bar(17) - 2, slides, 14), (slides, Leaps, isLeft ? 20 : 8), (Leaps, stands, 8),
            (Laid.From, Laid.To, 12 + 16 * Any(number, 2)), (skates - 1, lands + 1, 15),
        ];
        return Array.Find(stretches, stretch => time > stretch.From && time <= stretch.To) is { Room: > 0 } found ? found.Room : 1.2f;
    }

    // Lays long snow drifts, as if blown by the wind. There are none at the gorge and on the frozen lake, nor on the slope, which has moguls instead.
    private void DriftTheSnow()
    {
        (double From, double To)[] bare = [(Gorge.From - 3, Gorge.To + 3), (slides - 2, stands + 2), (skates - 4, lands + 3)];
        foreach (var (i, time) in course.Beats(-3, course.Song.End + 8, every: 5).Index())
        {
            if (Array.Exists(bare, stretch => time > stretch.From && time < stretch.To)) continue;
            var spot = course.OnGround(time, i % 2 == 0, 2 + 14 * Any(i, 7)).Up(0.004f + 0.008f * (i % 2)).Turned(24 * Any(i, 8) - 12);
            Lay(Rocks.DrawnDune(30 + 24 * Any(i, 6), paints.Drift, paints.Lee), spot);
        }
    }

    // Woods farther away, which appear only at high quality or better.
    private void GrowFarWoods()
    {
        var far = new SceneObject("Far woods", course.Root);
        far.Add<StaticObjectsContainer>();
        far.Add<SceneObjectActivator>(static woods => woods.MinQualityLevel = (int)QualityType.HIGH);
        foreach (var (i, time) in course.Beats(-2, course.Song.End + 10, every: 1.5).Index())
        {
            var place = course.OnSlope(course.OnGround(time + 1, i % 2 == 0, 26 + 18 * Any(i, 5))).Place;
            if (IsLeap(time + 1) || IsArcade(time + 1) || course.IsInGorge(place.Z, 3)) continue;
            var fir = Winter.Fir(i + 500, 6 + 4 * Any(i, 4), paints.Wood, paints.Needles, paints.Cap);
            fir.SetParent(far);
            fir.Transform.LocalPosition = place;
        }
    }
}

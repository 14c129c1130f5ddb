using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What stands beside the path.
internal sealed partial class SamuraiCourse
{
    // Plants maples on the left of the path, because the camera looks from the right.
    private void PlantMaples()
    {
        foreach (var (bar, aside, size, drawn) in new[] { (7.2f, -18f, 1.15f, 5.9f), (8.3f, -16, 0.95f, 6.7f) })
        {
            var time = course.Bar(bar);
            var spot = course.On(time).Straight.Moved(aside, 4).Up(-Depth).Turned(-26);
            course.TryTake(spot.Place, 2, 0);
            var tree = GreatMaple.Build(course.Bar(drawn), beat, paints);
            tree.Transform.LocalScale = new(size);
            // The tree shrinks away before the camera looks from above, because the tree would then seem to lie on the paper.
            var whole = new SceneObject("Maple").Part("Withers", default).Swells(course.Phrase(3) + 0.3, 0.6f, 1, new(0.01f), Ease.InBack).Take(tree).Parent!;
            course.Put(whole.Within(time - 8, time + 5), spot);
        }
    }

    // Pines, bamboo and raked sand surround the maples.
    private void PlantTheGarden()
    {
        foreach (var (i, time) in course.Beats(Swings, course.Bar(7), every: 1.5).Index())
        {
            var (comes, size) = (time - 3.4, 8 + 4 * Any(i, 8));
            var thing = (i % 3) switch
            {
                0 => Ink.Pine(i, comes, size, paints.Strong, i % 2 == 0 ? paints.Flat : paints.Wash),
                1 => RakedSand(i, comes),
                _ => Ink.Bamboo(i, comes, size, paints.Dry, paints.Mist, stalks: 4),
            };
            course.PutFree(thing.Within(time - 8, time + 4), time, i % 2 == 0, i % 3 == 1 ? 7 : 4, i % 3 == 1 ? 3 : size, 7 + 14 * Any(i, 9), 36);
        }
    }

    private SceneObject RakedSand(int number, double time)
    {
        var piece = Ink.Stone(number, time, 4.4f, paints.Strong, paints.Wash);
        foreach (var (i, radius) in new[] { 3.6f, 5, 6.4f }.Index())
            piece.Part("Ring", new(0, 0.08f, 0), new(0, 130 * i, 0)).Take(Ink.Circle(time + 0.3 * (i + 1), radius, paints.Mist));
        return piece;
    }

    // Reeds stand around the duel, and bend at its first blow. Tufts of grass stand elsewhere on dry land.
    private void PlantReeds()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(4), course.Phrase(5)).Index())
            course.PutFree(Ink.Reeds(course.Phrase(4), 7, 2.2f, paints.Strong), time, i % 2 == 0, 2.4f, 2, 1, 9);
        foreach (var (from, to) in new[] { (course.Phrase(2), course.Phrase(3)), (course.Phrase(5), course.Bar(19)), (Arrives, course.Song.End + 4) })
            foreach (var (i, time) in course.Beats(from, to, every: 3).Index())
                course.PutFree(Ink.Grass(i, Math.Max(time - Lead + 0.4, 0), 1.5f, i % 2 == 0 ? paints.Strong : paints.Wash), time, i % 2 == 0, nearest: 1, farthest: 14);
    }

    // Wide windows show a black pine in the day to the left of the first cut, and white ones in the night to its right.
    private void PlantBesideTheCut()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(4) + beat, course.Phrase(5) - 1, every: 4).Index())
        {
            var isLeft = i % 2 == 0;
            var spot = course.On(time).Straight;
            spot = spot with { Place = spot.Place with { X = MiddleAt(time) + (isLeft ? -23 : 29) } };
            var pine = Ink.Pine(i, Math.Max(time - 3.4, course.Phrase(4)), 14, isLeft ? paints.Strong : paints.Steel, isLeft ? paints.Wash : paints.Steel);
            if (course.TryTake(spot.Place, 4, 0, time)) course.Put(pine.Within(time - 8, time + 4), spot.Up(-Depth));
        }
    }

    // Paper lanterns for the dead rise on both sides of the path, one with each note of the koto, and smaller ones farther away with each note of the bass.
    private void ReleaseLanterns()
    {
        foreach (var (i, note) in course.Song.Notes("koto", Climbs + 2, course.Song.End).Index()) Release(i, note, 2.6, 11, 1.6f + 0.9f * Any(i, 94));
        foreach (var (i, note) in course.Song.Notes("bass", Climbs + 2, course.Song.End - 3).Index())
            Release(i + 40, note, 5, 20, 1.3f);

        // Releases a lantern at `time`, which the line passes `ahead` seconds later.
        void Release(int number, double time, double ahead, float away, float size)
        {
            const float seconds = 7;
            var (passes, aside) = (time + ahead, (number % 2 == 0 ? 1 : -1) * (away + 20 * Any(number, 95)));
            var lantern = new SceneObject("Paper lantern");
            lantern.Part("Rises", default).Floats(time, seconds, 1, new(4 * Any(number, 93) - 2, 30, 0), Ease.InOutSine).Part("Unfolds", default).Grows(time, 0.5f)
                .Part("Sways", default).Sways(time, 2 * beat, 8, new(0, 0, 5)).Take(Lantern(size));
            course.Put(lantern, course.On(Math.Min(passes, course.Song.End)).Straight with { Place = new(MiddleAt(passes) + aside, -Depth, CourseWay.Ahead(passes)) });
        }
    }

    private SceneObject Lantern(float size)
    {
        var piece = new SceneObject("Lantern");
        piece.Transform.LocalScale = new(size, size, 1);
        piece.Solid("Sheet " + Cutout.Loop(new(-0.8f, 0.3f), new(0.8f, 0.3f), new(1, 1.5f), new(0.8f, 2.7f), new(-0.8f, 2.7f), new(-1, 1.5f)), default, Vector3.One, paints.Flat, new(-90, 0, 0));
        piece.Solid("Sheets -0.75,0.1 0.75,0.1 0.75,0.4 -0.75,0.4|-0.75,2.6 0.75,2.6 0.75,2.9 -0.75,2.9|"
            + string.Join('|', Cutout.Line(new(-0.35f, 2, 0.05f), new(0, 2.08f, 0.2f), new(0.4f, 2, 0.05f)), Cutout.Line(new(0.02f, 2.3f, 0.05f), new(0, 1.5f, 0.2f), new(-0.4f, 0.8f, 0.04f)),
                Cutout.Line(new(0.05f, 1.6f, 0.05f), new(0.3f, 1.1f, 0.2f), new(0.5f, 0.8f, 0.05f))), new(0, 0, -0.06f), Vector3.One, paints.Strong, new(-90, 0, 0));
        return piece;
    }

    private void PaintTheLand()
    {
        course.Put(Weather.Petals(course, course.Phrase(2), course.Phrase(3), paints.Flat, 9), course.On(course.Phrase(2)).Straight);
        course.Put(Weather.Petals(course, course.Phrase(6), course.Phrase(7), paints.Flat, 12), course.On(course.Phrase(6)).Straight);
        PaintWater(-3, course.Phrase(2) - 0.5);
        PaintWater(course.Phrase(3) + 0.5, course.Phrase(4) - 0.5);
        RakeTheSand(course.Phrase(4), course.Phrase(5));
        var crown = course.Phrase(5);
        course.Put(Ink.Circle(crown - 1.4, 7, paints.Wash), course.On(crown).Straight.Up(0.14f - Depth));
        // The artist's red seal marks the start and the end.
        var end = course.Song.End;
        course.Put(ArtistSeal.Build(0, 2.4f, paints.Flat, paints.Page), course.On(0).Straight.Moved(4.9f, 0.6f).Up(0.02f - Depth));
        course.Put(ArtistSeal.Build(end, 5, paints.Flat, paints.Page), course.On(end).Straight.Moved(9.6f, 4).Up(0.02f - Depth));
    }

    // A splash of ink marks each tap.
    private void Splash()
    {
        foreach (var (i, tap) in course.Song.Taps.Index())
            course.Put(Ink.Blot(i, tap, 1.6f + Any(i, 2), paints.Ink), course.Beyond(tap, 1).Turned(360 * Any(i, 3)).Up(0.03f - Depth));
    }
}

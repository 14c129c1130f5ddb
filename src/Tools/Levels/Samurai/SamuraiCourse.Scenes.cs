using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The paintings beside the path and far away.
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
        foreach (var (i, time) in course.Beats(1, course.Song.End + 4).Index())
        {
            if (IsFromAbove(time) || time > Opens - 3 && time < Arrives) continue;
            var phrase = course.PhraseAt(time);
            if (phrase == 4)
            {
                // The reeds bend at the first blow.
                course.PutFree(Ink.Reeds(course.Phrase(4), 7, 2.2f, paints.Strong), time, i % 2 == 0, 2.4f, 2, 1, 9);
                continue;
            }

            var comes = Math.Max(time - Lead + 0.4, 0);
            SceneObject? thing = phrase switch
            {
                3 => i % 4 == 0 ? Ink.Pine(i, comes, 6, paints.Strong, i % 8 == 0 ? paints.Flat : paints.Wash)
                    : i % 4 == 2 ? Ink.Stone(i, comes, 2.4f, paints.Strong, paints.Wash)
                    : null,
                7 => i % 4 == 0 ? Ink.Banner(i, comes, beat, 6, paints.Strong, i % 8 == 0 ? paints.Flat : paints.Dry, paints.Page)
                    : i % 4 == 1 ? Ink.Grass(i, comes, 1.4f, paints.Strong) : null,
                _ => i % 3 == 0 ? Ink.Grass(i, comes, 1.6f, paints.Wash) : null,
            };
            // In the second half of phrase 2 the camera looks from the right, so objects stand on the left if there is room.
            var isLeft = i % 4 < 2 || phrase == 2 && time > Swings - 2;
            if (thing != null) course.PutFree(thing.Within(time - 8, time + 4), time, isLeft, nearest: 1, farthest: 14);
        }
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

    // Pines, bamboo and raked sand, and later the banners and gates of an army.
    private void PaintTheGarden()
    {
        foreach (var (i, time) in course.Beats(-1, course.Song.End + 6, every: 1.5).Index())
        {
            var (comes, size, isWar) = (time - 3.4, 8 + 4 * Any(i, 8), time > course.Phrase(5));
            // Large objects would hide the duel.
            if (time > course.Phrase(4) && time < Arrives) continue;
            // The sea, the pond and the stairs stay free.
            if (time < Swings || time > course.Bar(7.5) && time < Rises) continue;
            var thing = (i % 6) switch
            {
                2 or 5 => isWar ? Ink.Torii(comes, size, size, paints.Strong) : RakedSand(i, comes),
                _ when isWar => Ink.Banner(i, comes, beat, size, paints.Strong, i % 2 == 0 ? paints.Flat : paints.Dry, paints.Page),
                0 or 3 => Ink.Pine(i, comes, size, paints.Strong, i % 4 == 0 ? paints.Flat : paints.Wash),
                _ => Ink.Bamboo(i, comes, size, paints.Dry, paints.Mist, stalks: 4),
            };
            course.PutFree(thing.Within(time - 8, time + 4), time, i % 2 == 0, i % 3 == 2 ? 7 : 4, 3, 7 + 14 * Any(i, 9), 36);
        }
    }

    // Returns whether `time` is in the part of phrase 3 in which the camera looks from above. Upright objects would look squashed there.
    private bool IsFromAbove(double time) => time > course.Phrase(3) && time < Rises;

    private SceneObject RakedSand(int number, double time)
    {
        var piece = Ink.Stone(number, time, 4.4f, paints.Strong, paints.Wash);
        foreach (var (i, radius) in new[] { 3.6f, 5, 6.4f }.Index())
            piece.Part("Ring", new(0, 0.08f, 0), new(0, 130 * i, 0)).Take(Ink.Circle(time + 0.3 * (i + 1), radius, paints.Mist));
        return piece;
    }

    // A splash of ink marks each tap.
    private void Splash()
    {
        foreach (var (i, tap) in course.Song.Taps.Index())
            course.Put(Ink.Blot(i, tap, 1.6f + Any(i, 2), paints.Ink), course.Beyond(tap, 1).Turned(360 * Any(i, 3)).Up(0.03f - Depth));
    }
}

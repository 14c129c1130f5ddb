using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The dunes, and the water that appears between them.
internal sealed partial class DesertCourse
{
    // The share of a bar at which a mirage appears: the fifth of seven beats.
    private const double Fifth = 4.0 / 7;

    // The bars in which mirages appear and vanish, and the one in which the water stays.
    private static readonly (double From, double To)[] mirages = [(4 + Fifth, 5), (8 + Fifth, 9), (12 + Fifth, 13), (16 + Fifth, 17), (20 + Fifth, 21), (24 + Fifth, 27 + Fifth)];
    private const double waterStays = 44 + Fifth;

    // Two rows of dunes are the horizon.
    private void RaiseTheDunes()
    {
        const float half = 190, apart = 5;
        foreach (var (row, (ahead, height, paint)) in new[] { (108f, 8f, paints.Ridge), (102, 3.5f, paints.Dune) }.Index())
        {
            Vector2[] crests = [.. Enumerable.Range(0, (int)(2 * half / apart) + 1).Select(i => new Vector2(i * apart - half, height + Crest(i, row) * height))];
            Follow("Dunes", new(0, 0, ahead), 60).Board(Ink.Shape([new(-half, -30), .. crests, new(half, -30)]), default, 1, 1, 0.01f, paint);
        }

        // Dunes have a long slope before the wind and a short one behind it.
        static float Crest(int place, int row)
        {
            var (length, part) = (row == 0 ? 13 : 9, place % (row == 0 ? 13 : 9));
            var share = part < 0.7f * length ? part / (0.7f * length) : (length - part) / (0.3f * length);
            return (0.4f + 0.8f * Any(place / length, row + 60)) * share * share * (3 - 2 * share);
        }
    }

    // Stone heads of the king stand in the sand. Their long shadows fall across the path.
    private void SetUpTheStatues()
    {
        var (stone, cast) = (new DesertKing(paints.Shadow, paints.Dune), new DesertKing(paints.Shadow, paints.Shadow, layer: 0));
        foreach (var (bar, right, size, tilt) in new[] { (6.2, 21f, 4.6f, -12f), (7.6, -20, 4, 14), (9.4, 22, 5.4f, 8), (10.9, -22, 5, -10), (12.4, 20, 4, 16) })
        {
            var statue = new SceneObject("Stone head");
            statue.Part("Leans", default, new(0, 0, tilt)).Take(stone.Peering(size, 0));
            var shade = Flat(statue, right > 0 ? 248 : 112, 0.04f);
            shade.Transform.LocalScale = new(1, 1.7f, 1);
            shade.Take(cast.Peering(size, 0));
            var spot = course.On(course.Bar(bar)).Straight.Up(-Depth);
            course.Put(statue, spot with { Place = spot.Place with { X = course.Way.MeanX(course.Bar(bar), 8, 0.2) + right } });
        }
    }

    // Whenever the tune rests on its last note, the desert is water for three beats.
    private void DreamOfWater()
    {
        foreach (var (from, to) in mirages)
        {
            course.Wear(paints.Oasis, course.Bar(from), 0.05f);
            course.Wear(paints.Phrases[course.PhraseAt(course.Bar(to)) - 1], course.Bar(to), 0.05f);
            PlantPalms(from, to);
        }

        course.Wear(paints.Oasis, course.Bar(waterStays), 0.05f);
        PlantPalms(waterStays, 49);
    }

    // Palms stand in the water with their reflections.
    private void PlantPalms(double from, double to)
    {
        foreach (var (right, ahead, height, lean) in new[] { (-15f, 34f, 30f, 1f), (-20, 46, 24, -1), (22, 62, 34, -1), (30, 78, 26, 1), (-34, 84, 26, 1) })
        {
            var place = Follow("Palm", new(right, 0, ahead), 60, from, to);
            place.Take(DesertPalm.Build(height, lean, paints.Shadow));
            place.Part("Reflection", new(0, 0.03f, 0), new(-90, 0, 0)).Take(DesertPalm.Build(0.8f * height, lean, paints.Dune));
        }
    }
}

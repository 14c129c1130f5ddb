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

    // The bars in which mirages appear and vanish, and the bar from which the water stays.
    private static readonly (double From, double To)[] mirages =
        [(4 + Fifth, 5), (8 + Fifth, 9), (12 + Fifth, 13), (16 + Fifth, 17), (20 + Fifth, 21), (24 + Fifth, 27 + Fifth)];
    private const double WaterStays = 44 + Fifth;

    // Two rows of dunes are the horizon.
    private void RaiseTheDunes()
    {
        foreach (var (row, ahead) in new[] { 96, 90 }.Index()) AddDunes(Follow("Dunes", default, Firmly, 1, 49), row, ahead);
    }

    // Adds a row of dunes. The dunes stand ahead and on both sides, because the camera turns along long legs of the path.
    private void AddDunes(SceneObject part, int row, float ahead)
    {
        const float turn = 40;
        var (height, length, count, paint) = row == 0 ? (8f, 13, 1, paints.Ridge) : (3.5f, 9, 2, paints.Dune);
        var (half, corners) = (ahead * MathF.Tan(turn / 2 * Maths.Radians), length * count);
        for (var side = -2; side <= 2; side++)
        {
            var first = (side + 2) * corners;
            Vector2[] crests = [.. Enumerable.Range(0, corners + 1).Select(i => new Vector2((2f * i / corners - 1) * half, height * (1 + Crest(first + i))))];
            part.Part("Side", default, new(0, turn * side, 0))
                .Board(Ink.Shape([new(-half, -30), .. crests, new(half, -30)]), new(0, 0, ahead), 1, 1, 0.01f, paint);
        }

        // Returns the relative height of a corner. Dunes have a long slope towards the wind, and a short slope on the other side.
        float Crest(int place)
        {
            var part = (float)(place % length) / length;
            var share = part < 0.7f ? part / 0.7f : (1 - part) / 0.3f;
            return (0.4f + 0.8f * Any(place / length, row + 60)) * share * share * (3 - 2 * share);
        }
    }

    // A mirage moves the line far to the side.
    private void Leap()
    {
        course.AddIllusion(leap);
        // The ground is wide enough for one side of the jump only.
        const float length = 800;
        var spot = course.On(leap + 0.01).Straight.Moved(0, length / 2 - 60);
        course.Solid("Plane", spot.Up(-Depth - 0.04f), new(400, 0.001f, length), paints.Ground);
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

        course.Wear(paints.Oasis, course.Bar(WaterStays), 0.05f);
        PlantTheShore();
    }

    // Palms stand in the water with their reflections. Where the camera looks from above, only their shadows are there.
    private void PlantPalms(double from, double to)
    {
        if (from is > 16 and < 21)
        {
            foreach (var (right, ahead, lean) in new[] { (-7f, 2f, -1f), (9, -12, 1), (10, 22, 1), (-12, -24, -1) })
                Flat(Follow("Shadow of a palm", new(right, 0, ahead), Firmly, from, to), 20 * lean, 0.1f).Take(DesertPalm.Build(30, lean, paints.Shadow));
            return;
        }

        // The first palms leave room for the king.
        var palms = from < 13
            ? new[] { (-22f, 76f, 32f, -1f), (23, 78, 34, 1), (-35, 84, 26, 1), (36, 84, 28, -1) }
            : [(-27, 60, 34, 1), (-40, 76, 26, -1), (26, 70, 36, -1), (40, 80, 26, 1), (-58, 84, 30, 1), (60, 84, 30, -1)];
        foreach (var (right, ahead, height, lean) in palms)
            AddPalm(Follow("Palm", new(right, 0, ahead), Firmly, from, to), height, lean);
    }

    // Adds a palm and its reflection in the water.
    private void AddPalm(SceneObject place, float height, float lean)
    {
        place.Take(DesertPalm.Build(height, lean, paints.Shadow));
        place.Part("Reflection", new(0, 0.12f, 0), new(-90, 0, 0)).Take(DesertPalm.Build(0.8f * height, lean, paints.Dune));
    }

    // The palms beside the path, once the water stays.
    private void PlantTheShore()
    {
        foreach (var (i, time) in course.Beats(course.Bar(WaterStays) + 2, course.Song.End - 5, every: 5).Index())
        {
            var (side, palm) = (i % 2 == 0 ? -1 : 1, new SceneObject("Palm"));
            palm.Add<Landmark>();
            AddPalm(palm.Part("Comes", default).Comes(course.Bar(WaterStays), default, 0.01f), 18 + 12 * Any(i, 71), -side);
            var spot = course.On(time).Straight.Up(-Depth);
            course.Put(palm, spot with { Place = spot.Place with { X = course.Way.MeanX(time, 8, 0.2) + side * (25 + 10 * Any(i, 72)) } });
        }
    }
}

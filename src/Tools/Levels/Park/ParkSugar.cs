using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Giant pictures of coloured sugar on the ground.</summary>
internal sealed class ParkSugar(CourseBuilder course, ParkPaints paints)
{
    // Height of the lowest layer above the ground, and the distance between two layers.
    private const float Lowest = 0.026f, Layer = 0.0082f;

    private static readonly string Laugh = Ink.Shape([.. Ink.Mirror(new(-8.2f, -2.6f, 0), new(-7.4f, -5.8f, 0), new(-4.4f, -9.2f, 0), new(0, -10.6f, 0)),
        new(4.4f, -4, 0), new(0, -4.5f, 0), new(-4.4f, -4, 0)]);

    private static readonly string Teeth = "-5.4,-3.9 -4.4,-4 0,-4.5 4.4,-4 5.4,-3.9 4.6,-5.2 0,-6 -4.6,-5.2";

    /// <summary>The outline of a peppermint's curved arms, with coordinates from -1 to 1.</summary>
    public static readonly string Swirl = Ink.Shape(Enumerable.Range(0, 7).SelectMany(static arm =>
    {
        const int steps = 6;
        return Enumerable.Range(0, 2 * steps + 2).Select(corner =>
        {
            var isBack = corner > steps;
            var share = (isBack ? 2 * steps + 1 - corner : corner) / (float)steps;
            var (sin, cos) = MathF.SinCos((arm + 1.6f * share + (isBack ? 0.5f : 0)) * MathF.Tau / 7);
            return new Vector2(sin, cos) * (0.12f + 0.88f * share);
        });
    }));

    private readonly List<(Vector3 Place, float Radius)> pictures = [];

    /// <summary>Whether a circle on the ground comes within two units of a picture.</summary>
    public bool Covers(Vector3 place, float radius) => pictures.Any(picture => Vector3.Distance(picture.Place, place) < picture.Radius + radius);

    /// <summary>Lays a picture of a clown on the ground. The clown's eyes move to the side to which the line turns.</summary>
    public SceneObject LayClown(double time)
    {
        var clown = Begin("Clown", time, 19);
        foreach (var side in new[] { -1, 1 })
            foreach (var (x, y, width) in new[] { (10.6f, -1.4f, 8f), (12, 4.6f, 9), (9.4f, 10.6f, 8.6f) }) Add(clown, 0, new(side * x, y), new(width), paints.Curl);
        Add(clown, 1, new(0, 0.6f), new(23, 27), paints.Icing[2]);
        clown.Sheet(Laugh, new(0, Height(2), 0), 1, 0.001f, paints.Night);
        clown.Sheet(Teeth, new(0, Height(3), 0), 1, 0.001f, paints.Canvas);
        foreach (var side in new[] { -1, 1 })
        {
            Add(clown, 3, new(side * 8.4f, -0.4f), new(4.6f, 4), paints.Icing[0]);
            Add(clown, 2, new(side * 6.3f, 5.4f), new(6.4f, 7.8f), paints.Mint);
            Add(clown, 3, new(side * 6.3f, 5.1f), new(5, 6.2f), paints.Canvas);
            var look = clown.Part("Look", new(side * 6.3f, 0, 4.6f));
            foreach (var way in new[] { -1, 1 })
                look = look.Part("Look", default).Answers(course.Song.Taps.Where(tap => Math.Abs(tap - time) < 6 && course.Way.Heading(course.Way.LegAt(tap)).X * way > 0)
                    .Select(static tap => new PlayedNote(tap, 60, 1)), look => (look.move, look.release) = (new(1.1f * way, 0, 0), 1.2f));
            Add(look, 4, default, new(2.6f, 3.4f), paints.Night);
        }

        return clown;
    }

    /// <summary>Lays a peppermint without motion.</summary>
    public SceneObject LayMint(double time)
    {
        const float radius = 10;
        var mint = Begin("Mint", time, 14);
        Add(mint, 1, default, new(2 * radius), paints.Icing[0]);
        mint.Sheet(Swirl, new(0, Height(2), 0), 0.94f * radius, 0.001f, paints.Icing[2]);
        return mint;
    }

    /// <summary>Lays the face of a clock on the ground. Its hands move with each beat from `starts` on.</summary>
    public SceneObject LayClock(double time, double starts)
    {
        const int hours = 12, beats = 16;
        const float radius = 10.6f;
        var clock = Begin("Clock", time, 14, aside: -5);
        Add(clock, 1, default, new(2 * radius), paints.Icing[2]);
        for (var i = 0; i < hours; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / hours);
            Add(clock, 2, new Vector2(sin, cos) * 0.84f * radius, new(i % 3 == 0 ? 2 : 1.1f), i % 3 == 0 ? paints.Cherry : paints.Mint);
        }

        AddHand(2, -0.55f * radius, 2, new(0, 30f / hours, 0));
        AddHand(3, -0.76f * radius, 1.3f, new(0, 30, 0));
        clock.Solid("Sphere 12", new(0, 0.1f, 0), new(2.4f, 0.8f, 2.4f), paints.Brass);
        return clock;

        void AddHand(int layer, float length, float width, Vector3 step) => clock.Part("Hand", default).Ticks(starts, course.Beat, beats, step)
            .Solid("Cube", new(0, Height(layer), length / 2), new(width, 0.001f, MathF.Abs(length)), paints.Night);
    }

    /// <summary>
    /// Creates the empty object of a picture on the ground, centred on the path around `time` or `aside` units to the right of it, and reserves its area.
    /// </summary>
    public SceneObject Begin(string name, double time, float radius, float aside = 0)
    {
        var picture = new SceneObject(name);
        var spot = course.On(time).Straight.Up(-course.Depth);
        spot = spot with { Place = spot.Place with { X = course.Way.MeanX(course.Beats(time - 2.4, time + 2.4)) + aside } };
        pictures.Add((spot.Place, radius + 2));
        course.KeepFree(spot.Place, radius, time);
        // Also reserve the picture with small circles along its edge, because the search for free positions ignores distant circles.
        const int parts = 12;
        var small = radius / 3;
        for (var i = 0; i < parts; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / parts);
            course.KeepFree(spot.Moved(sin * (radius - small), cos * (radius - small)).Place, small, time);
        }

        course.Put(picture, spot);
        return picture;
    }

    /// <summary>Returns the height of a layer above the ground. The shadow of the path lies above layer 4.</summary>
    public static float Height(int layer) => Lowest + Layer * layer;

    /// <summary>Adds a flat oval to a picture on the ground.</summary>
    public static void Add(SceneObject part, int layer, Vector2 place, Vector2 size, Material paint) =>
        part.Solid("Cylinder 40", new(place.X, Height(layer), place.Y), new(size.X, 0.001f, size.Y), paint);
}

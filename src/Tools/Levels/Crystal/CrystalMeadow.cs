using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The meadow outside the cave. The great cat lies at its end, and the path leads between the cat's paws.</summary>
internal static class CrystalMeadow
{
    // The size of the great cat, as `CrystalListener` uses it.
    private const float CatSize = 15;

    // How much nearer than the cat in the cave this cat appears, in world units.
    private const float Leap = 17;

    // The distance of the camera behind the line when the line leaves the cave, and that of the great cat behind the end of the path, in world units.
    private const float Behind = 36.8f, Beyond = 17.6f;

    public static void Grow(CourseBuilder course, CrystalPaints paints)
    {
        var outside = course.Phrase(10);
        var cat = course.On(course.Song.End).Straight.Moved(0, Beyond).Up(-course.Depth);
        // When the line leaves the cave, this cat appears where the cat in the mouth of the cave disappears, and moves ahead of the line to its place.
        // Farther away, the hills would cover the cat.
        var line = course.On(outside).Place;
        AddCat(course, paints, cat, new(line.X - cat.Place.X, 0, line.Z + CrystalHall.DawnDistance - Behind - Leap - cat.Place.Z));
        AddLight(course, paints, cat);
        // Nothing grows on the cat or in front of its paws.
        course.KeepFree(cat.Place, 1.6f * CatSize, course.Song.End);
        course.KeepFree(cat.Place + new Vector3(2.2f * CatSize, 0, 0), 1.6f * CatSize, course.Song.End);
        Plant(course, paints);
    }

    private static void AddCat(CourseBuilder course, CrystalPaints paints, Spot spot, Vector3 from)
    {
        // The cat is a quarter larger than the cat in the cave at first. It grows when it is near.
        const float small = 1.25f * CrystalHall.DawnUnit / CatSize;
        // The cat is a little slower than the line, because its tail would otherwise be too far away to be drawn.
        var seconds = -1.2f * from.Z / CourseWay.Ahead(1);
        var (outside, listener) = (course.Phrase(10), new CrystalListener(course, paints, CatSize));
        var piece = new SceneObject("Great cat");
        piece.Add<Landmark>();
        var cat = piece.Part("Comes", default).Comes(outside, from, seconds, Ease.Linear).Part("Near", default).Grows(outside + 0.5 * seconds, seconds, Ease.InOutSine);
        cat.Get<LocalScaleAnimator>()!.StartScale = new(small);
        cat.Part("Body", new(0, CrystalListener.BackHeight * CatSize, 1.4f)).Take(listener.Body());
        cat.Part("Listener", new(0, CrystalListener.HeadHeight * CatSize, 0)).Take(listener.Head(hasSlept: false));
        cat.Part("Paws", new(0, CrystalListener.PawHeight * CatSize, -4)).Take(listener.Paws());
        foreach (var (x, width) in new[] { (0, 44), (24, 52) })
        {
            var shadow = cat.Part("Shadow", new(x, 0.12f, -2));
            shadow.Transform.LocalScale = new(1, 1, 0.3f);
            shadow.Glow(default, width, paints.Shadow, tilt: 90);
        }

        course.Put(piece, spot);
    }

    // Adds rays of sunlight on the grass, which spread from the cat.
    private static void AddLight(CourseBuilder course, CrystalPaints paints, Spot spot)
    {
        const float angle = 24, length = 120;
        var piece = new SceneObject("Sunlight on the grass");
        var rays = piece.Part("Rays", new(0, 0.05f, 0), new(0, 180, 0)).Flows(course.Phrase(10) + 0.08, 0.3f, ease: Ease.OutCubic);
        for (var i = -3; i <= 3; i++)
        {
            var (from, to) = (MathF.Tan((angle * i - angle / 4) * Maths.Radians), MathF.Tan((angle * i + angle / 4) * Maths.Radians));
            rays.Solid(FormattableString.Invariant($"Sheet 0,0 {length * from:0.##},{length} {length * to:0.##},{length}"), default, Vector3.One, paints.Glade);
        }

        course.Put(piece, spot);
    }

    // Adds plants, which grow one after another when the line leaves the cave.
    private static void Plant(CourseBuilder course, CrystalPaints paints)
    {
        var outside = course.Phrase(10);
        foreach (var (i, time) in course.Beats(outside - 2.5, course.Song.End + 1, 0.7).Index())
        {
            var grows = outside + 0.06 * i;
            if (i % 2 == 0)
            {
                var size = 5 + 3 * Any(i, 41);
                Add(Tree(size, paints.Blooms[i / 2 % 2], paints), grows, time, i % 4 < 2, 0.4f * size, size, 5, 30);
            }
            else Add(Bush(2 + 2 * Any(i, 42), paints), grows, time, i % 4 < 2, 2.4f, 2, 1, 24);

            Add(Garden.Flower(0, 1.2f, i % 2 == 0 ? paints.Pale : paints.Accent, paints.Path), grows, time, i % 2 == 0, 0.8f, 1.2f, 0.4f, 9);
        }

        // A wood on both sides of the meadow.
        foreach (var (i, time) in course.Beats(outside - 1, course.Song.End + 3, 0.6).Index())
            Add(Tree(7 + 3 * Any(i, 43), paints.Blooms[i / 2 % 2], paints), outside + 0.1 * i, time, i % 2 == 0, 3.6f, 9, 28 + 16 * Any(i, 44), 60);

        course.Put(Garden.Birds(outside + 0.8, 7, paints.Pale), course.On(outside + 0.8).Straight.Moved(-16, 0).Up(13));

        void Add(SceneObject thing, double grows, double time, bool isLeft, float radius, float height, float nearest, float farthest)
        {
            var plant = new SceneObject("Plant");
            plant.Part("Grow", default).Grows(grows, 0.6f).Take(thing);
            course.PutFree(plant, time, isLeft, radius, height, nearest, farthest);
        }
    }

    // Builds a tree with a round crown.
    private static SceneObject Tree(float height, Material bloom, CrystalPaints paints)
    {
        var piece = new SceneObject("Tree");
        piece.Glow(new(0, 0.06f, 0), height, paints.Shadow, tilt: 90);
        piece.Solid("Cylinder 10", new(0, 0.2f * height, 0), new(0.1f * height, 0.4f * height, 0.1f * height), paints.Bark);
        foreach (var (x, y, z, width) in new[] { (0, 0.66f, 0, 0.62f), (-0.26f, 0.5f, -0.08f, 0.4f), (0.27f, 0.54f, -0.04f, 0.36f) })
            piece.Solid("Sphere 16", new Vector3(x, y, z) * height, new Vector3(width, 0.9f * width, width) * height, bloom);
        return piece;
    }

    // Builds a group of low, round bushes.
    private static SceneObject Bush(float size, CrystalPaints paints)
    {
        var piece = new SceneObject("Bush");
        piece.Glow(new(0, 0.06f, 0), 2.6f * size, paints.Shadow, tilt: 90);
        foreach (var (x, z, share) in new[] { (0, 0, 1), (0.7f, -0.24f, 0.6f), (-0.6f, -0.3f, 0.46f) })
            piece.Solid("Sphere 16", new Vector3(x, 0.2f * share, z) * size, new Vector3(1.2f, 0.9f, 1.1f) * share * size, paints.Leaf);
        return piece;
    }
}

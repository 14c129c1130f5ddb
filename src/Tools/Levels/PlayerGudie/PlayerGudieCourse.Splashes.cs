using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Islands that appear on the paper. On some of them, a large drawing becomes real.
internal sealed partial class PlayerGudieCourse
{
    // All meadows lie above all beaches, so that islands that touch look like one.
    private const float BeachHeight = 0.027f;
    private const float MeadowHeight = 0.036f;
    private const float Beach = 1.3f;

    // Islands in the sea lie higher than others, above the shallow water.
    private const float IsletHeight = 0.03f;

    // Figures higher than this many world units stand farther from the path, and sink when the line has passed.
    private const float Tall = 8.5f;

    // Height in world units from which drops of ink fall.
    private const float Fall = 5;

    // The strokes of a crayon on an island of size 1.
    private static readonly string Scribble = Ink.Stroke([.. Enumerable.Range(0, 5).SelectMany(static row =>
    {
        var (side, y) = (row % 2 == 0 ? 1 : -1, 0.13f * (row - 2));
        var half = MathF.Sqrt(0.09f - y * y) - 0.03f;
        return new Vector3[] { new(-side * half, y - 0.02f, 0.04f), new(0, y, 0.05f), new(side * half, y + 0.02f, 0.04f) };
    })]);

    // Circles on the paper that are covered by islands, drawings or writing.
    private readonly List<(Vector2 Middle, float Radius)> islands = [];

    private int splashes;

    private void SplashWithTaps()
    {
        // A large figure is drawn only if the next tap is more than this many seconds away.
        const double longLeg = 1.9;
        Queue<(Func<double, SceneObject> Make, float Width, float Height, Material Crayon)?> large = new(
        [
            null, null, (_ => DrawnAnimals.Elephant(paints, beat, 1.2f), 6.4f, 8, paints.Roof),
            (t => House(t, 5.8f), 6, 8, paints.Roof), (_ => DrawnAnimals.Rabbit(paints, beat, 1.6f), 5, 9, paints.Accent),
            (t => flora.Tree(t, 6.4f, paints.Leaf), 5, 6.6f, paints.Leaf), (Sunflower, 5, 6, paints.Sun),
            (_ => DrawnAnimals.Giraffe(paints, beat, 1.55f), 5, 18, paints.Sun),
        ]);
        // The start of the run, at time 0, counts as a tap.
        double[] taps = [0, .. course.Song.Taps];
        for (var i = 0; i < taps.Length - 1 && taps[i] < Scene(5); i++)
        {
            var (tap, next) = (Math.Max(taps[i], 0.05), taps[i + 1]);
            if (IsSea(tap))
            {
                var island = course.OnGround(next, course.Way.At(next).X > course.Way.At(tap).X, 4) with { Time = tap };
                Spread(8, island.Up(IsletHeight));
                KeepFree(island.Place, 5, 1);
                continue;
            }

            if (IsSea(next)) continue;
            // The island lies on the inner side of the next turn.
            var isLeft = course.Way.At(next).X > course.Way.At(taps[i]).X;
            var (isLong, spot) = (next - taps[i] > longLeg, course.OnGround(next, isLeft, 5));
            if (isLong && large.TryDequeue(out var figure) && figure is var (make, width, height, crayon))
            {
                // Places the figure ahead of the line, so that it stays in view until the next tap.
                var (here, turn) = (course.Way.At(taps[i]), course.Way.At(next));
                // A tall figure stands farther from the next turn, which its neck would hide.
                Spot[] free = [.. (height > Tall ? [-0.32f] : new[] { 0.42f, 0.28f, 0.14f, -0.1f }).Select(share => spot with { Place = new(float.Lerp(here.X, turn.X, share), PaperAt(turn.Z - 3), turn.Z - 3) })];
                spot = free.FirstOrDefault(place => course.TryTake(place.Place, 3.1f, 0), free[0]);
                // Keeps the ground in front of the figure free, because other objects could hide the figure.
                KeepFree(spot.Place - new Vector3(0, 0, 5), 9, 1.6f);
                var real = Math.Max(tap, 2 * beat);
                // The first figure has no crayon, because the pencil that draws the path is already in view.
                var drawing = Sketch(make(real), real - 2 * beat, real, width, height, i == 0 ? null : crayon);
                course.Put(height > Tall ? Sink(drawing, real + 3) : drawing, spot with { Time = tap });
            }

            Spread(isLong ? 17 : 11, spot with { Time = tap });
            // Wide windows show more of the paper, so a second island lies farther out.
            if (isLong) Spread(23, course.OnGround(next, !isLeft, 27) with { Time = tap + beat / 2 });
        }

        void Spread(float size, Spot spot) => LayIsland(spot, spot.Time, size);

        // The flower has a thick stem in a darker green, which stands out from the meadow.
        SceneObject Sunflower(double time)
        {
            var flower = flora.Flower(time, 3.4f, 4.6f, paints.Sun, 9);
            flower.Solid("Prism 6", new(0, 2.3f, 0), new(0.55f, 4.6f, 0.55f), paints.Highland);
            foreach (var side in new[] { -1, 1 })
                flower.Solid("Leaf", new(side * 1.1f, 1.4f, -0.1f), new(1.3f, 0.3f, 2.6f), paints.Highland, new(-35, side * 90, 0));
            return flower;
        }

        SceneObject House(double time, float size) => Town.House(time, size * 0.94f, size, paints.Wall, paints.Roof, paints.Sun);
    }

    // Lays an island on the paper, which ends at the edge of its sheet.
    private void LayIsland(Spot spot, double time, float size)
    {
        const float smallest = 3;
        size = 2 * FitSheet(spot.Place, size / 2);
        if (size < smallest) return;
        islands.Add((Flat(spot.Place), 0.5f * size));
        course.Put(Splash(time, size), spot with { Time = time });
    }

    // Reserves the free ground around a point in small pieces, because the path may run through it.
    private void KeepFree(Vector3 middle, float reach, float piece)
    {
        for (var x = -reach; x <= reach; x += 2 * piece)
            for (var z = -reach; z <= reach; z += 2 * piece)
                if (x * x + z * z <= reach * reach) course.TryTake(middle + new Vector3(x, 0, z), piece, 0);
    }

    // Spreads an island below an object on the paper. `times` enlarges the island in proportion to the object, `margin` by a fixed length.
    private void AddIsland(SceneObject thing, double time, float times, float margin)
    {
        var bounds = thing.FindAll<MeshRenderer>().Select(static part => part.Bounds).Aggregate(static (all, part) => all.Including(part));
        var size = 2 * FitSheet(thing.Transform.Position, (times * Math.Min(bounds.Size.X, bounds.Size.Z) + margin) / 2);
        islands.Add((Flat(thing.Transform.Position), 0.5f * size));
        thing.Take(Splash(time, size, Math.Min(0.09f * size, Beach)));
    }

    private SceneObject Splash(double time, float size, float beach = Beach)
    {
        var number = splashes++;
        var piece = new SceneObject("Splash");
        var island = piece.Part("Island", default, new(0, 360 * Any(number, 11), 0)).Grows(time, 0.7f, Ease.OutBack);
        var outline = "Sheet " + SplashOutline(number % 3, size > 6 ? 36 : 18);
        island.Solid(outline, new(0, BeachHeight, 0), new(size + beach, 0.001f, size + beach), paints.Sand);
        island.Solid(outline, new(0, MeadowHeight, 0), new(size, 0.001f, size), paints.Meadow);
        if (size > 6) island.Solid("Sheet " + Scribble, new(0, MeadowHeight + 0.009f, 0), new(size, 0.001f, size), paints.Stroke);
        return piece;
    }

    // Makes a tall figure sink into the paper with its shadow when the line has passed, because its head would come close to the camera.
    private static SceneObject Sink(SceneObject figure, double time)
    {
        var piece = new SceneObject("Sinking figure");
        piece.Part("Sinks", default).Leaves(time, new(0, -30, 0), 0.7f).Take(figure);
        return piece;
    }

    private static string SplashOutline(int kind, int corners)
    {
        return string.Join(' ', Enumerable.Range(0, corners).Select(i =>
        {
            var around = i * MathF.Tau / corners;
            var away = 0.42f + 0.05f * MathF.Sin((2 + kind) * around) + 0.025f * MathF.Sin((5 + kind) * around + 1);
            return FormattableString.Invariant($"{away * MathF.Cos(around):0.###},{away * MathF.Sin(around):0.###}");
        }));
    }

    // Makes ink rain onto the paper.
    private void Colour()
    {
        var seconds = MathF.Sqrt(2 * Fall / -Physics.Gravity.Y);
        foreach (var (i, time) in course.Beats(Scene(5), course.Song.End + 3, every: 1.5).Index())
        {
            var spot = course.OnGround(time + Lead, i % 2 == 0, 4 + 16 * Any(i, 6));
            var piece = Splash(time, 2 * FitSheet(spot.Place, 5.5f + 4.5f * Any(i, 5)));
            var drop = piece.Solid("Sphere 10", new(0, Fall, 0), new(2.2f, 2.6f, 2.2f), paints.Meadow).Grows(time - seconds - 0.15, 0.15f);
            drop.Solid("Cone 10", new(0, 0.55f, 0), new(0.84f, 0.75f, 0.84f), paints.Meadow);
            drop.Add<Body>(body => body.UsesGravity = false);
            drop.Add<Obstacle>();
            var fall = piece.Add<PhysicActivator>(fall => fall.SetUseGravity = true);
            piece.Add<TimeAnimator>(start => start.TriggerTime = (float)time - seconds).OnTriggered.Wire(fall, nameof(fall.ActivatePhysics));
            islands.Add((Flat(spot.Place), 10));
            course.Put(piece, spot);
        }
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Islands that appear on the paper.
internal sealed partial class PlayerGudieCourse
{
    // All meadows lie above all beaches, so that islands that touch look like one.
    private const float BeachHeight = 0.0285f;
    private const float MeadowHeight = 0.0375f;
    private const float Beach = 1.3f;

    // Islands in the sea lie higher than others, above the shallow water.
    private const float IsletHeight = 0.03f;

    // Height in world units from which drops of ink fall.
    private const float Fall = 5;

    // The strokes of a crayon on an island of size 1.
    private static readonly string Scribble = Ink.Stroke([.. Enumerable.Range(0, 5).SelectMany(static row =>
    {
        var (side, y) = (row % 2 == 0 ? 1 : -1, 0.13f * (row - 2));
        var half = MathF.Sqrt(0.09f - y * y) - 0.03f;
        return new Vector3[] { new(-side * half, y - 0.02f, 0.04f), new(0, y, 0.05f), new(side * half, y + 0.02f, 0.04f) };
    })]);

    private int splashes;

    // A large island appears at each tap that the next one follows late. In the sea, a small one appears at each tap.
    private void SplashWithTaps()
    {
        const double longLeg = 1.3;
        // The start of the run, at time 0, counts as a tap.
        double[] taps = [0, .. course.Song.Taps];
        for (var i = 0; i < taps.Length - 1 && taps[i] < Scene(5); i++)
        {
            var (tap, next) = (Math.Max(taps[i], 0.05), taps[i + 1]);
            // The island lies on the inner side of the next turn.
            var isLeft = course.Way.At(next).X > course.Way.At(taps[i]).X;
            if (IsSea(tap))
            {
                var island = course.OnGround(next, isLeft, 4) with { Time = tap };
                course.Put(Splash(tap, 8), island.Up(IsletHeight));
                KeepFree(island.Place, 5, 1);
            }
            else if (!IsSea(next + 2.5) && next - tap > longLeg)
            {
                course.Put(Splash(tap, 28), course.OnGround(next, isLeft, 9) with { Time = tap });
                // Wide windows show more of the paper, so a second island lies farther out.
                course.Put(Splash(tap + beat / 2, 34), course.OnGround(next, !isLeft, 32) with { Time = tap + beat / 2 });
            }
        }
    }

    // Reserves the free ground around a point in small pieces, because the path may run through it.
    private void KeepFree(Vector3 middle, float reach, float piece)
    {
        for (var x = -reach; x <= reach; x += 2 * piece)
            for (var z = -reach; z <= reach; z += 2 * piece)
                if (x * x + z * z <= reach * reach) course.TryTake(middle + new Vector3(x, 0, z), piece, 0);
    }

    // Spreads an island below an object on the paper.
    private void AddIsland(SceneObject thing, double time)
    {
        var bounds = thing.FindAll<MeshRenderer>().Select(static part => part.Bounds).Aggregate(static (all, part) => all.Including(part));
        var size = 1.5f * Math.Min(bounds.Size.X, bounds.Size.Z) + 2.4f;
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

    // Makes a figure and its shadow sink into the paper at `time`, before the figure comes close to the camera.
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
        foreach (var (i, time) in course.Beats(Scene(5), course.Song.End + 3, 2).Index())
        {
            var piece = Splash(time, 19 + 12 * Any(i, 5));
            var drop = piece.Solid("Sphere 10", new(0, Fall, 0), new(2.2f, 2.6f, 2.2f), paints.Meadow).Grows(time - seconds - 0.15, 0.15f);
            drop.Solid("Cone 10", new(0, 0.55f, 0), new(0.84f, 0.75f, 0.84f), paints.Meadow);
            drop.Add<Body>(body => body.UsesGravity = false);
            drop.Add<Obstacle>();
            var fall = piece.Add<PhysicActivator>(fall => fall.SetUseGravity = true);
            piece.Add<TimeAnimator>(start => start.TriggerTime = (float)time - seconds).OnTriggered.Wire(fall, nameof(fall.ActivatePhysics));
            var spot = course.OnGround(time + Lead, i % 2 == 0, 7 + 16 * Any(i, 6));
            course.Put(piece, spot);
        }
    }
}

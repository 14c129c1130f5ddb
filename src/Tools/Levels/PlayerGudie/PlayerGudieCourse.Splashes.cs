using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Whoever taps in time paints: colour splashes onto the sheet, and a large drawing steps out of it.
internal sealed partial class PlayerGudieCourse
{
    // Above the lines of the sheet, and below what is written on it.
    private const float LowestInk = 0.04f;
    private const float InkLayer = 0.003f;

    // How deep drops of ink fall.
    private const float Fall = 12;

    private int splashes;

    private void SplashWithTaps()
    {
        // On the way out of a tap that leaves enough room, one after another.
        const double longLeg = 1.9;
        Queue<Func<double, SceneObject>?> large = new(
        [
            House, null, _ => DrawnAnimals.Cat(paints, beat, 1.5f), t => flora.Tree(t, 8.5f, paints.Leaf), _ => DrawnAnimals.Elephant(paints, beat, 1.15f),
            t => flora.Flower(t, 5, 6, paints.Sun, 9), House, null, _ => Farm.Windmill(9.5f, paints.Wall, paints.Roof, paints.Sun, 9 * beat),
        ]);
        // The first tap starts the music.
        double[] taps = [0, .. course.Song.Taps];
        for (var i = 0; i < taps.Length - 1 && taps[i] < course.Phrase(5); i++)
        {
            var (tap, next) = (Math.Max(taps[i], 0.05), taps[i + 1]);
            if (IsSea(tap))
            {
                course.Put(Splash(tap, 11, paints.Lagoon), course.OnGround(next, course.Way.At(next).X > course.Way.At(tap).X, 4) with { Time = tap });
                continue;
            }

            if (IsSea(next)) continue;
            // In the bend that the next leg of the path runs around.
            var isLeft = course.Way.At(next).X > course.Way.At(taps[i]).X;
            var (isLong, spot) = (next - taps[i] > longLeg, course.OnGround(next, isLeft, 5));
            if (isLong && large.TryDequeue(out var make) && make is not null)
            {
                const float room = 3.4f;
                spot = course.FindRoom(next, isLeft, room, 6, nearest: 1, farthest: 12)!.Value;
                course.Put(make(tap).Drafted(tap, paints.Chalk, paints.Deep), spot with { Time = tap });
            }

            Material[] inks = [paints.Grass, paints.Violet, paints.Berry];
            course.Put(Splash(tap, isLong ? 17 : 11, inks[splashes % inks.Length]), spot with { Time = tap });
            // Wide windows see more of the sheet.
            if (isLong) course.Put(Splash(tap + beat / 2, 23, inks[splashes % inks.Length]), course.OnGround(next, !isLeft, 27) with { Time = tap });
        }

        SceneObject House(double time) => Town.House(time, 6, 6.4f, paints.Wall, paints.Roof, paints.Sun);
    }

    // A blot with arms, and drops around it. It lies on those before it.
    private SceneObject Splash(double time, float size, Material ink)
    {
        const int drops = 4;
        var number = splashes++;
        var piece = new SceneObject("Splash");
        var blot = piece.Part("Blot", new(0, LowestInk + InkLayer * number, 0), new(0, 360 * Any(number, 11), 0)).Grows(time, 0.7f, Ease.OutBack);
        blot.Solid("Plate " + SplashOutline(number % 3), default, new(size, 0.001f, size), ink);
        for (var i = 0; i < drops; i++)
        {
            var (around, width) = (i * MathF.Tau / drops + Any(number, i), size * (0.05f + 0.07f * Any(number, i + 4)));
            blot.Solid("Cylinder 12", new Vector3(MathF.Cos(around), 0, MathF.Sin(around)) * size * (0.56f + 0.08f * Any(number, i + 8)),
                new(width, 0.001f, width), ink);
        }

        return piece;
    }

    private static string SplashOutline(int kind)
    {
        const int corners = 48;
        return string.Join(' ', Enumerable.Range(0, corners).Select(i =>
        {
            var around = i * MathF.Tau / corners;
            var away = 0.42f + 0.045f * MathF.Sin((5 + kind) * around) + 0.035f * MathF.Sin((8 + kind) * around + 1) + 0.02f * MathF.Sin(3 * around + kind);
            return FormattableString.Invariant($"{away * MathF.Cos(around):0.###},{away * MathF.Sin(around):0.###}");
        }));
    }

    // In the end it rains ink.
    private void Colour()
    {
        Material[] inks = [paints.Grass, paints.Meadow];
        var seconds = MathF.Sqrt(2 * Fall / -Physics.Gravity.Y);
        foreach (var (i, time) in course.Beats(course.Phrase(5), course.Song.End + 3).Index())
        {
            var (ink, size) = (inks[i % inks.Length], 11 + 9 * Any(i, 5));
            var piece = Splash(time, size, ink);
            var drop = piece.Solid("Sphere 10", new(0, Fall, 0), new(0.7f, 0.9f, 0.7f), ink);
            drop.Add<Body>(body => body.UsesGravity = false);
            drop.Add<Obstacle>();
            var fall = piece.Add<PhysicActivator>(fall => fall.SetUseGravity = true);
            piece.Add<TimeAnimator>(start => start.TriggerTime = (float)time - seconds).OnTriggered.Wire(fall, nameof(fall.ActivatePhysics));
            course.Put(piece, course.OnGround(time + Lead, i % 2 == 0, 4 + 16 * Any(i, 6)));
        }
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A sky that turns once round while the song lasts: the sun goes down with it, the moon comes up, and it is noon again.</summary>
internal static class DesertSky
{
    // The land ends below the true horizon, and there the sky turns about.
    private static readonly Vector3 Hub = At(0, -12);

    // From sun and moon towards the player, so that they go down behind the dunes.
    private static readonly Vector3 Before = new(0, 0, -3);

    public static SceneObject Build(CourseBuilder course, DesertPaints paints)
    {
        var piece = new SceneObject("Sky");
        piece.Add<Backdrop>();
        var wheel = piece.Part("Day", Hub);
        wheel.Add<LocalRotAnimator>(turn =>
        {
            turn.TriggerTime = 0;
            turn.duration = (float)course.Song.End;
            turn.ease = Ease.Linear;
            turn.Local = true;
            turn.RotateModeValue = RotateMode.LocalAxisAdd;
            turn.EndValueType = AnimationEndValueType.NEW;
            turn.End = new(0, 0, -360);
        });
        const float radius = 17;
        wheel.Solid("Cylinder 48", new(0, radius, 0), new(12, 0.1f, 12), paints.Sun, new(-90, 0, 0));
        wheel.Solid("Cylinder 40", new(0, -radius, 0), new(8, 0.1f, 8), paints.Moon, new(-90, 0, 0));

        AddStars(piece, course, paints.Star);
        AddDunes(piece, paints.Far);
        AddCaravan(piece, course.Phrase(3) - 4, course.Phrase(5), 7, paints.Far);
        AddCaravan(piece, course.Phrase(7) - 2, course.Song.End + 8, 9, paints.Far);
        return piece;
    }

    // They are always there, and turn a little farther with each accent of the night.
    private static void AddStars(SceneObject piece, CourseBuilder course, Material light)
    {
        var turn = piece.Part("Stars", Hub, new(0, 90, 0));
        turn.Add<skyWest>(sky =>
        {
            sky.mainRotationSpeed = 1.2f;
            sky.burstMultipler = 14;
            sky.timeTriggers = [.. course.Song.Notes("kick", course.Phrase(4), course.Phrase(7))
                .Where((_, i) => i % 4 == 0)
                .Select(static time => (float)time)];
        });
        for (var i = 0; i < 130; i++)
        {
            var (way, angle) = (5 + 62 * MathF.Sqrt(Any(i, 51)), 360 * Any(i, 52) * Maths.Radians);
            turn.Solid("Quad", new(2, way * MathF.Sin(angle), way * MathF.Cos(angle)), new(0.22f + 0.5f * MathF.Pow(Any(i, 53), 4)), light, new(0, -90, 45));
        }
    }

    // Crests with a steep side each.
    private static void AddDunes(SceneObject piece, Material far)
    {
        // They meet at the corners.
        var half = (int)(Distance + Before.Z);
        foreach (var side in new[] { -1, 0, 1 })
        {
            var corners = new List<string> { $"{-half},-20" };
            for (var x = -half; x <= half; x += 3)
            {
                var way = x + side * 2 * half;
                var height = Crest(way / 27f + 40.3f) * (2.6f + 1.4f * MathF.Sin(way * 0.07f)) + 0.8f * MathF.Sin(way * 0.05f + 1) + 1;
                corners.Add(FormattableString.Invariant($"{x},{height:0.##}"));
            }

            corners.Add($"{half},-20");
            piece.Part("Side", default, new(0, side * 90, 0)).Board(string.Join(' ', corners), At(0, -13.4f) + Before, 1, 1, 0.1f, far);
        }

        static float Crest(float place) => place % 1 is var share && share < 0.68f ? MathF.Pow(share / 0.68f, 1.5f) : MathF.Pow((1 - share) / 0.32f, 0.8f);
    }

    // Behind the crests, from one edge of the picture to the other.
    private static void AddCaravan(SceneObject piece, double time, double until, int count, Material far)
    {
        var way = piece.Part("Caravan", At(-17, -13.1f) + Before + new Vector3(0, 0, 0.5f))
            .Leaves(until, default, 0.01f).Part("Stay", default).Comes(time, default, 0.01f);
        way.Part("Walk", default).Floats(time, (float)(until - time), 1, new(44, 0, 0), Ease.Linear).Take(DesertCaravan.Walk(count, 3, far));
    }
}

/*
 * Adds the arrows and the flames of the battle, timed by the music through `course` and `beat`.
 * Shoot places volleys along the path and gets each arrow from Arrow, which contains its flight.
 * SetFire instead hangs its flames on a castle that the caller passes in.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The battle: arrows rain down, and a castle burns until the paper turns red.
internal sealed partial class SamuraiCourse
{
    // Arrows rain down and stick in the paper beside the path.
    private void Shoot()
    {
        foreach (var (i, bar) in course.Beats(course.Phrase(5), course.Bar(19) - 0.1, every: 4).Index())
        {
            const int arrows = 4;
            const float length = 5;
            // Arrows hit 0.04 seconds apart, but stand where the line arrives later: the first 1.4
            // seconds after its hit, the last about 2.7. The factor 4 in the number must match
            // `arrows`, or numbers repeat.
            for (var n = 0; n < arrows; n++)
                course.PutFree(Arrow(4 * i + n, bar + 0.04 * n, length), bar + 1.4 + 1.9 * n / arrows, n % 2 == 0, 0.2f * length, length, 1.4f, 14);
        }
    }

    // Builds an arrow that comes down from above and ahead.
    private SceneObject Arrow(int number, double time, float length)
    {
        const float way = 40, seconds = 0.35f;
        var (piece, lean, width) = (new SceneObject("Arrow"), new Vector3(24 + 14 * Any(number, 31), 0, 36 * Any(number, 32) - 18), 0.05f + 0.014f * length);
        // The way is turned by the same lean as the arrow, so it flies along its shaft and comes
        // to rest at `time`. The lean belongs to the inner part, because the outer offset is
        // already turned.
        var arrow = piece.Part("Flies", default).Comes(time - seconds, Vector3.Transform(new(0, way, 0), Maths.FromEuler(lean)), seconds, Ease.Linear)
            .Part("Arrow", default, lean);
        arrow.Solid("Cube", new(0, length / 2, 0), new(width, length, width), paints.Strong);
        arrow.Board("0,-0.5 0.42,-0.2 0.42,0.5 0,0.2 -0.42,0.5 -0.42,-0.2", new(0, 0.9f * length, -0.08f), 0.2f * length, 0.32f * length, 0.04f, paints.Flat);
        return piece;
    }

    // Flames rise behind the castle.
    private void SetFire(SceneObject keep)
    {
        var (from, to) = (course.Phrase(6), course.Phrase(7) + 2);
        foreach (var (i, (x, height)) in new[] { (-7.6f, 10f), (7.2f, 9.5f), (-4.4f, 16), (4.6f, 17), (0, 21) }.Index())
        {
            // Y is a share of the flame's height and Z its width, which is not scaled, so tall
            // flames look slimmer.
            Vector3[] spine = [new(0, 0, 3), new(0.7f, 0.25f, 4), new(-0.5f, 0.5f, 3), new(0.6f, 0.76f, 1.4f), new(0.1f, 1, 0.05f)];
            keep.Part("Flame", new(x, 1, 0.5f + 0.1f * i)).Flows(from + i * beat, 0.8f, isUpwards: true, Ease.OutBack)
                .Part("Licks", default, new(0, i % 2 * 180, 0)).Swells(from + i * beat, beat, 2 * (int)((to - from) / beat / 2), new(1, 0.84f, 1))
                .Board(Ink.Stroke(Ink.Round([.. spine.Select(place => place with { Y = place.Y * height })])), default, 1, 1, 0.01f, paints.Sun);
        }
    }
}

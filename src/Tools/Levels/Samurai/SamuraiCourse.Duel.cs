using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The two swordsmen, and their duel across the cut.
internal sealed partial class SamuraiCourse
{
    // Distance of each swordsman from the cut, and his size.
    private const float Apart = 13.5f, Tall = 2.1f, FootAngle = -13.2f;

    // The strokes of the koto and of the shamisen, in bars. Each blade hits with the leap of the tune.
    private static readonly double[] KotoHits = [15.375, 17.375, 19.375, 20.375], ShamisenHits = [16.375, 18.375, 19.875, 20.875];

    private void AddSwordsmen(SceneObject sky)
    {
        double[] koto = [.. KotoHits.Select(course.Bar)], shamisen = [.. ShamisenHits.Select(course.Bar)];
        Stand(sky, Apart, -1).Take(new Wanderer(paints, beat).Build([course.Phrase(4), .. koto, .. Blows], shamisen));
        Stand(sky, -Apart, 1).Take(new Courtier(paints, beat).Build([course.Phrase(4), .. shamisen], koto));
    }

    // Seconds of the song at which the line leaps over the gash.
    private double Leaps => course.Bar(15) + 0.5;

    // A red gash opens across the paper, and the line leaps over it.
    private void OpenTheGash()
    {
        var opens = course.Bar(14);
        var gash = new SceneObject("Gash");
        gash.Part("Opens", default, new(0, 90, 0)).Grows(opens, 0.3f, Ease.OutCubic)
            .Solid("Plate " + Ink.Stroke(Ink.Round(new(0, -34, 0.05f), new(0.6f, -12, 3), new(0, 0, 4.2f), new(-0.6f, 12, 3), new(0, 34, 0.05f))), default, new(1, 0.002f, 1), paints.Flat);
        course.Put(gash, course.On(Leaps + 0.47).Straight.Up(0.13f - Depth));
    }

    // Swords thrust into the ground on both sides of the path and fly up as the line arrives.
    private void CrossTheSwords()
    {
        foreach (var (i, bar) in new[] { 19.75, 20.25, 20.75 }.Index())
        {
            var time = course.Bar(bar);
            var piece = new SceneObject("Crossed swords");
            foreach (var side in new[] { -1, 1 })
            {
                var sword = piece.Part("Flies up", default).Leaves(time - 0.1, new(0, 40, 0), 0.45f).Part("Thrusts", default).Comes(time - 2.2 + 0.1 * side, new(12 * side, 40, 0), 0.3f, Ease.InQuad)
                    .Part("Leans", new(7 * side, 0, 0), new(0, 0, 24 * side));
                sword.Solid("Cube", new(0, 12, 0), new(1, 24, 0.2f), side < 0 ? paints.Strong : paints.Flat);
            }

            course.Put(piece, course.On(time).Straight.Up(-Depth));
        }
    }

    private static SceneObject Stand(SceneObject sky, float right, int way)
    {
        var place = sky.Part("Ground", Daybreak.At(right, FootAngle) - new Vector3(0, 0, 6)).Part("Size", default);
        place.Transform.LocalScale = new(Tall * way, Tall, 1);
        return place;
    }
}

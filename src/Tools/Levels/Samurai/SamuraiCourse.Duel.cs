using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The two swordsmen, and their duel across the cut.
internal sealed partial class SamuraiCourse
{
    // Distance of each swordsman from the cut during the duel.
    private const float Apart = 13.5f;

    // The strokes of the koto and of the shamisen, in bars. Each blade hits with the leap of the tune.
    private static readonly double[] KotoHits = [15.375, 17.375, 19.375, 20.375], ShamisenHits = [16.375, 18.375, 19.875, 20.875, 24.75];

    private void AddSwordsmen(SceneObject stage)
    {
        var (cut, red) = (course.Phrase(4), Blow + 0.4);
        double[] koto = [.. KotoHits.Select(course.Bar)], shamisen = [.. ShamisenHits.Select(course.Bar)];
        Enter(stage, -1).Take(new Wanderer(paints, beat).BuildFighter([cut, course.Bar(14), .. koto, course.Bar(24)], shamisen));
        Enter(stage, 1).Take(new Courtier(paints, beat).BuildFighter([cut, .. shamisen], koto));
        AddSparks(stage, [cut, .. koto, .. shamisen]);
        // Only his sword and his hat remain of the other one.
        Stand(stage, 1, 5.4f, 1.8f).Comes(red, new(0, -30, 0), 0.6f).Take(Grave.Build(course.Bar(30), beat, paints));
        Stand(stage, -1, 5.8f, 1.8f).Comes(red, new(0, -30, 0), 0.6f).Take(new Wanderer(paints, beat).BuildGuest([course.Bar(29)], course.Song.End));
    }

    // Sparks fly where the blades meet.
    private void AddSparks(SceneObject stage, IEnumerable<double> hits)
    {
        const int points = 9;
        foreach (var (i, hit) in hits.Index())
        {
            var star = Ink.Shape([.. Enumerable.Range(0, 2 * points).Select(n =>
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * n / points + i);
                return new Vector3(cos, sin, 0) * (n % 2 == 1 ? 1.1f : 3 + 2.6f * Any(n + i, 61));
            })]);
            var spark = stage.Part("Sparks", Daybreak.At(0, LandHeight) + new Vector3(0, 11 + 3 * Any(i, 62), -9)).Bursts(hit + 0.1, 1.5f, 0.16f)
                .Part("Flies", default).Grows(hit - 0.03, 0.08f, Ease.OutCubic);
            spark.Cut(0, paints.Cord, star);
            spark.Part("Heart", default, new(0, 0, 20)).Cut(1, paints.Steel, star).Transform.LocalScale *= 0.5f;
        }
    }

    // Lets a swordsman leap in from the side for the duel. He stays until one looks down at the red paper.
    private SceneObject Enter(SceneObject stage, int way)
    {
        var place = Stand(stage, way, Apart, 2.1f);
        place.Parent!.Comes(course.Phrase(4) - 1.6, new(-90 * way, 0, 0), 0.9f, Ease.OutCubic).Leaves(Breaks, new(-90 * way, 0, 0), 0.3f);
        return place;
    }

    // Seconds of the song at which the line leaps over the gash.
    private double Leaps => course.Bar(15) + 0.5;

    // A red gash opens across the paper, and the line leaps over it.
    private void OpenTheGash()
    {
        var opens = course.Bar(14);
        var gash = new SceneObject("Gash");
        var slit = gash.Part("Opens", default, new(0, 90, 0)).Grows(opens, 0.3f, Ease.OutCubic);
        // The far edge of the paper casts a shadow on the red below.
        foreach (var (i, (aside, share, paint)) in new[] { (0f, 1.12f, paints.Strong), (0.1f, 1, paints.Flat), (-0.9f, 0.46f, paints.Shade) }.Index())
            slit.Solid("Sheet " + Ink.Stroke(Ink.Round(new(0, -36, 0.05f), new(0.6f + aside, -12, 3.4f * share), new(aside, 0, 4.8f * share), new(aside - 0.6f, 12, 3.4f * share), new(0, 36, 0.05f))),
                new(0, 0.012f * i, 0), Vector3.One, paint);
        course.Put(gash, course.On(Leaps + 0.47).Straight.Up(0.16f - Depth));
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
                // The tip is in the ground on one side, and the hilt is high above the other side.
                var sword = piece.Part("Flies up", new(0, 0, 0.4f * side)).Leaves(time - 0.1, new(0, 40, 0), 0.45f)
                    .Part("Thrusts", default).Comes(time - 2.2 + 0.1 * side, new(-16 * side, 40, 0), 0.3f, Ease.InQuad)
                    .Part("Leans", new(-6 * side, 25, 0), new(0, 0, -90 + 31 * side)).Part("Size", default);
                sword.Transform.LocalScale = new(3.2f, 5.4f * side, 1);
                sword.AddBlade(9, side < 0 ? paints.Hilt : paints.Cord, paints.Steel, side < 0 ? paints.Steel : paints.Hilt);
            }

            course.Put(piece, course.On(time).Straight.Up(-Depth));
        }
    }

    // Returns the place of a swordsman on his side of the cut: on the left, looking right, if `way` is 1; on the right, looking left, if it is -1.
    private static SceneObject Stand(SceneObject stage, int way, float apart, float tall)
    {
        var place = stage.Part("Ground", Daybreak.At(-apart * way, LandHeight) - new Vector3(0, 0, 6)).Part("Size", default);
        place.Transform.LocalScale = new(tall * way, tall, 1);
        return place;
    }
}

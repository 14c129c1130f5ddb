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
        var cut = course.Phrase(4);
        var red = Blow + 0.4;
        var end = course.Song.End;
        double[] koto = [.. KotoHits.Select(course.Bar)];
        double[] shamisen = [.. ShamisenHits.Select(course.Bar)];
        Enter(stage, -1).Take(Koto(cut, Opens).BuildFighter([cut, course.Bar(14), .. koto, course.Bar(24)], shamisen));
        Enter(stage, 1).Take(Shamisen(cut, Opens).BuildFighter([cut, .. shamisen], koto));
        AddSparks(stage, [cut, .. koto, .. shamisen]);
        // Only his sword and his hat remain of the other one.
        Stand(stage, 1, 5.4f).Comes(red, new(0, -30, 0), 0.6f).Sized(1.8f).Take(Grave.Build(Arrives, beat, paints));
        Stand(stage, -1, 5.8f).Comes(red, new(0, -30, 0), 0.6f).Sized(1.8f, isMirrored: true).Take(Koto(red, end).BuildGuest(course.Bar(29), end));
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
    private SceneObject Enter(SceneObject stage, int way) => Stand(stage, way, Apart).Comes(course.Phrase(4) - 1.6, new(-90 * way, 0, 0), 0.9f, Ease.OutCubic)
        .Leaves(Breaks, new(-90 * way, 0, 0), 0.3f).Sized(2.1f, way < 0);

    // Returns the place of a swordsman on his side of the cut: on the left, looking right, if `way` is 1; on the right, looking left, if it is -1.
    private static SceneObject Stand(SceneObject stage, int way, float apart) =>
        stage.Part("Ground", Daybreak.At(-apart * way, LandHeight) - new Vector3(0, 0, 6));
}

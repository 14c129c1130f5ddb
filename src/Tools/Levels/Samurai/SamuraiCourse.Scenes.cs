using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What is painted beside the path, and far away.
internal sealed partial class SamuraiCourse
{
    private const float SunSize = 20;

    private void AddSky()
    {
        var sky = new SceneObject("Sky", course.Root);
        sky.Add<Backdrop>();
        sky.Part("Sun", Daybreak.At(6, -10)).Grows(course.Bar(3), 2.2f, Ease.OutCubic).Solid("Cylinder 48", default, new(SunSize, 0.1f, SunSize), paints.Sun, new(-90, 0, 0));
        foreach (var (row, ridge) in paints.Ridges.Index())
            foreach (var angle in new[] { -60, 0, 60 })
                sky.Part("Side", default, new(0, angle, 0)).Part("Ridge", Daybreak.At(0, -18.5f) - new Vector3(0, 0, row)).Flows(course.Phrase(2) + 2 * beat * row, 1.6f, isUpwards: true, Ease.OutCubic)
                    .Board(Ridge(row + angle), default, 50, 1, 0.01f, ridge);
    }

    // Steep and uneven, two units wide and as high as it says.
    private static string Ridge(int number)
    {
        const int peaks = 7;
        var corners = new List<string> { "-1,-2" };
        for (var i = 0; i <= peaks * 4; i++)
        {
            var (peak, step) = (i / 4, i % 4);
            var height = (4 + 9 * Any(peak, number)) * (step switch { 0 => 0.3f, 1 => 0.7f, 2 => 1, _ => 0.62f });
            corners.Add(FormattableString.Invariant($"{-1 + 2f * i / (peaks * 4):0.###},{height:0.#}"));
        }

        corners.Add("1,-2");
        return string.Join(' ', corners);
    }

    private void PaintTheLand()
    {
        foreach (var (i, time) in course.Beats(1, course.Song.End + 4).Index())
        {
            var phrase = course.PhraseAt(time);
            var comes = Math.Max(time - Lead + 0.4, 0);
            SceneObject? thing = phrase switch
            {
                2 => i % 3 == 0 ? Ink.Bamboo(i, comes, 7, paints.Strong, paints.Wash) : null,
                3 => i % 4 == 0 ? Ink.Pine(i, comes, 6, paints.Strong, paints.Wash) : i % 4 == 2 ? Ink.Stone(i, comes, 2.4f, paints.Strong, paints.Wash) : null,
                5 or 7 => i % 6 == 0 ? Ink.Torii(comes, 6, 6, paints.Strong) : i % 3 == 1 ? Ink.Grass(i, comes, 1.4f, paints.Strong) : null,
                _ => i % 3 == 0 ? Ink.Grass(i, comes, 1.6f, paints.Wash) : null,
            };
            if (thing != null) course.PutFree(thing, time, i % 2 == 0, nearest: 1.5f, farthest: 14);
        }
    }
}

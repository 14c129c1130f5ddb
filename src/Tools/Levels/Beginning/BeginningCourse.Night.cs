using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Phrases 1 and 2: the red hill wakes, dives below the path and folds itself.
internal sealed partial class BeginningCourse
{
    private void AddNight()
    {
        Sky.Night([.. course.Song.Notes("piano", 0, course.Phrase(2))], [.. course.Song.Notes("piano", course.Phrase(3), course.Phrase(4))],
            course.Phrase(2) + 3, course.Phrase(4)).SetParent(course.Root);
        FarHills.Asleep(course.Bar(2), course.Phrase(2) - 1.5 * beat).SetParent(course.Root);
        course.Put(PaperFolds.HeadLamp(0.3, course.Phrase(4), colors.Candle, 1.2f), course.On(0).Straight);
        LightTheWay();
        LightTheValley();
        RaiseLanterns();
        FoldTheRedHill();
        AddFlaps(course.Bar(8));
    }

    // Lights up the corners of the path. The first corner is lit from the start. Until the sunrise, each further corner lights up when the line turns
    // at the corner before it.
    private void LightTheWay()
    {
        double[] taps = [0, .. course.Song.Taps.Where(tap => tap < course.Phrase(4))];
        for (var i = 1; i < taps.Length; i++)
        {
            var time = i == 1 ? 0 : taps[i - 1];
            course.Put(Paper.Pool(time, 5.4f, colors.Glow, colors.Candle.WithAlpha(0.7f)), course.On(taps[i]).Straight);
            course.Put(Paper.Lantern(time, 0.9f, colors.Lantern, colors.LanternDark, colors.Glow, colors.Candle), course.Beyond(taps[i], 1.8f).Up(1.2f).Straight);
        }
    }

    // Some lamps are lit from the start. Each note of the tune lights another one.
    private void LightTheValley()
    {
        for (var i = 0; i < 16; i++) AddLamp(i, 0, course.Side(i * 0.55, i % 2 == 0, 4 + 13 * Any(i, 27)));
        foreach (var (i, note) in course.Song.Notes("piano", 0, course.Phrase(4)).Index())
            AddLamp(i + 20, note, course.Side(note + Lead, Any(i, 23) > 0.5f, 3 + 14 * Any(i, 24)));

        void AddLamp(int number, double time, Spot spot) =>
            course.Put(Paper.Candle(time, 1 + 0.6f * Any(number, 26), colors.Star, colors.Glow, colors.Candle), spot.Up(-Depth).Straight);
    }

    private void RaiseLanterns()
    {
        // Two large lanterns begin to rise in the first seconds.
        foreach (var (i, place) in new Vector3[] { new(8.4f, 0, 41), new(25, 0, 71) }.Index())
        {
            var spot = course.On((2 + 5 * i) * beat).Straight;
            course.Put(Paper.SkyLantern(spot.Time, 5, Depth + 1, colors.Star, colors.LanternSide, colors.LanternDark, colors.Glow, colors.Candle),
                spot with { Place = place with { Y = -Depth } });
        }

        // Lanterns between the hills at the start, for wide windows.
        foreach (var place in new Vector3[] { new(-18, -1, 32), new(-36, -1, 50), new(31, -2, 38) })
            course.Put(Paper.Lantern(0, 2.2f, colors.Star, colors.LanternSide, colors.Glow, colors.Candle), course.On(0).Straight with { Place = place });
    }

    // The red hill dives below the path, where it folds itself into a lantern, a boat and a crane.
    private void FoldTheRedHill()
    {
        const float seconds = 9;
        const float low = -6.2f;
        var from = course.Phrase(2) - beat;
        var boat = course.Bar(6);
        var crane = course.Bar(7) - beat;
        AlongThePath("Red sheet", from, seconds, 0, 4.4f, low, default, new(0, 0, 26), flock =>
        {
            var sheet = flock.Part("Gone", default).Bursts(from + seconds - 0.4, 0.05f, 0.4f)
                .Part("Climbs", default).Floats(from, 2 * beat, 8, new(0, 0.5f, 0)).Ticks(course.Bar(7.7), 1, 1, new(-20, 0, 0), Ease.InOutSine)
                // The sheet stays above the tiles of the land until they have turned over.
                .Part("Sinks", default).Rises(course.Phrase(2) + 1.2, new(0, 3, 0), 0.6f, Ease.InOutSine).Part("Sheet", new(-3, 0, -3));
            sheet.Transform.LocalScale = new(2);
            sheet.Part("Shine", new(0, -1, 0)).Grows(course.Phrase(2), 0.5f).Part("Ends", default).Bursts(boat - 0.3, 0.3f, 0.3f)
                .Glow(default, 34, colors.Glow, colors.Candle.WithAlpha(0.5f), 90);
            colors.Thread.Fold(sheet, course.Phrase(2), boat, crane, beat);
            var face = sheet.Part("Face", default).Floats(crane, 0.4f, 1, new(0.2f, 0, -1.8f)).Part("Comes", default).Grows(from + 0.3, 0.4f);
            RedHill.Eyes.AddTo(face, new(2.8f, 0.5f, 3.4f), 2);
        });
    }

    // Paper flaps open along the path.
    private void AddFlaps(double time)
    {
        var isLeft = course.On(time).Yaw > 0;
        course.Put(PaperFolds.Flaps(time, 7, beat / 2, beat / 2 * Hero.SPEED, isLeft, colors.Accent, colors.Paper),
            course.Side(time + beat / 4, isLeft, 1.6f).Up(-0.6f));
    }
}

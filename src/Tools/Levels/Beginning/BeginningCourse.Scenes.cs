using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What answers the music, phrase by phrase.
internal sealed partial class BeginningCourse
{
    // So long before the line passes it, a thing moves.
    private const double Lead = 1.4;

    private readonly Material glow = new(Shaders.Sprite, "Glow");
    private readonly Material lantern = new(Shaders.Unlit, "Lantern") { Color = new(0.62f, 0.36f, 0.3f) };
    private readonly Material star = new(Shaders.Unlit, "Star") { Color = new(1, 0.86f, 0.6f) };
    private readonly Material side = new(Shaders.Unlit, "Lantern side") { Color = new(1, 0.66f, 0.3f) };
    private readonly Material dark = new(Shaders.Unlit, "Lantern in the dark") { Color = new(0.9f, 0.44f, 0.2f) };
    private readonly Color candle = new(1, 0.76f, 0.36f);

    // One turn ahead of the line, each corner lights up: go there.
    private void LightTheWay()
    {
        double[] taps = [0, .. course.Song.Taps.Where(tap => tap < course.Phrase(4))];
        for (var i = 1; i < taps.Length; i++)
        {
            var time = i == 1 ? 0 : taps[i - 1];
            course.Put(Paper.Pool(time, 5.4f, glow, candle.WithAlpha(0.7f)), course.On(taps[i]).Straight);
            course.Put(Paper.Lantern(time, 0.9f, lantern, dark, glow, candle), course.Beyond(taps[i], 1.8f).Up(1.2f).Straight);
        }
    }

    private void RaiseTheSun()
    {
        (double, float, float)[] steps = [(course.Phrase(4) - 0.6, 4, 16), (course.Phrase(5), 9, 2.5f),
            (course.Phrase(7), 6, 2.5f), (course.Phrase(8) - 2.4, 2.4f, 3.2f)];
        double[] hits = [.. course.Song.Notes("kick", course.Phrase(4)).Take(21)];
        Daybreak.Build(colors.Sky, colors.Sun, colors.Ray, colors.Mountain, steps, hits, course.Phrase(8)).SetParent(course.Root);
    }

    // Stars answer with the bells; before the crown an arch spreads, and cranes set off for the east.
    private void AddNight()
    {
        Sky.Night([.. course.Song.Notes("piano", 0, course.Phrase(2))], [.. course.Song.Notes("piano", course.Phrase(3), course.Phrase(4))],
            course.Phrase(4)).SetParent(course.Root);
        foreach (var (i, note) in course.Song.Notes("bells", 0, course.Phrase(4)).Index())
        {
            var spot = course.Side(note + Lead, i % 2 == 0, 4 + 5 * Any(i, 20)).Up(-3 + 3 * Any(i, 21)).Straight;
            course.Put(Paper.Star(note, beat * 2, 12, 1.6f + Any(i, 22), star), spot);
        }

        for (var i = 0; i < 16; i++)
            course.Put(Paper.Candle(0, 1 + 0.6f * Any(i, 26), star, glow, candle), course.Side(i * 0.55, i % 2 == 0, 4 + 13 * Any(i, 27)).Up(-Depth).Straight);

        // The first light of all, and two more.
        foreach (var (i, place) in new Vector3[] { new(6, 0, 41), new(25, 0, 71), new(5, 0, 102) }.Index())
        {
            var spot = course.On((2 + 5 * i) * beat).Straight;
            course.Put(Paper.SkyLantern(spot.Time, 5, Depth + 1, star, side, dark, glow, candle), spot with { Place = place with { Y = -Depth } });
        }

        // Each note of the tune lights one more lamp in the valley.
        foreach (var (i, note) in course.Song.Notes("piano", 0, course.Phrase(4)).Index())
        {
            var spot = course.Side(note + Lead, Any(i, 23) > 0.5f, 3 + 14 * Any(i, 24)).Up(-Depth).Straight;
            course.Put(Paper.Candle(note, 1 + 0.6f * Any(i, 25), star, glow, candle), spot);
        }

        course.Put(PaperFolds.HeadLamp(0.3, course.Phrase(4), candle, 1.2f), course.On(0).Straight);
        course.Put(PaperFolds.Ridge(course.Phrase(3), colors.Ridge), course.On(course.Phrase(3)).Straight);
        AddFlaps(course.Bar(8));
        AddFlaps(course.Bar(12));
        course.Put(PaperFolds.Arch(course.Song.Crowns[0] - 1.4, 6, colors.Accent, colors.Paper, colors.Peak), course.On(course.Song.Crowns[0]));
        AddCranes(course.Bar(12), 5);
        foreach (var crown in course.Song.Crowns) Rejoice(crown, 24);
    }

    private void AddDawn()
    {
        foreach (var (i, note) in course.Song.Notes("drums", course.Phrase(4), course.Phrase(6)).Where(IsOffBeat).Index())
            AddFan(i, note);
        foreach (var (i, time) in course.Beats(course.Phrase(5), course.Phrase(6), 2).Index())
            AddPinwheel(i, time);
        AddCranes(course.Phrase(5), 7);
    }

    // The land turns into a sea: boats rock on it, and lanterns rise from it.
    private void AddSea()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(6), course.Phrase(8) - 0.6, 1.5).Index())
        {
            var spot = course.Side(time, i % 2 == 0, 4 + 12 * Any(i, 30)).Up(-Depth - 0.3f) with { Yaw = 44 * Any(i, 31) - 22 };
            course.Put(Paper.Boat(beat, 1.3f + 0.7f * Any(i, 32), i % 3 == 0 ? colors.Accent : colors.Paper, i % 3 == 0 ? colors.Paper : colors.Peak), spot);
        }

        foreach (var (i, note) in course.Song.Notes("bells", course.Phrase(6), course.Phrase(7))
            .Concat(course.Song.Notes("violins", course.Phrase(7), course.Phrase(8))).Index())
        {
            var rising = new SceneObject("Rising");
            rising.Part("Rise", default).Comes(note, new(0, -Depth, 0), 5, Ease.OutSine).Take(Paper.Lantern(note, 1.1f, lantern, dark, glow, candle));
            course.Put(rising, course.Side(note + 2.4, i % 2 == 0, 3 + 7 * Any(i, 33)).Up(1.5f).Straight);
        }

        course.Put(PaperFolds.Ship(course.Phrase(6) + 4 * beat, beat, 12, 14, colors.Sail, colors.Hull, colors.Wave), course.On(course.Phrase(6)).Straight);

        // The path becomes a bridge.
        foreach (var tap in course.Song.Taps.Where(IsSea))
        {
            var spot = course.On(tap);
            course.Solid("Prism 4", spot.Up(-Depth), new(0.9f, Depth - 0.4f - spot.Place.Y + course.FloorAt(tap).Height, 0.9f), colors.Path);
        }

        AddGate(course.Song.Crowns[1] + 1);
    }

    private void AddMorning()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(8), course.Phrase(10)).Index())
        {
            if (i % 3 == 1) AddFan(i, time);
            else if (i % 3 == 2) AddPinwheel(i, time);
            if (i % 4 == 0)
                course.Put(Paper.Kite(time, beat, 1.8f, colors.Accent, colors.Paper),
                    course.Side(time + 2.5, i % 8 == 0, 13 + 4 * Any(i, 40)).Up(3 + 3 * Any(i, 41)).Straight);
        }

        foreach (var (i, kick) in course.Song.Notes("kick", course.Phrase(8), course.Phrase(9)).Index())
        {
            var isLeft = i % 2 == 0;
            course.Put(PaperFolds.Ball(kick, 1.3f, new(isLeft ? -2 : 2, 17 + 3 * Any(i, 42), 9), i % 3 == 0 ? colors.Accent : colors.Paper),
                course.Side(kick + 1.2, isLeft, 4 + 4 * Any(i, 43)).Up(-Depth).Straight);
        }

        AddCranes(course.Phrase(8), 9);
        AddCranes(course.Phrase(9), 9);
        Sky.GreatCrane(course.Phrase(9), 9).SetParent(course.Root);
    }

    // Fans fly open all along the last lane, and paper rains on it.
    private void AddFinale()
    {
        Sky.Cranes([.. course.Song.Notes("piano", course.Bar(35), course.Song.End + 0.1).Where((_, i) => i % 3 == 0)]).SetParent(course.Root);
        Rejoice(course.Song.End, 60);
        var end = course.Song.End;
        for (var i = 0; i < 4; i++)
            foreach (var isLeft in new[] { true, false })
            {
                var spot = course.On(end).Moved(isLeft ? -10 : 10, 9 + i * 12).Up(-2).Straight;
                course.Put(Paper.Fan(end, 5, i % 2 == 0 ? colors.Accent : colors.Path, colors.Paper, foot: 8, seconds: 0.5f + i * 0.4f), spot);
            }

        foreach (var isLeft in new[] { true, false })
            course.Put(PaperFolds.Carpet(end, 12, 1.6f, 4, 0.16f, colors.Accent, colors.Paper), course.On(end).Moved(isLeft ? -4.2f : 4.2f, 10).Up(-0.6f).Straight);
    }

    private bool IsOffBeat(double time) => Math.Round(time / beat) % 2 == 1 && Math.Abs(time / beat - Math.Round(time / beat)) < 0.01;

    // Not higher than the path, which it can therefore never hide.
    private void AddFan(int number, double time)
    {
        var size = 3.4f + 1.4f * Any(number, 50);
        course.Put(Paper.Fan(time, size, colors.Accent, number % 3 == 0 ? colors.Hill : colors.Peak, foot: Depth - size),
            course.Side(time + Lead, number % 2 == 0, size + 1 + 3 * Any(number, 51)).Up(-size - 0.3f).Straight);
    }

    private void AddPinwheel(int number, double time)
    {
        var size = 1.7f + 0.7f * Any(number, 60);
        course.Put(Paper.Pinwheel(time - 1.2, beat, 12, size, colors.Paper, colors.Accent, colors.Peak, Depth - size),
            course.Side(time + Lead, number % 4 < 2, size + 1.5f + 3 * Any(number, 61)).Up(-size - 0.3f).Straight);
    }

    // On the side that lies farther away, where they hide nothing.
    private void AddFlaps(double time)
    {
        var isLeft = course.On(time).Yaw > 0;
        course.Put(PaperFolds.Flaps(time, 7, beat / 2, beat / 2 * Hero.SPEED, isLeft, colors.Accent, colors.Paper),
            course.Side(time + beat / 4, isLeft, 1.6f).Up(-0.6f));
    }

    private void AddGate(double time)
    {
        var width = course.FloorAt(time).Width;
        course.Put(Paper.Gate(time - 1, width, colors.Paper, colors.Accent), course.On(time));
    }

    private void Rejoice(double time, int count)
    {
        foreach (var isLeft in new[] { true, false })
            course.Put(Paper.Confetti(time, count, candle, new(1, 0.95f, 0.85f)), course.Side(time, isLeft, 1.5f).Up(-1));
    }

    // Beside the path, and in the end up into the sky before the sun.
    private void AddCranes(double time, int count)
    {
        const float seconds = 9;
        const float high = 12;
        var start = course.Way.At(time);
        var side = course.Way.At(time + 5).X > start.X ? -1 : 1;
        (Vector3, Vector3)[] way = [(At(-1.5, 15, -8), new(0, 2, 14)), (At(5, 10, -3), new(0, 1, 16)),
            (At(10, 10, -2), new(0, 0, 16)), (At(17, 6, 50), new(0, 16, 10))];
        var flight = Garden.Flight("Cranes", time, seconds, 1, way, flock =>
        {
            for (var i = 0; i < count; i++)
                flock.Crane(new(side * i * 2.8f, 0.5f * MathF.Sin(i * 2), i * -2.6f), time + i * 0.07, seconds, 1.25f, colors.Paper, colors.Peak);
        });
        flight.Trail(time + 0.3, seconds, 26, 1.2f, colors.Accent, colors.Paper);
        course.Put(flight, course.On(time).Up(high).Straight);

        Vector3 At(double later, float away, float height)
        {
            var place = course.Way.At(Math.Min(time + later, course.Song.End)) - start;
            return new(place.X + side * away, height - high, CourseWay.Ahead(later));
        }
    }
}

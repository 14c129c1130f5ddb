/*
 * Builds the sea of phrases 6 and 7 with its foam, the red hill as a ship, boats, far hills and
 * lanterns that rise with bells and violins. `AddSea` creates one set of waves and hands its level
 * to the ship and the boats, so that they all float on the same water.
 */
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Phrases 6 and 7: a great wave turns the land into a sea, on which the red hill sails.
internal sealed partial class BeginningCourse
{
    /// <summary>
    /// Each access creates a new object, so `AddSea` keeps one in a local variable and uses it
    /// throughout.
    /// </summary>
    private PaperWaves Waves => new(course, colors, Depth);

    private void AddSea()
    {
        var waves = Waves;
        waves.Spread();
        waves.SendFoam([.. course.Song.Notes("drums", course.Phrase(7), course.Bar(28))], course.Phrase(8));
        SailAlong(waves.Level);
        FarHills.Sailing(course.Phrase(7), course.Phrase(8)).SetParent(course.Root);
        foreach (var (i, time) in course.Beats(course.Phrase(6) + 2, course.Phrase(8) - 0.6, 2).Index()) AddBoat(i, time, waves);
        foreach (var (i, note) in course.Song.Notes("bells", course.Phrase(6), course.Phrase(7))
            .Concat(course.Song.Notes("violins", course.Phrase(7), course.Phrase(8))).Index())
        {
            var rising = new SceneObject("Rising");
            rising.Part("Rise", default).Comes(note, new(0, -Depth, 0), 5, Ease.OutSine)
                .Take(Paper.Lantern(note, 1.1f, colors.Lantern, colors.LanternDark, colors.Glow, colors.Candle));
            course.Put(rising, course.Side(note + 2.4, i % 2 == 0, 3 + 7 * Any(i, 33)).Up(1.5f).Straight);
        }
    }

    // The red hill sails beside the path, with the foxes on board, and then overtakes the line.
    private void SailAlong(float level)
    {
        const float seconds = 9;
        const float draught = 0.8f;
        // The arrival, the rocking and the ship's own animation all start from this time and must
        // stay together.
        var from = course.Phrase(6) + 2 * beat;
        // The path's height is subtracted because the ship's height counts from the path. With the
        // water at -9 and the path at -1, this gives -8.8, which is 0.8 below the surface.
        var ship = AlongThePath("Ship", from, seconds, 9, 8, level - course.On(from).Place.Y - draught, new(6, 0, -40), default, flock =>
            flock.Part("Overtakes", default).Leaves(course.Bar(23.5), new(0, 0, 22), 6 * beat, Ease.InOutSine).Part("Turned", default, new(0, -24, 0))
                .Part("Rides the waves", default).Floats(from, beat, 14, new(0, 0.8f, 0)).Take(RedHill.BuildShip(19, from, beat, 16)));
        // Without this component, the ship would be flat in the distance.
        ship.Add<Landmark>();
    }

    private void AddBoat(int number, double time, PaperWaves waves)
    {
        var isLeft = number % 2 == 0 || time < course.Phrase(7);
        var spot = course.Side(time, isLeft, 5 + 12 * Any(number, 30)) with { Yaw = 44 * Any(number, 31) - 22 };
        var away = course.Side(time, isLeft, 26).Place - course.Side(time, isLeft, 0).Place;
        var hull = number % 3 == 0 ? colors.Accent : colors.Paper;
        var sail = number % 3 == 0 ? colors.Paper : colors.Accent;
        var boat = new SceneObject("Sailing");
        // No boat grows before the water is high, and none leaves later than three beats before
        // phrase 8.
        boat.Part("Boat", default).Leaves(Math.Min(time + 0.4, course.Phrase(8) - 3 * beat), away, 2.4f).Part("Comes", default).Grows(Math.Max(time - 6, waves.IsHigh), 0.6f)
            .Take(Paper.Boat(beat, 1.2f + 0.8f * Any(number, 32), hull, sail));
        // The height is replaced, not added to, so slopes of the path do not lift boats off the
        // water.
        course.Put(boat, spot with { Place = spot.Place with { Y = waves.Level } });
    }
}

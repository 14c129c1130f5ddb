/*
 * Fills the level with scenery that follows the song: lit corners, night lanterns, sunrise, sea,
 * morning and the red hill at the end. The usual pattern is to take a time from the song's notes,
 * beats or taps, build a piece whose motion starts then, and hand it to `course.Put` with a spot
 * that the line reaches a little later. Backdrops from `Sky` and `Daybreak` hang directly on the
 * course root instead. The methods pass nothing to each other through fields; they share only the
 * materials, the palette and the course. In the loops, the index picks the side and feeds `Any`,
 * so changing what is counted rearranges the scenery.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The scenery that moves with the music, phrase by phrase.
internal sealed partial class BeginningCourse
{
    // Seconds from the movement of most objects until the line passes them.
    private const double Lead = 1.4;

    /// <summary>
    /// The materials are fields, so the many lamps share them. All but the glow use the unlit
    /// shader, which keeps their colors the same in any scene light.
    /// </summary>
    private readonly Material glow = new(Shaders.Sprite, "Glow");
    private readonly Material lantern = new(Shaders.Unlit, "Lantern") { Color = new(0.62f, 0.36f, 0.3f) };
    private readonly Material star = new(Shaders.Unlit, "Star") { Color = new(1, 0.86f, 0.6f) };
    private readonly Material side = new(Shaders.Unlit, "Lantern side") { Color = new(1, 0.66f, 0.3f) };
    private readonly Material dark = new(Shaders.Unlit, "Lantern in the dark") { Color = new(0.9f, 0.44f, 0.2f) };
    private readonly Color candle = new(1, 0.76f, 0.36f);

    // Lights up the corners of the path. The first corner is lit from the start. Until the sunrise, each further corner lights up when the line turns
    // at the corner before it.
    private void LightTheWay()
    {
        // The leading 0 stands for the start of the line, so that the first real corner has a
        // predecessor too.
        double[] taps = [0, .. course.Song.Taps.Where(tap => tap < course.Phrase(4))];
        for (var i = 1; i < taps.Length; i++)
        {
            // With taps at 1.0 and 1.5, the corner at 1.0 is lit from 0 and the corner at 1.5 from
            // 1.0, so the line sees its next corner lit as soon as it turns.
            var time = i == 1 ? 0 : taps[i - 1];
            course.Put(Paper.Pool(time, 5.4f, glow, candle.WithAlpha(0.7f)), course.On(taps[i]).Straight);
            course.Put(Paper.Lantern(time, 0.9f, lantern, dark, glow, candle), course.Beyond(taps[i], 1.8f).Up(1.2f).Straight);
        }
    }

    /// <summary>
    /// Builds the sky with the sun, which rises in the given steps and reacts to the first 21 kicks
    /// from phrase 4 on, then changes the finished object: it shifts the sun, moves the rays and
    /// lets the disc swell.
    /// </summary>
    private void RaiseTheSun()
    {
        (double, float, float)[] steps = [(course.Phrase(4) - 0.6, 3, 19), (course.Phrase(5), 9, 3), (course.Phrase(7), 6, 4), (course.Phrase(8) - beat, 1.2f, -1)];
        double[] hits = [.. course.Song.Notes("kick", course.Phrase(4)).Take(21)];
        var sky = Daybreak.Build(colors.Sky, colors.Sun, colors.Ray, colors.Mountain, steps, hits, course.Phrase(8));
        sky.SetParent(course.Root);

        // Subtracting the place for 0 leaves only the sideways shift that brings the sun to the
        // angle `Sunward`: distance times tangent, so 45 degrees would shift it by the full
        // distance.
        var aside = Daybreak.At(Daybreak.Distance * MathF.Tan(Sunward * Maths.Radians), 0) - Daybreak.At(0, 0);
        // The sun starts out shifted by `aside` and floats by the opposite amount from `LeftTurn`
        // on. The two cancel, so it ends where Daybreak put it.
        var sun = sky.Child("Sun")!.Floats(LeftTurn, 2.6f, 1, -aside);
        sun.Transform.LocalPosition += aside;
        // The first mesh below the sun must be its disc, with the rays as siblings, so the order
        // of parts in Daybreak matters here.
        var disc = sun.FindAll<MeshRenderer>(includeInactive: true)[0].SceneObject;
        foreach (var ray in disc.Parent!.Children.Where(static part => part.Name == "Ray")) ray.Transform.LocalPosition = new(0, 0, 0.6f);
        // The sun grows with the climax of the song.
        disc.Swells(course.Phrase(8) - beat, 2 * beat, 1, new(1.4f, 1, 1.4f), Ease.OutBack);
    }

    // Stars swell with the bells, and the tune lights lamps.
    private void AddNight()
    {
        Sky.Night([.. course.Song.Notes("piano", 0, course.Phrase(2))], [.. course.Song.Notes("piano", course.Phrase(3), course.Phrase(4))],
            course.Bar(2), course.Phrase(2) + 3, course.Phrase(4)).SetParent(course.Root);
        // A star for a note at 2.0 stands where the line passes at 3.4, and so swells ahead of it.
        // A skipped star still uses up its index, which leaves the sides and places of the others
        // unchanged.
        foreach (var (i, note) in course.Song.Notes("bells", 0, course.Phrase(4)).Index())
        {
            // A star must not hang in front of the fox.
            if (IsMeadow(note + Lead, i % 2 == 0)) continue;
            var spot = course.Side(note + Lead, i % 2 == 0, 4 + 5 * Any(i, 20)).Up(-3 + 3 * Any(i, 21)).Straight;
            course.Put(Paper.Star(note, beat * 2, 12, 1.6f + Any(i, 22), star), spot);
        }

        for (var i = 0; i < 16; i++)
            course.Put(Paper.Candle(0, 1 + 0.6f * Any(i, 26), star, glow, candle), course.Side(i * 0.55, i % 2 == 0, 4 + 13 * Any(i, 27)).Up(-Depth).Straight);

        // Two large lanterns begin to rise in the first seconds.
        foreach (var (i, place) in new Vector3[] { new(8.4f, 0, 41), new(25, 0, 71) }.Index())
        {
            // The path gives only the time and direction here, at beats 2 and 7; the place is
            // replaced by the fixed one, lowered to the land.
            var spot = course.On((2 + 5 * i) * beat).Straight;
            course.Put(Paper.SkyLantern(spot.Time, 5, Depth + 1, star, side, dark, glow, candle), spot with { Place = place with { Y = -Depth } });
        }

        // Lanterns between the hills at the start, for wide windows.
        foreach (var place in new Vector3[] { new(-18, -1, 32), new(-36, -1, 50), new(31, -2, 38) })
            course.Put(Paper.Lantern(0, 2.2f, star, side, glow, candle), course.On(0).Straight with { Place = place });

        // Each note of the tune lights another lamp in the valley.
        foreach (var (i, note) in course.Song.Notes("piano", 0, course.Phrase(4)).Index())
        {
            var spot = course.Side(note + Lead, Any(i, 23) > 0.5f, 3 + 14 * Any(i, 24)).Up(-Depth).Straight;
            course.Put(Paper.Candle(note, 1 + 0.6f * Any(i, 25), star, glow, candle), spot);
        }

        course.Put(PaperFolds.HeadLamp(0.3, course.Phrase(4), candle, 1.2f), course.On(0).Straight);
        course.Put(PaperFolds.Ridge(course.Phrase(3), course.Phrase(9) + 1.6, course.Phrase(10) - 1, colors.Ridge), course.On(course.Phrase(3)).Straight);
        AddFlaps(course.Bar(8));
        AddFlaps(course.Bar(12));
        // The song needs at least one crown, or this fails. The feet start 3.1 seconds before the
        // arch, so they already stand when it opens.
        var first = course.Song.Crowns[0];
        course.Put(PaperFolds.Arch(first - 1.4, 6, 1.3f, Depth + 1.5f, first - 0.1, colors.Accent, colors.Paper, colors.Peak), course.On(first));
        AddFeet(course.On(first), 6, first - 4.5, colors.Accent, colors.Coral);
        foreach (var crown in course.Song.Crowns) Rejoice(crown, 24);
    }

    /// <summary>
    /// Covers phrase 4 with fans on the off-beats, and phrase 5 with the tunnel.
    /// </summary>
    private void AddDawn()
    {
        // Filtering comes before counting, so the fans that are left alternate between the sides.
        // The side and time tested for the meadow must match those that `AddFan` works out itself.
        foreach (var (i, note) in course.Song.Notes("drums", course.Phrase(4), course.Phrase(5)).Where(IsOffBeat).Index())
            if (!IsMeadow(note + Lead, i % 2 == 0)) AddFan(i, note);
        Sky.Watch(course.Phrase(4) + 0.2, LeftTurn, course.Phrase(5) - 0.9, course.Bar(19.4), Sunward).SetParent(course.Root);
        // A tunnel of arches, one for each beat, leads to the sun.
        foreach (var (i, time) in course.Beats(course.Phrase(5) + beat, course.Bar(19.2)).Index()) SpreadArch(i, time);
    }

    // A huge arch of folded paper opens over the path.
    private void SpreadArch(int number, double passed)
    {
        const float radius = 11.6f, foot = 1.2f;
        // The arch is centered on the mean x of the path around this time, not on the line itself,
        // so that the zigzag does not throw the tunnel from side to side. Height and distance stay
        // those of the spot.
        var middle = course.Way.MeanX(passed, 8, 0.1);
        var spot = course.On(passed).Straight.Up(foot);
        // The legs are longer by `foot` because the spot is raised by `foot`; they still reach as
        // low as those of an arch that is not raised. Closing times fall by 0.05 seconds per arch,
        // so the farthest closes first.
        var arch = PaperFolds.Arch(passed - 2.6, radius, 2.4f, Depth + foot + 1.5f, course.Bar(19.4) - 0.05 * number, number % 2 == 0 ? [colors.Shade, colors.Flame] : [colors.Flame, colors.Amber]);
        // The camera flies through the arch, which would otherwise fade.
        arch.Add<Landmark>();
        course.Put(arch, spot with { Place = spot.Place with { X = middle } });
    }

    // The legs of an arch stand in stars of folded paper, which stay when the arch closes.
    private void AddFeet(Spot middle, float radius, double time, Material low, Material high)
    {
        // For a radius of 6, the large stars stand 6 to each side and the smaller ones 9.4, a
        // little further back.
        foreach (var side in new[] { -1, 1 })
        {
            course.Put(Paper.Hill(time, 7.4f, 4.2f, low, 8), At(side * radius, -0.6f));
            course.Put(Paper.Hill(time, 5, 2.6f, high, 7), At(side * (radius + 3.4f), -2));
        }

        Spot At(float right, float ahead)
        {
            // The offset is turned by the yaw of the path before the move, so `right` means right
            // of the line's heading. At yaw 0 it stays as it is.
            var away = Vector3.Transform(new(right, 0, ahead), Maths.FromEuler(new(0, middle.Yaw, 0)));
            return middle.Moved(away.X, away.Z).Up(-Depth - 0.6f);
        }
    }

    // The land turns into a sea with boats and rising lanterns.
    private void AddSea()
    {
        var waves = Waves;
        waves.Spread();
        SailAlong(waves.Level);
        foreach (var (i, time) in course.Beats(course.Phrase(6) + 2, course.Phrase(8) - 0.6, 2).Index())
        {
            // Until phrase 7 every boat is on the left, because the red hill sails on the right.
            // After that, they alternate.
            var isLeft = i % 2 == 0 || time < course.Phrase(7);
            var spot = course.Side(time, isLeft, 5 + 12 * Any(i, 30)) with { Yaw = 44 * Any(i, 31) - 22 };
            var goes = Math.Min(time + 0.4, course.Phrase(8) - 3 * beat);
            // The difference of two spots at the same time cancels the position of the path and
            // leaves a push of 26 units outward.
            var away = course.Side(time, isLeft, 26).Place - course.Side(time, isLeft, 0).Place;
            var boat = new SceneObject("Sailing");
            boat.Part("Boat", default).Leaves(goes, away, 2.4f).Part("Comes", default).Grows(time - 6, 0.6f)
                .Take(Paper.Boat(beat, 1.2f + 0.8f * Any(i, 32), i % 3 == 0 ? colors.Accent : colors.Paper, i % 3 == 0 ? colors.Paper : colors.Accent));
            course.Put(boat, spot with { Place = spot.Place with { Y = waves.Level } });
        }

        // The two lists are joined before counting, so the sides keep alternating when the violins
        // take over from the bells.
        foreach (var (i, note) in course.Song.Notes("bells", course.Phrase(6), course.Phrase(7))
            .Concat(course.Song.Notes("violins", course.Phrase(7), course.Phrase(8))).Index())
        {
            var rising = new SceneObject("Rising");
            // The rise takes 5 seconds, but the line passes after 2.4. With the sine easing, the
            // lantern has then covered about two thirds of the way.
            rising.Part("Rise", default).Comes(note, new(0, -Depth, 0), 5, Ease.OutSine).Take(Paper.Lantern(note, 1.1f, lantern, dark, glow, candle));
            course.Put(rising, course.Side(note + 2.4, i % 2 == 0, 3 + 7 * Any(i, 33)).Up(1.5f).Straight);
        }

        Sky.Voyage(course.Phrase(7) - 0.6, course.Phrase(8)).SetParent(course.Root);
        waves.SendFoam([.. course.Song.Notes("drums", course.Phrase(7), course.Bar(28))], course.Phrase(8));

        // Pillars below the path make it a bridge.
        foreach (var tap in course.Song.Taps.Where(IsSea))
        {
            // Raised stretches have no pillars, since the path there leaves the height of the
            // floor.
            if (course.Raised.Any(part => tap >= part.From && tap <= part.To)) continue;
            var spot = course.On(tap);
            // The height of the spot cancels out: from its foot at `Depth` below the spot, the
            // pillar ends 0.4 below the floor height. With a depth of 10 and spot and floor at 0,
            // it is 9.6 tall and reaches from -10 to -0.4.
            course.Solid("Prism 4", spot.Up(-Depth), new(0.9f, Depth - 0.4f - spot.Place.Y + course.FloorAt(tap).Height, 0.9f), colors.Path);
        }
    }

    /// <summary>
    /// Fills phrases 8 and 9 beat by beat, then adds the balls, clouds and cranes.
    /// </summary>
    private void AddMorning()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(8), course.Phrase(10)).Index())
        {
            // Skips the whole beat, including its kite, where a poster stands.
            if (IsPoster(time + Lead)) continue;
            // Of three beats, the first stays empty, the second gets a fan and the third a
            // pinwheel.
            if (i % 3 == 1) AddFan(i, time);
            else if (i % 3 == 2) AddPinwheel(i, time);
            if (i % 4 == 0 && time < course.Phrase(9) - 3)
                course.Put(Paper.Kite(time, beat, 1.8f, colors.Accent, colors.Paper),
                    course.Side(time + 2.5, i % 8 == 0, 13 + 4 * Any(i, 40)).Up(3 + 3 * Any(i, 41)).Straight);
        }

        // The last pinwheel is the largest, and stands low enough to leave the corners free.
        var last = course.Phrase(9) - 0.3;
        const float size = 3.4f, low = 6.4f;
        // The stem is shorter by as much as the wheel is lowered, so it still ends at the depth of
        // the land.
        course.Put(Paper.Pinwheel(last - 2.4, beat, 12, size, colors.Paper, colors.Accent, colors.Peak, Depth - low),
            course.On(last).Straight.Moved(4.4f, -6.5f).Up(-low));

        foreach (var (i, kick) in course.Song.Notes("kick", course.Phrase(8), course.Phrase(9)).Index())
        {
            var isLeft = i % 2 == 0;
            // The sideways speed points away from the path on both sides, so no ball flies across
            // the line.
            course.Put(PaperFolds.Ball(kick, 1.3f, new(isLeft ? -2 : 2, 17 + 3 * Any(i, 42), 9), i % 3 == 0 ? colors.Accent : colors.Paper),
                course.Side(kick + 1.2, isLeft, 4 + 4 * Any(i, 43)).Up(-Depth).Straight);
        }

        Sky.Dance(course.Phrase(8), course.Phrase(9) - 0.4, course.Song.BarLength).SetParent(course.Root);
        SpreadClouds(course.Phrase(9), course.Phrase(10));
        LeadTheCranes(course.Phrase(9) - 0.6, 9.4f);
    }

    // The land blooms, and the path leads into the red hill.
    private void AddFinale()
    {
        var end = course.Song.End;
        Sky.Return(course.Phrase(10) - 0.6).SetParent(course.Root);
        Rejoice(end, 60);
        OpenTheHill(end);
        // The hill rolls out its tongue.
        const int sheets = 8;
        var leg = course.Song.Taps[^1];
        // The sheets together cover 80% of the last leg. A leg of 20 units gives 8 sheets of 2
        // units each.
        var length = 0.8f * Vector3.Distance(course.Way.At(leg), course.Way.At(end)) / sheets;
        // Just before the end, the yaw is still that of the last leg. Turned by 180 degrees, the
        // tongue rolls from the hill toward the line.
        var mouth = course.On(end - 0.01);
        course.Root.Part("Tongue", mouth.Place + new Vector3(0, 0.02f, 0), new(0, mouth.Yaw + 180, 0))
            .Take(PaperFolds.Carpet(Blooms - 0.6, sheets, 1.9f, length, 0.12f, colors.Path, colors.Tongue));
    }

    // The red hill has a gate at its foot, and at last the petals of a flower open around it.
    private void OpenTheHill(double end)
    {
        const float gate = 5.4f, breadth = 1.8f, width = 34;
        const int petals = 13;
        const string petal = "-0.2,0 -0.5,0.45 -0.34,0.82 0,1 0.34,0.82 0.5,0.45 0.2,0";
        var spot = course.On(end).Moved(0, 8).Straight;
        // Without a closing time, the gate stays open.
        course.Put(PaperFolds.Arch(course.Bar(37) + 2 * beat, gate, breadth, Depth + 1.5f, null, colors.Accent, colors.Paper), spot);
        // The path leads into a light as wide as the gate.
        var light = new SceneObject("Light");
        // A half disc of 25 points from 0 to 180 degrees. Its radius is 5.4 - 0.72 = 4.68, so its
        // rim hides behind the paper of the arch.
        light.Board(Ink.Shape(Enumerable.Range(0, 25).Select(static i => (gate - breadth * 0.4f) * new Vector2(MathF.Cos(i * MathF.PI / 24), MathF.Sin(i * MathF.PI / 24)))),
            new(0, -0.8f, 0), 1, 1, 0.1f, star);
        light.Grows(course.Phrase(10) + 2 * beat);
        course.Put(light, spot.Moved(0, 0.6f));
        var hill = new SceneObject("Last hill");
        hill.Add<Landmark>();
        hill.Part("Comes", default).Comes(course.Phrase(10) + beat, new(0, -32, 0), 0.7f).Take(RedHill.Build(width, smiles: end + 0.5, face: 0.68f));
        course.Put(hill, spot.Moved(0, 0.33f * width).Up(-Depth - 1));
        var crown = new SceneObject("Crown of petals");
        // The 13 petals of the front ring fan out from -110 to 110 degrees; the ring behind is
        // turned by half a gap to fill the spaces. Neighbors differ by 0.1 in depth, so
        // overlapping petals do not share a plane. The middle petal opens first, and the outermost
        // follow 0.36 seconds later.
        foreach (var (ring, (length, paper)) in new[] { (9f, colors.Flame), (13f, colors.Shade) }.Index())
            for (var i = 0; i < petals; i++)
                crown.Part("Turn", new(0, 4, ring), new(0, 0, 220f * (i + ring / 2f) / (petals - 1) - 110)).Part("Petal", new(0, 6, 0.1f * (i % 2)))
                    .Grows(Blooms + 0.06 * Math.Abs(i - petals / 2), 0.5f).Board(petal, default, 0.56f * length, length, 0.1f, paper);
        course.Put(crown, spot.Moved(0, 0.36f * width));
    }

    /// <summary>
    /// True within 1% of a beat around an odd beat, counted from time 0. With a beat of 0.5, 1.5
    /// passes (beat 3), 1.0 fails (beat 2) and 1.6 fails (3.2 beats).
    /// </summary>
    private bool IsOffBeat(double time) => Math.Round(time / beat) % 2 == 1 && Math.Abs(time / beat - Math.Round(time / beat)) < 0.01;

    // Adds a fan that is lower than the path, so that it does not hide the line.
    private void AddFan(int number, double time)
    {
        // The spot sinks by the size and the foot shrinks by it, so fans of every size end 0.3
        // below the depth of the land. The distance grows with the size too, which keeps wide fans
        // off the path.
        var size = 3.4f + 1.4f * Any(number, 50);
        course.Put(Paper.Fan(time, size, colors.Accent, number % 3 == 0 ? colors.Hill : colors.Peak, foot: Depth - size),
            course.Side(time + Lead, number % 2 == 0, size + 1 + 3 * Any(number, 51)).Up(-size - 0.3f).Straight);
    }

    /// <summary>
    /// Sides change in pairs here: numbers 2, 5, 8 and 11 stand right, left, left and right, so the
    /// pinwheels do not simply mirror the fans.
    /// </summary>
    private void AddPinwheel(int number, double time)
    {
        var size = 2.4f + 0.8f * Any(number, 60);
        course.Put(Paper.Pinwheel(time - 1.2, beat, 12, size, colors.Paper, colors.Accent, colors.Peak, Depth - size),
            course.Side(time + Lead, number % 4 < 2, size + 1.5f + 3 * Any(number, 61)).Up(-size - 0.3f).Straight);
    }

    // Paper flaps open along the path.
    private void AddFlaps(double time)
    {
        // The flaps stand on the left when the line heads right, and the other way round.
        var isLeft = course.On(time).Yaw > 0;
        // The gap between flaps is the distance the line runs in half a beat, which is also the
        // delay between them, so they open in step with the line. The spot keeps its yaw, so the
        // row follows the path.
        course.Put(PaperFolds.Flaps(time, 7, beat / 2, beat / 2 * Hero.SPEED, isLeft, colors.Accent, colors.Paper),
            course.Side(time + beat / 4, isLeft, 1.6f).Up(-0.6f));
    }

    /// <summary>
    /// Throws `count` pieces of confetti on each side of the path, from just below it.
    /// </summary>
    private void Rejoice(double time, int count)
    {
        foreach (var isLeft in new[] { true, false })
            course.Put(Paper.Confetti(time, count, candle, new(1, 0.95f, 0.85f)), course.Side(time, isLeft, 1.5f).Up(-1));
    }
}

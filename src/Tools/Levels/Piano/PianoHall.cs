using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The hall around the piano, with an organ, a round window, and the conductor, who also plays a bass, drums, a violin and a harp.</summary>
internal sealed class PianoHall(CourseBuilder course, PianoPaint paint, Views views)
{
    private const float Distance = Daybreak.Distance;

    // Distance from the camera to the stage of the hall (`Stage`), and the height of a musician's waist on the stage (`Waist`).
    private const float Stage = 77, Waist = -25;

    /// <summary>
    /// Directions of the conductor in degrees to the right of straight ahead: with the double bass (`Bass`), with the violin (`Moon`), with the harp
    /// (`Boxes`), and before the climax (`Rise`).
    /// </summary>
    public const float Bass = 18, Moon = -12, Boxes = 4, Rise = 10;

    // Height in world units by which the contents of the hall are raised, so that they meet the horizon.
    private const float Floor = 5.5f;

    private SceneObject hall = new("Hall");
    private readonly float beat = (float)course.Song.BarLength / 2;

    public SceneObject Build()
    {
        hall.Add<Backdrop>();
        hall.Surround(paint.Hall, Distance + 8);
        // The corners of the hall are cut off, because they would be too far away to be drawn.
        foreach (var angle in new[] { -45, 45 })
            hall.Part("Side", default, new(0, angle, 0)).Solid("Quad", new(0, -10, Distance + 10), new(76, 80, 1), paint.Hall);
        // The contents of the hall move with the horizon, so that they seem to stand on the ground when the camera rises.
        var all = hall;
        hall = views.Horizon(hall).Part("Last view", default).Floats(course.Song.End, 2, 1, new(0, -7, 0)).Part("Floor", new(0, Floor, 0));
        var (organ, window) = (course.Phrase(2) + 0.1, course.Phrase(9) - 0.8);
        AddRail();
        DrawCurtain(organ);
        CloseCurtain(course.Phrase(8), course.Phrase(9));
        OpenTheNight(organ);
        RaiseOrgan(organ);
        LightWindow(window);
        SeatGuests();
        PlayAlone();
        LookInside(course.Phrase(5), course.Phrase(6));
        LeadAll();
        return all;
    }

    // Hangs a curved curtain in front of the organ until the organ appears.
    private void DrawCurtain(double time)
    {
        const float distance = 78, width = 3.4f;
        const int folds = 24;
        for (var i = 0; i < folds; i++)
            foreach (var side in new[] { -1, 1 })
                hall.Part("Curtain", new(side * (i + 0.5f) * width, -14, distance - MathF.Max(i - 11, 0) * 2.4f))
                    .Leaves(time - 0.9 + (folds - i) * 0.02, new(side * 74, 0, 0), 1.8f, Ease.InOutCubic)
                    .Solid("Prism 8", default, new(width * 0.9f, 44, width), paint.Curtain);
    }

    // Hangs a curtain behind the conductor and his shadow until the climax.
    private void CloseCurtain(double from, double to)
    {
        const float apart = 2.6f;
        const int folds = 13;
        for (var i = 0; i < folds; i++)
            foreach (var side in new[] { -1, 1 })
            {
                var fold = hall.Part("Side", default, new(0, Rise, 0)).Part("Comes", default).Comes(from - 0.9, default, 0.1f)
                    .Part("Goes", default).Leaves(to + 1, default, 0.1f)
                    .Part("Closes", default).Unfolds(from - 0.9 + i * 0.02, new(0, side * 110, 0), 1, Ease.InOutCubic)
                    .Part("Opens", default).Ticks(to - 0.5 + (folds - i) * 0.02, 1.1f, 1, new(0, side * 110, 0), Ease.InOutCubic)
                    .Part("Fold", default, new(0, side * (i + 0.5f) * apart, 0));
                fold.Solid("Cube", new(0, -8, Stage + 1.6f), new(3, 44, 0.4f), paint.Curtain);
                fold.Solid("Cube", new(0, -8, Stage + 2.1f), new(3.9f, 44, 0.2f), paint.Shade);
            }
    }

    // Adds a rail in front of the musicians.
    private void AddRail()
    {
        const float width = 22.8f, height = 7, apart = 7.5f;
        for (var angle = -72; angle <= 72; angle += 18)
        {
            var rail = hall.Part("Side", default, new(0, angle, 0)).Part("Rail", new(0, -28, Stage - 6));
            rail.Solid("Cube", new(0, height / 2, 0), new(width, height, 0.4f), paint.Rail);
            rail.Solid("Cube", new(0, height, -0.1f), new(width, 0.5f, 0.8f), paint.Trim);
            for (var post = -1; post <= 1; post++) rail.Solid("Cube", new(post * apart, height / 2, -0.3f), new(0.35f, height, 0.2f), paint.Trim);
        }
    }

    // At the start the conductor stands in front of the curtain. When the camera returns from the keys, his shadow leads in the light on the curtain.
    private void OpenTheNight(double organ)
    {
        const double back = 4;
        var spot = hall.Part("Spot", new(0, Waist + 11, Stage - 3)).Bursts(organ - 0.9, 0.02f, 0.4f);
        spot.Solid("Cylinder 40", default, new(27, 0.1f, 27), paint.Limelight, new(-90, 0, 0));
        spot.Part("Shadow", new(0, -11, -0.6f)).Comes(back, new(0, -30, 0)).Take(paint.Shadow.Leads(back, beat, 8)).Transform.LocalScale = new(1.2f, 1.2f, 0.1f);
        hall.Part("Opening", new(0, Waist, Stage - 5)).Leaves(1.7, new(0, -34, 0), 0.6f, Ease.InBack).Take(paint.Conductor.Leads(0, beat, 10));
        SwingThePendulum(organ - 0.1, course.Phrase(3) - 1.1);
    }

    // Behind the curtain stands a giant metronome. The conductor rides on the weight of its pendulum, which turns back on each beat.
    private void SwingThePendulum(double from, double to)
    {
        const float height = 16;
        var (wood, light) = (paint.Conductor.Varnish, paint.Conductor.Linen);
        var clock = hall.Part("Metronome", new(0, -38, Stage - 2.5f)).Leaves(to, new(0, -44, 0), 0.8f, Ease.InBack)
            .Part("Comes", default).Comes(from - 0.7, new(0, -44, 0), 1, Ease.OutCubic).Part("Size", default);
        clock.Transform.LocalScale = new(1.05f);
        clock.Board("-12,0 12,0 5.6,33 4.4,35 -4.4,35 -5.6,33", default, 1, 1, 0.1f, wood);
        clock.Board("-9,4 9,4 4.2,31 -4.2,31", new(0, 0, -0.2f), 1, 1, 0.1f, paint.Lamplight);
        for (var mark = 0; mark < 9; mark++)
            clock.Solid("Cube", new(0, 10 + 2.4f * mark, -0.4f), new(mark % 2 == 0 ? 4.4f : 2.6f, 0.35f, 0.1f), paint.Trim);
        var hand = clock.Part("Hand", new(0, 5, -0.7f)).Sways(from - 2 * beat, beat, 16, new(0, 0, 22));
        hand.Solid("Cube", new(0, height / 2, 0), new(0.7f, height, 0.1f), light);
        hand.Board("-4.4,16 4.4,16 3.2,11 -3.2,11", new(0, 0, -0.7f), 1, 1, 0.1f, paint.Trim);
        var rider = hand.Part("Rider", new(0, 18.4f, -0.5f));
        rider.Transform.LocalScale = new(0.72f);
        rider.Take(paint.Conductor.Leads(from - beat, beat, 12));
    }

    // The pipes of the organ rise one after another, and then jump with the notes of the piano.
    private void RaiseOrgan(double time)
    {
        const float foot = -28, apart = 2.3f;
        const int pairs = 8;
        for (var i = 0; i < pairs; i++)
            foreach (var side in i == 0 ? (ReadOnlySpan<int>)[1] : [-1, 1])
            {
                // The pipes are shortest in the middle, behind the conductor.
                var height = 11 + 1.9f * i + 2.5f * MathF.Abs(MathF.Cos(i * MathF.PI / 6));
                var pipe = hall.Part("Pipe", new(side * i * apart, foot, Distance - 2)).Rises(time + i * 0.09, new(0, -24, 0), 1.1f, Ease.OutBack)
                    .Part("Voice", default).Answers(Played("piano", time + 2, course.Song.End).Where(note => note.Pitch % pairs == i),
                        static voice => (voice.move, voice.release) = (new(0, 2.4f, 0), 0.6f));
                pipe.Solid("Cylinder 10", new(0, height / 2, 0), new(1.7f, height, 1.7f), paint.Pipe);
                pipe.Solid("Cube", new(0, height * 0.42f, -0.9f), new(0.9f, 0.5f, 0.2f), paint.Hall);
            }
    }

    // Guests sit in boxes on both sides, which light up with the music.
    private void SeatGuests()
    {
        const float apart = 5.4f, first = 15, wall = Stage + 3.4f, foot = -24, tier = 8.2f;
        const int columns = 10;
        const string arch = "-2.6,0 2.6,0 2.6,3.4 2.2,4.6 1.3,5.4 0,5.7 -1.3,5.4 -2.2,4.6 -2.6,3.4";
        const string guests = "-2.2,0 2.2,0 2,1.2 1.5,1.6 1.6,2.4 1.1,2.9 0.6,2.4 0.7,1.6 0,1 -0.6,1.9 -0.5,2.7 -1,3.2 -1.5,2.7 -1.4,1.9 -2,1.4";
        var boxes = hall.Part("Boxes", default);
        boxes.Add<StaticObjectsContainer>();
        var (left, right) = (new Queue<double>(course.Notes("piano", 8)), new Queue<double>(course.Notes("piano", 7)));
        for (var i = 0; i < columns; i++)
            foreach (var side in new[] { -1, 1 })
            {
                var angle = side * (first + i * apart);
                var column = boxes.Part("Column", default, new(0, angle, 0)).Part("Wall", new(0, foot, wall));
                column.Solid("Cube", new(0, tier, 0.6f), new(7.6f, 2 * tier + 4, 0.2f), paint.Rail);
                var time = (side > 0 ? right : left).TryDequeue(out var note) ? note : course.Phrase(9);
                for (var row = 0; row < 2; row++)
                {
                    var place = new Vector3(0, row * tier + 2, 0);
                    column.Board(arch, place + new Vector3(0, 0, 0.3f), 1, 1, 0.1f, paint.Hall);
                    column.Board(guests, place + new Vector3(0, 0, -0.4f), 1, 1, 0.1f, paint.Guests);
                    column.Solid("Cube", place + new Vector3(0, -0.4f, -0.6f), new(7.4f, 1, 0.3f), paint.Trim);
                    hall.Part("Side", default, new(0, angle, 0)).Part("Light", new Vector3(0, foot, wall) + place).Grows(time + row * beat / 2, 0.4f)
                        .Board(arch, default, 0.94f, 0.96f, 0.1f, paint.Lamplight);
                }
            }
    }

    private void LightWindow(double time)
    {
        var rose = hall.Part("Window", new(0, -8.5f, Distance + 2)).Grows(time, 1.2f, Ease.OutQuint);
        rose.Solid("Cylinder 40", default, new(16, 0.1f, 16), paint.Window, new(-90, 0, 0));
        for (var i = 0; i < 8; i++) rose.Solid("Cube", new(0, 0, -0.3f), new(0.35f, 16, 0.1f), paint.Hall, new(0, 0, i * 22.5f));
        rose.Solid("Cylinder 24", new(0, 0, -0.5f), new(4.4f, 0.1f, 4.4f), paint.Hall, new(-90, 0, 0));
        // In phrase 11, a star of rays grows around the window.
        const int rays = 14;
        var bright = course.Phrase(11) - 0.2;
        var star = hall.Part("Rays", new(0, -8.5f, Distance + 5)).Ticks(bright, 60, 1, new(0, 0, 80), Ease.Linear);
        for (var i = 0; i < rays; i++)
            star.Part("Ray", default, new(0, 0, 360f * i / rays)).Grows(bright + i % 7 * beat / 2, 0.6f)
                .Wedge(i % 2 == 0 ? 41 : 30, 10, paint.Ray, isTipOut: true);
    }

    // The conductor plays one instrument after another in a spotlight.
    private void PlayAlone()
    {
        var player = paint.Soloist;
        var (bass, keys, violin, harp, rise) = (course.Phrase(3), course.Phrase(4), course.Phrase(6), course.Phrase(7), course.Phrase(8));
        Play(player.PlaysBass(bass, beat, 16), bass, keys, new(1, -26, Stage - 9), 1.35f, Bass, light: 42);
        Play(player.PlaysViolin(violin, beat, 16), violin, harp - 0.4, new(0, Waist + 2, Stage), 1.25f, Moon, disc: paint.Moonlight);
        Play(player.PlaysHarp(Played("piano", harp, rise), harp, beat, 16), harp + 0.1, rise - 0.4,
            new(0, Waist - 3, Stage - 2), 1.7f, Boxes - 9, light: 38);
    }

    // In phrase 5, the lid of the piano hides the hall, and the conductor looks in over the rim.
    private void LookInside(double from, double to)
    {
        const float size = 4.5f, rim = -21;
        var lid = hall.Part("Lid", default).Comes(from - 1.2, new(0, 90, 0), 0.4f, Ease.OutQuad)
            .Part("Opens", default).Leaves(to - 1.1, new(0, 60, 0), 1.5f, Ease.InOutSine);
        for (var angle = -72; angle <= 72; angle += 24)
        {
            var board = lid.Part("Side", default, new(0, angle, 0)).Part("Board", new(0, rim, Stage - 1));
            board.Solid("Cube", new(0, 25, 0), new(33, 56, 0.2f), paint.Lid);
            // The lid reflects the strings.
            for (var cord = -3; cord <= 3; cord++) board.Solid("Cube", new(cord * 4.6f, 25, -0.3f), new(0.35f, 56, 0.1f), paint.Trim);
        }

        var giant = hall.Part("Giant", new(0, rim - 2, Stage - 4)).Comes(from + 0.2, new(0, -32, 0), 1.2f)
            .Part("Ducks", default).Leaves(to - 0.9, new(0, -38, 0), 0.6f, Ease.InBack);
        giant.Transform.LocalScale = new(size);
        giant.Take(paint.Conductor.Looks(from, beat, 8));
        foreach (var side in new[] { -1, 1 }) giant.Part("Hand", new(side * 2.9f, 0.5f, -1.5f)).Take(paint.Conductor.Grips(side));
        // Wide windows also show two giant hammers, which strike alternately.
        foreach (var side in new[] { -1, 1 })
        {
            var blows = course.Beats(from + (side > 0 ? 2 * beat : 0), to - 1, every: 2).Select(static blow => new PlayedNote(blow, 0, 1));
            var hammer = hall.Part("Side", default, new(0, side * 31, 0)).Part("Hammer", new(0, rim - 11, Stage - 3)).Comes(from + 0.4, new(0, -40, 0), 1)
                .Part("Goes", default).Leaves(to - 1.3, new(0, -44, 0), 0.7f, Ease.InBack).Part("Raised", default, new(0, 0, side * -14))
                .Part("Falls", default).Answers(blows, blow => (blow.turn, blow.attack, blow.release) = (new(0, 0, side * 34), 0.1f, 1));
            hammer.Solid("Cube", new(0, 13, 0), new(1.6f, 26, 0.1f), paint.Conductor.Varnish);
            hammer.Board("-2,21 4,19.5 9,20 12.4,22.4 13.6,25.5 12.4,28.6 9,31 4,31.5 -2,30", new(0, 0, -0.2f), -side, 1, 0.1f, paint.Conductor.Linen);
            hammer.Board("-3,22.4 5,23.4 9,25.5 5,27.6 -3,28.6", new(0, 0, -0.4f), -side, 1, 0.1f, paint.Rail);
        }
    }

    private void LeadAll()
    {
        var (rise, climax, all, last) = (course.Phrase(8), course.Phrase(9), course.Phrase(10), course.Phrase(11));
        // The musicians stay on stage long after the finish.
        var end = course.Song.End + 60;
        // The conductor turns back to the middle together with the camera.
        var leader = hall.Part("Side", default, new(0, Rise, 0)).Ticks(climax - 0.6, 2, 1, new(0, -Rise, 0), Ease.InOutSine);
        // A circle of light on the curtain shows the conductor's shadow, which grows with each bar before the climax.
        leader.Part("Light", new(0, -11, Stage - 1.7f)).Leaves(climax - 0.5, new(0, -44, 0), 1, Ease.InBack)
            .Part("Halo", default).Grows(rise - 0.1, 1, Ease.InOutSine)
            .Part("Growth", default).Swells(rise + beat, 6 * beat, 1, new(1.4f))
            .Solid("Cylinder 48", default, new(29.5f, 0.1f, 29.5f), paint.Limelight, new(-90, 0, 0));
        var shadow = leader.Part("Shadow", new(0, Waist, Stage - 2.8f)).Leaves(climax - 0.5, new(0, -44, 0), 1, Ease.InBack)
            .Part("Comes", default).Comes(rise, new(0, -30, 0), 0.9f, Ease.OutCubic);
        for (var bar = 1; bar < 4; bar++)
            shadow = shadow.Part("Growth", default).Swells(rise + 2 * bar * beat - 0.1, 0.5f, 1, new(1.17f), Ease.OutBack);
        shadow.Take(paint.Shadow.Leads(rise, beat, 8)).Transform.LocalScale = new(1.15f, 1.15f, 0.1f);
        var growth = leader.Part("Leader", new(0, Waist, Stage - 4)).Comes(rise - 0.9, new(0, -26, 0), 0.9f)
            // At the end the conductor towers over the piano.
            .Part("Towers", default).Floats(course.Song.End - 5 * beat, 2 * beat, 1, new(0, 7, 0))
            .Part("Room", default).Swells(all, 0.8f, 1, new(0.77f))
            .Part("Growth", default).Swells(climax - 0.2, 0.8f, 1, new(1.6f), Ease.OutBack).Part("Size", default);
        growth.Transform.LocalScale = new(0.8f);
        growth.Take(paint.Conductor.Leads(rise, beat, 56));
        Play(paint.Soloist.PlaysViolin(all, beat, 32), all, end, new(-18.5f, Waist, Stage), 0.76f, light: 0);
        Play(paint.Soloist.PlaysBass(all, beat, 32), all + beat, end, new(18, Waist, Stage), 0.8f, light: 0);
        // Musicians at the sides, for wide windows.
        Play(paint.Soloist.PlaysDrums(Played("kettledrums", last, end), Played("kettledrums", last, end), beat, 32), last, end,
            new(37, -20, Stage), 0.8f, light: 0);
        Play(paint.Soloist.PlaysViolin(last, beat, 24), last + beat, end, new(-34, Waist, Stage), 0.85f, light: 0);
    }

    private void Play(SceneObject player, double from, double to, Vector3 place, float size, float angle = 0, float light = 29, Material? disc = null)
    {
        var stage = hall.Part("Side", default, new(0, angle, 0)).Part("Player", place).Leaves(to - 0.5, new(0, -34, 0), 0.5f, Ease.InBack);
        if (light > 0)
            stage.Part("Light", new(0, -14 - place.Y, Stage + 0.9f - place.Z)).Grows(from - 0.6, 0.9f, Ease.InOutSine)
                .Solid("Cylinder 40", default, new(light, 0.1f, light), disc ?? paint.Limelight, new(-90, 0, 0));
        stage.Part("Rise", default).Comes(from - 0.5, new(0, -26, 0), 0.9f).Take(player);
        player.Transform.LocalScale = new(size);
    }

    private PlayedNote[] Played(string voice, double from, double to) =>
        [.. course.Song.Played(voice).Where(note => note.Time > from - 0.1 && note.Time < to - 0.1)];
}

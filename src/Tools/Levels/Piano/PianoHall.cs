using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The hall around the piano, with its boxes, an organ and a round window.</summary>
internal sealed class PianoHall(CourseBuilder course, PianoPaint paint, Views views)
{
    private const float Distance = Daybreak.Distance, Stage = PianoStage.Distance;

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
        var organ = course.Phrase(2) + 0.1;
        var window = course.Phrase(9) - 0.8;
        AddRail();
        DrawCurtain(organ);
        CloseCurtain(course.Phrase(8), course.Phrase(9));
        RaiseOrgan(organ);
        LightWindow(window);
        SeatGuests();
        new PianoStage(course, paint, hall).Build();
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
                var fold = hall.Part("Side", default, new(0, PianoStage.Rise, 0)).Part("Comes", default).Comes(from - 1.8, default, 0.05f)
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
        // The rail reaches down behind the ground, so that nobody sees below it.
        const float width = 22.8f, height = 7, apart = 7.5f, depth = 14;
        for (var angle = -108; angle <= 108; angle += 18)
        {
            var rail = hall.Part("Side", default, new(0, angle, 0)).Part("Rail", new(0, -28, Stage - 6));
            rail.Solid("Cube", new(0, (height - depth) / 2, 0), new(width, height + depth, 0.4f), paint.Rail);
            rail.Solid("Cube", new(0, height, -0.1f), new(width, 0.5f, 0.8f), paint.Trim);
            for (var post = -1; post <= 1; post++) rail.Solid("Cube", new(post * apart, height / 2, -0.3f), new(0.35f, height, 0.2f), paint.Trim);
        }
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
                    .Part("Voice", default)
                    .Answers(Played("piano", time + 2, course.Song.End).Where(note => note.Pitch % pairs == i), move: new(0, 2.4f, 0), release: 0.6f);
                pipe.Solid("Cylinder 10", new(0, height / 2, 0), new(1.7f, height, 1.7f), paint.Pipe);
                pipe.Solid("Cube", new(0, height * 0.42f, -0.9f), new(0.9f, 0.5f, 0.2f), paint.Hall);
            }
    }

    // Guests sit in boxes on both sides, which light up with the music.
    private void SeatGuests()
    {
        const float apart = 5.4f, first = 15, wall = Stage + 3.4f, foot = -24, tier = 8.2f;
        const int columns = 18;
        const string arch = "-2.6,0 2.6,0 2.6,3.4 2.2,4.6 1.3,5.4 0,5.7 -1.3,5.4 -2.2,4.6 -2.6,3.4";
        const string guests = "-2.2,0 2.2,0 2,1.2 1.5,1.6 1.6,2.4 1.1,2.9 0.6,2.4 0.7,1.6 0,1 -0.6,1.9 -0.5,2.7 -1,3.2 -1.5,2.7 -1.4,1.9 -2,1.4";
        var boxes = hall.Part("Boxes", default);
        boxes.Add<StaticObjectsContainer>();
        var left = new Queue<double>(course.Notes("piano", 8));
        var right = new Queue<double>(course.Notes("piano", 7));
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
                    column.Face(arch, place + new Vector3(0, 0, 0.3f), 1, 1, paint.Hall);
                    column.Face(guests, place + new Vector3(0, 0, -0.4f), 1, 1, paint.Guests);
                    column.Solid("Cube", place + new Vector3(0, -0.4f, -0.6f), new(7.4f, 1, 0.3f), paint.Trim);
                    hall.Part("Side", default, new(0, angle, 0)).Part("Light", new Vector3(0, foot, wall) + place).Grows(time + row * beat / 2, 0.4f)
                        .Face(arch, default, 0.94f, 0.96f, paint.Lamplight);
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

    private PlayedNote[] Played(string voice, double from, double to) =>
        [.. course.Song.Played(voice).Where(note => note.Time > from - 0.1 && note.Time < to - 0.1)];
}

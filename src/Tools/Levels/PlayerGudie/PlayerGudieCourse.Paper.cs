/*
 * Builds scenery out of crayon strokes and blobs at three depths: hatching and drawings on the
 * ground, a horizon, and a hatched sky behind that horizon. The ground methods turn a time or a
 * distance along the way into a spot and put their objects into the course there. The sky and
 * horizon methods instead hang parts on the `front` object they are given, so they move with it.
 * Times are counted in bars and beats of the song, so the scenery changes with the music.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The crayon strokes that cover the paper, and the landscape behind the large drawings.
internal sealed partial class PlayerGudieCourse
{
    // Covers the ground with long parallel strokes of a crayon.
    private void HatchGround()
    {
        const float apart = 6.5f, half = 75, before = 20, behind = 150;
        const int shapes = 4, steps = 10;
        // The x and y of a point are its position and the third number is the width of the stroke
        // there. Points run from -75 to 75 in steps of 15, and the first and last are 0.6 wide, so
        // the stroke tapers at both ends. Four shapes are built once and reused in turn, so the
        // pattern repeats after 4 * 6.5 = 26 units.
        var strokes = Enumerable.Range(0, shapes).Select(static number => "Plate " + Ink.Stroke([.. Enumerable.Range(0, steps + 1).Select(i =>
            new Vector3(half * (2f * i / steps - 1), 0.9f * Parts.Any(i, number), i % steps == 0 ? 0.6f : 1.8f + 1.4f * Parts.Any(i, number + shapes)))])).ToArray();
        var end = CourseWay.Ahead(course.Song.End) + behind;
        for (var (i, z) = (0, -before); z < end; (i, z) = (i + 1, z + apart))
        {
            // Turns the distance back into a time, which works because the way ahead grows evenly
            // with time. Strokes before the start or past the end, such as the first at z = -20,
            // borrow the first or last moment of the song but keep their own z.
            var time = Math.Clamp(z / CourseWay.Ahead(1), 0, course.Song.End);
            var stroke = new SceneObject("Hatching");
            stroke.Solid(strokes[i % shapes], default, new(1, 0.004f, 1), paints.Hatching, new(0, -16, 0));
            // The origin is the top of the path, so the paper lies at -PathHeight. The extra 0.012
            // lifts the strokes just clear of it.
            course.Put(stroke, course.On(time).Straight with { Place = new(course.Way.MeanX(time, 8, 0.5), 0.012f - PathHeight, z) });
        }
    }

    // Draws large flowers, planets, fish, stars, and notes on the ground beside the path.
    private void DrawOnGround()
    {
        Draw(DrawFlower, 2.5, 5.6);
        Draw(DrawPlanet, 6.7, 9.5);
        Draw(DrawFish, 10.7, 12);
        Draw(DrawStar, 17, 20.6);
        Draw(DrawStar, 21.7, 25.6);
        Draw(DrawNote, 26.7, 30.6);

        void Draw(Func<int, CrayonDrawing> draw, double from, double to)
        {
            const float size = 0.85f, radius = 5.4f, middle = 7.5f;
            const double ahead = 4.5;
            foreach (var (i, time) in course.Beats(course.Bar(from), course.Bar(to), every: 3).Index())
            {
                // A beat without room is left out, but its index still counts, so the sides keep
                // following the beat number.
                if (course.FindRoom(time, i % 2 == 0, radius, 0) is not { } spot) continue;
                // Starts 4.5 seconds early, but not sooner than half a beat before the bar in
                // which the section lies. A section from 6.7 is held back to just before bar 6, so
                // it can't run into the scene before.
                var comes = Math.Max(time - ahead, course.Bar(Math.Floor(from)) - beat / 2);
                var piece = new SceneObject("Drawing on the ground");
                // The turn by 90 degrees lays the upright drawing on the paper. Moving it back by
                // 7.5 * 0.85 = 6.375 brings its middle over the spot, which is the point that was
                // checked for room.
                var flat = piece.Part("Flat", new(0, 0.05f, -middle * size), new(90, 0, 0));
                flat.Transform.LocalScale = new(size, size, 0.45f);
                flat.Take(draw(i % 2 == 0 ? -1 : 1).Draw(comes, comes + 0.5, comes + 1, paints.Outline, paints.BlankPaper).Within(comes, time + 3));
                course.Put(piece, spot.Straight);
            }
        }
    }

    // Covers the sky behind the landscapes with steep parallel strokes of a crayon.
    private void HatchSky(SceneObject front)
    {
        const int count = 40;
        const float apart = 11, height = 90;
        var sky = front.Part("Sky", new(0, -30, 125));
        for (var i = 0; i < count; i++)
        {
            // A stroke leans 50 to the right over its height of 90. The random widths depend on
            // the index alone, so the sky looks the same at each build.
            var stroke = Ink.Stroke(new(0, 0, 3), new(16, height / 3, 3 + 2.4f * Parts.Any(i, 1)), new(34, height * 2 / 3, 3 + 2.4f * Parts.Any(i, 2)), new(50, height, 2));
            // The 25 taken off is half the lean, which centres the strokes about the middle: they
            // start from x = -245 to 184. The sheet is made lying down, and the turn by -90
            // degrees stands it up.
            sky.Solid("Sheet " + stroke, new(apart * (i - count / 2f) - 25, 0, 0), Vector3.One, paints.SkyHatching, new(-90, 0, 0));
        }
    }

    // Draws hills, clouds, or waves along the horizon of each sheet.
    private void DrawHorizons(SceneObject front)
    {
        // Neighbouring ranges share a bar number, so one landscape sinks as the next is drawn.
        // Between bars 15 and 16 there is none.
        Hills(1, 6, "2E9C6C", "3CB48C", "7CC8FF");
        Clouds(6, 10, "FFFFFF", "FF8FA8");
        Waves(10, 15, "2E9CC8", "54C4E4");
        Waves(16, 21, "2E9C9C", "54C4B4");
        Hills(21, 26, "3A2A8C", "4A38A8", "FFD23E");
        Hills(26, 31, "2E4AA8", "3A5CC8", "7CC8FF");
        Hills(31, 50, "3CB48C", "5CCC7C", "FFC21E");

        void Hills(double from, double to, string near, string far, string top)
        {
            var drawing = new CrayonDrawing(0.05f);
            var whole = drawing.Joint(0, 0);
            drawing.Blob(whole, paints.Crayon(far), (-30, -4), (-26, 4), (-17, 9), (-8, 5), (-3, -4));
            drawing.Blob(whole, paints.Crayon(far), (3, -4), (9, 6), (18, 10), (27, 5), (32, -4));
            drawing.Blob(whole, paints.Crayon(near), (-15, -4), (-10, 3), (0, 6), (9, 3.4f), (16, -4));
            drawing.Blob(whole, paints.Crayon(near), (-44, -4), (-36, 4), (-27, 4), (-20, -4));
            drawing.Blob(whole, paints.Crayon(near), (20, -4), (26, 4), (36, 4), (44, -4));
            Lay(drawing, from, to);
        }

        void Clouds(double from, double to, string near, string far)
        {
            var drawing = new CrayonDrawing(0.05f);
            var whole = drawing.Joint(0, 0);
            foreach (var (i, x) in new[] { -30f, -10, 10, 30, -20, 0, 20 }.Index())
            {
                // The first four entries form the raised far row. The last three stand lower, at
                // the x positions between them.
                var y = i < 4 ? 2.5f : 0;
                drawing.Blob(whole, paints.Crayon(i < 4 ? far : near), (x - 11, y - 4), (x - 10, y + 1), (x - 6, y + 1.6f), (x - 4, y + 5), (x + 1, y + 5.6f), (x + 4, y + 2.4f), (x + 9, y + 2), (x + 11, y - 4));
            }

            Lay(drawing, from, to);
        }

        void Waves(double from, double to, string near, string far)
        {
            var drawing = new CrayonDrawing(0.05f);
            for (var row = 0; row < 2; row++)
            {
                // A joint for each row lets the two rows drift in opposite directions.
                var wave = drawing.Joint(0, 0);
                wave.Part.Floats(0, 2 * beat, -1, new(row == 0 ? 3 : -3, 0, 0));
                var points = new List<(float, float)> { (-46, -4) };
                for (var i = -5; i <= 5; i++)
                {
                    // Row 1 is 3 lower and shifted by 4, half the distance between crests. Its
                    // last point is at 44 + 1.6 = 45.6, still short of the corner at 46, so the
                    // outline doesn't fold back. Wider rows need wider corners.
                    var (x, y) = (8f * i + 4 * row, 4f - 3 * row);
                    points.AddRange([(x - 4, y - 1), (x - 1, y + 2.4f), (x + 1.6f, y + 2)]);
                }

                points.Add((46, -4));
                drawing.Blob(wave, paints.Crayon(row == 0 ? far : near), [.. points]);
            }

            Lay(drawing, from, to);
        }

        void Lay(CrayonDrawing drawing, double from, double to)
        {
            // Both ends lie half a beat before their bar, so a landscape goes exactly when the
            // next one comes. The lower limit of 0 keeps the start from being negative.
            var (comes, goes) = (Math.Max(course.Bar(from) - beat / 2, 0), course.Bar(to) - beat / 2);
            var place = front.Part("Horizon", new(0, -24, 100));
            place.Transform.LocalScale = new(2.6f);
            // Sinking takes 0.4 seconds, so the drawing is kept for one second after `goes` to let
            // it finish.
            place.Part("Goes", default).Leaves(goes, new(0, -20, 0), 0.4f)
                .Take(drawing.Draw(comes, comes + 0.2, comes + 0.6, paints.Outline, paints.BlankPaper).Within(comes, goes + 1));
        }
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A huge roundabout whose teacups pass below the path. The elephant lies in one of the cups.</summary>
internal sealed class ParkCups(CourseBuilder course, ParkPaints paints, ParkHero hero)
{
    // The radius of the whole roundabout, and the distance of the cups from its middle (`Away`).
    private const float Radius = 22, Away = 13;

    // The number of cups.
    private const int Count = 5;

    // The angle in degrees by which the roundabout turns in each beat (`Turn`). `Seen` is for how many seconds the roundabout turns before the line passes
    // its middle.
    private const float Turn = 14;
    private const double Seen = 9;

    /// <param name="time">The time at which the line passes the middle of the roundabout.</param>
    public void Build(double time)
    {
        var piece = new SceneObject("Cups");
        var spot = course.On(time).Straight.Up(-course.Depth);
        spot = spot with { Place = spot.Place with { X = course.Way.MeanX(course.Beats(time - 2.4, time + 2.4)) } };
        course.KeepFree(spot.Place, Radius, time);
        // The discs differ in height, because surfaces at the same height would flicker.
        var floor = piece.Part("Opens", default).Grows(course.Phrase(5), 0.8f);
        floor.Solid("Cylinder 48", new(0, 0.05f, 0), new(2 * Radius, 0.1f, 2 * Radius), paints.Cherry);
        floor.Solid("Cylinder 48", new(0, 0.08f, 0), new(2 * Radius - 2, 0.1f, 2 * Radius - 2), paints.Canvas);
        floor.Solid("Cylinder 48", new(0, 0.11f, 0), new(12, 0.1f, 12), paints.Cherry);
        // The elephant is on the right when the line passes the middle.
        var first = 90 + Turn * (float)Seen / course.Beat;
        var ring = floor.Part("Ring", default, new(0, first, 0)).Ticks(time - Seen, course.Beat, 24, new(0, -Turn, 0));
        for (var i = 0; i < Count; i++)
        {
            // The roundabout throws off all cups except the elephant's.
            var place = ring.Part("Place", default, new(0, 360f * i / Count, 0));
            var away = Vector3.Transform(new(0, 5, 75), Maths.FromEuler(place.Transform.LocalEulerAngles));
            if (i > 0) place.Leaves(time - 3.2 + 2 * i * course.Beat, away, 1.2f);
            var cup = AddCup(place, time);
            // The elephant turns the other way, so that he is always upright in the picture.
            if (i == 0) cup.Part("Guest", new(0, 1.1f, 0), new(0, course.ViewAt(time).Y - first, 0)).Ticks(time - Seen, course.Beat, 24, new(0, Turn, 0))
                .Take(hero.Lie(0.95f, time - Seen, time + 5));
        }

        course.Put(piece, spot);
    }

    // Adds a cup with its saucer, which swells at the notes of the tuba.
    private SceneObject AddCup(SceneObject place, double time)
    {
        var notes = course.Song.Played("tuba").Where(note => Math.Abs(note.Time - time) < Seen);
        var cup = place.Part("Cup", new(0, 0.14f, Away)).Answers(notes, static hop => (hop.stretch, hop.release) = (new(1.12f, 1, 1.12f), 0.4f));
        cup.Solid("Cylinder 32", new(0, 0.05f, 0), new(15, 0.1f, 15), paints.Cherry);
        cup.Solid("Cylinder 32", new(0, 0.4f, 0), new(12.6f, 0.7f, 12.6f), paints.Canvas);
        cup.Solid("Cylinder 32", new(0, 0.45f, 0), new(11, 0.7f, 11), paints.Glaze);
        cup.Solid("Torus 16", new(7, 0.4f, 0), new(4, 1, 3.4f), paints.Canvas, new(90, 0, 0));
        return cup;
    }
}

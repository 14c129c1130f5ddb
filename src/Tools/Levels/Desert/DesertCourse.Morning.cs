using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures from sunrise to noon: the king on a camel, in the water, and at the end of the path.
internal sealed partial class DesertCourse
{
    // The bar in which the king gets up from the water, shortly before the last phrase.
    private const double GetsUp = 48.7;

    // The king rides on a small camel before the low sun. His shadow reaches the path.
    private void RideAtSunrise()
    {
        const float size = 1.36f;
        var page = Picture("Riding king", 41, WaterStays, new(-8, 0, 66)).Part("Rides", default)
            .Floats(course.Bar(41), 8 * step, 1, new(10, 0, 0), Ease.Linear);
        page.Part("Hops", default).Floats(course.Bar(41), step / 2, 16, new(0, 1.4f, 0)).Take(figure.Riding(size, paints.Camel));
        AddCast(page, 0.015f, 2.6f, king => king.Riding(size, paints.Dune));
    }

    // The water stays. With the next bar, the king falls into the water, floats on his back, and spouts.
    private void JumpIntoTheWater()
    {
        const float size = 1.75f;
        var lands = course.Bar(45);
        var page = Picture("Floating king", WaterStays, GetsUp, new(-6, 0, 62));
        var king = page.Part("Lands", default).Lands(lands, 32, 3 * course.Beat).Part("Floats", default).Floats(lands, step, 9, new(0, 1.6f, 0))
            .Take(figure.Floating(size));
        king.Part("Camel", new Vector3(4.4f, 7.4f, 0.1f) * size).Take(DesertCaravan.Camel(1.1f * size, paints.Camel));
        // The reflection of the king reaches the player.
        AddCast(page.Part("Reflection", default).Flows(lands, 0.4f, ease: Ease.OutCubic), 0.02f, 6, king => king.Floating(size));
        // The fountain rises in the first half of each bar.
        var fountain = king.Part("Mouth", new(-2.5f * size, 5.6f * size, 0.1f)).Flows(lands + 1.4 * step, 0.6f * step, isUpwards: true, Ease.OutCubic)
            .Part("Fountain", default);
        fountain.Transform.LocalScale = new(0.8f, 0.5f, 1);
        fountain.Swells(lands + 2 * step, step, 6, new(1.25f, 2, 1));
        foreach (var side in new[] { -1, 1 })
            fountain.Board(Ink.Stroke(Ink.Round(new(0, 0, 1.2f), new(0.3f, 10, 1.9f), new(2, 14, 2.2f), new(5, 13, 2), new(6.6f, 8, 0.5f))),
                default, side * size, size, 0.01f, paints.Foam);
        AddSplash(page, lands);
        course.Put(Moods.Quake(lands, 0.6f), course.On(lands));
    }

    // Adds water that splashes to both sides at the time `time`.
    private void AddSplash(SceneObject page, double time)
    {
        var splash = page.Part("Splash", new(6, -3, 0.6f)).Leaves(time + 0.7, new(0, -30, 0), 0.5f).Flows(time, 0.25f, isUpwards: true, Ease.OutCubic);
        foreach (var side in new[] { -1, 1 })
            splash.Board("0,0 3,13 6,8 10,26 13,15 19,31 20,14 29,20 25,0", default, side, 1, 0.01f, paints.Foam);
    }

    // At the end of the path, the king pours a crown full of real water over his head. Palms and dunes surround him.
    private void PourWater()
    {
        const float size = 1.3f * Giant;
        var king = new SceneObject("King");
        king.Add<Landmark>();
        king.Part("Rises", default).Comes(course.Bar(GetsUp), new(0, -6 * size, 0), 0.6f, Ease.OutCubic)
            .Take(figure.Pouring(size, paints.Lake, course.Phrase(8), course.Song.End, 24));
        Spill(king, course.Phrase(8) + 2 * step, paints.Foam);
        var spot = course.On(course.Song.End).Straight.Up(-Depth);
        course.Put(king, spot.Moved(-5, 60));
        foreach (var (right, ahead, lean) in new[] { (-48f, 56f, 1f), (40, 54, -1), (-66, 66, -1), (58, 64, 1) })
        {
            var palm = new SceneObject("Last palm");
            palm.Add<Landmark>();
            AddPalm(palm.Part("Comes", default).Comes(course.Phrase(8), default, 0.01f), 44, lean);
            course.Put(palm, spot.Moved(right, ahead));
        }

        foreach (var (row, ahead) in new[] { 96, 90 }.Index())
        {
            var dunes = new SceneObject("Last dunes");
            dunes.Add<Landmark>();
            AddDunes(dunes.Part("Comes", default).Comes(course.Phrase(8), default, 0.01f), row, ahead);
            course.Put(dunes, spot.Moved(0, -36));
        }
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures from noon to the evening: prints and shadows of the king, and the king far away.
internal sealed partial class DesertCourse
{
    // The first footprint lies below the start, and a caravan crosses it. The second one appears ahead of the line.
    private void LeaveFootprints()
    {
        const float size = 3.7f;
        foreach (var (i, (bar, right, ahead)) in new[] { (1.0, -1f, 4f), (3, 14, 62) }.Index())
        {
            var print = Lay(right, ahead);
            Flat(print, i == 0 ? 8 : -6).Part("Stamp", default).Grows(course.Bar(bar), 0.12f, Ease.OutCubic).Take(shadow.Print(size, isLeft: i == 1));
            if (i > 0) course.Put(Moods.Quake(course.Bar(bar), 0.4f), course.On(course.Bar(bar)));
        }

        Flat(Lay(0, 9), height: 0.06f).Part("Walks", default).Floats(0, 6, 1, new(4, 0, 0), Ease.Linear).Take(DesertCaravan.Row(4, 1.9f, paints.Print));

        // Returns a part on the sand that is visible until phrase 2. Its position is relative to the start.
        SceneObject Lay(float right, float ahead)
        {
            var place = new SceneObject("First picture");
            var part = place.Part("Ends", default).Leaves(course.Phrase(2), default, 0.01f);
            course.Put(place, course.On(0).Straight.Moved(right, ahead).Up(-Depth));
            return part;
        }
    }

    // The king walks along the horizon. His shadow reaches the path.
    private void CrossTheSand()
    {
        const float height = 38;
        foreach (var (from, to, right) in new[] { (4, 4 + Fifth, -22f), (5, 8 + Fifth, -20), (9, 12 + Fifth, -8) })
        {
            var page = Picture("Walking king", from, to, new(right, 0, 86)).Part("Passes", default)
                .Floats(course.Bar(from), 8 * step, 1, new(16, 0, 0), Ease.Linear);
            page.Take(figure.Walker(height, course.Bar(from), step, 8));
            Flat(page, 196).Take(shadow.Walker(2 * height, course.Bar(from), step, 8));
        }
    }

    // The shadow of a hand reaches over the path and closes.
    private void ReachForThePath()
    {
        var page = Picture("Shadow of a hand", 17, 20 + Fifth, new(19, 0, 1));
        Flat(page, -76).Part("Reaches", default).Comes(course.Bar(17), new(0, -40, 0), 0.8f, Ease.OutCubic)
            .Take(shadow.Hand(4.2f, course.Bar(19), step));
    }

    // The king stands behind the camera. The path leads between the endless legs of his shadow.
    private void SetTheSun()
    {
        var page = Picture("Endless shadow", 13, 17, default);
        Flat(page).Part("Starts", new(0, -25, 0)).Flows(course.Bar(13), 1.2f, isUpwards: true, Ease.OutCubic)
            .Part("Walks", new(0, 25, 0)).Sways(course.Bar(13), step, 8, new(0, 0, 1.5f)).Take(shadow.Cast());
        Picture("Caravan", 13, 17, new(-9, 0, 40)).Take(DesertCaravan.Row(4, 2, paints.Shadow));
    }
}

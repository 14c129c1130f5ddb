using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures from noon to the evening, in which only prints and shadows tell of the king.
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

    // The shadow of the king walks below the path.
    private void CrossTheSand()
    {
        var page = Picture("Walking shadow", 4, 9, new(-19, 0, -14));
        Flat(page, 32).Take(shadow.Walker(70, course.Bar(4), step, 11));
    }

    // The shadow of a hand reaches over the path and closes.
    private void ReachForThePath()
    {
        var page = Picture("Shadow of a hand", 9, 13, new(19, 0, 1));
        Flat(page, -76).Part("Reaches", default).Comes(course.Bar(9), new(0, -40, 0), 0.8f, Ease.OutCubic)
            .Take(shadow.Hand(4.2f, course.Bar(11), step));
    }

    // The king stands behind the camera. The path leads between the endless legs of his shadow.
    private void SetTheSun()
    {
        var page = Picture("Endless shadow", 13, 17, default);
        Flat(page).Part("Starts", new(0, -25, 0)).Flows(course.Bar(13), 1.2f, isUpwards: true, Ease.OutCubic)
            .Part("Walks", new(0, 25, 0)).Sways(course.Bar(13), step, 8, new(0, 0, 1.5f)).Take(shadow.Cast());
        Picture("Caravan", 13, 17, new(-9, 0, 40)).Take(DesertCaravan.Row(4, 2, paints.Shadow));
    }

    // The shadow of the crown rises over the page, bar by bar, until no light is left. Then the shadow opens its eyes.
    private void SwallowTheLight()
    {
        var page = Picture("Shadow of the crown", 17, 21, new(0, 0, -22));
        var crown = Flat(page);
        for (var i = 0; i < 4; i++)
            crown = crown.Part("Rises", default).Floats(course.Bar(17 + i), 0.8f, 1, new(0, i == 3 ? 60 : 9, 0), Ease.OutCubic);
        // Half the width of the crown, in spikes, and the distance between neighbouring spikes in world units.
        const int half = 7;
        const float apart = 13;
        var edge = new List<Vector2> { new(-half * apart, -90), new(half * apart, -90) };
        for (var i = half; i >= -half; i--)
        {
            var (middle, height) = (i * apart, i % 2 == 0 ? 25 : 19);
            edge.AddRange([new(middle + apart / 2, 0), new(middle, height)]);
            crown.Solid("Cylinder 32", new(middle, height, 0), new(5, 0.01f, 5), paints.Shadow, new(-90, 0, 0));
            crown.Board("0,-4.4 2.6,0 0,4.4 -2.6,0", new(middle, -9, -0.03f), 1, 1, 0.01f, paints.Page);
        }

        crown.Board(Ink.Shape(edge), default, 1, 1, 0.01f, paints.Shadow);
        foreach (var side in new[] { -1, 1 })
        {
            var eye = crown.Part("Eye", new(9 * side, -44, -0.03f)).Pops(course.Bar(20.25), 0.3f);
            eye.Board("-5.4,-1.4 -1,-2.6 3.4,-1.6 6,2.6 0.6,2.2", default, 1.15f * side, 1.3f, 0.01f, paints.Page);
            eye.Solid("Cylinder 32", new(0, 0, -0.03f), new(2.8f, 0.01f, 2.8f), paints.Shadow, new(-90, 0, 0));
        }
    }
}

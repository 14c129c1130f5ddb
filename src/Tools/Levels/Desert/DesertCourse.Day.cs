using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures from noon to the evening, in which only prints and shadows tell of the king.
internal sealed partial class DesertCourse
{
    // Footprints appear ahead of the line, each with a blow. A caravan crosses the first one.
    private void LeaveFootprints()
    {
        const float size = 3.7f;
        foreach (var (i, (bar, right, ahead)) in new[] { (1.0, -1f, 4f), (3, 14, 62) }.Index())
        {
            var print = new SceneObject("Footprint");
            Flat(print, i == 0 ? 8 : -6).Part("Fades", default).Leaves(course.Phrase(2), default, 0.01f).Part("Stamp", default).Grows(course.Bar(bar), 0.12f, Ease.OutCubic).Take(shadow.Print(size, isLeft: i == 1));
            course.Put(print, course.On(0).Straight.Moved(right, ahead).Up(-Depth));
            if (i > 0) course.Put(Moods.Quake(course.Bar(bar), 0.4f), course.On(course.Bar(bar)));
        }

        var caravan = new SceneObject("Caravan");
        Flat(caravan.Part("Leaves", default).Leaves(course.Phrase(2), default, 0.01f), 0, 0.06f).Part("Walks", default).Floats(0, 6, 1, new(4, 0, 0), Ease.Linear).Take(DesertCaravan.Row(4, 1.9f, paints.Print));
        course.Put(caravan, course.On(0).Straight.Moved(0, 9).Up(-Depth));
    }

    // The shadow of the king walks below the path.
    private void CrossTheSand()
    {
        var page = Picture("Walking shadow", 4, 9, new(-14, 0, -12));
        Flat(page, 32).Take(shadow.Walker(70, course.Bar(4), 3.5f * beat, 11));
    }

    // The shadow of a hand reaches over the path and closes.
    private void ReachForThePath()
    {
        var page = Picture("Shadow of a hand", 9, 13, new(19, 0, 1));
        Flat(page, -76).Part("Reaches", default).Comes(course.Bar(9), new(0, -40, 0), 0.8f, Ease.OutCubic)
            .Take(shadow.Hand(4.2f, [course.Bar(11)], 3.5f * beat));
    }

    // The king stands behind the camera. The path leads between the endless legs of his shadow.
    private void SetTheSun()
    {
        var page = Picture("Endless shadow", 13, 17, default);
        Flat(page).Part("Starts", new(0, -25, 0)).Flows(course.Bar(13), 1.2f, isUpwards: true, Ease.OutCubic)
            .Part("Walks", new(0, 25, 0)).Sways(course.Bar(13), 3.5f * beat, 8, new(0, 0, 1.5f)).Take(shadow.Cast());
        Picture("Caravan", 13, 17, new(-9, 0, 40)).Take(DesertCaravan.Row(4, 2, paints.Shadow));
    }

    // The shadow of the crown rises over the page, bar by bar, until no light is left.
    private void SwallowTheLight()
    {
        var page = Picture("Shadow of the crown", 17, 21, new(0, 0, -22));
        var crown = Flat(page);
        for (var i = 0; i < 4; i++) crown = crown.Part("Rises", default).Floats(course.Bar(17 + i), 0.8f, 1, new(0, i == 3 ? 60 : 9, 0), Ease.OutCubic);
        for (var i = -3; i <= 3; i++)
        {
            crown.Solid("Cylinder 32", new(22 * i, i % 2 == 0 ? 29 : 25, 0), new(8, 0.01f, 8), paints.Shadow, new(-90, 0, 0));
            crown.Board("0,-6 3.4,0 0,6 -3.4,0", new(22 * i, -15, -0.03f), 1, 1, 0.01f, paints.Page);
        }

        crown.Board("-75,-90 75,-90 75,0 66,22 57,0 44,25 33,0 22,28 11,0 0,30 -11,0 -22,28 -33,0 -44,25 -57,0 -66,22 -75,0", default, 1, 1, 0.01f, paints.Shadow);
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures from sunrise to noon.
internal sealed partial class DesertCourse
{
    // A small camel casts the shadow of a giant one, on which the king rides.
    private void RideAtSunrise()
    {
        const float size = 4, legs = 4.5f;
        var page = Picture("Long shadows", 41, 45, new(-18, 0, -14));
        var rider = Flat(page, 4).Take(DesertCaravan.Stalker(size, legs, paints.Shadow));
        rider.Part("King", new Vector3(2.2f, legs + 0.2f, 0) * size).Take(shadow.Walker(8 * size, course.Bar(41), step, 9));
        Flat(page.Part("Caravan", new(26, 0, 2)), height: 0.06f).Take(DesertCaravan.Row(1, 2, paints.Print));
    }

    // The hand of the king comes down from above and takes the caravan away.
    private void TakeTheCaravan()
    {
        var page = Picture("Hand from above", 45, 49, new(-4, 0, 50)).Part("Lifts", default)
            .Floats(course.Bar(48.3), 1.2f, 1, new(0, 60, 0), Ease.InCubic);
        page.Part("Turned", new(0, 52, 0), new(0, 0, 205)).Part("Reaches", default).Comes(course.Bar(45), new(0, -40, 0), 0.8f, Ease.OutCubic)
            .Take(figure.Hand(6.2f, course.Bar(47), step));
        page.Part("Caravan", new(20, 0, 0)).Take(DesertCaravan.Row(4, 2.4f, paints.Print));
    }

    // The king stands at the end of the path, which leads into his cloak.
    private void StandAtTheEnd()
    {
        const float size = 1.9f;
        var king = new SceneObject("King");
        king.Add<Landmark>();
        king.Part("Rises", default).Comes(course.Phrase(8), new(0, -24 * size, 0), 1, Ease.OutCubic)
            .Take(new DesertKing(paints.Print, paints.Shadow).Standing(size, course.Song.End));
        course.Put(king, course.On(course.Song.End).Straight.Moved(0, 26).Up(-Depth));
    }
}

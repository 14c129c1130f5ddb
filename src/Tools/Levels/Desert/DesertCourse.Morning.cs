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
        var page = Picture("Long shadows", 41, waterStays, new(-18, 0, -14));
        var rider = Flat(page, 4).Take(DesertCaravan.Stalker(size, legs, paints.Shadow));
        rider.Part("King", new Vector3(2.2f, legs + 0.2f, 0) * size).Take(shadow.Walker(8 * size, course.Bar(41), step, 9));
        Flat(page.Part("Caravan", new(26, 0, 2)), height: 0.06f).Take(DesertCaravan.Row(1, 2, paints.Print));
    }

    // The king stands at the end of the path, which leads into his cloak.
    private void StandAtTheEnd()
    {
        const float size = 2.3f;
        var king = new SceneObject("King");
        king.Add<Landmark>();
        king.Part("Rises", default).Comes(course.Phrase(8), new(0, -24 * size, 0), 1, Ease.OutCubic)
            .Take(new DesertKing(paints.Print, paints.Gold).Standing(size, course.Song.End));
        course.Put(king, course.On(course.Song.End).Straight.Moved(0, 26).Up(-Depth));
    }
}

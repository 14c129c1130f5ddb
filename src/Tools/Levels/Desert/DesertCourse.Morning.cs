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
        const float size = 2;
        var king = new SceneObject("King");
        king.Add<Landmark>();
        king.Part("Rises", default).Comes(course.Phrase(8), new(0, -24 * size, 0), 1, Ease.OutCubic)
            .Take(new DesertKing(paints.Print, paints.Gold, paints.Skin).Standing(size, course.Song.End));
        var spot = course.On(course.Song.End).Straight.Up(-Depth);
        course.Put(king, spot.Moved(0, 26));
        foreach (var (right, ahead, lean) in new[] { (-26f, 36f, 1f), (25, 40, -1), (-37, 48, -1), (38, 50, 1) })
        {
            var palm = new SceneObject("Last palm");
            palm.Add<Landmark>();
            AddPalm(palm.Part("Comes", default).Comes(course.Phrase(8), default, 0.01f), 34, lean);
            course.Put(palm, spot.Moved(right, ahead));
        }

        foreach (var (row, ahead) in new[] { 66, 60 }.Index())
        {
            var dunes = new SceneObject("Last dunes");
            dunes.Add<Landmark>();
            AddDunes(dunes.Part("Comes", default).Comes(course.Phrase(8), default, 0.01f), row);
            course.Put(dunes, spot.Moved(0, ahead));
        }
    }
}

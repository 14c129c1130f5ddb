using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures from sunrise to noon.
internal sealed partial class DesertCourse
{
    // The caravan walks before the low sun. The path leads between the long legs of its shadows.
    private void RideAtSunrise()
    {
        const float size = 2.6f, legs = 3.4f, longer = 2.6f;
        var page = Picture("Caravan at sunrise", 41, WaterStays, new(-12, 0, 66)).Part("Walks", default).Floats(course.Bar(41), 8 * step, 1, new(8, 0, 0), Ease.Linear);
        foreach (var right in new[] { -38, -19, 0, 19 })
        {
            var camel = page.Part("Camel", new(right, 0, 0)).Take(DesertCaravan.Stalker(size, 0, paints.Shadow));
            // The shadow points to the player, so it has to be mirrored to begin at the camel's feet.
            var cast = Flat(camel, 180);
            cast.Transform.LocalScale = new(-1, longer, 1);
            cast.Take(DesertCaravan.Stalker(size, legs, paints.Shadow));
        }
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

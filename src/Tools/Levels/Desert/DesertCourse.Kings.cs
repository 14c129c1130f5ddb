using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The inhabitants of the desert: kings of stone, and a caravan.
internal sealed partial class DesertCourse
{
    private void SetUpTheKings()
    {
        BestrideTheWay(course.Bar(36.75));
        foreach (var (time, isLeft, size) in new[] { (course.Bar(4), true, 5f), (course.Bar(12.8), false, 5.5f), (course.Bar(15), true, 6.5f) })
            SinkHead(time, isLeft, size);
        // This head sleeps all day and wakes up shortly before the line passes.
        var night = course.Bar(25);
        SinkHead(night, true, 6, night - 2);
        for (var i = 0; i < 6; i++)
        {
            // After bar 38 the camera looks from the right, and kings on that side would fill the screen with their backs. So only the left side gets
            // kings.
            var spot = course.FindRoom(course.Bar(38.2 + 0.5 * i), i % 2 == 0, 2.2f, 10, 7, 30);
            if (i % 2 == 0 && spot is { } free) course.Put(DesertGiants.King(9, paints.Giant, paints.Accent), free);
        }

        // These kings lift their arms one after another, like the king who lifts the sun.
        for (var i = 0; i < 5; i++)
            course.PutFree(DesertGiants.King(4.4f, paints.Giant, paints.Accent, course.Phrase(7) + i * beat),
                course.Bar(41.4 + 0.6 * i), i % 2 == 0, 1.8f, 5.2f, 2, 30);
    }

    // The line runs between the feet of the colossus, and he opens his eyes.
    private void BestrideTheWay(double time)
    {
        var middle = course.Way.MeanX(time, 10, 0.1);
        var spot = course.On(time).Straight.Up(-course.Depth);
        spot = spot with { Place = spot.Place with { X = middle } };
        foreach (var side in new[] { -1, 1 }) course.TryTake(spot.Place + new Vector3(side * DesertGiants.Stride, 0, 0), 3, 0, time);
        course.Put(DesertGiants.Colossus(time - 3, time + 3.2, paints.Basalt, paints.Accent, paints.Dark), spot);
        // The moon throws the shadow of the colossus far over the path, towards the approaching line.
        var shadow = new SceneObject("Shadow of the colossus");
        shadow.Part("Lies", new(0, 0.07f, 0), new(0, 180, 0)).Flows(course.Phrase(6) + 0.2, 1.6f, ease: Ease.OutCubic).Take(DesertGiants.Shadow(60, paints.Dusk));
        course.Put(shadow, spot);
        course.Put(Moods.Quake(time, 0.3f), course.On(time));
    }

    // A stone head that looks up out of the sand and sinks once the line has passed.
    private void SinkHead(double time, bool isLeft, float size, double? wakes = null)
    {
        var place = new SceneObject("Sunken head");
        place.Part("Ducks", default).Leaves(time + 0.2, new(0, -2.6f * size, 0), 0.9f)
            .Take(DesertGiants.Head(size, paints.Giant, paints.Dark, paints.Accent, wakes));
        // The shadow disappears together with the head.
        place.Part("Shadow", default).Swells(time + 0.2, 0.9f, 1, new(0.01f, 1, 0.01f)).Casts(0.6f * size, 1.3f * size, paints.Deep);
        var spot = course.FindRoom(time, isLeft, 0.7f * size, 1.9f * size, 5, 26) ?? course.FindRoom(time, !isLeft, 0.7f * size, 1.9f * size, 5, 26);
        if (spot is { } free) course.Put(place, free);
    }

    // A caravan of three camels passes close by. Each camel is at a different point of its step.
    private void PassTheCaravan()
    {
        const int camels = 3;
        const float height = 9, speed = 1.2f;
        var time = course.Bar(7);
        var spot = course.OnGround(time, false, 16).Moved(0, 26);
        var ahead = Vector3.Transform(Vector3.UnitX, Maths.FromEuler(new(0, Across, 0)));
        for (var way = -24f; way < 12; way += 4) course.TryTake(spot.Place + way * ahead, 2.4f, 0, time);
        var caravan = new SceneObject("Caravan");
        var row = caravan.Part("Row", default, new(0, Across, 0)).Part("Walk", default).Passes(time, new(speed, 0, 0), 6, 9);
        for (var i = 0; i < camels; i++)
            row.Part("Camel", new(-1.15f * height * i, 0, 0.8f * (i % 2)))
                .Take(DesertCaravan.Strider(height * (i == 2 ? 0.7f : 1), i * beat, 3.5f * beat, paints.Layers, paints.Accent, paints.Dark));
        course.Put(caravan, spot);
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// A giant elk in a sweater stands across the path.
internal sealed partial class MountainsCourse
{
    // The time in seconds at which the line runs below the elk that stands across the path.
    private double Crossing => course.Bar(15.9);

    // A giant elk in a sweater walks across the path and stops. It looks at the line, which runs below its belly.
    private void PassBelowTheBelly()
    {
        const float size = 1.5f, wide = 46, pace = 3.2f, walk = 7.4f, middle = 5.3f;
        var time = Crossing;
        var stops = time - 1.4;
        var place = course.On(time).Up(-Depth).Place with { X = course.Way.MeanX(time, 8, 0.1) + size * middle };
        for (var x = -wide; x <= wide; x += 3)
            for (var z = -6; z <= 6; z += 4) course.KeepFree(place + new Vector3(x, 0, z), 3, time);
        var elk = new GreatElk(paints.Fur, isDressed: true).LooksAhead().Walks(3 * course.Beat, 12, stops - walk, stops)
            .Blinks(stops - 2.6, stops - 0.4, stops + 0.6);
        elk.Piece.Transform.LocalScale = new(size);
        HangBells(elk.Body);
        // Without this, the legs would still be below the ground while the body is visible from afar.
        elk.Piece.Add<Landmark>();
        // The elk bows its head, so that one sees its face beside the path.
        elk.Turns(elk.Neck, stops - 2.4, 2, new(-104, 0, 0)).Turns(elk.Head, stops - 2.4, 2, new(104, 0, 0)).Turns(elk.Head, stops - 2.4, 2, new(0, 76, 0));
        // The elk jumps off once the line has passed, because its bells would hang into the view.
        course.Root.Part("Elk across the path", place).Part("Off", default).Leaves(time + 1.5, new(0, 60, 0), 0.7f)
            .Part("Walk", default).Rises(stops - walk, new(-pace * walk, 0, 0), walk, Ease.Linear)
            .Part("Aside", default, new(0, -90, 0)).Take(elk.Piece.Within(stops - walk, time + 2.2));
    }

    // Hangs bells below the belly, which ring on the beat.
    private void HangBells(SceneObject body)
    {
        const string bell = "0,-0.9 0.95,-0.9 0.8,-0.6 0.62,0.1 0.3,0.5 0,0.56";
        for (var i = 0; i < 10; i++)
        {
            var length = 0.7f + 0.8f * (i % 2);
            var hangs = body.Part("Bell", new(i % 2 == 0 ? -1.6f : 1.6f, 10.9f, 1.4f + 0.85f * i)).Sways(i % 2 * course.Beat, course.Beat, -1, new(14, 0, 0));
            hangs.Solid("Cube", new(0, -length / 2, 0), new(0.1f, length, 0.1f), paints.Ink);
            hangs.Solid("Turned " + bell, new(0, -length - 0.5f, 0), new(0.9f), paints.Gold);
            hangs.Solid("Sphere 8", new(0, -length - 1.4f, 0), new(0.45f), paints.Ink);
        }
    }
}

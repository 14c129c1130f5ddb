using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The giant elks. The path is the other end of their scarf.
internal sealed partial class MountainsCourse
{
    // The first elk stands astride the path, and the line runs between its legs. The end of its scarf hangs down and becomes the path.
    private void GreetTheElk()
    {
        const float size = 1.25f;
        var (slips, stands) = (course.Bar(2), course.Bar(3));
        var elk = new GreatElk(paints.Fur).Treads((float)course.Song.BarLength).Blinks(0.9, 1.05, stands + 0.1, stands + 0.9).Slips(slips, stands);
        elk.Piece.Transform.LocalScale = new(size);
        var place = AstrideThePath(Dawn, size);
        // The elk leaps over the camera once the line has passed.
        course.Root.Part("Elk at the start", place).Casts(16, 22, paints.Deep).Part("Leaps", default).Leaves(Dawn + 0.75, new(0, 46, -14), 0.8f).Take(elk.Piece);
        HangTheScarf(place + size * new Vector3(0, 13.4f, -5.3f), Dawn - 1, slips, pulled: stands - 0.5);
    }

    // Three elks share one scarf. They slip in bar 5, and the ball of wool falls from the antlers of the first one.
    private void MeetTheHerd()
    {
        const float aside = 16.5f, pace = 1.5f, sag = 3;
        const double from = 4.4, to = 14;
        var (slips, stands) = (course.Bar(5), course.Bar(6));
        var middle = course.On(slips).Straight.Up(-Depth - 1);
        var herd = course.Root.Part("Herd", new(course.Way.MeanX(slips, 8, 0.2) - aside, middle.Place.Y, 88)).Part("Comes nearer", default)
            .Passes(slips, new(0, 0, -pace), (float)(slips - from), (float)(to - slips));
        var before = (Vector3?)null;
        foreach (var (i, (size, x, z)) in new[] { (0.78f, 0f, 0f), (0.6f, -17, 8), (0.44f, -31, 14) }.Index())
        {
            var elk = new GreatElk(paints.Fur, isFar: i > 0).Walks(course.Beat, 12, from, slips).Blinks(slips + 0.3, stands + 0.2 + 0.1 * i, stands + 2).Slips(slips, stands);
            elk.Piece.Transform.LocalScale = new(size);
            herd.Part("Elk", new(x, 0, z), new(0, -16, 0)).Casts(14 * size, 20 * size, paints.Deep).Take(elk.Piece);
            for (var ahead = -14; ahead <= 6; ahead += 4) course.KeepFree(herd.Transform.Position + new Vector3(x, 0, z + ahead), 12 * size, slips);
            var neck = new Vector3(x, 15 * size, z);
            if (before is { } other) HangBetween(herd, other, neck, sag);
            before = neck;
        }
    }

    // Hangs a part of the scarf between two necks.
    private void HangBetween(SceneObject herd, Vector3 from, Vector3 to, float sag)
    {
        const int pieces = 10;
        const float thickness = 0.3f, width = 2;
        var way = to - from;
        var length = new Vector2(way.X, way.Z).Length();
        var band = Band.Outline(thickness, [.. Enumerable.Range(0, pieces + 1).Select(i => (float)i / pieces)
            .Select(share => new Vector2(share * length, share * way.Y - 4 * sag * share * (1 - share)))]);
        herd.Part("Scarf", from, new(0, MathF.Atan2(way.X, way.Z) * Maths.Degrees, 0)).Part("Band", default, new(-90, -90, 0))
            .Solid("Plate " + band, default, new(1, width, 1), paints.Path);
    }

    // A giant elk in a sweater walks across the path and stops. It looks at the line, which runs below its belly.
    private void PassBelowTheBelly()
    {
        const float size = 1.5f, wide = 46, pace = 3.2f, walk = 7.4f, middle = 5.3f;
        var time = Crossing;
        var stops = time - 1.4;
        var place = course.On(time).Up(-Depth).Place with { X = course.Way.MeanX(time, 8, 0.1) + size * middle };
        for (var x = -wide; x <= wide; x += 3)
            for (var z = -6; z <= 6; z += 4) course.KeepFree(place + new Vector3(x, 0, z), 3, time);
        var elk = new GreatElk(paints.Fur, isDressed: true).LooksAhead().Walks(3 * course.Beat, 12, stops - walk, stops).Blinks(stops - 2.6, stops - 0.4, stops + 0.6);
        elk.Piece.Transform.LocalScale = new(size);
        HangBells(elk.Body);
        // Without this, the legs would still be below the ground while the body is visible from afar.
        elk.Piece.Add<Landmark>();
        // The elk bows its head, so that one sees its face beside the path.
        elk.Turns(elk.Neck, stops - 2.4, 2, new(-104, 0, 0)).Turns(elk.Head, stops - 2.4, 2, new(104, 0, 0)).Turns(elk.Head, stops - 2.4, 2, new(0, 76, 0));
        // The elk jumps off once the line has passed, because its bells would hang into the view.
        course.Root.Part("Elk across the path", place).Part("Off", default).Leaves(time + 1.5, new(0, 60, 0), 0.7f)
            .Part("Walk", default).Rises(stops - walk, new(-pace * walk, 0, 0), walk, Ease.Linear)
            .Part("Aside", default, new(0, -90, 0)).Take(elk.Piece);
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

    // Returns the position of an elk under which the line runs at a time. Keeps the ground below its feet free.
    private Vector3 AstrideThePath(double time, float size)
    {
        var place = course.On(time).Up(-Depth).Place with { X = course.Way.MeanX(time, 8, 0.1) };
        foreach (var side in new[] { -GreatElk.Stride, GreatElk.Stride }) course.TryTake(place + new Vector3(side * size, 0, 5), 5, 0, time);
        return place;
    }

    // Hangs the end of a scarf from `top` down to the path, on which it goes on towards the line. It reaches the path where the line runs at `foot`.
    private void HangTheScarf(Vector3 top, double foot, double slips, double pulled)
    {
        const float thickness = 0.34f;
        var spot = course.On(foot);
        var height = top.Y - spot.Place.Y;
        var back = Vector2.Dot(new(top.X - spot.Place.X, top.Z - spot.Place.Z), Vector2.Normalize(new(MathF.Sin(spot.Yaw * Maths.Radians), MathF.Cos(spot.Yaw * Maths.Radians))));
        var band = Band.Outline(thickness, new(4.4f, 0.1f), new(1.8f, 0.12f), new(0.9f, 0.3f), new(0.3f, 0.9f), new(0, 2), new(-0.3f * back, 0.5f * height), new(-back, height));
        var end = course.Root.Part("End of the scarf", spot.Place, new(0, spot.Yaw + 180, 0)).Shrinks(pulled, new(1, 0.02f, 1), 0.35f);
        end.Part("Sinks", default).Swells(slips, 0.18f, 1, new(1, 0.8f, 1), Ease.OutQuad).Part("Band", default, new(-90, -90, 0)).Solid("Plate " + band, default, new(1, course.FloorAt(foot).Width, 1), paints.Path);
    }
}

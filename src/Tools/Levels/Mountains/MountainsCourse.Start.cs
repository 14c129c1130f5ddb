using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The elk at the start, and the herd behind it.
internal sealed partial class MountainsCourse
{
    // The time in seconds at which the line runs below the first giant elk.
    private double Dawn => (course.Song.Taps[3] + course.Song.Taps[4]) / 2;

    // The first elk stands astride the path, and the line runs between its legs. The end of its scarf hangs down and becomes the path.
    private void GreetTheElk()
    {
        const float size = 1.25f;
        var slips = course.Bar(2);
        var stands = course.Bar(3);
        var elk = new GreatElk(paints.Fur).Treads((float)course.Song.BarLength).Blinks(0.9, 1.05, stands + 0.1, stands + 0.9).Slips(slips, stands);
        elk.Piece.Transform.LocalScale = new(size);
        var place = AstrideThePath(Dawn, size);
        // The elk leaps over the camera once the line has passed.
        course.Root.Part("Elk at the start", place).Casts(16, 22, paints.Deep)
            .Part("Leaps", default).Leaves(Dawn + 0.75, new(0, 46, -14), 0.8f).Take(elk.Piece.Within(0, Dawn + 1.5));
        HangTheScarf(place + size * new Vector3(0, 13.4f, -5.3f), Dawn - 1, slips, pulled: stands - 0.5);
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
        var back = Vector3.Dot(top - spot.Place, course.Way.Heading(course.Way.LegAt(foot)));
        var band = Band.Outline(thickness, new(4.4f, 0.1f), new(1.8f, 0.12f), new(0.9f, 0.3f), new(0.3f, 0.9f), new(0, 2),
            new(-0.3f * back, 0.5f * height), new(-back, height));
        var end = course.Root.Part("End of the scarf", spot.Place, new(0, spot.Yaw + 180, 0)).Shrinks(pulled, new(1, 0.02f, 1), 0.35f);
        end.Part("Sinks", default).Swells(slips, 0.18f, 1, new(1, 0.8f, 1), Ease.OutQuad).Part("Band", default, new(-90, -90, 0))
            .Solid("Plate " + band, default, new(1, course.FloorAt(foot).Width, 1), paints.Path);
    }

    // Three elks share one scarf. They slip in bar 5, and the ball of wool falls from the antlers of the first one.
    private void MeetTheHerd()
    {
        const float aside = 16.5f, pace = 1.5f, sag = 3;
        const double from = 4.4, to = 14;
        var slips = course.Bar(5);
        var stands = course.Bar(6);
        var middle = course.On(slips).Straight.Up(-Depth - 1);
        var herd = course.Root.Part("Herd", new(course.Way.MeanX(slips, 8, 0.2) - aside, middle.Place.Y, 88)).Part("Comes nearer", default)
            .Passes(slips, new(0, 0, -pace), (float)(slips - from), (float)(to - slips));
        var before = (Vector3?)null;
        foreach (var (i, (size, x, z)) in new[] { (0.78f, 0f, 0f), (0.6f, -17, 8), (0.44f, -31, 14) }.Index())
        {
            var elk = new GreatElk(paints.Fur, isFar: i > 0).Walks(course.Beat, 12, from, slips).Slips(slips, stands)
                .Blinks(slips + 0.3, stands + 0.2 + 0.1 * i, stands + 2);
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

    private void BuildSummit()
    {
        RollSnowball();
        LineUpSnowmen();
        course.PutFree(Winter.Hut(0, 3.4f, paints.Wood, paints.Cap, paints.Window, paints.Cap), 1.7, true, 3, 5, 14, 26);
        course.PutFree(Winter.Snowman(1, 1.5f, paints.Cap, paints.Dark, paints.Red), 1.6, false, 1, 2.4f, 1, 9);
        foreach (var (i, time) in course.Beats(course.Bar(5), slides - 4, every: 12).Index().Skip(1))
            course.PutFree(Rocks.Peak(i, 8, 7, paints.Rock, paints.Cap), time, i % 2 == 0, 5.5f, 7, 7, 30);
    }

    // Footprints lead along the path to the first giant elk.
    private void LeadToTheElk()
    {
        const float size = 2.6f, stride = 6.4f, room = 3.6f;
        var middle = course.Way.MeanX(Dawn, 8, 0.1);
        var end = course.On(Dawn).Place.Z - 3;
        for (var i = 0; i * stride / 2 < end + 16; i++)
        {
            var ahead = i * stride / 2 - 16;
            var time = Math.Max(ahead / CourseWay.Ahead(1), 0);
            var aside = (i % 2 * 2 - 1) * 8.4f;
            var spot = course.On(time).Straight.Up(0.06f - Depth);
            spot = spot with { Place = spot.Place with { X = middle + aside, Z = ahead } };
            if (course.Beats(time - 0.5, time + 0.5, 0.1).All(near => Vector3.Distance(course.Way.At(Math.Max(near, 0)), spot.Place with { Y = 0 }) > room))
                Lay(Print(size), spot);
        }
    }

    private SceneObject Print(float size)
    {
        var print = new SceneObject("Print");
        foreach (var side in new[] { -1, 1 })
            print.Solid("Plate 0.07,-0.46 0.34,-0.5 0.46,-0.16 0.36,0.24 0.16,0.6 0.1,0.2", default, new(side * size, 0.01f, size), paints.Deep);
        return print;
    }
}

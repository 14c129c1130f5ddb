using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures from the night to the next noon: the king asleep, awake and in the storm, and the bones of an animal.
internal sealed partial class DesertCourse
{
    // The sleeping king is the horizon. He dreams of water, wakes, and looks for it.
    private void Sleep()
    {
        var (dreams, wakes) = (24 + Fifth, 27 + Fifth);
        Picture("Sleeper", 21, dreams, new(9, 0, 76)).Take(new DesertKing(paints.Page, paints.Gold, paints.Skin).Sleeping(3.8f, paints.Ridge));
        var page = Picture("Caravan", 21, dreams, new(-2, 0, 54));
        page.Part("Walks", default).Floats(course.Bar(21), 8 * step, 1, new(14, 0, 0), Ease.Linear).Take(DesertCaravan.Row(5, 2.4f, paints.Shadow));
        const float size = 9;
        var king = new DesertKing(paints.Page, paints.Gold, paints.Skin);
        Picture("Awake", wakes, 29, new(-2, 0, 76)).Take(king.Peering(size, course.Bar(28))).Take(king.Fingers(size));
    }

    // The legs of the king step down on both sides of the path.
    private void WalkThroughTheStorm()
    {
        foreach (var side in new[] { -1, 1 })
        {
            var page = Picture("Storm", 29, 35, side < 0 ? new(-17, 0, 17) : new(15, 0, 26));
            for (var bar = 29.0; bar < 35; bar++)
                page = page.Part("Step", default).Floats(course.Bar(bar + (side < 0 ? 0 : 0.5)), step / 2, 2, new(3, 12, 0));
            page.Take(figure.Step(side < 0 ? 4 : 4.4f));
        }

        Picture("Caravan", 29, 35, new(3, 0, 60)).Take(DesertCaravan.Row(5, 2.4f, paints.Shadow));
        for (var bar = 29.5; bar < 35; bar += 0.5) course.Put(Moods.Quake(course.Bar(bar), 0.25f, 0.3f), course.On(course.Bar(bar)));
    }

    // The path leads through the ribs of a huge animal, towards its skull.
    private void RunThroughTheRibs()
    {
        const float radius = 17;
        Vector3[] arch = [.. Enumerable.Range(0, 13).Select(static i => (Angle: (-10 + 6 * i) * Maths.Radians, Width: 2 - 0.14f * i))
            .Select(static rib => new Vector3(radius * MathF.Cos(rib.Angle), radius * 1.4f * MathF.Sin(rib.Angle), rib.Width))];
        Picture("Skull", 35, 41, new(0, 0, 86)).Take(DesertSkull.Build(2.6f, paints.Shadow, paints.Page));
        foreach (var time in course.Beats(course.Bar(35.4), course.Bar(41), every: 3.5))
        {
            var piece = new SceneObject("Ribs");
            // Ribs behind the line sink, because they would hide the path when the camera passes them.
            var ribs = piece.Part("Sinks", default).Leaves(time + 1.1, new(0, -30, 0), 0.7f).Part("Comes", default).Comes(course.Phrase(6), default, 0.01f);
            foreach (var side in new[] { -1, 1 })
            {
                ribs.Board(Ink.Stroke(arch), default, side, 1, 0.01f, paints.Shadow);
                Flat(ribs, 150).Board(Ink.Stroke(arch), default, side, 1, 0.01f, paints.Dune);
            }

            var spot = course.On(time).Straight.Up(-Depth);
            course.Put(piece, spot with { Place = spot.Place with { X = course.Way.MeanX(time, 8, 0.2) } });
        }
    }
}

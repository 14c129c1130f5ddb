using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The end: the path climbs to the neck of the last elk, whose scarf is complete.
internal sealed partial class MountainsCourse
{
    // The distance from the finish to the last elk, in world units.
    private const float Feet = 34;

    private void MeetTheLastElk()
    {
        const float size = 1.15f;
        var slips = course.Bar(47);
        var stamp = course.Song.End;
        var place = course.On(stamp).Straight.Moved(0, Feet).Up(-Depth).Place;
        var elk = new GreatElk(paints.Fur).CarriesHuts(paints).Treads((float)course.Song.BarLength)
            .Slips(slips, stamp).Blinks(lands - 3, lands - 1, slips + 0.1, stamp + 0.4).ClosesItsEyes(stamp + 1.3, stamp + 30);
        elk.Piece.Transform.LocalScale = new(size);
        elk.Piece.Add<Landmark>();
        HangLights(elk.Head, stamp);
        course.Root.Part("Last elk", place).Take(elk.Piece.Within(lands - 4, stamp + 10));
        WindTheScarf(place + size * new Vector3(0, 13.6f, -5.4f));
        DressTheGate();
        SendTheStar(elk.Body, size);
    }

    // The end of the path hangs from the neck of the elk. Zigzags run along it.
    private void WindTheScarf(Vector3 top)
    {
        const float width = 5, thickness = 0.5f, zigzag = 2.4f;
        var lane = course.On(course.Song.End).Place;
        var height = top.Y - lane.Y;
        var band = Band.Outline(thickness, new(22, 0.1f), new(5, 0.12f), new(2.4f, 0.5f), new(0.9f, 1.7f), new(0.3f, 4), new(0, 0.6f * height), new(0, height));
        var end = course.Root.Part("End of the path", new(lane.X, lane.Y, top.Z), new(0, 180, 0));
        end.Part("Band", default, new(-90, -90, 0)).Solid("Plate " + band, default, new(1, width, 1), paints.Path);
        for (var i = 0; i < 7; i++)
            foreach (var side in new[] { -1, 1 })
                end.Solid("Sheet -1,-0.55 0,0.15 1,-0.55 1,-0.05 0,0.65 -1,-0.05", new(side * 0.25f * width, 0.4f, 6 + zigzag * i),
                    new(0.25f * width, 0.001f, zigzag), paints.Flake);
    }

    // Adds lamps to the tips of the antlers, which go on at a time.
    private void HangLights(SceneObject head, double time)
    {
        foreach (var (i, (x, y)) in new[] { (9.6f, 8.4f), (7.8f, 11.8f), (5.4f, 12), (3.2f, 9.8f), (10.8f, 7) }.Index())
            foreach (var side in new[] { -1, 1 })
            {
                var lamp = head.Part("Lamp", new(side * (x + 0.6f), y, 0)).Grows(time + 0.03 * i, 0.25f);
                lamp.Solid("Crystal 6", default, new(1.2f), i % 2 == 0 ? paints.Window : paints.Red);
                lamp.Glow(default, 4.6f, paints.Lamp, tilt: 0);
            }
    }

    // A star flies ahead of the line through the village, and finally to the top of the fir on the last elk's back.
    private void SendTheStar(SceneObject back, float size)
    {
        const float height = 13;
        var time = course.Song.End;
        var tree = back.Part("Fir", new(0, 19, 6)).Take(Winter.Fir(77, height, paints.Wood, paints.Needles, paints.Cap, layers: 5));
        for (var i = 0; i < 28; i++)
        {
            var share = i / 28f;
            var angle = i * 137.5f * Maths.Radians;
            var up = height * (0.2f + 0.72f * share);
            var away = height * (0.24f - 0.2f * share);
            tree.Part("Ball", new(away * MathF.Sin(angle), up, -MathF.Abs(away * MathF.Cos(angle)))).Grows(time + 0.3 * share, 0.2f)
                .Solid("Crystal 6", default, new(0.75f), i % 3 == 0 ? paints.Red : paints.Window);
        }

        var star = new SceneObject("Star", course.Root);
        star.Transform.LocalPosition = course.On(course.Bar(32)).Place + new Vector3(0, 40, 60);
        star.Solid("Star 5", default, new(1.6f, 0.5f, 1.6f), paints.Window, new(90, 0, 0));
        star.Glow(default, 5, paints.Lamp, new(1, 0.8f, 0.4f, 0.8f), tilt: 0);
        var top = tree.Part("Top", new(0, 1.02f * height, 0));
        var flight = star.Add<ChristamsStar>(made =>
        {
            made.FinishTransform = top.Transform;
            made.Speed = 5;
            made.HeroHeadOffset = new(0, 5, 10);
        });
        var cues = new SceneObject("Star cues", course.Root);
        cues.Calls(course.Bar(32), flight, nameof(flight.InitPlay), nameof(flight.Reset));
        cues.Calls(course.Bar(32) + 0.01, flight, nameof(flight.Play));
        cues.Calls(time - 1.7, flight, nameof(flight.Finish));
    }

    // Snow lies on the golden gate, and a chain of lights hangs below its beam.
    private void DressTheGate()
    {
        const float depth = 7, beam = 4.6f;
        var gate = new SceneObject("Dressed gate");
        foreach (var (x, width) in new[] { (-2.3f, 2.1f), (-0.5f, 2.7f), (1.4f, 2.2f), (2.6f, 1.4f) })
            gate.Solid("Sphere 12", new(x, beam + 0.1f, 0), new(width, 0.9f, 1.5f), paints.Cap);
        course.Put(gate, course.On(course.Song.End).Straight.Moved(0, depth));
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The bridge over the sea.
internal sealed partial class RaceCourse
{
    private const float DeckWidth = 27;

    private (double From, double To) Sea => (course.Phrase(5) + 1, course.Phrase(6) - 0.5);
    private float BridgeMiddle => course.Way.At((Sea.From + Sea.To) / 2).X;

    private bool IsAtSea(double time) => time > Sea.From && time < Sea.To;

    // The bridge hangs on cables like the strings of harps. Each cable becomes thicker while its notes sound.
    private void CrossTheBridge()
    {
        const float height = 30, lean = 5, apart = 3.4f;
        const int spans = 3, strings = 6;
        var (from, to) = Sea;
        var (middle, start, span) = (BridgeMiddle, CourseWay.Ahead(from), CourseWay.Ahead((to - from) / spans));
        PlayedNote[] tune = [.. new[] { "lead", "arp" }.SelectMany(course.Song.Played).Where(note => note.Time > from - 4 && note.Time < to + 2)];
        for (var harp = 0; harp < spans; harp++)
        {
            var place = new Vector3(middle + DeckWidth / 2, -Depth, start + (harp + 0.5f) * span);
            var mast = new SceneObject("Mast");
            mast.Part("Leans", default, new(0, 0, -MathF.Atan2(lean, height) * Maths.Degrees))
                .Solid("Cube", new(0, height / 2, 0), new(1.5f, height + 4, 1.5f), paints.Chalk);
            Stand(mast, place, isReflected: false);
            for (var i = 0; i < 2 * strings; i++)
            {
                var (side, step) = (i % 2 == 0 ? -1 : 1, i / 2);
                var foot = new Vector3(0, 0, side * (3 + step * apart));
                var top = new Vector3(lean, height, 0) * (0.42f + 0.56f * step / (strings - 1));
                var way = top - foot;
                var heard = tune.Where(note => note.Pitch % strings == step && i % 2 == (note.Pitch / strings) % 2);
                var tone = new SceneObject("String", course.Root);
                tone.Transform.LocalPosition = place + (foot + top) / 2;
                tone.Transform.LocalRotation = Maths.LookRotation(way);
                tone.Part("Sounds", default).Answers(heard, static sounds => (sounds.stretch, sounds.attack, sounds.release) = (new(3.6f, 3.6f, 1), 0.03f, 0.5f))
                    .Solid("Cube", default, new(0.16f, 0.16f, way.Length()), paints.Rail);
            }
        }

        scenery.Solid("Plane", new(middle, 0.004f - Depth, start + spans * span / 2), new(DeckWidth, 0.001f, spans * span), paints.Deck);
        foreach (var time in course.Beats(from, to))
            scenery.Solid("Plane", new(middle, 0.015f - Depth, CourseWay.Ahead(time)), new(DeckWidth, 0.001f, 0.3f), paints.Mark);
        foreach (var side in new[] { -1, 1 })
            scenery.Solid("Cube", new(middle + side * DeckWidth / 2, -Depth, start + spans * span / 2), new(0.8f, 0.7f, spans * span), paints.Rail);
        Glitter();
        Bump();
        Celebrate();
    }

    // Adds the glitter of moonlight on the waves beside the bridge.
    private void Glitter()
    {
        const int waves = 130;
        var (from, to) = Sea;
        for (var i = 0; i < waves; i++)
        {
            var aside = DeckWidth / 2 + 2 + 40 * MathF.Pow(Parts.Any(i, 51), 1.5f);
            scenery.Solid("Plane", new(BridgeMiddle + (i % 2 == 0 ? aside : -aside), -Depth, CourseWay.Ahead(from + (to - from) * i / waves)),
                new(2 + 5 * Parts.Any(i, 52), 0.001f, 0.16f + 0.2f * Parts.Any(i, 53)), i % 3 == 0 ? paints.Rail : paints.Mark);
        }
    }

    // Rockets rise ahead of the line at shorter and shorter intervals.
    private void Celebrate()
    {
        foreach (var (i, bar) in new[] { 33, 34, 35, 35.5, 36, 36.25, 36.5, 36.75 }.Index())
        {
            var (side, time) = (i % 2 == 0 ? -1 : 1, course.Bar(bar));
            var way = new Vector3(side * (2 + 3 * Parts.Any(i, 54)), 17 + 5 * Parts.Any(i, 55), 8);
            course.Put(Festival.Rocket(time, way, paints.Tubes[i % paints.Tubes.Length], paints.Lamp),
                course.On(time).Straight.Moved(side * 10, 40).Up(-Depth));
        }
    }

    private void Bump()
    {
        var (from, to) = (course.Bar(33), course.Bar(37));
        var bridge = new SceneObject("Bridge", course.Root);
        var road = bridge.Part("Bumps", default);
        var bumps = road.Add<BumpyRoad>(bumps =>
        {
            bumps.phase1 = OnBridge + new Vector3(0.9f, 0, 0.5f);
            bumps.phase2 = OnBridge;
            bumps.duration = course.Beat / 2;
        });
        bridge.SwitchesOn(road, from, to);
        bridge.CallsOnce(from + 0.01, bumps, nameof(bumps.StartSequence));
    }
}

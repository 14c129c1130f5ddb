using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The arms of the clock, its loose bells, and the shock waves of its voice.
internal sealed partial class AlarmClock
{
    private const float BellRadius = 4.9f;

    /// <summary>Adds a bell whose edge separates it from the case of the clock.</summary>
    public void AddLooseBell(SceneObject bell)
    {
        const float edge = 0.55f;
        bell.Draw(-1, paints.Paper, Dome(BellRadius + edge));
        bell.Draw(-1, paints.Paper, Outlines.Box(-BellRadius - edge, BellRadius + edge, -edge, 0.1f));
        AddBell(bell);
    }

    /// <summary>Adds a bell, a dome with strokes along its meridians. The origin is the middle of its rim.</summary>
    private void AddBell(SceneObject bell)
    {
        const float radius = BellRadius;
        bell.Draw(0, paints.Ink, Outlines.Oval(0, radius + 0.1f, 1.7f, 1.7f));
        bell.Draw(0, paints.Ink, Dome(radius));
        bell.Engrave(1, paints.Paper, new[] { -0.76f, -0.4f }.Select(static share =>
            Engraving.Arc(0.7f, default, new(radius * share, radius * 0.88f), 9, 80 + 14 * share)));
    }

    private static string Dome(float radius) => Ink.Shape(Enumerable.Range(0, 33).Select(static i => MathF.SinCos(MathF.PI * i / 32))
        .Select(at => radius * new Vector2(at.Cos, at.Sin)));

    /// <summary>Adds two bells that swing from the time `from` on, and the hammer in all its places between them.</summary>
    public void AddRinging(SceneObject place, double from, float every)
    {
        foreach (var side in Pages.Sides)
        {
            var bell = place.Part("Bell", Outlines.Around(90 - 42 * side, 11.4f), new(0, 0, -46 * side)).Sways(from, every, -1, new(0, 0, 9));
            AddBell(bell.Sized(1.15f));
        }

        AddStalks(place);

        foreach (var angle in new[] { -24, -12, 0, 12, 24 })
        {
            var hammer = place.Part("Hammer", new(0, 9, 0), new(0, 0, angle));
            hammer.Draw(0, paints.Ink, Outlines.Box(-0.2f, 0.2f, 0, 6));
            hammer.Draw(0, paints.Ink, Outlines.Oval(0, 6, 2.4f, 1.9f));
        }
    }

    /// <summary>Adds two bells that have jumped off the case on their springs.</summary>
    public void AddBurstBells(SceneObject place)
    {
        foreach (var side in Pages.Sides)
        {
            var spring = place.Part("Spring", Outlines.Around(90 - 30 * side, 9.4f), new(0, 0, -22 * side));
            spring.DrawCurved(0, paints.Ink, Ink.Stroke([.. Enumerable.Range(0, 49)
                .Select(static i => new Vector3(1.9f * MathF.Sin(i * MathF.Tau / 12), i / 12f, 0.5f))]));
            AddBell(spring.Part("Bell", new(0, 4, 0), new(0, 0, -10 * side)).Sized(0.95f));
        }
    }

    /// <summary>Adds a wheel with teeth, which has a radius of 10 units.</summary>
    public void AddWheel(SceneObject place)
    {
        const int teeth = 12;
        place.Draw(0, paints.Ink, Ink.Shape([.. Enumerable.Range(0, 4 * teeth).Select(static i => Outlines.Around(90f / teeth * i, i % 4 < 2 ? 10 : 8))]));
        place.Draw(1, paints.Paper, Outlines.Disc(default, 5.4f));
        place.DrawAll(2, paints.Ink, [Outlines.Box(-5.6f, 5.6f, -0.8f, 0.8f), Outlines.Box(-0.8f, 0.8f, -5.6f, 5.6f), Outlines.Disc(default, 2)]);
    }

    /// <summary>Adds a frightened clock in a tall case. Its pendulum swings once every `every` seconds. The origin is the nose.</summary>
    public void AddTallClock(SceneObject place, float every)
    {
        place.Draw(0, paints.Ink, new(-11, -32), new(11, -32), new(11, 10), new(0, 15), new(-11, 10));
        place.Draw(1, paints.Paper, Outlines.Box(-6, 6, -28, -12));
        var pendulum = place.Part("Pendulum", new(0, -12, 0)).Sways(0, every, -1, new(0, 0, 12));
        pendulum.Draw(2, paints.Ink, Outlines.Box(-0.4f, 0.4f, -11, 0));
        pendulum.Draw(2, paints.Ink, Outlines.Disc(new(0, -11), 2.4f));
        face.Add(place, ClockMood.Alarmed);
    }

    /// <summary>Adds a mouth with clenched teeth.</summary>
    public void AddClenchedTeeth(SceneObject place)
    {
        place.Draw(4, paints.Ink, Outlines.Blob(1, (-3.6f, -3.4f), (0, -3), (3.6f, -3.4f), (4.2f, -5), (3.4f, -6.6f), (0, -6.2f), (-3.4f, -6.6f), (-4.2f, -5)));
        place.DrawAll(5, paints.Paper, Enumerable.Range(-2, 5).SelectMany(static i =>
            new[] { Outlines.Box(1.4f * i - 0.6f, 1.4f * i + 0.6f, -4.6f, -3.6f), Outlines.Box(1.4f * i - 0.6f, 1.4f * i + 0.6f, -5.9f, -4.9f) }));
    }

    /// <summary>Adds the stalks that carry the bells.</summary>
    public void AddStalks(SceneObject place)
    {
        foreach (var side in Pages.Sides) place.Part("Stalk", default, new(0, 0, -34 * side)).Draw(0, paints.Ink, Outlines.Box(-0.5f, 0.5f, 9, 12.4f));
    }

    /// <summary>Adds a mouth that shouts.</summary>
    public void AddShout(SceneObject place)
    {
        place.Draw(4, paints.Ink, Outlines.Blob(1, (0, -2.2f), (3, -2.7f), (4.4f, -4.6f), (3, -7.2f), (0, -8), (-3, -7.2f), (-4.4f, -4.6f), (-3, -2.7f)));
        foreach (var tooth in new[] { -1.5f, 0.1f }) place.Draw(5, paints.Paper, Outlines.Box(tooth, tooth + 1.4f, -4.2f, -2.4f));
    }

    /// <summary>Adds an arm with a glove, whose fingers continue the direction of the forearm.</summary>
    /// <param name="layer">The layer of the arm. The glove uses the next two.</param>
    public void AddArm(SceneObject place, int layer, Vector2 shoulder, Vector2 elbow, Vector2 wrist, bool isFist = false)
    {
        const float width = 1.5f, edge = 0.9f;
        place.DrawCurved(layer, paints.Ink, Ink.Stroke(Outlines.Curve(new(shoulder, width), new(elbow, width), new(wrist, width))));
        var way = wrist - elbow;
        var glove = place.Part("Glove", new(wrist, 0), new(0, 0, MathF.Atan2(way.Y, way.X) / Maths.Radians - 90));
        Vector3[] fingers = isFist
            ? [new(-1.2f, 1.8f, 1.5f), new(0, 2.3f, 1.6f), new(1.2f, 1.8f, 1.5f)]
            : [new(-3.1f, 1.9f, 1.3f), new(-1.5f, 4.5f, 1.3f), new(0.2f, 5, 1.3f), new(1.9f, 4.3f, 1.3f)];
        glove.DrawAll(layer + 1, paints.Ink, Shapes(edge));
        glove.DrawAll(layer + 2, paints.Paper, Shapes(0));

        IEnumerable<string> Shapes(float more) =>
        [
            Outlines.Oval(0, 1.2f, 3.4f + more, 3.2f + more),
            .. fingers.SelectMany(finger => Outlines.Limb(new(0.4f * finger.X, 1.2f, finger.Z + more), finger with { Z = finger.Z + more })),
        ];
    }
}

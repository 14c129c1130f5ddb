using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What the taps play, and what stands around it.
internal sealed partial class AllAboutUsCourse
{
    private static readonly Func<float, AmplifierPaints, SceneObject> Valve = static (size, paints) => Amplifier.Valve(size, paints),
        Switch = Amplifier.Switch, Fader = Amplifier.Fader, Gauge = static (size, paints) => Amplifier.Gauge(size, paints), Reel = static (size, paints) => Amplifier.Reel(size, paints);

    // In each phrase others, from the largest size that finds room to the smallest.
    private static readonly (Func<float, AmplifierPaints, SceneObject>[] Kinds, float Reach, float Height)[] Keys =
    [
        ([Valve], 0.8f, 2.8f), ([Switch, Valve], 0.9f, 2.1f), ([Fader], 1.6f, 0.6f), ([Gauge, Valve], 1.5f, 2.2f), ([Reel], 1, 2), ([Valve, Gauge, Switch], 1.3f, 2.6f), ([Valve], 0.8f, 2.8f),
    ];

    private void PlayTheMachine()
    {
        var taps = course.Song.Taps;
        var played = taps.Select((_, i) => new[] { SendCurrent(i), PlaceKey(i), LightValve(i) }).ToArray();
        Touches.Play(course, tap => played[Array.IndexOf(taps, tap)].OfType<SceneObject>());
    }

    // Along the next leg, up to its corner.
    private SceneObject SendCurrent(int i)
    {
        var taps = course.Song.Taps;
        var (from, to) = (taps[i], i + 1 < taps.Length ? taps[i + 1] : course.Song.End);
        var start = course.On(from + 0.001);
        return Flow(course.Root.Part("Leg", start.Place + new Vector3(0, 0.02f, 0), new(0, start.Yaw, 0)), 0.36f, (float)(to - from) * Hero.SPEED);
    }

    private SceneObject Flow(SceneObject way, float width, float length)
    {
        var play = way.Part("Play", default);
        play.Part("Current", default).Solid("Cube", new(0, 0, length / 2), new(width, 0.04f, length + width), paints.Current);
        return play.Waits(0.24f, ("Current", "IsActive", [(0, 0), (0.01f, 1), (0.24f, 1)]), ("Current", "LocalScale.Z", [(0, 0.02f), (0.22f, 1)]));
    }

    // Where the line would run on if nobody tapped.
    private SceneObject? PlaceKey(int i)
    {
        var tap = course.Song.Taps[i];
        var (kinds, reach, height) = Keys[course.PhraseAt(tap) - 1];
        foreach (var size in new[] { 1.5f, 1.2f, 0.9f, 0.7f })
        {
            var spot = course.Beyond(tap, 0.5f + reach * size).Up(-Depth).Straight;
            if (course.TryTake(spot.Place, reach * size, height * size)) return course.Put(kinds[i % kinds.Length](size, paints.Parts), spot);
        }

        return null;
    }

    // A wire leads there from the corner.
    private SceneObject? LightValve(int i)
    {
        const float width = 0.3f;
        var tap = course.Song.Taps[i];
        var size = 1.5f + 0.7f * Any(i, 2);
        for (var away = 5f; away < 15; away += 0.8f)
        {
            var spot = course.Beyond(tap, away).Up(-Depth);
            if (!course.TryTake(spot.Place, 0.9f * size, 2.8f * size)) continue;
            var lit = new SceneObject("Lit", chassis);
            var way = lit.Part("Wire", course.On(tap).Place + new Vector3(0, 0.03f - Depth, 0), new(0, course.Way.Yaw(course.Way.LegAt(tap) - 1), 0));
            way.Solid("Cube", new(0, 0, away / 2), new(width, 0.02f, away), paints.Wire);
            Flow(way, 0.7f * width, away);
            var valve = Amplifier.Valve(size, paints.Parts, delay: 0.16f);
            valve.Transform.LocalPosition = spot.Place;
            return lit.Take(valve);
        }

        return null;
    }

    private void BuildTown()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 12, every: 1).Index())
        {
            var size = 1.2f + 1.1f * Any(i, 1);
            var (thing, reach, height) = i % 3 == 1 ? (Amplifier.Transformer(size, paints.Parts), 1.3f, 1.8f) : (Amplifier.Condenser(size, paints.Can, paints.Parts.Metal), 0.6f, 2.2f);
            if (course.FindRoom(time, i % 2 == 0, reach * size, height * size, 1.4f, 26) is not { } spot) continue;
            thing.Transform.LocalPosition = spot.Place;
            chassis.Take(thing);
        }
    }
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The valves, the switches and other parts of the amplifier.
internal sealed partial class AllAboutUsCourse
{
    private static readonly Func<float, AmplifierPaints, SceneObject> Valve = static (size, paints) => Amplifier.Valve(size, paints),
        Switch = Amplifier.Switch, Fader = Amplifier.Fader, Gauge = static (size, paints) => Amplifier.Gauge(size, paints), Reel = static (size, paints) =>
            Amplifier.Reel(size, paints);

    // The kinds of parts for each phrase of the song, with the space that a part of size 1 needs.
    private static readonly (Func<float, AmplifierPaints, SceneObject>[] Kinds, float Reach, float Height)[] Keys =
    [
        ([Switch], 0.9f, 2.8f), ([Switch], 0.9f, 2.8f), ([Fader], 1.6f, 0.6f),
        ([Gauge, Valve], 1.5f, 2.2f), ([Reel], 1, 2), ([Valve, Gauge, Switch], 1.3f, 2.6f), ([Valve], 0.8f, 2.8f),
    ];

    private void BuildTheMachine()
    {
        for (var i = 0; i < played.Length; i++)
        {
            if (IsOnFaders(course.Song.Taps[i])) continue;
            played[i].Add(SendCurrent(i));
            if (IsOnRecord(course.Song.Taps[i])) continue;
            if (!IsCrowded(i) || i % 2 == 0) PlaceKey(i);
            if (i % 2 == 1 && course.PhraseAt(course.Song.Taps[i]) > 2) LightValve(i);
        }
    }

    // Whether the corner at tap `i` has either a key or a valve instead of both, because many other parts stand beside the path there.
    private bool IsCrowded(int i) => course.PhraseAt(course.Song.Taps[i]) is 3 or 4;

    /// <summary>Adds an object whose moving parts are animated by the tap with the index `tap`.</summary>
    private void Stand(SceneObject thing, Vector3 place, int tap)
    {
        thing.Transform.LocalPosition = place;
        chassis.Take(thing);
        foreach (var part in thing.FindAll<Animator>(includeInactive: true).ConvertAll(static animator => animator.SceneObject))
        {
            part.SetParent(moving);
            played[tap].Add(part);
        }
    }

    // Adds a light that runs along the path from tap `i` to the next tap, or to the end.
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
        // The light goes back when the line has passed, so that a run from a crown finds the same path.
        return play.Waits(3, ("Current", "IsActive", [(0, 0), (0.01f, 1), (2.95f, 1), (2.96f, 0)]),
            ("Current", "LocalScale.Z", [(0, 0.02f), (0.22f, 1), (2.6f, 1), (2.95f, 0.02f)]));
    }

    // Places a valve, switch or similar part beyond the corner at tap `i`, if there is room.
    private void PlaceKey(int i)
    {
        var tap = course.Song.Taps[i];
        var (kinds, reach, height) = Keys[course.PhraseAt(tap) - 1];
        foreach (var size in tap > course.Phrase(6) || tap < course.Phrase(3) ? [0.9f, 0.7f] : new[] { 1.5f, 1.2f, 0.9f, 0.7f })
        {
            var spot = course.Beyond(tap, 0.5f + reach * size).Up(-Depth).Straight;
            if (!course.TryTake(spot.Place, reach * size, height * size)) continue;
            Stand(CoolDown(kinds[i % kinds.Length](size, paints.Parts), size, tap), spot.Place, i);
            Shade(spot.Place, reach * size);
            return;
        }
    }

    // Lines the path after the start and after each crown with small valves.
    private void LineTheStraights()
    {
        const float size = 0.62f;
        foreach (var start in course.Song.Crowns.Prepend(0))
        {
            var next = course.Song.Taps.First(tap => tap > start);
            foreach (var time in course.Beats(start, next - 0.3, every: 0.5))
                foreach (var isLeft in new[] { true, false })
                {
                    var spot = course.Side(time, isLeft, 1.9f).Up(-Depth);
                    if (!course.TryTake(spot.Place, size, 0)) continue;
                    var valve = Amplifier.Valve(size, paints.Parts, isWarm: true);
                    valve.Transform.LocalPosition = spot.Place;
                    chassis.Take(valve);
                    var fire = valve.Child("Play")!;
                    fire.SetParent(moving);
                    fire.Child("Warm")!.Grows(start > 0 ? time : time - 1, 0.3f);
                    Shade(spot.Place, size);
                }
        }
    }

    // Adds a valve beyond the corner at tap `i` if there is room, and a wire that leads to the valve.
    private void LightValve(int i)
    {
        const float width = 0.3f;
        var tap = course.Song.Taps[i];
        // Beside crowded corners and in the last phrases the valves are smaller, so that the path stays visible.
        var size = IsCrowded(i) || tap > course.Phrase(6) ? 1.1f + 0.3f * Any(i, 2) : 1.5f + 0.7f * Any(i, 2);
        for (var away = 5f; away < 15; away += 0.8f)
        {
            var spot = course.Beyond(tap, away).Up(-Depth);
            if (!course.TryTake(spot.Place, 0.9f * size, 2.8f * size)) continue;
            var wire = new SceneObject("Wire");
            wire.Transform.LocalEulerAngles = new(0, course.Way.Yaw(course.Way.LegAt(tap) - 1), 0);
            wire.Solid("Cube", new(0, 0, away / 2), new(width, 0.02f, away), paints.Wire);
            Flow(wire, 0.7f * width, away);
            Stand(wire, course.On(tap).Place + new Vector3(0, 0.071f - Depth, 0), i);
            Stand(CoolDown(Amplifier.Valve(size, paints.Parts, delay: course.Beat / 2), size, tap), spot.Place, i);
            return;
        }
    }

    // Lets the light of a valve go out when the line has passed, because a bright valve close to the camera would draw the eyes away from the line.
    private static SceneObject CoolDown(SceneObject thing, float size, double tap)
    {
        if (thing.Name == "Valve") thing.Child("Play")!.Leaves(tap + 1.1, new(0, -2.6f * size, 0), 0.5f);
        return thing;
    }

    // Tapes run between pairs of reels, under the path.
    private void RunTheTape()
    {
        const float radius = 3.2f, width = 1.5f, pace = 0.3f, seconds = 16;
        foreach (var time in Enumerable.Range(1, course.Song.Phrases.Length - 1)
            .SelectMany(phrase => new[] { course.Phrase(phrase + 1) + 3, (course.Phrase(phrase + 1) + course.PhraseEnd(phrase + 1)) / 2 + 3 }))
        {
            if (IsOnRecord(time) || time > course.Song.End - 6) continue;
            var middle = course.On(Math.Min(time, course.Song.End)).Straight.Up(-Depth);
            var reels = new List<Vector3>();
            foreach (var side in new[] { -1, 1 })
                for (var away = 8f; away < 20; away++)
                {
                    var place = middle.Moved(side * away, 0).Place;
                    if (!course.TryTake(place, radius, 1, time)) continue;
                    reels.Add(place);
                    break;
                }

            if (reels.Count < 2) continue;
            var deck = new SceneObject("Deck", course.Root);
            foreach (var place in reels)
            {
                var reel = deck.Part("Reel", place + new Vector3(0, 0.4f, 0), new(90, 0, 0))
                    .Part("Turns", default)
                    .Ticks(Math.Max(time - seconds / 2, 0), 1, (int)seconds, new(0, 0, -70), Ease.Linear);
                Works.AddReel(reel, radius, paints.Parts.Ink, paints.Parts.Metal);
            }

            var (from, to) = (reels[0], reels[1]);
            var length = to.X - from.X;
            var tape = deck.Part("Tape", (from + to) / 2 + new Vector3(0, 0.1f, -radius + width / 2));
            tape.Solid("Cube", default, new(length, 0.1f, width), paints.Parts.Ink);
            tape.Print(new(0, 0.07f, 0), length, width, paints.Print).Add<LocalUVAnimator>(run =>
            {
                run.TriggerTime = (float)Math.Max(time - seconds / 2, 0);
                run.duration = seconds;
                run.EndOffset = new(-pace * seconds, 0);
                run.isUseStartFromPosTime = true;
            });
        }
    }

    // Valves rise beside the path where the record player has been. They sink when the camera comes close to them.
    private void FillTheGap()
    {
        var leaves = course.Phrase(6) - 1.2;
        foreach (var (i, tap) in course.Song.Taps.Where(tap => tap > leaves - 4 && tap < leaves + 1).Index())
            foreach (var (away, size) in new[] { (2.6f, 1.2f), (9, 2.1f), (17, 2.6f), (27, 3.2f), (38, 3.6f) })
            {
                // Skip places where tall valves would stand close to the camera.
                if (away > 9 && tap > leaves - 1) continue;
                var spot = course.Beyond(tap, away).Up(-Depth).Straight;
                if (!course.TryTake(spot.Place, 0.9f * size, 2.8f * size)) continue;
                moving.Part("Valve", spot.Place).Leaves(course.Phrase(6) + 0.2, new(0, -4 * size, 0), 0.7f)
                    .Part("Comes up", default).Rises(leaves - 0.3 + 0.06 * i, new(0, -4 * size, 0), 0.4f).Take(Amplifier.Valve(size, paints.Parts, isWarm: true));
            }
    }

    // Places glowing valves close to the start.
    private void WarmTheStart()
    {
        foreach (var (place, size) in new[] { (new Vector3(-6, 0, -7), 2.2f), (new(5.5f, 0, -4.5f), 1.7f), (new(-8.5f, 0, 3), 1.6f) })
        {
            var spot = course.On(0).Straight.Up(-Depth).Moved(place.X, place.Z);
            if (!course.TryTake(spot.Place, 0.9f * size, 2.8f * size)) continue;
            course.Put(Amplifier.Valve(size, paints.Parts, isWarm: true), spot);
            Shade(spot.Place, 0.9f * size);
        }
    }

    private void BuildTown()
    {
        // Large valves stand away from the path. Most of phrase 2 has none, because its tall valves would hide them.
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 12, every: 1.7).Index())
        {
            if (time > course.Phrase(2) && time < course.Phrase(3) - 1) continue;
            var (size, isLeft, nearest) = (2.2f + 1.8f * Any(i, 4), i % 2 == 0, 12 + 26 * Any(i, 5));
            if (!isLeft && IsBeforeCassette(time)) continue;
            if (i % 3 != 1) Settle(Amplifier.Valve(size, paints.Parts, delay: i % 2 * course.Beat / 2), time, isLeft, 0.9f * size, 2.8f * size, nearest, 50);
        }
    }

    private bool IsBeforeCassette(double time) => time > course.Phrase(3) - 1 && time < course.Phrase(4) + 6;

    // Places an object beside the path if there is room, except while the line runs on the record. A tap animates its moving parts, if it has any.
    private void Settle(SceneObject thing, double time, bool isLeft, float radius, float height, float nearest, float farthest)
    {
        if (!IsOnRecord(time) && course.FindRoom(time, isLeft, radius, height, nearest, farthest) is { } spot)
        {
            Stand(thing, spot.Place, Math.Max(Array.FindLastIndex(course.Song.Taps, tap => tap < time - 0.5), 0));
            Shade(spot.Place, radius);
        }
    }

    private void Shade(Vector3 place, float radius) =>
        chassis.Solid("Cylinder 14", place + new Vector3(-0.25f * radius, 0.0425f, 0.35f * radius), new(2.7f * radius, 0.01f, 3 * radius), paints.Deep);
}

using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The bridge over the sea.
internal sealed partial class RaceCourse
{
    // x coordinate of the bridge's middle, and width of the deck.
    private const float BridgeMiddle = 18.6f;
    private const float DeckWidth = 24;

    // Height of the road above the sea, and thickness of the bridge's deck.
    private const float Clearance = 17;
    private const float Girder = 2.2f;

    // Number of portals (pairs of masts) that carry the bridge.
    private const int Portals = 3;

    // Number of beats between the moment in which a lamp's light appears on the deck and the moment in which the line passes the lamp.
    private const int LitAhead = 9;

    private (double From, double To) Sea => (course.Phrase(5) + 1, course.Phrase(6) - 0.28);

    // The gap in the path at the end of the bridge, as times in seconds, and the time at which the last part of the deck falls.
    private (double From, double To) Gap => (course.Bar(36.59), course.Phrase(6) - 0.2);
    private double Breaks => course.Bar(35.5);

    private bool IsAtSea(double time) => time > Sea.From && time < Sea.To;

    // Builds the bridge, which hangs high above the sea on cables like the strings of harps.
    private void CrossTheBridge()
    {
        var (from, to) = Sea;
        var (start, length) = (CourseWay.Ahead(from), CourseWay.Ahead(to - from));
        PlayedNote[] tune = [.. new[] { "brass", "lead" }.SelectMany(course.Song.Played).Where(note => note.Time > from - 4 && note.Time < to + 2)];
        for (var i = 0; i < Portals; i++)
        {
            var time = double.Lerp(from, to, (i + 0.65) / Portals);
            var place = new SceneObject("Portal", course.Root);
            place.Transform.LocalPosition = new(BridgeMiddle, -Depth, CourseWay.Ahead(time));
            place.Add<Landmark>();
            // The camera passes between the masts, but the cables would cover the view. The last portal flies up in the silence, like a curtain.
            var masts = i == Portals - 1 ? place.Part("Flies up", default).Leaves(course.Bar(36.5), new(0, 110, 0), 1.2f, Ease.InQuad) : place;
            BuildPortal(masts, time);
            var harp = i == Portals - 1 ? masts : place.Part("Harp", default).Shrinks(time + 1.4, new(1, 0.01f, 1), course.Beat);
            foreach (var side in new[] { -1, 1 }) StringHarp(harp, side, tune);
        }

        var broken = CourseWay.Ahead(Gap.From - 0.75);
        LayDeck(scenery, start, broken - start);
        BreakTheDeck(broken, start + length);
        LightTheDeck();
        BuildShores(start, start + length);
        foreach (var (bar, side) in new[] { (31.5, 1), (34.5, -1) }) SendShip(course.Bar(bar), side);
        Glitter();
        Bump();
        Celebrate();
    }

    // Builds two masts that stand in the sea and lean towards each other. Lights run up the masts before the line arrives at `time`.
    private void BuildPortal(SceneObject portal, double time)
    {
        const float thick = 1.9f;
        var frame = portal.Part("Frame", default);
        frame.Add<StaticObjectsContainer>();
        foreach (var side in new[] { -1, 1 })
        {
            var (foot, top) = (MastAt(side, 0), MastAt(side, 1));
            Beam(frame, foot, top, thick, paints.Mast);
            frame.Solid("Cube", foot - new Vector3(0, Clearance / 2 + 4, 0), new(thick * 1.3f, Clearance + 8, thick * 1.3f), paints.Mast);
            var lights = portal.Part("Lights", foot).Part("Run up", default, new(0, 0, MathF.Atan2(foot.X - top.X, top.Y) * Maths.Degrees))
                .Flows(time - 5 * course.Beat, 2 * course.Beat, isUpwards: true, Ease.OutQuad);
            lights.Solid("Cube", new(-side * thick / 2, Vector3.Distance(foot, top) / 2, -thick / 2), new(0.3f, Vector3.Distance(foot, top), 0.3f), paints.Tubes[1]);
        }

        foreach (var share in new[] { 0.66f, 0.97f }) Beam(frame, MastAt(-1, share), MastAt(1, share), thick, paints.Mast);
    }

    // Returns a position on a mast of a portal, from the deck (0) to the top (1).
    private static Vector3 MastAt(int side, float share) => new(side * float.Lerp(DeckWidth / 2 + 1.2f, 6.5f, share), 36 * share, 0);

    private static void Beam(SceneObject piece, Vector3 from, Vector3 to, float thick, Material paint) =>
        piece.Solid("Cube", (from + to) / 2, new(thick, thick, Vector3.Distance(from, to)), paint).Transform.LocalRotation = Maths.LookRotation(to - from);

    // Hangs one side of the deck on cables. Each cable becomes thicker for a moment at each of its notes.
    private void StringHarp(SceneObject portal, int side, PlayedNote[] tune)
    {
        const int strings = 6;
        for (var i = 0; i < 2 * strings; i++)
        {
            var (end, step) = (i % 2 == 0 ? -1 : 1, i / 2);
            var (foot, top) = (new Vector3(side * DeckWidth / 2, 0, end * (3 + step * 3.1f)), MastAt(side, 0.42f + 0.56f * step / (strings - 1)));
            var heard = tune.Where(note => note.Pitch % strings == step && i % 2 == (note.Pitch / strings) % 2);
            var tone = portal.Part("String", (foot + top) / 2);
            tone.Transform.LocalRotation = Maths.LookRotation(top - foot);
            tone.Part("Sounds", default).Answers(heard, static sounds => (sounds.stretch, sounds.attack, sounds.release) = (new(2.2f, 2.2f, 1), 0.03f, 0.5f))
                .Solid("Cube", default, new(0.16f, 0.16f, Vector3.Distance(foot, top)), paints.Cable);
        }
    }

    private void LayDeck(SceneObject piece, float start, float length)
    {
        var middle = new Vector3(BridgeMiddle, -Depth, start + length / 2);
        piece.Solid("Cube", middle - new Vector3(0, Girder / 2, 0), new(DeckWidth, Girder, length), paints.Deck);
        foreach (var side in new[] { -1, 1 })
        {
            piece.Solid("Cube", middle + new Vector3(side * DeckWidth / 2, 0, 0), new(0.8f, 0.7f, length), paints.Rail);
            foreach (var end in new[] { -1, 1 })
            {
                var post = middle + new Vector3(side * DeckWidth / 2, 0, end * length / 2);
                piece.Solid("Cube", post + new Vector3(0, 1.6f, 0), new(1.6f, 3.2f, 1.6f), paints.Mast);
                piece.Solid("Cube", post + new Vector3(0, 3.6f, 0), new(1, 0.8f, 1), paints.Lamp);
            }
        }
    }

    // The last part of the deck falls into the sea before the line arrives, and the path above it falls, too.
    private void BreakTheDeck(float from, float to)
    {
        var part = new SceneObject("Broken deck", course.Root);
        part.Add<Landmark>();
        var falls = part.Part("Falls", default).Leaves(Breaks, new(0, -60, 0), 1.5f, Ease.InCubic);
        LayDeck(falls, from + 0.3f, to - from - 0.3f);
        var (start, end) = (course.Way.At(Gap.From), course.Way.At(Gap.To));
        var yaw = MathF.Atan2(end.X - start.X, end.Z - start.Z) * Maths.Degrees;
        falls.Solid("Cube", (start + end) / 2 - new Vector3(0, 0.12f, 0), new(2.82f, 0.24f, Vector3.Distance(start, end)), paints.Path, new(0, yaw, 0));
        course.Put(Moods.Quake(Breaks, 0.5f, 0.8f), course.On(Breaks));
        foreach (var (edge, height) in new[] { (from, -0.7f), (to, -1.1f) }) WarnOfTheEdge(edge, height);
    }

    // Adds a row of red and white fields to an edge of the gap, as on a barrier.
    private void WarnOfTheEdge(float edge, float height)
    {
        const int fields = 12;
        const float size = DeckWidth / fields;
        for (var i = 0; i < fields; i++)
        {
            var place = new Vector3(BridgeMiddle + (i + 0.5f) * size - DeckWidth / 2, height - Depth, edge);
            scenery.Solid("Cube", place, new(size, 2.2f, 0.4f), i % 2 == 0 ? paints.Chalk : paints.Tail);
        }
    }

    // Lamps stand along both edges of the deck. Their light on the deck appears pair by pair, ahead of the line.
    private void LightTheDeck()
    {
        const float edge = DeckWidth / 2 - 0.9f;
        var deck = new SceneObject("Deck lamps", course.Root);
        foreach (var time in course.Beats(Sea.From + 0.6, Gap.From - 0.9, every: 2))
            foreach (var side in new[] { -1, 1 })
            {
                var lamp = deck.Part("Lamp", new(BridgeMiddle + side * edge, -Depth, CourseWay.Ahead(time)));
                lamp.Solid("Cube", new(0, 0.7f, 0), new(0.5f, 1.4f, 0.5f), paints.Mast);
                lamp.Solid("Cube", new(0, 1.7f, 0), new(0.7f, 0.6f, 0.7f), paints.Tubes[0]);
                var light = lamp.Part("Light", default).Grows(time - LitAhead * course.Beat, 0.3f);
                foreach (var (size, height, paint) in new[] { (8.6f, 0.024f, paints.Pools[0]), (5.6f, 0.034f, paints.Pools[1]) })
                    light.Sheet(HalfOval(-side * size, 0.4f * size), new(0, height, 0), 1, 0.001f, paint);
            }
    }

    // Returns the outline of half an oval that reaches from the origin to `width` along x, and to `depth` on both sides.
    private static string HalfOval(float width, float depth)
    {
        const int steps = 10;
        var points = Enumerable.Range(0, steps + 1).Select(i => MathF.PI * (i / (float)steps - 0.5f) * MathF.Sign(width))
            .Select(angle => new Vector2(width * MathF.Cos(angle), depth * MathF.Sin(angle)));
        return string.Join(' ', points.Select(static point => FormattableString.Invariant($"{point.X:0.##},{point.Y:0.##}")));
    }

    // Builds the land at both ends of the bridge.
    private void BuildShores(float shore, float other)
    {
        const float wide = 400;
        foreach (var (from, to) in new[] { (shore - CourseWay.Ahead(5), shore), (other, other + CourseWay.Ahead(14)) })
        {
            scenery.Solid("Plane", new(BridgeMiddle, -Depth - 0.03f, (from + to) / 2), new(wide, 0.001f, to - from), paints.Quay);
            var edge = from == other ? other : shore;
            scenery.Solid("Cube", new(BridgeMiddle, -Depth, edge), new(wide, 0.3f, 0.4f), paints.Mark);
        }

        scenery.Solid("Quad", new(BridgeMiddle, -Depth - Clearance / 2, other), new(wide, Clearance, 1), paints.Deck);
    }

    // Sends a ship that crosses below the bridge at `time`, 20 units ahead of the line.
    private void SendShip(double time, int side)
    {
        const float speed = 9, ahead = 20;
        const int storeys = 3;
        var sea = new SceneObject("Sea", course.Root);
        sea.Transform.LocalPosition = new(BridgeMiddle, -Depth - Clearance, CourseWay.Ahead(time) + ahead);
        sea.Add<Landmark>();
        var ship = sea.Part("Sails", default).Passes(time, new(side * speed, 0, 0), 7, 7).Part("Ship", default, new(0, side > 0 ? 0 : 180, 0));
        ship.Add<StaticObjectsContainer>();
        ship.Sheet("-15,-3 9,-3 15,0 9,3 -15,3", default, 1, 3, paints.Glass);
        ship.Sheet("-15.2,-3.2 9.1,-3.2 15.5,0 9.1,3.2 -15.2,3.2", new(0, 3, 0), 1, 0.4f, paints.Lamp);
        for (var i = 0; i < storeys; i++)
        {
            var (length, height) = (19 - 4f * i, 3.4f + 2.4f * i);
            ship.Solid("Cube", new(-3, height + 1.2f, 0), new(length, 2.4f, 5 - i), paints.Mast);
            ship.Solid("Cube", new(-3, height + 1.3f, 0), new(length - 1, 1, 5.1f - i), paints.Windows[0]);
        }

        ship.Solid("Cube", new(-6, 12, 0), new(2.4f, 3, 2), paints.Tail);
        // The light of the windows on the water.
        foreach (var x in new[] { -11, -6, -1, 4 }) ship.Solid("Plane", new(x, 0.05f, 0), new(1.4f, 0.001f, 17), paints.Mark);
    }

    // Adds the glitter of moonlight on the sea.
    private void Glitter()
    {
        const int waves = 150;
        var (from, to) = Sea;
        for (var i = 0; i < waves; i++)
        {
            var aside = 8 + 70 * MathF.Pow(Parts.Any(i, 51), 1.5f);
            scenery.Solid("Plane", new(BridgeMiddle + (i % 2 == 0 ? aside : -aside), -Depth - Clearance, CourseWay.Ahead(from + (to - from) * i / waves)),
                new(3 + 8 * Parts.Any(i, 52), 0.001f, 0.3f + 0.4f * Parts.Any(i, 53)), i % 3 == 0 ? paints.Rail : paints.Mark);
        }
    }

    // Rockets rise ahead of the line, more and more often.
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
        var (from, to) = (course.Bar(34), course.Bar(37));
        var bridge = new SceneObject("Bridge", course.Root);
        var road = bridge.Part("Bumps", default);
        var bumps = road.Add<BumpyRoad>(bumps =>
        {
            bumps.phase1 = OnBridge + new Vector3(1.6f, 0, 0.9f);
            bumps.phase2 = OnBridge;
            bumps.duration = course.Beat / 2;
        });
        // Joints of the deck jump up when the line bumps over them.
        foreach (var time in course.Beats(from, Gap.From - 0.8))
            scenery.Part("Joint", new(BridgeMiddle, 0.1f - Depth, CourseWay.Ahead(time)))
                .Answers([new(time, 0, 1)], static joint => (joint.move, joint.attack, joint.release) = (new(0, 1, 0), 0.05f, 0.4f))
                .Solid("Cube", default, new(DeckWidth - 1, 0.3f, 0.5f), paints.Pools[1]);
        bridge.SwitchesOn(road, from, to);
        bridge.CallsOnce(from + 0.01, bumps, nameof(bumps.StartSequence));
    }
}

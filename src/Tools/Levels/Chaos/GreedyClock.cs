using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The hero of the chaos level: a grandfather clock that eats. The hands of the clock are a moustache, and its double door is a mouth.</summary>
/// <param name="lies">Whether the clock lies on its back. The surfaces are darker then, because they face the light.</param>
internal sealed class GreedyClock(CourseBuilder course, bool lies = false)
{
    /// <summary>The middle of the mouth, relative to the clock's feet.</summary>
    public static readonly Vector3 Mouth = new(0, 7.4f, -5);

    private const float Dial = 5.4f, Neck = 13.4f;

    // One half of the moustache, whose tip curls up.
    private const string Whisker = "0,0.16 0.2,0.2 0.45,0.1 0.64,0.02 0.78,0.1 0.84,0.3 0.95,0.46 1.02,0.24 0.97,-0.04 0.82,-0.26 0.6,-0.34 0.3,-0.28 0,-0.12";

    private readonly Material ivory = Solid(lies, "Clock ivory", "#E8D8C8", "#FFFAF0"), throat = Solid(lies, "Clock throat", "#3A0C20", "#5A1428"),
        gold = Solid(lies, "Clock gold", "#C87818", "#DC8A20");

    public Material Ink { get; } = Solid(lies, "Clock ink", "#1C1430", "#3A2C54");

    public Material Nose { get; } = Solid(lies, "Clock nose", "#C81E30", "#FF6A58");

    public Material Wood { get; } = Solid(lies, "Clock wood", "#6E2420", "#D8663A");

    public Material Gilt { get; } = Solid(lies, "Clock gilt", "#B8701C", "#FFD070");

    /// <summary>Builds the clock with its origin between its feet. The clock faces -z and is about 30 units high.</summary>
    /// <param name="from">The time at which the clock begins to move.</param>
    /// <param name="fat">The width of the belly, as a multiple of that of a hungry clock.</param>
    /// <param name="meals">The times at which the clock swallows something. The belly grows each time. A clock without meals looks friendly.</param>
    /// <param name="stretches">The movements of the head on its spring. They follow one another.</param>
    /// <param name="burst">
    /// The times at which the belly bursts (`Time`), at which the head spins backwards (`Spins`), and at which the clock is whole again (`Whole`). Null if the
    /// belly does not burst.
    /// </param>
    public SceneObject Build(double from, double to, float fat, IReadOnlyList<double> meals, IReadOnlyList<Stretch> stretches,
        (double Time, double Spins, double Whole)? burst = null)
    {
        var clock = new SceneObject("Greedy clock");
        PlayedNote[] gulps = [.. meals.Select(static time => new PlayedNote(time, 60, 1))];
        clock.Solid("Cube", new(0, -2, 0), new(11, 7, 6), Wood);
        clock.Solid("Cube", new(0, 1.6f, 0), new(12.4f, 0.9f, 7), Gilt);
        var belly = clock.Part("Belly", new(0, Mouth.Y, 0));
        var head = Reach(clock.Part("Head", new(0, Neck, 0)), stretches, 1);
        foreach (var stretch in stretches)
            head = head.Part("Looks", default).Ticks(stretch.From, stretch.Seconds, 1, stretch.Turn, Ease.InOutSine)
                .Part("Looks back", default).Ticks(stretch.To, stretch.Seconds, 1, -stretch.Turn, Ease.InOutSine);
        AddSpring(clock, stretches);
        var notes = gulps;
        if (burst is { } times)
        {
            AddBelly(belly.Part("Slim", default).Grows(times.Whole, 0.5f), 1, [], []);
            belly = belly.Part("Bursts", default).Bursts(times.Time, 1.6f, course.Beat);
            head = head.Part("Spins", default).Ticks(times.Spins, 2 * course.Beat, 1, new(0, -360, 0), Ease.InOutSine);
            notes = [.. gulps, .. course.Song.Played("bell").Where(note => note.Time > times.Time - 0.1)];
        }

        AddBelly(belly, fat, meals, gulps);
        AddHead(head.Part("Nods", default).Sways(from, course.Beat, (int)((to - from) / course.Beat), new(0, 0, 3.5f)), notes, burst?.Time ?? (meals.Count > 0 ? double.MaxValue : 0));
        return clock;
    }

    /// <summary>Adds the head, with its origin at the neck. The head is 13 units wide, and its hat reaches up to 17 units.</summary>
    /// <param name="notes">The notes at which the hat and the moustache jump.</param>
    /// <param name="kind">The time from which the eyebrows look friendly.</param>
    public void AddHead(SceneObject head, IReadOnlyList<PlayedNote> notes, double kind)
    {
        var box = head.Part("Box", default);
        box.Add<StaticObjectsContainer>();
        box.Solid("Cube", new(0, 5.9f, 0), new(12.6f, 11.6f, 5.4f), Wood);
        foreach (var side in new[] { -1, 1 }) box.Solid("Cylinder 16", new(6.2f * side, 5.9f, -2.4f), new(1.3f, 11.4f, 1.3f), Gilt);
        foreach (var height in new[] { 0, 11.8f }) box.Solid("Cube", new(0, height, 0), new(14.6f, 0.9f, 7), Gilt);
        var hat = head.Part("Hat", new(0, 12.2f, 0)).Answers(notes, static hop => (hop.move, hop.release) = (new(0, 1.3f, 0), 0.5f));
        hat.Board("-7,0 7,0 6.2,1.4 3.4,1.9 1.6,3.6 0,4.2 -1.6,3.6 -3.4,1.9 -6.2,1.4", default, 1, 1, 5, Wood);
        hat.Solid("Sphere 14", new(0, 4.6f, 0), new(2), Gilt);
        AddFace(head.Part("Face", new(0, 5.9f, -2.8f)), notes, kind);
    }

    /// <summary>Adds the face without its dial. The face lies on the ground, and its chin points to -z.</summary>
    /// <param name="size">The length of one half of the moustache.</param>
    public void LayFace(SceneObject dial, float size, double from, int beats)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var whisker = dial.Part("Whisker", new(0, 0.5f, -0.2f * size)).Sways(from, course.Beat, beats, new(0, 5 * side, 0));
            whisker.Sheet(string.Join(' ', Mirrored(Whisker, side)), default, size, 0.8f, gold);
            dial.Solid("Cube", new(0.42f * size * side, 0.5f, 0.42f * size), new(0.55f * size, 0.8f, 0.18f * size), gold, new(0, 16 * side, 0));
        }

        dial.Solid("Sphere 20", new(0, 0.9f, 0), new(0.44f * size, 3, 0.44f * size), Nose);
    }

    /// <summary>Adds a note that hangs in the air until the clock swallows it.</summary>
    public void AddNote(SceneObject place)
    {
        place.Solid("Sphere 14", default, new(3.4f, 2.5f, 1.2f), Ink, new(0, 0, 20));
        place.Solid("Cube", new(1.35f, 3.3f, 0), new(0.5f, 6.4f, 0.5f), Ink);
        place.Board("0,0 0.3,-0.9 1.9,-2.2 2.1,-3.9 1.5,-2.9 0,-2.2", new(1.4f, 6.5f, 0), 1, 1, 0.5f, Ink);
    }

    private void AddFace(SceneObject face, IReadOnlyList<PlayedNote> notes, double kind)
    {
        var dial = face.Part("Dial", default);
        dial.Add<StaticObjectsContainer>();
        dial.Solid("Cylinder 40", default, new(2.24f * Dial, 0.4f, 2.24f * Dial), Gilt, new(-90, 0, 0));
        dial.Solid("Cylinder 40", new(0, 0, -0.2f), new(2 * Dial, 0.2f, 2 * Dial), ivory, new(-90, 0, 0));
        for (var hour = 0; hour < 12; hour++)
            dial.Part("Hour", new(0, 0, -0.34f), new(0, 0, -30 * hour)).Solid("Cube", new(0, 0.86f * Dial, 0), new(0.4f, hour % 3 == 0 ? 1.1f : 0.6f, 0.1f), Gilt);
        foreach (var side in new[] { -1, 1 })
        {
            var brow = face.Part("Brow", new(1.9f * side, 1.7f, -0.6f)).Answers(notes, static lift => (lift.move, lift.release) = (new(0, 1.1f, 0), 0.5f))
                .Part("Slants", default, new(0, 0, (kind > 0 ? 14 : -16) * side));
            if (kind is > 0 and < double.MaxValue) brow = brow.Part("Turns", default).Ticks(kind, 0.2f, 1, new(0, 0, -34 * side));
            brow.Solid("Cube", default, new(2.5f, 0.8f, 0.5f), Ink);
            var whisker = face.Part("Whisker", new(0, -1, -0.8f)).Answers(notes, curl => (curl.turn, curl.release) = (new(0, 0, 24 * side), 0.5f));
            whisker.Board(string.Join(' ', Mirrored(Whisker, side)), default, 0.84f * Dial, 0.84f * Dial, 0.5f, Ink);
        }

        face.Solid("Sphere 16", new(0, -0.2f, -1.2f), new(2.3f), Nose);
    }

    private static IEnumerable<string> Mirrored(string outline, int side) =>
        side > 0 ? outline.Split(' ') : outline.Split(' ').Reverse().Select(static corner => "-" + corner);

    // Adds the belly with its door. The pendulum behind the door is the tongue.
    private void AddBelly(SceneObject belly, float fat, IReadOnlyList<double> meals, IReadOnlyList<PlayedNote> gulps)
    {
        const float half = 2.9f, high = 8.4f, front = -4.2f;
        belly = belly.Part("Fat", default);
        belly.Transform.LocalScale = new(fat, 1 + 0.25f * (fat - 1), 1);
        foreach (var meal in meals) belly = belly.Part("Fuller", default).Swells(meal, 0.3f, 1, new(1.07f, 1.015f, 1), Ease.OutBack);
        belly.Solid("Cube", default, new(8.8f, 11.6f, 5), Wood);
        belly.Solid("Sphere 24", default, new(11.4f, 12, 8), Wood);
        var mouth = belly.Part("Mouth", new(0, -high / 2, front));
        mouth.Board(Arch(half + 0.6f, high + 0.6f), new(0, -0.3f, 0), 1, 1, 0.8f, Gilt);
        mouth.Board(Arch(half, high), new(0, 0, -0.5f), 1, 1, 0.2f, throat);
        var tongue = mouth.Part("Tongue", new(0, high - 1, -0.8f)).Sways(0, course.Beat, (int)(course.Song.End / course.Beat), new(0, 0, 12));
        tongue.Solid("Cube", new(0, -2.4f, 0), new(0.4f, 4.8f, 0.1f), Gilt);
        tongue.Solid("Cylinder 20", new(0, -5.2f, 0), new(2.6f, 0.3f, 2.6f), Nose, new(-90, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var leaf = mouth.Part("Hinge", new(half * side, 0, -1.1f))
                .Answers(gulps, open => (open.turn, open.attack, open.release) = (new(0, -115 * side, 0), 0.25f, 0.9f));
            leaf.Solid("Cube", new(-side * half / 2, 3.7f, 0), new(half - 0.1f, 7.4f, 0.3f), Wood);
            leaf.Solid("Cube", new(-side * half / 2, 3.7f, -0.2f), new(half - 1.1f, 5.4f, 0.2f), Gilt);
            leaf.Solid("Sphere 10", new(-side * (half - 0.5f), 3.7f, -0.4f), new(0.7f), ivory);
        }
    }

    // Adds the spring that carries the head. At rest, the spring is inside the belly.
    private void AddSpring(SceneObject clock, IReadOnlyList<Stretch> stretches)
    {
        const int coils = 14;
        if (stretches.Count == 0) return;
        for (var i = 0; i < coils; i++)
        {
            var share = (i + 0.5f) / coils;
            Reach(clock.Part("Coil", new(0, float.Lerp(3, Neck, share), 0)), stretches, share)
                .Solid("Torus", default, new(4.6f, 3, 4.6f), Gilt, new(0, 0, i % 2 == 0 ? 9 : -9));
        }
    }

    // Moves a part by a share of each stretch of the neck. Returns the part that moves.
    private static SceneObject Reach(SceneObject part, IReadOnlyList<Stretch> stretches, float share)
    {
        foreach (var stretch in stretches)
            part = part.Part("Reaches", default).Floats(stretch.From, stretch.Seconds, 1, share * stretch.By, Ease.OutBack)
                .Part("Returns", default).Floats(stretch.To, stretch.Seconds, 1, -share * stretch.By, Ease.InOutSine);
        return part;
    }

    // Returns the outline of a door with a round top.
    private static string Arch(float half, float height) => string.Join(' ', Enumerable.Range(0, 13).Select(i =>
    {
        var (sin, cos) = MathF.SinCos(MathF.PI * i / 12);
        return FormattableString.Invariant($"{half * cos:0.###},{height - half + half * sin:0.###}");
    }).Append(FormattableString.Invariant($"{-half},0")).Append(FormattableString.Invariant($"{half},0")));

    // The fog does not cover these materials, and their colours are the same in each phrase.
    private static Material Solid(bool lies, string name, string dark, string bright)
    {
        var material = new Material(Shaders.FarSolid, lies ? name + " lying" : name) { Color = Palette.Read(dark) };
        material.SetColor("_TopColor", lies ? Color.Lerp(material.Color, Palette.Read(bright), 0.2f) * 0.84f : Palette.Read(bright));
        return material;
    }

    /// <summary>A movement of the head away from the body and back.</summary>
    /// <param name="From">The time in seconds at which the head leaves.</param>
    /// <param name="To">The time in seconds at which the head begins to return.</param>
    /// <param name="By">The offset of the head.</param>
    /// <param name="Turn">The rotation of the head around a single axis, in degrees.</param>
    /// <param name="Seconds">The duration of each way.</param>
    public readonly record struct Stretch(double From, double To, Vector3 By, Vector3 Turn, float Seconds = 0.5f);
}

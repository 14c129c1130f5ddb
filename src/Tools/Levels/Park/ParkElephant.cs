using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The hero of the fair: an elephant whose trunk ends in a tuba. He faces the player.</summary>
/// <param name="Skin">The paint of his body, and of the inside of his ears (`Ear`).</param>
/// <param name="Brass">The paint of the tuba, and of its inside (`Throat`).</param>
internal sealed record ParkElephant(Material Skin, Material Ear, Material Brass, Material Throat, Material White, Material Dark, Material Hat)
{
    // The height of the tuba's bell.
    private const float Bell = 4.4f;

    // The height of the body above the ground, also while the elephant sits.
    private const float Legs = 1.6f;

    private const string BellShape = "Turned 0.5,0 0.62,1.3 0.95,2.4 1.7,3.4 3.1,4.2 3.1,4.4 2.7,4.3 1.4,3.3 0.6,2.2 0,2.2";

    // A leg with a radius and a height of about 1. It is wide at the foot and narrow at the knee.
    private const string LegShape = "Turned 0,0 1,0 1.08,0.06 1.02,0.16 0.86,0.3 0.84,0.5 0.96,0.75 0.9,0.92 0.6,1.06 0,1.12";

    // The path of the trunk and the tuba, relative to the middle of the head.
    private static readonly Vector3[] Trunk =
    [
        new(0, 0.3f, -1.6f), new(0, -1.2f, -3), new(0.1f, -3, -3.6f), new(1.2f, -4.5f, -3.8f), new(3.2f, -4.9f, -3.8f), new(5.1f, -4, -3.8f),
        new(6.1f, -2, -3.7f), new(6.3f, 0.3f, -3.6f), new(6.4f, 2, -3.5f),
    ];

    /// <summary>Builds the elephant with his origin on the ground. Returns him and the bell of the tuba, whose origin is at its mouth.</summary>
    /// <param name="apart">The distance from each front leg to the middle.</param>
    /// <param name="notes">The notes at which the bell swells.</param>
    /// <param name="beats">The times at which he flaps his ears.</param>
    /// <param name="sits">Whether the elephant sits, so that his legs point at the player.</param>
    public (SceneObject Whole, SceneObject Mouth) Build(float apart, IEnumerable<PlayedNote> notes, IEnumerable<double> beats, bool sits)
    {
        var elephant = new SceneObject("Elephant");
        foreach (var side in new[] { -1, 1 })
        {
            var leg = sits
                ? elephant.Part("Leg", new(side * (apart + 0.6f), 1.7f, -1), new(-84, side * -16, 0))
                : elephant.Part("Leg", new(side * apart, Legs + 1, -0.6f));
            AddLeg(leg, sits ? 6 : Legs + 1, sits);
        }

        var body = elephant.Part("Body", new(0, Legs, 0));
        body.Solid("Sphere 24", new(0, 3, 1.6f), new(2 * apart + 4.4f, 7.6f, 8.6f), Skin);
        var head = body.Part("Head", new(0, 5.8f, -1.6f));
        AddHead(head, PlayedNote.At(beats));
        return (elephant, AddTuba(head, notes));
    }

    /// <summary>
    /// Builds the elephant as he runs to the left and looks at the player. Each of the steps takes `step` seconds. Returns him and the bell of the tuba.
    /// </summary>
    public (SceneObject Whole, SceneObject Mouth) Run(double from, float step, int steps, IEnumerable<PlayedNote> notes, IEnumerable<double> beats)
    {
        const float hip = 5;
        var elephant = new SceneObject("Running");
        var side = elephant.Part("Side", default, new(0, 78, 0));
        foreach (var (i, (right, behind)) in new[] { (-2.2f, 0f), (2.2f, 0f), (2.2f, 7.6f), (-2.2f, 7.6f) }.Index())
            AddLeg(side.Part("Leg", new(right, hip, behind)).Sways(from, step, steps, new(i % 2 == 0 ? 34 : -34, 0, 0)), hip, false);
        side.Solid("Sphere 24", new(0, hip + 2.4f, 3.8f), new(8.6f, 8, 13.6f), Skin);
        side.Solid("Cylinder 10", new(0, hip + 4, 11), new(0.6f, 4, 0.6f), Skin, new(62, 0, 0));
        side.Solid("Sphere 10", new(0, hip + 5, 12.8f), new(1.3f), Dark);
        var head = side.Part("Head", new(0, hip + 5.6f, -3), new(0, -52, 0));
        AddHead(head, PlayedNote.At(beats));
        return (elephant, AddTuba(head, notes));
    }

    // Adds a leg that hangs down from the hip. A sole is visible only while the elephant sits.
    private void AddLeg(SceneObject hip, float length, bool hasSole)
    {
        hip.Solid(LegShape, new(0, -length, 0), new(1.75f, length, 1.75f), Skin);
        for (var toe = -1; toe <= 1; toe++)
            hip.Solid("Sphere 10", new(1.05f * toe, 0.5f - length, -1.8f + 0.25f * toe * toe), new(0.95f, 0.95f, 0.6f), White);
        if (hasSole) hip.Solid("Sphere 14", new(0, -length, 0), new(2.5f, 0.4f, 2.5f), Ear);
    }

    // Adds the head with a hat. The ears flap at the notes `beats`.
    private void AddHead(SceneObject head, PlayedNote[] beats)
    {
        head.Solid("Sphere 24", default, new(6.4f, 6.2f, 5.6f), Skin);
        foreach (var side in new[] { -1, 1 })
        {
            var ear = head.Part("Ear", new(side * 2.4f, 0.7f, 0.6f), new(0, side * 12, side * 6))
                .Answers(beats, flap => (flap.turn, flap.release) = (new(0, side * 26, 0), 0.55f));
            ear.Solid("Sphere 24", new(side * 3.2f, 0, 0), new(7, 7.8f, 1.1f), Skin);
            ear.Solid("Sphere 24", new(side * 3.3f, -0.2f, -0.34f), new(5.2f, 6, 0.8f), Ear);
            head.Solid("Sphere 14", new(side * 1.5f, 0.9f, -2.2f), new(1.7f, 2.1f, 1), White);
            head.Solid("Sphere 14", new(side * 1.3f, 0.75f, -2.62f), new(0.9f, 1.2f, 0.5f), Dark);
            head.Solid("Sphere 8", new(side * 1.3f + 0.2f, 1.05f, -2.85f), new(0.32f), White);
        }

        var hat = head.Part("Hat", new(-0.5f, 3, 0), new(0, 0, 10));
        hat.Solid("Stump 20", new(0, 1, 0), new(3.2f, 2.4f, 3.2f), Hat);
        hat.Solid("Cylinder 20", new(0, 0, 0), new(3.4f, 0.5f, 3.4f), Brass);
    }

    // Adds the trunk and the tuba at its end. Returns the mouth of the bell, which swells at the notes `notes`.
    private SceneObject AddTuba(SceneObject head, IEnumerable<PlayedNote> notes)
    {
        const int steps = 7;
        var count = (Trunk.Length - 1) * steps;
        for (var i = 0; i <= count; i++)
        {
            var share = (float)i / count;
            // The second half of the way is the tuba's pipe.
            var isBrass = share > 0.5f;
            head.Solid("Sphere 12", At((float)i / steps), new(isBrass ? 1.25f : 2.5f - 2 * share), isBrass ? Brass : Skin);
        }

        head.Solid("Sphere 14", At(0.5f * (Trunk.Length - 1)), new(1.9f), Brass);
        // The valves.
        for (var i = 0; i < 3; i++)
        {
            var place = At(4.6f + 0.55f * i);
            head.Solid("Cylinder 12", place + new Vector3(-0.5f, 1, 0), new(0.7f, 1.7f, 0.7f), Brass, new(0, 0, 26));
            head.Solid("Cylinder 12", place + new Vector3(-0.95f, 1.95f, 0), new(0.9f, 0.3f, 0.9f), White, new(0, 0, 26));
        }

        var bell = head.Part("Bell", Trunk[^1], new(-30, 0, -8))
            .Answers(notes, static blow => (blow.stretch, blow.attack, blow.release) = (new(1.22f, 1.12f, 1.22f), 0.05f, 0.5f));
        bell.Solid(BellShape, default, Vector3.One, Brass);
        bell.Solid("Cylinder 20", new(0, 3.5f, 0), new(3.1f, 0.1f, 3.1f), Throat);
        return bell.Part("Mouth", new(0, Bell, 0));
    }

    // Returns a point of a smooth curve through the points of `Trunk`.
    private static Vector3 At(float step)
    {
        var i = Math.Clamp((int)step, 0, Trunk.Length - 2);
        var (before, from, to, after) = (Trunk[Math.Max(i - 1, 0)], Trunk[i], Trunk[i + 1], Trunk[Math.Min(i + 2, Trunk.Length - 1)]);
        var share = step - i;
        return 0.5f * (2 * from + (to - before) * share + (2 * before - 5 * from + 4 * to - after) * share * share
            + (3 * from - before - 3 * to + after) * share * share * share);
    }
}

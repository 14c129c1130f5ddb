using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A giant with wild white hair who leads the orchestra. His origin is at his waist, and he faces the player.</summary>
/// <param name="Coat">The material of his tailcoat.</param>
/// <param name="Linen">The material of his hair, his shirt and his gloves.</param>
/// <param name="Varnish">The material of wooden instruments.</param>
/// <param name="Ink">The material of his pupils and his shoes.</param>
/// <param name="Cues">The moments at which his face and arms react; null if they never do.</param>
/// <param name="IsShadow">Whether he consists of the parts that are visible in a shadow.</param>
internal sealed record Conductor(Material Coat, Material Linen, Material Skin, Material Silk, Material Varnish, Material Ink, ConductorCues? Cues = null,
    bool IsShadow = false)
{
    /// <summary>The distance from the shoulder to the cuff of an arm that leads, in units of the conductor.</summary>
    public const float ArmLength = 7;

    // The angle in degrees by which the arms of the leading conductor reach forward, around the hall.
    private const float Forward = 25;

    private const float UpperArm = 5.4f;
    private const float Forearm = 5;

    // Bodies whose ellipses are small get fewer corners. So the large bodies are built small, and then enlarged by this factor.
    private const float Enlarged = 2.5f;

    // Smooth bodies, as ellipses: the position along the body and across it, and half the width and half the height there.
    private const string Trunk = "Hull 0,-0.24 0.92,0.68 0,1.6 1.08,0.76 0,3.04 1.36,0.76 0,3.84 1.16,0.64 0,4.28 0.48,0.4";
    private const string Lower = "Hull 0,0.16 0.88,0.64 0,-0.7 1,0.7 0,-1.4 1.1,0.75";
    private const string Tail = "Hull 0.7,1 1.6,0.9 1.4,-1.4 1.5,0.5 1.7,-3.4 0.9,0.3";
    private const string Shirt = "Hull -0.44,0.64 0.12,0.24 -0.52,2 0.44,0.36 -0.52,3.44 0.68,0.36 -0.28,4.16 0.44,0.28";
    private const string Lapel = "Hull -1.6,1 0.35,0.3 -2,4.4 0.5,0.32 -2.05,7.4 0.62,0.34 -1.5,9.9 0.5,0.3";
    private const string Whisker = "Hull -0.3,0.05 0.4,0.36 0.5,0.1 0.46,0.5 1.3,-0.2 0.36,0.38 2,-0.3 0.24,0.24 2.5,0.1 0.1,0.1";
    private const string Brow = "Hull -0.75,-0.12 0.22,0.16 -0.1,0.12 0.32,0.32 0.8,0 0.2,0.16";
    private const string UpperSleeve = "Hull 0,0 1.2,1.2 2.8,0 1.1,1.1 5.4,0 0.95,0.95";
    private const string LowerSleeve = "Hull 0,0 0.95,0.95 2.6,0 0.95,0.95 5,0 0.8,0.8";
    private const string LongSleeve = "Hull 0,0 1.2,1.2 2,-0.7 1.1,1.1 4.4,-0.3 0.95,0.95 7,2.2 0.8,0.8";

    /// <summary>Builds the conductor while he leads with both arms. With each leap of the tune, both hands shoot out as far as the tune leaps.</summary>
    /// <param name="last">
    /// The times in seconds from which the arms stay as long as the widest leap, and from which they reach out of the picture; null if they never do.
    /// </param>
    /// <param name="hasLegs">Whether the level adds legs, so that the body ends at the waist.</param>
    public SceneObject Leads(double from, float beat, int beats, (double Spans, double Leaves)? last = null, bool hasLegs = false)
    {
        var piece = Stands(from, beat, beats, hasLegs: hasLegs);
        var leaps = LeapsBetween(from, Math.Min(from + beat * beats, last?.Spans - 0.1 ?? double.MaxValue));
        foreach (var side in new[] { -1, 1 }) AddLongArm(piece, side, from, beat, beats, leaps, last);
        return piece;
    }

    /// <summary>Builds a conductor who stands still, with his arms spread.</summary>
    /// <param name="reach">How much longer his arms are than usual, in units of the conductor.</param>
    /// <param name="forward">The angle in degrees by which his arms reach forward.</param>
    public SceneObject Poses(float reach, float forward)
    {
        var piece = Leads(0, beat: 1, beats: 2);
        foreach (var motion in piece.FindAll<TimeAnimator>(includeInactive: true)) motion.RemoveNow();
        foreach (var arm in piece.Children.Where(static part => part.Name == "Arm"))
        {
            var side = MathF.Sign(arm.Transform.LocalPosition.X);
            arm.Transform.LocalEulerAngles = new(0, side * forward, 0);
            arm.Child("Sleeve")!.Transform.LocalScale = new(1 + reach / ArmLength, 1, 1);
            arm.Child("Hand")!.Transform.LocalPosition = new(side * reach, 0, 0);
        }

        return piece;
    }

    /// <summary>Builds the conductor without arms. His head sways in time with the music around the angle `tilt`.</summary>
    public SceneObject Stands(double from, float beat, int beats, float tilt = 0, bool hasLegs = false)
    {
        var piece = new SceneObject("Conductor");
        var body = piece.Part("Body", default);
        body.Add<StaticObjectsContainer>();
        body.Solid(Trunk, default, new(Enlarged), Coat);
        if (!hasLegs) body.Solid(Lower, default, new(Enlarged), Coat);
        if (!IsShadow) AddClothes(body, hasLegs);
        AddHead(piece, new(0, 11, 0), tilt, from, from + beat * beats).Sways(from, beat * 2, beats / 2, new(0, 0, 5));
        return piece;
    }

    private void AddClothes(SceneObject body, bool hasTails)
    {
        body.Solid(Shirt, default, new(Enlarged), Linen);
        foreach (var side in new[] { -1, 1 })
        {
            body.Solid(Lapel, new(side * 1.35f, 0, 0), Vector3.One, Coat, new(0, 0, side * -6));
            if (hasTails) body.Solid(Tail, new(side * 1.2f, 0, 0), Vector3.One, Coat, new(0, 0, side * 8));
            body.Solid("Sphere 10", new(side * 0.95f, 10.1f, -1.7f), new(1.7f, 1.3f, 0.8f), Silk, new(0, 0, side * 10));
        }

        body.Solid("Sphere 8", new(0, 10.1f, -1.9f), new(0.7f, 0.8f, 0.8f), Silk);
    }

    /// <summary>Builds the conductor's head for a view from close up. The origin is at the chin.</summary>
    public SceneObject Looks(double from, float beat, int beats)
    {
        var piece = new SceneObject("Head");
        AddHead(piece, default, 0, from, from + beat * beats).Sways(from, beat * 2, beats / 2, new(0, 0, 5));
        return piece;
    }

    /// <summary>Builds four fingers that hold on to an edge at the origin.</summary>
    public SceneObject Grips(int side)
    {
        const string finger = "Hull 0.3,-0.8 0.22,0.2 -0.16,-0.62 0.25,0.22 -0.28,0 0.26,0.24 0,0.36 0.26,0.26 0.5,0.4 0.25,0.25";
        var piece = new SceneObject("Fingers");
        piece.Add<StaticObjectsContainer>();
        float[] lengths = [0.94f, 1.1f, 1, 0.74f];
        foreach (var (i, length) in lengths.Index()) piece.Solid(finger, new(side * i * 0.53f, 0, 0), new(1, length, 1), Linen);
        return piece;
    }

    /// <summary>Builds a hammer of a piano that stands upright, with its head pointing to this side.</summary>
    public SceneObject Hammer(int side)
    {
        const string felt = "Hull -3,25.5 2.4,4.2 2,25.5 2.6,4.6 8,25.5 2.4,4.2 12.6,25.5 1.5,2";
        var piece = new SceneObject("Hammer");
        piece.Add<StaticObjectsContainer>();
        piece.Solid("Cylinder 16", new(0, 12, 0), new(1.7f, 26, 1.7f), Varnish);
        piece.Solid(felt, default, Vector3.One, Linen, new(0, side * 90, 0));
        piece.Solid("Hull -3.4,25.5 1.5,2.6 2,25.5 1.5,2.6 9,25.5 1,1.2", new(0, 0, -1.6f), Vector3.One, Silk, new(0, side * 90, 0));
        return piece;
    }

    private IReadOnlyList<PlayedNote> LeapsBetween(double from, double to) => Cues?.Leaps(from, to) ?? [];

    private SceneObject AddHead(SceneObject piece, Vector3 place, float tilt, double from, double to)
    {
        var head = piece.Part("Head", place, new(0, 0, tilt));
        var skull = head.Part("Skull", default);
        skull.Add<StaticObjectsContainer>();
        skull.Solid("Sphere 18", new(0, 2.1f, 0), new(4.1f, 4.7f, 3.9f), Skin);
        AddHair(skull);
        if (IsShadow) return head;
        skull.Solid("Sphere 12", new(0, 1.75f, -2), new(1.05f, 1.1f, 1.2f), Skin);
        foreach (var side in new[] { -1, 1 })
        {
            skull.Solid("Sphere 8", new(side * 2.05f, 1.9f, 0.2f), new(0.7f, 1.3f, 0.8f), Skin);
            skull.Solid(Whisker, new(0, 0.95f, -1.95f), Vector3.One, Linen, new(0, side * 90, 0));
        }

        AddFace(head, from, to);
        return head;
    }

    // Adds locks that stand on end, like the rays of a star.
    private void AddHair(SceneObject skull)
    {
        const string tuft = "Hull 0,0 1.15,0.95 0.2,3.1 0.1,0.1";
        const int locks = 11;
        if (IsShadow)
        {
            skull.Solid("Star 11", new(0, 2.7f, 0), new(9.4f, 0.1f, 9.4f), Linen, new(-90, 0, 0));
            return;
        }

        skull.Solid("Sphere 12", new(0, 2.7f, 0.9f), new(5, 5, 3.4f), Linen);
        for (var i = 0; i < locks; i++)
        {
            var angle = -118 + 236f * i / (locks - 1);
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            skull.Solid(tuft, new(1.75f * sin, 2.6f + 1.75f * cos, 0.7f), new(1, i % 2 == 0 ? 1.12f : 0.9f, 1), Linen, new(0, 0, -angle));
        }

        foreach (var angle in new[] { -50, -18, 18, 50 })
            skull.Solid(tuft, new(1.5f * MathF.Sin(angle * Maths.Radians), 2.6f + 1.7f * MathF.Cos(angle * Maths.Radians), -0.5f), new(0.8f, 0.62f, 0.8f), Linen,
                new(-16, 0, -angle));
    }

    // Adds eyes that follow the line and blink, and brows and a mouth that react to the leaps of the tune.
    private void AddFace(SceneObject head, double from, double to)
    {
        var leaps = LeapsBetween(from, to).Select(static leap => leap with { Strength = 1 }).ToArray();
        foreach (var side in new[] { -1, 1 })
        {
            var eye = head.Part("Eye", new(side * 0.88f, 2.75f, -1.62f))
                .Answers(Cues?.Blinks(from, to) ?? [], static blink => (blink.stretch, blink.attack, blink.release) = (new(1, 0.08f, 1), 0.06f, 0.2f));
            eye.Solid("Sphere 12", default, new(1.35f, 1.7f, 0.8f), Linen);
            var pupil = eye.Part("Pupil", new(-0.05f * side, -0.18f, -0.3f));
            foreach (var way in new[] { -1, 1 })
                pupil = pupil.Part("Looks", default).Answers(Cues?.Turns(from, to, way) ?? [], look => (look.move, look.attack, look.release) = (new(0.26f * way, 0, 0), 0.1f, 1.8f));
            pupil.Solid("Sphere 8", default, new(0.7f, 0.86f, 0.5f), Ink);
            pupil.Solid("Sphere 6", new(-0.12f, 0.2f, -0.22f), new(0.22f, 0.26f, 0.16f), Linen);
            head.Part("Brow", new(side * 0.95f, 3.95f, -1.75f), new(0, 0, side * -12))
                .Answers(leaps, static brow => (brow.move, brow.attack, brow.release) = (new(0, 0.55f, 0), 0.12f, 1.4f))
                .Solid(Brow, default, Vector3.One, Linen, new(0, side * 90, 0));
        }

        head.Part("Mouth", new(0, 0.3f, -1.55f)).Answers(leaps, static mouth => (mouth.stretch, mouth.attack, mouth.release) = (new(1.1f, 4.5f, 1), 0.1f, 1.5f))
            .Solid("Sphere 12", default, new(1, 0.3f, 0.8f), Ink);
    }

    // Adds an arm that is long enough for each leap of the tune. The sleeve is stretched, and the glove keeps its shape.
    private void AddLongArm(SceneObject body, int side, double from, float beat, int beats, IReadOnlyList<PlayedNote> leaps, (double Spans, double Leaves)? last)
    {
        const float attack = 0.22f, hold = 1.1f, release = 1.9f;
        const float widest = PianoLeaps.Widest;
        var arm = body.Part("Arm", new(side * 2.9f, 8.9f, -0.3f), new(0, side * Forward, side * 2)).Sways(from, beat, beats, new(0, 0, side * 5));
        var sleeve = arm.Part("Sleeve", default);
        var hand = arm.Part("Hand", default);
        if (last is var (spans, leaves))
        {
            const float length = ArmLength + widest, farther = 26;
            sleeve = sleeve.Swells(spans, 0.4f, 1, new(length / ArmLength, 1, 1), Ease.OutBack)
                .Part("Leaves", default).Swells(leaves, 0.3f, 1, new(1 + farther / length, 1, 1), Ease.InQuad);
            hand = hand.Floats(spans, 0.4f, 1, new(side * widest, 0, 0), Ease.OutBack)
                .Part("Leaves", default).Floats(leaves, 0.3f, 1, new(side * farther, 0, 0), Ease.InQuad);
        }

        sleeve.Part("Stretched", default)
            .Answers(leaps, static reach => (reach.stretch, reach.attack, reach.hold, reach.release) = (new(1 + widest / ArmLength, 1, 1), attack, hold, release))
            .Solid(LongSleeve, default, Vector3.One, Coat, new(0, side * 90, 0));
        hand = hand.Part("Reaches", default)
            .Answers(leaps, reach => (reach.move, reach.attack, reach.hold, reach.release) = (new(side * widest, 0, 0), attack, hold, release))
            .Part("Wrist", new(side * ArmLength, 2.2f, 0), new(0, 0, side * 46));
        hand.Add<StaticObjectsContainer>();
        hand.Solid("Cylinder 12", new(side * 0.5f, 0, 0), new(2, 0.9f, 2), Linen, new(0, 0, 90));
        hand.Take(IsShadow ? new Glove(Linen).BuildFlat(side) : new Glove(Linen).Build(side, spread: 13));
        if (side > 0) hand.Solid("Cone 8", new(side * 2.4f, 3.4f, -0.6f), new(0.36f, 7, 0.36f), Linen, new(0, 0, -14));
    }

    /// <summary>
    /// Adds an arm whose joints are raised by `shoulder` and `elbow` degrees; `move` adds a motion to each joint. Returns the forearm, which ends in
    /// the hand.
    /// </summary>
    public SceneObject AddArm(SceneObject body, int side, float shoulder, float elbow, Func<SceneObject, bool, SceneObject> move, float nearer = 0)
    {
        var arm = move(body.Part("Arm", new(side * 3, 8.8f, -0.1f - nearer), new(0, 0, side * shoulder)), false);
        arm.Solid(UpperSleeve, default, Vector3.One, Coat, new(0, side * 90, 0));
        var forearm = move(arm.Part("Elbow", new(side * UpperArm, 0, 0), new(0, 0, side * elbow)), true);
        var rigid = forearm.Part("Rigid", default);
        rigid.Add<StaticObjectsContainer>();
        rigid.Solid(LowerSleeve, default, Vector3.One, Coat, new(0, side * 90, 0));
        rigid.Solid("Cylinder 12", new(side * (Forearm + 0.2f), 0, 0), new(1.9f, 0.8f, 1.9f), Linen, new(0, 0, 90));
        rigid.Part("Hand", new(side * (Forearm - 0.1f), 0, 0)).Take(new Glove(Linen).Build(side, spread: 5));
        return forearm;
    }

    /// <summary>Adds an arm whose hand moves to and fro between the positions `hand` and `there`. Each movement takes `every` seconds.</summary>
    public void AddArm(SceneObject body, int side, Vector2 hand, Vector2 there, double from, float every, int times, float nearer = 0)
    {
        var (start, end) = (Bend(side, hand), Bend(side, there));
        var (middle, by) = ((start + end) / 2, (end - start) / 2);
        AddArm(body, side, middle.X, middle.Y,
            (joint, isElbow) => joint.Sways(from, every, times, new(0, 0, side * (isElbow ? by.Y : by.X))), nearer);
    }

    // Returns the angles of shoulder and elbow, in degrees, that bring the hand to this position.
    private static Vector2 Bend(int side, Vector2 hand)
    {
        const float lower = Forearm + 1.2f;
        var (x, y) = (side * hand.X - 3, hand.Y - 8.8f);
        var bend = MathF.Acos(Math.Clamp((x * x + y * y - UpperArm * UpperArm - lower * lower) / (2 * UpperArm * lower), -1, 1));
        // If the hand is above the shoulder, the elbow bends upwards; otherwise it bends downwards.
        if (y < 0) bend = -bend;
        var shoulder = MathF.Atan2(y, x) - MathF.Atan2(lower * MathF.Sin(bend), UpperArm + lower * MathF.Cos(bend));
        return new Vector2(shoulder, bend) / Maths.Radians;
    }
}

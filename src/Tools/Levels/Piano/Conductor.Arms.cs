using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The conductor's arms: long ones that lead, and jointed ones that play an instrument.
internal sealed partial record Conductor
{
    /// <summary>The distance from the shoulder to the cuff of an arm that leads, in units of the conductor.</summary>
    public const float ArmLength = 7;

    // The angle in degrees by which the arms of the leading conductor reach forward, around the hall.
    private const float Forward = 25;
    private const float UpperArm = 5.4f;
    private const float Forearm = 5;
    private const string UpperSleeve = "Hull 0,0 1.2,1.2 2.8,0 1.1,1.1 5.4,0 0.95,0.95";
    private const string LowerSleeve = "Hull 0,0 0.95,0.95 2.6,0 0.95,0.95 5,0 0.8,0.8";
    private const string LongSleeve = "Hull 0,0 1.2,1.2 2,-0.7 1.1,1.1 4.4,-0.3 0.95,0.95 7,2.2 0.8,0.8";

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

    // Adds an arm that is long enough for each leap of the tune. The sleeve is stretched, and the glove keeps its shape.
    private void AddLongArm(SceneObject body, int side, double from, float beat, int beats, IReadOnlyList<PlayedNote> leaps,
        (double Spans, double Leaves)? last)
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
            .Answers(leaps, stretch: new(1 + widest / ArmLength, 1, 1), attack: attack, hold: hold, release: release)
            .Solid(LongSleeve, default, Vector3.One, Coat, new(0, side * 90, 0));
        hand = hand.Part("Reaches", default)
            .Answers(leaps, move: new(side * widest, 0, 0), attack: attack, hold: hold, release: release)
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
        var start = Bend(side, hand);
        var end = Bend(side, there);
        var middle = (start + end) / 2;
        var by = (end - start) / 2;
        AddArm(body, side, middle.X, middle.Y,
            (joint, isElbow) => joint.Sways(from, every, times, new(0, 0, side * (isElbow ? by.Y : by.X))), nearer);
    }

    // Returns the angles of shoulder and elbow, in degrees, that bring the hand to this position.
    private static Vector2 Bend(int side, Vector2 hand)
    {
        const float lower = Forearm + 1.2f;
        var x = side * hand.X - 3;
        var y = hand.Y - 8.8f;
        var bend = MathF.Acos(Math.Clamp((x * x + y * y - UpperArm * UpperArm - lower * lower) / (2 * UpperArm * lower), -1, 1));
        // If the hand is above the shoulder, the elbow bends upwards; otherwise it bends downwards.
        if (y < 0) bend = -bend;
        var shoulder = MathF.Atan2(y, x) - MathF.Atan2(lower * MathF.Sin(bend), UpperArm + lower * MathF.Cos(bend));
        return new Vector2(shoulder, bend) / Maths.Radians;
    }
}

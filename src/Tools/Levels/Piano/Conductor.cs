using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A giant with wild white hair who leads the orchestra. His origin is at his waist, and he faces the player.</summary>
internal sealed record Conductor(Material Coat, Material Linen, Material Skin, Material Silk, Material Varnish)
{
    private const string Tails = "-4,-12 -2.3,0 -3.9,8 -3.1,9.7 -1.2,10.6 1.2,10.6 3.1,9.7 3.9,8 2.3,0 4,-12";
    private const string Bow = "-1.3,0.7 0,0.2 1.3,0.7 1.3,-0.7 0,-0.2 -1.3,-0.7";
    private const string Moustache = "-1.7,-0.5 -0.9,0.25 0,0.05 0.9,0.25 1.7,-0.5 0.6,-0.35 0,-0.45 -0.6,-0.35";
    private const string Nose = "-0.28,0 -0.2,0.35 0,0.75 0.2,0.35 0.28,0 0.16,-0.2 -0.16,-0.2";
    private const float UpperArm = 5.4f, Forearm = 5;

    /// <param name="beat">The duration of each arm movement, up or down, in seconds.</param>
    public SceneObject Leads(double from, float beat, int beats)
    {
        var piece = Stands(from, beat, beats);
        foreach (var side in new[] { -1, 1 })
        {
            var elbow = AddArm(piece, side, -4, 48, (joint, isElbow) => joint.Sways(from, beat, beats, new(0, 0, side * (isElbow ? 16 : 20))));
            if (side > 0) elbow.Solid("Cube", new(Forearm + 2.4f, 2.6f, -0.2f), new(0.3f, 6.4f, 0.1f), Linen, new(0, 0, -24));
        }

        return piece;
    }

    /// <summary>Builds the conductor without arms. His head sways in time with the music around the angle `tilt`.</summary>
    public SceneObject Stands(double from, float beat, int beats, float tilt = 0)
    {
        var piece = new SceneObject("Conductor");
        piece.Board(Tails, default, 1, 1, 0.1f, Coat);
        piece.Board("-1.3,10.5 1.3,10.5 0,1.5", new(0, 0, -0.2f), 1, 1, 0.1f, Linen);
        piece.Board(Bow, new(0, 9.8f, -0.4f), 1, 1, 0.1f, Silk);

        AddHead(piece, new(0, 11, 0), tilt).Sways(from, beat * 2, beats / 2, new(0, 0, 5));
        return piece;
    }

    /// <summary>Builds the conductor's head for a view from close up. The eyes look from side to side. The origin is at the chin.</summary>
    public SceneObject Looks(double from, float beat, int beats)
    {
        var piece = new SceneObject("Head");
        var head = AddHead(piece, default, 0).Sways(from, beat * 2, beats / 2, new(0, 0, 5));
        head.Board(Nose, new(0, 1.55f, -0.25f), 1, 1, 0.02f, Varnish);
        var eyes = head.Child("Eyes")!.Floats(from, beat, beats, new(0.3f, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            eyes.Solid("Cylinder 12", new(side * 0.8f + 0.08f, 2.35f, -0.3f), new(0.16f, 0.02f, 0.2f), Linen, new(-90, 0, 0));
            head.Solid("Cylinder 24", new(side * 0.8f - 0.15f, 2.2f, -0.1f), new(1.15f, 0.1f, 1.15f), Linen, new(-90, 0, 0));
        }

        return piece;
    }

    /// <summary>Builds four fingers that hold on to an edge at the origin.</summary>
    public SceneObject Grips(int side)
    {
        const string finger = "-0.24,0.3 -0.17,0.46 0,0.52 0.17,0.46 0.24,0.3 0.24,-0.55 0.17,-0.72 0,-0.79 -0.17,-0.72 -0.24,-0.55";
        var piece = new SceneObject("Fingers");
        float[] lengths = [0.94f, 1.1f, 1, 0.74f];
        foreach (var (i, length) in lengths.Index()) piece.Board(finger, new(side * i * 0.51f, 0, 0), 1, length, 0.1f, Skin);
        return piece;
    }

    private SceneObject AddHead(SceneObject piece, Vector3 place, float tilt)
    {
        var head = piece.Part("Head", place, new(0, 0, tilt));
        head.Solid("Star 9", new(0, 3, 0.3f), new(7.4f, 0.1f, 7), Linen, new(-90, 0, 0));
        head.Solid("Cylinder 40", new(0, 2, 0), new(3.8f, 0.1f, 4.6f), Skin, new(-90, 0, 0));
        head.Board(Moustache, new(0, 1.1f, -0.2f), 1, 1, 0.1f, Linen);
        var eyes = head.Part("Eyes", default);
        foreach (var side in new[] { -1, 1 })
        {
            eyes.Solid("Cylinder 16", new(side * 0.8f, 2.2f, -0.2f), new(0.5f, 0.1f, 0.75f), Coat, new(-90, 0, 0));
            head.Solid("Cube", new(side * 0.9f, 3.1f, -0.2f), new(1.3f, 0.4f, 0.1f), Linen, new(0, 0, side * -14));
        }

        return head;
    }

    /// <summary>
    /// Adds an arm whose joints are raised by `shoulder` and `elbow` degrees; `move` adds a motion to each joint. Returns the forearm, which ends in
    /// the hand.
    /// </summary>
    public SceneObject AddArm(SceneObject body, int side, float shoulder, float elbow, Func<SceneObject, bool, SceneObject> move, float nearer = 0)
    {
        var arm = move(body.Part("Arm", new(side * 3, 8.8f, -0.1f - nearer), new(0, 0, side * shoulder)), false);
        Sleeve(arm, UpperArm, 2.1f, 1.7f);
        var forearm = move(arm.Part("Elbow", new(side * UpperArm, 0, 0), new(0, 0, side * elbow)), true);
        Sleeve(forearm, Forearm, 1.7f, 1.4f);
        forearm.Solid("Cube", new(side * (Forearm + 0.2f), 0, -0.1f), new(0.6f, 1.7f, 0.1f), Linen);
        forearm.Solid("Cylinder 16", new(side * (Forearm + 1.2f), 0, -0.1f), new(2, 0.1f, 1.8f), Linen, new(-90, 0, 0));
        return forearm;

        void Sleeve(SceneObject part, float length, float from, float to)
        {
            part.Solid("Cylinder 16", default, new(from, 0.1f, from), Coat, new(-90, 0, 0));
            part.Board(FormattableString.Invariant($"0,{from / 2} {length},{to / 2} {length},{-to / 2} 0,{-from / 2}"), default, side, 1, 0.1f, Coat);
        }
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

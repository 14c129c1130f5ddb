using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>An octopus that plays a loudspeaker like a drum. Its arms wave, each from another moment on.</summary>
internal static class Octopus
{
    private const int Arms = 8;

    // The parts of an arm: the length of each, and the ellipses of its hull.
    private static readonly (float Length, string Hull)[] Joints =
    [
        (2.6f, "0,0,0.9,0.9 1.3,0,0.84,0.84 2.6,0,0.72,0.72"), (2.4f, "0,0,0.72,0.72 1.2,0,0.6,0.6 2.4,0,0.48,0.48"),
        (2.6f, "0,0,0.48,0.48 1.2,0.1,0.34,0.34 2.6,0.5,0.12,0.12"),
    ];

    /// <param name="time">The time in seconds at which the arms begin to wave.</param>
    /// <param name="strikes">The notes at which it raises its front arms.</param>
    public static SceneObject Build(double time, IReadOnlyList<PlayedNote> bass, IReadOnlyList<double> strikes, float beat, DespacitoPaint paint)
    {
        var piece = new SceneObject("Octopus");
        var body = piece.Part("Body", new(0, 1.6f, 0)).Answers(bass, static body =>
        {
            body.move = new(0, 0.5f, 0);
            body.stretch = new(0.93f, 1.1f, 0.93f);
            body.attack = 0.08f;
            body.release = 0.45f;
        });
        body.Solid("Hull 0,0,1.9,1.7 1.6,0,2.3,2.1 3.6,-0.5,2.9,2.7 5.6,-1.2,2.5,2.3", default, Vector3.One, paint.Octopus, new(-78, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var eye = body.Part("Eye", new(1.15f * side, 1.5f, -1.75f), new(8, 16 * side, 0)).Swells(time + 3.5 * beat, 0.1f, 2, new(1, 0.08f, 1));
            eye.Solid("Sphere 12", default, new(1.5f, 1.8f, 0.9f), paint.Crest);
            eye.Solid("Sphere 10", new(-0.12f * side, 0.06f, -0.36f), new(0.8f, 1.1f, 0.4f), paint.Throat);
        }

        for (var i = 0; i < Arms; i++) AddArm(piece, i, strikes, beat, paint.Octopus);
        var arms = piece.Add<TentaclesAnim>();
        piece.Calls(time, arms, nameof(arms.Show), nameof(arms.Hide));
        return piece;
    }

    private static void AddArm(SceneObject piece, int number, IReadOnlyList<double> strikes, float beat, Material skin)
    {
        var arm = piece.Part("Arm", new(0, 1.5f, 0), new(0, 360f * (number + 0.5f) / Arms, 0));
        var joint = arm;
        foreach (var (i, (_, hull)) in Joints.Index())
        {
            joint = joint.Part("Joint", new(0, 0, i == 0 ? 0.9f : Joints[i - 1].Length));
            joint.Solid("Hull " + hull, default, Vector3.One, skin);
        }

        var wave = Bend("Wave", 4 * beat, 22, -24, -34, 13);
        var strike = Bend("Strike", beat / 2, -46, -26, -20, 8);
        arm.Add<Animator>(animator => animator.States = Clips.States(wave, ("tentacle", 0, wave), ("tentacle", 1, strike)));
        // Only the arms that face the player strike.
        if (number is not (3 or 4)) return;
        var striker = arm.Add<TentacleAnimator>();
        foreach (var time in strikes)
        {
            piece.CallsOnce(time - 0.1, striker, nameof(striker.PlayAnimation), null, 1);
            piece.CallsOnce(time + 0.4, striker, nameof(striker.PlayAnimation), null, 0);
        }
    }

    // Returns a clip that bends the three joints of an arm by these angles in degrees, and swings them to both sides.
    private static AnimationClip Bend(string name, float seconds, float first, float second, float third, float swing) => Clips.Of(name, seconds,
        ("Joint", "LocalEulerAngles.X", [(0, first - swing / 2), (seconds / 2, first + swing / 2), (seconds, first - swing / 2)]),
        ("Joint/Joint", "LocalEulerAngles.X", [(0, second + swing), (seconds / 2, second - swing), (seconds, second + swing)]),
        ("Joint/Joint/Joint", "LocalEulerAngles.X", [(0, third - 2 * swing), (seconds / 2, third + swing), (seconds, third - 2 * swing)]));
}

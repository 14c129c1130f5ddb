/*
 * Assembles a robot from named parts and gives it two Animators, one on the root for the whole
 * figure and one on the tracks for the wheels. RoboController gets both, along with the fan and
 * the face. The clips reach their targets by paths such as "Body/Head", so the part names in Build
 * and AddArm and the paths in Figures must change together. Each arm has separate levels for the
 * figure's clips and for taps, so the two movements add up instead of overwriting each other.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Game.RoboAnimation;

namespace Segno.Tools;

/// <summary>A robot with headphones. It faces the player, and its origin is on the ground.</summary>
internal static class Robot
{
    // The texture contains four faces. With this texture scale, only one of them is visible.
    private static readonly Vector2 Row = new(1, 0.25f);

    /// <summary>
    /// Builds the robot. Its <see cref="RoboController"/> animates the whole figure. `left` and `right` are its arms, which taps can move (see
    /// <see cref="Touches"/>). Without tracks, the level adds legs of its own.
    /// </summary>
    public static SceneObject Build(float size, AmplifierPaints paints, out SceneObject left, out SceneObject right, bool hasTracks = true)
    {
        var piece = new SceneObject("Robot");
        var tracks = piece.Part("Tracks", default);
        foreach (var side in new[] { -1, 1 })
        {
            var wheel = tracks.Part("Wheel " + side, new Vector3(0.95f * side, 0.45f, -1.02f) * size);
            // The wheel parts exist even without tracks, because the "Rolls" clip addresses "Wheel
            // -1" and "Wheel 1" by name. Only their visible shapes are left out.
            if (!hasTracks) continue;
            tracks.Solid("Cube", new Vector3(0.95f * side, 0.45f, 0) * size, new Vector3(0.6f, 0.9f, 2) * size, paints.Ink);
            wheel.Solid("Prism 6", default, new Vector3(0.5f, 0.1f, 0.5f) * size, paints.Metal, new(90, 0, 0));
        }

        // The height of 0.8 sizes is the same as `foot` in Figures, whose clips set the body's Y
        // outright. If the two differ, the body jumps when a clip starts.
        var body = piece.Part("Body", new Vector3(0, 0.8f, 0) * size);
        body.Board(Rounded(1.8f, 1.7f, 0.4f), new Vector3(0, 0.9f, 0) * size, size, size, 1.2f * size, paints.Metal);
        body.Solid("Cylinder 24", new Vector3(0, 1, -0.62f) * size, new Vector3(0.9f, 0.08f, 0.9f) * size, paints.Ink, new(90, 0, 0));
        body.Solid("Cylinder 24", new Vector3(0, 1, -0.68f) * size, new Vector3(0.5f, 0.08f, 0.5f) * size, paints.Fire, new(90, 0, 0));
        var head = body.Part("Head", new Vector3(0, 1.9f, 0) * size);
        head.Board(Rounded(2.2f, 1.5f, 0.34f), new Vector3(0, 0.75f, 0) * size, size, size, 1.3f * size, paints.Case);
        head.Board(Rounded(1.92f, 1.22f, 0.24f), new Vector3(0, 0.75f, -0.65f) * size, size, size, 0.03f * size, paints.Ink);
        foreach (var side in new[] { -1, 1 })
            head.Solid("Cylinder 24", new Vector3(1.2f * side, 0.75f, 0) * size, new Vector3(1, 0.4f, 1) * size, paints.Alarm, new(0, 0, 90));
        head.Solid("Cube", new Vector3(0, 1.6f, 0) * size, new Vector3(2.5f, 0.16f, 0.3f) * size, paints.Alarm);
        var face = AddFace(head, size);
        var fan = head.Part("Fan", new Vector3(0, 1.9f, 0) * size);
        fan.Solid("Cube", default, new Vector3(2.6f, 0.05f, 0.3f) * size, paints.Metal);
        // A full turn at linear speed ends in the pose in which it began, so the repeated
        // half-second turn shows no jerk.
        fan.Add<Rotate>(static turn =>
        {
            turn.rotate = new(0, 360, 0);
            turn.duration = 0.5f;
            turn.easeType = Ease.Linear;
            turn.loop = true;
        });
        // The fan is hidden from the start, and the controller below gets the reference with which
        // it can show it.
        fan.IsActive = false;
        (left, right) = (AddArm(body, -1, size, paints), AddArm(body, 1, size, paints));

        var figure = piece.Add<Animator>(animator => animator.States = Figures(size));
        // Value 0 of `playAnim` stands still and value 1 rolls. A six-sided wheel looks the same
        // after every 60 degrees, so a jump from -180 back to 0 can't be seen.
        var rolls = tracks.Add<Animator>(static animator => animator.States = Clips.States(Clips.Of("Stands", 1), ("playAnim", 0, Clips.Of("Stands", 1)),
            ("playAnim", 1, Clips.Of("Rolls", 1, ("Wheel -1", "LocalEulerAngles.Z", [(0, 0), (1, -180)]),
                ("Wheel 1", "LocalEulerAngles.Z", [(0, 0), (1, -180)])))));
        var control = piece.Add<RoboController>(robot =>
        {
            robot.roboAnimations = figure;
            robot.tracksAnimation = rolls;
            robot.fan = fan;
            robot.faceObj = face;
        });
        // Each reset plays the death animation before the idle one, because the death animation ends a cheer that is still in progress and hides the fan.
        var reset = piece.Add<TimeAnimator>();
        foreach (var animation in new[] { death, idle }) reset.OnReseted.Wire(control, nameof(control.SwitchAnimation), (int)animation);
        return piece;
    }

    // Returns the outline of a rectangle with round corners around the origin.
    private static string Rounded(float width, float height, float corner)
    {
        // Each corner has six points, for the fractions 0 to 1 in fifths, which makes 24 points in
        // all.
        const int steps = 5;
        return Ink.Shape(Enumerable.Range(0, 4 * (steps + 1)).Select(i =>
        {
            // Integer division gives the corner and the remainder gives the place on its arc.
            // Point 8 is in quarter 1 at 2/5, so its angle is 1.4 * 90 = 126 degrees.
            var quarter = i / (steps + 1);
            var (sin, cos) = MathF.SinCos((quarter + (float)(i % (steps + 1)) / steps) * MathF.PI / 2);
            // The centre of the arc lies `corner` inside both edges. Quarters 0 to 3 go
            // anticlockwise from the upper right. The radius must be at most half the shorter
            // side, or the centres would change sides and the outline would cross itself.
            var middle = new Vector2(quarter is 0 or 3 ? 1 : -1, quarter < 2 ? 1 : -1) * new Vector2(width / 2 - corner, height / 2 - corner);
            return middle + corner * new Vector2(cos, sin);
        }));
    }

    private static SceneObject AddFace(SceneObject head, float size)
    {
        // The picture must exist, because its size is read below.
        var sprite = Resources.Load<Sprite>("pictures/robotfaces")!;
        var face = head.Part("Face", new Vector3(0, 0.75f, -0.68f) * size);
        // Dividing by the picture's own size keeps the face equally large for any resolution: a
        // picture twice as wide gets half the scale.
        face.Transform.LocalScale = new Vector3(200 / sprite.Size.X, 130 / sprite.Size.Y, 1) * size;
        // The material is created for this robot alone, so a change to its texture offset can't
        // alter the face of another robot.
        face.Add<SpriteRenderer>(picture => (picture.Sprite, picture.SharedMaterial) = (sprite, new(Shaders.Far, "Robot's face") { TextureScale = Row }));
        return face;
    }

    // Adds an arm. The animations of the whole figure move the shoulder, and the taps move the arm.
    private static SceneObject AddArm(SceneObject body, int side, float size, AmplifierPaints paints)
    {
        // The shoulder takes the name that Figures uses in "Body/Left" and "Body/Right". Below it,
        // "Play" carries the tap animation and "Arm" holds the resting pose.
        var shoulder = body.Part(side < 0 ? "Left" : "Right", new Vector3(1.15f * side, 1.5f, 0) * size);
        var play = shoulder.Part("Play", default);
        var arm = play.Part("Arm", default, new(50, 0, 12 * side));
        arm.Solid("Sphere 10", default, new(0.6f * size), paints.Ink);
        arm.Solid("Cylinder 14", new Vector3(0, -0.8f, 0) * size, new Vector3(0.34f, 1.5f, 0.34f) * size, paints.Metal);
        arm.Solid("Sphere 16", new Vector3(0, -1.7f, 0) * size, new(0.74f * size), paints.Alarm);
        // The tap clip begins and ends at 50 degrees, the arm's resting angle, so the arm doesn't
        // jump. The caller gets "Play" and not the shoulder, which the figure's clips move.
        return play.Waits(0.45f, ("Arm", "LocalEulerAngles.X", [(0, 50), (0.07f, 20), (0.2f, 128), (0.45f, 50)]));
    }

    private static AnimatorStates Figures(float size)
    {
        // The first clip has no condition and is the default; the others are chosen by the number
        // of a RoboAnimation value in this parameter.
        const string kind = "animationType";
        var (foot, up) = (0.8f * size, 0.5f * size);
        // Body heights are absolute and therefore start from `foot`. With size 1.2, `foot` is 0.96
        // and `up` is 0.6: a cheer peaks at 1.56, which is where "Flies" starts before it rises to
        // 1.8. "Falls" has equal first and last keys, so it holds one pose.
        return Clips.States(
            Clips.Of("Idle", 2, ("Body", "LocalPosition.Y", [(0, foot), (1, foot + 0.08f * size), (2, foot)])),
            (kind, (int)idle, Clips.Of("Idle", 2)),
            (kind, (int)move, Clips.Of("Moves", 1.017f,
                ("Body", "LocalPosition.Y", [(0, foot), (0.25f, foot + 0.2f * size), (0.51f, foot), (0.76f, foot + 0.2f * size), (1.017f, foot)]),
                ("Body/Head", "LocalEulerAngles.Z", [(0, -9), (0.51f, 9), (1.017f, -9)]))),
            (kind, (int)death, Clips.Of("Falls", 1, ("Body/Head", "LocalEulerAngles.X", [(0, -38), (1, -38)]),
                ("Body/Left", "LocalEulerAngles.X", [(0, -50), (1, -50)]), ("Body/Right", "LocalEulerAngles.X", [(0, -50), (1, -50)]))),
            (kind, (int)cheer, Clips.Of("Cheers", 0.5f, ("Body", "LocalPosition.Y", [(0, foot), (0.25f, foot + up), (0.5f, foot)]),
                ("Body/Left", "LocalEulerAngles.X", [(0, 90), (0.25f, 120), (0.5f, 90)]),
                ("Body/Right", "LocalEulerAngles.X", [(0, 90), (0.25f, 120), (0.5f, 90)]))),
            (kind, (int)afkIdle, Clips.Of("Yawns", 2.5f, ("Body/Head", "LocalEulerAngles.X", [(0, 0), (0.8f, 20), (1.8f, 22), (2.5f, 0)]),
                ("Body/Left", "LocalEulerAngles.X", [(0, 0), (0.8f, 90), (1.8f, 100), (2.5f, 0)]))),
            (kind, (int)jumpUp, Clips.Of("Flies", 1, ("Body", "LocalPosition.Y", [(0, foot + up), (0.5f, foot + 1.4f * up), (1, foot + up)]))));
    }
}

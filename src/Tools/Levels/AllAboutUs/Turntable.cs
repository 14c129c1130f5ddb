using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A record as large as a square, which the robot pushes forth and back. Its arm reaches in from far outside.</summary>
internal static class Turntable
{
    /// <param name="side">On which side of the path it lies, -1 or 1.</param>
    /// <param name="pushes">When it is pushed.</param>
    public static SceneObject Build(float size, int side, IReadOnlyList<PlayedNote> pushes, AllAboutUsPaints paints)
    {
        const float attack = 0.1f, release = 0.35f, turn = 34;
        var table = new SceneObject("Turntable");
        Disc(table, 0.1f, 2, paints.Parts.Metal);
        var record = table.Part("Record", default).Answers(pushes, record => (record.turn, record.attack, record.release) = (new(0, -side * turn, 0), attack, release));
        foreach (var (i, width) in new[] { 1.9f, 1.62f, 1.56f, 1.28f, 1.22f, 0.94f }.Index())
            Disc(record, 0.14f + 0.02f * i, width, i % 2 == 0 ? paints.Parts.Ink : paints.Wire);
        Disc(record, 0.28f, 0.7f, paints.Parts.Fire);
        Disc(record, 0.32f, 0.1f, paints.Parts.Ink);
        record.Solid("Cube", new(0, 0.3f, 0.22f * size), new(0.1f * size, 0.04f, 0.2f * size), paints.Parts.Heart);

        // As far as the record moves under the hand, the arm swings about its shoulder.
        var shoulder = new Vector3(44 * side, 17, 40);
        var (grip, away) = (new Vector3(-0.22f * size * side, 0.5f, -0.1f * size), shoulder.Length());
        var arm = table.Part("Arm", shoulder).Answers(pushes,
            arm => (arm.turn, arm.attack, arm.release) = (new(0, -side * turn * grip.Length() / away, 0), attack, release));
        var hand = arm.Part("Hand", grip - shoulder);
        hand.Transform.LocalRotation = Maths.LookRotation((grip - shoulder) with { Y = 0 });
        AddHand(hand, 0.42f * size, side, paints);
        var reach = arm.Part("Reach", (grip - shoulder) / 2);
        reach.Transform.LocalRotation = Maths.LookRotation(grip - shoulder) * Maths.FromEuler(new(90, 0, 0));
        reach.Solid("Cylinder 12", default, new(0.4f * size, away, 0.4f * size), paints.Parts.Metal);
        return table;

        void Disc(SceneObject part, float height, float width, Material paint) =>
            part.Solid("Cylinder 32", new(0, height / 2, 0), new(width * size, height, width * size), paint);
    }

    // Its fingers lie on the record and point ahead; the thumb is on the inner side.
    private static void AddHand(SceneObject hand, float size, int side, AllAboutUsPaints paints)
    {
        hand.Solid("Sphere 12", new(0, 0.5f * size, 0), new Vector3(1.7f, 0.9f, 1.7f) * size, paints.Glove);
        hand.Solid("Cylinder 12", new(0, 0.7f * size, -1 * size), new Vector3(1.5f, 0.5f, 1.5f) * size, paints.Parts.Ink, new(80, 0, 0));
        for (var i = 0; i < 3; i++) AddFinger(new(0.6f * (i - 1), 0.4f, 0.5f), 12 * (i - 1), i == 1 ? 1.15f : 0.95f);
        AddFinger(new(-0.7f * side, 0.4f, 0), -58 * side, 0.8f);

        void AddFinger(Vector3 place, float yaw, float length)
        {
            var finger = hand.Part("Finger", place * size, new(8, yaw, 0));
            finger.Solid("Cylinder 8", new(0, 0, length / 2 * size), new Vector3(0.62f, length, 0.62f) * size, paints.Glove, new(90, 0, 0));
            finger.Solid("Sphere 8", new(0, 0, length * size), new(0.62f * size), paints.Glove);
        }
    }
}

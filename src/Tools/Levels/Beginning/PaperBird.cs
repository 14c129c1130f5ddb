using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A bird folded from red paper with a wrong fold: its left wing is bent, so that the white side of the paper shows. The bird looks at the player. Its feet
/// touch the origin of the part that holds it, and it is about 6 units tall.
/// </summary>
internal sealed record PaperBird(Material Light, Material Dark, Material White, Material Grey, Material Beak, Material Pupil)
{
    private const float Thickness = 0.06f;
    private static readonly Vector3 Shoulder = new(1, 2.7f, 0.1f), Hips = new(0, 0.8f, 0);

    /// <param name="from">The time at which the bird begins to beat its wings.</param>
    /// <param name="slips">The times at which the bent wing falls down and is lifted again.</param>
    /// <param name="opens">The time at which the bent wing opens, or null if it stays bent.</param>
    /// <param name="gilds">The time at which half of the open wing turns golden, or null if the wing stays white.</param>
    public void Build(SceneObject place, double from, int beats, float beat, BirdPose pose = default, (double Falls, double Lifts)[]? slips = null,
        double? opens = null, double? gilds = null, bool hasLegs = true)
    {
        var body = place.Part("Leans", Hips, pose.Body).Part("Body", -Hips).Sways(from, beat, beats, new(0, 0, 3));
        AddBody(body);
        AddHead(body.Part("Head", new(0, 3.5f, -0.1f), pose.Head).Sways(from, 2 * beat, beats / 2, new(0, 0, 7)), from, beat, beats);
        if (hasLegs)
            foreach (var side in new[] { -1, 1 })
            {
                var leg = place.Part("Leg", new(side * 0.5f, Hips.Y, 0), new(0, 0, side * pose.Legs));
                leg.Solid("Prism 4", new(0, 0.35f - Hips.Y, 0), new(0.16f, 0.9f, 0.16f), Beak);
                Fold(leg, Beak, new(0, 0.1f - Hips.Y, 0.2f), new(-0.45f, -Hips.Y, -0.7f), new(0.45f, -Hips.Y, -0.7f));
            }

        var wing = body.Part("Wing", Shoulder * new Vector3(-1, 1, 1), pose.Wing).Sways(from, beat / 2, 2 * beats, new(0, 0, 14));
        Vector3[] rim = [new(-3.3f, 2.9f, 0.5f), new(-4.1f, 1.7f, 0), new(-3.7f, 0.6f, 0.6f), new(-2.9f, -0.3f, 0), new(-1.6f, -1.1f, 0.5f)];
        for (var i = 1; i < rim.Length; i++) Fold(wing, i % 2 == 0 ? Dark : Light, new(0.3f, 0.3f, 0), rim[i - 1], rim[i]);

        var bent = body.Part("Bent wing", Shoulder, pose.BentWing);
        if (opens is { } time)
        {
            bent.Part("Closes", default).Bursts(time, 0.2f, 0.1f).Take(Bend(new("Bend"), from, beats, beat, slips));
            Open(bent.Part("Open", default).Grows(time, 0.2f).Part("Beats", default).Sways(time + 2 * beat, beat, beats, new(0, 0, 9)), time, beat, gilds);
        }
        else bent.Take(Bend(new("Bend"), from, beats, beat, slips));
    }

    // Adds the wing as it looks after its wrong fold has opened: a large white fan.
    private void Open(SceneObject wing, double time, float beat, double? gilds)
    {
        const int pleats = 8;
        const float first = -34, last = 78, step = (last - first) / pleats;
        for (var i = 0; i < pleats; i++)
        {
            var angle = first + (i + 0.5f) * step;
            var (length, turn) = (5.4f + 3.4f * i / (pleats - 1), new Vector3(0, 0, first - angle));
            var (near, far) = i % 2 == 0 ? (0f, 0.8f) : (0.8f, 0f);
            var (up, right) = MathF.SinCos(step / 2 * 1.04f * Maths.Radians);
            var pleat = wing.Part("Pleat", default, new(0, 0, angle)).Unfolds(time, turn, 1.5f * beat);
            Add(pleat, i % 2 == 0 ? White : Grey);
            if (gilds is { } shines && i % 2 == 1) Add(pleat.Part("Gold", new(0, 0, -0.1f)).Grows(shines + 0.06 * i, beat), Beak);

            void Add(SceneObject part, Material paper) =>
                Fold(part, paper, default, new(length * right, -length * up, near), new(length * 1.06f * right, length * 1.06f * up, far));
        }
    }

    // Adds the bent wing to `wing`.
    private SceneObject Bend(SceneObject wing, double from, int beats, float beat, (double Falls, double Lifts)[]? slips)
    {
        var part = wing.Part("Beats", default).Sways(from, beat / 2, 2 * beats, new(0, 0, -8));
        Fold(part, Light, new(-0.2f, 0.5f, 0), new(2.1f, 1.5f, 0.1f), new(1.4f, -0.2f, -0.2f));
        Fold(part, Dark, new(-0.2f, 0.5f, 0), new(1.4f, -0.2f, -0.2f), new(0, -1.3f, 0.1f));
        // The white part hangs from the bend.
        var tip = part.Part("Tip", new(2, 1.45f, -0.15f));
        foreach (var (falls, lifts) in slips ?? [])
            tip = tip.Part("Falls", default).Ticks(falls, 0.3f, 1, new(0, 0, -62)).Part("Lifts", default).Ticks(lifts, 0.3f, 1, new(0, 0, 62));
        tip = tip.Part("Hangs", default).Sways(from, beat, beats, new(0, 0, 7));
        Fold(tip, White, new(-0.2f, 0.25f, 0), new(1.9f, -0.9f, 0), new(0, -1.3f, -0.5f));
        Fold(tip, Grey, new(0, -1.3f, -0.5f), new(1.9f, -0.9f, 0), new(0.8f, -2.9f, 0));
        return wing;
    }

    private void AddBody(SceneObject body)
    {
        Vector3 neck = new(0, 3.9f, 0.1f), low = new(0, 0.4f, 0), chest = new(0, 2, -1.2f), back = new(0, 2.4f, 1.5f);
        foreach (var side in new[] { -1, 1 })
        {
            var flank = new Vector3(side * 1.6f, 2.2f, 0.2f);
            Fold(body, Light, neck, flank, chest);
            Fold(body, Dark, low, flank, chest);
            Fold(body, Dark, neck, flank, back);
            Fold(body, Dark, low, flank, back);
            Fold(body, side < 0 ? Light : Dark, back, new(0, 1.6f, 1), new(side * 0.9f, 3.4f, 3.4f));
        }
    }

    private void AddHead(SceneObject head, double from, float beat, int beats)
    {
        Vector3 top = new(0, 2.2f, 0.1f), chin = new(0, -0.5f, -0.3f), brow = new(0, 1.15f, -1.15f), back = new(0, 0.9f, 1.2f);
        foreach (var side in new[] { -1, 1 })
        {
            var cheek = new Vector3(side * 1.5f, 0.75f, 0);
            Fold(head, Light, top, cheek, brow);
            Fold(head, Light, chin, cheek, brow);
            Fold(head, Dark, top, cheek, back);
            Fold(head, Dark, chin, cheek, back);
            Fold(head, Beak, new(side * 0.5f, 0.6f, -0.85f), new(0, 0.95f, -1.15f), new(0, 0.3f, -2.2f));
            Fold(head, Beak, new(side * 0.5f, 0.6f, -0.85f), new(0, 0.1f, -0.8f), new(0, 0.3f, -2.2f));
            var eye = head.Part("Eye", new(side * 0.72f, 1.12f, -0.78f), new(6, side * -30, 0));
            eye.Solid("Cylinder 20", default, new(0.98f, 0.1f, 1.1f), White, new(-90, 0, 0));
            eye.Solid("Cylinder 16", new(side * -0.1f, 0, -0.08f), new(0.56f, 0.1f, 0.68f), Pupil, new(-90, 0, 0));
            eye.Solid("Cylinder 10", new(side * -0.1f - 0.1f, 0.16f, -0.15f), new(0.2f, 0.06f, 0.22f), White, new(-90, 0, 0));
        }

        // The crest.
        var crest = head.Part("Crest", new(0, 1.9f, 0.1f)).Sways(from, beat, beats, new(0, 0, 8));
        Fold(crest, Dark, new(-0.35f, 0, 0), new(0.35f, 0, 0), new(-0.7f, 1.5f, 0.2f));
        Fold(crest, Light, new(-0.1f, 0, -0.05f), new(0.45f, -0.1f, 0), new(0.5f, 1.1f, 0.1f));
    }

    // Adds a triangle of paper with these corners.
    private static void Fold(SceneObject part, Material paper, Vector3 first, Vector3 second, Vector3 third)
    {
        var right = Vector3.Normalize(second - first);
        var up = Vector3.Normalize(Vector3.Cross(third - first, right));
        var ahead = Vector3.Cross(right, up);
        var turn = new Matrix4x4(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, 0, 0, 0, 1);
        Vector2[] corners = [default, new((second - first).Length(), 0), new(Vector3.Dot(third - first, right), Vector3.Dot(third - first, ahead))];
        part.Solid("Plate " + Ink.Shape(corners), first, new(1, Thickness, 1), paper).Transform.LocalRotation = Quaternion.CreateFromRotationMatrix(turn);
    }
}

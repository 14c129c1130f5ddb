using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A swordsman as a flat silhouette, ten units high without his hat. He looks to the right. His eye blinks, and he moves with the song.
/// </summary>
internal abstract class Swordsman(SamuraiPaints paints, float beat)
{
    private const string Man = "Man", Body = "Man/Body", Arm = "Man/Body/Arm", Head = "Man/Body/Head", Eye = "Man/Body/Head/Eye";

    // Beats between the beginning of a move and its hit: for a stroke, and for the parry of the other one's stroke.
    private const float Lift = 1.4f, Raise = 0.5f;

    // Heights of the hip, and of the shoulder and the neck above the hip.
    private const float Hip = 4.3f, Shoulder = 2.35f, Neck = 2.95f;

    protected SamuraiPaints Paints => paints;
    protected float Beat => beat;

    /// <summary>Angle in degrees at which he holds his sword between two strokes.</summary>
    protected abstract float Guard { get; }

    /// <summary>Length of the blade, and the colour of the cord around the hilt.</summary>
    protected abstract (float Length, Material Cord) Sword { get; }

    /// <summary>Builds the swordsman in a duel.</summary>
    /// <param name="strokes">Times in seconds at which his blade hits.</param>
    /// <param name="parries">Times in seconds at which he stops the blade of the other one.</param>
    public SceneObject BuildFighter(IEnumerable<double> strokes, IEnumerable<double> parries)
    {
        var piece = Stand(Guard, isArmed: true);
        AddMoves(piece, strokes, "Strike", Lift);
        AddMoves(piece, parries, "Parry", Raise);
        return piece;
    }

    /// <summary>Builds the swordsman in peace. He bows at the times `bows`.</summary>
    /// <param name="stroke">Time in seconds of a single stroke; null if his sword is in its sheath.</param>
    public SceneObject BuildGuest(IEnumerable<double> bows, double? stroke = null)
    {
        var piece = Stand(-66, stroke is not null);
        AddMoves(piece, bows, "Bow", 0.4f);
        if (stroke is { } time) AddMoves(piece, [time], "Strike", Lift);
        return piece;
    }

    /// <summary>Adds what is on the hips and on the shoulders.</summary>
    protected abstract void Dress(SceneObject body);

    /// <summary>Adds the head, with the neck at the origin, with a part "Eye" that blinks.</summary>
    protected abstract void AddFace(SceneObject head);

    private SceneObject Stand(float guard, bool isArmed)
    {
        var piece = new SceneObject("Swordsman");
        var man = piece.Part(Man, default);
        AddTrousers(man);
        var body = man.Part("Body", new(0, Hip, 0));
        Dress(body);
        var head = body.Part("Head", new(0.1f, Neck, 0));
        AddFace(head);
        var arm = body.Part("Arm", new(0.2f, Shoulder, 0), new(0, 0, guard));
        AddSleeve(arm);
        if (isArmed) arm.Part("Sword", new(2.85f, 0.02f, 0), new(0, 0, 8)).AddBlade(Sword.Length, paints.Steel, paints.Figure, Sword.Cord);
        piece.Add<Animator>(figure => figure.States = Clips.States(Wait(guard),
            ("move", 1, Strike(guard)), ("move", 2, Parry(guard)), ("move", 3, Bow(guard))));
        return piece;
    }

    private void AddMoves(SceneObject piece, IEnumerable<double> hits, string move, float before)
    {
        foreach (var hit in hits)
            piece.Add<TimeVireoAnimator>(play =>
            {
                play.TriggerTime = (float)hit - before * beat;
                play.animParams = [new() { animName = move, crossFadeTime = 0.06f }, new() { animName = "Wait" }];
            });
    }

    private void AddTrousers(SceneObject man)
    {
        man.Cut(0, paints.Figure, Cutout.Loop(new(-0.95f, 4.5f), new(0.95f, 4.5f), new(1.5f, 3.3f), new(2.3f, 1.7f), new(3, 0.15f), new(2.2f, -0.02f), new(1.2f, 0.2f),
                new(0.75f, 1.3f), new(0.1f, 2.3f), new(-0.7f, 1.2f), new(-1.5f, 0.25f), new(-2.6f, 0), new(-3.5f, 0.2f), new(-2.6f, 1.8f), new(-1.6f, 3.2f)),
            Cutout.Loop(new(1.5f, 0.2f), new(2.6f, 0.22f), new(3.3f, -0.05f), new(3, -0.2f), new(1.6f, -0.2f)),
            Cutout.Loop(new(-3.2f, 0.2f), new(-2.2f, 0.2f), new(-1.7f, -0.08f), new(-2, -0.2f), new(-3.2f, -0.2f)));
        man.Cut(1, paints.Fold, Cutout.Line(new(0.35f, 4.1f, 0.02f), new(0.9f, 2.8f, 0.09f), new(1.9f, 0.6f, 0.02f)),
            Cutout.Line(new(0.7f, 4.1f, 0.02f), new(1.5f, 2.6f, 0.08f), new(2.45f, 0.8f, 0.02f)),
            Cutout.Line(new(-0.4f, 4.1f, 0.02f), new(-1.2f, 2.6f, 0.09f), new(-2.3f, 0.7f, 0.02f)),
            Cutout.Line(new(-0.7f, 4, 0.02f), new(-1.7f, 2.7f, 0.08f), new(-2.9f, 0.7f, 0.02f)));
    }

    private void AddSleeve(SceneObject arm)
    {
        arm.Cut(9, paints.Figure, Cutout.Loop(new(-0.4f, 0.45f), new(0.5f, 0.4f), new(1.6f, 0.2f), new(2.6f, 0.25f), new(2.7f, -0.2f), new(2.2f, -0.6f), new(2, -1.5f),
                new(1.3f, -1.65f), new(0.7f, -1), new(-0.3f, -0.6f)),
            Cutout.Loop(new(2.4f, 0.2f), new(2.9f, 0.28f), new(3.15f, 0.05f), new(3, -0.25f), new(2.5f, -0.22f)));
        arm.Cut(10, paints.Fold, Cutout.Line(new(0.3f, 0.2f, 0.02f), new(1, -0.3f, 0.07f), new(1.5f, -1.2f, 0.02f)));
    }

    // He breathes and blinks.
    private AnimationClip Wait(float guard) => Clips.Of("Wait", 4 * beat, (Arm, "LocalEulerAngles.Z", [(0, guard), (2 * beat, guard + 3), (4 * beat, guard)]),
        (Body, "LocalEulerAngles.Z", [(0, 0), (2 * beat, -2), (4 * beat, 0)]), (Head, "LocalEulerAngles.Z", [(0, 0), (4 * beat, 0)]),
        (Man, "LocalPosition.X", [(0, 0), (4 * beat, 0)]),
        (Eye, "LocalScale.Y", [(0, 1), (3 * beat, 1), (3 * beat + 0.07f, 0.1f), (3 * beat + 0.14f, 1), (4 * beat, 1)]));

    // He lifts the sword over his head, leaps forward and strikes.
    private AnimationClip Strike(float guard)
    {
        var (hit, end) = (Lift * beat, (Lift + 1.1f) * beat);
        return Clips.Once("Strike", end, (Arm, "LocalEulerAngles.Z", [(0, guard), (0.55f * hit, 96), (hit - 0.12f, 104), (hit, -16), (hit + 0.12f, -26), (hit + 0.3f, -22), (end, guard)]),
            (Body, "LocalEulerAngles.Z", [(0, 0), (0.6f * hit, 9), (hit - 0.12f, 11), (hit, -16), (hit + 0.3f, -13), (end, 0)]),
            (Man, "LocalPosition.X", [(0, 0), (0.6f * hit, -1.2f), (hit - 0.12f, -1.2f), (hit, 2.6f), (hit + 0.3f, 2.6f), (end, 0)]),
            (Eye, "LocalScale.Y", [(0, 1), (0.6f * hit, 1.7f), (hit + 0.3f, 1.7f), (end, 1)]));
    }

    // He holds the sword across the way of the other blade, which pushes him back.
    private AnimationClip Parry(float guard)
    {
        var (hit, end) = (Raise * beat, (Raise + 1.2f) * beat);
        return Clips.Once("Parry", end, (Arm, "LocalEulerAngles.Z", [(0, guard), (hit, 48), (hit + 0.08f, 62), (hit + 0.4f, 54), (end, guard)]),
            (Body, "LocalEulerAngles.Z", [(0, 0), (hit, 2), (hit + 0.08f, 11), (hit + 0.4f, 8), (end, 0)]),
            (Man, "LocalPosition.X", [(0, 0), (hit, 0), (hit + 0.12f, -1.6f), (end, 0)]), (Eye, "LocalScale.Y", [(0, 1), (hit, 0.3f), (hit + 0.3f, 0.3f), (end, 1)]));
    }

    private AnimationClip Bow(float guard)
    {
        var (down, up, end) = (0.8f * beat, 2.6f * beat, 3.4f * beat);
        return Clips.Once("Bow", end, (Body, "LocalEulerAngles.Z", [(0, 0), (down, -46), (up, -48), (end, 0)]), (Head, "LocalEulerAngles.Z", [(0, 0), (down, -16), (up, -18), (end, 0)]),
            (Arm, "LocalEulerAngles.Z", [(0, guard), (down, guard + 22), (up, guard + 22), (end, guard)]), (Eye, "LocalScale.Y", [(0, 1), (down, 0.1f), (up, 0.1f), (end, 1)]));
    }
}

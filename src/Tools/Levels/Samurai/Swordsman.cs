using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A swordsman as a flat silhouette that looks to the right. He is ten units high without his hat. He bends his knees and blinks with the notes of his
/// instrument.
/// </summary>
internal abstract class Swordsman(SamuraiPaints paints, float beat, IReadOnlyList<PlayedNote> notes)
{
    // The parts that his moves animate.
    private const string Man = "Knees/Man", Body = Man + "/Body", Arm = Body + "/Arm", Head = Body + "/Head", Eye = Head + "/Eye";

    // The names of his moves.
    private const string Waits = "Waits", Strikes = "Strikes", Parries = "Parries", Bows = "Bows";

    // Beats between the beginning of a move and its main moment.
    private const float Lift = 1.4f, Raise = 0.5f, Stoop = 0.4f;

    // Heights of the hip, and of the shoulder and the neck above the hip.
    private const float Hip = 4.3f, Shoulder = 2.35f, Neck = 2.95f;

    // Angle in degrees at which his arm hangs in peace.
    private const float Peace = -66;

    protected SamuraiPaints Paints => paints;
    protected float Beat => beat;

    /// <summary>Angle in degrees at which he holds his sword between two strokes.</summary>
    protected abstract float Guard { get; }

    /// <summary>Length of the blade, and the material of the cord around the hilt.</summary>
    protected abstract (float Length, Material Cord) Sword { get; }

    /// <summary>Position of the eye, relative to the neck.</summary>
    protected abstract Vector3 EyePlace { get; }

    /// <summary>Builds the swordsman in a duel.</summary>
    /// <param name="strokes">Times in seconds at which his blade hits.</param>
    /// <param name="parries">Times in seconds at which he stops the blade of the other one.</param>
    public SceneObject BuildFighter(IEnumerable<double> strokes, IEnumerable<double> parries)
    {
        var piece = Stand(Guard, isArmed: true);
        AddMoves(piece, strokes, Strikes, Lift);
        AddMoves(piece, parries, Parries, Raise);
        return piece;
    }

    /// <summary>Builds the swordsman in peace.</summary>
    /// <param name="bow">Time in seconds at which he bows.</param>
    /// <param name="stroke">Time in seconds of a single stroke; null if his sword is in its sheath.</param>
    public SceneObject BuildGuest(double bow, double? stroke = null)
    {
        var piece = Stand(Peace, isArmed: stroke is not null);
        AddMoves(piece, [bow], Bows, Stoop);
        if (stroke is { } time) AddMoves(piece, [time], Strikes, Lift);
        return piece;
    }

    /// <summary>Adds what is on the hips and on the shoulders.</summary>
    protected abstract void Dress(SceneObject body);

    /// <summary>Adds the head, with the neck at the origin.</summary>
    protected abstract void AddFace(SceneObject head, SceneObject eye);

    private SceneObject Stand(float guard, bool isArmed)
    {
        var piece = new SceneObject("Swordsman");
        var man = piece.Part("Knees", default).Answers(notes, static knees =>
        {
            knees.move = new(0, -0.3f, 0);
            knees.release = 0.3f;
        }).Part("Man", default);
        AddTrousers(man);
        var body = man.Part("Body", new(0, Hip, 0));
        Dress(body);
        var head = body.Part("Head", new(0.1f, Neck, 0));
        AddFace(head, head.Part("Eye", EyePlace).Part("Lids", default).Answers(notes.Where(static (_, i) => i % 8 == 5), static lids =>
        {
            lids.stretch = new(1, 0.1f, 1);
            lids.release = 0.16f;
        }));
        var arm = body.Part("Arm", new(0.2f, Shoulder, 0), new(0, 0, guard));
        AddSleeve(arm);
        if (isArmed) arm.Part("Sword", new(2.85f, 0.02f, 0), new(0, 0, 8)).AddBlade(Sword.Length, paints.Steel, paints.Figure, Sword.Cord);
        piece.Add<Animator>(figure =>
            figure.States = Clips.States(Wait(guard), ("move", 1, Strike(guard)), ("move", 2, Parry(guard)), ("move", 3, Bow(guard))));
        return piece;
    }

    // Lets him begin a move `before` beats before each of its main moments.
    private void AddMoves(SceneObject piece, IEnumerable<double> moments, string move, float before)
    {
        foreach (var moment in moments)
            piece.Add<TimeVireoAnimator>(play =>
            {
                play.TriggerTime = (float)moment - before * beat;
                play.animParams = [new() { animName = move, crossFadeTime = 0.06f }];
            });
    }

    private void AddTrousers(SceneObject man)
    {
        man.Cut(0, paints.Figure,
            Cutout.Loop(new(-0.95f, 4.5f), new(0.95f, 4.5f), new(1.5f, 3.3f), new(2.3f, 1.7f), new(3, 0.15f), new(2.2f, -0.02f), new(1.2f, 0.2f),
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
        arm.Cut(9, paints.Figure,
            Cutout.Loop(new(-0.4f, 0.45f), new(0.5f, 0.4f), new(1.6f, 0.2f), new(2.6f, 0.25f), new(2.7f, -0.2f), new(2.2f, -0.6f), new(2, -1.5f),
                new(1.3f, -1.65f), new(0.7f, -1), new(-0.3f, -0.6f)),
            Cutout.Loop(new(2.4f, 0.2f), new(2.9f, 0.28f), new(3.15f, 0.05f), new(3, -0.25f), new(2.5f, -0.22f)));
        arm.Cut(10, paints.Fold, Cutout.Line(new(0.3f, 0.2f, 0.02f), new(1, -0.3f, 0.07f), new(1.5f, -1.2f, 0.02f)));
    }

    // He breathes until his first move.
    private AnimationClip Wait(float guard) => Clips.Of(Waits, 4 * beat,
        (Arm, "LocalEulerAngles.Z", [(0, guard), (2 * beat, guard + 3), (4 * beat, guard)]),
        (Body, "LocalEulerAngles.Z", [(0, 0), (2 * beat, -2), (4 * beat, 0)]));

    // He lifts the sword over his head, leaps forward and strikes.
    private AnimationClip Strike(float guard)
    {
        var hit = Lift * beat;
        var back = hit + 0.3f;
        var end = (Lift + 1.1f) * beat;
        return Clips.Once(Strikes, end,
            (Arm, "LocalEulerAngles.Z", [(0, guard), (0.55f * hit, 96), (hit - 0.12f, 104), (hit, -16), (hit + 0.12f, -26), (back, -22), (end, guard)]),
            (Body, "LocalEulerAngles.Z", [(0, 0), (0.6f * hit, 9), (hit - 0.12f, 11), (hit, -16), (back, -13), (end, 0)]),
            (Man, "LocalPosition.X", [(0, 0), (0.6f * hit, -1.2f), (hit - 0.12f, -1.2f), (hit, 2.6f), (back, 2.6f), (end, 0)]),
            (Eye, "LocalScale.Y", [(0, 1), (0.6f * hit, 1.7f), (back, 1.7f), (end, 1)]));
    }

    // He holds the sword across the way of the other blade, which pushes him back.
    private AnimationClip Parry(float guard)
    {
        var hit = Raise * beat;
        var end = (Raise + 1.2f) * beat;
        return Clips.Once(Parries, end,
            (Arm, "LocalEulerAngles.Z", [(0, guard), (hit, 48), (hit + 0.08f, 62), (hit + 0.4f, 54), (end, guard)]),
            (Body, "LocalEulerAngles.Z", [(0, 0), (hit, 2), (hit + 0.08f, 11), (hit + 0.4f, 8), (end, 0)]),
            (Man, "LocalPosition.X", [(0, 0), (hit, 0), (hit + 0.12f, -1.6f), (end, 0)]),
            (Eye, "LocalScale.Y", [(0, 1), (hit, 0.3f), (hit + 0.3f, 0.3f), (end, 1)]));
    }

    private AnimationClip Bow(float guard)
    {
        var down = 0.8f * beat;
        var up = 2.6f * beat;
        var end = 3.4f * beat;
        return Clips.Once(Bows, end,
            (Body, "LocalEulerAngles.Z", [(0, 0), (down, -42), (up, -44), (end, 0)]),
            (Head, "LocalEulerAngles.Z", [(0, 0), (down, -12), (up, -14), (end, 0)]),
            (Arm, "LocalEulerAngles.Z", [(0, guard), (down, guard + 22), (up, guard + 22), (end, guard)]),
            (Eye, "LocalScale.Y", [(0, 1), (down, 0.1f), (up, 0.1f), (end, 1)]));
    }
}

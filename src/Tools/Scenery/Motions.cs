using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Lets the parts of a piece of scenery move with the song. A part is built where it belongs and comes there from elsewhere, so that a course
/// shows its final look; what would come before the song begins is there from the start. The piece itself has to stay free of motions: the
/// course gives it its place.
/// </summary>
public static class Motions
{
    private const float UsualTime = 0.5f;

    /// <summary>Unseen until then, it sets off for its place.</summary>
    public static SceneObject Comes(this SceneObject part, double time, Vector3 from, float seconds = UsualTime, Ease ease = Ease.OutBack) =>
        time <= 0 ? part : part.Act<LocalPosAnimator>(time, seconds, ease, move =>
        {
            move.DisableRendB4Anim = true;
            move.ovverideStartValue = true;
            move.StartPos = part.Transform.LocalPosition + from;
        });

    /// <summary>Waits away from its place, in full view, and springs there.</summary>
    public static SceneObject Rises(this SceneObject part, double time, Vector3 from, float seconds = UsualTime, Ease ease = Ease.OutBack) =>
        time <= 0 ? part : part.Act<LocalPosAnimator>(time, seconds, ease,
            move => (move.ovverideStartValue, move.StartPos) = (true, part.Transform.LocalPosition + from));

    /// <summary>Goes steadily on and on, in full view, and passes its place at that time.</summary>
    /// <param name="speed">By which it moves in a second.</param>
    public static SceneObject Passes(this SceneObject part, double time, Vector3 speed, float before, float after) =>
        part.Act<LocalPosAnimator>(time - before, before + after, Ease.Linear, move =>
        {
            var (place, start) = (part.Transform.LocalPosition, (float)Math.Min(time, before));
            move.ovverideStartValue = true;
            move.StartPos = place - speed * start;
            move.duration = start + after;
            move.EndValueType = AnimationEndValueType.NEW;
            move.End = place + speed * after;
        });

    /// <summary>Falls, and hits its place at that time.</summary>
    public static SceneObject Lands(this SceneObject part, double time, float height = 8, float seconds = UsualTime) =>
        part.Comes(time - seconds, new(0, height, 0), seconds, Ease.InQuad);

    /// <summary>Falls onto its place again and again, and hits it after each so many seconds.</summary>
    public static SceneObject Rains(this SceneObject part, double time, float every, int times, Vector3 from) =>
        part.Act<LocalPosAnimator>(time, every, Ease.Linear, fall =>
        {
            fall.DisableRendB4Anim = true;
            fall.DisableRendAftAnim = true;
            fall.ovverideStartValue = true;
            fall.StartPos = part.Transform.LocalPosition + from;
            fall.loops = times;
        });

    /// <summary>Goes away and is gone.</summary>
    public static SceneObject Leaves(this SceneObject part, double time, Vector3 by, float seconds = 1, Ease ease = Ease.InQuad) =>
        part.Act<LocalPosAnimator>(time, seconds, ease, move => (move.DisableRendAftAnim, move.End) = (true, by));

    /// <summary>Unseen until then, it grows out of nothing.</summary>
    public static SceneObject Grows(this SceneObject part, double time, float seconds = UsualTime, Ease ease = Ease.OutBack) =>
        time <= 0 ? part : part.Act<LocalScaleAnimator>(time, seconds, ease, scale =>
        {
            scale.DisableRendB4Anim = true;
            scale.ovverideStartValue = true;
            scale.StartScale = Vector3.Zero;
            scale.End = Vector3.Zero;
        });

    /// <summary>Flies apart to so many times its size, and is gone.</summary>
    public static SceneObject Bursts(this SceneObject part, double time, float times, float seconds = UsualTime) =>
        part.Vanishes(time, new(times), seconds, Ease.InQuad);

    /// <summary>Shrinks to such a share of its size, along each of its axes, and is gone.</summary>
    public static SceneObject Shrinks(this SceneObject part, double time, Vector3 to, float seconds = UsualTime) =>
        part.Vanishes(time, to, seconds, Ease.InOutCubic);

    /// <summary>Lies flat until then and pops up, like a figure in a folded card.</summary>
    public static SceneObject Pops(this SceneObject part, double time, float seconds = UsualTime, Ease ease = Ease.OutBack) =>
        part.Stretches(time, new(1, 0.03f, 1), seconds, ease);

    /// <summary>Unseen until then, it is drawn from its place on, as by a brush: forwards or upwards.</summary>
    public static SceneObject Flows(this SceneObject part, double time, float seconds, bool isUpwards = false, Ease ease = Ease.Linear)
    {
        part.Stretches(time, isUpwards ? new(1, 0.01f, 1) : new(1, 1, 0.01f), seconds, ease).Get<LocalScaleAnimator>()?.DisableRendB4Anim = true;
        return part;
    }

    /// <summary>Turns into its place, from less than half a turn away.</summary>
    public static SceneObject Unfolds(this SceneObject part, double time, Vector3 from, float seconds = UsualTime, Ease ease = Ease.OutBack) =>
        time <= 0 ? part : part.Act<LocalRotAnimator>(time, seconds, ease, turn =>
        {
            turn.Local = true;
            turn.RotateModeValue = RotateMode.Fast;
            turn.ovverideStartValue = true;
            turn.StartRot = part.Transform.LocalRotation * Maths.FromEuler(from);
        });

    /// <summary>Turns on by so much again and again, like the hand of a clock.</summary>
    public static SceneObject Ticks(this SceneObject part, double time, float every, int times, Vector3 by, Ease ease = Ease.OutBack) =>
        part.Act<LocalRotAnimator>(time, every, ease, turn =>
        {
            turn.Local = true;
            turn.RotateModeValue = RotateMode.LocalAxisAdd;
            turn.EndValueType = AnimationEndValueType.NEW;
            turn.End = by;
            turn.loops = times;
            turn.loopsType = LoopKind.Incremental;
        });

    /// <summary>Swings between both sides of its place, each time within so many seconds.</summary>
    public static SceneObject Sways(this SceneObject part, double time, float every, int times, Vector3 by) =>
        part.Act<LocalRotAnimator>(time, every, Ease.InOutSine, turn =>
        {
            var middle = part.Transform.LocalEulerAngles;
            turn.Local = true;
            turn.RotateModeValue = RotateMode.Fast;
            turn.ovverideStartValue = true;
            turn.StartRot = Maths.FromEuler(middle - by);
            turn.End = middle + by;
            turn.EndValueType = AnimationEndValueType.NEW;
            turn.loops = times;
            turn.loopsType = LoopKind.Yoyo;
        });

    /// <summary>Drifts away from its place and back.</summary>
    public static SceneObject Floats(this SceneObject part, double time, float every, int times, Vector3 by, Ease ease = Ease.InOutSine) =>
        part.Act<LocalPosAnimator>(time, every, ease, move =>
        {
            move.End = by;
            move.loops = times;
            move.loopsType = LoopKind.Yoyo;
        });

    /// <summary>Swells to another size and back.</summary>
    public static SceneObject Swells(this SceneObject part, double time, float every, int times, Vector3 scale, Ease ease = Ease.InOutSine) =>
        part.Act<LocalScaleAnimator>(time, every, ease, swell =>
        {
            swell.End = part.Transform.LocalScale * scale;
            swell.EndValueType = AnimationEndValueType.NEW;
            swell.loops = times;
            swell.loopsType = LoopKind.Yoyo;
        });

    /// <summary>Leaps to another size on each beat and falls back.</summary>
    public static SceneObject Beats(this SceneObject part, double time, float every, int times, Vector3 scale, Ease ease = Ease.OutQuad) =>
        part.Act<LocalScaleAnimator>(time, every, ease, pulse =>
        {
            pulse.ovverideStartValue = true;
            pulse.StartScale = part.Transform.LocalScale * scale;
            pulse.End = part.Transform.LocalScale;
            pulse.EndValueType = AnimationEndValueType.NEW;
            pulse.loops = times;
        });

    /// <summary>Takes another colour; it gets a material of its own for that. Two times lead there and back.</summary>
    public static SceneObject Lights(this SceneObject part, double time, Color to, float seconds = 0.2f, int times = 1)
    {
        var material = part.Get<MeshRenderer>()!.Material;
        return part.Act<MaterialAnimator>(time, seconds, Ease.OutQuad, glow =>
        {
            glow.material = material;
            glow.StartColor = material.Color;
            glow.EndColor = to;
            glow.loops = times;
            glow.loopsType = LoopKind.Yoyo;
        });
    }

    /// <summary>Answers each of the given notes as the call says: moves, turns, stretches or lights up, and falls back.</summary>
    public static SceneObject Answers(this SceneObject part, IEnumerable<PlayedNote> played, Action<NoteAnimator> fill)
    {
        // Two at once are one.
        var list = played.Where(static note => note.Time > 0.1).OrderBy(static note => note.Time).ToList();
        for (var i = list.Count - 1; i > 0; i--)
        {
            if (list[i].Time - list[i - 1].Time > 0.04) continue;
            list[i - 1] = list[i - 1] with { Strength = Math.Max(list[i].Strength, list[i - 1].Strength) };
            list.RemoveAt(i);
        }

        if (list.Count == 0) return part;
        part.Add<NoteAnimator>(animator =>
        {
            fill(animator);
            animator.notes = [.. list.Select(static note => MathF.Round((float)note.Time, 3))];
            animator.strengths = [.. list.Select(static note => MathF.Round(note.Strength, 2))];
            animator.TriggerTime = Math.Max(animator.notes[0] - animator.attack, 0);
        });
        return part;
    }

    /// <summary>Lets the endless motions of a finished piece run only for a while, such as the one in which it is seen.</summary>
    public static SceneObject Within(this SceneObject piece, double from, double to)
    {
        foreach (var motion in piece.FindAll<AnimatorBase>(includeInactive: true).Where(static motion => motion.loops < 0))
        {
            // To and fro, so that each ends where it began.
            motion.TriggerTime += (float)Math.Max(from, 0);
            motion.loops = 2 * (int)Math.Ceiling((to - motion.TriggerTime) / motion.duration / 2);
        }

        return piece;
    }

    private static SceneObject Stretches(this SceneObject part, double time, Vector3 from, float seconds, Ease ease) =>
        time <= 0 ? part : part.Act<LocalScaleAnimator>(time, seconds, ease, scale =>
        {
            scale.ovverideStartValue = true;
            scale.StartScale = part.Transform.LocalScale * from;
            scale.End = Vector3.Zero;
        });

    private static SceneObject Vanishes(this SceneObject part, double time, Vector3 scale, float seconds, Ease ease) =>
        part.Act<LocalScaleAnimator>(time, seconds, ease, animator =>
        {
            animator.DisableRendAftAnim = true;
            animator.EndValueType = AnimationEndValueType.NEW;
            animator.End = part.Transform.LocalScale * scale;
        });

    private static SceneObject Act<T>(this SceneObject part, double time, float seconds, Ease ease, Action<T> fill) where T : AnimatorBase, new()
    {
        part.Add<T>(animator =>
        {
            // Times below 0 never come.
            animator.TriggerTime = (float)Math.Max(time, 0);
            animator.duration = seconds;
            animator.ease = ease;
            fill(animator);
        });
        return part;
    }
}

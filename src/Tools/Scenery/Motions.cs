using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Moves the parts of a piece of scenery with the song. Build each part at its usual position: parts that appear end their motion there, and parts
/// that leave start from there. A part that would appear before the song begins is there from the start. Move a whole piece only after the course has
/// placed it.
/// </summary>
public static class Motions
{
    private const float DefaultTime = 0.5f;

    /// <summary>Hides the part until `time` and then moves it from the offset `from` to its position.</summary>
    public static SceneObject Comes(this SceneObject part, double time, Vector3 from, float seconds = DefaultTime, Ease ease = Ease.OutBack) =>
        time <= 0 ? part : part.Act<LocalPosAnimator>(time, seconds, ease, move =>
        {
            move.DisableRendB4Anim = true;
            move.ovverideStartValue = true;
            move.StartPos = part.Transform.LocalPosition + from;
        });

    /// <summary>Keeps the part visible at the offset `from` until `time`, and then moves it to its position within `seconds`.</summary>
    public static SceneObject Rises(this SceneObject part, double time, Vector3 from, float seconds = DefaultTime, Ease ease = Ease.OutBack) =>
        time <= 0 ? part : part.Act<LocalPosAnimator>(time, seconds, ease,
            move => (move.ovverideStartValue, move.StartPos) = (true, part.Transform.LocalPosition + from));

    /// <summary>Moves the part at a constant speed. At `time`, it passes the position at which it was built.</summary>
    /// <param name="speed">Velocity in units per second.</param>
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

    /// <summary>Lets the part fall, so that it lands on its position at `time`.</summary>
    public static SceneObject Lands(this SceneObject part, double time, float height = 8, float seconds = DefaultTime) =>
        part.Comes(time - seconds, new(0, height, 0), seconds, Ease.InQuad);

    /// <summary>Lets the part fall onto its position repeatedly. It lands every `every` seconds.</summary>
    public static SceneObject Rains(this SceneObject part, double time, float every, int times, Vector3 from) =>
        part.Act<LocalPosAnimator>(time, every, Ease.Linear, fall =>
        {
            fall.DisableRendB4Anim = true;
            fall.DisableRendAftAnim = true;
            fall.ovverideStartValue = true;
            fall.StartPos = part.Transform.LocalPosition + from;
            fall.loops = times;
        });

    /// <summary>Moves the part away by an offset and then hides it.</summary>
    public static SceneObject Leaves(this SceneObject part, double time, Vector3 by, float seconds = 1, Ease ease = Ease.InQuad) =>
        part.Act<LocalPosAnimator>(time, seconds, ease, move => (move.DisableRendAftAnim, move.End) = (true, by));

    /// <summary>Hides the part until `time` and then scales it up from nothing.</summary>
    public static SceneObject Grows(this SceneObject part, double time, float seconds = DefaultTime, Ease ease = Ease.OutBack) =>
        time <= 0 ? part : part.Act<LocalScaleAnimator>(time, seconds, ease, scale =>
        {
            scale.DisableRendB4Anim = true;
            scale.ovverideStartValue = true;
            scale.StartScale = Vector3.Zero;
            scale.End = Vector3.Zero;
        });

    /// <summary>Scales the part to `times` times its size and then hides it.</summary>
    public static SceneObject Bursts(this SceneObject part, double time, float times, float seconds = DefaultTime) =>
        part.Vanishes(time, new(times), seconds, Ease.InQuad);

    /// <summary>Shrinks the part to the share `to` of its size along each axis, and then hides it.</summary>
    public static SceneObject Shrinks(this SceneObject part, double time, Vector3 to, float seconds = DefaultTime) =>
        part.Vanishes(time, to, seconds, Ease.InOutCubic);

    /// <summary>Keeps the part almost flat until `time` and then raises it, like a figure in a pop-up card.</summary>
    public static SceneObject Pops(this SceneObject part, double time, float seconds = DefaultTime, Ease ease = Ease.OutBack) =>
        part.Stretches(time, new(1, 0.03f, 1), seconds, ease);

    /// <summary>Hides the part until `time` and then stretches it from its origin, forwards or upwards, as if a brush drew it.</summary>
    public static SceneObject Flows(this SceneObject part, double time, float seconds, bool isUpwards = false, Ease ease = Ease.Linear)
    {
        part.Stretches(time, isUpwards ? new(1, 0.01f, 1) : new(1, 1, 0.01f), seconds, ease).Get<LocalScaleAnimator>()?.DisableRendB4Anim = true;
        return part;
    }

    /// <summary>Rotates the part into its final rotation.</summary>
    /// <param name="from">The difference between the first and the final rotation in degrees. It must be less than half a turn.</param>
    public static SceneObject Unfolds(this SceneObject part, double time, Vector3 from, float seconds = DefaultTime, Ease ease = Ease.OutBack) =>
        time <= 0 ? part : part.Act<LocalRotAnimator>(time, seconds, ease, turn =>
        {
            turn.Local = true;
            turn.RotateModeValue = RotateMode.Fast;
            turn.ovverideStartValue = true;
            turn.StartRot = part.Transform.LocalRotation * Maths.FromEuler(from);
        });

    /// <summary>Rotates the part by the same angle repeatedly, like the hand of a clock.</summary>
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

    /// <summary>Swings the part to both sides of its original rotation, by the angles `by`. A swing from side to side takes `every` seconds.</summary>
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

    /// <summary>Moves the part away from its position by an offset and back. `times` counts each way, so after an odd number the part stays away.</summary>
    public static SceneObject Floats(this SceneObject part, double time, float every, int times, Vector3 by, Ease ease = Ease.InOutSine) =>
        part.Act<LocalPosAnimator>(time, every, ease, move =>
        {
            move.End = by;
            move.loops = times;
            move.loopsType = LoopKind.Yoyo;
        });

    /// <summary>Scales the part to another size and back. `times` counts each change, so after an odd number the part keeps the new size.</summary>
    public static SceneObject Swells(this SceneObject part, double time, float every, int times, Vector3 scale, Ease ease = Ease.InOutSine) =>
        part.Act<LocalScaleAnimator>(time, every, ease, swell =>
        {
            swell.End = part.Transform.LocalScale * scale;
            swell.EndValueType = AnimationEndValueType.NEW;
            swell.loops = times;
            swell.loopsType = LoopKind.Yoyo;
        });

    /// <summary>Scales the part to another size every `every` seconds. In between, the part returns to its original size.</summary>
    public static SceneObject Beats(this SceneObject part, double time, float every, int times, Vector3 scale, Ease ease = Ease.OutQuad) =>
        part.Act<LocalScaleAnimator>(time, every, ease, pulse =>
        {
            pulse.ovverideStartValue = true;
            pulse.StartScale = part.Transform.LocalScale * scale;
            pulse.End = part.Transform.LocalScale;
            pulse.EndValueType = AnimationEndValueType.NEW;
            pulse.loops = times;
        });

    /// <summary>Blends the part to another colour. The part gets its own material for this. With `times` 2, the colour changes back.</summary>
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

    /// <summary>Moves, rotates, stretches or lights up the part for a moment when the given notes are played. `fill` sets these effects.</summary>
    public static SceneObject Answers(this SceneObject part, IEnumerable<PlayedNote> played, Action<NoteAnimator> fill)
    {
        // Notes at the very beginning of the song are ignored, and notes at nearly the same time count as one.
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

    /// <summary>Moves, rotates, stretches or lights up the part for a moment when the given notes are played.</summary>
    /// <param name="move">The movement at a note of full strength.</param>
    /// <param name="turn">The rotation at a note of full strength, in degrees.</param>
    /// <param name="stretch">The factor for the size at a note of full strength; null for no change.</param>
    /// <param name="glow">The material whose colour the part takes for a moment; null for no change.</param>
    /// <param name="attack">The time in seconds before a note at which the part begins to move.</param>
    /// <param name="hold">The time in seconds after a note for which the part stays out of its position.</param>
    /// <param name="release">The time in seconds after that until the part is at rest again.</param>
    public static SceneObject Answers(this SceneObject part, IEnumerable<PlayedNote> played, Vector3 move = default, Vector3 turn = default,
        Vector3? stretch = null, Material? glow = null, float attack = 0.05f, float hold = 0, float release = 0.5f) => part.Answers(played, animator =>
    {
        animator.move = move;
        animator.turn = turn;
        animator.stretch = stretch ?? Vector3.One;
        animator.glow = glow;
        animator.attack = attack;
        animator.hold = hold;
        animator.release = release;
    });

    /// <summary>Limits the endless motions of a finished piece to about the time between `from` and `to`.</summary>
    public static SceneObject Within(this SceneObject piece, double from, double to)
    {
        foreach (var motion in piece.FindAll<AnimatorBase>(includeInactive: true).Where(static motion => motion.loops < 0))
        {
            motion.TriggerTime += (float)Math.Max(from, 0);
            // An even number of loops, so that each movement to and fro ends where it began.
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
            // Use 0 for negative times, which would never be triggered.
            animator.TriggerTime = (float)Math.Max(time, 0);
            animator.duration = seconds;
            animator.ease = ease;
            fill(animator);
        });
        return part;
    }
}

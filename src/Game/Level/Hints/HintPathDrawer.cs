using TriggerMoment = Segno.Game.AutoPlayController.TriggerMoment;

namespace Segno.Game;

/// <summary>An authoring tool that creates the hint path from a level's recorded turns.</summary>
[ForLevels]
public sealed class HintPathDrawer : Component
{
    // Dashes connect two corners only if their height difference is below this value, in world units.
    private const float SameHeight = 0.25f;

    // Corners get no dashes if they are farther apart than the line can run in the time between the turns, multiplied by this factor.
    private const float Tolerance = 1.1f;

    private static readonly Quaternion flat = Maths.FromEuler(new(-90, 0, 90));

    [Authored] public HintPathContainer HintPathContainer = null!;
    [Authored] public HintTapField TapObject = null!;
    [Authored] public HintLine LineObject = null!;
    [Authored] public Vector3 tapPossitionOffset;

    /// <summary>
    /// The length in world units that is added to each row of dashes, half of it at each end. A negative value leaves gaps at the corners.
    /// </summary>
    [Authored] public float lineScaleOffset;
    [Authored] public int sortOrder;
    [Authored] public AutoPlayController? autoPlayController;

    /// <summary>Deletes the path, and creates it again from the turns of `autoPlayController`.</summary>
    public void Generate()
    {
        foreach (var part in HintPathContainer.SceneObject.Children.ToArray()) part.DestroyNow();
        if (autoPlayController == null)
        {
            Log.Error("No auto play controller found, hint path create aborted.");
            return;
        }

        var (turns, path) = (autoPlayController.TriggerMoments, HintPathContainer.SceneObject);
        foreach (var turn in turns) DrawMark(turn, path);
        for (var i = 1; i < turns.Count; i++) DrawLine(turns[i - 1], turns[i], path);
        HintPathContainer.ColorPath(sortOrder);
    }

    /// <summary>Creates the mark of a corner.</summary>
    public HintTapField DrawMark(TriggerMoment moment, SceneObject parent)
    {
        var mark = TapObject.Clone(parent);
        mark.triggerTime = moment.time;
        mark.Transform.Position = moment.position + tapPossitionOffset;
        return mark;
    }

    /// <summary>Creates the dashes between two corners, unless the corners are at different heights or too far apart for the time between the turns.</summary>
    public void DrawLine(TriggerMoment from, TriggerMoment to, SceneObject parent)
    {
        var way = from.position - to.position;
        if (MathF.Abs(way.Y) >= SameHeight || way.Length() > (to.time - from.time) * Hero.SPEED * Tolerance) return;
        var line = LineObject.Clone(parent);
        line.EndPosTime = from.time;
        line.Transform.Position = to.position + tapPossitionOffset - Vector3.Normalize(way) * lineScaleOffset / 2;
        line.Transform.Rotation = Maths.LookRotation(way) * flat;
        line.Transform.LocalScale = line.Transform.LocalScale with { X = way.Length() + lineScaleOffset };
    }

    /// <summary>Copies changed times of the recorded turns to the marks and dashes.</summary>
    public void UpdatePathTimes()
    {
        if (autoPlayController == null)
        {
            Log.Error("No auto play controller found, hint path times update aborted.");
            return;
        }

        var marks = HintPathContainer.SceneObject.FindAll<HintTapField>();
        foreach (var (mark, moment) in marks.Zip(autoPlayController.TriggerMoments)) mark.triggerTime = moment.time;
        foreach (var line in HintPathContainer.SceneObject.FindAll<HintLine>())
            line.EndPosTime = marks.MinBy(mark => Vector3.DistanceSquared(mark.Transform.Position, line.endPos.Position))!.triggerTime;
    }

    /// <summary>Replaces the active parts with copies of the current templates, and updates their times.</summary>
    public void UpdatePath()
    {
        UpdatePathSort();
        UpdatePathTimes();
    }

    public void UpdatePathSort()
    {
        foreach (var mark in HintPathContainer.SceneObject.FindAll<HintTapField>()) Replace(mark, TapObject).triggerTime = mark.triggerTime;
        foreach (var line in HintPathContainer.SceneObject.FindAll<HintLine>()) Replace(line, LineObject).EndPosTime = line.EndPosTime;
        SceneObjectUtils.SortChildrenByPositionZ(HintPathContainer.SceneObject);
        HintPathContainer.ColorPath(sortOrder);
    }

    private static T Replace<T>(T old, T template) where T : HintPart
    {
        var copy = template.Clone(old.SceneObject.Parent);
        copy.Transform.LocalPosition = old.Transform.LocalPosition;
        copy.Transform.LocalRotation = old.Transform.LocalRotation;
        copy.Transform.LocalScale = old.Transform.LocalScale;
        copy.ColorIndex = old.ColorIndex;
        old.SceneObject.DestroyNow();
        return copy;
    }
}

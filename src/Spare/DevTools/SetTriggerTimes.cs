using System.Globalization;

namespace Segno.Game;

/// <summary>An authoring tool that sets the trigger times of several animators, so that they start one after another.</summary>
[ForLevels]
public sealed class SetTriggerTimes : Component
{
    /// <summary>The seconds between the triggers of two neighbouring animators.</summary>
    [Authored] public float stepValue;
    [Authored] public int firstChildrenIndex;
    [Authored] public bool allowAdvancedChange;

    /// <summary>The new duration of the animations in seconds; used only with `allowAdvancedChange`.</summary>
    [Authored] public float durationValue;

    /// <summary>Whether `Yvalue` becomes the Y of the end values; used only with `allowAdvancedChange`.</summary>
    [Authored] public bool allowYChangeValue;
    [Authored] public float Yvalue;

    /// <summary>Whether to rename the objects as well: "child_" and a number.</summary>
    [Authored] public bool changeNames;

    public void SetTriggerForPosition()
    {
        var animators = SceneObject.FindAll<LocalPosAnimator>();
        if (animators.Count == 0)
        {
            Log.Error("There are no LocalPosAnimators components in children objects !");
            return;
        }

        Arrange(animators, (animator, y) => animator.End.Y = y);
        Log.Info("Triggers set with step = " + stepValue.ToString(CultureInfo.InvariantCulture));
        LogCount(animators.Count);
    }

    public void SetTriggerForScale()
    {
        var animators = SceneObject.FindAll<ScaleAnimator>();
        if (animators.Count == 0) Log.Error("There are no ScaleAnimators components in children objects !");
        else Arrange(animators, (animator, y) => animator.End.Y = y);
    }

    public void SetTriggerForRotation() => Arrange(SceneObject.FindAll<LocalRotAnimator>(), (animator, y) => animator.End.Y = y);

    /// <summary>
    /// Makes the current position of each object the end of its animation, from the animator with the index `firstChildrenIndex` on. Works only with
    /// `allowAdvancedChange`.
    /// </summary>
    public void SetCurrentPositionAsNew()
    {
        var animators = SceneObject.FindAll<LocalPosAnimator>();
        if (animators.Count == 0)
        {
            Log.Error("There are no LocalPosAnimators components - these option work only for position animator!");
            return;
        }

        if (allowAdvancedChange)
            foreach (var animator in animators.Skip(firstChildrenIndex)) animator.SaveAsEndValue();
        Log.Info("Positions had been set");
        LogCount(animators.Count);
    }

    private static void LogCount(int count) => Log.Info($"Number of children objects = {count}");

    private void Arrange<T>(List<T> animators, Action<T, float> setHeight) where T : AnimatorBase
    {
        if (firstChildrenIndex < 0 || firstChildrenIndex >= animators.Count) return;
        var time = animators[firstChildrenIndex].TriggerTime;
        for (var i = firstChildrenIndex; i < animators.Count; i++, time += stepValue)
        {
            var animator = animators[i];
            animator.TriggerTime = time;
            if (changeNames) animator.SceneObject.Name = $"child_{i}";
            if (!allowAdvancedChange) continue;
            if (allowYChangeValue) setHeight(animator, Yvalue);
            animator.duration = durationValue;
        }
    }
}

namespace Segno.Game;

/// <summary>A tree that grows from nothing, one level of branches after another.</summary>
[IgnoredMembers("StartOnlyOnTrigger")]
public sealed class Tree : Obstacle
{
    [Authored] public SceneObject TreeObject = null!;

    /// <summary>
    /// Seconds in which the trunk grows. Multiplied by <see cref="NextBranchStart"/>, this is the delay from one level of branches to the next.
    /// </summary>
    [Authored] public float BranchDuration = 1;
    [Authored] public float NextBranchStart = 0.5f;

    /// <summary>Additional growth time in seconds for each level of branches.</summary>
    [Authored] public float durationAddPerLevel;
    [Authored] public Ease EaseType;

    public override void StartObstacle()
    {
        foreach (var animator in TreeObject.FindAll<AnimatorBase>(includeInactive: true)) animator.StartAnimation();
        base.StartObstacle();
    }

    public override void RestartObstacle()
    {
        foreach (var part in TreeObject.FindAll<Transform>(includeInactive: true)) SetBranch(part.SceneObject);
        base.RestartObstacle();
    }

    private void SetBranch(SceneObject branch)
    {
        branch.Transform.LocalScale = Vector3.Zero;
        var growth = branch.Get<ScaleAnimator>() ?? branch.Add<ScaleAnimator>();
        var depth = BranchIndex(branch);
        if (depth > 0) growth.delay = depth * BranchDuration * NextBranchStart;
        (growth.duration, growth.ease) = (BranchDuration + depth * durationAddPerLevel, EaseType);
        (growth.End, growth.EndValueType) = (Vector3.One, AnimationEndValueType.NEW);
        // Store the size 0 as the start, to which a reset returns.
        growth.TriggerStart();
        growth.ResetAnimation();
    }

    private int BranchIndex(SceneObject branch)
    {
        var depth = 0;
        for (var part = branch; part != TreeObject && part.Parent.OrNull() is { } above; part = above) depth++;
        return depth;
    }
}

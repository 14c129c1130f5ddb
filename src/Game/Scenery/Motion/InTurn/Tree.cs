namespace Segno.Game;

/// <summary>Grows out of nothing at each run, a level of branches after the other. The moment stands in the branches' own animators.</summary>
public sealed class Tree : Obstacle
{
    [Authored] public SceneObject TreeObject = null!;

    /// <summary>Seconds in which a branch grows, and the share of them after which those on it begin.</summary>
    [Authored] public float BranchDuration = 1;
    [Authored] public float NextBranchStart = 0.5f;
    [Authored] public bool StartOnlyOnTrigger;

    /// <summary>Seconds by which branches grow more slowly with each level.</summary>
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
        // Nothing is what it starts from, and returns to.
        growth.TriggerStart();
        growth.ResetAnimation();
    }

    private int BranchIndex(SceneObject branch)
    {
        var depth = 0;
        for (var part = branch; part != TreeObject && part.Parent.OrNone() is { } above; part = above) depth++;
        return depth;
    }
}

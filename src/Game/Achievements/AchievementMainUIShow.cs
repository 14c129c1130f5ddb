namespace Segno.Game;

/// <summary>The achievements of a level, an icon each; those that were received have their colours.</summary>
public sealed class AchievementMainUIShow : Component
{
    private readonly List<(Image Icon, AchievementState State)> shown = [];

    /// <summary>Template of the icons.</summary>
    [Authored] public SceneObject Item = null!;
    [Authored] public SceneObject parent = null!;

    /// <summary>Shown while something is left to receive.</summary>
    [Authored] public Text info = null!;

    public void RefreshUIShow(IReadOnlyList<AchievementTaskEvaluator> achievements)
    {
        for (var i = 0; i < achievements.Count; i++)
        {
            var state = achievements[i].GetState();
            if (i == shown.Count) shown.Add((Item.Clone(parent, static copy => copy.IsActive = true).Find<Image>()!, AchievementState.None));
            if (state == shown[i].State) continue;
            shown[i] = shown[i] with { State = state };
            shown[i].Icon.ShowAchievement(state == AchievementState.HaveToReceive ? achievements[i].unlockIcon : achievements[i].lockIcon);
        }

        info.SceneObject.IsActive = shown.Take(achievements.Count).Any(static entry => entry.State != AchievementState.HaveToReceive);
    }
}

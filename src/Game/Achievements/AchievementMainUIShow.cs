namespace Segno.Game;

/// <summary>Shows an icon for each achievement of a level. The icon changes once the achievement is received.</summary>
public sealed class AchievementMainUIShow : Component
{
    private readonly List<(Image Icon, AchievementState State)> shown = [];

    /// <summary>The template of the icons.</summary>
    [Authored] public SceneObject Item = null!;
    [Authored] public SceneObject parent = null!;

    /// <summary>The text that is shown until all achievements of the level have been received.</summary>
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

namespace Segno.Game;

/// <summary>What the medal of the first songs brings besides: a skin, or more coins for those who wear it already. It is given as the popup opens.</summary>
public sealed class AchievementActivityReward : UiAnimation
{
    private SceneObject RewardObj1 = null!;
    private SceneObject RewardObj2 = null!;

    public void Init()
    {
        var isSkin = LevelAchievementController.Instance.GrantMedalSkinReward();
        LevelAchievementController.Instance.SetHaveSongReward(true);
        (RewardObj1.IsActive, RewardObj2.IsActive) = (isSkin, !isSkin);
    }

    public void OnCloseUI()
    {
        GameController.Instance.CloseState(GameState.NONE, true);
        GameController.Instance.ChangeState(GameState.MENU);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Init();
    }

    [Template("Prefab/Achievement/AchievementActivityReward")]
    private static SceneObject Make()
    {
        var popup = UiKit.MakePanel<AchievementActivityReward>("AchievementActivityReward", GameState.ACHIEVEMENT_ACTIVITY_REWARD);
        var card = new Card(popup, "Your reward");
        var space = card.AddSpace(320);
        space.AddPicture("glow", 700, 700, Style.Accent.WithAlpha(0.35f));
        popup.RewardObj1 = AddPreview(space, withSkin: true);
        popup.RewardObj2 = AddPreview(space, withSkin: false);
        card.AddOk(popup.OnCloseUI);
        return popup.SceneObject;
    }

    /// <summary>The coins, and the skin for those who do not have it.</summary>
    internal static SceneObject AddPreview(SceneObject parent, bool withSkin)
    {
        var row = parent.AddRow(80).SceneObject;
        Add(Icon.Coin, Style.Coin, withSkin ? "500" : "1000");
        if (withSkin) Add(Icon.Brush, Style.Accent, LineCustomizationController.Instance?.GetName(LineCustomizationNames.Particle3, true) ?? "");
        return row;

        void Add(Icon icon, Color color, string text)
        {
            var part = row.AddColumn(12).SceneObject;
            part.AddIcon(icon, 150, color);
            part.AddLabel(text, bold: true).Within(320);
        }
    }
}

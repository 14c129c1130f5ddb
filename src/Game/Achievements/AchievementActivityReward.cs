/*
 * Builds a reward popup and grants its reward. `Make` creates both previews, and `Init` shows the
 * one that matches what the controller reports. `OnStarted` calls `Init`, so the reward does not
 * depend on the OK button, which only closes the popup and returns to the menu.
 */
namespace Segno.Game;

/// <summary>
/// Gives the extra reward for the medal of the first songs when the popup opens: a skin and coins, or more coins for players who own the skin.
/// </summary>
public sealed class AchievementActivityReward : UiAnimation
{
    private const float UprightScale = 1.2f;
    private const float WideScale = 0.85f;
    private const float PreviewHeight = 380;

    private SceneObject RewardObj1 = null!;
    private SceneObject RewardObj2 = null!;

    public void Init()
    {
        // This call grants the reward as well as reporting its kind, so each run of `Init` repeats
        // it.
        var isSkin = LevelAchievementController.Instance.GrantMedalSkinReward();
        LevelAchievementController.Instance.SetHaveSongReward(true);
        (RewardObj1.IsActive, RewardObj2.IsActive) = (isSkin, !isSkin);
    }

    public void OnCloseUI()
    {
        GameController.Instance.CloseState(GameState.ACHIEVEMENT_ACTIVITY_REWARD, true);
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
        var space = card.AddSubject(PreviewHeight);
        space.AddPicture("glow", 620, 380, Style.Crown.WithAlpha(0.35f)).SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        popup.RewardObj1 = AddPreview(space, withSkin: true);
        popup.RewardObj2 = AddPreview(space, withSkin: false);
        foreach (var preview in new[] { popup.RewardObj1, popup.RewardObj2 })
        {
            preview.Transform.LocalScale = new(UprightScale);
            // The factor is relative to the scale set above: 0.85 / 1.2 is about 0.71, and 1.2
            // times that gives 0.85 again. `WideScale` thus stays independent of `UprightScale`.
            preview.Aside(0, 0, WideScale / UprightScale);
        }

        card.AddOk(popup.OnCloseUI);
        return popup.SceneObject;
    }

    /// <summary>Adds previews of the reward: the coins and, if `withSkin` is true, the skin.</summary>
    internal static SceneObject AddPreview(SceneObject parent, bool withSkin)
    {
        var row = parent.AddRow(80).SceneObject;
        var (skin, name) = ("", "");
        TaskItem.GetIconPath((int)TaskReward.Line, (int)LineCustomizationNames.Particle3, ref skin, ref name);
        // The amounts are only label texts. The grant in `Init` does not read them, so a change
        // here does not change the coins given.
        ItemModel.Add(Add(withSkin ? "500" : "1000"), Icon.Coin, 150);
        if (withSkin) RewardSlot.Load(RewardSlot.Add(Add(name), 0.85f), skin);
        return row;

        // Returns the inner box of 160 units and not the column, so that the icon lands above the
        // label.
        SceneObject Add(string text)
        {
            var part = row.AddColumn(12).SceneObject;
            var place = part.AddNode("Place");
            place.RectTransform.Size = new(160);
            part.AddLabel(text, bold: true).Within(320).SceneObject.Add<TextShadow>();
            return place;
        }
    }
}

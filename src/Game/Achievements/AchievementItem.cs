namespace Segno.Game;

/// <summary>
/// A row for a medal whose reward the player has not taken yet: its progress, its reward, and a button that shows the next song in the menu or opens the reward.
/// </summary>
public sealed partial class AchievementItem : Component
{
    private const float FadeSeconds = 1;
    private const float GoneAfter = 1.2f;

    [Authored] public MedalType medalType;

    private static LevelAchievementController Medals => LevelAchievementController.Instance;

    public void initItem()
    {
        if (Medals.GetMedalTaskState(medalType) == LevelAchTaskType.Complete)
        {
            SceneObject.IsActive = false;
            return;
        }

        Medals.GetMedalProgress(medalType, out var total, out var done);
        btnGo.SceneObject.IsActive = done != total;
        btnOK.SceneObject.IsActive = done == total;
        percentImage.FillAmount = Maths.SafeRatio(done, total);
        textPercent.Content = $"{done}/{total}";
        textDesc.Content = MedalTexts.Describe(medalType);
        textMore.Content = $"{Translator.GetString("More1")}>>";
        CommonUtils.AddUnderline(textMore);
        rewardImage.Sprite = Resources.Load<Sprite>(Medals.GetRewardIconPath(medalType));
        var amount = Medals.GetRewardCount(medalType);
        textRewardNum.Content = amount.ToString(System.Globalization.CultureInfo.CurrentCulture);
        rewardUnit.SceneObject.IsActive = Medals.GetRewardItem(medalType) == ItemName.InfiniteHeart;
        rewardUnit.Content = Translator.GetCounted("minutes ", amount).Trim();
    }

    /// <summary>Hides the row after its reward was taken.</summary>
    public void FadeOut()
    {
        Tween.Alpha(this, SceneObject.Get<CanvasGroup>() ?? SceneObject.Add<CanvasGroup>(), 0, FadeSeconds).SetRealTime();
        After(GoneAfter, () => SceneObject.IsActive = false);
    }

    /// <summary>
    /// Opens the menu at the first song that the medal still needs. Does nothing for songs with `HideWhenIsLocked`, even if they are unlocked.
    /// </summary>
    public void OnButtonGoLevel()
    {
        MedalTexts.Report("Click of the button", "ClickMedalPanel", medalType);
        var next = MedalTexts.Levels(medalType).FirstOrDefault(level => !Medals.IsLevelTaskDone(medalType, level.LevelInAppName));
        if (next != null && !next.HideWhenIsLocked) MainPanel.Visit(next.LevelInAppName);
    }

    public void OnButtonGetReward()
    {
        MedalTexts.Report("ClickedRevive", "ClickMedalPanelReceiveBtn", medalType);
        GameController.Instance.ChangeState(GameState.ACHIEVEMENT_REWARD, false);
        GameController.Instance.GetPanel<AchievementReward>(GameState.ACHIEVEMENT_REWARD).OrNull()?.Init(medalType);
    }

    public void OnButtonLookDesc() => AchievementDesc.Open(medalType);

    protected override void Start() => initItem();
}

/*
 * Offers the reward of a finished medal, either once or multiplied after a video. `Init` has to
 * run first, because it stores the medal and the multiplier that the later steps read. The main
 * button calls `GiveReward` directly, while the video button only starts the video, whose success
 * signal leads to the same method. `GiveReward` claims the reward, closes the popup and then
 * updates the medal page and the red dot.
 */
namespace Segno.Game;

/// <summary>Gives the reward of a finished medal, multiplied for players who watch a video.</summary>
public sealed class AchievementReward : UiAnimation
{
    private const int StandardMultiplier = 2;

    private int videoMultiplier = StandardMultiplier;
    private MedalType medalType;
    private Image medal = null!;
    private SceneObject headParent = null!;
    private Text nameText = null!;
    private Text adText = null!;
    private SceneObject btnVideo = null!;
    private WatchVideoBtn video = null!;

    private static LevelAchievementController Medals => LevelAchievementController.Instance;

    /// <summary>Sets the medal whose reward the panel gives.</summary>
    public void Init(MedalType medalType)
    {
        this.medalType = medalType;
        medal.ShowMedal(medalType);
        var kind = Medals.GetRewardItem(medalType);
        RewardSlot.Load(headParent, Rewards.PictureOf(Rewards.KindOf(kind)));
        var multiplier = QVXSDKBindings.getRemoteIntValue(CloudStringKey.AchievementSession, CloudStringKey.AchievementFinishGiveReward, StandardMultiplier);
        // A multiplier of zero or less would leave no reward to give, so it falls back to 2. With
        // a remote value of 3, the button reads X3 and the claim uses 3.
        videoMultiplier = multiplier > 0 ? multiplier : StandardMultiplier;
        var count = Medals.GetRewardCount(medalType);
        // Hearts show the bare number, so 5 hearts end in "X5"; other kinds show their count as
        // minutes.
        nameText.Content = $"{NameOf(kind)}X{(kind == ItemName.Heart ? count : Translator.GetCounted("minute1", count))}";
        adText.Content = $"{Translator.GetString("Get Button")}X{videoMultiplier}";
        // Checked only here, so the button does not follow a connection that changes while the
        // popup is open.
        btnVideo.IsActive = VideoAdManager.Instance.IsRewardVideoAvailable()
            && GameUtils.IsInternetReachable
            && !AdsPlaybackController.Instance.IsRewardVideoUnavailable();
    }

    public void OnGetReward()
    {
        MedalTexts.Report("ClickedReceive", "ClickMedalCompleteDirectlyReceive", medalType);
        GiveReward(1);
    }

    public void OnGetRewardAD()
    {
        MedalTexts.Report("Click of the ad", "ClickMedalCompleteVideoBtn", medalType);
        video.WatchVideo();
    }

    /// <summary>Gives the reward and closes the window. Does nothing if the reward was already taken.</summary>
    public void GiveReward(int multiplier)
    {
        // A null result stops before anything is shown or closed, so a second press or a late
        // video signal has no effect.
        if (Medals.Claim(medalType, multiplier) is not { } amount) return;
        Rewards.Fly(Rewards.KindOf(Medals.GetRewardItem(medalType)), amount, headParent.Transform.Position);
        GameController.Instance.CloseState(GameState.ACHIEVEMENT_REWARD, true);
        // Has to follow the claim: `RefreshList` returns early unless the medal's state is
        // `Complete`.
        GameController.Instance.GetPanel<AchievementPanel>(GameState.MATCH).OrNull()?.RefreshList(medalType);
        // The dot can stay on, because another medal may still have a reward waiting.
        AchievementRedDot.Instance?.Refresh();
    }

    /// <summary>
    /// Closes without a claim, so the medal's state is unchanged and its row still offers the
    /// reward.
    /// </summary>
    public void CloseBtnCallBack() => GameController.Instance.CloseState(GameState.ACHIEVEMENT_REWARD, true);

    private static string NameOf(ItemName kind) => kind switch
    {
        ItemName.Heart => Translator.GetString("Heart"),
        ItemName.Ad => Translator.GetValidatedString("Remove pop up ads"),
        ItemName.InfiniteHeart => Translator.GetValidatedString("Infinite Hearts"),
        _ => "",
    };

    protected override void OnStarted()
    {
        base.OnStarted();
        // The multiplier is read when the signal arrives, not when the listener is added, so the
        // value from the latest `Init` counts.
        Listen(video.OnVideoWatchSucces, () => GiveReward(videoMultiplier));
        MedalTexts.Report("UI show", "ShowMedalCompleteReceiveWin", medalType);
    }

    [Template("Prefab/Achievement/AchievementReward")]
    private static SceneObject Make()
    {
        var popup = UiKit.MakePanel<AchievementReward>("AchievementReward", GameState.ACHIEVEMENT_REWARD);
        var card = new Card(popup, "You have won a medal");
        popup.medal = card.AddAward(460).AddMedal(400);
        popup.medal.SceneObject.Add<PopIn>();
        var reward = card.Column.AddRow(28).SceneObject;
        popup.headParent = RewardSlot.Add(reward.AddNode("Place"));
        popup.headParent.Parent!.RectTransform.Size = new(96);
        // The 140 units cover the picture's 96 and the row's gap of 28, with 16 to spare.
        popup.nameText = reward.AddLabel("", bold: true).Within(Card.Inner - 140);
        card.AddMain("Collect", popup.OnGetReward);
        popup.btnVideo = card.AddQuiet("", popup.OnGetRewardAD, Icon.Video).SceneObject;
        // Kept because `Init` writes the multiplier into the button's label.
        popup.adText = popup.btnVideo.Find<Text>()!;
        popup.video = popup.SceneObject.AddVideo(WatchVideoRewardType.Achievement_RewardAd);
        card.AddClose(popup.CloseBtnCallBack);
        return popup.SceneObject;
    }
}

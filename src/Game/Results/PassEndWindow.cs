namespace Segno.Game;

/// <summary>Shows the three rewards for the first completion of a level. Coins, hearts and cubes then fly to their counters.</summary>
public sealed class PassEndWindow : Component
{
    /// <summary>The time in seconds for which the rewards are visible.</summary>
    internal const float SecondsToRead = 2.8f;

    private PassReward[] rewards = [];

    /// <summary>The content below the rewards. It makes room for them while they are visible.</summary>
    internal RectTransform Below { get; set; } = null!;

    [Authored] public Text[] AmountText { get; set; } = [];
    [Authored] public SceneObject[] Loader { get; set; } = [];

    public void init()
    {
        var level = LevelsController.INSTANCE.CurrentLevel;
        var passRewards = LevelPassRewardController.Instance;
        if (level == null || passRewards.FindReward((int)level.LevelInAppName) is not { } record)
        {
            SceneObject.IsActive = false;
            return;
        }

        passRewards.PayPassReward(record);
        rewards = [.. record.Rewards];
        foreach (var (index, reward) in rewards.Index()) RewardSlot.Show(Loader[index], AmountText[index], reward);

        passRewards.passRewardPending = false;
        UiSounds.Play(UiSound.Reward);
    }

    public void OnButtonOK()
    {
        if (!SceneObject.IsActive) return;
        foreach (var (index, reward) in rewards.Index()) Rewards.Fly(Rewards.KindOf(reward.Kind), reward.Amount, Loader[index].Transform.Position);
        SceneObject.IsActive = false;
    }

    public void OnButtonClose() => OnButtonOK();

    protected override void OnEnable() => Below.AnchoredPosition = new(0, -SceneObject.RectTransform.Size.Y);

    protected override void OnDisable()
    {
        if (Below.SceneObject.OrNull() != null) Tween.AnchoredPosition(Below, Below, default, Style.Normal).SetEase(Style.Landing).SetRealTime();
    }

    protected override void Start()
    {
        init();
        After(SecondsToRead, OnButtonOK);
    }
}

namespace Segno.Game;

/// <summary>Shows and pays the three rewards for completing a level the first time.</summary>
public sealed class PassEndWindow : Component
{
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

        foreach (var (index, reward) in record.Rewards.Index()) RewardSlot.Show(Loader[index], AmountText[index], reward);

        passRewards.PayPassReward(record);
        passRewards.passRewardPending = false;
        UiSounds.Play(UiSound.Reward);
    }

    public void OnButtonOK() => SceneObject.IsActive = false;

    public void OnButtonClose() => SceneObject.IsActive = false;

    protected override void Start() => init();
}

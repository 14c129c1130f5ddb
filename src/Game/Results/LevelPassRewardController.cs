namespace Segno.Game;

/// <summary>
/// The rewards for the first completion of a level, and the special items from <see cref="LevelBoxWindow"/>: cubes, hearts and free minutes. The player
/// loses the special items by giving up a failed run or returning to the menu.
/// </summary>
public sealed class LevelPassRewardController : Singleton<LevelPassRewardController>
{
    private const int FirstSmallPrize = 4;

    /// <summary>Whether the level was not completed yet when the run started. Becomes false when the result shows the rewards for the first completion.</summary>
    public bool passRewardPending;
    public int specialInfiniteCubeMinutes;
    public int specialAdFreeMinutes;
    public int specialCubes;
    public int specialHearts;

    /// <summary>Whether <see cref="LevelBoxWindow"/> may still open before the next run.</summary>
    public bool levelBoxPending = true;

    private readonly List<LevelPassRewardRecord> passRewards = [];
    private bool isPassRewardPaid;
    private readonly List<PassRewardItem> specialRewards = [];

    /// <summary>If 1, the revive screen sells hearts where it would otherwise offer a video.</summary>
    public int PassRewardSwitch => QVXSDKBindings.getCloudIntValue(CloudStringKey.LevelSession, CloudStringKey.LevelPassPercentReward, 1);

    /// <summary>Whether the player has special items, or could still get the rewards for the first completion of the level.</summary>
    public bool HasSpecialItems => passRewardPending || specialAdFreeMinutes > 0 || specialCubes > 0 || specialHearts > 0 || specialInfiniteCubeMinutes > 0;

    public void Initialize()
    {
        LoadPassRewards();
        BuildSpecialRewards();
        PluginManager.WhenReady(SubscribeLevelEvents);
    }

    public void LoadPassRewards()
    {
        var table = LocalModelManager.Instance.LevelData_PassReward;
        for (var id = 1; id <= table.GetAllBeans().Count; id++)
            if (table.GetBeanById(id) is { } row) passRewards.Add(LevelPassRewardRecord.Of(row));
            else Log.Error($"The table of pass rewards has no row {id}");
    }

    public void BuildSpecialRewards()
    {
        (ItemName Kind, int Amount)[] rewards =
        [
            (ItemName.SPEInfiCube, 5), (ItemName.SPEAd, 5), (ItemName.GuideLine, 1), (ItemName.Music, 1),
            (ItemName.SPECube, 8), (ItemName.SPECube, 5), (ItemName.SPECubeHeart, 5), (ItemName.SPEHeart, 3), (ItemName.SPEHeart, 5),
        ];
        foreach (var (kind, amount) in rewards) specialRewards.Add(new(specialRewards.Count, kind, amount));
    }

    public void SubscribeLevelEvents()
    {
        LevelBase.LevelStarted += OnLevelStarted;
        LevelBase.RunCounted += OnRunCounted;
        GameController.Instance.StateChanged += static (state, _) =>
        {
            if (state == GameState.LEVEL_PICK) MethodInvoker.Instance.CallAfterFrames(static _ => LevelBoxWindow.Offer(), 1);
        };
    }

    public void OnLevelStarted(LevelBase level)
    {
        passRewardPending = level.PercentInfo is { Percent: < 100 };
        isPassRewardPaid = false;
    }

    /// <summary>Pays the rewards for completing the level, unless they are already paid.</summary>
    public void PayPassReward(LevelPassRewardRecord record)
    {
        if (isPassRewardPaid) return;
        isPassRewardPaid = true;
        foreach (var reward in record.Rewards) RewardItemDisplay.Instance.GrantReward(reward.Kind, reward.Amount);
    }

    public LevelPassRewardRecord? FindReward(int level) => passRewards.Find(reward => reward.Level == level);

    public PassRewardItem? GetSpecialReward(int index) => specialRewards.ElementAtOrDefault(index);

    /// <summary>
    /// Returns the index of a random prize among the first four special rewards. Leaves out those that do not suit the player or the level now.
    /// </summary>
    public int DrawGrandPrize()
    {
        const int InfiniteCube = 0, AdFreeTime = 1, GuideLine = 2, MusicNote = 3;
        List<int> candidates = [InfiniteCube, AdFreeTime, GuideLine, MusicNote];
        var level = LevelsController.INSTANCE.CurrentLevel.OrNull()?.LevelInAppName ?? LevelInAppName.LENGTH;
        if (VideoAdManager.Instance.AreAdsOff()) candidates.RemoveAll(static prize => prize is AdFreeTime or GuideLine);
        if (level is LevelInAppName.Spring or LevelInAppName.SpringAwake or LevelInAppName.Beginning or LevelInAppName.Piano
            || HintPathSettingController.Instance?.HaveHintPathLevelException.Contains(level) == true) candidates.Remove(GuideLine);
        if (EnergyController.Instance is { InfinityMode: true } || HeartsController.Instance.IsInfiniteMode) candidates.Remove(InfiniteCube);
        return candidates.Count == 0 ? MusicNote : candidates[Chance.Range(0, candidates.Count)];
    }

    public int DrawSmallPrize() => Chance.Range(FirstSmallPrize, specialRewards.Count);

    /// <summary>Gives the player a prize of <see cref="LevelBoxWindow"/>. Cubes and hearts add up; a new time replaces the old one.</summary>
    public void GrantSpecialItem(ItemName kind, int amount)
    {
        switch (kind)
        {
            case ItemName.Music:
                MusicNoteActivityManager.Instance.AddNotes(amount);
                break;
            case ItemName.GuideLine:
                LevelStartHintRescueModel.Instance.GrantLevelStartHint();
                break;
            case ItemName.SPEInfiCube:
                specialInfiniteCubeMinutes = amount;
                SPECubeController.Instance?.begin();
                break;
            case ItemName.SPEAd:
                specialAdFreeMinutes = amount;
                SPEAdController.Instance?.begin();
                break;
            case ItemName.SPECube or ItemName.SPECubeHeart or ItemName.SPEHeart:
                if (kind != ItemName.SPEHeart)
                {
                    specialCubes += amount;
                    SPECubeController.Instance?.begin();
                }

                if (kind != ItemName.SPECube)
                {
                    specialHearts += amount;
                    SPEHeartController.Instance?.begin();
                }

                break;
        }
    }

    public void ClearSpecialItems()
    {
        specialInfiniteCubeMinutes = specialAdFreeMinutes = specialCubes = specialHearts = 0;
        SPECubeController.Instance?.end();
    }

    private void OnRunCounted(LevelBase level)
    {
        if (level.IsRunCompleted && passRewardPending && LevelsController.INSTANCE.getGameMode() == GameMode.GameMode_Normal
            && FindReward((int)level.LevelInAppName) is { } reward) PayPassReward(reward);
    }
}

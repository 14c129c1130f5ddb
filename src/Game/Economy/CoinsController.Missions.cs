using System.Globalization;
using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

// Each level has six missions, in which the player collects diamonds and crowns. Each mission earns coins once.
public sealed partial class CoinsController
{
    private const string collectDiamontsTranslationKey = "COLLECT_DIAMONTS";
    private const string collectCrownsTranslationKey = "COLLECT_CROWNS";

    private const string OwedKey = "MissionCoinsOwed";

    private readonly List<CoinsRewardsPerLevel> coinsRewardsPerLevel = [];
    private readonly int[] coinsRewards = [15, 35, 50, 75, 50, 75];
    private readonly int[] coinsRepetitions = [3, 5, 8, 10, 1, 3];
    private readonly List<CoinsRewardParams> actualRewardParams = [];
    private readonly List<CoinsRewardParams> earlierRewardParams = [];
    private readonly List<CoinsRewardParams> undoneRewardParams = [];

    // The stored names of the missions that the run has completed and no result has shown yet.
    private readonly HashSet<string> missionsToShow = [];

    /// <summary>The coins of completed missions that have not been paid yet.</summary>
    internal static int Owed => Store.GetInt(OwedKey, 0, localOnly: true);

    /// <summary>Marks the missions that a run has completed as done. Their coins are owed from now on, whether or not a result opens.</summary>
    public void CompleteMissions(LevelBase level)
    {
        if (!NewGameController.Instance.CanUseMissions) return;
        for (var type = 0; type < (int)CoinSystemType.LENGTH; type++)
        {
            var name = GetDataName(level, type);
            if (ProgressOf(level, type) < 1 || Store.GetBool(name, false)) continue;
            Store.SetBool(name, true);
            missionsToShow.Add(name);
            var mission = MissionOf(level, type);
            Store.SetInt(OwedKey, int.CreateSaturating((long)Owed + mission.reward), localOnly: true);
            EventsSender.SendMissionReport(level, mission);
        }
    }

    /// <summary>
    /// Lists the missions of the level by their state. `done` contains those that the run has completed and no earlier call has returned; the caller pays
    /// their coins. The next call overwrites the lists.
    /// </summary>
    public void GetMissionsParams(LevelBase? level, out List<CoinsRewardParams> done,
        out List<CoinsRewardParams> doneEarlier, out List<CoinsRewardParams> undone)
    {
        (done, doneEarlier, undone) = (actualRewardParams, earlierRewardParams, undoneRewardParams);
        done.Clear();
        doneEarlier.Clear();
        undone.Clear();
        if (level == null || !NewGameController.Instance.CanUseMissions) return;

        CompleteMissions(level);
        for (var type = 0; type < (int)CoinSystemType.LENGTH; type++)
        {
            var (mission, name) = (MissionOf(level, type), GetDataName(level, type));
            if (missionsToShow.Remove(name)) done.Add(mission);
            else if (Store.GetBool(name, false)) doneEarlier.Add(mission with { doneType = MissionDoneType.EarlierDone });
            else undone.Add(mission with { percent_0_1 = ProgressOf(level, type), doneType = MissionDoneType.Undone });
        }
    }

    /// <summary>Pays coins for completed missions. Pays at most what is owed, so that no mission is paid twice.</summary>
    public void PayMissions(int coins)
    {
        coins = Math.Min(coins, Owed);
        if (coins <= 0) return;
        Store.SetInt(OwedKey, Owed - coins, localOnly: true);
        IncreaseCoins(coins, ProduceSources.LevelAchievemntRewards, true);
    }

    /// <summary>Pays all coins that are still owed for completed missions.</summary>
    public void PayOwedMissions()
    {
        missionsToShow.Clear();
        PayMissions(Owed);
    }

    /// <summary>
    /// Marks the newly completed missions of the current level as done, and returns their coins. The caller must pay these coins.
    /// </summary>
    public int EndNeedAddCurrentRewardValue()
    {
        GetMissionsParams(LevelsController.INSTANCE.CurrentLevel, out var done, out _, out _);
        return done.Sum(static mission => mission.reward);
    }

    public int GetCoins(LevelBase level, int type)
    {
        var own = coinsRewardsPerLevel.Find(entry => entry.level == level.LevelInAppName);
        return (own?.coinsRewards ?? coinsRewards)[type];
    }

    public string GetDataName(LevelBase level, int type) => string.Create(CultureInfo.InvariantCulture, $"{level.Name}_REWARD_{type}");

    /// <summary>Returns the description of a mission, or an empty text for an unknown type.</summary>
    public string GetDescription(LevelBase level, int type)
    {
        if (type is < 0 or >= (int)CoinSystemType.LENGTH) return "";
        var key = (CoinSystemType)type < CoinSystemType.COLLECT_1_CROWN ? collectDiamontsTranslationKey : collectCrownsTranslationKey;
        return Translator.GetCounted(key, coinsRepetitions[type]);
    }

    public string GetShortDescription(int type) => $"X {coinsRepetitions[type]}";

    private CoinsRewardParams MissionOf(LevelBase level, int type) =>
        new((CoinSystemType)type, GetDescription(level, type), GetShortDescription(type), GetCoins(level, type), 1, MissionDoneType.ActualDone);

    // Returns which share of a mission the run has completed; 1 or more if all. Crowns count only if the run reached 100 percent.
    private float ProgressOf(LevelBase level, int type) => (float)((CoinSystemType)type < CoinSystemType.COLLECT_1_CROWN ? level.CurrentDiamontsCollected
        : level.PercentInfo?.ActualPercent == 100 ? level.CurrentRunStarsCollected
        : 0) / coinsRepetitions[type];

    /// <summary>A mission and its state after a run.</summary>
    public readonly record struct CoinsRewardParams(
        CoinSystemType types, string description, string shortDescription, int reward, float percent_0_1, MissionDoneType doneType)
    {
        public bool IsDiamont => types < CoinSystemType.COLLECT_1_CROWN;
    }

    /// <summary>The coins for the missions of a level that has its own amounts.</summary>
    private sealed record CoinsRewardsPerLevel(LevelInAppName level, int[] coinsRewards);
}

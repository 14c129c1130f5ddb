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

    /// <summary>The coins of completed missions that have not been paid yet.</summary>
    private static int Owed => Store.GetInt(OwedKey, 0, localOnly: true);

    /// <summary>
    /// Marks newly completed missions as done, and lists the missions of the level by their state. The caller pays the coins for the missions in
    /// `done`. The next call overwrites the lists.
    /// </summary>
    public void GetMissionsParams(LevelBase? level, out List<CoinsRewardParams> done,
        out List<CoinsRewardParams> doneEarlier, out List<CoinsRewardParams> undone)
    {
        (done, doneEarlier, undone) = (actualRewardParams, earlierRewardParams, undoneRewardParams);
        done.Clear();
        doneEarlier.Clear();
        undone.Clear();
        if (level == null || !NewGameController.Instance.CanUseMissions) return;

        for (var type = 0; type < (int)CoinSystemType.LENGTH; type++)
        {
            var mission = new CoinsRewardParams((CoinSystemType)type, GetDescription(level, type),
                GetShortDescription(type), GetCoins(level, type), 1, MissionDoneType.ActualDone);
            var progress = (float)CollectedFor(level, mission) / coinsRepetitions[type];
            if (Store.GetBool(GetDataName(level, type), false))
            {
                doneEarlier.Add(mission with { doneType = MissionDoneType.EarlierDone });
            }
            else if (progress < 1)
            {
                undone.Add(mission with { percent_0_1 = progress, doneType = MissionDoneType.Undone });
            }
            else
            {
                done.Add(mission);
                Store.SetBool(GetDataName(level, type), true);
                Store.SetInt(OwedKey, int.CreateSaturating((long)Owed + mission.reward), localOnly: true);
                EventsSender.SendMissionReport(level, mission);
            }
        }
    }

    /// <summary>Pays coins for completed missions.</summary>
    public void PayMissions(int coins)
    {
        Store.SetInt(OwedKey, Math.Max(Owed - coins, 0), localOnly: true);
        IncreaseCoins(coins, ProduceSources.LevelAchievemntRewards, true);
    }

    /// <summary>Pays all coins that are still owed for completed missions.</summary>
    public void PayOwedMissions()
    {
        if (Owed > 0) PayMissions(Owed);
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

    // Returns how many diamonds or crowns of a run count for a mission. Crowns count only if the run reached 100 percent.
    private static int CollectedFor(LevelBase level, CoinsRewardParams mission) =>
        mission.IsDiamont ? level.CurrentDiamontsCollected
        : level.PercentInfo?.ActualPercent == 100 ? level.CurrentRunStarsCollected
        : 0;

    /// <summary>A mission and its state after a run.</summary>
    public readonly record struct CoinsRewardParams(
        CoinSystemType types, string description, string shortDescription, int reward, float percent_0_1, MissionDoneType doneType)
    {
        public bool IsDiamont => types < CoinSystemType.COLLECT_1_CROWN;
    }

    /// <summary>The coins for the missions of a level that has its own amounts.</summary>
    private sealed record CoinsRewardsPerLevel(LevelInAppName level, int[] coinsRewards);
}

namespace Segno.Game;

// Names for reports about coins, links to music, skins, lucky boxes, missions and advertisements.
public static partial class EventsDataNames
{
    /// <summary>Fields for coins that were received or spent.</summary>
    public static class CurrencyFields
    {
        public const string NumberNew = "number_new";
        public const string ProduceSource = "produce_source";
        public const string ConsumeSource = "consume_source";
        public const string currentnumber = "current_number";

        /// <summary>The sources of coins.</summary>
        public enum ProduceSources
        {
            None = 0,
            OldGamersGetCoins = 1,
            ResultVideoTestA = 2,
            CurrencyStore = 3,
            LuckyBoxOpenedByGems = 4,
            ResultLuckyBoxOpened = 5,
            LevelAchievemntRewards = 6,
            ChestCollect = 7,
            CoinStore = 8,
            LuckyBoxOpenedByVideo = 9,
            ResultVideoTestB = 10,
            DropWaterActivity = 11,
            ThreeStageActivity = 12,
            EXTRAVIDEO = 13,
            TaskSystem = 14,
        }

        /// <summary>The purposes for which coins were spent.</summary>
        public enum ConsumeSources
        {
            Unknown = 0,
            BuyLevel = 1,
            BuySkin = 2,
            LuckyBox = 3,
            TryLevel = 4,
            RescueHeart = 5,
            RescueCube = 6,
            HintWindow = 7,
            DropWater = 8,
            BuyHint = 9,
            BuyRescue = 10,
            EndOpenHintPath = 11,
            BuyTowerTicket = 12,
        }
    }

    /// <summary>Fields for links to music.</summary>
    public static class MusicButtonsFields
    {
        public const string SceneSource = "scene";
        public const string MusicPlatformSource = "platform";
        public const string Level = "level";
        public const string LevelName = "level_name";

        /// <summary>The services to which links to music lead.</summary>
        public enum MusicPlatform
        {
            Spotify = 1,
            iTunesMusic = 2,
            GooglePlayMusic = 3,
            YouTube = 4,
            Instgram = 5,
            NetEaseMusic = 6,
        }
    }

    /// <summary>Codes for how a skin was unlocked.</summary>
    public static class LineSkins
    {
        public const string CoinsToPurshase = "1";
        public const string LuckyBox = "3";
    }

    /// <summary>Codes in reports about the lucky box.</summary>
    public static class LuckyBox
    {
        public const string CoinsToOpen = "1";
        public const string CoinsToOpen5Times = "1";
        public const string VideoToOpen = "3";
        public const string ClickLuckyBox = "1";
        public const string OpenLuckyBox = "2";
        public const string Unknown = "0";
        public const string CoinsReward = "1";
        public const string LevelsReward = "2";
        public const string SkinsReward = "3";
        public const string CubesReward = "4";
        public const string HeartsCubesReward = "5";
        public const string SpecialGemsReward = "6";

        /// <summary>Returns the code of a reward, or an empty text if the reward has none.</summary>
        public static string GetRewardId(LuckyBoxController.Reward reward) => reward switch
        {
            LuckyBoxController.Reward.NEW_LEVEL => LevelsReward,
            LuckyBoxController.Reward.CUBES => CubesReward,
            LuckyBoxController.Reward.HEART_CUBES => HeartsCubesReward,
            LuckyBoxController.Reward.COINS => CoinsReward,
            LuckyBoxController.Reward.LINE_SKIN => SkinsReward,
            LuckyBoxController.Reward.SPECIAL_GEMS_FOR_EVENT => SpecialGemsReward,
            _ => "",
        };
    }

    /// <summary>The codes of the missions that pay coins.</summary>
    public static class Missions
    {
        public static string GetRewardId(CoinSystemType type) => type switch
        {
            CoinSystemType.COLLECT_3_DIAMONTS => "3",
            CoinSystemType.COLLECT_5_DIAMONTS => "5",
            CoinSystemType.COLLECT_8_DIAMONTS => "8",
            CoinSystemType.COLLECT_10_DIAMONTS => "10",
            CoinSystemType.COLLECT_1_CROWN => "11",
            CoinSystemType.COLLECT_3_CROWNS => "13",
            _ => "0",
        };
    }

    /// <summary>The codes of advertising networks.</summary>
    public static class AdSource
    {
        /// <summary>Returns the code of an advertising network; upper and lower case do not matter.</summary>
        public static string GetId(string? value, bool isVideo) => value?.ToLowerInvariant() switch
        {
            "fb" => "2",
            "cb" => "3",
            "tj" => "4",
            "ua" => "5",
            "ac" => "6",
            "ss" => "7",
            "dfp" => "8",
            "admobrv" => "9",
            "nap" => "10",
            "crosspromointerstitial" => "98",
            "crosspromo" => "99",
            var other => isVideo && other?.Contains("admob") == true ? "9" : "1",
        };
    }
}

namespace Segno.Game;

/// <summary>Names of the settings that assign players to test groups.</summary>
public static class FireBaseKey
{
    public const string interstitialCount = "aditCount";
    public const string interstitialAfterRescueCount = "aditAfterRescueCount";
    public const string intersisialTimeInterval = "aditTimeInterval";
    public const string intersisialTimeIntervalAfterRescue = "aditTimeIntervalAfterRescue";
    public const string intersisialmainId = "intersisialID";
    public const string rewardVideomainId = "rewardVideoID";
    public const string firstLevelAB = "firstLevelAB";
    public const string initializeSendHeartAB = "initializeSendHeartAB";
}

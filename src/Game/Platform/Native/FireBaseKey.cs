/*
 * Keeps the parameter keys in one place as constants, so callers need not repeat the literal
 * texts.
 */
namespace Segno.Game;

/// <summary>Names of settings that can differ between groups of players.</summary>
public static class FireBaseKey
{
    /// <summary>
    /// Lookups use the text, not the constant's name: interstitialCount asks for "aditCount", so
    /// changing the text changes which parameter is read.
    /// </summary>
    public const string interstitialCount = "aditCount";
    public const string interstitialAfterRescueCount = "aditAfterRescueCount";
    public const string intersisialTimeInterval = "aditTimeInterval";
    public const string intersisialTimeIntervalAfterRescue = "aditTimeIntervalAfterRescue";
    public const string intersisialmainId = "intersisialID";
    public const string rewardVideomainId = "rewardVideoID";
    public const string firstLevelAB = "firstLevelAB";
    public const string initializeSendHeartAB = "initializeSendHeartAB";
}

/*
 * Gives each goal of an activity task an explicit number, so reordering the members changes no
 * value and an unset field reads as None.
 */
namespace Segno.Game;

/// <summary>The goals of activity tasks.</summary>
public enum TaskType
{
    None = 0,
    WatchTheVideo = 1,
    UseHeart = 2,
    Checkpoint = 3,
    CustomsClearance = 4,
    CustomsAssignLevel = 5,
    BuyAssignSkin = 6,
    CustomsClearanceMostSimple = 7,
    PercentageClearance = 8,
    CompleteCheckpointGetCrown = 9,
    HowMuchHeartCount0 = 10,
    HowMuchHeartCount1 = 11,
    WatchAD = 12,
    WatchAD_3 = 13,
}

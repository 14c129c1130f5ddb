/*
 * Lets callers pick a song activity; `PlayerRewardAdded` acts only on `DESPACITO_ACTIVITY_TYPE`,
 * and `getIsShowActivity` ignores the value.
 */
namespace Segno.Game;

/// <summary>The song activities.</summary>
public enum ActivityType
{
    NONE_ACTIVITY_TYPE = 0,
    FADED_ACTIVITY_TYPE = 1,
    DESPACITO_ACTIVITY_TYPE = 2,
    FANTASY_ACTIVITY_TYPE = 3,
}

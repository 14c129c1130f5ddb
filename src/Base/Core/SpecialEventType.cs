/*
 * Names the events by fixed numbers from 0 to 8; NONE is the enum's default value.
 */
namespace Segno.Game;

/// <summary>The seasonal and themed events.</summary>
public enum SpecialEventType
{
    NONE = 0,
    HALLOWEEN = 1,
    CHRISTMAS = 2,
    FUTURE_WORLD = 3,
    FOOTBALL_ACTIVITY = 4,
    NEWFADED_ACTIVITY = 5,
    NEWDESPACTIO_ACTIVITY = 6,
    HIGHT_NOACTIVITY = 7,
    SPECIAL_ACTIVITY = 8,
}

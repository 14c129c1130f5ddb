namespace Segno.Game;

/// <summary>Functions of the platform, such as types of ads.</summary>
public enum PMFunctionality { banners, interestitials, videos, more_games, offer_walls, interactive_icons, game_center, facebook }

/// <summary>The part of the game that the player is in.</summary>
public enum PMGameState { gameplay, main_menu, store }

/// <summary>Interval after which a notification is repeated.</summary>
[Flags]
public enum PMCalendarUnit
{
    Era = 2, Year = 4, Month = 8, Day = 16, Hour = 32, Minute = 64, Second = 128, Week = 256, Weekday = 512, WeekdayOrdinal = 1024, Quarter = 2048,
}

/// <summary>Period whose results a leaderboard shows.</summary>
public enum LeaderboardTimeScope { all, today, week }

/// <summary>Models of Apple's devices.</summary>
public enum PMDeviceType
{
    Unknown,
    iPhone1G, iPhone3G, iPhone3GS, iPhone4, iPhone4S, iPhone5, iPhone5C, iPhone5S, iPhone6, iPhone6Plus, iPhone6S, iPhone6SPlus, iPhone7, iPhone7Plus, iPhoneSE,
    iPodTouch1, iPodTouch2, iPodTouch3, iPodTouch4, iPodTouch5, iPodTouch6,
    iPad1, iPad2, iPad3, iPad4, iPadAir, iPadAir2, iPadMini, iPadMiniRetina, iPadMiniRetina2, iPadMiniRetina3, iPadPro,
    appleTV4,
}

namespace Segno.Game;

/// <summary>The medals; the names are part of stored keys and of the paths of icons.</summary>
public enum MedalType
{
    NONE = 0,
    SeasonMedal = 1,
    PianoMedal = 2,
    HolidayMedal = 3,
    EarthMedal = 4,
    ConstellaMedal = 5,
    MovementMedal = 6,
    LandmarkMedal = 7,
    LegendMedal = 8,
    SongMedal = 9,
    SkinClown = 10,
}

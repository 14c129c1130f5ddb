using Segno.Game;

namespace Segno.Tools;

/// <summary>A race between two cars, printed in flat plum, pink and lemon.</summary>
internal sealed class RaceLevel : LevelSheet
{
    /// <summary>Distances in world units at which the fog begins and ends.</summary>
    public static readonly (float From, float To) Haze = (50, 120);

    public RaceLevel() : base(LevelInAppName.Race)
    {
        Song = RaceSong.Write;
        Course = RaceCourse.Build;
        Model = RaceModel.Build;
        Fog = Haze;
        // Start and end of the preview in seconds: eight bars from the first note.
        Preview = (0.94f, 15.94f);
        MenuColors = "3B0B4B 5A2070 FFE52E 3B0B4B FF3377";
        (Difficulty, Price) = (4, 500);
        Kind = LevelKind.EventWithTrial;
    }
}

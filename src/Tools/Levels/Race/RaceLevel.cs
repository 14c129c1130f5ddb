using Segno.Game;

namespace Segno.Tools;

/// <summary>A car race that a small cart holds up by painting road markings.</summary>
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
        MenuColors = "1E2940 43536F 8FA3B5 161D2B FFCF1F";
        (Difficulty, Price) = (4, 500);
        Kind = LevelKind.EventWithTrial;
    }
}

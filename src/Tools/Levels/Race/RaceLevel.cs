using Segno.Game;

namespace Segno.Tools;

/// <summary>A race by night, printed in flat night violet, neon mint and hot orange.</summary>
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
        MenuColors = "1A0B3C 2A1760 6A35F0 1A0B3C FF6A1A";
        (Difficulty, Price) = (4, 500);
        Kind = LevelKind.EventWithTrial;
    }
}

using Segno.Game;

namespace Segno.Tools;

/// <summary>A race by night, printed in three flat colours: black pages on which only lights are drawn, and pages full of light.</summary>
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
        MenuColors = "0A0912 14202A 1C7A68 0A0912 FF3A70";
        (Difficulty, Price) = (4, 500);
        Kind = LevelKind.EventWithTrial;
    }
}

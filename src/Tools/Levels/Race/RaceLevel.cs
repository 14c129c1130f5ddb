using Segno.Game;

namespace Segno.Tools;

/// <summary>A racing car that cannot overtake a snail.</summary>
internal sealed class RaceLevel : LevelSheet
{
    /// <summary>Distances in world units at which the fog begins and ends.</summary>
    public static readonly (float From, float To) Haze = (200, 300);

    public RaceLevel() : base(LevelInAppName.Race)
    {
        Song = RaceSong.Write;
        Course = RaceCourse.Build;
        Model = RaceModel.Build;
        Fog = Haze;
        // Start and end of the preview in seconds: eight bars from the first note.
        Preview = (0.94f, 15.94f);
        MenuColors = "FFC61A FFD85C FFE89A 14151D EE2A2E";
        (Difficulty, Price) = (4, 500);
        Kind = LevelKind.EventWithTrial;
    }
}

using Segno.Game;

namespace Segno.Tools;

/// <summary>A race through a neon town at night. Its round things are the shell of a great snail, who is always ahead.</summary>
internal sealed class RaceLevel : LevelSheet
{
    public RaceLevel() : base(LevelInAppName.Race)
    {
        Song = RaceSong.Write;
        Course = RaceCourse.Build;
        Model = RaceModel.Build;
        Fog = (50, 120);
        MenuColors = "07060F 1C1040 8A2C80 0A0814 FF3F7A";
        ModelShade = new(0.72f, 0.6f, 1);
        (Difficulty, Price) = (4, 500);
        Kind = LevelKind.EventWithTrial;
    }
}

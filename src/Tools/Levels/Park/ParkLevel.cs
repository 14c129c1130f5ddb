using Segno.Game;

namespace Segno.Tools;

/// <summary>A circus poster on which the player chooses roads by tapping.</summary>
internal sealed class ParkLevel : LevelSheet
{
    public ParkLevel() : base(LevelInAppName.Park)
    {
        Song = ParkSong.Write;
        Course = ParkCourse.Build;
        Model = ParkModel.Build;
        Fog = (88, 92);
        MenuColors = "1B45A0 2A62D2 F6E8CC 10184A FF8A70";
        (Difficulty, Price) = (2, 250);
    }
}

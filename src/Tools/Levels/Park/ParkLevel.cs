using Segno.Game;

namespace Segno.Tools;

/// <summary>A fair where the player chooses roads by tapping.</summary>
internal sealed class ParkLevel : LevelSheet
{
    public ParkLevel() : base(LevelInAppName.Park)
    {
        Song = ParkSong.Write;
        Course = ParkCourse.Build;
        Model = ParkModel.Build;
        Fog = (70, 130);
        MenuColors = "3A1030 8A2848 E88A70 2C0F26 9FF0D0";
        (Difficulty, Price) = (2, 250);
    }
}

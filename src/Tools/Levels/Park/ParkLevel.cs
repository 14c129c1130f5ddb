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
        MenuColors = "6A45C8 C2AEF7 FFD23F 3A1248 FFA3C4";
        (Difficulty, Price) = (2, 250);
    }
}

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
        MenuColors = "4B2A8C 7B55D6 C2AEF7 3A1248 FFD23F";
        (Difficulty, Price) = (2, 250);
    }
}

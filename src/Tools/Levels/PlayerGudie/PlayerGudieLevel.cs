using Segno.Game;

namespace Segno.Tools;

/// <summary>The level with a drawing that becomes real around the line.</summary>
internal sealed class PlayerGudieLevel : LevelSheet
{
    public PlayerGudieLevel() : base(LevelInAppName.PlayerGudie)
    {
        Song = PlayerGudieSong.Write;
        Course = PlayerGudieCourse.Build;
        Model = PlayerGudieModel.Build;
        Fog = (45, 118);
        MenuColors = "0B1F4A 14387A 3F74C4 0A1A3C FFB04A";
        Difficulty = 1;
    }
}

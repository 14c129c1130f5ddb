using Segno.Game;

namespace Segno.Tools;

/// <summary>Dunes under a sky that goes through a whole day.</summary>
internal sealed class DesertLevel : LevelSheet
{
    public DesertLevel() : base(LevelInAppName.Desert)
    {
        Song = DesertSong.Write;
        Course = DesertCourse.Build;
        Model = DesertModel.Build;
        Fog = (60, 120);
        MenuColors = "141538 4A2A58 D0785A 1E1530 FFE0A0";
        (Difficulty, Price) = (3, 300);
    }
}

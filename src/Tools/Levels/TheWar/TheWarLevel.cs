using Segno.Game;

namespace Segno.Tools;

/// <summary>Printed pictures of a chess war.</summary>
internal sealed class TheWarLevel : LevelSheet
{
    public TheWarLevel() : base(LevelInAppName.TheWar)
    {
        Song = TheWarSong.Write;
        Course = TheWarCourse.Build;
        Model = TheWarModel.Build;
        Fog = (200, 300);
        MenuColors = "3D0A1C CE1240 F8B4BC 3D0A1C FFEFDC";
        (Difficulty, Price) = (3, 400);
    }
}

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
        MenuColors = "4A0A1E C23A5A F3A3B0 4A0A1E FFF1E0";
        (Difficulty, Price) = (3, 400);
    }
}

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
        // The camera draws nothing behind the pictures, and there is no haze before them.
        Fog = (TheWarCourse.Behind + 3, TheWarCourse.Behind + 4);
        MenuColors = "4A0A1E C23A5A F3A3B0 4A0A1E FFF1E0";
        (Difficulty, Price) = (3, 400);
    }
}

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
        MenuColors = "0A211E 1B4A40 477D3C 0A211E FB8722";
        (Difficulty, Price) = (3, 400);
    }
}

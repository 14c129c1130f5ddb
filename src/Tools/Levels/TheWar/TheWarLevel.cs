/*
 * Sets up the level's sheet, passing the song, course and menu model as methods, so that none of
 * them is built here.
 */
using Segno.Game;

namespace Segno.Tools;

/// <summary>Board games over which a thunderstorm gathers.</summary>
internal sealed class TheWarLevel : LevelSheet
{
    public TheWarLevel() : base(LevelInAppName.TheWar)
    {
        Song = TheWarSong.Write;
        Course = TheWarCourse.Build;
        Model = TheWarModel.Build;
        Fog = (44, 112);
        MenuColors = "0C0F16 262C3A 6A7488 0E1118 FF4A4A";
        Difficulty = 3;
        Price = 400;
    }
}

using Segno.Game;

namespace Segno.Tools;

/// <summary>An elephant plays hide and seek. The player chooses roads by tapping.</summary>
internal sealed class ParkLevel : LevelSheet
{
    public ParkLevel() : base(LevelInAppName.Park)
    {
        Song = ParkSong.Write;
        Course = ParkCourse.Build;
        Model = ParkModel.Build;
        Fog = (250, 350);
        MenuColors = "10303E 1C4A5C 8FD0EA 0F2935 BFE3C8";
        Fade = Palette.Read("#173A4A");
        (Difficulty, Price) = (2, 250);
    }
}

using Segno.Game;

namespace Segno.Tools;

/// <summary>A fair whose rides break below an elephant. The player chooses roads by tapping.</summary>
internal sealed class ParkLevel : LevelSheet
{
    public ParkLevel() : base(LevelInAppName.Park)
    {
        Song = ParkSong.Write;
        Course = ParkCourse.Build;
        Model = ParkModel.Build;
        Fog = (250, 350);
        MenuColors = "2A2A36 4C4A5C FFC61A 20202A FFC61A";
        Fade = Palette.Read("#20202A");
        (Difficulty, Price) = (2, 250);
    }
}

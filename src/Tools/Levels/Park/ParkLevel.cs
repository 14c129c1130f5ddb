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
        MenuColors = "10303E 1C4A5C F9B3BC 0F2935 BEDC86";
        Fade = Palette.Read("#173A4A");
        (Difficulty, Price) = (2, 250);
    }
}

using Segno.Game;

namespace Segno.Tools;

/// <summary>A carousel pig that wants to bathe in the mud. The player chooses roads by tapping.</summary>
internal sealed class ParkLevel : LevelSheet
{
    public ParkLevel() : base(LevelInAppName.Park)
    {
        Song = ParkSong.Write;
        Course = ParkCourse.Build;
        Model = ParkModel.Build;
        Fog = (250, 350);
        MenuColors = "0A2E3C 0F4A3C D8922A 0B3A30 F6CE68";
        Fade = Palette.Read("#0F4A3C");
        (Difficulty, Price) = (2, 250);
    }
}

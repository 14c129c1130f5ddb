using Segno.Game;

namespace Segno.Tools;

/// <summary>Landscapes at night that turn out to be parts of a cat.</summary>
internal sealed class CrystalLevel : LevelSheet
{
    public CrystalLevel() : base(LevelInAppName.Crystal)
    {
        Song = CrystalSong.Write;
        Course = CrystalCourse.Build;
        Model = CrystalModel.Build;
        Fog = (200, 300);
        MenuColors = "0A0B1C 12132B 2E3488 0A0B1C E9F7B4";
        (Difficulty, Price) = (3, 800);
        Kind = LevelKind.Event;
    }
}

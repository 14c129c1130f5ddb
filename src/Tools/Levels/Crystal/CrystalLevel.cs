using Segno.Game;

namespace Segno.Tools;

/// <summary>A dark cave in which taps make light, and a meadow outside.</summary>
internal sealed class CrystalLevel : LevelSheet
{
    public CrystalLevel() : base(LevelInAppName.Crystal)
    {
        Song = CrystalSong.Write;
        Course = CrystalCourse.Build;
        Model = CrystalModel.Build;
        Fog = (30, 92);
        MenuColors = "05060F 12103A 3A3C90 080814 9AE8FF";
        (Difficulty, Price) = (3, 800);
        Kind = LevelKind.Event;
    }
}

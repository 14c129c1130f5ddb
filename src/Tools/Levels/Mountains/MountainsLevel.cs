using Segno.Game;

namespace Segno.Tools;

/// <summary>One long descent from a summit into a village that lights up.</summary>
internal sealed class MountainsLevel : LevelSheet
{
    public MountainsLevel() : base(LevelInAppName.Mountains)
    {
        Song = MountainsSong.Write;
        Course = MountainsCourse.Build;
        Model = MountainsModel.Build;
        Fog = (70, 150);
        MenuColors = "0A1C34 24507C 9CC0DC 0E2238 FFC860";
        ModelShade = new(0.72f, 0.84f, 1);
        Difficulty = 3;
        Price = 350;
    }
}

using Segno.Game;

namespace Segno.Tools;

/// <summary>A winter in which a child climbs an elk as high as a mountain.</summary>
internal sealed class MountainsLevel : LevelSheet
{
    public MountainsLevel() : base(LevelInAppName.Mountains)
    {
        Song = MountainsSong.Write;
        Course = MountainsCourse.Build;
        Model = MountainsModel.Build;
        Fog = (200, 300);
        MenuColors = "0E1530 17203F 6C82C4 0E1530 E2352B";
        (Difficulty, Price) = (3, 350);
    }
}

using Segno.Game;

namespace Segno.Tools;

/// <summary>A river town on a festival night, where a golden and a porcelain dragon play for a burning pearl.</summary>
internal sealed class ChinaLevel : LevelSheet
{
    public ChinaLevel() : base(LevelInAppName.China)
    {
        Song = ChinaSong.Write;
        Course = ChinaCourse.Build;
        Model = ChinaModel.Build;
        Fog = (70, 108);
        MenuColors = "04201C 0C4A3C 2C8068 061C1A FF5A38";
        Difficulty = 4;
        Price = 600;
    }
}

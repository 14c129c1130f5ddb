using Segno.Game;

namespace Segno.Tools;

/// <summary>Papercuts of a dragon that is larger than the page.</summary>
internal sealed class ChinaLevel : LevelSheet
{
    public ChinaLevel() : base(LevelInAppName.China)
    {
        Song = ChinaSong.Write;
        Course = ChinaCourse.Build;
        Model = ChinaModel.Build;
        Fog = (200, 300);
        MenuColors = "8E0C16 D9161F FF5A4A 7A0A14 FFC42E";
        (Difficulty, Price) = (4, 600);
    }
}

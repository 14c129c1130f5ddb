using Segno.Game;

namespace Segno.Tools;

/// <summary>Papercuts of a dragon and a lion that eat the same noodle.</summary>
internal sealed class ChinaLevel : LevelSheet
{
    public ChinaLevel() : base(LevelInAppName.China)
    {
        Song = ChinaSong.Write;
        Course = ChinaCourse.Build;
        Model = ChinaModel.Build;
        Fog = (200, 300);
        MenuColors = "A8240E E93A1D FF7A4A 141A44 FFC62E";
        (Difficulty, Price) = (4, 600);
    }
}

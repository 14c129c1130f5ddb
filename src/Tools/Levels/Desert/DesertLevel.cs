using Segno.Game;

namespace Segno.Tools;

/// <summary>A thirsty king in a desert.</summary>
internal sealed class DesertLevel : LevelSheet
{
    public DesertLevel() : base(LevelInAppName.Desert)
    {
        Song = DesertSong.Write;
        Course = DesertCourse.Build;
        Model = DesertModel.Build;
        Fog = (90, 150);
        MenuColors = "4A1828 A83C2C F2A04A 1A1638 FFA84A";
        (Difficulty, Price) = (3, 300);
    }
}

using Segno.Game;

namespace Segno.Tools;

/// <summary>The level with a drawn snail that looks for its house.</summary>
internal sealed class PlayerGudieLevel : LevelSheet
{
    public PlayerGudieLevel() : base(LevelInAppName.PlayerGudie)
    {
        Song = PlayerGudieSong.Write;
        Course = PlayerGudieCourse.Build;
        Model = PlayerGudieModel.Build;
        Fog = (200, 300);
        MenuColors = "FBF3E2 F3E6C8 E8D3A4 17204A F0452E";
        Difficulty = 1;
    }
}

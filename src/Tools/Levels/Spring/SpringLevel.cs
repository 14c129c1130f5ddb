using Segno.Game;

namespace Segno.Tools;

/// <summary>The level of a caterpillar in rubber boots.</summary>
internal sealed class SpringLevel : LevelSheet
{
    public SpringLevel() : base(LevelInAppName.Spring)
    {
        Song = SpringSong.Write;
        Course = SpringCourse.Build;
        Model = SpringModel.Build;
        Fog = (200, 300);
        MenuColors = "0A3B33 14604F 4BA67C 08271F FFC93C";
        (ModelShade, Fade) = (Palette.Read("#CBEAE2"), Palette.Read("#0A3B33"));
        (Difficulty, Reward) = (3, 70);
    }
}
